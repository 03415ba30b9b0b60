/*
 * Lays out a gold panel in two rows: the pack's icon, name and discount above, its items with the
 * limit and the buy button below. The list neither scrolls nor selects, so its items have to fit
 * into 340 pixels.
 */
import { button, component, image, list, loader, text } from "#kit/layout/layout.ts";

/**
 * Unlike the `strong` of `looks.ts`, this one has a brown outline, so the two are not
 * interchangeable.
 */
const strong = { bold: true, outline: "#3a1c00", valign: "middle" } as const;

/** A paid pack below a dialog. */
export const GodGift = component({
  size: [560, 208],
  controllers: { type: ["0", "1"] },
  children: {
    panel: image("common/panelGold", [0, 8, 560, 200]),
    title: loader([24, 22, 46, 46], { sizing: "fit" }),
    nameTxt: text([80, 20, 300, 48], { ...strong, size: "heading", color: "#ffe1a0", fit: "shrink" }),
    plate: image("common/flagRed", [396, 20, 144, 46]),
    worthTxt: text([404, 20, 50, 42], { ...strong, text: "价值", size: "note" }),
    discount: text([446, 20, 86, 42], { ...strong, size: "name", color: "#ffd36a", align: "center" }),
    list: list([24, 80, 340, 108], {
      item: "common/ItemCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
    limit: text([372, 76, 172, 36], { size: "note", color: "#cfe0ff", align: "center", valign: "middle" }),
    btnBuy: button("common/GoldButton", [372, 116, 168, 70]),
  },
});
