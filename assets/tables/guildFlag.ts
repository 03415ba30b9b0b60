/*
 * Builds ten flags numbered from 1, each with a two-digit number in its picture's name: flag 3 has
 * `img_qz_03_png`.
 */
import { table } from "#declarations/tables.ts";

export interface GuildFlagRow {
  id: number;
  pic: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    guildFlag: GuildFlagRow;
  }
}

const flags = 10;

export const guildFlag = table(
  "guildFlag",
  ["id"],
  Array.from({ length: flags }, (_, index) => ({
    id: index + 1,
    pic: `img_qz_${String(index + 1).padStart(2, "0")}_png`,
  })),
);
