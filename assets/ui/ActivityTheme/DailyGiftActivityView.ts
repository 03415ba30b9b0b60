/*
 * Lays out the daily gift page of a theme and the row that it repeats. In a row, `state` decides
 * which button or claimed text appears, and `advice` swaps the plain card for the gold one.
 * Alternatives share one box, so the `show` table must leave just one of them visible at a time.
 * `giftList` finds the row by its name in a string, so a renamed export needs the same change
 * there.
 */
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { claimed, strong } from "../common/looks.ts";
import type { OfferButton } from "../common/offerButton.ts";
import { headFoot, offerHead } from "../common/offerHead.ts";
import { themeHero } from "./hero.ts";

/**
 * `size` and `color` come after the spread, so they win over whatever `strong` sets for these
 * keys.
 */
const quiet = { ...strong, size: "label", color: "#b9cbe8" } as const;
/**
 * Shared by the three buttons and the claimed text, because one replaces the other. It ends at 584
 * of 604 across and at 222 of the card's 232 down.
 */
const action = [410, 158, 174, 64] as const;
/**
 * Everything but the two cards uses this; the cards use `height` instead.
 */
const middle = { stick: "middle" } as const;

/** A gift of the day. It can be free, for sale, available once more, or used up. */
export const DailyGiftActivityItem = component({
  size: [604, 234],
  controllers: { state: ["free", "paid", "spent", "taken"], advice: ["none", "recommended"] },
  children: {
    card: image("common/card", [0, 0, 604, 232], { stick: "height" }),
    cardGold: image("common/cardGold", [0, 0, 604, 232], { stick: "height" }),
    glow: image("common/glow", [2, 26, 180, 180], middle),
    giftImg: loader([22, 46, 140, 140], middle),
    titleTxt: text([184, 8, 396, 38], { ...strong, ...middle, size: "heading", fit: "shrink" }),
    tipTxt: text([184, 42, 396, 28], { ...quiet, ...middle, fit: "shrink" }),
    itemList: list([182, 72, 410, 86], {
      ...middle,
      item: "common/MiddleCell",
      flow: "row",
      gap: [14, 0],
      margin: [2, 2, 0, 0],
      scroll: "none",
      select: "none",
    }),
    limitTxt: text([184, 168, 210, 44], {
      ...quiet,
      ...middle,
      text: "今日还剩{count=0}份",
      variables: true,
    }),
    freeBtn: button("common/GreenButton", action, {
      ...middle,
      title: "免费领取",
      inside: { title: { size: "heading" } },
    }),
    buyBtn: part<typeof OfferButton>("common/OfferButton", action, middle),
    resetBtn: button("common/BlueButton", action, {
      ...middle,
      title: "再来一份",
      inside: { title: { size: "heading" } },
    }),
    got: text(action, { ...claimed, ...middle, size: "heading" }),
  },
  show: {
    card: { advice: ["none"] },
    cardGold: { advice: ["recommended"] },
    freeBtn: { state: ["free"] },
    buyBtn: { state: ["paid"] },
    resetBtn: { state: ["spent"] },
    got: { state: ["taken"] },
  },
  pages: { state: { taken: { giftImg: { alpha: 0.5 }, itemList: { alpha: 0.5 }, glow: { alpha: 0 } } } },
});

/** The daily gifts of a theme. */
export const DailyGiftActivityView = component({
  size: [640, 948],
  passive: true,
  children: {
    ...offerHead("offer_head_themeGifts_png", "每日礼包", "每天0点换新\n今日可重置{num=0}次"),
    themeHero,
    giftList: list([18, headFoot, 604, 944 - headFoot], {
      item: "ActivityTheme/DailyGiftActivityItem",
      gap: [0, 4],
      margin: [0, 2, 0, 8],
      select: "none",
      fills: true,
      stick: "height",
    }),
  },
});
