import type { Maze } from "#dungeons/fogTower/records.ts";

/** For tests: an untouched floor of the tower, except for the given values. */
export const mazeWith = (known: Partial<Maze>): Maze => ({
  stage: 1,
  season: 1,
  score: 0,
  resetCount: 0,
  findKey: 0,
  eventMap: {},
  posMountInfo: {},
  posAnswer: {},
  posTask: {},
  scoreReward: [],
  dropMap: {},
  log: {},
  ...known,
});
