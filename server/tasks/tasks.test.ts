/*
 * Tests the task lists as a client sees them. Deeds are recorded or state is changed directly on
 * the server's player, then a request makes the server push what has changed, and the tests read
 * the collected pushes or claim rewards. Most of them share one client, and all share the faked
 * clock, which two tests move on by a day. So the order matters: the level, stages, counts and
 * claims of the shared player carry over from one test to the next.
 */
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { awardBase } from "#assets/tables/awardBase.ts";
import { mainFb } from "#assets/tables/mainFb.ts";
import { task } from "#assets/tables/task.ts";
import { milestoneTask } from "#assets/tables/milestoneTask.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { day, monday } from "#declarations/days.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import type { TaskData } from "#schema/Task_proto.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { beginDay } from "#server/core/days.ts";
import { playerNamed } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { amountOf } from "#server/services/goods.ts";
import { chaptersOf } from "#server/world/world.ts";
import { Place } from "./commission.ts";
import { did } from "./deeds.ts";
import { settleList } from "./tasks.ts";

const { code } = HP_proto;
const { PLAYER_DAILY, PLAYER_WEEK, ACHIEVEMENT } = Const_proto.TaskType;
const goldBars = 1001;

// Stands before `useServer`, so that hooks registered there find the clock already set.
beforeAll(() => {
  // Timers stay real, so nothing has to advance them by hand. The date is set in milliseconds, but
  // `day` is in seconds: Monday's midnight plus 8.5 days is noon on Tuesday of the following week.
  vi.useFakeTimers({ toFake: ["Date"] });
  // A Tuesday in the future, so that the next day belongs to the same week.
  vi.setSystemTime(1000 * (monday(Date.now() / 1000) + 8.5 * day));
});
const server = useServer();
let client: TestClient;
beforeAll(async () => void (client = await TestClient.join(server.port, "anna")));
afterAll(() => void vi.useRealTimers());

const anna = () => playerNamed("anna")!;
/**
 * Changes the state without a request, so the client hears of the consequences after its next one.
 */
const reach = (level: number) => void (anna().info.level = level);
/**
 * A heartbeat is enough to run the server's `afterEach` handlers, which push what has changed.
 */
const look = () => client.ask(HP_proto.sys.HEART_BEAT, {});
/**
 * Takes the first matching row, which for an achievement is its first step.
 */
const idOf = (type: number, deed: string) =>
  task.rows.find((row) => row.type === type && row.task_type === deed)!.id;
/** The client's data about all tasks. */
const known = () =>
  new Map(
    client.pushes
      .filter(({ id }) => id === code.TASK_INFO_SYNC_S)
      .flatMap(({ record }) => record.TaskData)
      .map((data) => [data.taskId, data]),
  );
/**
 * Each of these pushes contains the complete points of the lists, so the latest one is valid.
 */
const pointsOf = (type: number) =>
  client.pushes
    .flatMap(({ id, record }) => (id === code.TASK_BASE_SYNC_S ? record.TaskBaseInfo : []))
    .findLast(({ taskType }) => taskType === type)!;

test("Daily tasks give points that open chests, and start again the next day", async () => {
  const draws = idOf(PLAYER_DAILY, "draws");
  const claimDraws = () => client.ask(code.TASK_GET_AWARD_C, { taskType: PLAYER_DAILY, taskId: draws });
  await expect(claimDraws()).rejects.toThrow(new Refusal(ReturnCode.failed));
  did(anna(), "draws", 20);
  await claimDraws();
  await expect(claimDraws()).rejects.toThrow(new Refusal(ReturnCode.failed));
  // The 20 draws are reported as 1, because progress is capped at the task's aim. State 2 means
  // claimed, 1 finished and 0 unfinished.
  expect(known().get(draws)).toMatchObject({ schedule: 1, state: 2 });

  // Tasks of closed modules are neither listed nor claimable, and a higher level opens modules.
  reach(20);
  const daily = task.rows.filter(({ type }) => type === PLAYER_DAILY);
  // Several rows can share a deed. The set prevents counting it again for each of them.
  for (const deed of new Set(daily.map(({ task_type }) => task_type))) did(anna(), deed, 20);
  await client.ask(code.TASK_GET_AWARD_ONE_KEY, { taskType: PLAYER_DAILY });
  const { activeValue } = pointsOf(PLAYER_DAILY);
  expect(activeValue).toBeGreaterThanOrEqual(100);
  const openChest = () =>
    client.ask(code.TASK_GET_ACTIVE_AWARD_C, { taskType: PLAYER_DAILY, awardId: 10_001 });
  const before = amountOf(anna(), goldBars);
  await openChest();
  expect(amountOf(anna(), goldBars)).toBeGreaterThan(before);
  await expect(openChest()).rejects.toThrow(new Refusal(ReturnCode.failed));

  // At the next use, `listOf` finds another midnight than the one stored with the daily list, and
  // puts an empty list in its place.
  vi.setSystemTime(Date.now() + 1000 * day);
  beginDay();
  await look();
  expect(pointsOf(PLAYER_DAILY)).toMatchObject({ activeValue: 0, awardIds: [] });
  expect(known().get(draws)).toMatchObject({ schedule: 0, state: 0 });
  // The weekly counts continue.
  expect(known().get(idOf(PLAYER_WEEK, "draws"))).toMatchObject({ schedule: 10, state: 1 });
});

test("A claimed achievement is replaced by its next step, and one claim can take all finished steps", async () => {
  const first = idOf(ACHIEVEMENT, "stage");
  const there = () =>
    [...known().values()].filter(({ oprState }) => oprState !== 2).map(({ taskId }) => taskId);
  // The stage being played is one ahead of the cleared ones, so 11 counts as 10.
  chaptersOf(anna()).ingFbId = 11;
  await client.ask(code.TASK_GET_AWARD_C, { taskType: ACHIEVEMENT, taskId: first });
  // The claimed step was sent once more with `oprState` 2, which `there` leaves out, and its
  // successor has taken its place.
  expect([there().includes(first), there().includes(first + 1)]).toEqual([false, true]);

  chaptersOf(anna()).ingFbId = 71;
  // The steps are checked one after the other, and each claim makes the next step available within
  // the same request. This ends at the step that needs more than 70 stages.
  await client.ask(code.TASK_GET_AWARD_ONE_KEY, { taskType: ACHIEVEMENT });
  expect(known().get(first + 5)).toMatchObject({ schedule: 70, state: 0 });

  chaptersOf(anna()).ingFbId = mainFb.rows.length;
  await client.ask(code.TASK_GET_AWARD_ONE_KEY, { taskType: ACHIEVEMENT });
  const last = task.rows.findLast(({ type, task_type }) => type === ACHIEVEMENT && task_type === "stage")!;
  // The last step has no successor to replace it, so it stays in the list as claimed.
  expect(known().get(last.id)).toMatchObject({ state: 2, oprState: 0 });
});

test("An achievement stays reached after the player's best hero has left", async () => {
  const [hero] = heroesOf(anna()).byId.values();
  hero!.LvDefId = 20;
  // This request makes the server read level 20 and keep it as the best value. Without it, the
  // hero would leave before the level was ever seen, and the claim below would be refused.
  await look();
  heroesOf(anna()).byId.delete(hero!.Id);
  const taskId = idOf(ACHIEVEMENT, "heroLevel");
  await client.ask(code.TASK_GET_AWARD_C, { taskType: ACHIEVEMENT, taskId });
  expect(known().get(taskId + 1)).toMatchObject({ schedule: 20, state: 0 });
});

test("Players only get tasks for modules that they have unlocked", async () => {
  const forging = idOf(PLAYER_DAILY, "forged");
  const bert = await TestClient.join(server.port, "bert");
  // Searches everything pushed since the login, so it stays true once the task was sent.
  const isAsked = () =>
    bert.pushes.some(
      ({ id, record }) =>
        id === code.TASK_INFO_SYNC_S &&
        record.TaskData.some(({ taskId }: { taskId: number }) => taskId === forging),
    );
  expect(isAsked()).toBe(false);
  playerNamed("bert")!.info.level = 5;
  await bert.ask(HP_proto.sys.HEART_BEAT, {});
  expect(isAsked()).toBe(true);
});

test("The server reports changed task counts after deeds, progress, claims and midnight", async () => {
  const carl = await TestClient.join(server.port, "carl");
  const player = playerNamed("carl")!;
  const { UPDATE_ACHIEVEMENT_TASK_DATA, UPDATE_DAILY_TASK_DATA } = Const_proto.UpdatePlayerAttrType;
  /** Runs a request and returns the changes of the total and daily counts. */
  const news = async (request: Promise<unknown> = carl.ask(HP_proto.sys.HEART_BEAT, {})) => {
    // The request is already on its way, but its answer can't arrive before this line, which runs
    // without waiting. So only older pushes are dropped.
    carl.pushes.length = 0;
    await request;
    const changes = carl.pushes.flatMap(({ record }) => record.attrUpdateInfo ?? []);
    return [UPDATE_ACHIEVEMENT_TASK_DATA, UPDATE_DAILY_TASK_DATA].map((change) => {
      const told = changes.filter(({ attrType }) => attrType === change);
      // Counts that changed several times during a request must still be told in a single message.
      expect(told.length).toBeLessThan(2);
      return told.length ? JSON.parse(told[0].value) : undefined;
    });
  };
  expect(await news()).toEqual([undefined, undefined]);
  did(player, "draws", 3);
  expect(await news()).toMatchObject([{ draws: 3 }, { draws: 3, idMap: {} }]);
  chaptersOf(player).ingFbId = 8;
  // The stage is computed from the player's state and belongs to the total counts, so the daily
  // message isn't sent.
  expect(await news()).toMatchObject([{ stage: 7 }, undefined]);
  const taskId = idOf(PLAYER_DAILY, "draws");
  const claim = carl.ask(code.TASK_GET_AWARD_C, { taskType: PLAYER_DAILY, taskId });
  // A claim changes none of the total counts, just the claimed tasks of the day.
  expect(await news(claim)).toMatchObject([undefined, { idMap: { [taskId]: 1 } }]);
  expect(await news()).toEqual([undefined, undefined]);

  // Unlike in the first test, `beginDay` isn't called here. The total of logins goes on to 2,
  // while the day's draws fall back to 0.
  vi.setSystemTime(Date.now() + 1000 * day);
  expect(await news()).toMatchObject([{ logins: 2 }, { draws: 0, idMap: {} }]);
});

test("A milestone can be claimed once after all its tasks, and the player is told when a task is done", async () => {
  const claim = (type: number, id: number) => client.ask(code.GET_MILESTONE_AWARD, { type, id });
  const tasks = milestoneTask.rows.filter(({ milestoneID }) => milestoneID === 18_061);
  // The steps below need three tasks that count the same deed, so that one rising number finishes
  // them in turn.
  expect(tasks.map(({ task_type }) => task_type)).toEqual(["forged", "forged", "forged"]);
  const notices = () =>
    client.pushes.flatMap(({ record }) =>
      (record.attrUpdateInfo ?? []).flatMap(({ attrType, value }: { attrType: number; value: string }) =>
        attrType === Const_proto.UpdatePlayerAttrType.UPDATE_MILESTONETASK_FINISH ? [Number(value)] : [],
      ),
    );
  // Added to what earlier tests have counted, this finishes the first two tasks but not the third.
  // If both finish at once, the notice names the later one.
  did(anna(), "forged", tasks[1]!.num);
  await look();
  expect(notices()).toContain(tasks[1]!.type);
  for (const { type } of tasks.slice(0, 2)) await claim(1, type);
  await expect(claim(1, tasks[2]!.type)).rejects.toThrow(new Refusal(ReturnCode.failed));
  // Finished tasks aren't enough for the milestone. Each of the three must also be claimed.
  await expect(claim(2, 18_061)).rejects.toThrow(new Refusal(ReturnCode.failed));
  did(anna(), "forged", tasks[2]!.num);
  // Needs no heartbeat before it, because a claim computes the progress anew.
  await claim(1, tasks[2]!.type);
  await claim(2, 18_061);
  expect(client.pushed(code.PUSH_MILESTONE_AWARD)!.awardIds).toEqual([18_061]);
  await expect(claim(2, 18_061)).rejects.toThrow(new Refusal(ReturnCode.failed));
});

test("Settling a day pays unclaimed tasks and the chests that their points would have opened", async () => {
  await TestClient.join(server.port, "carl");
  const carl = playerNamed("carl")!;
  carl.info.level = 20;
  // Rows with a stage limit are alternatives for one task, of which a player gets just one. So
  // only the others can all be expected.
  const rows = task.rows.filter(({ type, limitStage }) => type === PLAYER_DAILY && !limitStage);
  for (const { task_type } of rows) did(carl, task_type, 20);
  const chests = awardBase.rows.filter(({ type }) => type === PLAYER_DAILY).map(({ awards }) => awards);
  const owed = [...rows.map(({ reward }) => reward), ...chests];
  const experience = amountOf(carl, MoneyType.WARBREAK_EXP);
  // Other rewards may be included too, such as that of the task left out above.
  expect(settleList(carl, PLAYER_DAILY)).toEqual(expect.arrayContaining(owed));
  // These count for the season and the day that are ending.
  expect(amountOf(carl, MoneyType.WARBREAK_EXP)).toBeGreaterThan(experience);
  // Settling searches for tokens in this place once for each chest that it opens.
  expect(carl.json.contractEntrust).toMatchObject({ [Place.dailyTasks]: 4 });
});

test("A daily task's reward grows with cleared stages at the next login, and cannot be claimed twice", async () => {
  const { id } = task.rows.find(({ type, limitStage }) => type === PLAYER_DAILY && limitStage)!;
  // The rows of one task for different ranges of stages have ids that differ by thousands: 7 and
  // 4007 would both give 7.
  const place = id % 1000;
  const join = async () => {
    const dora = await TestClient.join(server.port, "dora");
    const told: TaskData[] = dora.pushes.flatMap(({ record }) => record.TaskData ?? []);
    const daily = told.filter(({ taskType }) => taskType === PLAYER_DAILY).map(({ taskId }) => taskId);
    // A task may be pushed several times during a login, hence the set.
    const ids = [...new Set(daily)].filter((taskId) => taskId % 1000 === place);
    return { dora, ids, rewards: ids.map((taskId) => task.rows.find((row) => row.id === taskId)!.reward) };
  };
  const young = await join();
  const player = playerNamed("dora")!;
  did(player, "logins");
  chaptersOf(player).ingFbId = 301;
  const claim = ({ dora, ids: [taskId = 0] }: typeof young) =>
    dora.ask(code.TASK_GET_AWARD_C, { taskType: PLAYER_DAILY, taskId });
  // The row is chosen once per login, so the stages cleared meanwhile count only after joining
  // again.
  const grown = await join();
  expect([young.ids, grown.ids]).toEqual([[place], [place + 4000]]);
  expect([young.rewards, grown.rewards]).toEqual([["10000_1002_10000"], ["10000_1002_90000"]]);
  await claim(grown);
  await expect(claim(grown)).rejects.toThrow();
  // More stages could select a better row, but a row already claimed today takes precedence.
  // Otherwise the new row would count as unclaimed, and the task would pay twice in one day.
  chaptersOf(player).ingFbId = 451;
  const later = await join();
  expect(later.ids).toEqual(grown.ids);
  await expect(claim(later)).rejects.toThrow();
});
