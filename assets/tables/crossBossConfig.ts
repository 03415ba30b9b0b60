import { table } from "#declarations/tables.ts";
import { monster } from "./monster.ts";
import { monsterGroup } from "./monsterGroup.ts";

/** The boss that players of all servers fight together, on some evenings of the week. */
export interface CrossBossConfigRow {
  needLv: number;
  /** The monster group of each day from Monday on, 0 for none, and the hero as which it appears. */
  battleId: readonly number[];
  monsterModel: readonly number[];
  /** Hour, minute and second at which the first round begins and the last one ends. */
  openTimes: readonly number[];
  offTimes: readonly number[];
  /** Seconds that a round lasts. */
  continuedTimes: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    crossBossConfig: CrossBossConfigRow;
  }
}

const battleId = [51_101, 0, 51_103, 0, 51_105, 0, 51_107];

/** A boss looks as the one that fights. */
function heroOf(group: number): number {
  const row = monsterGroup.rows.find((row) => row.group === group);
  return monster.rows.find(({ id }) => row?.monsterId.includes(id))?.heroID ?? 0;
}

export const crossBossConfig = table(
  "crossBossConfig",
  ["needLv"],
  [
    {
      needLv: 1,
      battleId,
      monsterModel: battleId.map(heroOf),
      openTimes: [21, 0, 0],
      offTimes: [21, 6, 0],
      continuedTimes: 120,
    },
  ],
);
