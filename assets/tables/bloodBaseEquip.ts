import { table } from "#declarations/tables.ts";
import { between, families, familyNumbers, parts, stars, suitId, weaponId } from "./bloodWeapons/families.ts";

/** A kind of blood weapon. */
export interface BloodBaseEquipRow {
  id: number;
  part: number;
  star: number;
  name: string;
  score: number;
  /** The main attribute, with its values for low, middle and high quality. */
  attrType: number;
  attrValue: string;
  suitId: number;
  /** The price of refining once. */
  resetPrice: string;
  icon: string;
  text: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    bloodBaseEquip: BloodBaseEquipRow;
  }
}

const numerals = ["I", "II", "III", "IV"];
const [attack, life] = [201, 202];
/** The values at the first and at the tenth star, for low quality. */
const values = { [attack]: [634, 3276], [life]: [6340, 32_760] } as const;
/** The factor for each quality, in thousandths. */
const qualities = [1000, 1101, 1221];

function weapon(family: number, star: number, part: number): BloodBaseEquipRow {
  const { name } = families[family - 1]!;
  const attrType = part % 2 ? attack : life;
  const [first, last] = values[attrType];
  const value = between(first, last, star);
  return {
    id: weaponId(family, star, part),
    part,
    star,
    name: `${star}星${name}血脉${numerals[part - 1]}`,
    score: between(100, 2800, star),
    attrType,
    attrValue: qualities.map((share) => Math.round((value * share) / 1000)).join(),
    suitId: suitId(family, star),
    resetPrice: `10000_1002_${50_000 * star},30000_20044_${2 * star}`,
    icon: `blood_${family}${part}_png`,
    text: `${name}血脉的第${part}件，集齐2件、4件各有套装效果。`,
  };
}

export const bloodBaseEquip = table(
  "bloodBaseEquip",
  ["id"],
  familyNumbers.flatMap((family) => stars.flatMap((star) => parts.map((part) => weapon(family, star, part)))),
);
