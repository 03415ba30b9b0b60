import { table } from "#declarations/tables.ts";

/** What a level of the world boss has and leaves behind. */
export interface AssaultChallengeRow {
  id: number;
  /** The levels that the row is for, from one to another. */
  sectionLv: readonly [from: number, to: number];
  /** The drops of each boss: now and then, for its last blow, and after each challenge. */
  preciousDrop: readonly number[];
  killDrop: readonly number[];
  mustDrop: number;
  hp: number;
  /** How hard it hits, as a share of what its monster group can do. */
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
      // All levels together are less than what a ranking can count for one player.
      hp: 1_500_000 * id,
      att: id / levels,
    };
  }),
);
