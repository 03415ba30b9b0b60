/*
 * Lays out a popup that advertises features: a row of banners to swipe through, a dot for each, a
 * button that leads to the feature, and a box to stop the popup for today. The layout declares no
 * link between the two lists, so the code that drives it has to fill both with the same number of
 * items and select the dot of the visible banner.
 */
import { button, buttonComponent, component, image, list, loader, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/**
 * The width leaves 26 on both sides of a banner: 26 + 520 + 26 = 572.
 */
const [width, height] = [572, 610];
/**
 * The size of a banner and also of the list around it, so one banner fills the list when it snaps.
 * Picture and caption share the height, 270 + 60.
 */
const [bannerWidth, bannerHeight] = [520, 330];

/** A picture and the feature that it advertises. */
export const AdvertItem = component({
  size: [bannerWidth, bannerHeight],
  passive: true,
  children: {
    bg: loader([0, 0, bannerWidth, 270], { sizing: "stretch" }),
    plate: image("common/hollow", [0, 270, bannerWidth, 60]),
    titleTxt: text([20, 272, 220, 54], { ...strong, size: "title", color: "#ffd36a", fit: "shrink" }),
    lineTxt: text([240, 272, 264, 54], { ...strong, size: "name", align: "right", fit: "shrink" }),
  },
});

/** A dot for one of several adverts. */
export const AdvertDot = buttonComponent({
  size: [36, 30],
  controllers: { button: ["up", "selected"] },
  button: { mode: "radio", press: "none" },
  children: {
    off: image("common/barSteel", [4, 11, 28, 8], { alpha: 0.5 }),
    on: image("common/barGold", [4, 11, 28, 8]),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
});

/** Advertises features and offers. */
export const AdvertisingView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "活动推荐", "GiftFrame"),
    bgList: list([26, 88, bannerWidth, bannerHeight], {
      item: "AdvertisingView/AdvertItem",
      flow: "row",
      scroll: "horizontal",
      snap: true,
      select: "none",
    }),
    pageList: list([26, 420, bannerWidth, 30], {
      item: "AdvertisingView/AdvertDot",
      flow: "row",
      align: "center",
      scroll: "none",
      select: "single",
    }),
    goBtn: button("common/GoldButton", [156, 454, 260, 74], { title: "立即前往" }),
    warnBtn: button("common/CheckButton", [186, 542, 220, 50], { title: "今日不再提示" }),
  },
});
