/*
 * Plays the role of a client over the first weeks of a role and checks which rewards the server
 * hands out, and on which day. The first test asks for the claims from claimsOf day after day and
 * compares the days on which they succeeded with the days expected. The other two look at refusals
 * and at the letter for unclaimed rewards. Time passes through moveClock, followed by an awaited
 * request, so the order inside the day loops matters.
 */
import { expect, test } from "vitest";
import { activity as activities } from "#assets/tables/activity.ts";
import { activity101 } from "#assets/tables/activity101.ts";
import { activity102 } from "#assets/tables/activity102.ts";
import { activity210 } from "#assets/tables/activity210.ts";
import { activitySevenDay2 } from "#assets/tables/activitySevenDay2.ts";
import { activitySevenDayPrize2 } from "#assets/tables/activitySevenDayPrize2.ts";
import { awardBase } from "#assets/tables/awardBase.ts";
import { taskType } from "#assets/tables/taskType.ts";
import { day } from "#declarations/days.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { playerNamed } from "#server/core/players.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { amountOf, take, together } from "#server/services/goods.ts";
import { did, onProgress } from "#server/tasks/deeds.ts";

const { code } = HP_proto;
/**
 * The numbers by which a request names the task list it means, for the activities 102 and 210.
 */
const [firstList, secondList] = [5, 18];

const server = useServer();

interface Claim {
  name: string;
  /**
   * The player's day on which it can be claimed first. For boxes this depends on what the player has claimed before.
   */
  due?: number;
  /**
   * Sends the request anew at each call, so the same claim can be tried on several days.
   */
  ask(): Promise<unknown>;
}

/**
 * All rewards of the login gifts and the activities of the first weeks. The second week of the server starts on the
 * player's second day.
 */
function claimsOf(client: TestClient): Claim[] {
  // An id holds its day above the last four digits: 20_401 / 10_000 gives day 2.
  const dayOf = (id: number) => Math.floor(id / 10_000);
  // The first number picks the boxes from the table, the second tells the server whose points
  // count. No due is set, so the test accepts whichever single day the box opens.
  const chests = (type: number, taskType: number): Claim[] =>
    awardBase.rows
      .filter((row) => row.type === type)
      .map(({ id: awardId }) => ({
        name: `box ${awardId}`,
        ask: () => client.ask(code.TASK_GET_ACTIVE_AWARD_C, { taskType, awardId }),
      }));
  // A row with a type is a task and is claimed from its list. A row without one is a gift, which
  // goes through a different message.
  const first = (id: number, type: number) =>
    type
      ? client.ask(code.TASK_GET_AWARD_C, { taskType: firstList, taskId: id })
      : client.ask(code.ACTIVITY_102_GET_AWARD_C, { awardId: id });
  // The same split as above, but here the tasks have a message of their own as well.
  const second = (id: number, type: number) =>
    type
      ? client.ask(code.TASK_GET_ACTIVITY210_AWARD, { taskType: secondList, taskId: id })
      : client.ask(code.ACTIVITY_SEVEN_DAYS_AWARD, { awardId: id });
  return [
    ...activity101.rows.map(({ id: awardId }) => ({
      name: `login ${awardId}`,
      due: awardId,
      ask: () => client.ask(code.FRESH_GET_EIGHT_LOGIN_REWARDS_C, { awardId }),
    })),
    ...activity102.rows.map(({ id, type }) => ({
      name: `102 ${id}`,
      due: dayOf(id),
      ask: () => first(id, type),
    })),
    ...activity210.rows.map(({ id, type }) => ({
      name: `210 ${id}`,
      due: 7 + dayOf(id),
      ask: () => second(id, type),
    })),
    ...activitySevenDay2.rows.map(({ id, day: number }) => ({
      name: `week ${id}`,
      due: 1 + number,
      // Day 1 of the server's second week is the player's day 2, hence the shift by one.
      ask: () => client.ask(NetConst.GW_CLIENT_7_DAYS_DAILY_REWARD, { id }),
    })),
    ...chests(3, firstList),
    ...chests(8, secondList),
    ...activitySevenDayPrize2.rows.map(({ id }) => ({
      name: `prize ${id}`,
      ask: () => client.ask(NetConst.GW_CLIENT_7_DAYS_PROGRESS_REWARD, { id }),
    })),
  ];
}

/**
 * Registers readers that answer 1000 for whichever player is asked, so tasks measured by these
 * deeds have no need of real heroes, stages or floors.
 */
function reachEverything(): void {
  for (const deed of ["playerLevel", "stage", "heroLevel", "equipment", "towerFloor", "spaceFloors"] as const)
    onProgress(deed, () => 1000);
}

// The goods, the VIP level and the progress are prepared first, so that the day and the points are
// what still hold a claim back.
test("Every reward of the first two weeks can be claimed once, from its day on", async () => {
  const client = await TestClient.join(server.port, "nina");
  const player = playerNamed("nina")!;
  await client.say("s_add_10000_1001_100000");
  await client.say("s_addCard_10510_6_100_10");
  reachEverything();
  // Gifts are refused below their VIP level, so it is set directly on the player.
  Object.assign(player.info, { VipLevel: 6, level: 100 });

  const claims = claimsOf(client);
  const given = new Map(claims.map(({ name }) => [name, [] as number[]]));
  const runs: Record<number, number[]> = { 101: [], 102: [], 210: [] };
  // The second programme ends with day 14. Day 15 is added to show that nothing more is given
  // afterwards.
  for (let today = 1; today <= 15; today++) {
    // Done before the last gift is claimed, because that ends the login gifts.
    const { Activity } = client.pushed(code.GET_ACTIVITY_LIST_C)!;
    // Activities without an entry in runs are skipped by the optional call.
    for (const { ActivityId } of Activity) runs[ActivityId]?.push(today);
    for (const { task_type } of taskType.rows) did(player, task_type, 1000);
    // An empty outcome means success. Every claim is tried again each day, so a reward given twice
    // would leave two days in its list.
    for (const { name, ask } of claims) if (!(await outcome(ask()))) given.get(name)!.push(today);
    // The clock moves first, so that the heartbeat is handled on the new day before the next round
    // reads the pushed list.
    moveClock(day);
    await client.ask(HP_proto.sys.HEART_BEAT, {});
  }
  // The expected list has exactly one day, so a claim that never succeeds fails here just like one
  // that succeeds twice.
  for (const { name, due } of claims)
    expect([name, given.get(name)]).toEqual([name, [due ?? expect.any(Number)]]);
  const week = [1, 2, 3, 4, 5, 6, 7];
  // The login gifts are still listed on day 8, because the list is read before the eighth gift is
  // claimed in that round.
  expect(runs).toEqual({ 101: [...week, 8], 102: week, 210: week.map((number) => number + 7) });
});

test("A claim that was not earned and a gift that is too expensive are refused and cost nothing", async () => {
  const client = await TestClient.join(server.port, "otis");
  const player = playerNamed("otis")!;
  const claim = (taskId: number) =>
    outcome(client.ask(code.TASK_GET_AWARD_C, { taskType: firstList, taskId }));
  const buy = (awardId: number) => outcome(client.ask(code.ACTIVITY_102_GET_AWARD_C, { awardId }));
  const { notYet, noBars, failed } = ReturnCode;
  // The first task has not been done, the second belongs to day 2, and the third id is a gift,
  // which cannot be claimed as a task.
  expect([await claim(10_301), await claim(20_101), await claim(10_401)]).toEqual([notYet, notYet, failed]);
  expect([await buy(20_401), await buy(10_403), await buy(10_101)]).toEqual([notYet, failed, failed]);
  // Takes everything above 100: from 250 it would take 150. The next purchase must then fail for
  // its price and leave the 100 untouched.
  take(player, `10000_1001_${amountOf(player, 1001) - 100}`);
  expect([await buy(10_402), amountOf(player, 1001)]).toEqual([noBars, 100]);
});

test("Unclaimed rewards of the seven-day programme come once by mail", async () => {
  // Set before the player joins, and followed by the counted deeds, so that the tasks are finished
  // but stay unclaimed.
  reachEverything();
  const client = await TestClient.join(server.port, "oda");
  for (const { task_type } of taskType.rows) did(playerNamed("oda")!, task_type, 1000);
  const { name } = activities.rows.find(({ activityId }) => Number(activityId) === 102)!;
  const letters = async () =>
    (await client.ask(code.MAIL_INFO_C, {})).Mails.filter(({ Title }) => Title === `${name}-未领奖励`);
  const counts: number[] = [];
  for (let today = 1; today <= 9; today++) {
    counts.push((await letters()).length);
    moveClock(day);
    await client.ask(HP_proto.sys.HEART_BEAT, {});
  }
  // Letters are counted before the clock moves. The first seven rounds find none, the eighth finds
  // the letter sent when day 8 began, and the ninth shows that it is not sent again.
  expect(counts).toEqual([0, 0, 0, 0, 0, 0, 0, 1, 1]);
  // Their points also open boxes.
  const rewards = activity102.rows.filter(({ type }) => type).map(({ reward }) => reward);
  // Type 3 marks the boxes of activity 102. Gifts are left out of the rewards above because they
  // have to be bought.
  const boxes = awardBase.rows.filter(({ type }) => type === 3).map(({ awards }) => awards);
  const [letter] = await letters();
  // Both sides pass through the same function, so the text of the letter need not list the goods
  // in the order used here.
  expect(together(letter!.Content)).toEqual(together([...rewards, ...boxes].join()));
});
