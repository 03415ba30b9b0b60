/*
 * Checks the reward of a newly unlocked module and the timed task that comes with it. Both tests
 * unlock the module, take its reward, do a quick exploration and claim the task. In the second one
 * the time limit passes before the exploration, so the claim fails.
 */
import { afterEach, expect, test, vi } from "vitest";
import { day } from "#declarations/days.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";

const { FUNCTION_GET_REWARD_C, FUNCTION_OPEN_TASK_C, MAIN_FB_QUICK_C } = HP_proto.code;
/**
 * Taking the reward of this module starts this task, and one quick exploration fulfils it.
 */
const [module, task] = [32, 3201];

const server = useServer();
afterEach(() => void vi.restoreAllMocks());

/** The client's data about new modules. */
function noticeOf(client: TestClient) {
  const changes = client.pushes.flatMap(({ record }) => record.attrUpdateInfo ?? []);
  const { UPDATE_FUNCTION_NOTICE } = Const_proto.UpdatePlayerAttrType;
  // The notice is sent whole as JSON text each time, so the last one holds the present state.
  return JSON.parse(changes.findLast(({ attrType }) => attrType === UPDATE_FUNCTION_NOTICE).value);
}
/**
 * The id is sent twice on purpose, since a repeated id must not count as a second task.
 */
const claim = (client: TestClient) => client.ask(FUNCTION_OPEN_TASK_C, { nOpt: 2, vecTaskID: [task, task] });

test("A newly unlocked module gives its reward once, and then a task that can be claimed once", async () => {
  const client = await TestClient.join(server.port, "pupil");
  const take = () => client.ask(FUNCTION_GET_REWARD_C, { m_nOpenId: module });
  await expect(take()).rejects.toThrow(new Refusal(ReturnCode.failed));
  await client.say("s_add_10000_1004_9000");
  await take();
  await expect(take()).rejects.toThrow(new Refusal(ReturnCode.failed));
  // The status goes from 0 for running to 1 for finished and 2 for claimed.
  expect(noticeOf(client)).toMatchObject({ rewardmap: [module], curTaskMap: { [task]: { status: 0 } } });
  await expect(claim(client)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await client.ask(MAIN_FB_QUICK_C, {});
  expect(noticeOf(client).curTaskMap[task]).toMatchObject({ status: 1, process: 1 });
  await claim(client);
  expect(noticeOf(client).curTaskMap[task].status).toBe(2);
  await expect(claim(client)).rejects.toThrow(new Refusal(ReturnCode.failed));
});

test("The task of a new module does not count after its time limit", async () => {
  const client = await TestClient.join(server.port, "late");
  await client.say("s_add_10000_1004_9000");
  await client.ask(FUNCTION_GET_REWARD_C, { m_nOpenId: module });
  // The spy still passes calls to the real clock while the argument is computed. After that the
  // time stands still, one second more than a day later.
  vi.spyOn(Date, "now").mockReturnValue(Date.now() + 1000 * (day + 1));
  await client.ask(MAIN_FB_QUICK_C, {});
  await expect(claim(client)).rejects.toThrow(new Refusal(ReturnCode.failed));
});
