import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Vip } from "../../lookups/Vip.ts";
import { CardService } from "../CardService.ts";
import type { OldHero } from "./OlderHeroes.ts";

/** The right to more room for heroes. */
const roomRight = 101;

const rowOf = (hero: number) => JsonTableMgr.getByKey(ConfigType.hero, hero);

/** Questions about the older list of heroes: what is in it, and what can be composed of it. */
export class CardMgr {
  /** The room for heroes. */
  static getCardMaxCount(): number {
    return MyData.user.cardMaxCount + Vip.getRight(roomRight);
  }

  static getCard(index: string): OldHero | undefined {
    return CardService.instance.getCardByIndex(index);
  }

  static getItemByID(hero: number): OldHero | undefined {
    return CardService.instance.getCards().find(({ heroID }) => heroID === hero);
  }

  /** Whether there is all that a hero is composed of. */
  static isCardCompose(hero: number): boolean {
    const row = JsonTableMgr.getByKey(ConfigType.heroCompose, hero);
    const camp = rowOf(hero)?.race;
    if (!row || !camp) return false;
    const needs = [
      [row.mainHero, row.mainHeroNum],
      [row.delHero1, row.delHeroNum1],
      [row.delHero2, row.delHeroNum2],
      [row.delHero3, row.delHeroNum3],
    ] as const;
    const taken: string[] = [];
    // Named heroes first: those of any star take what is left.
    return needs
      .toSorted(([one], [other]) => other - one)
      .every(([who, count]) => {
        const found = fitting(who, camp, taken).slice(0, count);
        taken.push(...found);
        return found.length === count;
      });
  }

  /** Whether there are enough of one hero, or with −3, −4 or −5 of a star and camp, beside those that are taken already. */
  static isCardOneCompose(
    who: number,
    camp: number,
    count: number,
    further = 0,
    taken: readonly string[] = [],
  ): boolean {
    return fitting(who, camp, taken).length >= count + further;
  }
}

function fitting(who: number, camp: number, taken: readonly string[]): string[] {
  const fits = ({ heroID, race }: OldHero) =>
    who > 0 ? heroID === who : race === camp && rowOf(heroID)?.star === -who;
  return CardService.instance
    .getCards()
    .filter((hero) => fits(hero) && !taken.includes(hero.index))
    .map(({ index }) => index);
}

register("CardMgr", CardMgr);
