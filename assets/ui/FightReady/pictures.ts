/*
 * Builds the SVG pictures for the lineup screen and collects them in one table. Layouts reach them
 * by folder and key, so image("FightReady/stand", ...) finds the entry named stand. Pictures that
 * differ only in colour or glow come from small functions, and the rest are constants or are
 * written directly in the table. Within an SVG string, later shapes cover earlier ones, so the
 * order of the parts matters. A gradient is defined under a short id and used through url(#id), so
 * both places must change together.
 */
import { energy, gold } from "#assets/art/colors.ts";
import { coloredSign, roundEmblem } from "#assets/art/emblems.ts";
import { across, around, at, circle, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { sign, signs } from "#assets/art/signs.ts";

/** The mark of a place on the ground, seen from the side. */
function place(color: string, glow: number): Picture {
  // The height is 0.38 of the width, which makes the circle look flat on the ground. Radius 60
  // gives 22.8, and with half of the 3.5 stroke it reaches about 24.6 from the centre at 27, so it
  // stays inside the height of 54.
  const ellipse = (radius: number, more: string) =>
    `<ellipse cx="66" cy="27" rx="${radius}" ry="${radius * 0.38}" ${more}/>`;
  // The dark ellipse comes first and is 2 wider, so it remains as a thin rim around the coloured
  // one. The fill fades outwards to a quarter of the glow: 0.75 in the middle becomes about 0.19
  // at the edge.
  const svg = `<defs>${around("p", [0.5, 0.5, 0.5], [0, color, glow], [1, color, glow * 0.25])}</defs>
    ${ellipse(62, `fill="#060a14" opacity=".35"`)}${ellipse(60, `fill="url(#p)" stroke="${color}" stroke-width="3.5"`)}`;
  // SlotMark draws this picture at 132 by 54, so it is not stretched. Its centre at 66, 27 is also
  // feet.mark in slots.ts, so moving the ellipse moves it away from the hero's feet.
  return { svg, width: 132, height: 54 };
}

/** The sign on the border between the field and the choice of heroes. */
const versus: Picture = {
  width: 62,
  height: 62,
  svg: `<defs>${down("v", [0, "#ffd56b"], [1, "#ff7a2a"])}</defs>${path("M31 2 L60 31 L31 60 L2 31z", "#0b1220")}${path("M31 6 L56 31 L31 56 L6 31z", "url(#v)")}
    ${path("M31 11 L51 31 H11z", "#fff", 'opacity=".28"')}${at(13, 13, stroke(signs.fight, "#3a1c00", 5), 0.75)}`,
};

/** The ground below the power of both sides: blue for the player, red for the enemy. */
const sides: Picture = {
  width: 640,
  height: 64,
  svg: `<defs>${across("s", [0, "#1d4e8f", 0.95], [0.46, "#16315c", 0.95], [0.54, "#5c1f2a", 0.95], [1, "#8f2f2f", 0.95])}</defs>
    <rect width="640" height="64" fill="url(#s)"/><path d="M0 1 H640" stroke="#fff" stroke-width="2" opacity=".25"/><path d="M0 63 H640" stroke="#000" stroke-width="2" opacity=".4"/>`,
};

/** The same ground for a lineup without an enemy. */
const side: Picture = {
  width: 640,
  height: 64,
  svg: `<defs>${across("s", [0, "#1d4e8f", 0.95], [1, "#16315c", 0.95])}</defs><rect width="640" height="64" fill="url(#s)"/>
    <path d="M0 1 H640" stroke="#fff" stroke-width="2" opacity=".25"/><path d="M0 63 H640" stroke="#000" stroke-width="2" opacity=".4"/>`,
};

/** The mark on heroes who are in the lineup. */
const badge = (color: string): Picture => ({
  width: 40,
  height: 40,
  svg: `${circle(20, 21, 18, "#000", 'opacity=".4"')}${circle(20, 19, 17.5, color, 'stroke="#fff" stroke-width="3"')}${at(7, 6, stroke(signs.check, "#fff", 7), 0.54)}`,
});

/** A flat stone with a glowing edge. A hero stands on it. */
function stand(color: string): Picture {
  // The tag is left open on purpose: each use below adds its own fill or stroke and the closing
  // "/>".
  const top = '<ellipse cx="66" cy="25" rx="55" ry="19"';
  // Painted from back to front: the halo, the side of the stone, its top, the bright edge, and a
  // tint in the middle. The side has a straight upper edge from x 10 to 122. The top with its
  // stroke spans 9.5 to 122.5 and hides that edge, so a smaller top would reveal it. The halo ends
  // at 29 + 25 = 54, the full height of the picture.
  const svg = `<defs>${around("h", [0.5, 0.5, 0.5], [0, color, 0.55], [0.6, color, 0.32], [1, color, 0])}${down("t", [0, "#3c5280"], [1, "#1d2b4a"])}</defs>
    <ellipse cx="66" cy="29" rx="66" ry="25" fill="url(#h)"/>${path("M10 25 V31 Q16 50 66 50 Q116 50 122 31 V25z", "#111b30")}
    ${top} fill="url(#t)"/>${top} fill="none" stroke="${color}" stroke-width="3"/><ellipse cx="66" cy="25" rx="41" ry="13" fill="${color}" opacity=".22"/>`;
  return { svg, width: 132, height: 54 };
}

/** The ghost of a hero in rising light. It marks a free place. */
const ghost: Picture = {
  width: 110,
  height: 150,
  svg: `<defs>${down("b", [0, "#8fc8ff", 0], [1, "#8fc8ff", 0.5])}${down("f", [0, "#e4f2ff", 0.8], [0.6, "#a9d3ff", 0.6], [1, "#7fbcff", 0.25])}</defs>
    ${path("M6 0 H104 L96 132 Q92 144 55 146 Q18 144 14 132z", "url(#b)")}
    ${path("M84 82L100 40L106 34L105 43L91 86z M80 80L96 87L95 91L79 84z", "url(#f)")}${path("M36 66Q18 100 20 134L90 134Q92 100 74 66z", "#bfe0ff", 'opacity=".22"')}
    <path d="M55 16q19 0 19 19q0 9 -7 14l1 4q16 2 19 13l7 22l-10 5l-10 -17l1 18l5 42h-17l-8 -30l-8 30h-17l5 -42l1 -18l-10 17l-10 -5l7 -22q3 -11 19 -13l1 -4q-7 -5 -7 -14q0 -19 19 -19z" fill="url(#f)"/>`,
};

/**
 * The slice values keep the corners unstretched when a small picture fills a larger box, as when
 * bonusLit grows from 60 to 446 wide. Each slice must stay larger than the corner radius:
 * bonusName has 12 against 9, and weaponVeil 14 against 12.
 */
export const pictures: Pictures = {
  stand: stand("#7fc4ff"),
  standRed: stand("#ff8a76"),
  ghost,
  placeOpen: place(energy, 0.3),
  placeCover: place(gold.light, 0.75),
  versus,
  sides,
  side,
  up: badge("#1f9a62"),
  noWeapon: {
    svg: `${at(2, 2, stroke(signs.rocket, "#fff", 4, 'opacity=".55"'))}${at(24, 24, circle(14, 14, 13, "#1f9a62", 'stroke="#fff" stroke-width="2.5"') + stroke("M14 8 V20 M8 14 H20", "#fff", 4))}`,
    width: 52,
    height: 52,
  },
  bonusName: {
    svg: '<rect width="40" height="30" rx="9" fill="#bccae2"/>',
    width: 40,
    height: 30,
    slice: [12, 12, 12, 12],
  },
  /** The background of an active bonus level. */
  bonusLit: {
    svg: `<defs>${across("b", [0, gold.dark, 0.42], [1, gold.dark, 0.1])}</defs><rect x="1" y="1" width="58" height="30" rx="9" fill="#0b1220" fill-opacity=".7"/><rect x="1" y="1" width="58" height="30" rx="9" fill="url(#b)" stroke="${gold.light}" stroke-width="2"/>`,
    width: 60,
    height: 32,
    slice: [12, 12, 12, 12],
  },
  bonusTick: { svg: at(-3, -4, stroke(signs.check, gold.light, 7), 0.54), width: 20, height: 18 },
  weaponVeil: {
    svg: '<rect width="60" height="60" rx="12" fill="#070c18" opacity=".6"/>',
    width: 60,
    height: 60,
    slice: [14, 14, 14, 14],
  },
  hintArrow: { svg: path("M0 0 H24 L12 17z", gold.light), width: 24, height: 18 },
  power: coloredSign("fight", gold.light),
  exchange: sign("exchange", "#fff"),
  ui_1_ty_zhandouli_buff_001: roundEmblem("star", gold.dark),
  ui_1_ty_zhandouli_buff_002: roundEmblem("star", "#56647f"),
};
