/*
 * Draws the finds and obstacles of the maze as SVG marks on a shared grid of 96 × 96 and exports
 * them as pictures. Small helpers make the creatures, rocks and crystals, `draw` combines them
 * under short names, and the last step turns each name into a key such as `maze_boss_png`. All of
 * it runs once when the module loads, and `mazeBoards.ts` reads several of the results by key.
 */
import { darker, gold, lighter } from "./colors.ts";
import { chest, fragment, giftBox, ingot, key, scroll } from "./items/goods.ts";
import { at, circle, path, stroke } from "./marks.ts";
import type { Picture, Pictures } from "./picture.ts";
import { signs } from "./signs.ts";

/** The things that are hidden in the soil of the fog tower. Each is 96 × 96. */

const shadow = (width = 34) => `<ellipse cx="48" cy="86" rx="${width}" ry="7" fill="#1c0f06" opacity=".45"/>`;
const wood = "#a86a34";

/** A monster of soil with eyes. Stronger ones are larger. */
function creature(color: string, scale: number, headdress: string): string {
  const body = `${path("M10 84 Q4 34 48 26 Q92 34 86 84 Q76 78 68 85 Q58 78 48 85 Q38 78 28 85 Q20 78 10 84z", color)}${path("M60 28 Q92 36 86 84 Q76 78 68 85 Q74 50 60 28z", darker(color, 0.3))}
    ${stroke("M20 54 Q24 40 36 35", lighter(color, 0.5), 5)}${circle(35, 55, 10, "#fff")}${circle(61, 55, 10, "#fff")}${circle(37, 57, 5, "#1b1230")}${circle(59, 57, 5, "#1b1230")}
    ${stroke("M24 42 L42 49 M72 42 L54 49", darker(color, 0.6), 5)}${path("M34 69 H62 L57 76 L52 70 L48 77 L44 70 L39 76z", "#fff")}`;
  // The offsets keep the point 48, 88 in place at any scale, so creatures of all sizes stand
  // centred on the same ground. At 0.76 the marks move by 11.52 and 21.12, and 88 × 0.76 + 21.12
  // is 88 again. The headdress comes before the body, so that the head covers its lower rim.
  return `${shadow(38 * scale)}${at(48 - 48 * scale, 88 - 88 * scale, headdress + body, scale)}`;
}

/**
 * Drawn for a creature at full size, because `creature` scales headdress and body together.
 */
const horns = path("M18 44 Q2 34 8 12 Q20 24 34 32z M78 44 Q94 34 88 12 Q76 24 62 32z", "#f2e3c2");
const crown = path("M26 32 L22 6 L37 18 L48 2 L59 18 L74 6 L70 32z", gold.light);

/** A rock with something growing out of it. */
const mine = (color: string, treasure: string) =>
  `${shadow(42)}${path("M4 84 L14 50 L34 40 L48 52 L64 38 L84 52 L92 84z", color)}${path("M64 38 L84 52 L92 84 H62 L70 58z", darker(color, 0.35))}${treasure}${path("M4 84 L20 66 L36 76 L52 64 L70 76 L82 68 L92 84z", darker(color, 0.2))}`;

/**
 * The crystal is drawn around 0, 0, near its foot, and `at` turns it there before it scales and
 * moves it. A negative turn leans it to the left: the tip of the one at 30, 46 with scale 0.9 and
 * turn -18 ends near 20, 17.
 */
const spike = (x: number, y: number, scale: number, turn: number) =>
  at(
    x,
    y,
    `${path("M0 -34 L11 -20 L8 12 H-8 L-11 -20z", "#5fd0ff")}${path("M0 -34 L11 -20 L8 12 H1z", "#2a8fe0")}${path("M0 -34 L-11 -20 L-8 12 L-5 12 L-5 -18z", "#d4f6ff")}`,
    scale,
    turn,
  );

/**
 * The steps become narrower towards the top, 56, 42 and 28 wide, which gives depth to the dark
 * opening. Each has a light strip of 3 along its upper edge.
 */
const gate = `${path("M8 90 V40 Q10 6 48 6 Q86 6 88 40 V90z", "#8a6b4a")}${path("M66 10 Q86 16 88 40 V90 H76 V42 Q76 22 66 10z", "#5f4630")}${path("M20 90 V44 Q22 18 48 18 Q74 18 76 44 V90z", "#140c1c")}
  ${path("M20 90 V80 H76 V90z M27 79 V69 H69 V79z M34 68 V59 H62 V68z", "#c99a5e")}${path("M20 80 H76 V83 H20z M27 69 H69 V72 H27z M34 59 H62 V62 H34z", "#f0cd90")}`;

const ladder = `${shadow(30)}${path("M18 84 Q18 66 48 66 Q78 66 78 84z", "#140c1c")}${stroke("M32 82 V10 M64 82 V10", wood, 8)}${stroke("M34 24 H62 M34 40 H62 M34 56 H62 M34 71 H62", lighter(wood, 0.25), 7)}`;

/**
 * One rivet in each corner. The darker circle is smaller and shifted down and right, which leaves
 * a bright rim at the upper left.
 */
const rivets = [14, 82].flatMap((x) =>
  [14, 82].map((y) => circle(x, y, 5, "#eef4ff") + circle(x + 1, y + 1.5, 3.5, "#7d8cab")),
);
const plate = `<rect x="2" y="2" width="92" height="92" rx="8" fill="#55637f"/><rect x="5" y="5" width="86" height="84" rx="6" fill="#94a4c2"/>${path("M5 62 L62 5 H86 L5 86z", "#b7c5de")}${path("M50 89 L91 48 V66 L68 89z", "#a5b4d0")}
  <rect x="24" y="24" width="48" height="46" rx="5" fill="none" stroke="#6d7c9b" stroke-width="4"/>${rivets.join("")}`;

const stone = `${shadow(34)}${path("M18 86 V30 Q20 8 48 8 Q76 8 78 30 V86z", "#a99c8a")}${path("M60 10 Q76 14 78 30 V86 H64 V30z", "#7d7162")}${at(20, 18, stroke(signs.help, "#3fd6c8", 6), 1.16)}`;

/**
 * The keys become parts of the exported names, and `mazeBoards.ts` looks up seven of them as
 * strings, so renaming one here means changing it there too. In `diamondMine` the upright crystal
 * is last, so it covers the feet of the two that lean outwards.
 */
const draw = {
  entry: ladder,
  steel: plate,
  monster: creature("#7fae4a", 0.76, ""),
  elite: creature("#e0563c", 0.9, horns),
  boss: creature("#8a4fd8", 1, horns + crown),
  gift: `${shadow()}${at(9, 10, giftBox("#3f9fe0"), 0.82)}`,
  treasure: `${circle(48, 48, 46, gold.edge, 'opacity=".35"')}${shadow()}${at(4, 4, chest("#c0453c"), 0.92)}`,
  key: `${circle(48, 48, 42, gold.edge, 'opacity=".35"')}${at(6, 6, key(gold.light), 0.88)}`,
  goldMine: mine("#8f6f52", at(18, 4, ingot("#ffc23d"), 0.64)),
  diamondMine: mine("#5f6a86", spike(30, 46, 0.9, -18) + spike(68, 46, 0.9, 18) + spike(48, 42, 1.15, 0)),
  exit: gate,
  quiz: stone,
  puzzle: `${shadow()}${at(4, 0, fragment("#e08a3c", "hero"), 0.92)}`,
  task: `${shadow()}${at(5, 2, scroll("#b06cff", "warning"), 0.9)}`,
} satisfies Record<string, string>;

const onCell = (svg: string): Picture => ({ svg, width: 96, height: 96 });

export const mazeEvents: Pictures = Object.fromEntries(
  Object.entries(draw).map(([name, svg]) => [`maze_${name}_png`, onCell(svg)]),
);
