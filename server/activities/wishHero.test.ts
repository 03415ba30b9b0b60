/*
 * Checks the wish draws through a client: the order of payment, the daily limit, the certain hero
 * and the sale of packs. The last test calls `drawFor` directly, without any payment, to compare
 * many draws with the odds in the table.
 */
import { expect, test } from "vitest";
import { activity404Draw } from "#assets/tables/activity404Draw.ts";
import { activity404Pick } from "#assets/tables/activity404Pick.ts";
import { day } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { amountOf } from "#server/services/goods.ts";
import { drawFor } from "./wishHero.ts";

const { code } = HP_proto;
const { failed, noMoreToday, activityOver } = ReturnCode;
const [token, bars] = [20_007, 1001];
const { id: chooseId, drawId } = activity404Pick.rows[2]!;

const server = useServer();

test("The wished hero comes by the 50th draw, and gold bars replace missing tokens up to 20 times a day", async () => {
  const client = await TestClient.join(server.port, "wisher");
  const player = accountOf("wisher")!;
  const info = () => client.ask(code.ACTIVITY_404_INFO, {});
  const draw = (isTen: number, hero = chooseId) =>
    client.ask(code.ACTIVITY_404_DRAW, { chooseId: hero, isTen });
  const has = () => [amountOf(player, token), amountOf(player, bars)];
  await client.say("s_activity_404_1");
  // Gives enough room for all the heroes drawn below, so that no draw is refused for lack of it.
  player.info.cardMaxCount = 1000;
  // No hero has been chosen yet, so the draw does not match the stored wish.
  expect(await outcome(draw(0))).toBe(failed);
  await client.ask(code.ACTIVITY_404_CHOOSE, { chooseId });
  expect(await outcome(draw(0, chooseId + 1))).toBe(failed);

  await client.say(`s_add_30000_${token}_7`);
  await client.say(`s_add_10000_${bars}_20000`);
  const [, rich] = has();
  const drawn = [...(await draw(0)).inDrawIds];
  // The first single draw is free and leaves all 7 tokens.
  expect(has()).toEqual([7, rich]);
  // The first ten uses 7 tokens and pays 3 draws with 1500 bars. The second has no tokens left and
  // costs 4000 bars for all ten, which makes 5500 in total.
  for (const paid of [1500, 5500]) {
    drawn.push(...(await draw(1)).inDrawIds);
    expect(has()).toEqual([0, rich! - paid]);
  }
  expect(await info()).toMatchObject({ freeNum: 0, diamondDrawNum: 13, chooseId });
  // 13 draws were paid with bars, and ten more would make 23, above the limit of 20. The refusal
  // must not take anything.
  expect(await outcome(draw(1))).toBe(noMoreToday);
  expect(has()).toEqual([0, rich! - 5500]);

  moveClock(day);
  expect(await info()).toMatchObject({ freeNum: 1, diamondDrawNum: 0 });
  // Two tens use up the new day's 20 draws exactly. The free draw does not count for a ten.
  for (let ten = 0; ten < 2; ten++) drawn.push(...(await draw(1)).inDrawIds);
  // Draws for a wish also count in the next run.
  moveClock(7 * day);
  expect(await outcome(draw(0))).toBe(activityOver);
  await client.say("s_activity_404_1");
  // There were 1 + 4 * 10 = 41 draws before, so this ten passes the 50th and the hero must be
  // among the 51.
  drawn.push(...(await draw(1)).inDrawIds);
  expect(drawn).toContain(drawId);
  // The number of draws after the last time the hero came. It equals the stored count, because
  // getting the hero sets that to 0.
  const since = drawn.length - 1 - drawn.lastIndexOf(drawId);
  expect(await info()).toMatchObject({ drawNum: since, chooseId });
});

test("A pack for the wished hero gives its token, and is not sold after the activity's end", async () => {
  const client = await TestClient.join(server.port, "packer");
  await client.say("s_activity_404_1");
  const bought = async () => (await client.ask(code.ACTIVITY_404_INFO, {})).buyRechargeData;
  await client.ask(code.SHOP_ORDER_C, { GoodsId: "40401" });
  // The pack may arrive after the order is answered, so the test asks repeatedly for up to 3
  // seconds.
  await expect.poll(bought, { timeout: 3000 }).toEqual([{ id: 1, num: 1 }]);
  expect(amountOf(accountOf("packer")!, token)).toBe(1);
  await client.say("s_activity_404_0");
  expect(await outcome(client.ask(code.SHOP_ORDER_C, { GoodsId: "40401" }))).toBe(ReturnCode.soldOut);
});

test("Draws follow the odds that players can read", async () => {
  await TestClient.join(server.port, "gambler");
  const counts = new Map<number, number>();
  const draws = 20_000;
  for (let count = 0; count < draws; count++) {
    const drawn = drawFor(accountOf("gambler")!, drawId);
    counts.set(drawn, (counts.get(drawn) ?? 0) + 1);
  }
  expect(activity404Draw.rows.reduce((sum, { rate }) => sum + rate, 0)).toBeCloseTo(100, 1);
  // The wished hero is left out, since the certain draw makes it come more often than its rate
  // says.
  for (const { id, rate } of activity404Draw.rows.filter((row) => row.id !== drawId)) {
    const expected = (draws * rate) / 100;
    // Allows about six standard deviations. A rate of 1 percent gives 200 expected draws and a
    // margin of about 86. The draws use the column `pro` as weights, so this also compares it with
    // `rate`.
    expect(Math.abs((counts.get(id) ?? 0) - expected)).toBeLessThan(6 * Math.sqrt(expected) + 1);
  }
});
