import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { EquipType, ItemUseType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { HoldData, NewCardData } from "#declarations/NewCardData.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagService } from "#services/items/BagService.ts";
import { getEquipConfig, getItemConfig } from "#services/items/itemTables.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import * as ak from "#shell/ak.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { groupsOf, heroStarGetComposeData, heroStarParseCompose } from "./materialTexts.ts";
import { medalLevel, medalStar } from "./medalPlaces.ts";
import { awaitsExchange } from "./spareHeroes.ts";
import { fillGroups, heroStarUpGetHeroItems } from "./starMaterials.ts";

/** The four kinds of a hero's equipment, with their numbers in the tables. */
const parts = [
  [EquipType.weapons, "weapons"],
  [EquipType.shoes, "shoes"],
  [EquipType.clothes, "clothes"],
  [EquipType.head, "head"],
] as const;

const baseAttributes = [201, 202, 203, 204];

const mainStory = `${ClientSettingType.FIGHT_LINEUP}_${FightTypeEnum.HOOK_BATTLE}`;

const heroOf = (id: string) => NewCardService.instance.getCardDataById(id);
const canPay = ({ itemID, count }: ShowItem) => BagService.instance.checkEnough(itemID, count);

/** Decides which red dots a hero gets because it can be raised, and computes the values of its next form. */
export class HeroCultivateData {
  /** The hero before its composition. The result window compares it with the new one. */
  static upHero: NewCardData | null = null;
  private static highest = 0;

  /** The highest level that any hero can reach. */
  static get maxLv(): number {
    this.highest ||= ak.JsonTableMgr.getList(ConfigType.heroConfig)?.[0]?.maxLv ?? 0;
    return this.highest;
  }

  // Heroes that the player need not own

  static calcPowerToView(hero: number, step: number, star: number, level: number): number {
    return NewCardService.instance.getCardPowerCountToView(hero, step, star, level);
  }

  /** Returns attack, life, defence, speed, and the level itself. */
  static caclAttrs(hero: number, step: number, star: number, level: number): number[] {
    const service = NewCardService.instance;
    const values = baseAttributes.map((attribute) =>
      service.getCardBaseAttrToView(hero, step, star, level, attribute),
    );
    return [...values, level];
  }

  // Equipment

  /** Lets the player choose a piece of equipment of this kind from the bag. */
  static showEquipSelectView(part: EquipType): void {
    const isOrnament = part === EquipType.looking;
    const fits = (id: number) => {
      const use = getItemConfig(id)?.usetype;
      if (isOrnament) return use === ItemUseType.CARRIER;
      return use === ItemUseType.EQUIP && getEquipConfig(id)?.type === part;
    };
    const itemIdList = BagService.instance
      .getItems()
      .map(({ itemID }) => itemID)
      .filter(fits);
    ak.FairyGUI.open([WindowType.HeroEquipSelectView, { itemIdList, type: isOrnament ? 2 : 1 }]);
  }

  static heroHasEquip(id: string): boolean {
    const hero = heroOf(id);
    return !!hero && parts.some(([, field]) => hero[field] > 0);
  }

  static heroHasBetterEquip(id: string): boolean {
    const hero = heroOf(id);
    return !!hero && parts.some(([part, field]) => BagService.instance.getPowerTips(part, hero[field]));
  }

  static heroEquipRed(id: string, writes = false): boolean {
    const isRed = (heroOf(id)?.level ?? 0) > 1 && this.heroHasBetterEquip(id);
    if (writes) {
      RedMgr.updateValue("V_HERO_EQUIP_ITEM", isRed);
      if (isRed && RedMgr.getTips("V_HERO_EQUIP")) this.checkEquipRed();
    }
    return isRed;
  }

  static checkEquipRed(): void {
    const isRed = NewCardService.instance.getCards().some(({ id }) => HeroCultivateData.heroEquipRed(id));
    ak.EventMgr.dispatch(GameEvent.heroRedUpdate);
    RedMgr.updateValue("V_HERO_EQUIP", isRed);
  }

  // Levels and steps

  /** Whether the player can pay for the next level, or for the next step if the hero has reached the highest level. */
  static heroCultivateRed(id: string): boolean {
    const service = NewCardService.instance;
    const { LvDefId, StarDefId, StepsDefId } = service.getCardServerDataById(id)!;
    const level = service.getLevelConfigByLvId(LvDefId)!;
    const star = service.getStarConfigByStarId(StarDefId)!;
    const step = service.getStepsConfigByStepId(StepsDefId)!;
    const next = service.getStepsConfigByStepId(step.nextId);
    if (next && next.needStarNum > star.star) return false;
    const cap = next ? step.maxLv : star.maxLv;
    if (level.lv < cap) return canPayBoth(levelPrice(level.cost));
    return !!next && canPayBoth(ItemMgr.getItemDataListByDropStr(step.cost));
  }

  // Stars

  static heroStarGetComposeData = heroStarGetComposeData;
  static heroStarParseCompose = heroStarParseCompose;
  static heroStarUpGetHeroItems = heroStarUpGetHeroItems;

  static heroStarUpRed(id: string): boolean {
    const service = NewCardService.instance;
    const star = service.getStarConfigByStarId(service.getCardServerDataById(id)!.StarDefId);
    const next = service.getStarConfigByStarId(star?.nextId ?? 0);
    if (!next || next.needPlayerLv > MyData.user.level || awaitsExchange(id)) return false;
    return ItemMgr.getItemDataListByDropStr(next.itemCost).every(canPay) && fillGroups(groupsOf(next), id);
  }

  static checkStarUpRed(id: string): void {
    RedMgr.updateValue("V_HERO_STAR", this.heroStarUpRed(id));
  }

  // Training

  static checkTrainRed(id: string): void {
    const hero = heroOf(id);
    for (const [type, hold] of Object.entries(hero?.holdDatas ?? {})) {
      RedMgr.updateValue(`V_HERO_TRAIN_${type}`, !!canTrain(hero!, hold));
    }
  }

  /** Only the first training that is not finished counts. */
  static heroTrainRed(id: string): boolean {
    const hero = heroOf(id);
    const answers = Object.values(hero?.holdDatas ?? {}).map((hold) => canTrain(hero!, hold));
    return answers.find((answer) => answer !== undefined) ?? false;
  }

  // Medals and blood weapons

  static checkMedalRed(id: string): void {
    const hero = heroOf(id);
    const hasPlace =
      !!hero && ((hero.level >= medalLevel && !hero.rune1) || (hero.star >= medalStar && !hero.rune2));
    const medals = hasPlace ? serviceNamed("NewMedalService").getMedalsByPart(0) : undefined;
    RedMgr.updateValue("V_HERO_MEDAL", !!medals?.length);
  }

  static checkBloodRed(id: string): void {
    const hero = heroOf(id);
    const service = serviceNamed("BloodWeaponService");
    const isOpen =
      !!hero &&
      MyData.user.level >= service.getUnLockPlayerLevel() &&
      hero.star >= service.getUnLoackCardStarLevel();
    const worn = new Set(hero?.bloodEquips?.filter((equip) => equip.id !== "0").map(({ part }) => part));
    const isRed =
      isOpen && [1, 2, 3, 4].some((part) => !worn.has(part) && service.getEquipByUnDress(part).length > 0);
    RedMgr.updateValue("V_HERO_BLOOD", isRed);
  }

  /** Whether the hero is in the lineup of the main story. */
  static hasInMainStory(id: string | null | undefined): boolean {
    const lineup: string = MyData.getSetting(mainStory) ?? "";
    // Cached, because sorting hundreds of heroes calls this for each comparison.
    if (lineup !== this.mainLineup.text) this.mainLineup = { text: lineup, ids: new Set(lineup.split(",")) };
    return !!id && this.mainLineup.ids.has(id);
  }
  private static mainLineup = { text: "", ids: new Set<string>() };
}

/** The price of a level: the sum of the common currency, then that of the experience. */
function levelPrice(cost: string): ShowItem[] {
  const items = ItemMgr.getItemDataListByDropStr(cost);
  return [MoneyType.GOLD, MoneyType.CARD_EXP].map((itemID) => {
    const count = items.reduce((sum, item) => sum + (item.itemID === itemID ? item.count : 0), 0);
    return { type: 0, itemID, count };
  });
}

const canPayBoth = ([first, second]: readonly ShowItem[]) =>
  [first, second].every((item) => !!item && item.count > 0 && canPay(item));

/** Whether a training can reach its next node. Undefined if there is no next node. */
function canTrain(hero: NewCardData, { holdId }: HoldData): boolean | undefined {
  const node = ak.JsonTableMgr.getByKey(ConfigType.cardHold, holdId ?? 0);
  if (!node?.nextId) return undefined;
  if (Math.max(hero.level, hero.resonancelevel) < node.limitLv) return false;
  const next = ak.JsonTableMgr.getByKey(ConfigType.cardHold, node.nextId);
  return ItemMgr.getItemDataListByDropStr(next?.cost).every(canPay);
}

register("HeroCultivateData", HeroCultivateData);
declare module "#declarations/classes.ts" {
  interface Classes {
    HeroCultivateData: typeof HeroCultivateData;
  }
}
