import { table } from "#declarations/tables.ts";
import {
  alliedArmies,
  alliedArmy,
  duelist,
  enemiesOf,
  hardestFight,
  lonelyBoss,
  topFight,
  wholeArmies,
  wholeArmy,
} from "./monsters/armies.ts";
import { challengeGroups } from "./monsters/bossChallenge.ts";
import { superBossGroups } from "./monsters/superBoss.ts";
import { throneGuards } from "./monsters/thrones.ts";

/** The enemies of a fight. */
export interface MonsterGroupRow {
  group: number;
  name: string;
  lv: number;
  /** The monsters by position: two in the front row and four behind. 0 stands for an empty place. */
  monsterId: number[];
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    monsterGroup: MonsterGroupRow;
  }
}

/** `count` groups, numbered from `first` on. Their strength grows from the fight `from` to the fight `to`. */
interface Range {
  first: number;
  count: number;
  from: number;
  to: number;
  enemies?: (fight: number, index: number) => Omit<MonsterGroupRow, "group">;
}

/**
 * The groups 1 to 1020 are the fights in order of difficulty. The tables of stages, floors and copies refer to them.
 * The numbers of the other groups are fixed, because their features rely on them.
 */
const ranges: Range[] = [
  { first: 1, count: hardestFight, from: 1, to: hardestFight },
  // The later stages of the chapters
  { ...wholeArmies, from: 0, to: wholeArmies.count - 1, enemies: wholeArmy },
  { ...alliedArmies, from: 0, to: alliedArmies.count - 1, enemies: alliedArmy },
  // Bloodlines
  { first: 10_160, count: 480, from: 100, to: topFight },
  // Guild bosses
  { first: 20_001, count: 120, from: 40, to: topFight, enemies: lonelyBoss },
  // The space-time illusion. Each floor has five duels; the last one is against a boss and its guard
  { first: 30_001, count: 800, from: 90, to: topFight, enemies: (fight, index) => duelist(fight, index % 5) },
  // The guardians of the army souls. Those of the best soul come first
  { first: 50_001, count: 52, from: topFight, to: 120 },
  // Hero spirits
  {
    first: 51_001,
    count: 3,
    from: 302,
    to: 304,
    enemies: (fight) => ({ ...lonelyBoss(fight), name: "英灵" }),
  },
  // The bosses of all servers, one for each day
  { first: 51_101, count: 7, from: 483, to: 489, enemies: lonelyBoss },
  // The eight bosses of the sky war
  { first: 51_201, count: 8, from: 409, to: 493, enemies: lonelyBoss },
  // The world bosses, one for each day
  { first: 60_001, count: 7, from: 361, to: 367, enemies: lonelyBoss },
];

export const monsterGroup = table(
  "monsterGroup",
  ["group"],
  [
    ...ranges.flatMap(({ first, count, from, to, enemies = enemiesOf }) =>
      Array.from({ length: count }, (_, index) => ({
        group: first + index,
        ...enemies(Math.round(from + ((to - from) * index) / (count - 1)), index),
      })),
    ),
    ...superBossGroups,
    ...challengeGroups,
    ...throneGuards,
  ],
);
