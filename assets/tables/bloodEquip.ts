import { QualityType } from "#declarations/items.ts";
import { table } from "#declarations/tables.ts";

/**
 * The old kind of blood weapons. `BloodWeaponData` uses them to compute scores. The present ones are in
 * `bloodBaseEquip`.
 */

type Values = Record<number, number>;

export interface BloodEquipRow {
  id: number;
  name: string;
  /** The quality. */
  color: number;
  /** The attributes with their values. */
  attr: Values;
  exAttr: Values;
}

export interface BloodEquipLevelRow {
  level: number;
  /** The factor of each attribute for the level, by quality. */
  attr: Record<number, Values>;
}

export interface BloodEquipStrengthRow {
  level: number;
  growup: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    bloodEquip: BloodEquipRow;
    bloodEquipLevel: BloodEquipLevelRow;
    bloodEquipStrength: BloodEquipStrengthRow;
  }
}

const [attack, life, equipmentRise] = [1, 2, 3002];
const { blue, purple, orange } = QualityType;
const qualities = [
  { color: blue, name: "稀有", value: 200, rise: 0 },
  { color: purple, name: "史诗", value: 400, rise: 500 },
  { color: orange, name: "传奇", value: 800, rise: 1000 },
];
const parts = ["I", "II", "III", "IV"];
const levels = Array.from({ length: 10 }, (_, index) => index + 1);

export const bloodEquip = table(
  "bloodEquip",
  ["id"],
  qualities.flatMap(({ color, name, value, rise }) =>
    parts.map((part, index) => ({
      id: 100 * color + index + 1,
      name: `${name}血脉${part}`,
      color,
      attr: index % 2 ? { [life]: 10 * value } : { [attack]: value },
      exAttr: rise ? { [equipmentRise]: rise } : {},
    })),
  ),
);

/** Weapons of higher quality gain more with each level. */
export const bloodEquipLevel = table(
  "bloodEquipLevel",
  ["level"],
  levels.map((level) => ({
    level,
    attr: Object.fromEntries(
      qualities.map(({ color }) => {
        const growth = 1 + (level - 1) * 0.05 * color;
        return [color, { [attack]: growth, [life]: growth }];
      }),
    ),
  })),
);

export const bloodEquipStrength = table(
  "bloodEquipStrength",
  ["level"],
  levels.map((level) => ({ level, growup: 1 + level / 10 })),
);
