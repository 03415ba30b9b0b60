/*
 * Sends one claim after another to the server, walking the activity tables and awaiting each
 * answer. Rewards with a table row of their own go through claim, which remembers successes in a
 * set for the whole module, so that later calls skip them. The other requests go out on each call.
 * A rejected request does not stop the rest.
 */
import { activity101 } from "#assets/tables/activity101.ts";
import { activity102 } from "#assets/tables/activity102.ts";
import { activitySevenDay2 } from "#assets/tables/activitySevenDay2.ts";
import { activitySevenDayPrize2 } from "#assets/tables/activitySevenDayPrize2.ts";
import { awardBase } from "#assets/tables/awardBase.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import type { TestClient } from "#tests/TestClient.ts";

const { code } = HP_proto;
const taken = new Set<string>();

/** Claims the free rewards from the activities of the first days. He buys nothing there. */
export async function collectFirstDays(client: TestClient): Promise<void> {
  const claim = async (name: string, request: () => Promise<unknown>) => {
    if (taken.has(name)) return;
    // A refused claim stays out of the set, so the next call asks for it again.
    await request().then(
      () => taken.add(name),
      () => {},
    );
  };
  // The next login gift and online reward, and today's reward for signing in
  for (const { id: awardId } of activity101.rows)
    await claim(`101 ${awardId}`, () => client.ask(code.FRESH_GET_EIGHT_LOGIN_REWARDS_C, { awardId }));
  for (const message of [code.ACTIVITY_103_REWARD_C, code.ACTIVITY_202_REWARD_C] as const)
    await client.ask(message, {}).catch(() => {});
  // The race for levels, and other activities that consist of tasks
  for (const activityId of [104, 105, 204, 205, 206, 207, 208, 209])
    await client.ask(code.ACTIVITY_TASK_ACTIVITY_AWARD_ONE_KEY, { activityId }).catch(() => {});

  const taskType = TaskType.SEVEN_DAY;
  for (const { id, type, cost } of activity102.rows) {
    const task = () => client.ask(code.TASK_GET_AWARD_C, { taskType, taskId: id });
    const gift = () => client.ask(code.ACTIVITY_102_GET_AWARD_C, { awardId: id });
    // A row with a type is claimed as a task, whatever its cost. Without a type, a cost of "0"
    // makes it a gift, and a cost of "60" skips it.
    if (type || cost === "0") await claim(`102 ${id}`, type ? task : gift);
  }
  // Rows of type 2 or less are claimed by collectTasks in rewards.ts.
  for (const { id: awardId } of awardBase.rows.filter(({ type }) => type === 3))
    await claim(`102 ${awardId}`, () => client.ask(code.TASK_GET_ACTIVE_AWARD_C, { taskType, awardId }));
  for (const { id, sales } of activitySevenDay2.rows)
    if (!sales) await claim(`7 ${id}`, () => client.ask(NetConst.GW_CLIENT_7_DAYS_DAILY_REWARD, { id }));
  // The word box separates these names from the daily ones: "7 1" and "7 box 1" are two claims.
  for (const { id } of activitySevenDayPrize2.rows)
    await claim(`7 box ${id}`, () => client.ask(NetConst.GW_CLIENT_7_DAYS_PROGRESS_REWARD, { id }));
}
