/*
 * Lays out the main shop screen, which serves several kinds of shop with one set of children.
 * "line" picks what stands between the counter and the goods, "shelf" picks single cards or
 * ready-made rows, and "refresh" picks the button on the right.
 */
import { button, component, list, part, text } from "#kit/layout/layout.ts";
import type { DeedButton } from "../common/buttons.ts";
import { campTabs } from "../common/heroCards.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import { closedShop, goodsRows, type ShopCounter } from "./counter.ts";

/**
 * Its eight entries match the 8 given to the frame below and the pages "0" to "7" of the view.
 */
export const ShopTabs = tabStrip(Array.from({ length: 8 }, () => ""));
export const ShopFrame = tabbedFrame("Shop/ShopTabs", 8, "shop");

const caption = { size: "label", color: "#9fb4d6", valign: "middle" } as const;
/** The y of the line between the counter and the goods. */
const line = 326;
/**
 * Shared by both lists and the closed-shop notice, so they replace one another in place. Four
 * cards of 146 with three gaps of 6 need 602 of the 604.
 */
const shelves = [18, 400, 604, 550] as const;

/**
 * The camp tabs reach x 557 and the refresh buttons begin at 402 and 422, so "camps" has room only
 * while "refresh" is "none". The closed-shop notice has no controller and starts hidden.
 */
export const ShopMainView = component({
  size: [640, 1136],
  controllers: {
    page: ["0", "1", "2", "3", "4", "5", "6", "7"],
    shelf: ["single", "rows"],
    line: ["note", "time", "camps"],
    refresh: ["none", "free", "paid"],
  },
  children: {
    frame: part<typeof ShopFrame>("Shop/ShopFrame", [0, 0, 640, 1136]),
    counter: part<typeof ShopCounter>("Shop/ShopCounter", [0, 70, 640, 250]),

    noteTxt: text([22, line, 366, 62], { ...caption, fit: "shrink" }),
    timeLabel: text([22, line, 96, 62], { ...caption, text: "下次刷新" }),
    timeTxt: text([120, line, 200, 62], { ...caption, size: "name", bold: true, color: "#eaf1ff" }),
    raceList: campTabs([87, line - 2, 470, 70]),
    freeUpdateBtn: button("common/GreenButton", [422, line, 200, 62], {
      inside: { title: { size: "name" } },
    }),
    updateBtn: part<typeof DeedButton>("common/DeedButton", [402, line, 220, 62]),

    shopList: list(shelves, {
      item: "Shop/DailyShopItem",
      flow: "grid",
      columns: 4,
      gap: [6, 8],
      select: "none",
      stick: "height",
    }),
    guildShopList: goodsRows(shelves),
    nothing: closedShop(shelves),
  },
  show: {
    shopList: { shelf: ["single"] },
    guildShopList: { shelf: ["rows"] },
    noteTxt: { line: ["note"] },
    timeLabel: { line: ["time"] },
    timeTxt: { line: ["time"] },
    raceList: { line: ["camps"] },
    freeUpdateBtn: { refresh: ["free"] },
    updateBtn: { refresh: ["paid"] },
  },
});
