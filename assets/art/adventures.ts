/*
 * Paints wide scenic strips of 604 by 176 as SVG text. A scene joins its fragments from back to
 * front, so what comes later covers what came before, and the small props are drawn round their
 * own origin and then moved, scaled or turned into place. The scene table supplies sky colours and
 * a drawing function; sight puts the two together and cuts off what sticks out, and adventure lays
 * a shade and a rim over the result of sight. Gradients and clips are found by id, so the ids
 * within one strip must differ.
 */
import { darker, lighter, mix } from "./colors.ts";
import { growth, type Look } from "./growth.ts";
import { across, around, at, circle, down, path, starPath, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { chance, ranges, starsOf } from "./scenes.ts";

/** The places in the list of adventures. Each is a strip with the place on the right and room for text on the left. */

const [width, height] = [604, 176];

/**
 * Of an entry, sight uses air and draw, while adventure itself reads only color. Changing color
 * therefore leaves the picture from sight as it was.
 */
interface Adventure {
  /** The colour of its light and of its rim. */
  color: string;
  /** The colours of the sky, from top to bottom. */
  air: readonly [string, string, string];
  /**
   * Gives markup without an outer svg element, in the coordinates of the strip. An extra call of
   * next early in a scene changes which numbers the later parts of that scene get.
   */
  draw(next: () => number): string;
}

/**
 * A disc whose light fades to nothing at its edge, so no outline shows. The strength drops to 35
 * percent at two fifths of the radius: 0.8 in the centre becomes 0.28 there. The definition
 * travels with the disc, so each glow in a strip needs an id of its own.
 */
const glow = (id: string, x: number, y: number, radius: number, color: string, strength = 0.8) =>
  `<defs>${around(id, [0.5, 0.5, 0.5], [0, color, strength], [0.4, color, strength * 0.35], [1, color, 0])}</defs>${circle(x, y, radius, `url(#${id})`)}`;

/**
 * Fills the strip from y to its bottom edge; a floor at 120 is 56 high. The gradient id is fixed,
 * so a scene can have only one floor with its own colours.
 */
const floor = (y: number, far: string, near: string) =>
  `<defs>${down("f", [0, far], [1, near])}</defs><rect y="${y}" width="${width}" height="${height - y}" fill="url(#f)"/>`;

/**
 * Joins with an empty string because an array put straight into a template would get commas
 * between its items. The index is passed on for callers that build ids or alternate positions from
 * it.
 */
const list = <Item>(items: readonly Item[], draw: (item: Item, index: number) => string) =>
  items.map(draw).join("");

/**
 * The foot of the pole is the origin and up is negative, so scaling keeps the foot in place. At
 * scale 0.9 on y 142 the ball at the tip sits at 142 - 106 * 0.9 = 46.6.
 */
const standard = (color: string) =>
  stroke("M0 0V-104", "#8a5a2c", 5) +
  circle(0, -106, 5, "#ffd98a") +
  path("M3 -100H44V-46L24 -58L3 -46z", color) +
  path("M3 -100H12V-51L3 -46z", darker(color, 0.25)) +
  path(starPath(26, -80, 10), "#ffe6a3");

/**
 * The rings of the target share the centre 0, -56 and go from large to small, since a larger disc
 * drawn later would hide the smaller ones.
 */
const dummy =
  `<ellipse cy="1" rx="26" ry="5" fill="#060a14" opacity=".25"/>` +
  stroke("M0 0V-40M-30 -62H30", "#7a4a24", 7) +
  path("M-18 -82H18L15 -28Q0 -20 -15 -28z", "#d9a860") +
  path("M4 -82H18L15 -28Q10 -24 4 -23z", "#b98544") +
  circle(0, -94, 13, "#e8bd7a") +
  stroke("M-17 -42H16M-18 -70H18", "#8a5a2c", 4) +
  circle(0, -56, 11, "#f4ead2") +
  circle(0, -56, 6.5, "#d6483a") +
  circle(0, -56, 2.5, "#f4ead2");

/**
 * Each crossbar starts 8 left of its blade and is 16 long, which centres it: the blade at -22 gets
 * a bar from -30 to -14.
 */
const rack =
  stroke("M-34 0V-52M34 0V-52M-40 -42H40M-40 -14H40", "#7a4a24", 6) +
  list([-22, 0, 22], (x) => stroke(`M${x} -4V-72`, "#d8e2f0", 5) + stroke(`M${x - 8} -20h16`, "#e0a040", 5));

const flame = (color: string) =>
  path("M0 0Q-20 -6 -15 -28Q-12 -40 -4 -48Q-6 -36 2 -34Q4 -52 12 -62Q10 -42 17 -28Q22 -6 0 0z", color) +
  path("M1 -2Q-10 -6 -6 -20Q2 -26 4 -38Q12 -22 10 -12Q8 -3 1 -2z", lighter(color, 0.7));

/** A standard that fell with its army. */
const broken = (color: string) =>
  stroke("M0 4L6 -92", "#55617e", 5) +
  path("M6 -90L58 -78L46 -62L56 -48L38 -50L30 -32L4 -42z", color) +
  path("M6 -90L20 -87L16 -38L4 -42z", darker(color, 0.3));

/**
 * The blade ends at y 2, just below the origin, and the hilt points up. A turn given to at
 * therefore tilts the sword about the spot where it sticks in the ground.
 */
const lostSword =
  stroke("M0 2V-34", "#c4d4ec", 7) + stroke("M-12 -36H12", "#8193b8", 6) + stroke("M0 -38V-52", "#55617e", 6);

/**
 * The walking surface lies near y 0 and the rock hangs down to 66. Grass comes after the rock to
 * hide its straight upper edge. The isle is 160 wide, so at scale 0.6 on x 296 it reaches from 248
 * to 344, and plants must be placed inside that span.
 */
export const isle = (grass: string, rock: string) =>
  path("M-74 0L-52 30L-34 34L-10 66L12 40L40 34L74 0z", rock) +
  path("M14 0L12 40L40 34L74 0z", darker(rock, 0.2)) +
  path("M-80 0Q-60 -15 -20 -12Q30 -20 80 0Q40 11 0 8Q-50 12 -80 0z", grass) +
  path("M-62 -2Q-40 -10 -12 -7Q20 -12 40 -8Q0 -2 -62 -2z", lighter(grass, 0.35));

/**
 * Every measure is a multiple of the radius, so small and large planets look alike; the highlight
 * is 2.64 thick at radius 22 and 1.2 at radius 10. The shadow goes down along one arc and returns
 * along a flatter one of 1.3 times the radius, which leaves a crescent on the right.
 */
const planet = (x: number, y: number, radius: number, color: string) =>
  circle(x, y, radius, color) +
  path(
    `M${x + radius * 0.3} ${y - radius * 0.95}A${radius} ${radius} 0 0 1 ${x - radius * 0.5} ${y + radius * 0.87}A${radius * 1.3} ${radius * 1.3} 0 0 0 ${x + radius * 0.3} ${y - radius * 0.95}z`,
    darker(color, 0.34),
  ) +
  stroke(
    `M${x - radius * 0.6} ${y - radius * 0.4}q${radius * 0.4} ${-radius * 0.3} ${radius * 0.8} ${-radius * 0.24}`,
    lighter(color, 0.45),
    radius * 0.12,
  );

/**
 * The T commands mirror the previous control point, so the waves join without a kink. The band
 * covers roughly y - 22 to y + 26 and uses plain opacity instead of a gradient, so a scene may
 * hold several. Its right end is written as 604 and must follow the width of the strip.
 */
const mist = (y: number, color: string, strength: number) =>
  path(
    `M0 ${y}Q80 ${y - 22} 170 ${y - 6}T340 ${y - 8}T500 ${y - 10}T604 ${y - 4}V${y + 26}Q500 ${y + 10} 400 ${y + 24}T200 ${y + 20}T0 ${y + 24}z`,
    color,
    `opacity="${strength}"`,
  );

/**
 * The wheels come first so that the box overlaps them, and the box comes after the load to cover
 * its lower edge. The wheels reach down to y 10, so the cart needs its origin a little above the
 * ground.
 */
const cart =
  circle(-20, 2, 8, "#4a3a30") +
  circle(20, 2, 8, "#4a3a30") +
  path("M-34 -40Q-20 -62 -2 -54Q14 -66 34 -40z", "#ffd25a") +
  path("M-16 -50l10 -8l10 8l-10 6z M8 -46l9 -9l10 9z", "#fff0b0") +
  path("M-40 -40H40L30 -4H-30z", "#8f6a4c") +
  path("M12 -40H40L30 -4H8z", "#6d4e38") +
  stroke("M-40 -39H40", "#c9a27a", 5);

/**
 * The keys are the names that sight and adventure look up. Scenes may reuse each other's gradient
 * ids, but not p, y, r and b, which the two functions add around the scene, nor f when they have a
 * floor.
 */
const adventures: Record<string, Adventure> = {
  /** A training yard of the town at noon. */
  daily: {
    color: "#f0a94c",
    air: ["#3f8fd6", "#9fd0f2", "#ffeec4"],
    // Neighbouring parts overlap by 2 so that no sky shows between them: the battlements end at 98
    // on a wall that starts at 96, and the wall ends at 122 on a floor that starts at 120. The
    // last of the 21 battlements starts at x 600 and is cut by the edge. Nearer dummies stand
    // lower and are larger, from 0.8 at y 146 to 1.08 at y 168.
    draw(next) {
      return `${glow("u", 560, 18, 120, "#fff3c0")}${ranges.towers(next, 100, 76, "#8fb2d2", width)}
        ${path(`M0 96H${width}V122H0z`, "#b9814a")}${path(
          list(Array.from({ length: 21 }), (_, index) => `M${index * 30} 98V84h16v14z`),
          "#cf9a60",
        )}${path(`M0 96H${width}v6H0z`, "#e3b27a")}${floor(120, "#f2cf94", "#c98e54")}
        ${path("M240 140q90 -12 190 -4q60 8 130 0q-60 18 -160 16q-90 4 -160 -12z", "#dcae70")}
        ${at(330, 142, standard("#b8432f"), 0.9)}${at(566, 140, standard("#b8432f"), 0.9)}
        ${at(272, 146, dummy, 0.8)}${at(392, 156, dummy, 0.98)}${at(474, 148, rack, 0.95)}${at(540, 168, dummy, 1.08)}`;
    },
  },
  /** A secret base far below the ground. */
  tower: {
    color: "#4fd69a",
    air: ["#0c1c20", "#14363a", "#0b2226"],
    // Takes no random numbers; everything here has a fixed place. The cabin follows the braces and
    // cables of the shaft because it hangs in front of them.
    draw() {
      const beam = "#2c5058";
      // The centres of the lamps. Their index makes the glow ids l0 to l3, and each bulb of 24 by
      // 14 is set around its centre, from 288, 33 to 312, 47 for the first.
      const lamps = [
        [300, 40],
        [300, 118],
        [584, 40],
        [584, 118],
      ] as const;
      // The same two lines are stroked twice, 12 wide in the beam colour and then 3 wide in a
      // lighter one, which puts a highlight along the middle of each beam. One string keeps both
      // strokes aligned.
      const shaft = `M372 0V${height}M512 0V${height}`;
      return `${path("M0 0H340V176H0z", "#10292e")}${path("M0 46H340v8H0zM0 124H340v8H0z", "#1d444a")}
        ${path("M352 0H532V176H352z", "#07161a")}${glow("v", 442, 90, 120, "#5fffb8", 0.55)}
        ${stroke("M372 4L512 58M512 4L372 58M372 118L512 172M512 118L372 172", "#1e4248", 6)}${stroke(shaft, beam, 12)}${stroke(shaft, lighter(beam, 0.3), 3)}
        ${stroke("M430 0V46M454 0V46", "#9fc4bd", 3)}${path("M392 44H492L500 56H384z", "#7ea39f")}
        ${path("M388 56H496V140H388z", "#41666a")}${path("M398 66H438V132H398zM446 66H486V132H446z", "#c8ffe4")}${path("M398 66H438V84H398zM446 66H486V84H446z", "#7dffc4")}
        ${path("M384 138H500V150H384z", "#7ea39f")}${stroke("M442 66V132", "#2c5058", 6)}
        ${path("M540 54H604V66H540zM540 132H604V144H540z", "#2c5058")}${path("M236 54H352V64H236zM236 132H352V142H236z", "#2c5058")}
        ${list(lamps, ([x, y], index) => glow(`l${index}`, x, y, 46, "#4fffa8", 0.75) + path(`M${x - 12} ${y - 7}h24v14h-24z`, "#c8ffe4"))}`;
    },
  },
  /** A derelict warship in the void. */
  endless: {
    color: "#d858e8",
    air: ["#08040f", "#1d0b33", "#3a1350"],
    draw(next) {
      // Left edges of the lit windows. The position in the list decides the height: even ones are
      // at y 100 and odd ones at 110, so removing one shifts all that follow to the other row.
      const windows = [318, 346, 374, 430, 458, 520, 544];
      return `${starsOf(next, width)}${glow("n", 470, 96, 190, "#e04fe0", 0.6)}${glow("m", 300, 30, 120, "#6a3cff", 0.5)}
        ${path("M232 104L300 74L398 66L410 84L404 104L418 122L404 138L296 134z", "#1c1230")}${path("M232 104L300 74L398 66L402 74L306 84L250 106z", "#53397c")}
        ${path("M428 60L520 48L580 66L596 92L572 124L436 142L446 118L430 98L440 78z", "#1c1230")}${path("M428 60L520 48L580 66L592 84L512 66L436 74z", "#53397c")}
        ${path("M330 72L346 34L376 30L384 67zM466 54L478 14L508 22L514 49z", "#2b1b48")}${path("M346 34L376 30L377 38L344 44zM478 14L508 22L509 30L476 24z", "#7a53ac")}
        ${stroke("M410 84L404 104L418 122M430 98L440 78M430 98L446 118", "#ff7af0", 3)}
        ${path(
          list(windows, (x, index) => `M${x} ${100 + (index % 2) * 10}h14v6h-14z`),
          "#ff9cf4",
        )}
        ${path("M412 40l8 -8l8 10l-10 6zM416 156l12 -6l6 12l-12 4zM270 44l9 -3l3 9l-10 3zM560 146l10 -8l8 10l-10 8z", "#53397c")}
        ${glow("e", 596, 92, 44, "#ff6af0", 0.9)}`;
    },
  },
  /** A chart of the stars. */
  planets: {
    color: "#ff9a3c",
    air: ["#050c22", "#0c1f4c", "#173a74"],
    draw(next) {
      // All orbits share the centre of the sun and are flattened to 0.42 of their width. The
      // largest, with reach 232, is 97.44 high on each side and so runs over the top and bottom of
      // the strip. The planets are placed by hand and don't follow a changed reach.
      const orbit = (reach: number) =>
        `<ellipse cx="470" cy="92" rx="${reach}" ry="${reach * 0.42}" fill="none" stroke="#7fb2ff" stroke-width="2" stroke-dasharray="7 7" opacity=".55"/>`;
      return `${starsOf(next, width)}${path(
        list([0, 1, 2, 3, 4, 5, 6, 7], (column) => `M${column * 80 + 20} 0h1.5V176h-1.5z`) +
          list([0, 1, 2], (row) => `M0 ${row * 60 + 28}H604v1.5H0z`),
        "#6f9ae0",
        'opacity=".16"',
      )}
        ${orbit(92)}${orbit(160)}${orbit(232)}${glow("s", 470, 92, 110, "#ff9a3c", 0.95)}${circle(470, 92, 34, "#ffb04a")}${circle(462, 84, 24, "#ffe09a")}
        ${planet(380, 74, 15, "#4fb8e8")}${planet(564, 134, 22, "#d2693c")}${planet(322, 128, 20, "#8a6ae0")}${stroke("M292 140Q318 142 354 114", "#cbb8ff", 4)}${planet(548, 40, 10, "#6fd08a")}
        ${glow("t", 262, 46, 40, "#ff7a3c", 0.9)}${circle(262, 46, 10, "#ffc27a")}`;
    },
  },
  /** A dream of floating isles. */
  space: {
    color: "#52dcd0",
    air: ["#2a8fa8", "#7fd8d0", "#f7b4cc"],
    draw(next) {
      // Shared by all plants of the scene. The spreads below replace only the colour, so haze and
      // share stay equal from isle to isle.
      const look: Look = { color: "#ff9ac4", haze: "#ffffff", share: 0.1 };
      return `${glow("a", 440, 60, 150, "#fff0f6", 0.8)}${ranges.shards(next, 190, 70, "#e79cc0", width)}
        ${path("M250 40q4 -14 22 -12q10 -16 30 -6q18 -4 22 18zM500 28q4 -12 18 -10q10 -12 24 -4q16 -2 18 14z", "#fff", 'opacity=".65"')}
        ${at(296, 82, isle("#48c4a8", "#a87aa8"), 0.6)}${growth("crystals", 294, 80, 38, { ...look, color: "#5fe0e8" })}
        ${at(432, 98, isle("#3fbfa4", "#9a6a9e"), 1.08)}${growth("crystals", 398, 94, 62, look)}${growth("blossoms", 470, 94, 42, { ...look, color: "#e87aa8" })}
        ${path("M428 96Q434 130 430 172H444Q444 130 440 96z", "#d8fbff", 'opacity=".75"')}
        ${at(556, 62, isle("#5cd0b0", "#b585b0"), 0.56)}${growth("column", 556, 60, 40, { ...look, color: "#f4e2f0" })}${mist(156, "#ffe6f0", 0.6)}`;
    },
  },
  /** A battlefield at dusk, where the fallen do not rest. */
  spirits: {
    color: "#8fd0ff",
    air: ["#1c2440", "#49557e", "#b3a6be"],
    draw(next) {
      // The foot of each fire and its size. The glow is raised by 26 times the size to sit in the
      // body of the flame: the middle fire, at 132 with size 1.15, is lit from y 102.1 with a
      // radius of 75.9.
      const fires = [
        [306, 140, 0.7],
        [446, 132, 1.15],
        [566, 146, 0.85],
      ] as const;
      // The first mist comes before the floor, which hides its lower part; the second comes last
      // and veils the feet of what stands on the field.
      return `${glow("d", 500, 70, 150, "#e0c8d8", 0.6)}${ranges.peaks(next, 116, 70, "#5d668c", width)}${mist(100, "#c9d6f0", 0.5)}${floor(114, "#59607c", "#2a3048")}
        ${at(372, 136, broken("#5c6f9e"), 0.95)}${at(508, 128, broken("#7a5878"), 0.85)}${at(270, 130, broken("#5c6f9e"), 0.6)}
        ${list(fires, ([x, y, size], index) => glow(`g${index}`, x, y - 26 * size, 66 * size, "#8fdcff", 0.8) + at(x, y, flame("#7fd0ff"), size))}
        ${at(400, 160, lostSword, 0.9, 12)}${at(512, 164, lostSword, 0.8, -14)}${at(344, 166, lostSword, 0.7, -8)}${mist(150, "#d5e4fa", 0.34)}`;
    },
  },
  /** A mine in golden earth, with fog in front of it. */
  fogTower: {
    color: "#ffc24a",
    air: ["#8a5a24", "#c98f3c", "#e8bd6a"],
    draw(next) {
      // Each nugget takes two numbers, x before y. With numbers from 0 to 1 they lie between x 240
      // and 590, clear of the left side. They are drawn before the tunnel, so its dark mouth
      // covers those that fall inside it.
      const lode = Array.from({ length: 16 }, () => [240 + next() * 350, 10 + next() * 110] as const);
      const timber = "#7a4c28";
      return `${path("M0 0H604V30Q540 54 470 34T330 40T180 30T0 44z", "#6b431f")}${path(
        list(lode, ([x, y]) => `M${x} ${y}l7 -6l8 5l-4 8h-8z`),
        "#ffe08a",
        'opacity=".8"',
      )}${floor(138, "#a56f34", "#6b431f")}
        ${path("M368 142V72Q436 14 504 72V142z", "#2a180c")}${glow("c", 436, 100, 90, "#ffb84a", 0.75)}
        ${stroke("M364 144V66M508 144V66", timber, 13)}${stroke("M350 62H522", timber, 15)}${stroke("M352 58H520", mix(timber, "#ffe0a0", 0.4), 3)}
        ${stroke("M436 68V82", "#e8cfa0", 3)}${glow("k", 436, 94, 44, "#fff0b0", 0.95)}${path("M427 84h18l4 20h-26z", "#ffe9a0")}${path("M425 80h22v6h-22zM421 103h30v6h-30z", "#5a3a20")}
        ${stroke("M300 164H604M300 174H604", "#5a4436", 4)}${at(556, 158, cart, 0.95)}${at(320, 158, growth("stones", 0, 0, 50, { color: "#c98f3c", haze: "#6b431f", share: 0.1 }))}
        ${mist(128, "#fff2d6", 0.42)}${mist(160, "#fff2d6", 0.3)}`;
    },
  },
};

export type AdventureName = keyof typeof adventures;

/** The place without its surroundings. */
export function sight(name: AdventureName): Picture {
  // The name must be a key of the list. The exclamation mark only quiets the compiler, and an
  // unknown name would fail here when the missing entry is taken apart.
  const { air, draw } = adventures[name]!;
  // The clip is needed because isles, orbits and glows reach past the strip. The sky fills the
  // whole area first, so a scene may leave any part of it open.
  const svg = `<defs><clipPath id="p"><rect width="${width}" height="${height}"/></clipPath>${down("y", [0, air[0]], [0.5, air[1]], [1, air[2]])}</defs>
    <g clip-path="url(#p)"><rect width="${width}" height="${height}" fill="url(#y)"/>${draw(chance(11))}</g>`;
  return { svg, width, height };
}

/** The whole strip. It is darker on the left, behind the name, and has a rim in the colour of its light. */
export function adventure(name: AdventureName): Picture {
  const { color } = adventures[name]!;
  const dark = mix(color, "#0b1220", 0.84);
  // All stops have the same colour and differ only in opacity. The shade is nearly solid at the
  // left edge, weaker at x 217 and gone at about x 374, so the place on the right keeps its own
  // colours.
  const shade = across("b", [0, dark, 0.92], [0.36, dark, 0.62], [0.62, dark, 0]);
  // The rim is inset by half its thickness of 3, so the stroke isn't cut at the edge. It stands
  // outside the clipped group and comes last, which keeps the shade from dimming it.
  const svg = `<defs><clipPath id="r"><rect width="${width}" height="${height}" rx="18"/></clipPath>${shade}</defs>
    <g clip-path="url(#r)">${sight(name).svg}<rect width="${width}" height="${height}" fill="url(#b)"/></g>
    <rect x="1.5" y="1.5" width="${width - 3}" height="${height - 3}" rx="17" fill="none" stroke="${color}" stroke-width="3"/>`;
  return { svg, width, height };
}
