import { table } from "#declarations/tables.ts";
import { monster } from "./monster.ts";
import { monsterGroup } from "./monsterGroup.ts";

/** The boss that the players of all servers fight together, on some evenings of the week. */
export interface CrossBossConfigRow {
  needLv: number;
  /** The monster group for each weekday from Monday on (0 for none), and the hero whose figure it has. */
  battleId: readonly number[];
  monsterModel: readonly number[];
  /** Hour, minute and second at which the first round begins and the last round ends. */
  openTimes: readonly number[];
  offTimes: readonly number[];
  /** In seconds: the length of a round. */
  continuedTimes: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    crossBossConfig: CrossBossConfigRow;
  }
}

const battleId = [51_101, 0, 51_103, 0, 51_105, 0, 51_107];

/** The boss has the figure of the monster that fights. */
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
