import { table } from "#declarations/tables.ts";

/** A hero of the idle world. He fights with weapons instead of skills. */
export interface HookHeroRow {
  id: number;
  /** The skeleton. */
  model: string;
  /** In pixels per frame: the speeds for walking, rushing and falling back. */
  speed1: number;
  speed2: number;
  speed3: number;
  /** The usual and the alternative weapon, with the weight of each. */
  weapons: [number, number];
  weponsRates: [number, number];
  scale: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    hookHero: HookHeroRow;
  }
}

const row = (id: number, model: string, speed2: number): HookHeroRow => ({
  id,
  model,
  speed1: 2,
  speed2,
  speed3: 1,
  weapons: [101 + id * 100, 102 + id * 100],
  weponsRates: [40, 20],
  scale: 0.5,
});

export const hookHero = table(
  "hookHero",
  ["id"],
  [row(0, "guaji_hdkt", 4), row(1, "guaji_bz", 10), row(2, "guaji_kntk", 6)],
);
