/*
 * Tests the season pass through a client: how experience and purchases raise its level, which
 * gifts can be claimed, and how a season ends. `holder` makes a player with gold bars and gives
 * the tests short ways to claim and to read the last pass that the server pushed. Most checks
 * compare that push, or the amounts a player owns, before and after a request.
 */
import { expect, test, vi } from "vitest";
import type { HPGetPassInfo } from "#schema/WarBreakLv2_proto.ts";
import { day } from "#declarations/days.ts";
import { HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { moveClock } from "#server/core/time.ts";
import { amountOf } from "#server/services/goods.ts";

const { BUY_WAR_BREAK, GET_PASS_AWARD, GET_PASS_DATA, PASS_LV_UP, SHOP_ORDER_C, TASK_GET_AWARD_C } =
  HP_proto.code;
const [bars, diamonds, contracts] = [1001, 1002, 20_004];

const server = useServer();

async function holder(name: string, gold = 20_000) {
  const client = await TestClient.join(server.port, name);
  await client.say(`s_add_10000_${bars}_${gold}`);
  const player = accountOf(name)!;
  return {
    client,
    player,
    pass: () => client.pushed(GET_PASS_DATA) as HPGetPassInfo,
    // Without arguments the index is 0, which asks for all gifts. `claim(7, 2)` asks only for
    // level 7 on the second track.
    claim: (getAwardLv = 0, index = 0) =>
      client.ask(GET_PASS_AWARD, { isGetAll: Number(!index), getAwardLv, index }),
  };
}

test("Tasks raise the season pass, and its gifts can be claimed once, one by one or all together", async () => {
  const { client, player, pass, claim } = await holder("climber");
  expect(pass()).toMatchObject({ lv: 1, exp: 0, nextRefreshTime: 30, info: [{ lv: 1, basicAward: 0 }] });
  await client.say("s_add_10000_1004_100");
  await client.ask(TASK_GET_AWARD_C, { taskType: 1, taskId: 101 });
  expect(pass()).toMatchObject({ lv: 1, exp: 10 });
  expect(player.json.honorWarFlag).toEqual({ exp: 10, isAdvanced: false });
  await client.say("s_add_10000_8_340");
  // The 10 from the task and these 340 make 350. Reaching level 4 uses up 300 of them, and 50
  // remain.
  expect(pass()).toMatchObject({ lv: 4, exp: 50 });

  const before = amountOf(player, diamonds);
  await claim(1, 1);
  expect(amountOf(player, diamonds) - before).toBe(30_000);
  // In turn: a gift already taken, a track that was not bought, a level not reached yet, and a
  // track that does not exist.
  for (const [level, track] of [
    [1, 1],
    [1, 2],
    [5, 1],
    [0, 9],
  ] as const)
    await expect(claim(level, track)).rejects.toThrow(new Refusal(ReturnCode.failed));
  const had = amountOf(player, contracts);
  await claim();
  expect(amountOf(player, contracts) - had).toBe(2);
  // Claiming everything marks only the open track. The gold gifts stay unclaimed, so they can
  // still be taken if that track is bought later.
  expect(pass().info.every(({ basicAward, goldAward }) => basicAward && !goldAward)).toBe(true);
  await expect(claim()).rejects.toThrow(new Refusal(ReturnCode.failed));
});

test("Bought levels and tracks of the season pass unlock their gifts, and no track is sold twice", async () => {
  const { client, player, pass, claim } = await holder("buyer");
  const spent = async (deed: Promise<unknown>) => {
    const before = amountOf(player, bars);
    await deed;
    return before - amountOf(player, bars);
  };
  // Going from level 1 to 7 takes six steps, five for 100 bars and one for 120, together 620.
  expect(await spent(client.ask(PASS_LV_UP, { num: 6 }))).toBe(5 * 100 + 120);
  expect(pass().lv).toBe(7);
  expect(await spent(client.ask(BUY_WAR_BREAK, {}))).toBe(980);
  await expect(client.ask(BUY_WAR_BREAK, {})).rejects.toThrow(new Refusal(ReturnCode.alreadyTaken));
  await claim(7, 2);
  // The last level is 30 and the player is at 7, so 24 more would be one too many, while the 23
  // bought below just fit.
  for (const num of [0, -1, 24])
    await expect(client.ask(PASS_LV_UP, { num })).rejects.toThrow(new Refusal(ReturnCode.failed));
  await client.ask(PASS_LV_UP, { num: 23 });
  await client.say("s_add_10000_8_500");
  // Experience gained at the last level is dropped instead of being saved up.
  expect(pass()).toMatchObject({ lv: 30, exp: 0 });

  await client.ask(SHOP_ORDER_C, { GoodsId: "4001" });
  // The track opens only when the payment is through, about a second after the order.
  await vi.waitFor(() => expect(pass().isBuyRmb).toBe(1), 3000);
  await expect(client.ask(SHOP_ORDER_C, { GoodsId: "4001" })).rejects.toThrow(
    new Refusal(ReturnCode.soldOut),
  );
  await claim(30, 3);
  expect(amountOf(player, 120_510)).toBe(10);
});

test("Each midnight shortens the season by a day, and after its last day the season pass starts again", async () => {
  const { client, player, pass } = await holder("late");
  await client.ask(BUY_WAR_BREAK, {});
  await client.ask(PASS_LV_UP, { num: 3 });
  // The role is now 28 days old, with two days of the season left. The next midnight leaves one,
  // and the one after it starts a new season of 30 days.
  player.info.genTime -= 28 * day;
  const tomorrow = async () => {
    moveClock(day);
    await client.ask(HP_proto.sys.HEART_BEAT, {});
    return pass();
  };
  expect(await tomorrow()).toMatchObject({ lv: 4, isBuyGold: 1, nextRefreshTime: 1 });
  // The new season begins with a fresh pass, so the bought levels and the gold track are gone.
  expect(await tomorrow()).toMatchObject({ lv: 1, isBuyGold: 0, nextRefreshTime: 30 });
  expect(player.json.honorWarFlag.isAdvanced).toBe(false);
});
