import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { RankType } from "#declarations/social.ts";
import { runtime } from "#engine/device.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { net } from "#net/net.ts";
import type { HPGetGuildIntegralRankRet_GuildIntegralRankInfo as GuildRank } from "#schema/Guild_proto.ts";
import type { HPProfRankingListRet } from "#schema/ProfRank_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ifStillHere } from "#shell/windows/ifStillHere.ts";
import { claimedIn } from "./firstAwards.ts";

const floors = lang.bind(null, 80);
const guildPoints = () => "军团积分";

/** The names of the scores, for places where they are shown without a description. */
const names: Readonly<Record<number, () => string>> = {
  [RankType.RANK_TYPE_STAGE]: floors,
  [RankType.RANK_TYPE_TOWER]: floors,
  [RankType.RANK_TYPE_MIRAGE]: floors,
  [RankType.RANK_TYPE_FRIEND_BOSS]: () => lang(222),
  [RankType.RANK_TYPE_ASSAULT_HURT]: () => "伤害",
  [RankType.GROUP_RANK_TYPE_LEGION_WAR_DAILY]: guildPoints,
  [RankType.GROUP_RANK_TYPE_LEGION_WAR_TOTAL]: guildPoints,
  [RankType.GROUP_RANK_TYPE_LEGION_WAR_TOTAL_HIST]: guildPoints,
};

/** The windows that show a ranking, with the prefix of the events that pass the data to them. */
const events = { NewRankView: "NewRakview", NewRankWarshipView: "NewRankWarshipView" } as const;
type RankingWindow = keyof typeof events;

function hand(window: RankingWindow, type: number, ranking: HPProfRankingListRet): void {
  EventMgr.dispatch(`${events[window]}InitType`, type);
  EventMgr.dispatch(`${events[window]}InitData`, ranking);
}

/** The ranking of friends. The messaging app stores it. */
export const friendRanking = 20;
/** The ranking of the void warship is not listed. */
const isListed = (type: number) => type !== 11 && (type !== friendRanking || runtime() === "qqgame");

/** The rankings, with their red dots. */
export class RankServices {
  /** The ranking of the guild war that was requested last. */
  static showType = 0;
  /** The page of the window with all rankings that was open last: 0 the records, 1 the camps. */
  static rankType = 0;
  static unionRankData: GuildRank[] = [];

  /** Requests a ranking and opens its window when the data has arrived. */
  static openRank(type: number): void {
    this.openIn("NewRankView", type);
  }

  /** The same for another window. */
  static openIn(window: RankingWindow, type: number): void {
    net.getRank(
      type,
      ifStillHere(({ params }) => {
        openScreen(window, type);
        hand(window, type, params);
      }),
    );
  }

  /** Requests a ranking for a window that is already open. */
  static ask(window: RankingWindow, type: number): void {
    net.getRank(type, ({ params }) => hand(window, type, params));
  }

  static getRankNameType(type: number): string {
    return names[type]?.() ?? lang(20074);
  }

  /** The row of a ranking in the table. */
  static rowOf(type: number): TableRow<"rankListBase"> | undefined {
    return JsonTableMgr.getList(ConfigType.rankListBase)?.findLast((row) => row.type === type);
  }

  /** The rankings on a page of the window with all rankings: 1 the records, 2 the camps. */
  static typesOn(page: number): number[] {
    const types = JsonTableMgr.getByKey(ConfigType.rankListBase, page)?.subType.split(",").map(Number) ?? [];
    return types.filter(isListed);
  }

  /** Whether the player can take a reward for a target in the ranking. */
  static isWaiting(type: number): boolean {
    const waiting: readonly number[] = MyData.redInfo?.rankFristAwardId ?? [];
    return waiting.some((other) => claimedIn(other) === claimedIn(type));
  }

  /**
   * Sets the red dots of the pages with such rewards. The first page also has one while the player can worship someone
   * today.
   */
  static checkRankRed(): void {
    if (!MyData.redInfo) return;
    const waitsOn = (page: number) => this.typesOn(page).some((type) => this.isWaiting(type));
    const isWorshipLeft = Boolean(MyData.redInfoNew[redNewType.fightValueDianZan]);
    RedMgr.updateValue("V_RANKWORSHIP", isWorshipLeft);
    RedMgr.updateValue("V_RANK_1", isWorshipLeft || waitsOn(1));
    RedMgr.updateValue("V_RANK_2", waitsOn(2));
  }

  static checkRankRedAll(): void {
    this.checkRankRed();
    if (MyData.user.json.worship?.unionRank === 0) net.unionRank();
  }
}
register("RankServices", RankServices);
declare module "#declarations/classes.ts" {
  interface Classes {
    RankServices: typeof RankServices;
  }
}
