import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Vip } from "../../lookups/Vip.ts";
import { CardService } from "../CardService.ts";
import type { OldHero } from "./OlderHeroes.ts";

/** The VIP right that adds room for heroes. */
const roomRight = 101;

const rowOf = (hero: number) => JsonTableMgr.getByKey(ConfigType.hero, hero);

/** Looks up the older list of heroes, and what can be composed from it. */
export class CardMgr {
  /** How many heroes the player can have. */
  static getCardMaxCount(): number {
    return MyData.user.cardMaxCount + Vip.getRight(roomRight);
  }

  static getCard(index: string): OldHero | undefined {
    return CardService.instance.getCardByIndex(index);
  }

  static getItemByID(hero: number): OldHero | undefined {
    return CardService.instance.getCards().find(({ heroID }) => heroID === hero);
  }

  /** Whether the player has all the material to compose a hero. */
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
    // Material of a certain hero is chosen first. Material of any hero takes what is left.
    return needs
      .toSorted(([one], [other]) => other - one)
      .every(([who, count]) => {
        const found = fitting(who, camp, taken).slice(0, count);
        taken.push(...found);
        return found.length === count;
      });
  }

  /**
   * Whether there are enough heroes besides those already taken. `who` is a hero, or −3, −4 or −5 for any hero of that
   * star and camp.
   */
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
