import { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";

/** A mode in which players compete, as it appears in the list of the arena. */
export interface ArenaInfoRow {
  id: number;
  name: string;
  sort: number;
  /** The possible prizes. */
  reward: readonly number[];
  moduleId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    arenaInfo: ArenaInfoRow;
  }
}

const { ARENA_POINT, CARD_EXP, DIADOM, GOLD } = MoneyType;

export const arenaInfo = table(
  "arenaInfo",
  ["id"],
  [
    {
      id: 1,
      name: "个人竞技场",
      sort: 1,
      reward: [DIADOM, ARENA_POINT, 20_001],
      moduleId: ModuleId.ARMYFIGHT,
    },
    { id: 2, name: "冠军对抗赛", sort: 2, reward: [DIADOM, ARENA_POINT, 190_500], moduleId: 92 },
    { id: 3, name: "天启之战", sort: 3, reward: [DIADOM, GOLD, CARD_EXP], moduleId: 57 },
  ],
);
