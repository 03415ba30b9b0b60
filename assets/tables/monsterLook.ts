import { table } from "#declarations/tables.ts";

/** The special look of an enemy. The column `look` of the table `monster` refers to it. */
export interface MonsterLookRow {
  id: number;
  /** Its size, as a multiple of the normal one. */
  large: number;
  isBoss: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    monsterLook: MonsterLookRow;
  }
}

export const monsterLook = table(
  "monsterLook",
  ["id"],
  [
    { id: 1, large: 1, isBoss: 0 },
    { id: 2, large: 1.15, isBoss: 0 },
    { id: 3, large: 1.3, isBoss: 1 },
  ],
);
