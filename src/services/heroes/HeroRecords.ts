import type { NewCardData } from "#declarations/NewCardData.ts";
import { ClientSettingType } from "#declarations/player.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { getConfigByDefId, getStarConfigByStarId } from "./heroTables.ts";

const arena = 1000;

/** The player's heroes: the server's records, and the records that screens use. */
export abstract class HeroRecords extends BaseService {
  /** The server's records by the hero's id. The network layer adds and removes them. */
  readonly cardServerDatas = new Map<string, CardInfo>();
  /** The records for screens by the same ids, in the order in which the heroes came. */
  readonly cards = new Map<string, NewCardData>();

  getCards(): NewCardData[] {
    return [...this.cards.values()];
  }

  getCardServerData(): CardInfo[] {
    return [...this.cardServerDatas.values()];
  }

  /** The heroes that can fight. */
  getNormalCards(): NewCardData[] {
    return this.getCards().filter(({ type }) => type);
  }

  /** The cards that are no heroes. */
  getSpecialCards(): NewCardData[] {
    return this.getCards().filter(({ type }) => !type);
  }

  getCardsLength(): number {
    return this.getNormalCards().length;
  }

  getCardDataById(id: string): NewCardData | undefined {
    return this.cards.get(id);
  }

  getCardServerDataById(id: string): CardInfo | undefined {
    return this.cardServerDatas.get(id);
  }

  isBagById(id: string): boolean {
    return this.cardServerDatas.has(id);
  }

  getCardByDefId(hero: number): NewCardData | undefined {
    return this.getCards().find(({ defId }) => defId === hero);
  }

  cardIsActiveByHeroID(hero: number): boolean {
    return this.getCardByDefId(hero) !== undefined;
  }

  getMaxCardLevel(): number {
    return Math.max(0, ...this.getCards().map(({ level }) => level));
  }

  // Material

  /** Heroes of a kind and star that can be used as material. */
  getComposeCardIdByDefId(hero: number, star: number, count: number, excluded: readonly string[]): string[] {
    const ids = this.idsWhere((card) => card.defId === hero && card.star === star);
    return pick(ids, count, excluded);
  }

  /** The same by camp. 0 means any camp. A card that is no hero fits all camps. */
  getComposeCardIdByCampAndStar(
    camp: number,
    star: number,
    count: number,
    excluded: readonly string[],
  ): string[] {
    const ids = this.idsWhere((card) => card.star === star && isOfCamp(card, camp));
    return pick(ids, count, excluded);
  }

  /** The same two functions for heroes that fight, based on the server's records. */
  getCardServerIdByDefId(hero: number, star: number, count: number, excluded: readonly string[]): string[] {
    const ids = this.fightersWhere(star, ({ DefId }) => DefId === hero);
    return pick(ids, count, excluded);
  }

  getCardServerIdByCamp(camp: number, star: number, count: number, excluded: readonly string[]): string[] {
    const ids = this.fightersWhere(star, ({ DefId }) => isOfCamp(getConfigByDefId(DefId), camp));
    return pick(ids, count, excluded);
  }

  private idsWhere(fits: (card: NewCardData) => boolean): string[] {
    return this.getCards()
      .filter(fits)
      .map(({ id }) => id);
  }

  private fightersWhere(star: number, fits: (hero: CardInfo) => boolean): string[] {
    return this.getCardServerData()
      .filter((hero) => hero.IsFight && getStarConfigByStarId(hero.StarDefId)?.star === star && fits(hero))
      .map(({ Id }) => Id);
  }

  // Lineups

  checkCardHasSetFightByServerId(id: string): boolean {
    return Boolean(this.cardServerDatas.get(id)?.IsFight);
  }

  checkHeroInArena = isInArena;
}

/** The ids in the player's saved lineup, with "0" for empty places. */
export const lineupOf = (fightType: number): string[] =>
  (MyData.getSetting(`${ClientSettingType.FIGHT_LINEUP}_${fightType}`) ?? "").split(",");

export const isInArena = (id: string): boolean => lineupOf(arena).includes(id);

const isOfCamp = (card: { type: number; camp: number } | undefined, camp: number) =>
  !camp || !card?.type || card.camp === camp;

const pick = (ids: readonly string[], count: number, excluded: readonly string[]) =>
  ids.filter((id) => !excluded.includes(id)).slice(0, count);
