/*
 * Lays out a letter with its gifts. `type` decides the whole lower half: "waiting" shows the gifts
 * and one button to take them, "received" shows them on a plain card with the buttons to delete
 * and confirm, and "plain" drops the gifts and stretches the letter over their place. The text is
 * a list with growing rows, so a long letter scrolls. Each gift cell has its own `type`, which has
 * to be set along with that of the view.
 */
import type { ItemCell } from "#assets/ui/common/cells.ts";
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame } from "../common/frames.ts";

/** The text of a mail. */
export const TextItemRender = component({
  size: [496, 40],
  passive: true,
  children: {
    body: text([0, 0, 496, 40], {
      size: "name",
      color: "#d3e0f8",
      lineSpacing: 10,
      fit: "height",
      rich: true,
    }),
  },
});

/** An attached item. It has a tick when the player has taken it. */
export const ReciveGoodsItem = component({
  size: [104, 104],
  controllers: { type: ["waiting", "received"] },
  children: {
    frame: part<typeof ItemCell>("common/ItemCell", [0, 0, 104, 104]),
    veil: image("common/veil", [0, 0, 104, 104]),
    got: image("common/got", [20, 20, 64, 64]),
  },
  show: { veil: { type: ["received"] }, got: { type: ["received"] } },
});

const [width, height] = [600, 866];
/**
 * Both leave 60 to the edge of the view. btnRecive sits between them at 190 and overlaps both,
 * which works because no page shows it together with them.
 */
const [left, right]: Box[] = [
  [60, 756, 220, 72],
  [320, 756, 220, 72],
];
/**
 * One box for the closed and the open present, so that the sign does not jump when the gifts are
 * taken.
 */
const sign: Box = [36, 524, 62, 62];

/**
 * On "plain" the sheet ends at 92 + 644 = 736, just where the gift card ends otherwise (582 +
 * 154). The text then ends at 178 + 508 = 686 and the time follows at 692, the same gap of 6 as
 * between 482 and 488 on the other pages.
 */
export const MailDetailView = component({
  size: [width, height],
  controllers: { type: ["waiting", "received", "plain"] },
  children: {
    frame: dialogFrame([width, height], "来信"),
    sheet: image("MailView/sheet", [28, 92, 544, 440]),
    labelTitle: text([52, 118, 496, 44], { size: "button", bold: true, valign: "middle", fit: "shrink" }),
    labellist: list([52, 178, 496, 304], { item: "MailView/TextItemRender", select: "none" }),
    labelTime: text([52, 488, 496, 30], {
      size: "label",
      color: "#9fb4d6",
      align: "right",
      valign: "middle",
    }),
    giftCard: image("common/cardGold", [28, 582, 544, 154]),
    takenCard: image("common/card", [28, 582, 544, 154]),
    present: image("MailView/box", sign),
    openPresent: image("MailView/openBox", sign),
    giftTitle: text([108, 544, 300, 32], {
      text: "随信礼物",
      size: "heading",
      bold: true,
      valign: "middle",
    }),
    listPropList: list([44, 600, 512, 116], {
      item: "MailView/ReciveGoodsItem",
      flow: "row",
      gap: [14, 0],
      margin: [6, 6, 6, 6],
      align: "center",
      select: "none",
    }),
    btnRecive: button("common/GoldButton", [190, 756, 220, 72], { title: "收下礼物" }),
    btnDelete: button("common/SteelButton", left, { title: "删除" }),
    btnConfirm: button("common/BlueButton", right, { title: "知道了" }),
  },
  show: {
    giftCard: { type: ["waiting"] },
    takenCard: { type: ["received"] },
    present: { type: ["waiting"] },
    openPresent: { type: ["received"] },
    giftTitle: { type: ["waiting", "received"] },
    listPropList: { type: ["waiting", "received"] },
    btnRecive: { type: ["waiting"] },
    btnDelete: { type: ["received", "plain"] },
    btnConfirm: { type: ["received", "plain"] },
  },
  pages: {
    type: { plain: { sheet: { height: 644 }, labellist: { height: 508 }, labelTime: { y: 692 } } },
  },
});
