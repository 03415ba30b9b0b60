import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";
import { open } from "./open.ts";

export interface PlayerLvRow {
  level: number;
  /** The experience for this level alone, and the total experience from the first level to the end of this one. */
  exp: number;
  expTotal: number;
  /** The reward for reaching the level, in gold bars. */
  zs: number;
  /** The module that opens at this level, and the announcement. 0 means none. */
  guideOpen: number;
  des: string;
  openIcon: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    playerLv: PlayerLvRow;
  }
}

const levels = 150;

const rows: PlayerLvRow[] = [];
let expTotal = 0;
for (let level = 1; level <= levels; level++) {
  const exp = rounded(60 + 25 * level ** 2.1);
  expTotal += exp;
  const module = open.rows.find((row) => row.level === level && row.open && row.flyIcon);
  rows.push({
    level,
    exp,
    expTotal,
    zs: level === 1 ? 0 : level % 10 ? 20 : 100,
    guideOpen: module?.id ?? 0,
    des: module ? `${module.text}即将开启` : "",
    openIcon: module?.flyIcon ?? "",
  });
}

export const playerLv = table("playerLv", ["level"], rows);
