/*
 * Draws the podium and lays out the figures and texts that belong on it. The table `blocks` feeds
 * both the picture and the positions of the children, so moving a block there moves its player and
 * texts too. Places count from 0 in `blocks` and `rankColors`, but from 1 in the names of the
 * children.
 */
import { darker, lighter } from "#assets/art/colors.ts";
import { around, down, path } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { button, component, holder, image, part, text } from "#kit/layout/layout.ts";
import { onGround } from "../common/looks.ts";
import { rankColors } from "../common/ranks.ts";

/** The podium for the first three of a ranking, for `Podium`. */

const middle = { valign: "middle", align: "center" } as const;
/**
 * The picture and the component share this size, so coordinates in `blocks` mean the same point in
 * both.
 */
const [width, height] = [604, 404];

/** The blocks from the first place on: the x of the middle, the y on which the figure stands, and the width. */
const blocks = [
  [302, 228, 212],
  [104, 268, 192],
  [500, 268, 192],
] as const;

function block([x, y, wide]: (typeof blocks)[number], place: number): string {
  const [left, right, color] = [x - wide / 2, x + wide / 2, rankColors[place]!];
  // The front, the top and a dark strip along the edge between them. The top reaches from y - 14
  // to y + 14, so a figure at y stands in its middle. For the first place that is 214 to 242.
  return `${path(`M${left} ${y + 14}H${right}V${height}H${left}z`, "url(#b)")}${path(`M${left} ${y + 14}l20 -28H${right - 20}l20 28z`, lighter(color, 0.1))}${path(`M${left} ${y + 14}H${right}v7H${left}z`, darker(color, 0.25))}`;
}

/**
 * The first block is drawn last because it overlaps its neighbours: it begins at 302 - 106 = 196,
 * while the second place ends at 104 + 96 = 200.
 */
export const podium: Picture = {
  svg: `<defs>${down("b", [0, "#3c5182"], [1, "#16233c"])}${around("l", [0.5, 0.5, 0.5], [0, "#ffe6a3", 0.5], [1, "#ffe6a3", 0])}</defs>
    <ellipse cx="302" cy="190" rx="300" ry="180" fill="url(#l)"/>${[1, 2, 0].map((place) => block(blocks[place]!, place)).join("")}`,
  width,
  height,
};

/** The texts on the front of a block. */
export const PodiumPlace = component({
  size: [180, 136],
  controllers: { state: ["empty", "taken", "named"] },
  passive: true,
  children: {
    unknown: image("CommonPlus/vacant", [50, -104, 80, 80]),
    nameTxt: text([2, 8, 176, 32], { size: "label", bold: true, fit: "shrink", ...middle }),
    countTxt: text([2, 38, 176, 24], {
      text: "被膜拜 {value=0} 次",
      variables: true,
      size: "note",
      color: "#9fb4d6",
      ...middle,
    }),
    worshipBtn: button("common/BlueButton", [22, 66, 136, 60], {
      title: "膜拜",
      inside: { title: { size: "name" } },
    }),
  },
  show: {
    unknown: { state: ["empty"] },
    nameTxt: { state: ["taken", "named"] },
    countTxt: { state: ["taken"] },
    worshipBtn: { state: ["taken"] },
  },
});

const figure = (place: 0 | 1 | 2) => holder([blocks[place][0], blocks[place][1], 0, 0], { touchable: false });
/**
 * Half of the width of 180 is taken off to centre the texts. They begin 6 below the front's upper
 * edge, and the sign for an empty place, at -104, ends 4 above the point where a figure would
 * stand.
 */
const front = (place: 0 | 1 | 2) =>
  part<typeof PodiumPlace>("CommonPlus/PodiumPlace", [
    blocks[place][0] - 90,
    blocks[place][1] + 20,
    180,
    136,
  ]);

export const Podium = component({
  size: [width, height],
  passive: true,
  children: {
    ground: image("CommonPlus/podium", [0, 0, width, height]),
    // Players in front cover those behind them.
    figure1: figure(0),
    figure2: figure(1),
    figure3: figure(2),
    place1: front(0),
    place2: front(1),
    place3: front(2),
    leftTxt: text([4, 2, 300, 30], {
      text: "今日可膜拜 {value=3/3}",
      variables: true,
      ...onGround,
    }),
  },
});
