import type { MonsterRow } from "../monster.ts";
import type { MonsterGroupRow } from "../monsterGroup.ts";
import { bossFor, wavesOf } from "./armies.ts";

/** The super bosses and their armies. Each map has the armies of one camp, led by its best heroes. */

export const [mapCount, stagesOfMap] = [6, 8];
export const difficulties = [1, 2, 3];
const [firstGroup, firstBoss] = [70_001, 80_001];
const waves = 3;

/** The rank of a stage's enemies. The last stage of a map is one rank higher. */
const rankOf = (index: number, difficulty: number) =>
  Math.round(8 + 0.7 * index + 1.6 * (difficulty - 1)) + (index % stagesOfMap === stagesOfMap - 1 ? 1 : 0);

const campOf = (index: number) => Math.floor(index / stagesOfMap);

/** All stages with all their difficulties. */
const fights = Array.from({ length: mapCount * stagesOfMap * difficulties.length }, (_, number) => {
  const index = Math.floor(number / difficulties.length);
  const rank = rankOf(index, difficulties[number % difficulties.length]!);
  const boss = bossFor(campOf(index), (index % stagesOfMap) - stagesOfMap, firstBoss + number, rank);
  const groups = Array.from({ length: waves }, (__, wave) => firstGroup + waves * number + wave);
  return { rank, camp: campOf(index), boss, groups };
});

const fightsOf = (index: number) =>
  fights.slice(difficulties.length * index, difficulties.length * (index + 1));

/** The monster groups of a stage's waves, for each difficulty. The next function returns the hero who leads them. */
export const groupsOf = (index: number): number[][] => fightsOf(index).map(({ groups }) => groups);
export const bossOfStage = (index: number): number => fightsOf(index)[0]!.boss.heroID;

export const superBosses: MonsterRow[] = fights.map(({ boss }) => boss);

export const superBossGroups: MonsterGroupRow[] = fights.flatMap(({ rank, camp, boss, groups }) => {
  const enemies = wavesOf(rank, camp, boss.id);
  return groups.map((group, wave) => ({ group, ...enemies[wave]! }));
});
