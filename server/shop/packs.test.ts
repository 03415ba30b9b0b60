import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { HP_proto } from "#schema/schema.ts";
import { beginDay } from "#server/core/days.ts";
import { accountOf } from "#server/core/players.ts";
import { TestClient } from "#server/core/TestClient.ts";
import { start } from "#server/main.ts";
import { amountOf } from "#server/services/goods.ts";

const { code } = HP_proto;
const [bars, day] = [1001, 86_400_000];

let server: Awaited<ReturnType<typeof start>>;
let client: TestClient;
let count = 0;
beforeAll(async () => void (server = await start()));
afterAll(() => server.end());
beforeEach(async () => void (client = await TestClient.join(server.port, `buyer${++count}`)));

async function buy(GoodsId: string): Promise<void> {
  client.pushes.length = 0;
  await client.ask(code.SHOP_ORDER_C, { GoodsId });
  await vi.waitFor(() => expect(client.pushed(code.DATA_NOTIFY_S)).toBeDefined(), 3000);
}

/** Lets a player see the game so many days later. */
async function later<Result>(days: number, see: () => Promise<Result>): Promise<Result> {
  const clock = vi.spyOn(Date, "now").mockReturnValue(Date.now() + days * day);
  beginDay();
  try {
    return await see();
  } finally {
    clock.mockRestore();
  }
}

test("packs are sold to their limit and come anew; what is free needs no payment, what costs does", async () => {
  const left = async () => (await client.ask(code.SUPER_GIFTS_DAY_INFO_C, {})).leftIdTimes;
  await buy("30301");
  expect(await left()).toBe("1_0,2_1,3_1");
  await expect(buy("30301")).rejects.toThrow("23");
  expect(await later(1, left)).toBe("1_1,2_1,3_1");

  const claim = (id: number) => client.ask(code.SUPER_GIFTS_WEEK_REWARD_C, { id });
  await claim(1);
  await expect(claim(1)).rejects.toThrow("12");
  await expect(claim(2)).rejects.toThrow("1");
  expect((await client.ask(code.SUPER_GIFTS_WEEK_INFO_C, {})).isGotRewardId).toEqual([1]);
});

test("a month card pays once a day for thirty days", async () => {
  const claim = () => client.ask(code.MONTHCARD_AWARD_LOW_C, {});
  await expect(claim()).rejects.toThrow("6");
  await buy("101");
  const before = amountOf(accountOf(`buyer${count}`)!, bars);
  expect(await claim()).toMatchObject({ ActiveCfgId: 1, IsTodayRewardGot: true, LeftDays: 30 });
  await expect(claim()).rejects.toThrow("12");
  expect(amountOf(accountOf(`buyer${count}`)!, bars) - before).toBe(250);
  expect(await later(29, claim)).toMatchObject({ LeftDays: 1 });
  await expect(later(30, claim)).rejects.toThrow("6");
});

test("payments count for their day, for the whole server, and for the reward of the day", async () => {
  const together = async () => (await client.ask(code.ACTIVITY_212_INFO, {})).buyNum;
  const before = await together();
  for (const goods of ["1", "2", "3"]) await buy(goods);
  expect(await client.ask(code.ACTIVITY_RECHARGE_DAY_INFO_C, {})).toMatchObject({ rechargeDay: 1 });
  const share = await client.ask(code.ACTIVITY_212_INFO, {});
  expect(share).toMatchObject({ buyNum: before + 3, isBuy: 1 });
  await client.ask(code.ACTIVITY_212_AWARD, { awardId: 1 });
  await expect(client.ask(code.ACTIVITY_212_AWARD, { awardId: 1 })).rejects.toThrow("12");
  await expect(client.ask(code.ACTIVITY_212_AWARD, { awardId: 7 })).rejects.toThrow("6");
  const { recharge } = accountOf(`buyer${count}`)!.json;
  expect(recharge).toMatchObject({ dailyPay: 10_400, seriesDailyPayDay: 1 });
});
