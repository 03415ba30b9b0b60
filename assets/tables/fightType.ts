import { FightTypeEnum } from "#declarations/battle.ts";
import { table } from "#declarations/tables.ts";
import { fightInfo } from "./fightInfo.ts";

/** A kind of fight with a saved lineup. It can lock the heroes in that lineup. */
export interface FightTypeRow {
  /** A `FightTypeEnum`. */
  id: number;
  code: string;
  /** The lineup's name for players. */
  desc: string;
  /** The row of `Jump` that leads to the lineup, 0 for none. */
  jumpId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    fightType: FightTypeRow;
  }
}

// oxfmt-ignore
const ids = [
  101, 102, 201, 202, 204, 205, 206, 207, 301, 302, 303, 401, 402, 403, 501, 601, 603, 604, 606, 701, 801, 203, 602, 605,
  607, 1000, 1001, 1002, 1003, 901,
];

const names = new Map(fightInfo.rows.map(({ id, name }) => [id, name]));
/** The names of lineups that have no row in `fightInfo`, or that players know by another name. */
const others: Record<number, string> = {
  402: "军团联赛",
  403: "军团巡防",
  602: "士兵突击",
  801: "天启之战",
  1001: "虚空战舰录像",
};

const ways: Record<number, number> = {
  101: 30,
  201: 151,
  202: 152,
  203: 153,
  204: 250,
  206: 156,
  207: 157,
  301: 90,
  401: 54,
  402: 56,
  603: 213,
  605: 509,
  607: 508,
  1000: 90,
  1003: 212,
};

export const fightType = table(
  "fightType",
  ["id"],
  ids.map((id) => ({
    id,
    code: FightTypeEnum[id]!,
    desc: `${(others[id] ?? names.get(id)!).replace("阵容", "")}阵容`,
    jumpId: ways[id] ?? 0,
  })),
);
