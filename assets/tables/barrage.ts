import { table } from "#declarations/tables.ts";

/** The look of players' comments during a kind of fight. */
export interface BarrageRow {
  id: number;
  /** A `FightTypeEnum`. */
  function: number;
  /** The font size, and the colour as "fe7676" under the key "1". */
  size: Readonly<Record<string, number>>;
  color: Readonly<Record<string, string>>;
  /** The class of the screen. */
  name: string;
  type: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    barrage: BarrageRow;
  }
}

export const barrage = table(
  "barrage",
  ["id"],
  [
    { id: 1, function: 604, size: { 1: 35 }, color: { 1: "d9e6f6" }, name: "FightView", type: 1 },
    { id: 2, function: 801, size: { 1: 25 }, color: { 1: "fe7676" }, name: "SkyWarWorldView", type: 3 },
  ],
);
