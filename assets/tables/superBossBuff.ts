import { table } from "#declarations/tables.ts";

/** An effect that is active in the fight against the super boss itself. */
export interface SuperBossBuffRow {
  id: number;
  bufftype: BuffSide;
  /** An attribute from `attrType`, and its value. */
  debuffType: number;
  BUFF: number;
}

/** The side that becomes stronger. */
export enum BuffSide {
  heroes = 1,
  boss,
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    superBossBuff: SuperBossBuffRow;
  }
}

/** In ten thousandths. */
const gains: Record<BuffSide, [attribute: number, value: number][]> = {
  [BuffSide.heroes]: [
    [217, 1500],
    [218, 1500],
    [213, 2000],
    [212, 1500],
  ],
  [BuffSide.boss]: [
    [217, 800],
    [218, 800],
    [213, 1200],
  ],
};

export const superBossBuff = table(
  "superBossBuff",
  ["id"],
  [BuffSide.heroes, BuffSide.boss].flatMap((bufftype) =>
    gains[bufftype].map(([debuffType, BUFF], index) => ({
      id: 100 * bufftype + index + 1,
      bufftype,
      debuffType,
      BUFF,
    })),
  ),
);
