/*
 * Runs a red packet through its whole life against a real server with two clients: buying,
 * opening, ranking and expiry. The steps build on each other, as the same packet and the same
 * pushed list are used to the end.
 */
import { afterAll, expect, test, vi } from "vitest";
import { HP_proto } from "#schema/schema.ts";
import { type Refusal, ReturnCode } from "#server/core/answers.ts";
import { TestClient } from "#tests/TestClient.ts";
import { accountOf } from "#server/core/players.ts";
import { moveClock } from "#server/core/time.ts";
import { start } from "#server/main.ts";
import { amountOf } from "#server/services/goods.ts";
import { everyGuild } from "./guilds.ts";

const { code } = HP_proto;
const server = await start();
afterAll(() => server.end());

test("A red packet reaches the whole guild, can be opened once by each member, and expires after six hours", async () => {
  const [giver, other] = [
    await TestClient.join(server.port, "giver"),
    await TestClient.join(server.port, "other"),
  ];
  const order = () => giver.ask(code.SHOP_ORDER_C, { GoodsId: "5001" });
  // Without a guild, the shop has none left for the buyer.
  await expect(order()).rejects.toMatchObject({ code: ReturnCode.soldOut });
  const guildId = everyGuild().find(({ takesEverybody, isFull }) => takesEverybody && !isFull)!.id;
  for (const [account, client] of Object.entries({ giver, other })) {
    // The level must be raised before applying, since guilds can ask for a minimum level.
    accountOf(account)!.info.level = 20;
    await client.ask(code.GUILD_APPLY_C, { guildId });
  }
  const packets = () => other.pushed(code.GUILD_RED_BAG_DATA)?.redBagInfo ?? [];
  await order();
  await vi.waitFor(() => expect(packets()).toHaveLength(1), 4000);
  const { uuid, sendPlayerName } = packets()[0]!;
  expect(sendPlayerName).toBe(accountOf("giver")!.info.name);
  // Gives 0 for success and the refusal's code otherwise, so that results can be compared in one
  // list.
  const open = () =>
    other.ask(code.GUILD_RED_BAG_AWARD, { uuid }).then(
      () => 0,
      (reason: Refusal) => reason.code,
    );
  const before = amountOf(accountOf("giver")!, 1042);
  expect([await open(), await open()]).toEqual([0, ReturnCode.alreadyTaken]);
  expect(packets()[0]!.getAwardMemberInfo.map(({ playerId }) => playerId)).toEqual([
    accountOf("other")!.info.PlayerId,
  ]);
  const { guildRedBagRankInfo } = await other.ask(code.GUILD_RED_BAG_RANK, {});
  expect([guildRedBagRankInfo[0]!.totalRmb, before]).toEqual([12, 60]);
  moveClock(6 * 3600);
  await other.ask(HP_proto.sys.HEART_BEAT, {});
  // The expired packet is no longer found, so the answer is `soldOut` although this player has
  // already opened it.
  expect([packets(), await open()]).toEqual([[], ReturnCode.soldOut]);
});
