import { table } from "#declarations/tables.ts";
import { pieceRows } from "./items/pieces.ts";

/** Pieces of heroes. */
export interface ItemPieceRow {
  id: number;
  /** 0 for a random hero. */
  heroID: number;
  /** The number of pieces for a hero. */
  heroCostNum: number;
  star: number;
  /** The camp, 0 for any camp. */
  race: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    itemPiece: ItemPieceRow;
  }
}

export const itemPiece = table("itemPiece", ["id"], pieceRows);
