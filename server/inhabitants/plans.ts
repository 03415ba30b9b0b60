import { card, type CardRow } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { name1 } from "#assets/tables/name1.ts";
import { picframe } from "#assets/tables/picframe.ts";
import { trialTower } from "#assets/tables/trialTower.ts";
import { Chance } from "#server/battle/Chance.ts";

/**
 * The plans from which the people of the town are made. They come from a fixed seed, so the people are the same after
 * each start of the server.
 */

interface HeroInPlan {
  id: number;
  star: number;
  level: number;
}

export interface Plan {
  name: string;
  level: number;
  vip: number;
  /** The present main stage. */
  stage: number;
  /** The present floor of the trial tower. */
  floor: number;
  /** The days since the role was created, and the hours since the last login. */
  age: number;
  away: number;
  frame: number;
  /** Starts with the strongest. */
  heroes: HeroInPlan[];
}

const people = 300;
const highestLevel = 130;
/** The decorations without an end. */
const frames = picframe.rows.flatMap(({ id, usetime }) => (usetime ? [] : id));

/** The typical progress of players at some levels. It comes from a week of playing and was extended from there. */
const stages = [
  [1, 1],
  [7, 5],
  [10, 40],
  [23, 74],
  [46, 127],
  [80, 260],
  [highestLevel, 500],
] as const;

function stageAt(level: number): number {
  const next = stages.findIndex(([reached]) => reached >= level);
  const [[fromLevel, from], [toLevel, to]] = [stages[Math.max(0, next - 1)]!, stages[next]!];
  return Math.round(from + ((level - fromLevel) / (toLevel - fromLevel || 1)) * (to - from));
}

/** Someone who has won a main stage has also won the floors of the same difficulty. */
const floorAt = (stage: number) => 1 + (trialTower.rows.findLast(({ unitId }) => unitId < stage)?.id ?? 0);

const fighters = card.rows.filter(({ type, isShow }) => type && isShow);
const starsOf = (row: CardRow) => cardStar.rows.filter(({ cardId }) => cardId === row.id);
const caps = new Map(fighters.map((row) => [row, starsOf(row)]));

/** A typical hero of a player with this level. It has the star that its level needs. */
function heroAt(row: CardRow, playerLevel: number, chance: Chance): HeroInPlan {
  const wanted = Math.round((12 + 1.7 * playerLevel) * (0.8 + 0.2 * chance.next()));
  const steps = caps.get(row)!;
  const { star, maxLv } = steps.find((step) => step.maxLv >= wanted) ?? steps.at(-1)!;
  return { id: row.id, star, level: Math.min(wanted, maxLv) };
}

export function makePlans(seed: number): Plan[] {
  const chance = new Chance(seed);
  const oneOf = <Entry>(entries: readonly Entry[]) => entries[Math.floor(chance.next() * entries.length)]!;
  const [{ name1: first, name2: second }] = name1.rows as [(typeof name1.rows)[0]];
  const halves = [first.split(","), second.split(",")] as const;
  const names = new Set<string>();
  while (names.size < people) names.add(oneOf(halves[0]) + oneOf(halves[1]));
  return [...names].map((name, index) => {
    // Many of the people are beginners, and few have high levels.
    const level = 1 + Math.round((highestLevel - 1) * (index / (people - 1)) ** 1.7);
    const rows = new Set<CardRow>();
    // Beginners rarely have the best heroes.
    const choice = fighters.filter(({ initStar }) => level > 20 || initStar < 5 || chance.next() < 0.2);
    while (rows.size < 7 + level / 20) rows.add(oneOf(choice));
    const heroes = [...rows].map((row) => heroAt(row, level, chance));
    return {
      name,
      level,
      stage: stageAt(level),
      floor: floorAt(stageAt(level)),
      vip: chance.next() < 0.5 ? 0 : Math.floor(chance.next() * (1 + level / 10)),
      age: 1 + Math.round(level * (0.5 + chance.next())),
      away: chance.next() < 0.3 ? 0 : Math.round(72 * chance.next() ** 2),
      frame: level < 15 || chance.next() < 0.4 ? 1 : oneOf(frames),
      heroes: heroes.sort((a, b) => b.star - a.star || b.level - a.level),
    };
  });
}
