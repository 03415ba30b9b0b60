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
import { ifStillHere } from "#shell/windows/ifStillHere.ts";
import { isInTutorial } from "#home/navigation/tutorial.ts";
import { allSouls, canRaise, ownSouls, rowAt, soulNumbered } from "./souls.ts";
import { checkBossRed } from "./supplies.ts";

/** The holder of a soul's seat. */
export interface SoulPkInfo {
  nSoulID: number;
  nPlayerID: number;
  strNickname: string;
  nCreateTime: number;
  nBattleEffect: number;
  /** The heroes by their places in the lineup. `star` is an id of `cardStar`. */
  jsonRole: { heroID?: number; level?: number; star?: number }[];
}

const qualities = [6, 5, 4, 3, 2];
const noticeLevel = 10;
const weaponPlace = 6;
const soulCard = 212;

/** The seats of the army souls with their holders, and the bonuses of the player's own souls. */
export class ArmyData {
  static armyPlayerInfo = new Map<number, SoulPkInfo>();
  /** The player's seat at the time of the last challenge, and the id of the challenged holder. */
  static preSoulId = 0;
  static challengeId = 0;
  private static heldNotice = "";
  private static readonly raisable = new Map<number, boolean>();

  // Holders

  static openArmySoul(isOpening = true): void {
    serviceNamed("ArmyServices").getSoulInfo(ifStillHere(() => isOpening && FairyGUI.open("ArmyView")));
  }

  /** Stores data about seats. With `isMerged`, only the data of the seats `previous` and `current` is replaced. */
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

  /** The heroes in the player's lineup for these fights, without the weapon. */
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

  /** The total bonuses of the souls. Key 1 is attack, key 2 is life. */
  static getSoulAtts(souls = ownSouls().souls): { 1: number; 2: number } {
    const sums = { 1: 0, 2: 0 };
    for (const { attr } of this.rowsOf(souls)) {
      sums[1] += attr[1]!;
      sums[2] += attr[2]!;
    }
    return sums;
  }

  // Rewards for holding a seat for the first time

  /** Rewards that can be taken come first, then those that were not reached, then the taken ones. */
  static getRewardList(): { code: number; reward_state: number }[] {
    const { soulsReward } = ownSouls();
    const stateOf = (entry: number | undefined) => (entry === undefined ? 1 : entry === 1 ? 2 : 0);
    return allSouls()
      .map(({ code }) => ({ code, reward_state: stateOf(soulsReward[code]) }))
      .sort((a, b) => b.reward_state - a.reward_state || b.code - a.code);
  }

  // Red dots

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

  /** The cards of souls in the bag, starting with the highest quality. */
  static getArmyBagList(): ItemInfo[] {
    return BagService.instance
      .getItems()
      .filter(({ itemID }) => Number(JsonTableMgr.getByKey(ConfigType.item, itemID)?.useway) === soulCard)
      .sort((a, b) => b.itemID - a.itemID);
  }

  // Announcements

  /**
   * Announces that a player has taken a seat. During a fight, only the latest announcement is kept and shown
   * afterwards.
   */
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
