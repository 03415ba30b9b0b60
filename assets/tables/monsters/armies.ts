import { maxStarOf, starCap } from "../heroes/growth.ts";
import { type HeroPlan, heroes } from "../heroes/roster.ts";
import { skillsOf } from "../heroes/skillIds.ts";
import type { MonsterRow } from "../monster.ts";
import type { MonsterGroupRow } from "../monsterGroup.ts";

const camps = ["现代", "征服", "帝国", "上古", "史前", "未来"];
/** From this rank on, the best heroes of a camp fight in its army. */
const bestRank = 50;
/** The number of ranks. Those above `bestRank` appear in the last stages and high up in the tower. */
const ranks = 85;
const soldiers = 6;
const [common, boss] = [0, 3];

/**
 * The level of a rank. At first, each rank is five levels above the previous one. Above `bestRank`, players grow more
 * slowly, so the difference is only one or two levels.
 */
const levelOf = (rank: number) =>
  Math.max(1, 5 * (Math.min(rank, bestRank) - 1) + Math.floor(1.5 * Math.max(0, rank - bestRank)));

const close: readonly string[] = ["sword", "axe", "shield"];
const isClose = ({ weapon }: HeroPlan) => close.includes(weapon);
const closeHeroes = new Set(heroes.filter(isClose).map(({ id }) => id));

interface Army {
  /** In the order in which they take their places. Close fighters come first. */
  soldiers: MonsterRow[];
  boss: MonsterRow;
  name: string;
  lv: number;
}

/** Returns the lowest star with which the hero can have that level, or his highest star. */
function starFor(hero: HeroPlan, level: number): number {
  let star = hero.star;
  while (star < maxStarOf(hero) && starCap(star) < level) star++;
  return star;
}

function fighter(id: number, hero: HeroPlan, lv: number, look: number, star = starFor(hero, lv)): MonsterRow {
  const features = look === boss ? skillsOf(hero, star)[2]! : 0;
  return { id, heroID: hero.id, lv, star, look, features };
}

/**
 * The soldiers reach their next stars at different levels, with this distance. If all of them did so at once, that
 * rank would stop players.
 */
const stagger = 4;

/** The army of a camp. With each rank, better heroes of the camp join it. */
function armyOf(rank: number, camp: number): Army {
  const all = heroes.filter((hero) => hero.camp === camp).sort((a, b) => a.star - b.star || a.id - b.id);
  const last = all.length - soldiers;
  // The camps change their soldiers at different ranks.
  const first = Math.min(last, Math.floor((last * rank) / bestRank + (camp - 1) / camps.length));
  const chosen = all.slice(first, first + soldiers).sort((a, b) => Number(isClose(b)) - Number(isClose(a)));
  const leader = all.find((hero) => hero.rank === (rank > bestRank / 2 ? 2 : 1))!;
  const id = 100 * rank + 10 * camp;
  const lv = levelOf(rank);
  return {
    soldiers: chosen.map((hero, place) =>
      fighter(id + place, hero, lv, common, starFor(hero, lv + place * stagger)),
    ),
    boss: fighter(id + 9, leader, lv + 5, boss),
    name: `${camps[camp - 1]}大军`,
    lv,
  };
}

const armies = Array.from({ length: ranks }, (_, rank) => camps.map((_, camp) => armyOf(rank + 1, camp + 1)));

/** Used in the idle world if a land has too few kinds of enemies. */
const standIn: MonsterRow = { ...armies[0]![0]!.soldiers[0]!, id: 1 };

/**
 * The allied armies consist of each camp's legend and its best other hero, who fight as bosses and have all their
 * stars. Each rank is two levels above the previous one.
 */
const alliedRanks = 148;
const firstAlliedLevel = 170;

const champions = Array.from({ length: alliedRanks }, (_, rank) =>
  camps.map((_, camp) => {
    const lv = firstAlliedLevel + 2 * rank;
    const championOf = (place: number) => {
      const hero = heroes.find((one) => one.camp === camp + 1 && one.rank === place)!;
      return fighter(10_000 + 100 * rank + 10 * camp + place, hero, lv, boss, maxStarOf(hero));
    };
    return { best: championOf(1), legend: championOf(2) };
  }),
);

export const monsters = [
  standIn,
  ...armies.flat().flatMap(({ soldiers, boss }) => [...soldiers, boss]),
  ...champions.flat().flatMap(({ best, legend }) => [best, legend]),
];

/** The number of fights for each rank. The number of enemies grows, and the last fight has a boss. */
const fights = 12;
export const hardestFight = ranks * fights;
/** The hardest fight outside the stages. */
export const topFight = bestRank * fights;
const firstFights = [1, 1, 2, 2, 3, 3, 3, 4, 4, 5, 5];
const laterFights = [4, 4, 4, 4, 4, 5, 5, 5, 5, 5, 5];

type Enemies = Omit<MonsterGroupRow, "group">;

/** Returns the enemies of a fight. `fight` is its difficulty, from 1 to `hardestFight`. */
export function enemiesOf(fight: number): Enemies {
  const rank = Math.ceil(fight / fights);
  const { soldiers, boss, name, lv } = armies[rank - 1]![(fight - 1) % camps.length]!;
  const ids = soldiers.map(({ id }) => id);
  const count = (rank === 1 ? firstFights : laterFights)[(fight - 1) % fights];
  const places = count ? ids.slice(0, count) : withLeader(ids.slice(0, rank === 1 ? 2 : 4), boss);
  return { name, lv, monsterId: inSixPlaces(places) };
}

/** The boss stands behind two close fighters. */
const withLeader = (ids: readonly number[], boss: MonsterRow) => [
  ...ids.slice(0, 2),
  boss.id,
  ...ids.slice(2),
];
/** The ids of the monsters, with the close fighters in front. */
const closeFirst = (monsters: readonly MonsterRow[]) =>
  monsters
    .toSorted((a, b) => Number(closeHeroes.has(b.heroID)) - Number(closeHeroes.has(a.heroID)))
    .map(({ id }) => id);
const inSixPlaces = (ids: readonly number[]) => Array.from({ length: 6 }, (_, place) => ids[place] ?? 0);

/** Whole armies: five soldiers and the leader of a camp. */
export const wholeArmies = { first: 2001, count: ranks * camps.length };

export function wholeArmy(index: number): Enemies {
  const { soldiers, boss, name, lv } = armies[Math.floor(index / camps.length)]![index % camps.length]!;
  const ids = soldiers.map(({ id }) => id);
  return { name, lv, monsterId: withLeader(ids.slice(0, 5), boss) };
}

/** Some leaders are stronger than others. With these ranks, the armies of all camps are equally strong. */
const ranksOfCamps: readonly (readonly [first: number, pace: number])[] = [
  [40, 1],
  [40, 0.96],
  [40, 1.15],
  [40, 1.18],
  [38.5, 0.82],
  [40, 1.03],
];

/** Returns the army of a camp by its height above the first one. */
export function wholeArmyOf(height: number, camp: number): number {
  const [first, pace] = ranksOfCamps[camp]!;
  const rank = Math.floor(first + height * pace);
  return wholeArmies.first + camps.length * (rank - 1) + camp;
}

/** Allied armies: the legend of a camp leads the best heroes of the others. */
export const alliedArmies = { first: 3001, count: alliedRanks * camps.length };

export function alliedArmy(index: number): Enemies {
  const rank = champions[Math.floor(index / camps.length)]!;
  const { legend } = rank[index % camps.length]!;
  const others = rank.filter((camp) => camp.legend !== legend).map(({ best }) => best);
  return { name: "联军", lv: legend.lv, monsterId: withLeader(closeFirst(others), legend) };
}

/** Some legends are worth more than others. With these differences in rank, their armies are equally strong. */
const ranksOfLegends = [0, -3, 4, -3, 1, 0];

/** Returns the allied army that the legend of a camp leads. */
export const alliedArmyOf = (rank: number, camp: number): number =>
  alliedArmies.first + camps.length * (Math.floor(rank) + ranksOfLegends[camp]!) + camp;

/** Returns this fight, or the next one with a boss. */
export const bossFrom = (fight: number) => fights * Math.ceil(fight / fights);

/** A boss that many players fight together has no companions. */
export function lonelyBoss(fight: number): Enemies {
  const rank = Math.ceil(fight / fights);
  const { boss, name, lv } = armies[rank - 1]![(fight - 1) % camps.length]!;
  return { name, lv, monsterId: [0, 0, boss.id, 0, 0, 0] };
}

/** The leaders of all camps together. */
export function leadersOf(rank: number): Omit<Enemies, "name"> {
  const leaders = armies[rank - 1]!.map(({ boss }) => boss);
  return { lv: leaders[0]!.lv, monsterId: closeFirst(leaders) };
}

/** The player fights four soldiers one by one. At the fifth place stands the boss with a guard. */
export function duelist(fight: number, place: number): Enemies {
  const { soldiers, boss, name, lv } = armies[Math.ceil(fight / fights) - 1]![(fight - 1) % camps.length]!;
  const ids = place < 4 ? [soldiers[place]!.id, 0] : [boss.id, soldiers[4]!.id];
  return { name, lv, monsterId: [...ids, 0, 0, 0, 0] };
}

/** The waves of a super boss: the vanguard, the troops, and at last the boss with a guard. */
export function wavesOf(rank: number, camp: number, boss: number): Enemies[] {
  const { soldiers, name, lv } = armies[rank - 1]![camp]!;
  const [first, second, third, fourth, fifth] = soldiers.map(({ id }) => id);
  const waves = [
    [first, 0, third, fourth, 0, 0],
    [first, second, third, 0, fifth, 0],
    [first, 0, boss, fourth, 0, 0],
  ];
  return waves.map((monsterId) => ({ name, lv, monsterId: monsterId.map((id) => id ?? 0) }));
}

/** Returns one of the best heroes of a camp as a boss of the given rank. A `place` of −1 is the best hero. */
export function bossFor(camp: number, place: number, id: number, rank: number): MonsterRow {
  const best = heroes
    .filter((hero) => hero.camp === camp + 1)
    .sort((a, b) => a.star - b.star || a.rank - b.rank || a.id - b.id)
    .at(place)!;
  return fighter(id, best, levelOf(rank) + 5, boss);
}
