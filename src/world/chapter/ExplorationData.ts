import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { quickExploration } from "#declarations/dailyDeeds.ts";
import { attemptsOf } from "#services/lookups/attempts.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { incomeBonus } from "#services/lookups/incomeBonus.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The name of a stage and its income per minute. */
interface StageIncome {
  name: string;
  heroExpPer: string;
  goldPer: string;
  expPer: string;
  jifenPer: string;
  /** The player level needed for its fight. */
  needLv: number;
}

interface QuickExplorations {
  freeNum: number;
  maxBuyNum: number;
  /** The price of the next one in diamonds. */
  buyCost: number;
  /** How many the player has made today. */
  fightCOunt: number;
}

export enum ReachState {
  waiting,
  ready,
  claimed,
}

/**
 * A reward for cleared stages: the number of stages, its items as rate, type, id and count, its state, and its
 * position in the table.
 */
export type ReachRow = readonly [
  reached: number,
  drops: readonly (readonly [rate: number, type: number, id: number, count: number])[],
  state: ReachState,
  position: number,
];

/**
 * The privileges for quick explorations, for the longest time that income is collected, and for more bounty points.
 */
enum Right {
  freeExplorations = 109,
  boughtExplorations,
  incomeTime = 115,
  morePoints = 559,
}

/** With this many bounty points, the tavern gets a red dot. */
const enoughPoints = 2000;

export const cleared = () => MyData.user.barrierID - 1;

const stageAt = (stage: number) => JsonTableMgr.getByKey(ConfigType.mainFb, stage)!;

export const presentStage = () => stageAt(MyData.user.barrierID);

/** The income of some minutes at a stage, including the bonus of the player's VIP level. */
export function incomeAt(stage: number, minutes = 1): ShowItem[] {
  const level = JsonTableMgr.getByKey(ConfigType.vipWelfare, MyData.user.vip);
  return readDropText(stageAt(stage).onHookBaseAwards).map((entry) => ({
    ...entry,
    count: Math.floor(entry.count * minutes * incomeBonus(level, entry.itemID)),
  }));
}

/** The items that the heroes may find at the present stage. Their counts are random, so none are shown. */
export const finds = (): ShowItem[] =>
  readDropText(presentStage().hookShowItems).map(({ type, itemID }) => ({ type, itemID, count: 0 }));

/** The income of a quick exploration, limited by the room for bounty points, and the possible finds. */
export function quickIncome(): ShowItem[] {
  const minutes = Number(JsonTableMgr.getByKey(ConfigType.barrierConfig, 1)?.fastTime ?? 0) / 60;
  const income = incomeAt(MyData.user.barrierID, minutes).map((entry) =>
    entry.itemID === MoneyType.XUANSHANGJIFEN
      ? { ...entry, count: Math.min(entry.count, pointsRoom()) }
      : entry,
  );
  return [...income.filter(({ count }) => count > 0), ...finds()];
}

/** How many more bounty points the player can have. */
export const pointsRoom = (): number =>
  Math.max(0, ExplorationData.inst.getjifenMax() - MyData.user.offerScore);

const worth = (right: Right): number | undefined => MyData.user.json?.privilegeData?.[right];

/** The player's progress through the stages, and the income from it. */
export class ExplorationData {
  private static shared?: ExplorationData;
  static get inst(): ExplorationData {
    return (this.shared ??= new ExplorationData());
  }

  /** Whether the player has looked at the privileges of the tavern. */
  static tavernBtnState = false;

  /** Whether the reward of a finished task in the tavern is being claimed. */
  tavernReceiveState = false;

  GetInfoById(stage: number): StageIncome {
    const { name, onHookBaseAwards, lvLimit } = stageAt(stage);
    const [heroExpPer, goldPer, expPer, jifenPer] = onHookBaseAwards
      .split(",")
      .map((entry) => entry.split("_")[2]!);
    return {
      name,
      heroExpPer: heroExpPer!,
      goldPer: goldPer!,
      expPer: expPer!,
      jifenPer: jifenPer!,
      needLv: Number(lvLimit),
    };
  }

  /** For how many seconds income has been collected, and the limit. */
  GetTime(): number {
    return MyData.mainFBInfo.onHookAwardTime;
  }
  GetMaxTime(): number {
    return worth(Right.incomeTime) ?? 0;
  }

  GetSpeedNum(): QuickExplorations | undefined {
    const freeNum = worth(Right.freeExplorations);
    if (!freeNum) return undefined;
    const { isFree, price } = attemptsOf(quickExploration);
    const fightCOunt = quickExploration.counters.reduce((sum, type) => sum + MyData.getNumCount(type), 0);
    return {
      freeNum,
      maxBuyNum: worth(Right.boughtExplorations) ?? 0,
      buyCost: isFree ? 0 : price,
      fightCOunt,
    };
  }

  GetAwardlistInfo(): ReachRow[] {
    return reachRows("award", MyData.mainFBInfo.ingAwardId);
  }

  /** The rarer rewards. Only some stages have one. */
  GetRewardFlaglistInfo(): ReachRow[] {
    return reachRows("award2", MyData.mainFBInfo.ingAward2Id ?? 0);
  }

  /** The highest number of bounty points that the player can have. */
  getjifenMax(): number {
    return Number(stageAt(MyData.mainFBInfo.ingFbId).maxEnergy) + Vip.getRight(Right.morePoints);
  }

  /** Whether there is something to do in the tavern. */
  static getTavernRed(): boolean {
    const { offerScore, json } = MyData.user;
    const lacksRight = !Vip.getRechargeRight(3) || !Vip.getRechargeRight(4);
    return (
      offerScore >= enoughPoints ||
      (!this.tavernBtnState && lacksRight) ||
      ((json?.pub?.taskArr ?? []) as TavernTask[]).some(isDone)
    );
  }
}
register("ExplorationData", ExplorationData);
declare module "#declarations/classes.ts" {
  interface Classes {
    ExplorationData: typeof ExplorationData;
  }
}
declare module "#declarations/classes.ts" {
  interface Classes {
    ExplorationData: typeof ExplorationData;
  }
}

interface TavernTask {
  tavernID: number;
  status: number;
  time: number;
}

function isDone({ tavernID, status, time }: TavernTask): boolean {
  const duration = Number(JsonTableMgr.getByKey(ConfigType.tavern, tavernID)?.time ?? Infinity);
  return status === 1 && time > 0 && time + duration < MyData.serverTime;
}

type Column = "award" | "award2";
const rewardsOf = (row: TableRow<typeof ConfigType.mainFbReachReward>, column: Column) =>
  readDropText(row[column]).map(({ rate = 0, type, itemID, count }) => [rate, type, itemID, count] as const);

function reachRows(column: Column, claimed: number): ReachRow[] {
  const rows = JsonTableMgr.getList(ConfigType.mainFbReachReward) ?? [];
  return rows.flatMap((row, index): ReachRow[] => {
    const reached = Number(row.reached);
    if (column === "award2" && row.award2 === "0") return [];
    const state =
      claimed >= reached
        ? ReachState.claimed
        : MyData.user.barrierID > reached
          ? ReachState.ready
          : ReachState.waiting;
    return [[reached, rewardsOf(row, column), state, index + 1]];
  });
}

/** The first row that is not reached or not claimed. If there is none, the last one. */
export function shownRow(rows: readonly ReachRow[]): ReachRow | undefined {
  return (
    rows.find(([reached, , state]) => reached > cleared() || state !== ReachState.claimed) ?? rows.at(-1)
  );
}

export const dropsOf = ([, drops]: ReachRow): ShowItem[] =>
  drops.map(([, type, itemID, count]) => ({ type, itemID, count }));
