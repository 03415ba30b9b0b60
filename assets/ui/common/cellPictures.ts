/*
 * Builds the SVG markup for the backgrounds, frames, signs and overlays that cells, cards and
 * portraits are put together from. Small functions turn colours, a quality or a sign into a string
 * and return it with its size as a Picture; cellPictures gathers the results under the names that
 * layouts ask for. Later marks lie over earlier ones, so shadows and dark outlines come first.
 * Gradients are found by short ids within one picture, which matters most in plate, because it
 * appends the whole markup of rim to its own.
 */
import { bad, darker, gold, good, lighter, mix, qualityColors } from "#assets/art/colors.ts";
import { cellFrame, place } from "#assets/art/plates.ts";
import { coloredSign } from "#assets/art/emblems.ts";
import { around, at, circle, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { type Sign, signs } from "#assets/art/signs.ts";
import { QualityType } from "#declarations/items.ts";
import { starRow } from "./starRow.ts";

/** The parts of the cells for items, heroes and players. */

const size = 104;
/**
 * Nearly black. It goes under or beside the coloured lines, so that they stay distinct on any
 * ground.
 */
const ink = "#0a1020";
/**
 * Shared by plate and rim, so that a ground and the separate rim laid over it keep matching.
 */
const slice: Picture["slice"] = [30, 30, 30, 30];

/**
 * The outline stays centred in the width of 104 but ends at 101 in height, which leaves the bottom
 * free for the shadow of plate. With inset 2.6 it runs from 3.6 to 100.4 across and from 2.6 to
 * 98.4 down.
 */
const rounded = (inset: number, round: number, color: string, width: number, more = "") =>
  `<rect x="${inset + 1}" y="${inset}" width="${102 - 2 * inset}" height="${101 - 2 * inset}" rx="${round}" fill="none" stroke="${color}" stroke-width="${width}" ${more}/>`;

/** Draws the four corners of a cell. `marks` is the upper left one. */
function inCorners(marks: string): string {
  // Mirrors instead of rotating, so the marks stay symmetrical. Across, x becomes 104 - x; down, y
  // becomes 101 - y, because the outline from rounded ends at 101. The point 5 22 therefore also
  // appears at 99 22, 5 79 and 99 79.
  const turned = [
    "",
    "translate(104 0) scale(-1 1)",
    "translate(0 101) scale(1 -1)",
    "translate(104 101) scale(-1 -1)",
  ];
  return turned.map((turn) => `<g transform="${turn}">${marks}</g>`).join("");
}

/**
 * Has the id "m" like the plain metal gradient in rim, so the coloured outline there can refer to
 * "m" whichever of the two is present.
 */
const rainbow = `<linearGradient id="m" x2="1" y2="1"><stop stop-color="#ff7ab8"/><stop offset=".25" stop-color="#ffd45e"/><stop offset=".5" stop-color="#7af0b8"/><stop offset=".75" stop-color="#6ab8ff"/><stop offset="1" stop-color="#d07aff"/></linearGradient>`;

/** The frame around a cell. The higher the quality, the richer it is. */
function rim(color: string, quality: number): Picture {
  // Quality 6 swaps the shades of its own colour for the rainbow. The colour passed in then no
  // longer affects the main outline.
  const metal =
    quality === 6 ? rainbow : down("m", [0, lighter(color, 0.45)], [0.45, color], [1, darker(color, 0.3)]);
  // Built for every quality but inserted only above 3, because its fill "b" is defined only then.
  // The inked shape is slightly larger than the coloured one, which leaves a dark edge around it.
  const bracket = `${path("M1 33 V14 Q1 0.5 14 0.5 H33 L26 8 H16 Q9 8 9 16 V26z", ink)}
    ${path("M2.5 29 V14 Q2.5 2 14 2 H29 L24 7 H15.5 Q8 7 8 15 V24z", "url(#b)")}${stroke("M5 22 V14.5 Q5 4.5 14.5 4.5 H22", "#fff", 1.6, 'opacity=".75"')}`;
  // The colours of "b": golden for 4, orange to red for 5, white to violet for 6. Lower qualities
  // also reach the last pair, but it has no effect on them.
  const [light, dark] =
    quality === 4 ? ["#fff0b8", gold.dark] : quality === 5 ? ["#ffd2a8", "#ff3a3a"] : ["#ffffff", "#c77dff"];
  // A diamond in the middle of the upper edge, at x 52. The three layers narrow from 20 to 14 to
  // 6, which gives a dark edge, the coloured body and a shine.
  const crest = `${path("M52 -0.5 L62 6.5 L52 14 L42 6.5z", ink)}${path("M52 1.5 L59 6.5 L52 11.5 L45 6.5z", "url(#b)")}${path("M52 1.5 L55 6.5 L52 11.5 L49 6.5z", "#fff", 'opacity=".55"')}`;
  // The decoration depends on the quality: below 3 there is only the outline, 3 adds small corner
  // marks, 4 replaces them with brackets, and 5 and 6 have brackets and the crest. The coloured
  // line is drawn after the inner dark one and covers part of it, so no gap shows between them.
  const svg = `<defs>${metal}${quality > 3 ? down("b", [0, light], [1, dark]) : ""}</defs>
    ${rounded(5.2, 9.5, ink, 2.4, 'opacity=".8"')}${rounded(2.6, 12, "url(#m)", 4.4)}${rounded(0.5, 14, ink, 1, 'opacity=".7"')}
    ${stroke("M16 1.6 H88", "#fff", 1.3, 'opacity=".6"')}
    ${quality === 3 ? inCorners(path("M4 18 V13 Q4 4 13 4 H18z", lighter(color, 0.55))) : ""}${quality > 3 ? inCorners(bracket) : ""}${quality > 4 ? crest : ""}`;
  return { svg, width: size, height: size, slice };
}

/**
 * The ground of a cell. It is dark, so that things of any colour stand out. Its edge glows in the colour of the
 * quality.
 */
function plate(color: string, quality: number): Picture {
  // The gray cell has quality -1. Its edge gets almost the same mix as the middle of the gradient,
  // 0.86 against 0.84, so it hardly glows.
  const glow = quality < 0 ? 0.86 : 0.5;
  // Twelve thin triangles from the point 52 46, one every 30 degrees and each about 12.6 degrees
  // wide. At length 80 they pass the farthest corner of the ground, about 72 away, so they need
  // the clip path below.
  const rays = Array.from({ length: 12 }, (_, index) => {
    const turn = (Math.PI * 2 * index) / 12;
    // Angle 0 points up and angles grow clockwise, hence the sine for x and the minus before the
    // cosine. Angle 0 gives 52 -34, and a quarter turn gives 132 46.
    const end = (angle: number) =>
      `${(52 + 80 * Math.sin(angle)).toFixed(0)} ${(46 - 80 * Math.cos(angle)).toFixed(0)}`;
    return `M52 46L${end(turn - 0.11)} ${end(turn + 0.11)}z`;
  });
  // The shadow lies lowest and shows under the ground, which ends at 99. Above quality 2 the faint
  // rays cover the ground; the others get one slanting band of light instead. The clip has the
  // same rounded shape as the ground, so neither spills over its edge.
  const svg = `<defs>${around("q", [0.5, 0.4, 0.75], [0, mix(color, "#0f182b", 0.9)], [0.5, mix(color, "#111b30", 0.84)], [0.95, mix(color, "#141f38", glow)])}<clipPath id="c"><rect x="3" y="2" width="98" height="97" rx="12"/></clipPath></defs>
    <rect x="1" y="3.5" width="102" height="100" rx="14" fill="#000" opacity=".45"/><rect x="3" y="2" width="98" height="97" rx="12" fill="url(#q)"/>
    <g clip-path="url(#c)">${quality > 2 ? path(rays.join(""), lighter(color, 0.5), 'opacity=".07"') : path("M4 78 L100 30 V50 L4 96z", "#fff", 'opacity=".055"')}</g>`;
  // The rim is included, so a plate is complete by itself. ItemFrame still lays a separate rim
  // over the icon, since the icon would cover this one. The ids "q" and "c" here must stay
  // different from "m" and "b" in rim.
  return { svg: svg + rim(color, quality).svg, width: size, height: size, slice };
}

/**
 * Makes a ground and a rim for gray and for each entry of qualityColors. The index of a colour is
 * its quality, and QualityType turns that index into the end of the key, so the order of the
 * colours and the enum must agree.
 */
function qualities(): Pictures {
  const pictures: Pictures = { ui_1_dj_di_gray: plate("#5f6f8f", -1), rim_gray: rim("#5f6f8f", -1) };
  for (const [quality, color] of qualityColors.entries()) {
    pictures[`ui_1_dj_di_${QualityType[quality]}`] = plate(color, quality);
    pictures[`rim_${QualityType[quality]}`] = rim(color, quality);
  }
  return pictures;
}

/** A round sign for the corner of a cell. */
function badge(sign: Sign, color: string): Picture {
  // The shadow sits 1.5 lower and ends at 31.5, just inside the height of 32. The white outline
  // reaches 14.5 from the centre and also stays inside.
  const svg = `<defs>${down("g", [0, lighter(color, 0.25)], [1, darker(color, 0.2)])}</defs>${circle(16, 17.5, 14, "#000", 'opacity=".4"')}${circle(16, 16, 13.5, "url(#g)", 'stroke="#fff" stroke-width="2"')}
    ${at(4.6, 4.6, stroke(signs[sign], "#fff", 5.5), 0.475)}`;
  return { svg, width: 32, height: 32 };
}

/** A large sign over a whole cell, for example a tick or a lock. */
function stamp(sign: Sign, color: string): Picture {
  const marks = signs[sign];
  // The same sign three times: a faint shadow 3 lower, a dark line of 12 and the coloured line of
  // 6.5 over it, which leaves 2.75 of dark on either side before scaling. The picture is 3 higher
  // than wide to make room for the shadow.
  const svg = `${at(5, 8, stroke(marks, "#000", 13, 'opacity=".45"'), 1.15)}${at(5, 5, stroke(marks, ink, 12), 1.15)}${at(5, 5, stroke(marks, color, 6.5), 1.15)}`;
  return { svg, width: 65, height: 68 };
}

/** The golden light around a chosen cell. It extends 7 pixels beyond the cell. */
function chosen(): Picture {
  // The radius shrinks as the inset grows, so the corners of all rings share a centre: inset 2
  // gives 20 and inset 6.5 gives 15.5. The box is 115 high, as cells end 3 above their lower edge.
  const ring = (inset: number, width: number, color: string, alpha = 1) =>
    `<rect x="${inset}" y="${inset}" width="${118 - 2 * inset}" height="${115 - 2 * inset}" rx="${22 - inset}" fill="none" stroke="${color}" stroke-width="${width}" opacity="${alpha}"/>`;
  // Three faint lines overlap to fade outwards. Where one lies, the opacity is 0.2; where two
  // overlap, 0.36; where all three do, about 0.49.
  const glow = [2, 3.5, 5].map((inset) => ring(inset, 5, gold.light, 0.2)).join("");
  const svg = `${glow}${ring(6.5, 7, "#8a4706", 0.9)}${ring(6.5, 4.5, gold.light)}${ring(5.5, 1.5, "#fff", 0.8)}`;
  // The last slice is 3 larger, as much as the box of the rings leaves free at the bottom.
  return { svg, width: 118, height: 118, slice: [24, 24, 24, 27] };
}

/**
 * Sets no slice; freeCell adds its own after spreading the result.
 */
const inside = (marks: string): Picture => ({ svg: marks, width: size, height: size });

/** An empty place for a hero. */
const emptyCell = inside(
  `<rect x="3" y="2" width="98" height="97" rx="12" fill="#101b30"/><rect x="7" y="6" width="90" height="89" rx="9" fill="none" stroke="#46639a" stroke-width="3" stroke-dasharray="10 7.6"/>
    ${stroke("M52 34 V67 M35.5 50.5 H68.5", "#6f93d0", 8)}`,
);

/** An unused place in a list. */
const freeCell: Picture = {
  ...inside(
    `<rect x="3" y="3" width="98" height="98" rx="13" fill="#0a1122" fill-opacity=".34" stroke="#5b79ad" stroke-opacity=".3" stroke-width="2"/>`,
  ),
  slice: [20, 20, 20, 20],
};

/** Darkens the lower part of a portrait, so that the name there is readable. */
const nameShade: Picture = {
  svg: `<defs>${down("s", [0, ink, 0], [0.45, ink, 0.82], [1, ink, 0.94])}</defs><path d="M0 0 H148 V88 Q148 100 136 100 H12 Q0 100 0 88z" fill="url(#s)"/>`,
  width: 148,
  height: 100,
};

/** The frame for the best hero of a camp, and the one for the camp's legend. */
function heroFrame([light, dark]: readonly [string, string]): Picture {
  // The marks end at 44, within the slice of 46.
  const corner = `${path("M1 44 V16 Q1 1 16 1 H44 L34 10 H20 Q10 10 10 20 V34z", ink)}${path("M3 38 V16 Q3 3 16 3 H38 L31 8.5 H19 Q8.5 8.5 8.5 19 V31z", "url(#f)")}`;
  // Lower corners are mirrored over the full 104 here, not over 101 as in inCorners, so they sit 3
  // lower.
  const turns = [
    "",
    "translate(104 0) scale(-1 1)",
    "translate(0 104) scale(1 -1)",
    "translate(104 104) scale(-1 -1)",
  ];
  const svg = `<defs>${down("f", [0, light], [1, dark])}</defs><rect x="3" y="2.5" width="98" height="98" rx="13" fill="none" stroke="url(#f)" stroke-width="4"/>
    ${turns.map((turn) => `<g transform="${turn}">${corner}</g>`).join("")}`;
  return { svg, width: 104, height: 104, slice: [46, 46, 46, 46] };
}

/** A golden band across the upper right corner of a card. */
const cornerRibbon: Picture = {
  svg: `<defs>${down("r", [0, gold.light], [1, "#f09a2c"])}</defs>${path("M6 0 L72 66 V30 L42 0z", "#000", 'opacity=".35" transform="translate(0 3)"')}
    ${path("M6 0 L72 66 V30 L42 0z", "url(#r)")}${stroke("M9 1 L71 63 M42 1 L71 30", "#fff3c9", 1.6, 'opacity=".8"')}`,
  width: 72,
  height: 72,
};

/** The ground of a sign that the player can choose from a row. */
function tabPlate(chosen: boolean): Picture {
  const [top, bottom, line] = chosen ? ["#ffc957", "#e8861c", "#ffe6a3"] : ["#2a3f69", "#1a2843", "#46639a"];
  const svg = `<defs>${down("t", [0, top], [1, bottom])}</defs><rect x="1" y="3" width="64" height="62" rx="16" fill="#000" opacity=".4"/>
    <rect x="2" y="1.5" width="62" height="61" rx="15" fill="url(#t)" stroke="${line}" stroke-width="2.5"/>`;
  return { svg, width: 66, height: 66 };
}

/** Stands for a player without a picture. */
const silhouette = (color: string) =>
  `${circle(40, 32, 14, color)}${path("M12 80 Q12 50 40 50 Q68 50 68 80z", color)}`;

/** The ground behind a player's head. On the home screen, it is golden. */
function faceGround(edge: readonly [light: string, dark: string]): Picture {
  // The dark field lies 3.5 inside the coloured one on every side, and its radius is smaller by
  // the same 3.5, so the visible edge has an even width around the corners.
  const svg = `<defs>${down("e", [0, edge[0]], [1, edge[1]])}</defs><rect x="1" y="3" width="90" height="89" rx="17" fill="#000" opacity=".45"/>
    <rect x="1.5" y="1.5" width="89" height="88" rx="16" fill="url(#e)"/><rect x="5" y="5" width="82" height="81" rx="12.5" fill="#15223c"/>`;
  return { svg, width: 92, height: 92 };
}

/**
 * Drawn for the upper left corner. cornerMark uses it for both the shadow and the ribbon, so the
 * two keep the same outline.
 */
const ribbonShape = "M3 45 L45 3 H22 Q3 3 3 22z";

/** A ribbon across an upper corner of a cell. */
function cornerMark(sign: Sign, [light, dark]: readonly [string, string], isRight = false): Picture {
  const ribbon = `${path(ribbonShape, "#000", 'opacity=".4" transform="translate(0 2.5)"')}${path(ribbonShape, "url(#k)")}${stroke("M4.5 40 V22 Q4.5 4.5 22 4.5 H40", "#fff", 2, 'opacity=".7"')}`;
  // Only the ribbon is mirrored. The sign is added outside this group and just moves from 5.5 to
  // 23, otherwise it would appear reversed.
  const marks = isRight ? `<g transform="translate(48 0) scale(-1 1)">${ribbon}</g>` : ribbon;
  const svg = `<defs>${down("k", [0, light], [1, dark])}</defs>${marks}${at(isRight ? 23 : 5.5, 6, stroke(signs[sign], "#fff", 6), 0.4)}`;
  return { svg, width: 48, height: 48 };
}

/** A bullet before a heading. */
const bullet = (color: string): Picture => ({
  svg: `${path("M10 1 L19 10 L10 19 L1 10z", darker(color, 0.5))}${path("M10 3 L17 10 L10 17 L3 10z", color)}${path("M10 3 L17 10 H3z", "#fff", 'opacity=".4"')}`,
  width: 20,
  height: 20,
});

/**
 * Layouts use these keys after "common/", as in "common/veil", so a renamed key must change there
 * too. The first five card colours come from qualities 0 to 4, shifted by one: card_color_1 has
 * quality 0. The frames for 6 and 7 are made separately by heroFrame.
 */
export const cellPictures: Pictures = {
  ...qualities(),
  ui_icon_star_001: starRow(1, "gold"),
  ui_icon_star_021: starRow(2, "gold"),
  ui_icon_star_031: starRow(3, "gold"),
  ui_icon_star_041: starRow(4, "gold"),
  ui_icon_star_051: starRow(5, "gold"),
  ui_dj_icon_star_002: starRow(1, "purple"),
  ui_dj_icon_star_003: starRow(1, "red"),

  ui_icon_suipian: badge("fragment", "#e0862a"),
  newMark: badge("star", bad),
  contract: badge("link", "#8a63e0"),
  ui_dj_jiaobiao_di: cornerMark("gift", ["#ff9a80", "#d63a2c"]),
  ui_text_dj_jiaobiao_yueka: cornerMark("calendar", ["#ffd56b", "#e8821c"], true),

  nameShade,
  weaponPlace: place("sword"),
  shoesPlace: place("boots"),
  clothesPlace: place("armor"),
  headPlace: place("crown"),
  corePlace: place("core"),
  chipPlace: place("chip"),
  medalPlace: place("star"),
  lockedPlace: place("lock"),
  cornerRibbon,
  tabPlate: tabPlate(false),
  tabPlateOn: tabPlate(true),
  ...Object.fromEntries(
    qualityColors.slice(0, 5).map((color, index) => [`card_color_${index + 1}`, cellFrame(color)]),
  ),
  card_color_6: heroFrame(["#fff0b8", gold.dark]),
  card_color_7: heroFrame(["#ffd2f4", "#c77dff"]),

  chosen: chosen(),
  veil: inside('<rect x="2" y="1" width="100" height="100" rx="13" fill="#070c18" opacity=".62"/>'),
  got: stamp("check", good),
  locked: stamp("lock", "#c3d2ee"),
  emptyCell,
  freeCell,

  faceGround: faceGround(["#8fb2ea", "#3f5a8c"]),
  ui_1_zjm_txk_di_001: faceGround([gold.edge, "#e8821c"]),
  levelPill: {
    svg: `<rect x="1" y="1" width="46" height="24" rx="12" fill="#0b1220" stroke="${gold.dark}" stroke-width="2"/>`,
    width: 48,
    height: 26,
  },
  emptyFace: { svg: silhouette("#2c4169"), width: 80, height: 80 },

  ui_1_tips_dian1: bullet("#8fb2ea"),
  ui_1_tips_dian2: bullet(gold.light),
  ui_icon_zhanwei_qian: badge("shield", "#3d6fb0"),
  ui_icon_zhanwei_hou: badge("bow", "#2fae74"),
  ui_icon_gongji: coloredSign("sword", "#ff8a6a"),
  ui_icon_shengming: coloredSign("heart", good),
  ui_icon_fangyu: coloredSign("shield", "#8fc0ff"),
  ui_icon_sudu: coloredSign("boots", "#ffe08a"),
  ui_icon_lv: coloredSign("levelUp", gold.light),
};
