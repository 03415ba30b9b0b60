import { card, type CardRow } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { name1 } from "#assets/tables/name1.ts";
import { picframe } from "#assets/tables/picframe.ts";
import { trialTower } from "#assets/tables/trialTower.ts";
import { Chance } from "#server/battle/Chance.ts";

/** The people of the town before they live: who they are follows from one seed, and is the same at every start. */

export interface HeroInPlan {
  id: number;
  star: number;
  level: number;
}

export interface Plan {
  name: string;
  level: number;
  vip: number;
  /** The stage of the chapters. */
  stage: number;
  /** The floor of the trial tower. */
  floor: number;
  /** Days since the role was made, and hours since it was last played. */
  age: number;
  away: number;
  frame: number;
  /** The strongest first. */
  heroes: HeroInPlan[];
}

const people = 300;
const highestLevel = 130;
/** Those that are worn for ever. */
const frames = picframe.rows.flatMap(({ id, usetime }) => (usetime ? [] : id));

/** Where players stand at some levels, as a week of playing brings them there and later ones go on. */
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

/** Whoever has won a stage also wins the floors that are as hard. */
const floorAt = (stage: number) => 1 + (trialTower.rows.findLast(({ unitId }) => unitId < stage)?.id ?? 0);

const fighters = card.rows.filter(({ type, isShow }) => type && isShow);
const starsOf = (row: CardRow) => cardStar.rows.filter(({ cardId }) => cardId === row.id);
const caps = new Map(fighters.map((row) => [row, starsOf(row)]));

/** A hero as somebody of this level has it: raised to the star that its level needs. */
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
    // Many are beginners, some have come far.
    const level = 1 + Math.round((highestLevel - 1) * (index / (people - 1)) ** 1.7);
    const rows = new Set<CardRow>();
    // The great heroes are rare among beginners.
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
