/*
 * Lays out the lucky wheel page and the shop with its packs. The prizes are not written out one by
 * one: `placeOf` turns an index into a cell on the border of a grid, `turnItem` turns that cell
 * into a named button, and the resulting `ring` is spread into the page around the turning disc.
 * Because the numbers follow the border, going up by one in the names moves the light to a
 * neighbouring prize.
 */
import { button, component, image, loader, part, text, type Child } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { DeedButton, GoldDeedButton } from "../common/buttons.ts";
import type { ItemCell } from "../common/cells.ts";
import { packItem } from "../ActivityWonderfulView/packs.ts";
import { edged, strong } from "../common/looks.ts";
import { listBelowHead, offerHead } from "../common/offerHead.ts";

/**
 * A prize of the wheel. "effect" is the light on it, "type" the grade of a great prize, and "state" says whether it
 * was won already.
 */
export const HappyTurnItem = component({
  size: [112, 112],
  controllers: {
    effect: ["dark", "head", "near", "far"],
    state: ["open", "won"],
    type: ["plain", "first", "second", "third", "fourth"],
  },
  children: {
    light: image("ActivityGroup/wheelLight", [-14, -14, 140, 140]),
    item: part<typeof ItemCell>("common/ItemCell", [4, 4, 104, 104]),
    veil: image("common/veil", [4, 4, 104, 104]),
    got: image("common/got", [24, 24, 64, 64]),
    flag: image("common/flagGold", [-4, -10, 84, 32]),
    grade: text([0, -10, 74, 29], { ...strong, size: "note", color: "#3a1c00", align: "center" }),
  },
  show: {
    light: { effect: ["head", "near", "far"] },
    veil: { state: ["won"] },
    got: { state: ["won"] },
    flag: { type: ["first", "second", "third", "fourth"] },
    grade: { type: ["first", "second", "third", "fourth"] },
  },
  pages: { effect: { near: { light: { alpha: 0.55 } }, far: { light: { alpha: 0.25 } } } },
});

/**
 * Only the border of this grid is filled. It has 2 * (5 + 6) - 4 = 18 places, as the sum counts
 * each of the four corners twice.
 */
const [columns, rows] = [5, 6];
/**
 * A prize is 112 in size, so the gaps are 11 across and 5 down. The last column starts at 18 + 4 *
 * 123 = 510 and ends at 622, which leaves 18 on the right as on the left.
 */
const step = [123, 117] as const;

/** The places run clockwise: along the top, down the right side, back along the foot and up the left side. */
function placeOf(index: number): readonly [column: number, row: number] {
  // The last column and row, counted from 0: 4 and 5. They are also the numbers of steps along a
  // side.
  const [right, foot] = [columns - 1, rows - 1];
  // Indices 0 to 4, with both upper corners.
  if (index <= right) return [index, 0];
  // Indices 5 to 9: 5 gives [4, 1], and 9 the lower right corner [4, 5].
  if (index <= right + foot) return [right, index - right];
  // Indices 10 to 13 run backwards: 10 gives [3, 5], and 13 the lower left corner [0, 5].
  if (index <= 2 * right + foot) return [2 * right + foot - index, foot];
  // Indices 14 to 17 climb from [0, 4] to [0, 1]. An index of 18 would land on [0, 0] again, on
  // top of the first prize.
  return [0, 2 * (right + foot) - index];
}
const turnItem = (index: number): [string, Child] => {
  const [column, row] = placeOf(index);
  const box: Box = [18 + column * step[0], 18 + row * step[1], 112, 112];
  // The name counts from 1, so index 0 becomes "turnItem1".
  return [`turnItem${index + 1}`, button("ActivityGroup/HappyTurnItem", box, { stick: "middle" })];
};
/** "turnItem1" to "turnItem18" */
const ring: Record<never, Child> = Object.fromEntries(
  Array.from({ length: 2 * (columns + rows) - 4 }, (_, index) => turnItem(index)),
);

/** The wheel in the middle, which always turns. */
export const TurnWheel = component({
  size: [340, 340],
  passive: true,
  children: { disc: image("ActivityGroup/wheel", [0, 0, 340, 340], { pivot: [0.5, 0.5] }) },
  transitions: {
    life: [{ child: "disc", for: 24_000, again: -1, from: { rotation: 0 }, to: { rotation: 360 } }],
  },
});

/**
 * The wheel, the token display and the ring of prizes all keep to the middle, so the prizes stay
 * around the wheel at any height.
 */
const inner = { stick: "middle" } as const;
const below = { stick: "bottom" } as const;

/** The lucky wheel: a light runs around the prizes. */
export const HappyTurn = component({
  size: [640, 948],
  passive: true,
  children: {
    plate: image("common/panel", [136, 136, 368, 466], inner),
    wheel: part<typeof TurnWheel>("ActivityGroup/TurnWheel", [150, 150, 340, 340], {
      ...inner,
      pivot: [0.5, 0.5],
    }),
    hub: image("ActivityGroup/wheelHub", [250, 246, 140, 132], inner),
    tokenCaption: text([152, 498, 336, 28], {
      ...strong,
      ...inner,
      text: "我的转盘币",
      size: "note",
      color: "#b9cbe8",
      align: "center",
    }),
    tokenPlate: image("common/pill", [186, 530, 268, 54], inner),
    tokenIcon: loader([200, 534, 46, 46], inner),
    tokenTxt: text([252, 530, 120, 52], { ...strong, ...inner, size: "heading", color: "#ffd36a" }),
    addBtn: button("common/PlusButton", [396, 526, 60, 62], inner),
    ...ring,
    statusTxt: text([22, 766, 380, 50], { ...edged, ...below, size: "label", fit: "shrink" }),
    btnSkip: button("common/CheckButton", [442, 766, 180, 50], { title: "跳过动画", ...below }),
    onceBtn: part<typeof DeedButton>("common/DeedButton", [18, 832, 296, 80], { title: "转一次", ...below }),
    tenBtn: part<typeof GoldDeedButton>("common/GoldDeedButton", [326, 832, 296, 80], {
      title: "转十次",
      ...below,
    }),
  },
});

/** Packs with tokens for the wheel. */
export const TurnPack = packItem("剩余：{count=0}", "已购买");
/**
 * The list finds its rows by the string path, so a new name for `TurnPack` has to be repeated
 * there.
 */
export const HappyTurnShop = component({
  size: [640, 948],
  passive: true,
  children: {
    ...offerHead("ui://ActivityGroup/wheelBanner", "转转乐礼包", "带上转盘币，好运转不停"),
    itemList: listBelowHead("ActivityGroup/TurnPack"),
  },
});
