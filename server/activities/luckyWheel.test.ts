/*
 * Plays the wheel through a client, from the free turn to the end of the run, and then buys one of
 * its packs. The first test keeps a running account of free turns, tokens and gold bars, so each
 * step depends on the draws before it.
 */
import { expect, test } from "vitest";
import { activity403 } from "#assets/tables/luckyWheel.ts";
import { HP_proto } from "#schema/schema.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { amountOf, take } from "#server/services/goods.ts";

const { ACTIVITY_403_DRAW, ACTIVITY_403_DRAWINFO, ACTIVITY_403_SHOPINFO, SHOP_ORDER_C } = HP_proto.code;
const day = 86_400;

const server = useServer();

const grand = activity403.rows.filter(({ limitNum }) => limitNum).map(({ id }) => id);

test("The wheel turns free once a day and gives no great prize twice", async () => {
  const client = await TestClient.join(server.port, "turner");
  await client.say("s_activity_403_1");
  const info = () => client.ask(ACTIVITY_403_DRAWINFO, {});
  // Returns the free turns and the turns that gold bars can still pay for today. A draw of ten can
  // win the same prize several times, so the numbers are added up, not the entries.
  const draw = async (num: number) => {
    const { goodsId, ...left } = await client.ask(ACTIVITY_403_DRAW, { num });
    expect(goodsId.reduce((sum, { num }) => sum + num, 0)).toBe(num);
    return [left.dailyFreeTimes, left.dailyLimit];
  };
  expect(await info()).toMatchObject({ dailyFreeTimes: 1, dailyLimit: 10 });
  // The wheel also gives tokens. They are removed, because they would replace gold bars.
  const turner = accountOf("turner")!;
  const dropTokens = () => take(turner, `30000_11001_${amountOf(turner, 11_001)}`);
  // The free turn is used first and leaves the daily limit at 10. The next draw has neither a free
  // turn nor tokens and lowers it to 9.
  expect(await draw(1)).toEqual([0, 10]);
  dropTokens();
  expect(await draw(1)).toEqual([0, 9]);
  dropTokens();
  // Gold bars replace missing tokens, up to the daily limit.
  await client.say("s_add_30000_11001_2");
  // Two tokens pay for two turns and gold bars for the other eight, so 9 - 8 = 1 remains.
  expect(await draw(10)).toEqual([0, 1]);
  dropTokens();
  await client.say("s_add_10000_1001_10000");
  // There are plenty of gold bars now, so the first refusal is due to the limit: ten turns are
  // wanted and one is left. The other two fail because 2 and 0 aren't allowed numbers.
  expect([await outcome(draw(10)), await outcome(draw(2)), await outcome(draw(0))]).toEqual([
    ReturnCode.noMoreToday,
    ReturnCode.failed,
    ReturnCode.failed,
  ]);
  moveClock(day);
  expect(await draw(1)).toEqual([0, 10]);

  // Exactly enough for 100 draws of 10, so the daily limit doesn't matter.
  await client.say("s_add_30000_11001_1000");
  for (let times = 0; times < 100; times++) await draw(10);
  const { itemData } = await info();
  for (const { id, num } of itemData) if (grand.includes(id)) expect(num).toBeLessThanOrEqual(1);

  // With the earlier day, this is seven days after the start of the run.
  moveClock(6 * day);
  expect([await outcome(info()), await outcome(draw(1))]).toEqual([
    ReturnCode.activityOver,
    ReturnCode.activityOver,
  ]);
  // The next run has all prizes again.
  await client.say("s_activity_403_1");
  expect((await info()).itemData.every(({ num }) => !num)).toBe(true);
});

test("The packs of the wheel are sold out at their limit", async () => {
  const client = await TestClient.join(server.port, "payer");
  await client.say("s_activity_403_1");
  const times = async () => (await client.ask(ACTIVITY_403_SHOPINFO, {})).items.map((item) => item.times);
  expect(await times()).toEqual([0, 0, 0, 0, 0]);
  await client.ask(SHOP_ORDER_C, { GoodsId: "40305" });
  // Leaves time for the payment to be delivered before the count is read.
  await new Promise((resolve) => setTimeout(resolve, 1100));
  expect(await times()).toEqual([0, 0, 0, 0, 1]);
  expect(await outcome(client.ask(SHOP_ORDER_C, { GoodsId: "40305" }))).toBe(ReturnCode.soldOut);
});
