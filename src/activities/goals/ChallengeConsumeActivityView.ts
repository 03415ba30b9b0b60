/*
 * Shows how much the player has spent and which refunds that has reached. The server sends the sum
 * and the ids already taken, and each answer redraws the dot, the bar to the next refund and the
 * list of goals.
 */
import type { ChallengeConsumeActivityView as layout } from "#assets/ui/ActivityTimeView/goalPages.ts";
import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { net } from "#net/net.ts";
import type { HPAccConsumeInfoRet } from "#schema/Activity_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";
import { type Goal, GoalRow } from "../pages/GoalRow.ts";

/** Returns a part of the gold bars that the player spends while the activity is running. */
export class ChallengeConsumeActivityView extends activityPageOf<typeof layout, HPAccConsumeInfoRet>(
  "ActivityTimeView/ChallengeConsumeActivityView",
) {
  protected override readonly question = net.GetActivity108Info;

  protected override createChildren(): void {
    this.itemList.itemRenderer = GoalRow;
  }

  protected override draw({ AccConsumeGold: spent, GotAwardCfgId: taken }: HPAccConsumeInfoRet): void {
    const rows = JsonTableMgr.getList(ConfigType.activity108) ?? [];
    // Finds the next goal only if the rows are sorted by rising sums. With sums of 100, 300 and
    // 600 and 350 spent, it is 600, and 250 are missing.
    const next = rows.find(({ sum }) => sum > spent);
    // Compares numbers, not ids: in that example two goals are reached, so the dot is lit until
    // two are taken.
    this.lightDot(redNewType.activity108, rows.filter(({ sum }) => sum <= spent).length > taken.length);
    this.spentTxt.text = String(spent);
    this.nextTxt.text = next ? `再消费${next.sum - spent}，领取下一份返利` : "全部返利已经达成";
    // After the last goal the maximum equals the value, so the bar stays full.
    Object.assign(this.nextBar, { max: next?.sum ?? spent, value: spent });
    this.itemList.data = rows.map(({ id, sum, awards, name }): Goal => ({
      title: name,
      award: awards,
      reached: spent,
      max: sum,
      isTaken: taken.includes(id),
      claim: () => this.claim(net.GetActivity108Award, id),
    }));
  }
}
register("ChallengeConsumeActivityView", ChallengeConsumeActivityView);
