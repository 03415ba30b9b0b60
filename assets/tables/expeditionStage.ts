import { table } from "#declarations/tables.ts";

/** A pass of an expedition along the old road. */
export interface ExpeditionStageRow {
  id: number;
  /** The difficulty, from 1. */
  type: number;
  stage: number;
  /** The strength of the fight, in percent of the player's present fight in the chapters. */
  cof: number;
  /** The drop of the pass. */
  drop: number;
  /** The drop of the box at the pass, 0 for none. */
  drop1: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    expeditionStage: ExpeditionStageRow;
  }
}

export const passCount = 15;
/** The passes with a box. */
export const boxPasses: readonly number[] = [3, 6, 9, 12, 15];
const difficulties = 3;

const [firstPassDrop, firstBoxDrop] = [131_000, 132_000];

/** The total reputation and diamonds of all boxes, by difficulty. `shares` is the part of each box. */
const prizes = [
  [100, 50_000],
  [200, 100_000],
  [400, 200_000],
] as const;
const shares = [0.1, 0.15, 0.2, 0.25, 0.3];

const rows = Array.from({ length: difficulties * passCount }, (_, index): ExpeditionStageRow => {
  const [type, stage] = [1 + Math.floor(index / passCount), 1 + (index % passCount)];
  const hasBox = boxPasses.includes(stage);
  return {
    id: index + 1,
    type,
    stage,
    cof: 40 + 10 * type + 3 * stage,
    drop: firstPassDrop + index + 1,
    drop1: hasBox ? firstBoxDrop + index + 1 : 0,
  };
});

export const expeditionStage = table("expeditionStage", ["id"], rows);

/** The contents of passes and boxes, by the numbers of their drops. */
export const expeditionDrops: (readonly [id: number, contents: string])[] = rows.flatMap((row) => {
  const { type, stage, drop, drop1 } = row;
  const pass = [drop, `10000_1014_${type * (4000 + 400 * stage)}`] as const;
  if (!drop1) return [pass];
  const [reputation, diamonds] = prizes[type - 1]!.map((sum) => sum * shares[boxPasses.indexOf(stage)]!);
  return [pass, [drop1, `10000_1026_${reputation},10000_1002_${diamonds}`] as const];
});
