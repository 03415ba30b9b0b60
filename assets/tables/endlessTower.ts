import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";
import { bossFrom, topFight } from "./monsters/armies.ts";

/** A floor of the endless tower. */
export interface EndlessTowerRow {
  id: number;
  /** The monster group. */
  unit: number;
  /** Three groups of buffs, each joined by "_". After this floor, the player is offered one buff from each group. */
  randSkill1: string;
  randSkill2: string;
  randSkill3: string;
  /** The reward for passing the floor for the first time. */
  passAward: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    endlessTower: EndlessTowerRow;
  }
}

const floors = 900;
/** The number of floors in each deck of the ship. The last floor of a deck has a boss. */
const deck = 5;
const decks = floors / deck;
/**
 * The strength of the fight on the first deck. On the lower decks it grows faster, so that the first run does not last
 * too long.
 */
const first = 180;
const growth = 0.7;

function unitOf(floor: number): number {
  const place = (floor - 1) % deck;
  const height = (floor - 1 - place) / deck / (decks - 1);
  const fight = Math.min(topFight, Math.round(first + (topFight - first) * height ** growth) + place);
  return place === deck - 1 ? bossFrom(fight) : fight;
}

export const endlessTower = table(
  "endlessTower",
  ["id"],
  Array.from({ length: floors }, (_, index) => ({
    id: index + 1,
    unit: unitOf(index + 1),
    randSkill1: "101_102_103_104",
    randSkill2: "201_202_203_204",
    randSkill3: "301_302",
    passAward: `10000_1002_${rounded(2000 + 100 * index)},10000_1014_${rounded(1500 + 80 * index)}`,
  })),
);
