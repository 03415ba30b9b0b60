import type { MinefightRow } from "#assets/tables/minefight.ts";

/**
 * Whether players can attack each other in the territory and guilds can own it. In the other territories they can only
 * settle.
 */
export const isContested = ({ type }: MinefightRow): boolean => type === 1;

/** Whether there are too many settlers. Then each of them earns less. */
export const isCrowded = (row: MinefightRow, settlers: number): boolean =>
  isContested(row) && settlers > row.debuffsNum;
