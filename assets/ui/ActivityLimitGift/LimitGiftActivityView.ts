import { button, buttonComponent, component, holder, image, list, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

const edged = { ...strong, outline: "#0b1220", outlineWidth: 2 } as const;
const [width, height] = [600, 750];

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

/** What a pack holds, until when it is offered, and its price. */
export const packOffer = (top: number) => ({
  giftGraph: holder([300, top + 118, 0, 0], { touchable: false }),
  nameTxt: text([40, top + 130, 520, 52], { ...edged, size: "title", color: "#ffd36a", align: "center" }),
  hollow: image("common/hollow", [32, top + 190, 536, 180]),
  rewardList: list([40, top + 220, 520, 116], {
    item: "common/ItemCell",
    flow: "row",
    gap: [16, 0],
    align: "center",
    valign: "middle",
    select: "none",
  }),
  timeTxt: text([40, top + 386, 520, 40], {
    ...strong,
    text: "优惠剩余 {time=00:00:00}",
    variables: true,
    size: "name",
    align: "center",
  }),
  buyBtn: button("common/GoldButton", [170, top + 442, 260, 80]),
});

/** All packs that are offered to the player for a while. */
export const LimitGiftActivityView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "限时礼包", "GiftFrame"),
    giftList: list([32, 96, 536, 70], {
      item: "ActivityLimitGift/LimitGiftTab",
      flow: "row",
      gap: [8, 0],
      scroll: "horizontal",
      select: "single",
    }),
    ...packOffer(182),
  },
});
