import type { Deed } from "../taskType.ts";
import { weaponNumbers } from "./growth.ts";

/** What the player does for a super weapon. */
interface UnlockTask {
  deed: Deed;
  /** How many, by weapon. */
  aims: readonly number[];
  /** What it gives for the first weapon; for the others as many times more. */
  reward: readonly [kind: number, item: number, count: number];
}

/** A sensible player has all weapons after about a week. */
const unlockTasks: readonly UnlockTask[] = [
  { deed: "stage", aims: [50, 70, 85, 100, 115], reward: [30_000, 20_021, 20] },
  { deed: "heroLevel", aims: [30, 40, 50, 60, 80], reward: [30_000, 20_022, 10] },
  { deed: "playerLevel", aims: [18, 24, 30, 36, 42], reward: [10_000, 1001, 50] },
  { deed: "quickExploration", aims: [2, 4, 7, 10, 14], reward: [30_000, 20_023, 500] },
];

const idOf = (weapon: number, index: number) => 6_000_001 + 10_000 * weapon + 100 * (index + 1);

/** The ids of a weapon's tasks: 6010101 to 6010401 for the first. */
export const unlockTasksOf = (weapon: number) => unlockTasks.map((_, index) => idOf(weapon, index));

export const unlockTaskRows = weaponNumbers.flatMap((weapon) =>
  unlockTasks.map(({ deed, aims, reward: [kind, item, count] }, index) => ({
    id: idOf(weapon, index),
    deed,
    aim: aims[weapon - 1]!,
    reward: `${kind}_${item}_${count * weapon}`,
  })),
);
