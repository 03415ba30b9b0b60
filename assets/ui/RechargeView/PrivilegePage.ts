/*
 * Lays out a page with a list of levels at the left and three stacked blocks at the right:
 * privileges, month card and gift. Two controllers work independently, and each chooses between
 * two children in the same place: gift picks giftBtn or rechargeBtn, card picks activateBtn or
 * activeTxt. worthLine crosses worthTxt at its middle, 194 below the top of the gift, so the two
 * have to move together.
 */
import { column, row } from "#kit/layout/boxes.ts";
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { PriceConfirmButton } from "../common/buttons.ts";
import { strong } from "../common/looks.ts";

/**
 * The level list gets x 0 to 178, and the star leaves 604 - 178 - 8 = 418 for the side, starting
 * at 186.
 */
const [levels, side] = row([0, 0, 604, 726], [178, "*"], 8);
/**
 * The privileges get 726 - 76 - 250 - 16 = 384, so the card starts at y 392 and the gift at 476.
 */
const [lines, card, gift] = column(side!, ["*", 76, 250], 8);
/**
 * All three blocks share this x and width, so the texts of the upper two use them as well. The y,
 * 476, belongs to the gift alone.
 */
const [x, y, width] = gift!;
/**
 * The level list and the privileges stretch with the height, so everything below them has to keep
 * to the bottom.
 */
const below = { stick: "bottom" } as const;

/** The list of VIP levels, the privileges of the chosen level, and its gift. */
export const PrivilegePage = component({
  size: [604, 726],
  passive: true,
  controllers: {
    gift: ["open", "ahead"],
    card: ["none", "active"],
  },
  children: {
    levelList: list(levels!, {
      item: "RechargeView/HonourItem",
      gap: [0, 4],
      margin: [0, 8, 8, 4],
      select: "single",
      stick: "height",
    }),
    hollow: image("common/hollow", lines!, { stick: "height" }),
    titleTxt: text([x + 16, 8, width - 32, 40], { ...strong, size: "heading", color: "#ffd36a" }),
    lineList: list([x + 12, 52, width - 24, lines![3] - 60], {
      item: "RechargeView/PrivilegeLine",
      select: "none",
      stick: "height",
    }),

    monthCard: image("common/card", card!, below),
    monthTxt: text([x + 16, card![1], 226, 72], {
      ...strong,
      text: "至尊月卡：每天领取金条",
      size: "label",
      fit: "shrink",
      ...below,
    }),
    activateBtn: button("common/SteelButton", [x + width - 152, card![1] + 6, 140, 62], {
      inside: { title: { size: "name" } },
      ...below,
    }),
    activeTxt: text([x + width - 152, card![1], 140, 72], {
      ...strong,
      text: "已激活",
      size: "name",
      color: "#3ecf8e",
      align: "center",
      ...below,
    }),

    giftCard: image("common/cardGold", gift!, below),
    giftTxt: text([x + 16, y + 8, width - 32, 38], { ...strong, size: "heading", ...below }),
    giftList: list([x + 16, y + 52, width - 32, 100], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [10, 0],
      margin: [0, 6, 0, 0],
      scroll: "none",
      select: "none",
      ...below,
    }),
    worthTxt: text([x + 16, y + 164, 150, 60], {
      size: "label",
      color: "#d5e2f5",
      variables: true,
      text: "原价 {price}",
      valign: "middle",
      align: "center",
      ...below,
    }),
    worthLine: image("common/barRed", [x + 41, y + 194, 100, 2], below),
    giftBtn: part<typeof PriceConfirmButton>(
      "common/PriceConfirmButton",
      [x + width - 224, y + 160, 208, 72],
      below,
    ),
    rechargeBtn: button("common/GoldButton", [x + width - 224, y + 160, 208, 72], below),
  },
  show: {
    giftBtn: { gift: ["open"] },
    rechargeBtn: { gift: ["ahead"] },
    activateBtn: { card: ["none"] },
    activeTxt: { card: ["active"] },
  },
});
