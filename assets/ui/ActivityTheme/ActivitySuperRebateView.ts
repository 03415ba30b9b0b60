/** The rewards for payments look the same in the window of a theme. */
export { ActivitySuperRebateView } from "../ActivityTimeView/rebates.ts";
