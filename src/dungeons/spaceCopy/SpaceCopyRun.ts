import { ConfigType } from "#declarations/ConfigType.ts";
import type { BraidSoldier } from "#schema/Braid_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import * as passes from "./passes.ts";

export enum MonsterState {
  beaten,
  standing,
  ahead,
}

/** The state of a reward for kills. */
export enum RewardState {
  ready,
  claimed,
  short,
}

/** A supply that the player has just gained. Its icon has not flown to its button yet. */
interface SupplyGain {
  monsterId: number;
  supplyId: number;
  count: number;
  /** How many the player had before. */
  total: number;
}

/** The server's data about the player's run through the space copy. */
export class SpaceCopyRun extends BaseService {
  MONSTER_SIZE = 1;
  BOSS_SIZE = 1;
  /** How often each potion can be used in a run. */
  SUPPLY_LIMIT: Record<number, number> = {};

  copyId = 0;
  monsterId = 0;
  soldiers = new Map<number, BraidSoldier>();
  monsters: BraidSoldier[] = [];
  remainResetTime = 0;
  /** When the run ends, or 0 if that is not known yet. */
  timeStamp = 0;
  achieveRewardInfos = new Map<number, number>();
  supplyUseData = new Map<number, number>();
  supplyStoreData = new Map<number, number>();
  /** The questions and boxes that beaten monsters have left behind, by the monster's id. */
  answerEvent = new Map<number, number>();
  treasureEvent = new Map<number, number>();
  killMonsterAmount = 0;
  /** The hero that fights next. */
  currentCard: BraidSoldier | null = null;
  itemEvent: SupplyGain | null = null;
  isKillByFight = false;

  getPassConfigById = passes.getPassConfigById;
  getRewardConfigById = passes.getRewardConfigById;
  getEventConfigById = passes.getEventConfigById;
  getAnswerConfigById = passes.getAnswerConfigById;
  getMonsterCfgByGroupId = passes.getMonsterCfgByGroupId;
  checkHasBossByCopyId = passes.checkHasBossByCopyId;
  checkHasPassAllLevel = passes.checkHasPassAllLevel;

  override onInit(): void {
    const rules = JsonTableMgr.getByKey(ConfigType.braidConfig, 1);
    this.MONSTER_SIZE = (rules?.commonPercent ?? 100) / 100;
    this.BOSS_SIZE = (rules?.bossPercent ?? 100) / 100;
    for (const supply of [1, 2, 3])
      this.SUPPLY_LIMIT[supply] = this.getEventConfigById(supply + 1)?.limitNum ?? 0;
  }

  get isOver(): boolean {
    return this.timeStamp > 0 && MyData.serverTime >= this.timeStamp;
  }

  /** Whether the run has started but has no heroes yet. False if the server has not sent the run. */
  get isUnmanned(): boolean {
    return this.timeStamp > MyData.serverTime && !this.soldiers.size;
  }

  protected setSoldiers(soldiers: readonly BraidSoldier[]): void {
    this.soldiers = new Map(soldiers.map((soldier) => [soldier.seqId, soldier]));
  }

  resetEvent(): void {
    this.answerEvent.clear();
    this.treasureEvent.clear();
  }

  resetData(): void {
    this.resetEvent();
    for (const map of [this.soldiers, this.achieveRewardInfos, this.supplyUseData, this.supplyStoreData])
      map.clear();
    this.monsters = [];
    this.copyId = this.monsterId = this.remainResetTime = this.killMonsterAmount = 0;
    this.itemEvent = this.currentCard = null;
  }

  // Look-ups

  stockOf(supply: number): number {
    return this.supplyStoreData.get(supply) ?? 0;
  }

  getSoldiersData(): BraidSoldier[] {
    return [...this.soldiers.values()];
  }

  getMonsterData(pass: number) {
    return passes.monstersOf(pass).map((id, index) => ({ id, state: this.stateOf(id), index }));
  }

  private stateOf(monster: number): MonsterState {
    if (monster > this.monsterId) return MonsterState.ahead;
    const isStanding = monster === this.monsterId && (this.monsters[0]?.hp ?? 0) > 0;
    return isStanding ? MonsterState.standing : MonsterState.beaten;
  }

  /** The index of a monster on the present floor, or −1. */
  getIndexByMonsterId(monster: number): number {
    return passes.monstersOf(this.copyId).indexOf(monster);
  }

  getMonsterIdByIndex(index: number): number | undefined {
    return passes.monstersOf(this.copyId)[index];
  }

  getRewardList() {
    const rows = JsonTableMgr.getList(ConfigType.braidReward) ?? [];
    return rows.map((config) => ({ config, state: this.checekRewardsState(config.id) }));
  }

  checekRewardsState(reward: number): RewardState {
    return this.achieveRewardInfos.get(reward) ?? RewardState.short;
  }

  /** The number of kills for the next reward that was not claimed. */
  getNextTarget(): number | undefined {
    return this.getRewardList().find(({ state }) => state !== RewardState.claimed)?.config.monsterNum;
  }

  // Red dots

  checkRed(): void {
    this.checkOpen();
    this.checekReward();
  }

  checkOpen(): void {
    const heroes = this.getSoldiersData();
    RedMgr.updateValue("V_SPACE_OPEN", !heroes.length || heroes.some(({ hp }) => hp > 0));
  }

  checekReward(): void {
    RedMgr.updateValue("V_SPACE_REWARD", [...this.achieveRewardInfos.values()].includes(RewardState.ready));
  }
}
