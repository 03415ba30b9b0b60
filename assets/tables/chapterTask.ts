import { story } from "#assets/texts/story.ts";
import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";
import { type Deed, taskTypeOf } from "./taskType.ts";

export interface ChapterTaskRow {
  id: number;
  /** The task's chapter. */
  taskType: number;
  /** The deed that counts. */
  task_type: Deed;
  /** "%0" stands for the required number. */
  text: string;
  num: number;
  reward: string;
  /** The row of `taskType` that leads to the place of the task, 0 for none. */
  oldTaskId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    chapterTask: ChapterTaskRow;
  }
}

/** The number of cleared stages at the end of a chapter. The story ends with stage 600. */
export function lastStage(chapter: number): number {
  if (chapter === 1) return 5;
  const late = Math.max(0, chapter - 10);
  return 10 * (chapter - 1) + 5 * Math.round((late * 12) / 11);
}

/** The levels that players usually have at a stage. */
const heroLevel = (stage: number) => 5 * Math.ceil((5 + 0.35 * stage) / 5);
const playerLevel = (stage: number) => Math.ceil(2 + stage / 7);

type Aim = readonly [task: Deed, num: number];

/** Tasks that change from chapter to chapter. The tasks for stages and hero levels come in addition. */
function others(chapter: number): Aim[] {
  const aims: Aim[] = [
    ["playerLevel", playerLevel(lastStage(chapter))],
    ["income", 2 * chapter],
    chapter % 2 ? ["equipment", Math.min(24, 2 + 2 * chapter)] : ["quickExploration", chapter],
  ];
  if (chapter % 3 === 1) aims.push(["heroes", Math.min(50, 7 + chapter)]);
  if (chapter % 3 === 0 && chapter > 12) aims.push(["towerFloor", 5 * (chapter - 12)]);
  return aims;
}

const rewards = (chapter: number) => [
  "10000_1001_30",
  `10000_1014_${rounded(600 + 700 * chapter)}`,
  "30000_20004_2",
  `10000_1002_${rounded(1000 + 900 * chapter)}`,
  "10000_1001_20",
  "30000_20004_2",
];

function tasksOf(chapter: number): ChapterTaskRow[] {
  const stage = lastStage(chapter);
  const aims: Aim[] = [["stage", stage], ["heroLevel", heroLevel(stage)], ...others(chapter)];
  return aims.map(([task_type, num], index) => ({
    id: 100 * chapter + index + 1,
    taskType: chapter,
    task_type,
    text: taskTypeOf(task_type).text,
    num,
    reward: rewards(chapter)[index]!,
    oldTaskId: taskTypeOf(task_type).type,
  }));
}

export const chapterTask = table(
  "chapterTask",
  ["id"],
  story.flatMap((_, index) => tasksOf(index + 1)),
);
