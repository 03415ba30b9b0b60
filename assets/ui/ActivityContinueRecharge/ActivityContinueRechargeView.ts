import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import { screenFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";
import type { OfferStage } from "../common/offerStage.ts";

/** Each day with a payment earns one more reward. */
export const ActivityContinueRechargeView = component({
  size: [640, 1136],
  children: {
    frame: screenFrame("连续充值", "recharge"),
    best: part<typeof OfferStage>("common/OfferStage", [32, 116, 576, 340]),
    timeTxt: text([18, 28, 400, 36], { ...strong, size: "label", rich: true, outline: "#0b1220" }),
    plate: image("common/pill", [110, 434, 420, 44]),
    hintTxt: text([120, 434, 400, 43], {
      ...strong,
      text: "每天充值6元以上，连领七天好礼",
      size: "label",
      color: "#ffd36a",
      align: "center",
    }),
    itemList: list([18, 488, 604, 526], {
      item: "ActivityTimeView/GoalItem",
      gap: [0, 8],
      margin: [0, 4, 0, 8],
      select: "none",
      stick: "height",
    }),
    rechargeBtn: button("common/GoldButton", [378, 1046, 244, 72], { title: "前往充值", stick: "bottom" }),
  },
});
