import { table } from "#declarations/tables.ts";

/** An animation that accompanies a figure. */
export interface ModelEffectRow {
  id: number;
  /** The name of its skeleton. */
  resource: string;
  /** 0 for the position of the figure itself. */
  pos: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    modelEffect: ModelEffectRow;
  }
}

export const modelEffect = table("modelEffect", ["id"], [{ id: 101, resource: "halo_boss", pos: 0 }]);
