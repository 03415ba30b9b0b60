/*
 * Lists goals for a growing number of days with a payment, one for each row of the activity311
 * table. The server's answer gives the day count and the ids of the awards already taken, and draw
 * turns both into Goal objects for GoalRow.
 */
import type { ScoreRebateView as layout } from "#assets/ui/ActivityTimeView/ScoreRebateView.ts";
import { activityPageOf } from "#activities/pages/ActivityPage.ts";
import { type Goal, GoalRow } from "#activities/pages/GoalRow.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { stateOf } from "#declarations/tasks.ts";
import { net } from "#net/net.ts";
import type { HPGetRechargeDayInfoRet } from "#schema/Activity_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";

/** Rewards for days with a payment. */
export class ScoreRebateView extends activityPageOf<typeof layout, HPGetRechargeDayInfoRet>(
  "ActivityTimeView/ScoreRebateView",
) {
  protected override readonly question = net.GetRechargeDayinfo;
  protected override readonly news = [GameEvent.rechargeDataResult];

  protected override createChildren(): void {
    this.itemList.itemRenderer = GoalRow;
    this.hintTxt.text = lang(1159);
  }

  protected override draw({ rechargeDay: days, getAwardIds: taken }: HPGetRechargeDayInfoRet): void {
    // A row's id is also the number of days it asks for. With 3 days paid, the row with id 4 gets
    // (3/4) in place of the 4 in its name, while the row with id 2 is capped at (2/2).
    this.itemList.data = (JsonTableMgr.getList(ConfigType.activity311) ?? []).map(
      ({ id, name, award }): Goal => ({
        title: name.replace(String(id), `(${Math.min(days, id)}/${id})`),
        rewards: readDropText(award),
        ...{ value: Math.min(days, id), max: id, way: 0, state: stateOf(taken.includes(id), days, id) },
        claim: () => this.claim(net.GetRechargeDayAward, id),
      }),
    );
  }
}
register("ScoreRebateView", ScoreRebateView);
