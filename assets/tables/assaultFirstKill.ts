import { table } from "#declarations/tables.ts";

/** The reward that everybody gets once when a level of the world boss has been beaten for the first time. */
export interface AssaultFirstKillRow {
  /** The boss's level. */
  id: number;
  /** The drop of each boss. */
  firstKill: readonly number[];
  reward: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    assaultFirstKill: AssaultFirstKillRow;
  }
}

const levels = 50;
const firstKill = Array<number>(7).fill(0);

export const assaultFirstKill = table(
  "assaultFirstKill",
  ["id"],
  Array.from({ length: levels }, (_, index): AssaultFirstKillRow => {
    const worth = Math.ceil((index + 1) / 2);
    const money = index % 2 ? 1014 : 1002;
    return { id: index + 1, firstKill, reward: `10000_${money}_${20_000 * worth},30000_2065_${worth}` };
  }),
);
