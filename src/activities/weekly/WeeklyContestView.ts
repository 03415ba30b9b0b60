/*
 * Builds a contest page out of a ranking and a table of goals, both picked by the page's `rowId`.
 * The ranking is requested through `ActivityNonRechargeService`, which keeps it, so the rank and
 * reward windows opened from here can read it without a request of their own. Progress and taken
 * rewards are not in that reply: they are read from the user's data whenever the goals are drawn.
 */
import type { WeeklyContestView as layout } from "#assets/ui/ActivityNonRechargeView/contest.ts";
import { ActivityType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { Podium } from "#home/worship/Podium.ts";
import { onChild } from "#kit/renders/binding.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";
import { type Goal, GoalRow } from "../pages/GoalRow.ts";
import { ActivityNonRechargeService, scoreLabel, type WeeklyRanking } from "./ActivityNonRechargeService.ts";

/** This week's contest: the first places, the player's own place, and some goals. */
export class WeeklyContestView extends activityPageOf<typeof layout, WeeklyRanking, "podium">(
  "ActivityNonRechargeView/WeeklyContestView",
) {
  /**
   * Fits the service to the form that the page expects: the service calls back without arguments,
   * while the page wants the ranking itself.
   */
  protected override readonly question = (
    callback: (ranking: WeeklyRanking) => void,
    owner: unknown,
    refused: () => void,
  ) => {
    const service = ActivityNonRechargeService.instance;
    // The service stores the ranking before it calls back, which is why it cannot be null here.
    service.getRankOf(this.rowId, () => callback.call(owner, service.nonRechargeRankData!), this, refused);
  };
  /**
   * Goals count tasks from the user's data, so news about common tasks concerns this page too.
   */
  protected override readonly news = [GameEvent.COMMON_TASK];
  podium = onChild(Podium);

  protected override createChildren(): void {
    this.taskItem.itemRenderer = GoalRow;
    this.btnRank.on("touchTap", () => openScreen(WindowType.ActivityNonRechargeRankView), this);
    this.btnPre.on("touchTap", () => openScreen(WindowType.ActivityNonRechargeRewardView), this);
  }

  protected override draw({ m_nMyRank: rank, m_nMyScore: score, m_vecRank: ranked }: WeeklyRanking): void {
    this.podium.show(
      [0, 1, 2].map((place) => {
        // With fewer than three ranked players the missing places have no id and are passed as
        // undefined, so the podium still gets three entries in order.
        const { m_nPlayerID: id, m_strNickname: name, m_nHead: head } = ranked[place] ?? {};
        return id
          ? { id, name: name!, figure: JsonTableMgr.getByKey(ConfigType.head, head)?.dragonBone }
          : undefined;
      }),
    );
    // Only a positive rank is a place; 0 gives the text for players who are not ranked.
    this.rankTxt.text = `${lang(1192)}：${rank > 0 ? `第${rank}名` : "未上榜"}`;
    this.scoreTxt.text = `本周${scoreLabel()}：${score}`;
    const tasks = JsonTableMgr.getList(ConfigType.activityLoopTrial) ?? [];
    // The table holds the goals of several events, of which only those of this page are kept.
    this.taskItem.data = tasks
      .filter(({ event_id }) => event_id === this.rowId)
      .map((row) => this.goalOf(row));
  }

  private goalOf({ id, task, num, drop, task_type, task_id }: TableRow<"activityLoopTrial">): Goal {
    // The service counts contests from 1: a `rowId` equal to `NON_RECHARGE_MONEY` gives 1, and the
    // next one 2. Without the added 1 the counters of the wrong contest would be read. In the
    // title below, `replace` with a plain string fills only the first "%0".
    const contest = this.rowId - ActivityType.NON_RECHARGE_MONEY + 1;
    return {
      title: task.replace("%0", String(num)),
      award: drop,
      max: num,
      way: task_id,
      reached: ActivityNonRechargeService.instance.getTaskCountByType(contest, task_type),
      isTaken: ActivityNonRechargeService.instance.isRewarded(contest, id),
      // Nothing is marked as taken here; `refresh` has to bring the row up to date.
      claim: () => this.refresh(),
    };
  }
}
register("WeeklyContestView", WeeklyContestView);
