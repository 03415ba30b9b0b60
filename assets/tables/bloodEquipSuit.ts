import { table } from "#declarations/tables.ts";
import { bloodSuit } from "./bloodSuit.ts";
import { partCount, starOfSuit } from "./bloodWeapons/families.ts";

/** Whole suits of blood weapons, as hired heroes wear them. The ids are those of `bloodSuit`. */
export interface BloodEquipSuitRow {
  id: number;
  name: string;
  /** The quality. */
  color: number;
  /** The pieces of the whole suit, and the passive skill that they give. */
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
