import { middle } from "#kit/layout/boxes.ts";
import { holder, image, labelComponent, list, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { EmptyPage } from "../common/frames.ts";

/**
 * The head of a shop. The keeper stands behind the counter and says the "title" now and then. `ShopKeeper` fills the
 * component.
 */
export const ShopCounter = labelComponent({
  size: [640, 250],
  passive: true,
  clipped: true,
  controllers: { talk: ["says", "silent"] },
  children: {
    shelves: image("Shop/shelves", [0, 0, 640, 230]),
    keeper: holder([310, 262, 0, 0], { touchable: false }),
    speech: image("Shop/speech", [398, 14, 226, 88]),
    title: text([426, 22, 184, 64], {
      size: "note",
      color: "#1b2a45",
      align: "center",
      valign: "middle",
      fit: "shrink",
    }),
    table: image("Shop/table", [0, 212, 640, 44]),
  },
  show: { speech: { talk: ["says"] }, title: { talk: ["says"] } },
});

/** The shelves with the goods, four in each row. */
export const goodsRows = (shelves: Box) =>
  list(shelves, { item: "Shop/CommonShopItem", gap: [0, 8], select: "none", stick: "height" });

/** Replaces the shelves if the server has not sent any goods. The button asks the server again. */
export const closedShop = (shelves: Box) =>
  part<typeof EmptyPage>("common/EmptyPage", middle(shelves, 560, 400), {
    icon: "Shop/closed",
    title: "货车还在路上，再问一次吧",
    inside: { btnGoto: { text: "再问一次" } },
    stick: "middle",
    visible: false,
  });
