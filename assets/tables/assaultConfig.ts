import { table } from "#declarations/tables.ts";
import { cardStar } from "./cardStar.ts";
import { monster } from "./monster.ts";
import { monsterGroup } from "./monsterGroup.ts";

/** The world boss. Each weekday has a different one. */
export interface AssaultConfigRow {
  needLv: number;
  /** The ticket for a challenge. */
  useItem: number;
  openTimes: string;
  endTimes: string;
  /** The monster group of each boss. */
  battleId: readonly number[];
  /**
   * The hero and the star row for the figure of each boss, for example "10510_1051010". The bosses are joined by ",".
   */
  monsterModel: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    assaultConfig: AssaultConfigRow;
  }
}

const battleId = Array.from({ length: 7 }, (_, day) => 60_001 + day);

/** The boss has the figure of the monster that fights. */
function modelOf(group: number): string {
  const { monsterId } = monsterGroup.rows.find((row) => row.group === group)!;
  const { heroID, star } = monster.rows.find(({ id }) => monsterId.includes(id))!;
  const { id } = cardStar.rows.find((row) => row.cardId === heroID && row.star === star)!;
  return `${heroID}_${id}`;
}

export const assaultConfig = table(
  "assaultConfig",
  ["needLv"],
  [
    {
      needLv: 1,
      useItem: 2068,
      openTimes: "00:00:00",
      endTimes: "23:59:59",
      battleId,
      monsterModel: battleId.map(modelOf).join(),
    },
  ],
);
