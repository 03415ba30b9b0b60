import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Yokes } from "#schema/HeroYoke_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { type Bonus, bonusesIn } from "#services/attributes/bonuses.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import * as ak from "#shell/ak.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { lang } from "#shell/start/lang.ts";
import { services } from "#shell/start/services.ts";

/** By the id of a hero, then by a star. */
type ByStar = Record<number, Record<number, number>>;

/** What a level of a bond adds, and the heroes that it needs. */
interface BondLevel {
  attr: string;
  heros: string[];
}

/**
 * The bonds of heroes. When the player has owned all heroes that a level needs, the player can activate it, and the
 * hero keeps its attributes for ever.
 */
export class HeroYokeService extends BaseService {
  static get instance(): HeroYokeService {
    return services.get(this);
  }

  /** The heroes that the player has owned, with the stars they had. */
  activeCards: ByStar = {};
  /** The levels of each bond, by the star that opens them. The value is 1 once the level is active. */
  activeYokes: ByStar = {};

  /** The hero whose bonds are shown. Whoever opens the window sets it. */
  curSelectCard: NewCardData | null = null;
  curSelectPlayerID = 0;
  curChatParams: unknown = null;

  private get stars(): readonly number[] {
    return ak.JsonTableMgr.getList(ConfigType.HeroYokeConfig)?.[0]?.star ?? [];
  }

  getConfigById(hero: number) {
    return ak.JsonTableMgr.getByKey(ConfigType.HeroYoke, hero);
  }

  /** Stores the server's data. Levels that were active stay known when the server no longer lists their bond. */
  getHeroYokeData({ yoke }: Yokes): void {
    this.activeCards = {};
    for (const { id, cards, isActive } of yoke) {
      for (const { cardId, star } of cards) (this.activeCards[cardId] ??= {})[star] = 1;
      for (const level of isActive) (this.activeYokes[id] ??= {})[level.cardStar] = level.isActive;
    }
  }

  /**
   * What the active levels add to a hero with this many stars. If a hero has lost stars, the levels above its star
   * don't count.
   */
  getYokeActiveAttrsByDefId(hero: number, heroStar: number): readonly Bonus[] | undefined {
    const row = this.getConfigById(hero);
    if (!row) return undefined;
    const lit = this.stars.slice(0, this.getYokeActiveLevelByDefId(hero));
    const below = lit.findIndex((star) => star > heroStar);
    const counting = below < 0 ? lit : lit.slice(0, below);
    return counting.flatMap((_, index) => bonusesIn(row[`attr${(index + 1) as 1}`]));
  }

  sendLight(id: number, cardStar: number): void {
    this.oneAtATime(code.LIGHT_HERO_YOKE, { id, cardStar }, this, () => {
      TipsViewSystem.show(lang(13001));
      ak.EventMgr.dispatch(GameEvent.HERO_YOKE_LIGHT);
    });
  }

  getOpenStarByLv(level: number): number {
    return this.stars[Math.min(level, this.stars.length) - 1]!;
  }

  heroYokeMaxLv(): number {
    return this.stars.length;
  }

  getSelectedHeroYokeLvInfo(level: number, hero = this.curSelectCard?.defId ?? 0): BondLevel | undefined {
    const row = this.getConfigById(getConfigByDefId(hero)?.base_hero ?? 0);
    if (!row || level < 1 || level > 5) return undefined;
    return { attr: row[`attr${level as 1}`], heros: row[`idYoke${level as 1}`].split(",") };
  }

  getYokeActiveLevelByDefId(hero: number): number {
    const lit = Object.entries(this.activeYokes[hero] ?? {}).filter(([, isLit]) => isLit === 1);
    return this.convertStarToLevel(Math.max(0, ...lit.map(([star]) => Number(star))));
  }

  /** Returns 0 for a star that opens no level. */
  convertStarToLevel(star: number): number {
    return this.stars.indexOf(star) + 1;
  }

  /** Whether the player has owned every hero that the next level needs. */
  heroYokeIsLightByCard(hero: number): boolean {
    const waiting = Object.entries(this.activeYokes[hero] ?? {}).filter(([, isLit]) => !isLit);
    if (!waiting.length) return false;
    const star = Math.min(...waiting.map(([opening]) => Number(opening)));
    const friends = this.getConfigById(hero)?.[`idYoke${this.convertStarToLevel(star) as 1}`];
    return !!friends && friends.split(",").every((friend) => this.activeCards[Number(friend)]?.[star]);
  }
}

register("HeroYokeService", HeroYokeService);
declare module "#declarations/classes.ts" {
  interface Classes {
    HeroYokeService: typeof HeroYokeService;
  }
}
