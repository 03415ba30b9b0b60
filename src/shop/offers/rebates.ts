/*
 * Two pages draw a list of rewards from a config table and the server's answer. The inherited page
 * gets its request from `question` and its events from `news`, and hands the answer to `draw`.
 * There each table row becomes a `Goal` for `GoalRow`, with the progress, the target and a `claim`
 * callback that sends the row's id. One page counts days and also lights a red dot; the other
 * measures the sum paid.
 */
import type {
  ActivitySuperRebateView as totalLayout,
  ScoreRebateView as dayLayout,
} from "#assets/ui/ActivityTimeView/rebates.ts";
import { activityPageOf } from "#activities/pages/ActivityPage.ts";
import { type Goal, GoalRow } from "#activities/pages/GoalRow.ts";
import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { net } from "#net/net.ts";
import type { HPGetRechargeDayInfoRet, HPGetRechargeValueInfoRet } from "#schema/Activity_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";

/** Lists the rewards for the number of days with a payment. */
export class ScoreRebateView extends activityPageOf<typeof dayLayout, HPGetRechargeDayInfoRet>(
  "ActivityTimeView/ScoreRebateView",
) {
  protected override readonly question = net.GetRechargeDayinfo;
  override get money(): readonly number[] {
    return [MoneyType.GOLD, MoneyType.DIADOM];
  }
  protected override readonly news = [GameEvent.rechargeDataResult];

  protected override createChildren(): void {
    this.itemList.itemRenderer = GoalRow;
    this.hintTxt.text = lang(1159);
  }

  protected override draw({ rechargeDay: days, getAwardIds: taken }: HPGetRechargeDayInfoRet): void {
    const rows = JsonTableMgr.getList(ConfigType.activity311) ?? [];
    // The dot is on while at least one goal is reached and not yet taken. The row's id is itself
    // the number of days, so it is compared with `days` directly.
    this.lightDot(
      redNewType.activity311,
      rows.some(({ id }) => id <= days && !taken.includes(id)),
    );
    this.itemList.data = rows.map(({ id, name, award }): Goal => {
      // Puts the progress in place of the first occurrence of the day number in the name. With id
      // 3 and 5 days, "3" becomes "(3/3)", as the count is capped at the goal; with 2 days it
      // becomes "(2/3)". A name without the number stays as it is.
      const title = name.replace(String(id), `(${Math.min(days, id)}/${id})`);
      return {
        title,
        award,
        reached: days,
        max: id,
        isTaken: taken.includes(id),
        claim: () => this.claim(net.GetRechargeDayAward, id),
      };
    });
  }
}
register("ScoreRebateView", ScoreRebateView);

/** Lists the rewards for the total that was paid during the activity. */
export class ActivitySuperRebateView extends activityPageOf<typeof totalLayout, HPGetRechargeValueInfoRet>(
  "ActivityTimeView/ActivitySuperRebateView",
) {
  static readonly isPaid = true;
  protected override readonly question = net.GetRechargeValueInfo;
  protected override readonly news = [GameEvent.rechargeDataResult];

  protected override createChildren(): void {
    this.itemList.itemRenderer = GoalRow;
  }

  protected override draw({ rechargeValue: paid, getAwardIds: taken }: HPGetRechargeValueInfoRet): void {
    this.hintTxt.text = `活动期间已累计充值${paid}元`;
    // Here the target is in `param`, while the id only identifies the reward when it is claimed or
    // looked up in `taken`.
    this.itemList.data = (JsonTableMgr.getList(ConfigType.activity312) ?? []).map(
      ({ id, name, award, param }): Goal => ({
        title: name,
        award,
        reached: paid,
        max: param,
        isTaken: taken.includes(id),
        claim: () => this.claim(net.GetRechargeValueAward, id),
      }),
    );
  }
}
register("ActivitySuperRebateView", ActivitySuperRebateView);
