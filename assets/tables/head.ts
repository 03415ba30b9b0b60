import { table } from "#declarations/tables.ts";
import { card } from "./card.ts";

/** A head that the player can choose. It is the head of a hero and has his number. */
export interface HeadRow {
  id: number;
  /** The hero's skeleton. */
  dragonBone: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    head: HeadRow;
  }
}

export const head = table(
  "head",
  ["id"],
  card.rows
    .filter(({ type }) => type)
    .map(({ head, dragonBones }) => ({ id: head, dragonBone: dragonBones })),
);
