import { table } from "#declarations/tables.ts";

/** The price of a kind of draw, and its additional rewards. */
export interface DrawBaseRow {
  id: number;
  drawType: number;
  /** The possible prices of a draw. The preferred one comes first. "0" means none. */
  costOrder: string;
  /** After a certain number of draws, the next one is replaced by a draw of another kind. */
  willBeType: number;
  willBeValue: number;
  willBeDrawType: number;
  /** The additional reward of every draw. */
  extraAwards: string;
  /** In gold bars: the price of ten draws, if it is not ten times the price of one. */
  tenthCost: string;
  /**
   * The prices of the first, the second and the following draws of a hero. The last price also applies to all later
   * draws.
   */
  goldCost: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    drawBase: DrawBaseRow;
  }
}

const nothing = {
  costOrder: "0",
  willBeType: 0,
  willBeValue: 0,
  willBeDrawType: 0,
  extraAwards: "0",
  tenthCost: "0",
  goldCost: "0",
};

const rift = [2000, 2500, 3000, 3500, 4000, 4500, 5000].map((price) => `10000_1001_${price}`).join();

const kinds: Record<number, Partial<DrawBaseRow>> = {
  1: { costOrder: "30000_20004_1", willBeType: 1, willBeDrawType: 4, extraAwards: "10000_1024_1" },
  2: {
    costOrder: "30000_20008_1,30000_20005_1,10000_1001_200",
    willBeType: 1,
    willBeValue: 10,
    willBeDrawType: 4,
    extraAwards: "30000_1040_1",
    tenthCost: "1800",
  },
  3: { costOrder: "10000_1019_100", extraAwards: "10000_1024_2" },
  4: { costOrder: "10000_1024_1000" },
  5: { costOrder: "30000_20009_1", extraAwards: "30000_20010_30,30000_1025_1,30000_1040_2" },
  6: { costOrder: "30000_1040_50" },
  7: { costOrder: "30000_20010_100" },
  9: { costOrder: "30000_1040_100", goldCost: rift },
  13: { costOrder: "30000_20045_1,10000_1001_180" },
};

export const drawBase = table(
  "drawBase",
  ["id"],
  Array.from({ length: 14 }, (_, index) => ({
    id: index + 1,
    drawType: index + 1,
    ...nothing,
    ...kinds[index + 1],
  })),
);
