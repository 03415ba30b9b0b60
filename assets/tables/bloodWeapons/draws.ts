import { familyNumbers, parts, weaponId } from "./families.ts";

/** The summoning of blood weapons as rows of the table `draw`. */

const kind = 13;
/** The weight of each weapon by its star. The sum is 100,000. */
const weights = [100, 80, 50, 30, 20];
/** The additional weight of a wished weapon. */
const pro1 = "500_500_500";

const weapons = familyNumbers.flatMap((family) =>
  parts.flatMap((part) =>
    weights.map((pro, index) => ({
      star: index + 1,
      awards: `40000_${weaponId(family, index + 1, part)}_1`,
      pro,
    })),
  ),
);
const materials = [
  { star: 0, awards: "30000_20043_15", pro: 55_820 },
  { star: 0, awards: "30000_20044_5", pro: 28_500 },
];

/** The chances in this table are percentages. */
export const bloodDraws = [...weapons, ...materials].map((entry, index) => ({
  ...entry,
  id: 1000 * kind + index + 1,
  type: kind,
  group: 0,
  rate: String(entry.pro / 1000),
  pro1,
}));
