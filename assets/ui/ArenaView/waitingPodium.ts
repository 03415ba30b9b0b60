import { gold } from "#assets/art/colors.ts";
import { trophy } from "#assets/art/items/goods.ts";
import { around, at, down, path } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { rankColors } from "../common/ranks.ts";

const [width, height] = [600, 400];

/** The steps from the first place on: the x of the middle, the y of the top, and the width. */
const steps = [
  [300, 196, 128],
  [180, 246, 116],
  [420, 270, 116],
] as const;

/** The number on the front of a step. */
const numbers = [
  "M-9 -18L3 -30H9V22H-3V-14L-9 -10z",
  "M-17 -14Q-16 -30 0 -30Q17 -30 17 -15Q17 -5 5 4L-3 12H18V22H-18V13L0 -3Q6 -8 6 -14Q6 -20 0 -20Q-6 -20 -7 -12z",
  "M-16 -30H16V-21L5 -10Q18 -8 18 5Q18 22 -1 22Q-17 22 -18 7H-8Q-7 13 -1 13Q8 13 8 5Q8 -3 -6 -2V-9L3 -20H-16z",
] as const;

function step([x, y, wide]: (typeof steps)[number], place: number): string {
  const [left, right] = [x - wide / 2, x + wide / 2];
  const color = rankColors[place]!;
  return `${path(`M${left} ${y}H${right}V${height - 14}H${left}z`, "url(#b)")}${path(`M${left} ${y}l16 -22H${right - 16}l16 22z`, color)}${path(`M${left} ${y}H${right}v6H${left}z`, "#fff", 'opacity=".35"')}
    ${at(x, y + 58, path(numbers[place]!, color, 'opacity=".85"'), 1.1)}`;
}

/** A column with a cup that nobody has won yet. */
const column = (x: number) =>
  `${path(`M${x - 34} 250H${x + 34}V${height - 14}H${x - 34}z`, "url(#b)")}${path(`M${x - 44} 236H${x + 44}V252H${x - 44}z`, gold.foot)}${path(`M${x - 44} 236H${x + 44}v5H${x - 44}z`, gold.light)}
    ${at(x - 62, 122, trophy(gold.light), 1.3)}`;

/** The empty podium between two cups, before the championship has winners. */
export const waitingPodium: Picture = {
  svg: `<defs>${down("b", [0, "#3c5182"], [1, "#1a2947"])}${around("l", [0.5, 0.5, 0.5], [0, "#ffe6a3", 0.5], [1, "#ffe6a3", 0])}</defs>
    <ellipse cx="300" cy="190" rx="298" ry="188" fill="url(#l)"/><ellipse cx="300" cy="${height - 14}" rx="292" ry="14" fill="#000" opacity=".35"/>
    ${column(62)}${column(538)}${[2, 1, 0].map((place) => step(steps[place]!, place)).join("")}`,
  width,
  height,
};
