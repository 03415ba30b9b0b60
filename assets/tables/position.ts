import { table } from "#declarations/tables.ts";

/** Where a slot stands: 1 to 7 are those of side 1, the seventh for its god weapon, 8 to 14 those of side 2. */
export interface PositionRow {
  id: number;
  /** In a fight. */
  x1: number;
  y1: number;
  /** On the lineup screen. */
  x2: number;
  y2: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    position: PositionRow;
  }
}

const width = 640;
const slots = [
  [220, 840],
  [220, 600],
  [160, 960],
  [100, 781],
  [100, 658],
  [160, 480],
  [100, 300],
] as const;

export const position = table(
  "position",
  ["id"],
  [1, 2].flatMap((side) =>
    slots.map(([left, y], slot) => {
      const x = side === 1 ? left : width - left;
      return { id: (side - 1) * slots.length + slot + 1, x1: x, y1: y, x2: x, y2: y };
    }),
  ),
);
