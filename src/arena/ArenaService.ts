import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { question, record } from "#net/requests/forms.ts";
import type { ArenaItemInfo, HPArenaInfoRet } from "#schema/Arena_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { ChampionshipService } from "./championship/ChampionshipService.ts";

/** A box for a number of challenges in a round. */
export interface ArenaBox {
  id: number;
  num: number;
  /** Whether the player has made enough challenges, and whether the box was opened. */
  finish: 0 | 1;
  recive: 0 | 1;
  drop: readonly ShowItem[];
}

/** A range of places with the same reward. */
interface RewardBand {
  id: number;
  rankMin: number;
  rankMax: number;
  drop: readonly ShowItem[];
}

const firstBox = 40_001;
const boxCount = 7;

/** The two kinds of rewards: for each day and for each week. */
const [daily, weekly] = [1, 2];

/** The mails about attacks on the player: one that has failed, and one that has cost points. */
const attacks = [10, 12];

const askForStanding = question(record(code.SEE_ARENA_INFO_C));
const askForOpponents = question(record(code.ARENA_DEFENDER_LIST_C, ["PlayerId"]));
const replaceOpponents = record(code.REPLACE_DEFENDER_LIST_C, ["PlayerId"]);
const askForRanking = question(record(code.ARENA_RANKING_LIST_C));

/** The service of the arena: the player's place, the opponents, and the rewards. */
export class ArenaService extends ChampionshipService {
  static get ins(): ArenaService {
    return services.get(this);
  }

  /** The numbers of challenges that open the boxes. */
  readonly scoreList: number[] = [];
  /** The player's place, as last received. */
  myRank = 0;
  /** 1 if missing tickets are paid for with gold bars without a question. */
  SHOW: 0 | 1 = 0;
  /** 1 if fights are skipped. */
  Jump: 0 | 1 = 0;
  /** When the player has last looked at the records, in seconds. */
  recordsReadAt = 0;

  override onInit(): void {
    EventMgr.addEventListener(GameEvent.ENTER_GAME, this.sendGetMyArenaData, this);
    // This message is also pushed, for example with each new day.
    EventMgr.addEventListener(code.SEE_ARENA_INFO_C, this.checkArmyFightRed, this);
  }

  private get standing(): HPArenaInfoRet | undefined {
    return MyData.ArenaInfo;
  }

  // Requests

  sendGetMyArenaData(): void {
    askForStanding((standing) => EventMgr.dispatch(GameEvent.ARENA_UPDATE_MYDATA, standing));
  }

  sendGetArenaEnemy(): void {
    askForOpponents(MyData.user.id, (opponents) =>
      EventMgr.dispatch(GameEvent.ARENA_UPDATE_ENEMY, opponents),
    );
  }

  sendRefreshArenaEnemy(): void {
    ignoreSecondTap();
    replaceOpponents(MyData.user.id, (opponents) => {
      EventMgr.dispatch(GameEvent.ARENA_UPDATE_ENEMY, opponents);
      TipsViewSystem.show("竞技场刷新成功");
    });
  }

  sendGetArenaRank(): void {
    askForRanking((ranking) => EventMgr.dispatch(GameEvent.ARENA_UPDATE_RANK, ranking));
  }

  // Data for the screens

  getArenaMainButtonList(): readonly TableRow<"arenaInfo">[] {
    return JsonTableMgr.getList(ConfigType.arenaInfo) ?? [];
  }

  getArenaRankList(list: ArenaItemInfo[]): ArenaItemInfo[] {
    return list.sort((a, b) => a.Rank - b.Rank);
  }

  getChallengeBoxList(): ArenaBox[] {
    const { numAwardIds = [], times = 0 } = this.standing ?? {};
    const boxes = Array.from({ length: boxCount }, (_, index): ArenaBox => {
      const { id, params, awards } = JsonTableMgr.getByKey(ConfigType.awardBase, firstBox + index)!;
      const num = Number(params);
      const isTaken = numAwardIds.includes(id);
      const isReached = !isTaken && num <= times;
      return { id, num, finish: isReached ? 1 : 0, recive: isTaken ? 1 : 0, drop: readDropText(awards) };
    });
    if (!this.scoreList.length) this.scoreList.push(...boxes.map(({ num }) => num));
    return boxes;
  }

  /** How many tickets the next challenge costs. 0 while there is a free one. */
  getNeedTicktCount(): 0 | 1 {
    const free = this.standing ? this.standing.Self.SurplusChallengeTimes : MyData.redInfo?.arenaCount;
    return free > 0 ? 0 : 1;
  }

  getNormalRewardList = (): RewardBand[] => bandsOf(daily);
  getWeekRewardList = (): RewardBand[] => bandsOf(weekly);
  /** The reward for the player's own place, or an empty object. */
  getMyNormalRewardData = (): Partial<RewardBand> => this.ownBand(daily);
  getMyRewardData = (): Partial<RewardBand> => this.ownBand(weekly);

  private ownBand(type: number): Partial<RewardBand> {
    const band = bandsOf(type).find(({ rankMax }) => rankMax >= this.myRank);
    return band ? { ...band, rankMin: this.myRank, rankMax: this.myRank } : {};
  }

  // Red dots

  checkArmyFightRed(): void {
    for (const [index, { finish }] of this.getChallengeBoxList().entries())
      RedMgr.updateValue(`V_ARMYFIGHT_BOX_${index + 1}`, finish);
    RedMgr.updateValue("V_ARMYFIGHT_FREE", !this.getNeedTicktCount());
    this.getArmyDianZanRed();
    this.getChampionDianZanRed();
  }

  getArmyDianZanRed(): void {
    RedMgr.updateValue("V_ARMYFIGHT_DIANZAN", Boolean(MyData.redInfoNew[redNewType.armyFightDianZan]));
  }

  /**
   * Informs the arena's screen if the player was attacked since the last logout and has not looked at the records
   * since.
   */
  getArmyRecordRed(): void {
    const records = MyData.AranaMailArr;
    if (!records.length) return;
    const seen = Math.max(MyData.user.logoutTime ?? 0, this.recordsReadAt);
    const isNew = records.some(({ MailId, CreateTime }) => attacks.includes(MailId) && CreateTime > seen);
    EventMgr.dispatch(GameEvent.ARMYFIGHT_RECORD_RED, isNew);
  }
}

/** The ranges of places for a kind of reward. Each range starts after the place of the previous row. */
function bandsOf(wanted: number): RewardBand[] {
  const rows = JsonTableMgr.getList(ConfigType.rankAward) ?? [];
  return rows.flatMap(({ id, type, minRank, awardStr }, index) => {
    const rankMin = index ? rows[index - 1].minRank + 1 : minRank;
    return type === wanted ? [{ id, rankMin, rankMax: minRank, drop: readDropText(awardStr) }] : [];
  });
}

register("ArenaService", ArenaService);
declare module "#declarations/classes.ts" {
  interface Classes {
    ArenaService: typeof ArenaService;
  }
}
