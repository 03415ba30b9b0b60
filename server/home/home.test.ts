/*
 * Checks a chat command and the gold shop as a connected player sees them. Both tests share the
 * account "anna", and the shop test needs her purchases to be untouched, because it starts from
 * the free offer.
 */
import { beforeAll, expect, test } from "vitest";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";

const { GET_CHAT_MSG_C, SHOP_C, PUSH_PLAYER_ATTR_CHANGE, RED_DATA_INFO } = HP_proto.code;
const level = Const_proto.UpdatePlayerAttrType.UPDATE_PALYER_LEVEL_UPDATE;
/**
 * The first two are request types of the shop message, then come the shop's id and the id of the
 * red dot that is expected while the free gold is waiting.
 */
const [fetch, buy, goldShop, freeGold] = [1, 2, 51, 22];

const server = useServer();
let anna: TestClient;
beforeAll(async () => {
  anna = await TestClient.join(server.port, "anna");
});

test("A command gives experience and levels, and does not appear in the chat", async () => {
  await anna.say("s_add_10000_1004_500");
  const changes = anna.pushes.filter(({ id }) => id === PUSH_PLAYER_ATTR_CHANGE);
  const levels = changes
    .flatMap(({ record }) => record.attrUpdateInfo)
    .filter(({ attrType }) => attrType === level);
  expect(Number(levels.at(-1)?.value)).toBeGreaterThan(1);
  // Reads the stored talk of the world channel rather than the pushes, so a command that was
  // remembered for later visitors would be noticed too.
  const { m_vecWorld } = await anna.ask(GET_CHAT_MSG_C, {});
  expect(m_vecWorld.some(({ m_strMsg }) => m_strMsg.startsWith("s_add"))).toBe(false);
});

test("Gold is free once and then sold, up to the limit of the shop", async () => {
  expect(anna.pushed(RED_DATA_INFO)!.redIds).toContain(freeGold);
  const shop = await anna.ask(SHOP_C, { Type: fetch, ShopId: goldShop });
  // Relies on the order of the shop: the free offer is first and the sold one second.
  const [free, cheap] = shop.ShopItems;
  const take = (ShopItemId: number, ShopItemNum = 1) =>
    anna.ask(SHOP_C, { Type: buy, ShopId: goldShop, ShopItemId, ShopItemNum });
  expect((await take(free!.Id)).ShopItems[0]!.LeftTimes).toBe(0);
  await expect(take(free!.Id)).rejects.toThrow(new Refusal(ReturnCode.soldOut));
  // One more than the remaining number is refused as a whole, not cut down to what is left.
  await expect(take(cheap!.Id, cheap!.LeftTimes + 1)).rejects.toThrow(new Refusal(ReturnCode.soldOut));
  await expect(take(cheap!.Id, -1)).rejects.toThrow(new Refusal(ReturnCode.failed));
  // Also shows that the two refused purchases used up nothing: with 5 left at first, 3 must be
  // left now.
  expect((await take(cheap!.Id, 2)).ShopItems[1]!.LeftTimes).toBe(cheap!.LeftTimes - 2);
});
