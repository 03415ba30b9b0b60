import type { MonsterRow } from "../monster.ts";
import type { MonsterGroupRow } from "../monsterGroup.ts";
import { bossFor, wavesOf } from "./armies.ts";

/** The bosses of the challenge. Each stage has the three best heroes of a camp, at all difficulties. */

export const [stageCount, bossesOfStage] = [6, 3];
/** The rank of a stage's first boss at each difficulty. The other bosses are a little stronger. */
const ranks = [1, 6, 13, 25, 44];
const [firstGroup, firstBoss] = [75_001, 85_001];

const fights = Array.from({ length: stageCount * bossesOfStage * ranks.length }, (_, index) => {
  const boss = Math.floor(index / ranks.length);
  const [camp, place] = [Math.floor(boss / bossesOfStage), boss % bossesOfStage];
  const rank = ranks[index % ranks.length]! + place;
  return {
    rank,
    camp,
    group: firstGroup + index,
    leader: bossFor(camp, place - bossesOfStage, firstBoss + index, rank),
  };
});

/** The monster group and the hero of each boss, in the order of stages, bosses and difficulties. */
export const challenges = fights.map(({ group, leader }) => ({
  group,
  hero: leader.heroID,
  star: leader.star,
}));

export const challengeBosses: MonsterRow[] = fights.map(({ leader }) => leader);

/** A boss fights together with some of its soldiers. */
export const challengeGroups: MonsterGroupRow[] = fights.map(({ rank, camp, group, leader }) => ({
  group,
  ...wavesOf(rank, camp, leader.id).at(-1)!,
}));
