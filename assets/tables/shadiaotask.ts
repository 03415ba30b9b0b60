import { table } from "#declarations/tables.ts";
import { taskReward } from "./fogTower/rewards.ts";
import { type Deed, taskTypeOf } from "./taskType.ts";

/** A task that a character in the fog tower gives to the player. */
export interface ShadiaotaskRow {
  id: number;
  des: string;
  /** Its difficulty, from 1 to 3. */
  level: number;
  /** The required number. */
  progress: number;
  /** The drop with the reward. */
  reward: number;
  /** The row of `taskType` that leads to the place of the task. */
  taskId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    shadiaotask: ShadiaotaskRow;
  }
}

const tasks: readonly (readonly [deed: Deed, progress: number, level: 1 | 2 | 3])[] = [
  ["income", 2, 1],
  ["chats", 2, 1],
  ["friendGifts", 3, 1],
  ["levelUps", 5, 1],
  ["draws", 3, 1],
  ["arenaFights", 2, 1],
  ["tavernTasks", 3, 2],
  ["quickExploration", 2, 2],
  ["stageFights", 5, 2],
  ["arenaFights", 5, 2],
  ["draws", 10, 2],
  ["thrones", 1, 2],
  ["tavernTasks", 6, 3],
  ["arenaWins", 5, 3],
  ["weaponLevels", 5, 3],
  ["trainings", 5, 3],
];

export const shadiaotask = table(
  "shadiaotask",
  ["id"],
  tasks.map(([deed, progress, level], index): ShadiaotaskRow => {
    const { text, type } = taskTypeOf(deed);
    const des = text.replace("%0", String(progress));
    return { id: index + 1, des, level, progress, reward: taskReward(level), taskId: type };
  }),
);
