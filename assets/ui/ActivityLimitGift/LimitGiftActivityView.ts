import { button, buttonComponent, component, image, list, text } from "#kit/layout/layout.ts";
import { edged, strong } from "../common/looks.ts";
import { offerDialog, offerTop } from "../common/offerStage.ts";

const tabs = 76;
const height = offerTop + 350;

/** One of several packs that are offered at once. */
export const LimitGiftTab = buttonComponent({
  size: [168, 62],
  controllers: { button: ["up", "selected"], type: ["level", "growth", "any"] },
  button: { press: "none", sound: "tab" },
  children: {
    off: image("common/card", [0, 0, 168, 60]),
    on: image("common/cardGold", [0, 0, 168, 60]),
    title: text([8, 0, 152, 58], { ...strong, size: "label", align: "center", fit: "shrink" }),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
});

/**
 * A dialog with a pack: its contents, the end of the offer, and its price. `room` is the height that stays free above
 * the pack.
 */
export const packOffer = (room = 0) => {
  const top = offerTop + room;
  return {
    ...offerDialog(height + room, "限时礼包"),
    nameTxt: text([40, top - 4, 520, 48], { ...edged, size: "title", color: "#ffd36a", align: "center" }),
    hollow: image("common/hollow", [32, top + 52, 536, 136]),
    rewardList: list([40, top + 62, 520, 116], {
      item: "common/ItemCell",
      flow: "row",
      gap: [16, 0],
      align: "center",
      valign: "middle",
      select: "none",
    }),
    timeTxt: text([40, top + 196, 520, 40], {
      ...strong,
      text: "优惠剩余 {time=00:00:00}",
      variables: true,
      size: "name",
      align: "center",
    }),
    buyBtn: button("common/GoldButton", [170, top + 246, 260, 80]),
  };
};
export const packSize = (room = 0) => [600, height + room] as const;

/** All packs that the player is offered for a limited time. */
export const LimitGiftActivityView = component({
  size: packSize(tabs),
  children: {
    ...packOffer(tabs),
    giftList: list([32, offerTop - 2, 536, 70], {
      item: "ActivityLimitGift/LimitGiftTab",
      flow: "row",
      gap: [8, 0],
      scroll: "horizontal",
      select: "single",
    }),
  },
});
