/*
 * Draws two tall rooms and two wide boards as SVG text and exports them by picture name, together
 * with a gift box taken from the goods. One routine paints a whole room and another a whole board;
 * each takes a main color and mixes its glowing tones from it. The small helpers return pieces of
 * SVG, which are joined in painting order, so later pieces cover earlier ones. Everything is built
 * when the module loads.
 */
import { darker, lighter, mix } from "#assets/art/colors.ts";
import { medal } from "#assets/art/items/goods.ts";
import { gearPictures, goodsPictures } from "#assets/art/items.ts";
import { around, at, circle, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { chance } from "#assets/art/scenes.ts";
import { type Sign, signs } from "#assets/art/signs.ts";
import type { Resources } from "./resources.ts";

/** The forge and the refinery of the smithy, and the boards that lead to them. */

const width = 640;
/** The height of the tallest screen. */
const height = 1330;
/**
 * The wall ends and the floor begins at this y. The furnace follows this constant, but the flames
 * and the anvil have fixed numbers near it and would have to be moved by hand.
 */
const floor = 590;

const steel = "#b9c9e6";

/** The stones of a wall. Each row is moved by half a stone. */
function stones(): string {
  // Thirteen rows of 46 reach down to 598, just past the floor line at 590. The floor is painted
  // later and covers the rest.
  const rows = Array.from({ length: 13 }, (_, row) => {
    const y = row * 46;
    // Row 1 has its joints at 46, 138, 230 and so on, row 2 again at 0, 92, 184. Joints beyond the
    // width of 640 fall outside the picture.
    const joints = Array.from({ length: 8 }, (_, index) => `M${index * 92 + (row % 2) * 46} ${y}V${y + 46}`);
    return `M0 ${y}H${width}${joints.join("")}`;
  });
  return stroke(rows.join(""), "#6f86b4", 2.5, 'opacity=".13"');
}

/**
 * `x` is the middle of the base and `size` half its width. The higher tip is left of the middle,
 * the lower one right: size 40 at y 570 peaks at 478. The outline is closed, so several flames can
 * be joined into one path.
 */
const flame = (x: number, y: number, size: number) =>
  `M${x - size} ${y} Q${x - size * 1.1} ${y - size} ${x - size * 0.25} ${y - size * 2.3} Q${x - size * 0.1} ${y - size * 1.5} ${x + size * 0.35} ${y - size * 1.7} Q${x + size * 1.2} ${y - size * 0.9} ${x + size} ${y}z`;

const hanging = (sign: Sign, x: number, y: number, turn = 0) =>
  stroke(`M${x} ${y - 60}V${y - 14}`, "#54658a", 5) +
  at(
    x - 31,
    y - 14,
    stroke(signs[sign], "#0a1120", 7) + stroke(signs[sign], mix(steel, "#1b2a45", 0.42), 4),
    1.3,
    turn,
  );

const anvil =
  "M232 566 H398 q2 26 50 30 q-46 26 -86 24 L372 664 H398 V690 H252 V664 H278 L290 622 Q226 618 216 566z";

function workshop(fire: string, tools: readonly Sign[], seed: number): Picture {
  const next = chance(seed);
  const sparks = Array.from({ length: 26 }, () => {
    // Each spark takes three numbers in a fixed order: x, y, radius. Another call of `next` in
    // between would shift all later sparks. Three values of 0.5 give a spark at 320, 370 with the
    // radius 2.75.
    const [x, y] = [190 + next() * 260, 180 + next() * 380];
    return circle(Math.round(x), Math.round(y), 1.5 + next() * 2.5, lighter(fire, 0.55), 'opacity=".8"');
  });
  // Two places under each of the two bars. A fifth tool would have no x and would break its path.
  const places = [44, 116, 524, 596];
  const rack = `${stroke("M16 172 H146 M494 172 H624", "#3c4c70", 12)}${tools.map((tool, index) => hanging(tool, places[index]!, 246)).join("")}`;
  // The order is the depth: wall and tools, floor, furnace, glow, opening, flames, sparks and at
  // last the anvil, which stands in front of the fire. The one-letter ids must match the
  // `url(#...)` references below.
  const svg = `<defs>${down("w", [0, "#1d2a48"], [1, "#131c32"])}${down("f", [0, "#1a2338"], [0.5, "#0f1626"], [1, "#0b1120"])}
    ${around("l", [0.5, 0.5, 0.5], [0, fire, 0.5], [0.45, fire, 0.2], [1, fire, 0])}${around("o", [0.5, 0.9, 0.9], [0, lighter(fire, 0.75)], [0.4, fire], [1, darker(fire, 0.65)])}
    ${down("s", [0, "#4d5f88"], [1, "#263353"])}${down("a", [0, "#a9bbdc"], [0.35, "#5f7198"], [1, "#2b3858"])}</defs>
    <rect width="${width}" height="${height}" fill="url(#w)"/>${stones()}${rack}
    <rect y="${floor}" width="${width}" height="${height - floor}" fill="url(#f)"/>${stroke(`M0 ${floor}H${width}`, "#3c4c70", 4)}
    ${path("M226 0 H414 L424 180 H216z", "#26335a")}${path("M226 0 H250 L246 180 H216z", "#3a4a78")}
    ${path(`M150 ${floor} L168 180 H472 L490 ${floor}z`, "url(#s)")}${path("M156 176 H484 V204 H156z", "#6a7eab")}
    <ellipse cx="320" cy="470" rx="320" ry="300" fill="url(#l)"/>
    ${path(`M214 ${floor} V390 Q214 266 320 266 Q426 266 426 390 V${floor}z`, "#141d33")}${path(`M230 ${floor} V392 Q230 284 320 284 Q410 284 410 392 V${floor}z`, "url(#o)")}
    ${path(flame(276, 570, 40) + flame(366, 570, 38), fire)}${path(flame(322, 574, 52), lighter(fire, 0.35))}${path(flame(322, 576, 30), lighter(fire, 0.8))}
    ${sparks.join("")}
    <ellipse cx="322" cy="694" rx="150" ry="20" fill="#000" opacity=".5"/>${path(anvil, "#0a1120", 'transform="translate(0 5)"')}${path(anvil, "url(#a)")}${stroke("M238 571 H394", "#e6efff", 4, 'opacity=".8"')}`;
  return { svg, width, height };
}

const [bannerWide, bannerHigh] = [604, 216];

/** A wide board with a picture on the right. The layout adds the text. */
function banner(color: string, drawing: string): Picture {
  // The left end is mixed darkest, since the drawing sits on the right. The glow reaches x 620, so
  // the clip keeps it inside the board, and the border comes last to cover the cut edge.
  const svg = `<defs><linearGradient id="b"><stop stop-color="${mix(color, "#101a2e", 0.8)}"/><stop offset=".55" stop-color="${mix(color, "#101a2e", 0.62)}"/><stop offset="1" stop-color="${mix(color, "#101a2e", 0.3)}"/></linearGradient>
    ${around("g", [0.5, 0.5, 0.5], [0, lighter(color, 0.5), 0.7], [1, color, 0])}<clipPath id="c"><rect x="4" y="4" width="596" height="204" rx="20"/></clipPath></defs>
    <rect x="1" y="6" width="602" height="209" rx="24" fill="#000" opacity=".4"/><rect x="3" y="3" width="598" height="206" rx="21" fill="url(#b)"/>
    <g clip-path="url(#c)">${path("M300 210 L400 0 H440 L340 210z M370 210 L470 0 H486 L386 210z", "#fff", 'opacity=".06"')}<circle cx="470" cy="106" r="150" fill="url(#g)"/>${drawing}</g>
    <rect x="3" y="3" width="598" height="206" rx="21" fill="none" stroke="${mix(color, "#ffffff", 0.3)}" stroke-width="4"/>`;
  return { svg, width: bannerWide, height: bannerHigh };
}

/**
 * The inner shift by half of 48 puts the middle of the sign at the origin, so `x` and `y` mean its
 * center at whatever scale.
 */
const drawn = (sign: Sign, x: number, y: number, scale: number, color: string, turn = 0) =>
  at(x, y, at(-24, -24, stroke(signs[sign], "#0b1220", 9) + stroke(signs[sign], color, 4.6)), scale, turn);

const medalOn = (color: string, x: number, y: number, scale: number, turn = 0) =>
  at(x, y, at(-48, -48, medal(color, "star")), scale, turn);
const gearOn = (name: string, x: number, y: number, scale: number, turn = 0) =>
  at(x, y, at(-48, -48, gearPictures()[name]!.svg), scale, turn);

const ember = "#ff9a3c";
const crystal = "#a06cff";

/**
 * Within a board, the last drawing lies on top: the big middle medal overlaps both smaller ones.
 */
export const resources: Resources = {
  // The gift for refining
  item_1009_png: goodsPictures().giftBox4!,
  ui_di_bgc_002_jpg: workshop(ember, ["hammer", "axe", "sword", "gears"], 3),
  ui_di_bgc_003_jpg: workshop(crystal, ["gears", "hammer", "medal", "hammer"], 8),
  ui_1_textbanner_bgc_001_png: banner(
    ember,
    gearOn("blade5", 500, 96, 1.5, 14) + drawn("smithy", 440, 120, 2.5, "#ffe2b0"),
  ),
  ui_1_textbanner_bgc_002_png: banner(
    crystal,
    medalOn("#4aa8ff", 404, 122, 1.05, -14) +
      medalOn("#b06cff", 540, 122, 1.05, 14) +
      medalOn("#ffa63a", 472, 108, 1.6),
  ),
};
