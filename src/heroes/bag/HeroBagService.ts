import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ItemUseType } from "#declarations/items.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { code } from "#schema/HP_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagData } from "#services/items/BagData.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig, getPieceConfig } from "#services/items/itemTables.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import * as ak from "#shell/ak.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import type { EventName } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed, services } from "#shell/start/services.ts";
import { log } from "#shell/util/log.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { HeroCultivateData } from "../rules/HeroCultivateData.ts";

/** An entry of the handbook. Lists show it beside owned heroes, but it has no hero id. */
export type BookEntry = {
  colId: number;
  id: "";
  defId: number;
  camp: number;
  star: number;
  level: number;
};

/** The special training of a hero. */
interface Soul {
  card_id: number | string;
  grade: number;
}

const allCamps = 0;
const camps = [1, 2, 3, 4, 5, 6];

/**
 * The player's heroes as a collection: their lists and order, the handbook, the room for them, and the red dots of the
 * hero button.
 */
export class HeroBagService extends BaseService {
  static get inst(): HeroBagService {
    return services.get(this);
  }

  /** Whether the list of heroes shows small cells. */
  isSmall = false;

  private readonly souls = new Map<number | string, Soul>();

  override onInit(): void {
    const listen = (event: EventName, handler: () => void) =>
      ak.EventMgr.addEventListener(event, handler, this);
    listen(GameEvent.HERO_SKIN_NEW, this.checkHeroBagToSKinRed);
    listen(GameEvent.HERO_SKIN_INFO, this.checkHeroBagToHeroRed);
    listen(GameEvent.heroRedUpdate, this.checkHeroBagToHeroRed);
    listen(code.CARD_AWARAD_S, this.checkHeroIconRed);
  }

  // Lists

  /** Returns the owned heroes (or the entries of the handbook) of one camp. Camp 0 means all. */
  GetHeroGroupInfoByIndex(camp: number, book: 0): NewCardData[];
  GetHeroGroupInfoByIndex(camp: number, book: 1): BookEntry[];
  GetHeroGroupInfoByIndex(camp: number, book: number): (NewCardData | BookEntry)[] {
    if (camp !== allCamps && !camps.includes(camp)) return [];
    if (book) return this.getBookByType(camp);
    const fits = ({ defId }: NewCardData) => camp === allCamps || this.GetRaceById(defId) === camp;
    return NewCardService.instance.getCards().filter(fits).sort(this.GroupSort1);
  }

  getBookByType(race = allCamps): BookEntry[] {
    const service = NewCardService.instance;
    return (ak.JsonTableMgr.getList(ConfigType.cardCollection) ?? [])
      .filter((row) => service.getConfigByDefId(row.cardId)?.isShow !== 0 && (!race || row.race === race))
      .map((row): BookEntry => {
        const star = service.getStarConfigByStarId(row.starId);
        const level = Math.max(star?.maxLv ?? 0, service.getStepsConfigByStepId(row.stepId)?.maxLv ?? 0);
        return { colId: row.id, id: "", defId: row.cardId, camp: row.race, star: star?.star ?? 0, level };
      })
      .sort(this.GroupSort2);
  }

  /**
   * The order of heroes wherever the player chooses one: first those in the lineup of the main story, then the
   * strongest.
   */
  GroupSort1 = (a: NewCardData, b: NewCardData): number => {
    const [first, second] = [a, b].map(({ defId }) => NewCardService.instance.getConfigByDefId(defId));
    if (!first || !second) return 0;
    const isMain = ({ id }: NewCardData) => Number(HeroCultivateData.hasInMainStory(id));
    const level = (hero: NewCardData) => hero.resonancelevel || hero.level;
    return (
      isMain(b) - isMain(a) ||
      level(b) - level(a) ||
      b.star - a.star ||
      first.camp - second.camp ||
      b.defId - a.defId
    );
  };

  /** Entries whose reward can be taken come first. */
  GroupSort2 = (a: BookEntry, b: BookEntry): number => {
    const waits = ({ colId }: BookEntry) => Number(this.checkHeroIconRewardByHeroID(colId));
    return waits(b) - waits(a) || b.colId - a.colId;
  };

  // Room

  GetGridNum(): number {
    return MyData.user.cardMaxCount;
  }

  /** Whether there is no room for this many more heroes. `tells` shows the player a message. */
  heroBagIsFull(extra = 0, tells = false): boolean {
    const isFull = NewCardService.instance.getCardsLength() + extra > this.GetGridNum();
    if (isFull && tells) TipsViewSystem.show(lang(440));
    return isFull;
  }

  /** Like `heroBagIsFull`, but also opens the dialog with the ways to get more room. */
  heroBagIsFullAndView(extra = 0): boolean {
    const isFull = this.heroBagIsFull(extra);
    if (isFull) ak.FairyGUI.open([WindowType.HeroBagCountView]);
    return isFull;
  }

  // Look-ups

  GetRaceById(hero: number): number | undefined {
    return NewCardService.instance.getConfigByDefId(hero)?.camp;
  }

  GetRaceById2(piece: number): number | undefined {
    return getPieceConfig(piece)?.race;
  }

  GetStarById2(piece: number): number | undefined {
    return getPieceConfig(piece)?.star;
  }

  /** No longer used: heroes and pieces have separate look-ups. */
  GetStarById(_id: number): void {
    log("此方法读表，已不适用");
  }

  GetNameById(hero: number): string | undefined {
    return ak.JsonTableMgr.getByKey(ConfigType.hero, hero)?.name;
  }

  /** Whether the player has ever owned this hero. */
  isInHeroGroup(hero: number): boolean {
    return Object.keys(MyData.user.json.cardIDMap?.getcardIDMap ?? {}).some((id) => Number(id) === hero);
  }

  updateSoulList(souls: readonly Soul[]): void {
    for (const soul of souls) this.upSoulInfo(soul);
  }

  upSoulInfo(soul: Soul): void {
    this.souls.set(soul.card_id, soul);
  }

  getTrainCount(grade: number): number {
    return [...this.souls.values()].filter((soul) => soul.grade >= grade).length;
  }

  // Red dots

  checkHeroBag(): void {
    this.checkHeroBagToHeroRed();
    this.checkHeroBagToSKinRed();
    this.checkHeroBagPieceRed();
    this.checkHeroIconRed();
  }

  checkHeroBagToHeroRed(): void {
    const heroes = NewCardService.instance.getCards();
    RedMgr.updateValue(
      "V_HERO_BAG",
      heroes.some(({ id }) => this.checkHeroRedById(id)),
    );
  }

  checkHeroBagToSKinRed(): void {
    RedMgr.updateValue("V_HERO_SKIN", !!serviceNamed("HeroSkinService").heroSkinIsNew.isNew);
  }

  checkHeroBagPieceRed(): void {
    const pieces = BagService.instance.getPiece(ItemUseType.CARD_COMPOUND);
    const isEnough = ({ itemID, count }: { itemID: number; count: number }) =>
      count >= BagData.inst().GetPieceMaxNum(itemID);
    RedMgr.updateValue("V_HERO_PIECE", pieces.some(isEnough));
  }

  updateItemRedByUseType(item: number): void {
    if (getItemConfig(item)?.usetype === ItemUseType.CARD_COMPOUND) this.checkHeroBagPieceRed();
  }

  checkHeroIconRed(): void {
    const { cardIds = [], getAwardIds = [] } = NewCardService.instance.cardsAwardInfo ?? {};
    const ordered = (ids: readonly number[]) => ids.toSorted((one, other) => one - other).join();
    RedMgr.updateValue("V_HERO_HERO_ICON", ordered(cardIds) !== ordered(getAwardIds));
  }

  /** Whether the hero gets a red dot. Outside the main story's lineup, only a bond that can be activated counts. */
  checkHeroRedById(id: string): boolean {
    const hero = NewCardService.instance.getCardDataById(id);
    // Cards without a type are not heroes and can't be raised.
    if (!hero?.type) return false;
    if (serviceNamed("HeroYokeService").heroYokeIsLightByCard(hero.defId)) return true;
    if (!HeroCultivateData.hasInMainStory(id)) return false;
    return (
      HeroCultivateData.heroCultivateRed(id) ||
      HeroCultivateData.heroEquipRed(id) ||
      (hero.star >= 4 && HeroCultivateData.heroStarUpRed(id)) ||
      HeroCultivateData.heroTrainRed(id)
    );
  }

  checkHeroIconRewardByHeroID(entry: number): boolean {
    const { cardsAwardIds, cardsGetAwardIds } = NewCardService.instance;
    return entry in cardsAwardIds && !(entry in cardsGetAwardIds);
  }

  /** The camps in which a reward of the handbook can be taken; their value is 1. */
  checkColHeroIconRed(): Record<number, number> {
    const rows = ak.JsonTableMgr.getList(ConfigType.cardCollection) ?? [];
    const waiting = new Set(
      rows.filter(({ id }) => this.checkHeroIconRewardByHeroID(id)).map(({ race }) => race),
    );
    return Object.fromEntries(camps.map((camp) => [camp, Number(waiting.has(camp))]));
  }
}

register("HeroBagService", HeroBagService);
declare module "#declarations/classes.ts" {
  interface Classes {
    HeroBagService: typeof HeroBagService;
  }
}
