import { table } from "#declarations/tables.ts";
import { families, familyNumbers, stars, suitId } from "./bloodWeapons/families.ts";
import { skillId } from "./bloodWeapons/skills.ts";

/** The bonuses for wearing several pieces of the same family and star. */
export interface BloodSuitRow {
  id: number;
  name: string;
  /** The numbers of pieces for the first and the second bonus. */
  num: string;
  /** The two bonuses: attribute, kind and value. "0" means none. */
  attr: string;
  /** The passive skill of the complete suit, 0 for none. */
  skillId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    bloodSuit: BloodSuitRow;
  }
}

export const bloodSuit = table(
  "bloodSuit",
  ["id"],
  familyNumbers.flatMap((family) => {
    const { name, two, four } = families[family - 1]!;
    return stars.map((star) => {
      const bonus = ([attribute, first]: readonly [number, number]) =>
        `${attribute}_2_${Math.round(first * (1 + (star - 1) / 2))}`;
      return {
        id: suitId(family, star),
        name: `${name}${star}星`,
        num: "2,4",
        attr: `${bonus(two)},${four ? bonus(four) : "0"}`,
        skillId: skillId(family, star),
      };
    });
  }),
);
