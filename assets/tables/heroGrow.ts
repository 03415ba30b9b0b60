import { table } from "#declarations/tables.ts";
import { card } from "./card.ts";

/** The attributes of a hero at the first level, and their increase with each level. The stars are not included. */
export interface HeroGrowRow {
  /** The hero that stands for it in bonds. */
  id: number;
  atk: number;
  hp: number;
  def: number;
  speed: number;
  atkGrow: number;
  hpGrow: number;
  defGrow: number;
  speedGrow: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    heroGrow: HeroGrowRow;
  }
}

export const heroGrow = table(
  "heroGrow",
  ["id"],
  card.rows
    .filter(({ type }) => type)
    .map(({ base_hero, atk, hp, def, speed, atkAdd, hpAdd, defAdd, speedAdd }) => ({
      id: base_hero,
      atk,
      hp,
      def,
      speed,
      atkGrow: atkAdd / 1000,
      hpGrow: hpAdd / 1000,
      defGrow: defAdd / 1000,
      speedGrow: speedAdd / 1000,
    })),
);
