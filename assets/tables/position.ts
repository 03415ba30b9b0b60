import { table } from "#declarations/tables.ts";

/**
 * The position of a slot. The slots 1 to 7 belong to side 1, and the seventh is for its god weapon. The slots 8 to 14
 * belong to side 2.
 */
export interface PositionRow {
  id: number;
  /** The position in a fight. */
  x1: number;
  y1: number;
  /** The position on the lineup screen. */
  x2: number;
  y2: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    position: PositionRow;
  }
}

const width = 640;
/**
 * The positions of side 1 in a fight and on the lineup screen. There, they are different, because the heroes to choose
 * from stand below them.
 */
const slots = [
  [220, 840, 250, 455],
  [220, 600, 250, 296],
  [160, 960, 150, 584],
  [100, 781, 70, 440],
  [100, 658, 70, 296],
  [160, 480, 150, 152],
  [100, 300, 0, 0],
] as const;

export const position = table(
  "position",
  ["id"],
  [1, 2].flatMap((side) =>
    slots.map(([x1, y1, x2, y2], slot) => {
      const place = (x: number) => (side === 1 ? x : width - x);
      return { id: (side - 1) * slots.length + slot + 1, x1: place(x1), y1, x2: place(x2), y2 };
    }),
  ),
);
