/*
 * Sends chat commands from a connected client to a running server and checks what comes back in
 * replies and pushes. The first two tests share the account "master" and its client, so their
 * order matters: the pushes of one are still there for the next. The others use accounts of their
 * own, and the last of them stops between login and role creation on purpose.
 */
import { beforeAll, expect, test } from "vitest";
import { MoneyType } from "#declarations/MoneyType.ts";
import { HP_proto } from "#schema/schema.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";

const { GET_BAG_C, CARD_INFO_SYNC_S, PLAYER_INFO_SYNC_S, PUSH_CHAT_S, PUSH_PLAYER_ATTR_CHANGE } =
  HP_proto.code;

const server = useServer();
let client: TestClient;
beforeAll(async () => {
  client = await TestClient.join(server.port, "master");
});

const say = (text: string) => client.say(text);

test("Commands give items, heroes and levels, and do not appear in the chat", async () => {
  await say("s_add_30000_20107_7");
  const { itemInfos } = await client.ask(GET_BAG_C, {});
  expect(itemInfos).toContainEqual({ itemID: 20_107, count: 7 });
  // The values are hero 10302, two copies, level 30 and star 5. The level arrives unchanged only
  // because this star allows at least 30; otherwise it would be lowered to the star's limit.
  await say("s_addCard_10302_2_30_5");
  expect(client.pushed(CARD_INFO_SYNC_S)!.CardInfos).toMatchObject([
    { DefId: 10_302, LvDefId: 30 },
    { DefId: 10_302, LvDefId: 30 },
  ]);
  await say("s_add_10000_1004_5000");
  const levels = client.pushes
    .filter(({ id }) => id === PUSH_PLAYER_ATTR_CHANGE)
    .flatMap(({ record }) => record.attrUpdateInfo)
    .filter(({ attrType }) => attrType === 6);
  // Experience may raise the level in several steps, so only the last push counts.
  expect(Number(levels.at(-1)?.value)).toBeGreaterThan(1);
  await say("hello");
  const heard = client.pushes.flatMap(({ id, record }) => (id === PUSH_CHAT_S ? record.ChatMsg : []));
  // The server also lets townspeople talk in the world channel, so only lines under the player's
  // own name are compared. Finding "hello" alone shows that the commands before it were not passed
  // on.
  const own = heard.filter(({ m_strNickname }) => m_strNickname === "master");
  expect(own.map(({ m_strMsg }) => m_strMsg)).toEqual(["hello"]);
});

test("Impossible commands are refused, and the player can still log in afterwards", async () => {
  await expect(say("s_addCard_99_1_1_1")).rejects.toThrow(new Refusal(ReturnCode.failed));
  // With a star that the hero can't have, or with a card that is not a hero, the player could not log in again. So all
  // commands must refuse them.
  for (const words of ["s_addCard_10302_1_1_99", "s_add_50000_10302_99", "s_add_60000_99999_1"])
    await expect(say(words)).rejects.toThrow(new Refusal(ReturnCode.failed));
  // 9999 is the highest count that the command accepts, so this request passes that check and
  // fails for lack of room instead.
  await expect(say("s_add_60000_10302_9999")).rejects.toThrow(new Refusal(ReturnCode.noRoom));
  // 31 days are 44,640 minutes, above the limit of 43,200. The refusal comes before the clock
  // moves.
  await expect(say(`s_clock_${31 * 1440}`)).rejects.toThrow(new Refusal(ReturnCode.failed));
  const again = await TestClient.join(server.port, "master");
  expect(again.pushed(PLAYER_INFO_SYNC_S)).toBeDefined();
});

test("A player with amounts too large for a message field can still log in", async () => {
  const rich = await TestClient.join(server.port, "rich");
  // A command takes at most nine digits per number, so the amount is built up in four steps.
  // Together they make 3,999,999,996, more than the 2,147,483,647 that a signed 32-bit field can
  // hold.
  for (const money of [MoneyType.EXP, MoneyType.CARD_EXP])
    for (let time = 0; time < 4; time++) await rich.say(`s_add_10000_${money}_999999999`);
  const again = await TestClient.join(server.port, "rich");
  expect(again.pushed(PLAYER_INFO_SYNC_S)).toBeDefined();
});

test("A command sent before the player has a name runs after the role is created", async () => {
  const early = await TestClient.connect(server.port);
  await early.ask(HP_proto.code.LOGIN_C, { Puid: "early" });
  // Without a role the command is only queued, and it still counts as obeyed, so nothing is
  // refused here.
  await early.say("s_add_30000_20107_7");
  await early.ask(HP_proto.code.ROLE_CREATE_C, { RoleName: "early" });
  // The queue is emptied while the player enters, which may happen after the reply to the role
  // creation. So the bag is asked for repeatedly.
  await expect
    .poll(async () => (await early.ask(GET_BAG_C, {})).itemInfos)
    .toContainEqual({ itemID: 20_107, count: 7 });
});
