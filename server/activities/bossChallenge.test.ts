/*
 * Plays a whole week of the boss challenge through client requests, then its shop and packs.
 * Expected ids, limits and rewards mostly come from the same tables that describe the activity,
 * looked up by the `stageId` that the server reports. The order of steps matters in the first
 * test: fights earn the score, boxes are claimed while the week lasts, and the mails are read
 * after it is over.
 */
import { expect, test, vi } from "vitest";
import {
  activity402,
  activity402Award,
  activity402Base,
  activity402Gift,
  activity402Shop,
} from "#assets/tables/bossChallenge.ts";
import { ChallengeAward } from "#declarations/activities.ts";
import { day } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { moveClock } from "#server/core/time.ts";

const { code } = HP_proto;

const server = useServer();

/** Makes a player who can take part, with one strong hero. */
async function challenger(name: string): Promise<TestClient> {
  const client = await TestClient.join(server.port, name);
  await client.say("s_activity_402_1");
  await client.say("s_addCard_40511_1_100_8");
  // The server gives out the hero's Id, so it has to be read from the push that follows the
  // command.
  const { Id } = client.pushed(code.CARD_INFO_SYNC_S)!.CardInfos[0]!;
  // The value has seven entries: the new hero's Id comes first and the other six are 0.
  await client.ask(code.SET_SETTING_C, { key: "1000_901", value: `${Id},0,0,0,0,0,0` });
  return client;
}

const infoOf = (client: TestClient) => client.ask(code.ACTIVITY_402_INFO, {});
/**
 * Through `outcome`, a refused request gives its return code and a successful one gives 0, so the
 * tests can compare results without catching errors.
 */
const fight = (client: TestClient, activityId: number) =>
  outcome(client.ask(code.ACTIVITY_402_FIGHT, { activityId }));
const claim = (client: TestClient, awardId: number) =>
  outcome(client.ask(code.ACTIVITY_402_AWARD, { awardId }));
const exchange = (client: TestClient, shopId: number) =>
  outcome(client.ask(code.ACTIVITY_402_SHOP_BUY, { shopId }));

test("Boss challenges have a daily price, boxes that open once, and rewards for places at the end of the week", async () => {
  const client = await challenger("hanna");
  const { stageId } = await infoOf(client);
  const [first, second] = activity402.rows.filter((row) => row.stageId === stageId);
  const other = activity402.rows.find((row) => row.stageId !== stageId)!;
  // This must come before any win against the first difficulty, because the refusal depends on
  // that.
  expect(await fight(client, second!.id), "the second difficulty before the first").toBe(
    ReturnCode.earlierFirst,
  );
  expect(await fight(client, other.id), "a boss of another stage").toBe(ReturnCode.failed);

  const { deilyNum, buyNum } = activity402Base.rows[0]!;
  const perDay = deilyNum + buyNum;
  for (let count = 0; count < 7; count++) {
    if (count) moveClock(day);
    const results = [];
    // Runs one time more than the day allows, to see the refusal. The expected results hold three
    // successes, so the test also fixes `perDay` at 3.
    for (let times = 0; times <= perDay; times++) results.push(await fight(client, first!.id));
    expect(results).toEqual([0, 0, 0, ReturnCode.noMoreToday]);
  }
  const info = await infoOf(client);
  // `fightNum` counts the present day alone, `allFightNum` the whole run: 7 days with 3 fights
  // make 21. The clock moved only six times, so the run is still on.
  expect(info).toMatchObject({ fightNum: perDay, allFightNum: 21, passId: [first!.id] });
  expect(info.integral).toBe(21 * first!.winScore);

  const boxes = [0, 1, 2, 3, 4].map((index) => 100 * stageId + 10 + index);
  // One box stays closed on purpose, for the mail at the end. With stage 2 the ids would be 210 to
  // 214; 214 is left and the others are claimed from 213 down to 210.
  const [last, ...opened] = boxes.toReversed();
  // The elements of an array are evaluated in order, so the second claim is sent after the first
  // has its answer.
  for (const box of opened)
    expect([await claim(client, box), await claim(client, box)]).toEqual([0, ReturnCode.alreadyTaken]);
  expect(await claim(client, 100 * stageId + 20), "a place is no box").toBe(ReturnCode.failed);

  const { SelfRank, RankInfo } = await client.ask(code.PROF_RANK_LIST_C, { ProfType: 52 });
  expect([SelfRank, RankInfo.length > 10]).toEqual([info.rankId, true]);
  // The seventh move of the clock ends the week. `info` was read before it and still holds the
  // rank that decides the reward.
  moveClock(day);
  expect(await fight(client, first!.id), "the week is over").toBe(ReturnCode.activityOver);
  const { Mails } = await client.ask(code.MAIL_INFO_C, {});
  // The fights of the town's people are random, so her place may be near the end of the last range or just after it.
  const band = activity402Award.rows.find(
    (row) => row.stageId === stageId && row.type === ChallengeAward.rank && row.params >= info.rankId,
  );
  const unopened = activity402Award.rows.find(({ id }) => id === last)!;
  const goods = Mails.filter(({ Title }) => Title.startsWith("挑战boss")).map(({ Content }) => Content);
  // The closed box comes first, then the reward for the place. `find` takes the first row whose
  // `params` is not below the rank, so the rows must go from better to worse places. Without such
  // a row, only the box is expected.
  expect(goods).toEqual([unopened.award, ...(band ? [band.award] : [])]);
});

test("Tokens buy goods up to their limits, and so do payments for packs", async () => {
  const client = await challenger("gerda");
  const { stageId } = await infoOf(client);
  const { id, cost, limitNum } = activity402Shop.rows.find((row) => row.stageId === stageId)!;
  expect(await exchange(client, id), "without tokens").toBe(ReturnCode.notEnough);
  // The cost has three parts joined by "_"; the second is the token's id and the third the price.
  const [, token, price] = cost.split("_").map(Number);
  // Enough for one purchase more than the limit, so the last refusal comes from the limit and not
  // from a lack of tokens.
  await client.say(`s_add_30000_${token}_${(limitNum + 1) * price!}`);
  const results = [];
  for (let times = 0; times <= limitNum; times++) results.push(await exchange(client, id));
  expect(results).toEqual([...Array.from({ length: limitNum }, () => 0), ReturnCode.soldOut]);

  // With a limit of 1, a single payment is enough to sell a pack out.
  const packs = activity402Gift.rows.filter(({ limit }) => limit === 1);
  const order = (pack?: { goodsId: string }) =>
    outcome(client.ask(code.SHOP_ORDER_C, { GoodsId: pack!.goodsId }));
  expect(await order(packs.find((row) => row.stageId !== stageId))).toBe(ReturnCode.soldOut);
  const pack = packs.find((row) => row.stageId === stageId)!;
  expect(await order(pack)).toBe(0);
  // The order's answer comes before the purchase is delivered. Without this wait, the next order
  // could arrive too early to be refused.
  await vi.waitFor(() => expect(client.pushed(code.DATA_NOTIFY_S)).toBeDefined(), 3000);
  expect(await order(pack)).toBe(ReturnCode.soldOut);
  expect(await infoOf(client)).toMatchObject({
    buyItemData: [{ shopId: id, num: limitNum }],
    buyRechargeData: [{ id: pack.id, num: 1 }],
  });
});
