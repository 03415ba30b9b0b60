import { table } from "#declarations/tables.ts";
import { bloodBaseEquip } from "./bloodBaseEquip.ts";
import { bloodDraws } from "./bloodWeapons/draws.ts";

/** A blood weapon that the player can wish for. */
export interface BloodSummonRow {
  /** The row of `bloodBaseEquip`. */
  id: number;
  part: number;
  star: number;
  name: string;
  suitId: number;
  /** The row of `draw` that gives it. */
  drawId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    bloodSummon: BloodSummonRow;
  }
}

const wishedStar = 3;
const drawOf = new Map(bloodDraws.map(({ id, awards }) => [awards, id]));

export const bloodSummon = table(
  "bloodSummon",
  ["id"],
  bloodBaseEquip.rows
    .filter(({ star }) => star === wishedStar)
    .map(({ id, part, star, name, suitId }) => {
      return { id, part, star, name, suitId, drawId: drawOf.get(`40000_${id}_1`)! };
    }),
);
