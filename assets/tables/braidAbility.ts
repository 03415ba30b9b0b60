import { table } from "#declarations/tables.ts";

/** The bonus in the space copy for a player who has only a few heroes left. */
export interface BraidAbilityRow {
  id: number;
  /** The number of other heroes who are still alive. */
  num: number;
  attr: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    braidAbility: BraidAbilityRow;
  }
}

const percent = [20, 20, 30, 40, 50];

export const braidAbility = table(
  "braidAbility",
  ["id"],
  percent.map((value, index) => ({
    id: index + 1,
    num: percent.length - 1 - index,
    attr: `201_2_${value},203_2_${value}`,
  })),
);
