import { ChatChannelType } from "#declarations/social.ts";
import { afterAll, beforeAll, expect, test } from "vitest";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { everybody } from "#server/core/everybody.ts";
import { TestClient } from "#server/core/TestClient.ts";
import { start } from "#server/main.ts";

const { SEND_CHAT_C, PUSH_CHAT_S, GET_CHAT_MSG_C, SHOP_C, PUSH_PLAYER_ATTR_CHANGE, RED_DATA_INFO } =
  HP_proto.code;
const level = Const_proto.UpdatePlayerAttrType.UPDATE_PALYER_LEVEL_UPDATE;
const [fetch, buy, goldShop, freeGold] = [1, 2, 51, 22];

let server: Awaited<ReturnType<typeof start>>;
let anna: TestClient;
beforeAll(async () => {
  server = await start();
  anna = await TestClient.join(server.port, "anna");
});
afterAll(() => server.end());

test("what one player says, all who are there hear, and who comes later can read", async () => {
  const bert = await TestClient.join(server.port, "bert");
  await anna.say("hello");
  await bert.ask(GET_CHAT_MSG_C, {});
  expect(bert.pushed(PUSH_CHAT_S)!.ChatMsg).toMatchObject({ m_strNickname: "anna", m_strMsg: "hello" });
  expect((await bert.ask(GET_CHAT_MSG_C, {})).m_vecWorld.at(-1)!.m_strMsg).toBe("hello");
});

test("nobody speaks as the system, for a guild of others, or without an end", async () => {
  const speak = (m_strMsg: string, m_nChannle: number, extraJsons: string[] = []) => {
    const m_sShareData = extraJsons.map((extraJson) => ({ m_nType: 1, m_nId: "1", extraJson }));
    return anna.ask(SEND_CHAT_C, { m_strMsg, m_nType: 0, m_nChannle, m_nChatObjId: 0, m_sShareData });
  };
  const { system, sytem_Lamp, union, world } = ChatChannelType;
  for (const channel of [system, sytem_Lamp, union, 99])
    await expect(speak("[b]free gold[/b]", channel)).rejects.toThrow("1");
  await expect(speak("a".repeat(25_000), world)).rejects.toThrow("1");
  await expect(speak("${0}", world, ["a".repeat(50_000)])).rejects.toThrow("1");
  await expect(speak("${0}", world, ["", "", "", ""])).rejects.toThrow("1");
});

test("a guild's lines reach its members alone, at once and later", async () => {
  const clients = [
    anna,
    await TestClient.join(server.port, "carl"),
    await TestClient.join(server.port, "dora"),
  ];
  const guilds: Record<string, number> = { anna: 7, carl: 7, dora: 8 };
  for (const { info } of everybody()) info.guildID = guilds[info.name] ?? 0;
  const line = { m_strMsg: "at eight", m_nType: 0, m_nChatObjId: 0, m_sShareData: [] };
  await anna.ask(SEND_CHAT_C, { ...line, m_nChannle: ChatChannelType.union });
  const heard = clients.map(async (client) => {
    const { m_vecUnion, m_vecWorld } = await client.ask(GET_CHAT_MSG_C, {});
    const lines = [client.pushed(PUSH_CHAT_S)?.ChatMsg, m_vecUnion.at(-1), m_vecWorld.at(-1)];
    return lines.map((message) => message?.m_strMsg === "at eight");
  });
  expect(await Promise.all(heard)).toEqual([
    [true, true, false],
    [true, true, false],
    [false, false, false],
  ]);
});

test("a command gives experience, and with it levels; nobody hears it", async () => {
  await anna.say("s_add_10000_1004_500");
  const changes = anna.pushes.filter(({ id }) => id === PUSH_PLAYER_ATTR_CHANGE);
  const levels = changes
    .flatMap(({ record }) => record.attrUpdateInfo)
    .filter(({ attrType }) => attrType === level);
  expect(Number(levels.at(-1)?.value)).toBeGreaterThan(1);
  expect((await anna.ask(GET_CHAT_MSG_C, {})).m_vecWorld.at(-1)!.m_strMsg).toBe("hello");
});

test("gold is free once and then sold, as often as the shop says", async () => {
  expect(anna.pushed(RED_DATA_INFO)!.redIds).toContain(freeGold);
  const shop = await anna.ask(SHOP_C, { Type: fetch, ShopId: goldShop });
  const [free, cheap] = shop.ShopItems;
  const take = (ShopItemId: number, ShopItemNum = 1) =>
    anna.ask(SHOP_C, { Type: buy, ShopId: goldShop, ShopItemId, ShopItemNum });
  expect((await take(free!.Id)).ShopItems[0]!.LeftTimes).toBe(0);
  await expect(take(free!.Id)).rejects.toThrow("1");
  await expect(take(cheap!.Id, cheap!.LeftTimes + 1)).rejects.toThrow("1");
  await expect(take(cheap!.Id, -1)).rejects.toThrow("1");
  expect((await take(cheap!.Id, 2)).ShopItems[1]!.LeftTimes).toBe(cheap!.LeftTimes - 2);
});
