/*
 * Lays out the limited-time shop: the shared shop counter on top, one caption line below it and
 * the rows of goods underneath. The "time" controller decides whether that line holds the note or
 * the label with the remaining time, which would otherwise overlap at y 326.
 */
import { component, part, text } from "#kit/layout/layout.ts";
import { screenFrame } from "../common/frames.ts";
import { goodsRows, type ShopCounter } from "./counter.ts";

const caption = { size: "label", color: "#9fb4d6", valign: "middle" } as const;

/** The shop that accepts the limited-time drops. */
export const LimiteShopMainView = component({
  size: [640, 1136],
  controllers: { time: ["none", "shown"] },
  children: {
    frame: screenFrame("限时兑换商店", "events"),
    counter: part<typeof ShopCounter>("Shop/ShopCounter", [0, 70, 640, 250]),
    noteTxt: text([22, 326, 596, 50], { ...caption, fit: "shrink" }),
    timeLabel: text([22, 326, 96, 50], { ...caption, text: "活动剩余" }),
    timeTxt: text([120, 326, 400, 50], { ...caption, size: "name", bold: true, color: "#eaf1ff" }),
    guildShopList: goodsRows([18, 388, 604, 634]),
  },
  show: { noteTxt: { time: ["none"] }, timeLabel: { time: ["shown"] }, timeTxt: { time: ["shown"] } },
});
