/**
 * The rewards of the super boss, by map. The maps begin with 1. Chances are in ten-thousandths; entries without a
 * chance are certain.
 */

const maps = [1, 2, 3, 4, 5, 6];
const steps = [1, 2, 3];

/** The drop for each victory, by difficulty. */
export const winDrop = (map: number, difficulty: number) => 10_070_000 + 10 * map + difficulty;
/** The drop for the first, second and third star of a stage. */
export const starDrop = (map: number, star: number) => 10_071_000 + 10 * map + star;
/** The drop for the total number of stars. */
export const totalDrop = (index: number) => 10_072_001 + index;

/** The numbers of stars that have a reward. */
export const starGoals = [3, 9, 15, 24, 33, 42, 54, 66, 78, 90, 102, 114, 126, 135, 144];

export const superBossDrops: [id: number, contents: string][] = [
  ...maps.flatMap((map) =>
    steps.map((difficulty): [number, string] => {
      const worth = map + difficulty;
      const entries = [
        `10000_1002_${4000 * worth}`,
        `30000_20043_${worth}_8000`,
        `10000_1014_${3000 * worth}_6000`,
        `30000_20044_${Math.ceil(worth / 3)}_3000`,
        `30000_20004_${difficulty}_2000`,
        "30000_20005_1_400",
      ];
      return [winDrop(map, difficulty), entries.join()];
    }),
  ),
  ...maps.flatMap((map) =>
    [`10000_1001_${10 + 5 * map}`, `30000_20043_${10 * map}`, `30000_20004_${map}`].map(
      (contents, index): [number, string] => [starDrop(map, index + 1), contents],
    ),
  ),
  ...starGoals.map((_, index): [number, string] => [
    totalDrop(index),
    `10000_1001_${50 + 10 * index},30000_20044_${5 + 3 * index},30000_20005_${1 + Math.floor(index / 3)}`,
  ]),
];
