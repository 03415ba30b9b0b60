import { table } from "#declarations/tables.ts";
import { bloodSuit } from "./bloodSuit.ts";
import { partCount, starOfSuit } from "./bloodWeapons/families.ts";

/** Complete suits of blood weapons for hired heroes. The ids are those of `bloodSuit`. */
export interface BloodEquipSuitRow {
  id: number;
  name: string;
  /** The quality. */
  color: number;
  /** The number of pieces in the complete suit, and its passive skill. */
  secondSuit: { num: number; skill: number };
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    bloodEquipSuit: BloodEquipSuitRow;
  }
}

const bestQuality = 6;

export const bloodEquipSuit = table(
  "bloodEquipSuit",
  ["id"],
  bloodSuit.rows.map(({ id, name, skillId }) => ({
    id,
    name,
    color: Math.min(starOfSuit(id) - 1, bestQuality),
    secondSuit: { num: partCount, skill: skillId },
  })),
);
