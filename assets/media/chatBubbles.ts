import { darker, gold, lighter, magic } from "#assets/art/colors.ts";
import { down, path } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import type { Sheets } from "./resources.ts";

/** The bubbles behind messages in the chat. The player's own point to the right, those of others to the left. */

interface Look {
  light: string;
  dark: string;
  edge: string;
  /** A decoration in the corners. It is drawn for the upper left one. */
  corner?: string;
}

const [width, height] = [96, 72];

function bubble({ light, dark, edge, corner = "" }: Look, isOwn: boolean): Picture {
  const shape = "M18 3 H78 Q93 3 93 18 V54 Q93 69 78 69 H26 Q11 69 11 54 V36 L1.5 26 L11 22 V18 Q11 3 18 3z";
  const corners = [
    `<g transform="translate(11 3) scale(.74)">${corner}</g>`,
    `<g transform="translate(93 3) scale(-.74 .74)">${corner}</g>`,
    `<g transform="translate(11 69) scale(.74 -.74)">${corner}</g>`,
    `<g transform="translate(93 69) scale(-.74)">${corner}</g>`,
  ];
  const marks = `${path(shape, "#000", 'opacity=".35" transform="translate(0 2.5)"')}${path(shape, "url(#b)", `stroke="${edge}" stroke-width="2.5" stroke-linejoin="round"`)}
    <path d="M28 7 H76" stroke="#fff" stroke-width="2" opacity=".2" stroke-linecap="round"/>${corners.join("")}`;
  const svg = `<defs>${down("b", [0, light], [1, dark])}</defs>${isOwn ? `<g transform="translate(${width} 0) scale(-1 1)">${marks}</g>` : marks}`;
  const [tail, plain] = [34, 28];
  return { svg, width, height, slice: isOwn ? [plain, 38, tail, 28] : [tail, 38, plain, 28] };
}

// The text colours of kings are very different, so only a dark background fits all of them.
const plain: Look = { light: "#1d2c4c", dark: "#131d34", edge: "#5a7fc0" };
const honoured: Look = {
  light: "#34215f",
  dark: "#1b1136",
  edge: gold.light,
  corner:
    path(
      "M-2 22 V10 Q-2 -2 10 -2 H24 L17 5 H11 Q5 5 5 11 V16z",
      gold.light,
      `stroke="${darker(gold.dark, 0.5)}" stroke-width="1.5"`,
    ) + path("M6 6 m-5 0 l5 -6 l5 6 l-5 6z", lighter(magic, 0.4), `stroke="${gold.edge}" stroke-width="1.5"`),
};

export const sheets: Sheets = {
  chatBubbles_png: {
    chatbox_1_png: bubble(plain, true),
    chatbox_1_1_png: bubble(plain, false),
    chatbox_2_png: bubble(honoured, true),
    chatbox_2_1_png: bubble(honoured, false),
  },
};
