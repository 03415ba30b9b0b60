import { table } from "#declarations/tables.ts";
import { between, stars } from "./bloodWeapons/families.ts";

/** An attribute that refining can give to blood weapons of a certain star. */
export interface BloodAttrWashRow {
  id: number;
  star: number;
  attrId: number;
  /** 1 for a plain value, 2 for tenths of a percent. */
  valueType: number;
  attrMin: number;
  attrMax: number;
  /** The weight compared with the other attributes of the same star. */
  weight: number;
  /** After this number of refinements, the values come close to their maximum. */
  maxNum: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    bloodAttrWash: BloodAttrWashRow;
  }
}

/** `first` and `last` are the maximum at the first and at the tenth star. The minimum is half of it. */
const attributes: [attrId: number, valueType: number, first: number, last: number, weight: number][] = [
  [201, 1, 290, 1498, 20],
  [202, 1, 2900, 14_980, 20],
  [204, 1, 4, 20, 10],
  [201, 2, 20, 80, 10],
  [219, 2, 20, 80, 10],
  [214, 2, 30, 120, 10],
  [211, 2, 20, 80, 10],
  [215, 2, 20, 80, 10],
];

export const bloodAttrWash = table(
  "bloodAttrWash",
  ["id"],
  stars.flatMap((star) =>
    attributes.map(([attrId, valueType, first, last, weight], index) => {
      const attrMax = between(first, last, star);
      return {
        id: 10_000 + 100 * star + index + 1,
        star,
        attrId,
        valueType,
        attrMin: Math.floor(attrMax / 2),
        attrMax,
        weight,
        maxNum: 20,
      };
    }),
  ),
);
