import type { MonsterGroupRow } from "../monsterGroup.ts";
import { bossOf, wavesOf } from "./armies.ts";

/** The super boss's armies: in each map those of one camp. */

export const [mapCount, stagesOfMap] = [6, 8];
export const difficulties = [1, 2, 3];
const firstGroup = 70_001;
const waves = 3;

/** How strong a stage is. The last one of a map is a step ahead. */
const rankOf = (index: number, difficulty: number) =>
  Math.round(8 + 0.7 * index + 1.6 * (difficulty - 1)) + (index % stagesOfMap === stagesOfMap - 1 ? 1 : 0);

const campOf = (index: number) => Math.floor(index / stagesOfMap);

/** The groups of a stage's waves, for each difficulty. */
export const groupsOf = (index: number): number[][] =>
  difficulties.map((difficulty) => {
    const first = firstGroup + waves * (difficulties.length * index + difficulty - 1);
    return Array.from({ length: waves }, (_, wave) => first + wave);
  });

export const superBossGroups: MonsterGroupRow[] = Array.from(
  { length: mapCount * stagesOfMap },
  (_, index) => index,
).flatMap((index) =>
  groupsOf(index).flatMap((groups, place) => {
    const enemies = wavesOf(rankOf(index, difficulties[place]!), campOf(index));
    return groups.map((group, wave) => ({ group, ...enemies[wave]! }));
  }),
);

export const bossOfStage = (index: number) => bossOf(rankOf(index, 1), campOf(index));
