/*
 * Sends the requests for the main stages first, then those for chapters, then those for tasks,
 * each after the answer to the one before. A success repeats the quick request or enters a chapter
 * reward in the set of taken ones; elsewhere the result is ignored. Chapter rewards are thus asked
 * for until they succeed once, but task rewards on every call.
 */
import { awardBase } from "#assets/tables/awardBase.ts";
import { chapter } from "#assets/tables/chapter.ts";
import { chapterTask } from "#assets/tables/chapterTask.ts";
import { mainFbReachReward } from "#assets/tables/mainFbReachReward.ts";
import { milestone } from "#assets/tables/milestone.ts";
import { milestoneTask } from "#assets/tables/milestoneTask.ts";
import { HP_proto } from "#schema/schema.ts";
import { isOpen } from "#server/services/modules.ts";
import type { SimulatedPlayer } from "./SimulatedPlayer.ts";

const { code } = HP_proto;
const milestones = 205;
const taken = new Set<string>();

/** Claims everything that he has received or earned. */
export async function collect(player: SimulatedPlayer): Promise<void> {
  const { client, stage } = player;
  await player.tried(client.ask(code.MAIN_FB_ON_HOOK_C, {}));
  // Runs until a request fails; no count limits it.
  while (await player.tried(client.ask(code.MAIN_FB_QUICK_C, {})));
  // Takes the last row below the stage: with rows 5, 10 and 15, stage 10 gives 5 and stage 11
  // gives 10. At stage 5 nothing is due.
  const due = mainFbReachReward.rows.findLast(({ reached }) => reached < stage);
  for (const type of [1, 2])
    if (due) await player.tried(client.ask(code.MAIN_FB_REACH_AWARD_C, { awardId: due.reached, type }));
  await readChapters(player);
  await collectTasks(player);
}

/** The rewards for chapter tasks, for chapters, and their big rewards. */
async function readChapters({ client, quietly, stage }: SimulatedPlayer): Promise<void> {
  // Each list is cut by the stage: at stage 5, its first 15 rows are tried.
  for (const [type, rows] of [
    [1, chapterTask.rows],
    [2, chapter.rows],
    [3, chapter.rows],
  ] as const)
    for (const { id } of rows.slice(0, 10 + stage)) {
      // The type belongs to the name because the chapters are walked twice: "2 7" and "3 7" are
      // different rewards.
      const name = `${type} ${id}`;
      if (!taken.has(name) && (await quietly(client.ask(code.GET_CHAPTER_TASK_AWARD, { type, id }))))
        taken.add(name);
    }
}

/** The rewards for daily tasks, weekly tasks and achievements, and the boxes for their points. */
async function collectTasks({ client, quietly, account }: SimulatedPlayer): Promise<void> {
  for (const taskType of [1, 2, 3]) await quietly(client.ask(code.TASK_GET_AWARD_ONE_KEY, { taskType }));
  for (const { id: awardId, type: taskType } of awardBase.rows.filter(({ type }) => type <= 2))
    await quietly(client.ask(code.TASK_GET_ACTIVE_AWARD_C, { taskType, awardId }));
  await quietly(client.ask(code.GET_PASS_AWARD, { isGetAll: 1, getAwardLv: 0, index: 0 }));
  if (!isOpen(account, milestones)) return;
  // Sends the row's type as the id, while the milestones below send their own id.
  for (const { type: id } of milestoneTask.rows)
    await quietly(client.ask(code.GET_MILESTONE_AWARD, { type: 1, id }));
  for (const { id } of milestone.rows) await quietly(client.ask(code.GET_MILESTONE_AWARD, { type: 2, id }));
}
