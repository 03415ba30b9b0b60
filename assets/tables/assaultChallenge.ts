import { table } from "#declarations/tables.ts";

/** The strength and the rewards of the world boss at a range of levels. */
export interface AssaultChallengeRow {
  id: number;
  /** The first and the last level of the range. */
  sectionLv: readonly [from: number, to: number];
  /** The drops for each boss: the rare one, the one for the killing blow, and the one after each challenge. */
  preciousDrop: readonly number[];
  killDrop: readonly number[];
  mustDrop: number;
  hp: number;
  /** The boss's attack, as a share of its monster group's attack. */
  att: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    assaultChallenge: AssaultChallengeRow;
  }
}

const bosses = 7;
const levels = 50;
const levelsPerDrop = 10;
const [preciousDrops, killDrops, mustDrops] = [10_040_021, 10_040_031, 10_040_041];

export const assaultChallenge = table(
  "assaultChallenge",
  ["id"],
  Array.from({ length: levels }, (_, index): AssaultChallengeRow => {
    const id = index + 1;
    const step = Math.floor(index / levelsPerDrop);
    return {
      id,
      sectionLv: [id, id],
      mustDrop: mustDrops + step,
      preciousDrop: Array(bosses).fill(preciousDrops + step),
      killDrop: Array(bosses).fill(killDrops + step),
      // The sum over all levels is less than the highest damage that a ranking can count for one player.
      hp: 1_500_000 * id,
      att: id / levels,
    };
  }),
);
