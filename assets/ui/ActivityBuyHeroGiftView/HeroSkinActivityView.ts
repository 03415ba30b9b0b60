/*
 * Lays out a page that sells a skin: the hero's place in the middle, a banner and two buttons
 * above, and a gold card at the foot with the rewards, the purchase limit and the buy button. The
 * two holders have no size and refuse touches, so the fully transparent `heroTouch` covers the
 * hero's area and takes them.
 */
import { button, component, holder, image, list, text } from "#kit/layout/layout.ts";
import { edged, strong } from "../common/looks.ts";

/**
 * Shared by the gold card and what lies on it, so that they keep together at the bottom edge.
 */
const below = { stick: "bottom" } as const;

/** Sells a new skin for a hero together with a few gifts. */
export const HeroSkinActivityView = component({
  size: [640, 948],
  passive: true,
  children: {
    lightGraph: holder([320, 570, 0, 0], { stick: "middle", touchable: false }),
    graphHero: holder([320, 560, 0, 0], { stick: "middle", touchable: false }),
    heroTouch: image("common/hollow", [170, 180, 300, 390], { alpha: 0, touchable: true, stick: "middle" }),
    bannerTxt: text([80, 20, 480, 60], {
      ...edged,
      size: 44,
      color: "#ffd36a",
      align: "center",
      fit: "shrink",
    }),
    helpBtn: button("common/HelpButton", [562, 20, 60, 62]),
    milestoneBtn: button("common/BlueButton", [440, 100, 182, 66], {
      title: "皮肤里程碑",
      inside: { title: { size: "name" } },
    }),
    card: image("common/cardGold", [18, 640, 604, 290], below),
    hintTxt: text([38, 650, 564, 40], {
      ...strong,
      text: "购买即得永久皮肤，并额外获得",
      size: "heading",
      align: "center",
      ...below,
    }),
    rewardList: list([38, 700, 564, 112], {
      item: "common/ItemCell",
      flow: "row",
      gap: [16, 0],
      align: "center",
      valign: "middle",
      scroll: "none",
      select: "none",
      ...below,
    }),
    countTxt: text([38, 836, 250, 72], {
      ...strong,
      text: "限购{count=1}次",
      variables: true,
      size: "name",
      color: "#b9cbe8",
      align: "center",
      ...below,
    }),
    buyBtn: button("common/GoldButton", [306, 836, 290, 76], below),
  },
});
