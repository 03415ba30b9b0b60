import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ClientSettingType } from "#declarations/player.ts";
import type { ItemInfo } from "#schema/Item_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { isInTutorial } from "#home/navigation/tutorial.ts";
import { allSouls, canRaise, ownSouls, rowAt, soulNumbered } from "./souls.ts";
import { checkBossRed } from "./supplies.ts";

/** Who holds a soul's seat. */
export interface SoulPkInfo {
  nSoulID: number;
  nPlayerID: number;
  strNickname: string;
  nCreateTime: number;
  nBattleEffect: number;
  /** The heroes by their places in the lineup, with the row of `cardStar` that each has reached. */
  jsonRole: { heroID?: number; level?: number; star?: number }[];
}

const qualities = [6, 5, 4, 3, 2];
const noticeLevel = 10;
const weaponPlace = 6;
const soulCard = 212;

/** The seats of the army souls with their holders, and what the player's own souls are worth. */
export class ArmyData {
  static armyPlayerInfo = new Map<number, SoulPkInfo>();
  /** The seat that the player had when he last challenged somebody, and whom he challenged. */
  static preSoulId = 0;
  static challengeId = 0;
  private static heldNotice = "";
  private static readonly raisable = new Map<number, boolean>();

  // Holders

  static openArmySoul(isOpening = true): void {
    serviceNamed("ArmyServices").getSoulInfo(() => isOpening && FairyGUI.open("ArmyView"));
  }

  /** Some records replace those of the seat that was left and of the one that was taken; all others stay. */
  static parseArmyPlayerData(
    records: readonly SoulPkInfo[] = [],
    isMerged = false,
    previous = 0,
    current = 0,
  ): void {
    if (!isMerged) this.armyPlayerInfo.clear();
    else for (const code of [previous, current]) this.armyPlayerInfo.delete(code);
    for (const record of records) this.armyPlayerInfo.set(record.nSoulID, record);
    EventMgr.dispatch(GameEvent.ARMY_SOUL_PLAYER_LIST_UP);
  }

  static getSoulData(code: number): SoulPkInfo | undefined {
    return this.armyPlayerInfo.get(code);
  }

  static getSoulHeroList(lineup: SoulPkInfo["jsonRole"] | undefined): SoulPkInfo["jsonRole"] {
    return (lineup ?? []).filter(({ heroID }) => heroID);
  }

  /** The player's own lineup for these fights, without its weapon. */
  static getSoulDefaultList() {
    const stored: string =
      MyData.getSetting(`${ClientSettingType.FIGHT_LINEUP}_${FightTypeEnum.ARMY_SOUL_PK}`) ?? "";
    const ids = stored.split(",").filter((id, place) => Number(id) > 0 && place !== weaponPlace);
    return ids.flatMap((id) => NewCardService.instance.getCardDataById(id) ?? []);
  }

  // Levels

  static getSoulLvByType(quality: number): number {
    return Object.entries(ownSouls().souls)
      .filter(([code]) => soulNumbered(Number(code))?.quality === quality)
      .reduce((sum, [, level]) => sum + (Number(level) || 0), 0);
  }

  private static rowsOf(souls: Record<number, number>) {
    return Object.entries(souls).flatMap(([code, level]) => {
      const soul = soulNumbered(Number(code));
      const row = soul && rowAt(soul, level);
      return row ? [row] : [];
    });
  }

  static getSoulPower(): number {
    return this.rowsOf(ownSouls().souls).reduce((sum, { grade }) => sum + grade, 0);
  }

  /** Attack under 1, life under 2. */
  static getSoulAtts(souls = ownSouls().souls): { 1: number; 2: number } {
    const sums = { 1: 0, 2: 0 };
    for (const { attr } of this.rowsOf(souls)) {
      sums[1] += attr[1]!;
      sums[2] += attr[2]!;
    }
    return sums;
  }

  // Rewards for the first time on a seat

  /** Those that wait stand first, then those not earned yet, at last those that were taken. */
  static getRewardList(): { code: number; reward_state: number }[] {
    const { soulsReward } = ownSouls();
    const stateOf = (entry: number | undefined) => (entry === undefined ? 1 : entry === 1 ? 2 : 0);
    return allSouls()
      .map(({ code }) => ({ code, reward_state: stateOf(soulsReward[code]) }))
      .sort((a, b) => b.reward_state - a.reward_state || b.code - a.code);
  }

  // What waits for the player

  static getRedTips(code: number): boolean {
    return this.raisable.get(code) ?? false;
  }

  static checkRed(): void {
    this.updateDailyRedot();
    for (const soul of allSouls()) this.raisable.set(soul.code, canRaise(soul));
    for (const quality of qualities) {
      const waits = allSouls().some((soul) => soul.quality === quality && this.getRedTips(soul.code));
      RedMgr.updateValue(`V_ARMY_SOUL_LV_${quality}`, waits);
    }
  }

  static checkRewardRed(): void {
    RedMgr.updateValue("V_ARMY_SOUL_REWARD", Object.values(ownSouls().soulsReward).includes(1));
  }

  static updateDailyRedot(): void {
    checkBossRed();
  }

  /** The cards of souls, the highest first. */
  static getArmyBagList(): ItemInfo[] {
    return BagService.instance
      .getItems()
      .filter(({ itemID }) => Number(JsonTableMgr.getByKey(ConfigType.item, itemID)?.useway) === soulCard)
      .sort((a, b) => b.itemID - a.itemID);
  }

  // News

  /** Somebody has taken a seat. News that come during a fight wait for its end; the latest one counts. */
  static showUpdate(text: string): void {
    if (!RedData.hasStart || MyData.user.level < noticeLevel || isInTutorial()) return;
    if (FairyGUI.isOpenUI("FightView")) this.heldNotice = text;
    else FairyGUI.open(["ArmyNoticeView", text]);
  }

  static showArmyNotice(): void {
    const text = this.heldNotice;
    this.heldNotice = "";
    if (text) this.showUpdate(text);
  }
}
register("ArmyData", ArmyData);
declare module "#declarations/classes.ts" {
  interface Classes {
    ArmyData: typeof ArmyData;
  }
}
