import { classIfLoaded, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import * as ak from "#shell/ak.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { OlderHeroes } from "./older/OlderHeroes.ts";

/** Lets one hero stand for another one for some days. */
interface HeroContract {
  sourceCardID: string;
  targetHeroID: number;
}

/** The contracts of heroes, and the older list of heroes. The present heroes are in `NewCardService`. */
export class CardService extends OlderHeroes {
  static get instance(): CardService {
    return services.get(this);
  }

  /** Contains 1 for each hero under contract. */
  heroConstractByIDMap: ReadonlyMap<string, 1> = new Map();

  override onInit(): void {
    const { EventMgr } = ak;
    EventMgr.addEventListener(GameEvent.CARD_UPDATE, this.on_UpdateCardData, this);
    EventMgr.addEventListener(GameEvent.HERO_CONSTRACT_INFO_UPDATE, this.updateHeroConstractMap, this);
    EventMgr.addEventListener(GameEvent.LOGINED, this.updateHeroConstractMap, this);
  }

  getCardConfig(hero: number) {
    return ak.JsonTableMgr.getByKey(ConfigType.hero, hero);
  }

  updateHeroConstractMap(): void {
    const targets = new Map(
      contracts().map(({ sourceCardID, targetHeroID }) => [sourceCardID, targetHeroID]),
    );
    this.heroConstractByIDMap = new Map([...targets.keys()].map((id) => [id, 1]));
    for (const hero of this.getCards()) hero.targetHeroID = targets.get(hero.id) ?? 0;
  }

  /** The hero that a hero under contract stands for, otherwise 0. */
  getHeroConstractInfo(card: string, hero: number): number {
    if (!hero || !this.heroConstractByIDMap.has(card)) return 0;
    return contracts().find(({ sourceCardID }) => String(sourceCardID) === card)?.targetHeroID ?? 0;
  }

  /** Often many heroes change at once. The recommended lineups are then checked only once. */
  private on_UpdateCardData({ params }: ak.Event): void {
    const timers = TimerManager.ins();
    if (params && !timers.isExists(checkAdvice, this)) timers.doTimer(200, 1, checkAdvice, this);
  }
}

function contracts(): HeroContract[] {
  return Object.values(MyData.user?.json?.heroContract?.contractMap ?? {});
}

function checkAdvice(): void {
  classIfLoaded("BeStrongData")?.checkRed();
}

register("CardService", CardService);
declare module "#declarations/classes.ts" {
  interface Classes {
    CardService: typeof CardService;
  }
}
