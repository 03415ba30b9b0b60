import { table } from "#declarations/tables.ts";

/** A cell of the inheritance room, with its two prices. */
export interface ResonanceCellRow {
  id: number;
  /** The price in tickets and the price in gold bars. Tickets are used first. */
  consumption: string;
  needGold: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    resonanceCell: ResonanceCellRow;
  }
}

const cells = 20;
/** Each cell costs more than the previous one, up to a limit. */
const ticketsFor = (id: number) => Math.min(10, 1 + Math.floor(id / 2));

export const resonanceCell = table(
  "resonanceCell",
  ["id"],
  Array.from({ length: cells }, (_, index) => ({
    id: index + 1,
    consumption: `30000_2069_${ticketsFor(index + 1)}`,
    needGold: `10000_1001_${100 * ticketsFor(index + 1)}`,
  })),
);
