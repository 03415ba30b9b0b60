/*
 * Checks activities made of tasks, the level race, the rebate for spent gold bars and the activity
 * shop. The tests mix two ways in: requests through a client, and direct calls such as did, give
 * and take that stand for what the player does in the game. Most of them share the player anna, so
 * balances are compared with an earlier value and activities are switched on or off by each test
 * itself. Deeds are counted from the table's own thresholds, so the tests follow changes of the
 * tables.
 */
import { beforeAll, expect, test } from "vitest";
import { activity as activities } from "#assets/tables/activity.ts";
import { activity104, activity205, type ActivityTaskRow as Row } from "#assets/tables/activityTasks.ts";
import { activity108 } from "#assets/tables/activity108.ts";
import { day } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { TaskState } from "#declarations/tasks.ts";
import { code } from "#schema/HP_proto.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { playerNamed } from "#server/core/players.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { amountOf, give, take } from "#server/services/goods.ts";
import { did } from "#server/tasks/deeds.ts";
import { turnActivity } from "./calendar.ts";

const server = useServer();
/**
 * One connection for the tests of anna. The level race uses a player of its own, because it
 * depends on the age of the account.
 */
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.join(server.port, "anna");
});

/**
 * Looks the player up at each call, since she exists only after the join above.
 */
const anna = () => playerNamed("anna")!;
const { activityOver, alreadyTaken, notYet, soldOut } = ReturnCode;
/**
 * Returns the code, so 0 means that the claim worked.
 */
const claim = (activityId: number, taskId: number) =>
  outcome(client.ask(code.ACTIVITY_TASK_ACTIVITY_AWARD_C, { activityId, taskId }));
const claimAll = (activityId: number) =>
  outcome(client.ask(code.ACTIVITY_TASK_ACTIVITY_AWARD_ONE_KEY, { activityId }));
/** The contents of the player's mails from the end of an activity. */
async function leftOf(activity: number, player = client): Promise<string[]> {
  // The mail's title starts with the activity's name from the table, where the ids are stored in a
  // form that needs Number.
  const { name } = activities.rows.find(({ activityId }) => Number(activityId) === activity)!;
  const { Mails } = await player.ask(code.MAIL_INFO_C, {});
  return Mails.filter(({ Title }) => Title === `${name}-未领奖励`).map(({ Content }) => Content);
}
const statesOf = async (activityId: number) =>
  (await client.ask(code.ACTIVITY_TASK_ACTIVITY_INFO_C, { activityId })).taskData.map(({ state }) => state);

test("Each task counts deeds during its activity, pays once, and starts again in the next run", async () => {
  const activity = 205;
  const [first, second, third, fourth] = activity205.rows;
  turnActivity(activity, false);
  // These 100 deeds happen while the activity is off. The notYet after the start shows that they
  // were not counted.
  did(anna(), "shop51", 100);
  expect(await claimAll(activity)).toBe(activityOver);

  turnActivity(activity, true);
  expect(await claim(activity, first!.id)).toBe(notYet);
  did(anna(), "shop51", first!.param);
  const bars = amountOf(anna(), MoneyType.DIADOM);
  // The elements of the array run one after the other, so the second claim meets the reward
  // already taken.
  expect([await claim(activity, first!.id), await claim(activity, first!.id)]).toEqual([0, alreadyTaken]);
  expect(amountOf(anna(), MoneyType.DIADOM)).toBe(bars + 30);

  moveClock(day);
  // Adds only the difference, so the total is exactly the third threshold. With thresholds of 10
  // and 50, this would be 40 more deeds.
  did(anna(), "shop51", third!.param - first!.param);
  // The first task is claimed, the second and third are finished and the fourth still runs. A day
  // passed in between, so the count lasts longer than a day.
  expect((await statesOf(activity)).slice(0, 4)).toEqual([2, 1, 1, 0]);
  // The client also hears of finished tasks without asking, because its red dots need them.
  const told = client.pushed(code.TASK_INFO_SYNC_S)!.TaskData;
  expect(told.find(({ taskId }) => taskId === second!.id)!.state).toBe(TaskState.finished);
  // The first request takes both finished rewards. The next finds nothing due and gets notYet, not
  // alreadyTaken.
  expect([await claimAll(activity), await claimAll(activity)]).toEqual([0, notYet]);
  did(anna(), "shop51", fourth!.param - third!.param);
  // Together with the day above, seven days have passed since the start, and the run is over.
  moveClock(6 * day);
  expect(await claimAll(activity)).toBe(activityOver);
  // Exactly one mail with the fourth reward: the three that were claimed must not be sent again.
  expect(await leftOf(activity)).toEqual([fourth!.reward]);
  turnActivity(activity, true);
  // Claimed before, the first task is running again, so the new run has neither the old count nor
  // the old claim.
  expect((await statesOf(activity))[0]).toBe(TaskState.running);
});

test("Level rewards of the first two weeks are paid once, and unclaimed ones come by mail", async () => {
  const late = await TestClient.join(server.port, "late");
  // The cast tells the compiler that the first two rows exist.
  const [levelUp, next] = activity104.rows as [Row, Row];
  const ask = () => late.ask(code.ACTIVITY_TASK_ACTIVITY_AWARD_C, { activityId: 104, taskId: levelUp.id });
  expect(await outcome(ask())).toBe(notYet);
  // Sets the level directly. This race reads the progress of the player, not deeds counted since a
  // start.
  playerNamed("late")!.info.level = levelUp.param;
  expect([await outcome(ask()), await outcome(ask())]).toEqual([0, alreadyTaken]);
  // Reaches the next threshold but leaves its reward unclaimed, for the mail after the end.
  playerNamed("late")!.info.level = next.param;
  // The account was made today, so 14 days later its race is over, whatever the calendar says.
  moveClock(14 * day);
  expect(await outcome(ask())).toBe(activityOver);
  expect(await leftOf(104, late)).toEqual([next.reward]);
});

test("Each sum of gold bars spent during the activity earns its rebate once", async () => {
  turnActivity(108, true);
  const [first, second] = activity108.rows;
  // Enough gold bars for the whole test, which spends exactly the second sum in three steps.
  give(anna(), `10000_1001_${second!.sum}`);
  const spend = (count: number) => take(anna(), `10000_1001_${count}`);
  const rebate = (AwardCfgId: number) => outcome(client.ask(code.GET_ACC_CONSUME_AWARD_C, { AwardCfgId }));
  // One bar less than the first sum checks the limit from below, and the single bar after it
  // reaches the limit exactly.
  spend(first!.sum - 1);
  expect(await rebate(first!.id)).toBe(notYet);
  spend(1);
  expect(await client.ask(code.ACC_CONSUME_INFO_C, {})).toMatchObject({ AccConsumeGold: first!.sum });
  expect([await rebate(first!.id), await rebate(first!.id), await rebate(second!.id)]).toEqual([
    0,
    alreadyTaken,
    notYet,
  ]);
  // The sums count from the start of the activity and not from the last rebate, so only the
  // difference is missing.
  spend(second!.sum - first!.sum);
  // Ends the activity with the second rebate earned but unclaimed, so it has to arrive by mail.
  turnActivity(108, false);
  expect(await rebate(second!.id)).toBe(activityOver);
  expect(await leftOf(108)).toContain(second!.awards);
});

test("The activity shop sells only while its activity runs, and only up to its limits", async () => {
  const look = () => client.ask(code.SHOP_C, { Type: 1, ShopId: 99 });
  turnActivity(110, false);
  expect(await outcome(look())).toBe(activityOver);
  turnActivity(110, true);
  // So many gold bars that a refusal below can only come from the limit, not from the price.
  give(anna(), "10000_1001_100000");
  const { ShopItems } = await look();
  const buy = () =>
    outcome(client.ask(code.SHOP_C, { Type: 2, ShopId: 99, ShopItemId: ShopItems[0]!.Id, ShopItemNum: 2 }));
  // Looking lists 12 offers. Two pieces of the first one can be bought, and two more exceed its
  // limit.
  expect([ShopItems.length, await buy(), await buy()]).toEqual([12, 0, soldOut]);
});
