import { classIfLoaded } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { log } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { isInArena } from "../HeroRecords.ts";

/** A hero as the older list stores it. */
export interface OldHero {
  id: string;
  index: string;
  /** Its row in the table `hero`, and its camp. */
  heroID: number;
  race: number;
  level: number;
  starMax: number;
  battlePower: number;
  lock: number;
  /** 1 while the hero is in a fight. */
  battle: number;
  /** The hero that it stands for under a contract, 0 for none. */
  targetHeroID: number;
  // Its equipment; 0 for none
  arm: number;
  head: number;
  ring: number;
  clothes: number;
  /** Its blood weapons in the older form. */
  BLSystem?: { equipments?: readonly number[] };
}

type HeldHero = Omit<OldHero, "index">;

const rowOf = (hero: number) => JsonTableMgr.getByKey(ConfigType.hero, hero);

/**
 * The older list of heroes. The game uses `NewCardService` instead, and today's servers do not fill this list. It
 * remains for servers that still send heroes in this form, and for callers that use these names.
 */
export abstract class OlderHeroes extends BaseService {
  private readonly cards = new Map<string, OldHero>();

  // Updates from the server

  updateCards(heroes: readonly HeldHero[]): void {
    this.cards.clear();
    for (const hero of heroes) this.put(hero);
    EventMgr.dispatch(GameEvent.CARD_LIST_UPDATE);
  }

  updateCardItem(hero: HeldHero): void {
    const before = this.cards.get(hero.id);
    const now = this.put(hero);
    const upHero = classIfLoaded("HeroCultivateData")?.upHero;
    if (before && upHero?.id === hero.id) FairyGUI.open([WindowType.HeroLvUpView, { upHero, card: now }]);
    if (before) EventMgr.dispatch(GameEvent.CARD_REPLACE, [before, now]);
    EventMgr.dispatch(GameEvent.CARD_UPDATE, { id: hero.id, heroID: hero.heroID });
  }

  deleteCardItem(id: string): void {
    if (!this.cards.delete(id)) return;
    log(`删掉的英雄：${id}`);
    EventMgr.dispatch(GameEvent.CARD_UPDATE);
  }

  private put(hero: HeldHero): OldHero {
    const record = { ...hero, index: hero.id };
    this.cards.set(hero.id, record);
    return record;
  }

  // Heroes

  get cardList(): OldHero[] {
    return [...this.cards.values()];
  }

  getCards(): readonly OldHero[] {
    return this.cardList;
  }

  getCardsLength(): number {
    return this.cards.size;
  }

  getCardByID(id: string): OldHero | undefined {
    return this.cards.get(id);
  }

  getCardByIndex = this.getCardByID;

  getCardIndex(id: string): string | undefined {
    return this.cards.get(id)?.index;
  }

  getIdsByIndexs(indexes: readonly string[]): string[] {
    return indexes.filter((index) => this.cards.has(index));
  }

  isBagById(id: string): boolean {
    return this.cards.has(id);
  }

  getCardsByCamp(camp: number): OldHero[] {
    return this.cardList.filter(({ race }) => race === camp);
  }

  getCardsListByStar(star: number): OldHero[] {
    return this.cardList.filter(({ starMax }) => starMax >= star);
  }

  getMaxCardLevel(): number {
    return Math.max(0, ...this.cardList.map(({ level }) => level));
  }

  checkHeroInArena = isInArena;

  // Counts

  getHeroCountByHeroID(hero: number): number {
    return this.cardList.filter(({ heroID }) => heroID === hero).length;
  }

  cardIsActiveByHeroID(hero: number): boolean {
    return this.getHeroCountByHeroID(hero) > 0;
  }

  getIsCardByHeroId = this.cardIsActiveByHeroID;

  getHeroRaceCountById(camp: number): number {
    return this.getCardsByCamp(camp).length;
  }

  /** The number of heroes by their first star. */
  getHeroRaceStarCount(camp: number, star: number): number {
    return this.heroRaceStarCounts[camp]?.[star] ?? 0;
  }

  /** The heroes of each camp by star. */
  get heroRaceStarCounts(): Record<number, Record<number, number>> {
    return countsOf(this.cardList);
  }

  /** How many heroes are locked or fighting and therefore cannot be used as material. */
  getLockCountByHeroID(hero: number): number {
    return this.cardList.filter((card) => card.heroID === hero && isHeld(card)).length;
  }

  getLockCountByRaceStar(camp: number, star: number): number {
    return countsOf(this.cardList.filter(isHeld))[camp]?.[star] ?? 0;
  }

  /** Contains 1 for each hero at the highest level. */
  get maxLvHero(): Record<string, 1> {
    const highest = JsonTableMgr.getList(ConfigType.heroConfig)?.[0]?.maxLv ?? Infinity;
    return Object.fromEntries(this.cardList.filter(({ level }) => level >= highest).map(({ id }) => [id, 1]));
  }

  // Equipment

  /** The suit of a piece of equipment, 0 for none. */
  getEquipSuit(equipment: number): number {
    return JsonTableMgr.getByKey(ConfigType.equipment, equipment)?.set ?? 0;
  }

  /** How many pieces of a suit a hero wears. */
  getCardSuitCountByHeroId(id: string, suit: number): number {
    const hero = this.cards.get(id);
    const worn = hero ? [hero.arm, hero.head, hero.ring, hero.clothes] : [];
    return worn.filter((piece) => this.getEquipSuit(piece) === suit).length;
  }
}

const isHeld = ({ lock, battle }: OldHero) => Boolean(lock || battle);

function countsOf(heroes: readonly OldHero[]): Record<number, Record<number, number>> {
  const counts: Record<number, Record<number, number>> = {};
  for (const { heroID } of heroes) {
    const row = rowOf(heroID);
    if (!row) continue;
    const stars = (counts[row.race] ??= {});
    stars[row.star] = (stars[row.star] ?? 0) + 1;
  }
  return counts;
}
