import type { Deed } from "../taskType.ts";
import { weaponNumbers } from "./growth.ts";

/** A task that unlocks a super weapon. */
interface UnlockTask {
  deed: Deed;
  /** The required number for each weapon. */
  aims: readonly number[];
  /** The reward for the first weapon. For the second weapon it is twice as much, and so on. */
  reward: readonly [kind: number, item: number, count: number];
}

/** A sensible player unlocks all weapons within about a week. */
const unlockTasks: readonly UnlockTask[] = [
  { deed: "stage", aims: [50, 70, 85, 100, 115], reward: [30_000, 20_021, 20] },
  { deed: "heroLevel", aims: [30, 40, 50, 60, 80], reward: [30_000, 20_022, 10] },
  { deed: "playerLevel", aims: [18, 24, 30, 36, 42], reward: [10_000, 1001, 50] },
  { deed: "quickExploration", aims: [2, 4, 7, 10, 14], reward: [30_000, 20_023, 500] },
];

const idOf = (weapon: number, index: number) => 6_000_001 + 10_000 * weapon + 100 * (index + 1);

/** The ids of a weapon's tasks. For the first weapon, they are 6010101 to 6010401. */
export const unlockTasksOf = (weapon: number) => unlockTasks.map((_, index) => idOf(weapon, index));

export const unlockTaskRows = weaponNumbers.flatMap((weapon) =>
  unlockTasks.map(({ deed, aims, reward: [kind, item, count] }, index) => ({
    id: idOf(weapon, index),
    deed,
    aim: aims[weapon - 1]!,
    reward: `${kind}_${item}_${count * weapon}`,
  })),
);
