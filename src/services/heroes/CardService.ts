import { findClass, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import * as ak from "#shell/ak.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

/** For some days a hero stands for another one. */
interface HeroContract {
  sourceCardID: string;
  targetHeroID: number;
}

/** A hero in the form of the older list. */
interface OldHero {
  id: string;
  index: string;
  heroID: number;
  race: number;
  level: number;
  starMax: number;
  targetHeroID: number;
}

/**
 * The hero contracts, and the older list of heroes. Heroes are kept by `NewCardService`; nothing enters this list any
 * more, and the screens that ask it find it empty.
 */
export class CardService extends BaseService {
  static get instance(): CardService {
    return services.get(this);
  }

  private readonly cardList: readonly OldHero[] = [];
  /** Heroes that have reached the highest level, and the heroes of each camp by star. */
  readonly maxLvHero: Readonly<Record<string, number>> = {};
  readonly heroRaceStarCounts: Readonly<Record<number, Record<number, number>>> = {};

  /** 1 for every hero under contract. */
  heroConstractByIDMap: ReadonlyMap<string, 1> = new Map();

  override onInit(): void {
    const { EventMgr } = ak;
    EventMgr.addEventListener(GameEvent.CARD_UPDATE, this.on_UpdateCardData, this);
    EventMgr.addEventListener(GameEvent.HERO_CONSTRACT_INFO_UPDATE, this.updateHeroConstractMap, this);
    EventMgr.addEventListener(GameEvent.LOGINED, this.updateHeroConstractMap, this);
  }

  getCards(): readonly OldHero[] {
    return this.cardList;
  }

  getCardByID(id: string): OldHero | undefined {
    return this.cardList.find((card) => card.id === id);
  }

  getCardByIndex(id: string): OldHero | undefined {
    return this.getCardByID(id);
  }

  getCardsListByStar(star: number): OldHero[] {
    return this.cardList.filter(({ starMax }) => starMax >= star);
  }

  getHeroCountByHeroID(hero: number): number {
    return this.cardList.filter(({ heroID }) => heroID === hero).length;
  }

  cardIsActiveByHeroID(hero: number): boolean {
    return this.getHeroCountByHeroID(hero) > 0;
  }

  getCardConfig(hero: number) {
    return ak.JsonTableMgr.getByKey(ConfigType.hero, hero);
  }

  updateHeroConstractMap(): void {
    this.heroConstractByIDMap = new Map(contracts().map(({ sourceCardID }) => [sourceCardID, 1]));
  }

  /** The hero for whom a hero under contract stands, else 0. */
  getHeroConstractInfo(card: string, hero: number): number {
    if (!hero || !this.heroConstractByIDMap.has(card)) return 0;
    return contracts().find(({ sourceCardID }) => String(sourceCardID) === card)?.targetHeroID ?? 0;
  }

  /** Many heroes change at once; the advised lineups are looked at once for all of them. */
  private on_UpdateCardData({ params }: ak.Event): void {
    const timers = TimerManager.ins();
    if (params && !timers.isExists(checkAdvice, this)) timers.doTimer(200, 1, checkAdvice, this);
  }
}

function contracts(): HeroContract[] {
  return Object.values(MyData.user?.json?.heroContract?.contractMap ?? {});
}

function checkAdvice(): void {
  (findClass("BeStrongData") as unknown as { checkRed(): void } | undefined)?.checkRed();
}

register("CardService", CardService);
declare module "#declarations/classes.ts" {
  interface Classes {
    CardService: typeof CardService;
  }
}
