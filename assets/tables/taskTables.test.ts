/*
 * Checks the required numbers of tasks against the sizes of the tables they depend on. It brings
 * the rows of five task tables into one shape, a type and an aim, then compares the highest aim of
 * each limited deed with the limit.
 */
import { expect, test } from "vitest";
import { activity102 } from "./activity102.ts";
import { activity210 } from "./activity210.ts";
import { braidPass } from "./braidPass.ts";
import { cardCollection } from "./cardCollection.ts";
import { cardStar } from "./cardStar.ts";
import { chapterTask } from "./chapterTask.ts";
import { winnableStages } from "./mainFb.ts";
import { milestoneTask } from "./milestoneTask.ts";
import { playerLv } from "./playerLv.ts";
import { task } from "./task.ts";
import { type Deed, taskTypeOf } from "./taskType.ts";
import { trialTower } from "./trialTower.ts";

test("No task asks for more than the game has", () => {
  const ends = {
    stage: winnableStages,
    towerFloor: trialTower.rows.length,
    spaceFloors: braidPass.rows.length,
    playerLevel: playerLv.rows.length,
    heroLevel: Math.max(...cardStar.rows.map(({ maxLv }) => maxLv)),
    handbook: cardCollection.rows.length,
  } satisfies Partial<Record<Deed, number>>;
  // The first three tables name a deed, which `taskTypeOf` turns into its row; the activity tables
  // already hold the number of the type.
  const tasks = [
    ...task.rows.map(({ task_type, param }) => ({ ...taskTypeOf(task_type), aim: Number(param) })),
    ...chapterTask.rows.map(({ task_type, num }) => ({ ...taskTypeOf(task_type), aim: num })),
    ...milestoneTask.rows.map(({ task_type, num }) => ({ ...taskTypeOf(task_type), aim: num })),
    ...[...activity102.rows, ...activity210.rows].map(({ type, param }) => ({ type, aim: param })),
  ];
  // A deed without tasks passes, as the maximum of no numbers is -Infinity.
  for (const [deed, end] of Object.entries(ends)) {
    const { type, text } = taskTypeOf(deed as Deed);
    const aims = tasks.filter((one) => one.type === type).map(({ aim }) => aim);
    expect(Math.max(...aims), text).toBeLessThanOrEqual(end);
  }
});
