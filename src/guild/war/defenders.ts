import type { EnemySide } from "#battle/fights/records.ts";
import { CardService } from "#services/heroes/CardService.ts";
import type { Hold } from "./records.ts";

/** A hero that defends a hold, from the table `hero`. */
interface Defender {
  heroID: number;
  level: number;
}

/** By their places in the lineup. */
const lineupOf = (hold: Hold): (Defender | null)[] => JSON.parse(hold.owner.jsonCard || "[]");

export const defendersOf = (hold: Hold): Defender[] =>
  lineupOf(hold).filter((one): one is Defender => Boolean(one?.heroID));

/** The enemies that the player meets when attacking a hold. */
export function enemySideOf(hold: Hold | undefined): EnemySide {
  if (!hold) return { enemyMap: {}, enemyPower: 1 };
  const side: EnemySide = { enemyMap: {}, enemyPower: hold.owner.player.battleEffect };
  for (const [slot, one] of lineupOf(hold).entries()) {
    const row = one?.heroID ? CardService.instance.getCardConfig(one.heroID) : undefined;
    if (!row) continue;
    const { heroID, level } = one!;
    const card = { heroID, level, race: row.race, star: row.star };
    side.enemyMap[slot as keyof EnemySide["enemyMap"]] = { card, hp: 100 };
  }
  return side;
}
