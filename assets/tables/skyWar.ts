import { table } from "#declarations/tables.ts";

/** A boss of the sky war. */
export interface SkyWarRow {
  id: number;
  monsterGroup: number;
  hp: number;
  /** The rewards for a player's damage to the boss: the lowest and the highest damage, and the drops. */
  scoreAndDrop: Readonly<Record<number, [bounds: [from: number, to: number], drops: number[]]>>;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    skyWar: SkyWarRow;
  }
}

const million = 1_000_000;
/** In hundreds of millions. The guilds of a town beat each boss within some minutes. */
const lives = [4, 6, 8, 10, 13, 16, 20, 25];
/** In millions: the highest damage of each reward. */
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
