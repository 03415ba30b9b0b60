import { table } from "#declarations/tables.ts";

/** A step of cheering the army on against the boss of all servers. */
export interface CrossBossFightingRow {
  id: number;
  /** The price of this step in gold bars. */
  Gold: number;
  /** The damage bonus in percent, by the number of the attribute. */
  attr: Readonly<Record<number, number>>;
  desc: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    crossBossFighting: CrossBossFightingRow;
  }
}

const damage = 217;
const prices = [30, 40, 50, 60, 70, 80, 100, 120, 200, 250];
const bonuses = [5, 10, 15, 20, 30, 40, 50, 65, 80, 100];

export const crossBossFighting = table(
  "crossBossFighting",
  ["id"],
  prices.map((Gold, index) => {
    const bonus = bonuses[index]!;
    return { id: index + 1, Gold, attr: { [damage]: bonus }, desc: `全军伤害+${bonus}%` };
  }),
);
