import type { MinefightRow } from "#assets/tables/minefight.ts";

/** Players fight for it, and guilds hold it. In the others they only settle. */
export const isContested = ({ type }: MinefightRow): boolean => type === 1;

/** Everybody earns less where more have settled than there is room for. */
export const isCrowded = (row: MinefightRow, settlers: number): boolean =>
  isContested(row) && settlers > row.debuffsNum;
