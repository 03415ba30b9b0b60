import { table } from "#declarations/tables.ts";

/** The bonus for owning a certain number of different skins. */
export interface SkinMilepostRow {
  id: number;
  need: number;
  /** Values by attribute. */
  attr: Record<number, number>;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    SkinMilepost: SkinMilepostRow;
  }
}

const [attack, life, defence] = [201, 202, 203];
/** The table contains percentages in hundredths of a percent. */
const percent = 100;

export const SkinMilepost = table(
  "SkinMilepost",
  ["id"],
  [1, 2, 3, 4, 5, 6, 8, 10].map((need, index) => ({
    id: index + 1,
    need,
    attr: {
      [attack]: need * percent,
      [life]: need * percent,
      ...(need > 3 ? { [defence]: need * percent } : {}),
    },
  })),
);
