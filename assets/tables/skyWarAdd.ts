import { table } from "#declarations/tables.ts";

/** The additional damage of a player's heroes in wars between servers. It depends on the power of his army souls. */
export interface SkyWarAddRow {
  id: number;
  /** The second number is not included. It belongs to the next row. */
  score: [from: number, to: number];
  /** The row of `skillPassive`. */
  hurt: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    skyWarAdd: SkyWarAddRow;
  }
}

/**
 * The lowest power of each band, and its damage bonus in thousandths. The last band ends above the power of all souls
 * together.
 */
const bands: readonly [from: number, damage: number][] = [
  [0, 20],
  [10_000, 40],
  [50_000, 60],
  [150_000, 90],
  [400_000, 120],
  [800_000, 160],
  [1_600_000, 200],
];
const end = 4_000_000;
const moreDamage = 217;
const skillAt = (index: number) => 70_001 + index;

export const skyWarAdd = table(
  "skyWarAdd",
  ["id"],
  bands.map(([from], index): SkyWarAddRow => {
    return { id: index + 1, score: [from, bands[index + 1]?.[0] ?? end], hurt: skillAt(index) };
  }),
);

/** The damage bonuses as rows of `skillPassive`. */
export const soulPowerSkills = bands.map(([, damage], index) => ({
  id: skillAt(index),
  name: "王者之力",
  skillLv: index + 1,
  icon: "skill_fury",
  desc: `战斗中伤害提升${damage / 10}%`,
  attr: `${moreDamage}_2_${damage}`,
}));
