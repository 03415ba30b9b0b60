import { table, type TableSource } from "#declarations/tables.ts";

/** The display of a kind of the career recruitment. Each kind has its own table with a single row. */
export interface SummonRow {
  id: number;
  /** The item that is shown as the price of a free draw. */
  item: number;
  /** The price of ten draws in gold bars, if the player can pay with them. */
  Zs: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    summon1: SummonRow;
    summon2: SummonRow;
    summon3: SummonRow;
    summon4: SummonRow;
    summon5: SummonRow;
    summon6: SummonRow;
  }
}

const summon = (id: 1 | 2 | 3 | 4 | 5 | 6, item: number, Zs = 0): TableSource<SummonRow> =>
  table(`summon${id}`, ["id"], [{ id, item, Zs }]);

export const summon1 = summon(1, 20_004);
export const summon2 = summon(2, 20_004);
export const summon3 = summon(3, 20_005);
export const summon4 = summon(4, 20_005, 1800);
export const summon5 = summon(5, 1019);
export const summon6 = summon(6, 1019);
