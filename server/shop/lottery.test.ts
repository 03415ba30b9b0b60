/*
 * Plays a lottery week from its fourth day through the draw, and then the two changes of week
 * after it, by moving the server's clock forward. Each part relies on the tickets and claims of
 * the one before, so the order matters. It starts in the next week to have a fixed distance from
 * Monday, whatever the day of the run.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { redNewType } from "#declarations/activities.ts";
import { day, endOfWeek } from "#declarations/days.ts";
import type { HPGetActivity316Info } from "#schema/Activity_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { playerNamed } from "#server/core/players.ts";
import { moveClock, now } from "#server/core/time.ts";
import { useServer } from "#tests/useServer.ts";
import { amountOf } from "#server/services/goods.ts";
import { redDotsOf } from "#server/services/redDots.ts";

const { ACTIVITY_316_GET_AWARD, ACTIVITY_316_INFO, MAIL_INFO_C, SHOP_ORDER_C } = HP_proto.code;
/** Next week. */
const week = endOfWeek(now());
/**
 * The target is counted from the start of that week, but the clock is moved by a difference, so
 * the present time is subtracted.
 */
const goTo = (seconds: number) => moveClock(week + seconds - now());

beforeAll(() => goTo(3 * day));
const server = useServer();

test("Lottery tickets are sold until the last day of the week, and winners are paid once", async () => {
  const client = await TestClient.join(server.port, "lucky");
  const player = playerNamed("lucky")!;
  const info = (): Promise<HPGetActivity316Info> => client.ask(ACTIVITY_316_INFO, {});
  const buy = async (GoodsId: string) => {
    const { length } = (await info()).playerLottery;
    await client.ask(SHOP_ORDER_C, { GoodsId });
    // The order is answered before the payment arrives, so this waits until the player has more
    // tickets.
    await vi.waitFor(async () => expect((await info()).playerLottery.length).toBeGreaterThan(length), 3000);
  };
  const { totalLottery: sold, state } = await info();
  // Three days are 259,200 seconds. With one ticket of the town's people every 900 seconds, that
  // makes 288.
  expect([sold, state]).toEqual([288, 1]);
  await buy("11001");
  await expect(buy("11001")).rejects.toThrow(new Refusal(ReturnCode.soldOut));
  await buy("11003");
  expect(await info()).toMatchObject({
    totalLottery: 292,
    playerLottery: [289, 290, 291, 292],
    activity316Gift: [
      { giftId: 11_001, num: 1 },
      { giftId: 11_003, num: 1 },
    ],
  });
  await expect(client.ask(ACTIVITY_316_GET_AWARD, {})).rejects.toThrow(new Refusal(ReturnCode.notYet));

  // The last tickets win, including those that are being paid for at the moment.
  vi.spyOn(Math, "random").mockReturnValue(0.9999);
  // Ordered without `buy`, which would wait for the payment before the clock moves on.
  await client.ask(SHOP_ORDER_C, { GoodsId: "11002" });
  goTo(6 * day);
  expect(redDotsOf(player).has(redNewType.activity316)).toBe(true);
  // With this fixed random number, each pick takes the last ticket that is left: 294, then 293,
  // then 292.
  const winners = [292, 293, 294].map((lotteryId) => ({ lotteryId, playerName: "lucky" }));
  expect(await info()).toMatchObject({ state: 2, inAwardData: winners, isGetAward: 0 });
  await expect(buy("11003")).rejects.toThrow(new Refusal(ReturnCode.soldOut));
  await client.ask(ACTIVITY_316_GET_AWARD, {});
  await expect(client.ask(ACTIVITY_316_GET_AWARD, {})).rejects.toThrow(new Refusal(ReturnCode.alreadyTaken));
  // Three winning tickets with 50 items each.
  expect([amountOf(player, 190_500), (await info()).isGetAward]).toEqual([150, 1]);
  expect(redDotsOf(player).has(redNewType.activity316)).toBe(false);

  // Next week has new tickets. Prizes of players who are offline are sent by mail.
  goTo(7 * day);
  await buy("11002");
  // The week has only just begun, so the town's people have no tickets yet and the player's
  // numbers start at 1.
  expect(await info()).toMatchObject({ totalLottery: 2, playerLottery: [1, 2], inAwardData: [], state: 1 });
  const prizes = async () =>
    (await client.ask(MAIL_INFO_C, { Version: 0 })).Mails.filter(({ Title }) => Title === "幸运彩票");
  // The first week's prizes were claimed, so none are sent.
  expect(await prizes()).toEqual([]);
  goTo(14 * day);
  // Nobody claimed in the second week, so the prize of its one winning ticket arrives by mail.
  expect(await prizes()).toMatchObject([{ Content: "30000_190500_50" }]);
});
