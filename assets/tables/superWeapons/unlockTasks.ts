import { weaponNumbers } from "./growth.ts";

/** What the player does for a super weapon. The types are those of `taskType`. */
interface UnlockTask {
  type: number;
  name: string;
  /** How many, by weapon. */
  aims: readonly number[];
  /** What it gives for the first weapon; for the others as many times more. */
  reward: readonly [kind: number, item: number, count: number];
}

/** A sensible player has all weapons after about a week. */
const unlockTasks: readonly UnlockTask[] = [
  { type: 121, name: "通关主线%0关", aims: [50, 70, 85, 100, 115], reward: [30_000, 20_021, 20] },
  { type: 122, name: "将任意英雄升至%0级", aims: [30, 40, 50, 60, 80], reward: [30_000, 20_022, 10] },
  { type: 101, name: "指挥官等级达到%0级", aims: [18, 24, 30, 36, 42], reward: [10_000, 1001, 50] },
  { type: 120, name: "累计快速探索%0次", aims: [2, 4, 7, 10, 14], reward: [30_000, 20_023, 500] },
];

const idOf = (weapon: number, index: number) => 6_000_001 + 10_000 * weapon + 100 * (index + 1);

/** The ids of a weapon's tasks: 6010101 to 6010401 for the first. */
export const unlockTasksOf = (weapon: number) => unlockTasks.map((_, index) => idOf(weapon, index));

export const unlockTaskRows = weaponNumbers.flatMap((weapon) =>
  unlockTasks.map(({ type, name, aims, reward: [kind, item, count] }, index) => ({
    id: idOf(weapon, index),
    name,
    param: String(aims[weapon - 1]),
    reward: `${kind}_${item}_${count * weapon}`,
    oldTaskType: type,
  })),
);
