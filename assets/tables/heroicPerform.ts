import { table } from "#declarations/tables.ts";
import { starId } from "./heroes/rowIds.ts";
import { heroicBattle } from "./heroicBattle.ts";
import { monster } from "./monster.ts";
import { monsterGroup } from "./monsterGroup.ts";

/** The fighters in the background show of the hero spirits. They appear as long as no players have fought yet. */
export interface HeroicPerformRow {
  id: number;
  /** A row of `heroicBattle`. The last row with the same type here is the spirit. */
  type: number;
  name: string;
  /** A hero and his star, for example "10511_1051106". */
  model: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    heroicPerform: HeroicPerformRow;
  }
}

/** The attackers of each spirit, in the order of the places: two in front, three behind them. */
const attackers = [
  [10_506, 30_504, 40_509, 10_505, 60_502],
  [20_505, 50_505, 10_510, 40_507, 30_505],
  [40_511, 20_509, 60_504, 50_507, 10_502],
];
const firstStar = 5;

const modelOf = (hero: number, star: number) => `${hero}_${starId(hero, star)}`;

function spiritIn(group: number): string {
  const { monsterId } = monsterGroup.rows.find((row) => row.group === group)!;
  const { heroID, star } = monster.rows.find(({ id }) => monsterId.includes(id))!;
  return modelOf(heroID, star);
}

export const heroicPerform = table(
  "heroicPerform",
  ["id"],
  heroicBattle.rows
    .flatMap(({ id: type, monster: group }, index) => [
      ...attackers[index]!.map((hero, place) => ({
        type,
        name: `${place + 1}号位`,
        model: modelOf(hero, firstStar),
      })),
      { type, name: "boss", model: spiritIn(group) },
    ])
    .map((row, index) => ({ id: index + 1, ...row })),
);
