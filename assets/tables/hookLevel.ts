import { table } from "#declarations/tables.ts";

/**
 * A layer of the background: its picture, its speed compared with the view, its height, and the size of the picture.
 */
export type HookGround = [resource: string, factor: number, y: number, width: number, height: number];

/** The idle world in one of the lands. */
export interface HookLevelRow {
  id: number;
  /** The number of the land, as in the table of stages. */
  area: number;
  /** In pixels: how far the view moves in each frame. */
  move: number;
  /** Monsters stand at least `first` away, and at most `spread` farther than that. */
  ranges: [first: number, spread: number];
  /** The number of monsters in a row, with the weight of each number. */
  numsRates: Record<number, number>;
  /** The lowest and the highest health of a monster, by the number of monsters in the row. */
  hpRates: Record<number, [least: number, greatest: number]>;
  /** From the farthest layer to the nearest. */
  bgs: HookGround[];
  /** The background of quick fights. */
  bgs1: HookGround;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    hookLevel: HookLevelRow;
  }
}

const row = (_: unknown, index: number): HookLevelRow => {
  const area = index + 1;
  return {
    id: 0,
    area,
    move: 2,
    ranges: [60, 360],
    numsRates: { 3: 200, 4: 150, 5: 120 },
    hpRates: { 3: [0.3, 0.5], 4: [0.2, 0.4], 5: [0.1, 0.3] },
    bgs: [
      [`hook_bg_${area}0_jpg`, 0.5, 0, 1280, 640],
      [`hook_bg_${area}1_png`, 1, 0, 1280, 1440],
    ],
    bgs1: [`hook_fast_0${area}_jpg`, 0.5, 0, 1280, 372],
  };
};

export const hookLevel = table("hookLevel", [], Array.from({ length: 8 }, row));
