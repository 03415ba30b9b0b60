import { button, component, text } from "#kit/layout/layout.ts";
import { edged } from "../common/looks.ts";
import { listBelowHead, offerHead } from "../common/offerHead.ts";

/** The level fund: the player buys it once and gets rewards at many levels. */
export const ActivityLevelFundView = component({
  size: [640, 948],
  passive: true,
  children: {
    ...offerHead("offer_head_fund_png", "一次购买，升级领取"),
    titleTxt: text([48, 44, 330, 54], { ...edged, size: 36, color: "#ffe6a3", fit: "shrink" }),
    hintTxt: text([48, 98, 300, 32], { ...edged, size: "label" }),
    buyBtn: button("common/GoldButton", [46, 138, 206, 68]),
    itemList: listBelowHead("ActivityTimeView/GoalItem", 8),
  },
});
