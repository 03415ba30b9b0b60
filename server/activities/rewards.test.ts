import { afterAll, beforeAll, expect, test } from "vitest";
import { activity103 } from "#assets/tables/activity103.ts";
import { activity202 } from "#assets/tables/activity202.ts";
import { day, daysOfMonth, midnight, monthOf, nextMonth } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { outcome, TestClient } from "#server/core/TestClient.ts";
import { moveClock, now } from "#server/core/time.ts";
import { start } from "#server/main.ts";

const { code } = HP_proto;
const [notYet, taken] = [6, 12];

let server: Awaited<ReturnType<typeof start>>;
beforeAll(async () => void (server = await start()));
afterAll(() => server.end());

/** What the last window of rewards has shown, as tables write it. */
const shown = (client: TestClient) =>
  client
    .pushed(code.SHOW_ITEM_S)!
    .Items!.ShowItems.map(({ ItemType, ItemId, ItemCount }) => [ItemType, ItemId, ItemCount].join("_"))
    .join();
const isListed = async (client: TestClient, id: number) =>
  (await client.ask(code.GET_ACTIVITY_LIST_C, {})).Activity.some(({ ActivityId }) => ActivityId === id);

test("each day of a month brings its reward once, and once more after a payment", async () => {
  moveClock(nextMonth(now()) + day / 2 - now());
  const client = await TestClient.join(server.port, "daily");
  const sign = () => client.ask(code.ACTIVITY_202_REWARD_C, {});
  const rows = activity202.rows.filter(({ month }) => month === monthOf(now()) + 1);
  for (const { reward } of rows.slice(0, daysOfMonth(now()))) {
    await sign();
    expect(shown(client)).toBe(reward);
    expect(await outcome(sign())).toBe(notYet);
    moveClock(day);
  }
  expect(await client.ask(code.ACTIVITY202_SIGNIN_INFO_C, {})).toMatchObject({
    monthTimes: 0,
    isRecharge: 0,
  });

  await sign();
  await client.ask(code.SHOP_ORDER_C, { GoodsId: "30301" });
  await expect
    .poll(() => client.pushed(code.ACTIVITY202_SIGNIN_INFO_C)?.isRecharge, { timeout: 3000 })
    .toBe(1);
  expect(await sign()).toMatchObject({ monthTimes: 1, isRecharge: 2 });
  expect(await outcome(sign())).toBe(taken);
  moveClock(midnight(now()) + day - now());
  expect(await sign()).toMatchObject({ monthTimes: 2, isRecharge: 0 });
});

test("only time in the game counts for the online rewards, which come in their order and then end", async () => {
  let client = await TestClient.join(server.port, "online");
  const claim = () => client.ask(code.ACTIVITY_103_REWARD_C, {});
  moveClock(activity103.rows[0]!.time);
  expect(await claim()).toMatchObject({ gotAwardCfgId: 1 });
  expect(await outcome(claim())).toBe(notYet);
  client.socket.close();
  await client.closed;
  moveClock(day);
  client = await TestClient.join(server.port, "online");
  expect(await outcome(claim())).toBe(notYet);

  for (const { id, time, reward } of activity103.rows.slice(1)) {
    const { onlineTime } = await client.ask(code.ACTIVITY103_LOGIN_TIME_INFO_C, {});
    moveClock(time - Number(onlineTime));
    expect(await isListed(client, 103)).toBe(true);
    expect(await claim()).toMatchObject({ gotAwardCfgId: id });
    expect(shown(client)).toBe(reward);
  }
  expect(await isListed(client, 103)).toBe(false);
  expect(await outcome(claim())).toBe(taken);
});
