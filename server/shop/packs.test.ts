/*
 * Orders packs, a skin and month cards as a client would, and checks limits, periods and rewards
 * across days and weeks. Payments arrive some time after the order is answered, so the tests wait
 * for a notification before they look at the result. Each test has its own player on a shared
 * server, and time passes by replacing `Date.now`, which has to be restored afterwards.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { beginDay } from "#server/core/days.ts";
import { accountOf } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { skinsOf } from "#server/heroes/heroSkins.ts";
import { amountOf } from "#server/services/goods.ts";

const { code } = HP_proto;
/**
 * The day is in milliseconds, because it is added to `Date.now()`.
 */
const [bars, day] = [1001, 86_400_000];

const server = useServer();
let client: TestClient;
let count = 0;
// A new name for each test keeps purchases apart. The tests also use `count` to find the account
// of the current player.
beforeEach(async () => void (client = await TestClient.join(server.port, `buyer${++count}`)));

async function buy(GoodsId: string): Promise<void> {
  // Without this, the notification of an earlier purchase would end the wait at once.
  client.pushes.length = 0;
  await client.ask(code.SHOP_ORDER_C, { GoodsId });
  await vi.waitFor(() => expect(client.pushed(code.DATA_NOTIFY_S)).toBeDefined(), 3000);
}

/** Lets a player log in after this many days. */
async function later<Result>(days: number, see: () => Promise<Result>): Promise<Result> {
  // The clock stands still at the new time while `see` runs.
  const clock = vi.spyOn(Date, "now").mockReturnValue(Date.now() + days * day);
  // Replacing `Date.now` does not fire any timers, so the new day is begun by hand.
  beginDay();
  try {
    // Without `await`, the clock would be restored before the requests in `see` are finished.
    return await see();
  } finally {
    clock.mockRestore();
  }
}

test("Packs are sold up to their limits, which reset, and only free ones can be claimed without payment", async () => {
  const left = async () => (await client.ask(code.SUPER_GIFTS_DAY_INFO_C, {})).leftIdTimes;
  await buy("30301");
  // Each entry is the id of a pack and how many are left, so only pack 1 is used up.
  expect(await left()).toBe("1_0,2_1,3_1");
  await expect(buy("30301")).rejects.toThrow(new Refusal(ReturnCode.soldOut));
  expect(await later(1, left)).toBe("1_1,2_1,3_1");

  const claim = (id: number) => client.ask(code.SUPER_GIFTS_WEEK_REWARD_C, { id });
  await claim(1);
  await expect(claim(1)).rejects.toThrow(new Refusal(ReturnCode.alreadyTaken));
  await expect(claim(2)).rejects.toThrow(new Refusal(ReturnCode.failed));
  expect((await client.ask(code.SUPER_GIFTS_WEEK_INFO_C, {})).isGotRewardId).toEqual([1]);

  // For these packs there is no request, so the data is in the player's record.
  const bought = () => accountOf(`buyer${count}`)!.json.limitActivity.packs;
  await buy("10501");
  expect(bought()).toEqual({ 1: 1 });
  // Seven days lead into another week from any day, so the counts are empty.
  expect(await later(7, async () => bought())).toEqual({});
});

test("A payment after midnight does not use up the new day's pack, and expired packs are not sold", async () => {
  await client.say("s_pay_2");
  // Ordered without `buy`, so that the payment can be awaited with the clock already on the next
  // day.
  await client.ask(code.SHOP_ORDER_C, { GoodsId: "30301" });
  client.pushes.length = 0;
  const left = await later(1, async () => {
    await vi.waitFor(() => expect(client.pushed(code.DATA_NOTIFY_S)).toBeDefined(), 4000);
    return (await client.ask(code.SUPER_GIFTS_DAY_INFO_C, {})).leftIdTimes;
  });
  // Pack 1 can still be bought on the new day, although its payment arrived then.
  expect(left).toBe("1_1,2_1,3_1");

  const free = () => client.ask(code.ACTIVITY_TIME_GIFT_AWARD_C, { id: 1 });
  await expect(later(7, free)).rejects.toThrow(new Refusal(ReturnCode.alreadyTaken));
  await expect(later(7, () => buy("10602"))).rejects.toThrow(new Refusal(ReturnCode.soldOut));
  // The same claim succeeds with the clock back at today, so only the date caused the refusal
  // above.
  await free();
});

test("An ordered skin of the week is delivered even if the payment arrives in the next week", async () => {
  const clock = vi.spyOn(Date, "now");
  for (const [week, skins] of [
    ["2030-01-13", [1, 3]],
    ["2030-01-20", [1, 2, 3]],
  ] as const) {
    // A Sunday, one second before the week ends in the time zone UTC+8.
    const night = Date.parse(`${week}T23:59:59+08:00`);
    clock.mockReturnValue(night);
    await client.ask(code.SHOP_ORDER_C, { GoodsId: "12101" });
    // Now it is one second past midnight on Monday, before the payment is awaited.
    clock.mockReturnValue(night + 2000);
    client.pushes.length = 0;
    await vi.waitFor(() => expect(client.pushed(code.DATA_NOTIFY_S)).toBeDefined(), 3000);
    // The same goods id brings skin 3 in the first week and skin 2 in the second.
    expect(skinsOf(accountOf(`buyer${count}`)!).map(({ skinId }) => skinId)).toEqual(skins);
  }
  // The skin is offered again after two weeks, but the player already has it.
  clock.mockReturnValue(Date.parse("2030-01-27T12:00:00+08:00"));
  await expect(client.ask(code.SHOP_ORDER_C, { GoodsId: "12101" })).rejects.toThrow(
    new Refusal(ReturnCode.soldOut),
  );
  clock.mockRestore();
});

test("A month card gives its reward once a day for thirty days", async () => {
  const claim = () => client.ask(code.MONTHCARD_AWARD_LOW_C, {});
  await expect(claim()).rejects.toThrow(new Refusal(ReturnCode.notYet));
  await buy("101");
  // Read after the purchase, so that the difference contains only the daily reward.
  const before = amountOf(accountOf(`buyer${count}`)!, bars);
  expect(await claim()).toMatchObject({ ActiveCfgId: 1, IsTodayRewardGot: true, LeftDays: 30 });
  await expect(claim()).rejects.toThrow(new Refusal(ReturnCode.alreadyTaken));
  expect(amountOf(accountOf(`buyer${count}`)!, bars) - before).toBe(250);
  // This is the card's thirtieth day: 30 − 29 = 1 day is left, and the reward can be claimed
  // again.
  expect(await later(29, claim)).toMatchObject({ LeftDays: 1 });
  // One day later 30 − 30 = 0 days are left, which is answered as if there were no card.
  await expect(later(30, claim)).rejects.toThrow(new Refusal(ReturnCode.notYet));
});

test("A payment counts for the day, for the server's total and for the daily reward", async () => {
  const together = async () => (await client.ask(code.ACTIVITY_212_INFO, {})).buyNum;
  // The total belongs to the whole server, including purchases in the tests above, so only its
  // growth is compared.
  const before = await together();
  for (const goods of ["1", "2", "3"]) await buy(goods);
  // Three payments on the same day count as one day.
  expect(await client.ask(code.ACTIVITY_RECHARGE_DAY_INFO_C, {})).toMatchObject({ rechargeDay: 1 });
  const share = await client.ask(code.ACTIVITY_212_INFO, {});
  expect(share).toMatchObject({ buyNum: before + 3, isBuy: 1 });
  await client.ask(code.ACTIVITY_212_AWARD, { awardId: 1 });
  await expect(client.ask(code.ACTIVITY_212_AWARD, { awardId: 1 })).rejects.toThrow(
    new Refusal(ReturnCode.alreadyTaken),
  );
  await expect(client.ask(code.ACTIVITY_212_AWARD, { awardId: 7 })).rejects.toThrow(
    new Refusal(ReturnCode.notYet),
  );
  const { recharge } = accountOf(`buyer${count}`)!.json;
  // The prices of the three packs add up in `dailyPay`, while the series of days with a payment
  // grows by one.
  expect(recharge).toMatchObject({ dailyPay: 10_400, seriesDailyPayDay: 1 });
});
