/*
 * Draws the pictures of the shop as SVG text: the wall of shelves, the counter, the speech bubble
 * and the closed sign. The shelves are put together once when the module loads, while the counter
 * and the bubble are small pieces with slice borders, meant to be stretched.
 */
import { darker, gold } from "#assets/art/colors.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { blade } from "#assets/art/items/gear.ts";
import { book, chest, gem, potion, pouch, scroll } from "#assets/art/items/goods.ts";
import { around, at, down, path } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";

const wood = "#8a5a34";

/** Two shelves on each side of the keeper. */
function shelves(): Picture {
  // One list for each board, in the order top left, bottom left, top right, bottom right.
  const goods = [
    [potion("#3ecf8e"), book("#b06cff", "star"), gem("#4fd2ff")],
    [chest("#ffa63a"), pouch("#c98a4a"), scroll("#4aa8ff", "star")],
    [scroll("#ff7a45", "star"), potion("#ff5a4e"), chest("#b06cff")],
    [blade("#ffa63a"), gem("#ff6ad5"), book("#4aa8ff", "shield")],
  ];
  // Draws a dark recess 72 high, the things and then the plank, with y as the top of the plank.
  // Things stand 63 apart, at x + 10, x + 73 and x + 136; a fourth would start at x + 199, at the
  // very end of the recess.
  const board = (x: number, y: number, things: readonly string[]) =>
    `<rect x="${x}" y="${y - 72}" width="200" height="72" fill="#060b18" opacity=".42"/>
    ${things.map((thing, index) => at(x + 10 + index * 63, y - 54, thing, 0.56)).join("")}
    ${path(`M${x - 6} ${y} h212 v9 h-212z`, wood)}${path(`M${x - 6} ${y + 6} h212 v5 h-212z`, darker(wood, 0.45))}`;
  const light = `<defs>${around("l", [0.5, 0.4, 0.5], [0, gold.light, 0.34], [1, gold.dark, 0])}</defs><rect x="150" width="340" height="230" fill="url(#l)"/>`;
  const [a, b, c, d] = goods;
  // The light comes first so that the boards cover it. The planks span 16 to 228 and 412 to 624,
  // which leaves equal margins and a free middle.
  return {
    svg: light + board(22, 96, a!) + board(22, 190, b!) + board(418, 96, c!) + board(418, 190, d!),
    width: 640,
    height: 230,
  };
}

/** The counter between the keeper and his customers. */
const table: Picture = {
  svg: `<defs>${down("t", [0, "#c98a4a"], [1, "#8f5a2c"])}</defs><rect y="4" width="16" height="40" fill="#000" opacity=".35"/><rect width="16" height="14" fill="url(#t)"/><rect width="16" height="3" fill="#fff" opacity=".3"/><rect y="14" width="16" height="24" fill="${darker(wood, 0.4)}"/>`,
  width: 16,
  height: 44,
  slice: [4, 0, 4, 0],
};

/** A speech bubble. Its tail points to the keeper on the left. */
const speech: Picture = {
  svg: `${path("M20 8 H84 Q92 8 92 16 V52 Q92 60 84 60 H20 Q12 60 12 52 V44 L1 40 L12 30 V16 Q12 8 20 8z", "#eaf1ff")}`,
  width: 94,
  height: 64,
  slice: [26, 20, 14, 16],
};

/**
 * The keys are the names that the layouts use, such as "Shop/table".
 */
export const pictures: Pictures = { shelves: shelves(), table, speech, closed: emptySign("shop") };
