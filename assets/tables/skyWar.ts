import { table } from "#declarations/tables.ts";

/** A boss of the sky war. */
export interface SkyWarRow {
  id: number;
  monsterGroup: number;
  hp: number;
  /** What a player earns by his damage to it: from and to, and the drops. */
  scoreAndDrop: Readonly<Record<number, [bounds: [from: number, to: number], drops: number[]]>>;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    skyWar: SkyWarRow;
  }
}

const million = 1_000_000;
/** In hundreds of millions: the guilds of a town fell each of them in some minutes. */
const lives = [4, 6, 8, 10, 13, 16, 20, 25];
/** Damage in millions at which the tiers of rewards end. */
const tiers = [1, 10, 50, 1000];
const firstDrop = 304_011;

const scoreAndDrop: SkyWarRow["scoreAndDrop"] = Object.fromEntries(
  tiers.map((to, index) => [
    index + 1,
    [[(tiers[index - 1] ?? 0) * million, to * million], [firstDrop + index]],
  ]),
);

export const skyWar = table(
  "skyWar",
  ["id"],
  lives.map((life, index): SkyWarRow => {
    return { id: index + 1, monsterGroup: 51_201 + index, hp: 100 * life * million, scoreAndDrop };
  }),
);
