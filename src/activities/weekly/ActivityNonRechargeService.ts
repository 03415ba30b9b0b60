import { ActivityType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { RankType } from "#declarations/social.ts";
import type { Reply } from "#net/messages.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { question, record } from "#net/requests/forms.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";

export type WeeklyRanking = Reply<NetConst.GW_CLIENT_GET_RANK>;

const askForRanking = question(record(NetConst.GW_CLIENT_GET_RANK, ["m_nType"]));

const counters = [
  "getGoldActivityTask",
  "remoteBattleActivityTask",
  "pubActivityTask",
  "quickHookBattleActivityTask",
];

const recordOf = (contest: number) => MyData.user.json.commonTask?.[counters[contest - 1]!] ?? {};

/** What the last requested ranking counts. */
export const scoreLabel = (): string => lang(1172 + ActivityNonRechargeService.instance.rankType);

/** The weekly contests, which count how often players do something. */
export class ActivityNonRechargeService extends BaseService {
  static get instance(): ActivityNonRechargeService {
    return services.get(this);
  }

  /** The last requested ranking, and its type. */
  nonRechargeRankData: WeeklyRanking | null = null;
  rankType = 0;

  getRankData(type: number, callback: () => void, owner?: unknown, refused?: () => void): void {
    this.rankType = type;
    const keep = (ranking: WeeklyRanking) => {
      this.nonRechargeRankData = ranking;
      callback.call(owner);
    };
    askForRanking(type, keep, this, refused);
  }

  /** The same for a contest, by its row in `iconInfo`. */
  getRankOf(contest: number, callback: () => void, owner?: unknown, refused?: () => void): void {
    const type = RankType.RANK_TYPE_GET_GOLD + contest - ActivityType.NON_RECHARGE_MONEY;
    this.getRankData(type, callback, owner, refused);
  }

  /** How often the player has done something in one of the four contests, which are counted from 1. */
  getTaskCountByType(contest: number, counter: string): number {
    const { dailyTask } = MyData.user.json;
    if (counter === "taskDailyCount")
      return Object.keys(dailyTask?.idMap ?? {}).filter((id) => Number(id) > 100).length;
    return Number(recordOf(contest)[counter] ?? 0);
  }

  /** Whether the player has already got the reward for a task. */
  isRewarded = (contest: number, task: number): boolean => task in (recordOf(contest).idMap ?? {});
}
register("ActivityNonRechargeService", ActivityNonRechargeService);
declare module "#declarations/classes.ts" {
  interface Classes {
    ActivityNonRechargeService: typeof ActivityNonRechargeService;
  }
}
