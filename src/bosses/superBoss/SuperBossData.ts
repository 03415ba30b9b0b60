import { classNamed, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { getMonsterPowerCount } from "#services/heroes/monsterPower.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { grownTo } from "./hired.ts";
import { Privilege, stepAfter } from "./purchaseRules.ts";
import type { HireInfo, MapInfo, StageRecord } from "./records.ts";

/** The size of a lineup. The same number of heroes decides about the common level. */
const places = 6;

const fights = () => serviceNamed("FightService");

const progress = (): Partial<MapInfo> => MyData.user.json.superBossMapInfo ?? {};
const hired = (): HireInfo["arrHero"] => MyData.user.json.superBossHireInfo?.arrHero ?? [];
const stageOf = (id: number) => JsonTableMgr.getByKey(ConfigType.superBossLevel, id);
const stages = () => JsonTableMgr.getList(ConfigType.superBossLevel) ?? [];
const starsOf = (hero: number): number => JsonTableMgr.getByKey(ConfigType.hero, hero)?.star ?? 0;

const stepOf = (constant: Enumcommon, count: number) =>
  stepAfter(CommonConfig.getData(constant) ?? [], count);

interface Allowance {
  vip: number;
  times: number;
}

function allowance(privilege: Privilege, vip: number): number {
  const right = JsonTableMgr.getByKey(ConfigType.vip, vip)?.right ?? [];
  const place = right.indexOf(privilege);
  return place < 0 ? 0 : (right[place + 1] ?? 0);
}

/** The highest VIP level that increases the limit, with its limit. */
function topAllowance(privilege: Privilege): Allowance {
  const levels = JsonTableMgr.getList(ConfigType.vip) ?? [];
  const vip = levels.findLast(({ lv }) => allowance(privilege, lv) > 0)?.lv ?? 0;
  return { vip, times: allowance(privilege, vip) };
}

/** The next VIP level with a higher limit. If there is none, the same level. */
function nextAllowance(privilege: Privilege, vip: number, top: Allowance): number {
  if (vip === top.vip) return vip;
  const own = allowance(privilege, vip);
  const higher = JsonTableMgr.getList(ConfigType.vip)?.find(
    ({ lv }) => lv > vip && allowance(privilege, lv) > own,
  );
  return higher?.lv ?? vip;
}

/** The rules of the super boss, the player's progress, and data that its screens share. */
export class SuperBossData {
  /**
   * The stars and the blood weapon score of the player's best heroes, and their common level. Hired heroes have the
   * same level.
   */
  static totalStar = 0;
  static totalBloodScore = 0;
  static equalLevel = 1;
  /** The map and the stage that were opened last. */
  static mapId: number | undefined;
  static copyId: number | undefined;
  /** The blood suit that is offered for a hired hero, or 0. */
  static superBlood = 0;

  private static readonly lastStages = new Map<number, number>();
  private static topPurchases: Allowance | undefined;
  private static topResets: Allowance | undefined;

  // Progress

  static getCopyInfo(stage: number | undefined): StageRecord | null {
    const row = stage && stageOf(stage);
    return (row && progress().mapInfo?.[row.nap]?.[stage]) || null;
  }

  static getCopyStars(map: number): number {
    return Object.values(progress().mapInfo?.[map] ?? {}).reduce((sum, { star }) => sum + star, 0);
  }

  private static isWon(stage: number): boolean {
    return (this.getCopyInfo(stage)?.star ?? 0) > 0;
  }

  private static lastStageOf(map: number): number {
    if (!this.lastStages.has(map)) {
      const last = stages().findLast(({ nap }) => nap === map);
      if (last) this.lastStages.set(map, last.ID);
    }
    return this.lastStages.get(map) ?? 0;
  }

  static getMapAllSuccess(map: number): boolean {
    return this.isWon(this.lastStageOf(map));
  }

  static getPreMapEnable(map: number): boolean {
    return !JsonTableMgr.getByKey(ConfigType.superBossMap, map - 1) || this.getMapAllSuccess(map - 1);
  }

  static getPreCopyEnable(stage: number): boolean {
    return !stageOf(stage - 1) || this.isWon(stage - 1);
  }

  /** Stores new data of some stages. */
  static updateItem(text: string): void {
    const records: Record<string, StageRecord> = JSON.parse(text || "{}");
    let last = 0;
    for (const [id, record] of Object.entries(records)) {
      const map = stageOf(Number(id))?.nap;
      if (!map) continue;
      const maps = ((MyData.user.json.superBossMapInfo ??= {}).mapInfo ??= {});
      (maps[map] ??= {})[Number(id)] = record;
      last = Number(id);
    }
    if (last) EventMgr.dispatch(GameEvent.SUPER_BOSS_COPY_UPDATE, last);
  }

  // Heroes

  static getTopHeroStars(): number {
    const ids: readonly string[] = MyData.user.jsonExt.topCardIDArr ?? [];
    const heroes = ids.flatMap((id) => NewCardService.instance.getCardDataById(String(id)) ?? []);
    const levels = heroes.reduce((sum, { level }) => sum + level, 0);
    this.equalLevel = Math.floor(levels / places);
    this.totalStar = heroes.reduce((sum, { defId }) => sum + starsOf(defId), 0);
    this.totalBloodScore = ids.reduce((sum, id) => sum + this.getBloodScore(id), 0);
    return this.totalStar;
  }

  static getBloodScore(card: string): number {
    return Math.floor(classNamed("BloodWeaponData").getCardAllBloodWeaponScore(card));
  }

  /** The hired heroes for a lineup. Their ids are their places in the camp, which start at 1. */
  static getHeroList() {
    const { equalLevel: level } = this;
    return hired()
      .map(({ heroID }, index) => {
        const race = JsonTableMgr.getByKey(ConfigType.hero, heroID)?.race ?? 1;
        const grown = grownTo(heroID, level);
        return {
          heroID,
          id: index + 1,
          index: index + 1,
          level,
          lock: 0,
          star: starsOf(heroID),
          race,
          power: getMonsterPowerCount(heroID, grown.level, grown.star),
        };
      })
      .sort((a, b) => b.heroID - a.heroID);
  }

  static getRefreshHeroList() {
    const { refreshHero = [] }: Partial<HireInfo> = MyData.user.json.superBossHireInfo ?? {};
    return refreshHero.map((hero) => ({ heroID: Math.floor(Number(hero)), effScale: 0.8 }));
  }

  /** The number of stars in the stored lineup. */
  static getHeroStars(): number {
    const lineup = fights().loadFightPosIds(FightTypeEnum.SUPER_BOSS).slice(0, places);
    return lineup.reduce((sum, id) => sum + starsOf(hired()[Number(id) - 1]?.heroID ?? 0), 0);
  }

  /** The six cells for a lineup in the ranking. */
  static getRankHeroList(heroes: readonly number[] = []) {
    return Array.from({ length: places }, (_, index) => ({
      heroID: heroes[index] ?? 0,
      level: this.equalLevel,
    }));
  }

  // Rewards

  static getRewardList() {
    const rows = JsonTableMgr.getList(ConfigType.superBossStarReward) ?? [];
    return rows.filter(({ id }) => !progress().rewardMap?.[id]);
  }

  /** The stars needed for the next reward. If all rewards are taken, those for the last one. */
  static getNextTarget(): number {
    const goals = (JsonTableMgr.getList(ConfigType.superBossStarReward) ?? []).flatMap(({ id }) => id || []);
    return goals.find((id) => !progress().rewardMap?.[id]) ?? Math.max(0, ...goals);
  }

  static getStarDropList(drops: readonly number[] | null | undefined): ShowItem[] {
    return (drops ?? []).slice(0, 3).flatMap((drop) => ItemMgr.getItemDataListByDrop(drop));
  }

  /** The boss of a stage. Difficulties go from 1 to 3. */
  static getBossInfo(stage: number, difficulty: number) {
    const group = stageOf(stage)?.monster[difficulty - 1]?.at(-1);
    return group ? (fights().getMonsterBossInfo(group) ?? null) : null;
  }

  // Purchases

  /**
   * How many action points the next purchase gives, its price, and the price of the next reset of a stage. All depend
   * on how many there were before.
   */
  static getBuyPower = (bought: number) => stepOf(Enumcommon.ID_3107, bought);
  static getBuyPowerPrice = (bought: number) => stepOf(Enumcommon.ID_3108, bought);
  static getResetPrice = (resets: number) => stepOf(Enumcommon.ID_3110, resets);

  static getVipBuyPowerTimes(vip = MyData.user.vip): number {
    return allowance(Privilege.purchases, vip);
  }

  static getVipResetTimes(vip = MyData.user.vip): number {
    return allowance(Privilege.resets, vip);
  }

  static get maxPowerCountVipInfo(): Allowance {
    return (this.topPurchases ??= topAllowance(Privilege.purchases));
  }

  static get maxResetCountVipInfo(): Allowance {
    return (this.topResets ??= topAllowance(Privilege.resets));
  }

  static getNextVipBuyPowerTimes(vip = MyData.user.vip): number {
    return nextAllowance(Privilege.purchases, vip, this.maxPowerCountVipInfo);
  }

  static getNextVipResetTimes(vip = MyData.user.vip): number {
    return nextAllowance(Privilege.resets, vip, this.maxResetCountVipInfo);
  }

  static get userBoughtPower(): number {
    return progress().buyPower ?? 0;
  }

  static get userResetedTimes(): number {
    return this.getCopyInfo(this.copyId)?.resetCount ?? 0;
  }

  // Red dots

  static checkRed(): void {
    this.checkActionRed();
    this.checkRewardRed();
  }

  static checkActionRed(): void {
    const { actionPower = 0 } = progress();
    RedMgr.updateValue("V_SUPER_BOSS_COUNT", actionPower >= CommonConfig.getData(Enumcommon.ID_3104));
  }

  static checkRewardRed(): void {
    const isReached = Number(progress().totalStar ?? 0) >= this.getNextTarget();
    RedMgr.updateValue("V_SUPER_BOSS_REWARD", isReached && this.getRewardList().length > 0);
  }
}
register("SuperBossData", SuperBossData);
declare module "#declarations/classes.ts" {
  interface Classes {
    SuperBossData: typeof SuperBossData;
  }
}
