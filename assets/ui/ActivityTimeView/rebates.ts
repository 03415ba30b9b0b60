import { component, type Child } from "#kit/layout/layout.ts";
import { listBelowHead, offerHead } from "../common/offerHead.ts";

/** A page with rewards for payments below a picture. Its class writes the progress. */
export const rebatePage = <More extends Record<string, Child>>(picture: string, title: string, more: More) =>
  component({
    size: [640, 948],
    passive: true,
    children: {
      ...offerHead(picture, title),
      ...more,
      itemList: listBelowHead("ActivityTimeView/GoalItem", 8),
    },
  });

/** One page rewards the number of days with a payment, the other the total amount. */
export const ScoreRebateView = rebatePage("offer_head_days_png", "积天返利", {});
export const ActivitySuperRebateView = rebatePage("offer_head_total_png", "累计充值", {});
