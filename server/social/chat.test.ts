/*
 * Tests the chat through clients that are connected to a server, and reaches into the server's
 * players directly to set up friends and guilds. Anna and bert join once and are shared, so
 * friendships, guilds and the message history carry over from one test to the next. The order
 * matters: anna must have no guild in the early tests, and she gets one in the guild test.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { ChatChannelType, ChatShareType } from "#declarations/social.ts";
import { HP_proto } from "#schema/schema.ts";
import { Refusal, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { playerNamed } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { recordIn, sharedHeroIn } from "#social/chat/sharedHeroes.ts";
import { textToSend } from "#social/chat/shareTexts.ts";
import { circleOf } from "./friends.ts";
import { everythingSaid, sayAnything } from "./townTalk.ts";

const { SEND_CHAT_C, PUSH_CHAT_S, GET_CHAT_MSG_C, REMOVE_CHAT_MSG_C, FRIEND_BLACK_C } = HP_proto.code;

const server = useServer();
let anna: TestClient;
let bert: TestClient;
beforeAll(async () => {
  anna = await TestClient.join(server.port, "anna");
  bert = await TestClient.join(server.port, "bert");
});

const idOf = (name: string) => playerNamed(name)!.info.PlayerId;

/**
 * Both circles are filled because the server checks the circle of the receiver. With just one
 * entry, messages would pass in one direction.
 */
function befriend(one: Player, other: Player): void {
  circleOf(one).friends.add(other);
  circleOf(other).friends.add(one);
}

interface Share {
  m_nType: number;
  m_nId: string;
  extraJson?: string;
  extraJson2?: string;
}

const speak = (
  client: TestClient,
  m_strMsg: string,
  m_nChannle: number,
  { to = 0, shares = [] as Share[] } = {},
) => client.ask(SEND_CHAT_C, { m_strMsg, m_nType: 0, m_nChannle, m_nChatObjId: to, m_sShareData: shares });

/** How often the server has sent a line to a player. The people of the town may also say something at any time. */
const timesHeard = ({ pushes }: TestClient, words: string) =>
  pushes.filter(({ id, record }) => id === PUSH_CHAT_S && record.ChatMsg.m_strMsg === words).length;

// The pushes are counted after bert's request is answered. The server pushed the line before that,
// so his client has had time to receive it.
test("A chat message reaches everybody online, and can be read later in the history", async () => {
  await anna.say("hello");
  const { m_vecWorld } = await bert.ask(GET_CHAT_MSG_C, {});
  expect(timesHeard(bert, "hello")).toBe(1);
  expect(m_vecWorld).toContainEqual(expect.objectContaining({ m_strNickname: "anna", m_strMsg: "hello" }));
});

test("The chat refuses invisible or too long texts, and channels that a player cannot use", async () => {
  const { system, sytem_Lamp, union, world } = ChatChannelType;
  // A zero-width space and a Hangul filler: the text isn't empty, but nobody could see it.
  await expect(speak(anna, "\u200b\u3164", world)).rejects.toThrow(new Refusal(ReturnCode.failed));
  // The guild channel is refused because anna has no guild yet, and 99 is not a channel at all.
  for (const channel of [system, sytem_Lamp, union, 99])
    await expect(speak(anna, "[b]free gold[/b]", channel)).rejects.toThrow(new Refusal(ReturnCode.failed));
  await expect(speak(anna, "a".repeat(25_000), world)).rejects.toThrow(new Refusal(ReturnCode.failed));
});

test("Players can share only their own things in the chat, at most three at once", async () => {
  const { hero, equip, guildRecuit, jump } = ChatShareType;
  const { Id: m_nId, DefId: heroID } = [...heroesOf(playerNamed("anna")!).byId.values()][0]!;
  const own: Share = { m_nType: hero, m_nId, extraJson: JSON.stringify({ heroID }) };
  const share = (...shares: Share[]) => speak(anna, "${0}", ChatChannelType.world, { shares });
  // Invented values for a hero. The server must replace them with its own description.
  const lie = JSON.stringify({ cards: [{ defId: heroID, star: 5, level: 1e9, power: 1e300 }] });
  const { ChatMsg } = await share({ ...own, extraJson2: lie }, own, own);
  const shown = ChatMsg!.m_sShareData.map(({ extraJson2 }) => sharedHeroIn(recordIn(extraJson2))!.cards[0]!);
  // The first share carries the lie and the other two don't. If the server believed it, the set
  // would contain two different pairs of level and power instead of one.
  expect(new Set(shown.map(({ level, power }) => `${level} ${power}`)).size).toBe(1);
  // In order: too many shares, a hero that anna doesn't have, a hero id that doesn't match, broken
  // JSON, a share that is too long, an item that isn't in her bag, an invitation without a guild,
  // and a type that players can't share.
  const refused: Share[][] = [
    [own, own, own, own],
    [{ ...own, m_nId: "999999" }],
    [{ ...own, extraJson: '{"heroID":1}' }],
    [{ ...own, extraJson: "{" }],
    [{ ...own, extraJson: "a".repeat(50_000) }],
    [{ m_nType: equip, m_nId: "999999" }],
    [{ m_nType: guildRecuit, m_nId: "1", extraJson: '{"id":"7"}' }],
    [{ m_nType: jump, m_nId: "1" }],
  ];
  for (const shares of refused)
    await expect(share(...shares)).rejects.toThrow(new Refusal(ReturnCode.failed));
});

test("A private message reaches only its receiver, and each side can delete its own copy", async () => {
  const carl = await TestClient.join(server.port, "carl");
  befriend(playerNamed("anna")!, playerNamed("bert")!);
  const { ChatMsg } = await speak(anna, "psst", ChatChannelType.private, { to: idOf("bert") });
  expect(ChatMsg).toMatchObject({ m_strMsg: "psst", m_nChatObjID: idOf("bert") });
  // Gives the number of pushes with the text, then the number of private messages in the history.
  const told = async (client: TestClient) => {
    const { m_vecPrivate } = await client.ask(GET_CHAT_MSG_C, {});
    return [timesHeard(client, "psst"), m_vecPrivate.length];
  };
  // Anna has no push because she got her message with the answer. Carl is online but must see
  // nothing.
  expect([await told(anna), await told(bert), await told(carl)]).toEqual([
    [0, 1],
    [1, 1],
    [0, 0],
  ]);
  // This removes messages from or to anna in bert's list. Anna's list keeps hers, and bert's count
  // of pushes stays at 1 because his client still remembers the push.
  await bert.ask(REMOVE_CHAT_MSG_C, { objId: idOf("anna") });
  expect([await told(anna), await told(bert)]).toEqual([
    [0, 1],
    [1, 0],
  ]);
  // Nobody would see a private message to a stranger.
  for (const to of [idOf("anna"), idOf("carl"), 999_999])
    await expect(speak(anna, "psst", ChatChannelType.private, { to })).rejects.toThrow(
      new Refusal(ReturnCode.failed),
    );
});

test("Messages of a blocked player are not delivered", async () => {
  const block = (Option: number) => bert.ask(FRIEND_BLACK_C, { TargetId: idOf("anna"), Option });
  await block(1);
  // The two became friends in the test before, so this refusal shows that blocking also ends what
  // the friendship allowed.
  await expect(speak(anna, "psst", ChatChannelType.private, { to: idOf("bert") })).rejects.toThrow(
    new Refusal(ReturnCode.failed),
  );
  await anna.say("is anybody there?");
  const { m_vecWorld } = await bert.ask(GET_CHAT_MSG_C, {});
  // The history is filtered when it is read, so even the "hello" that anna sent before the block
  // must be gone.
  expect(m_vecWorld.filter(({ m_strNickname }) => m_strNickname === "anna")).toEqual([]);
  expect(timesHeard(bert, "is anybody there?")).toBe(0);
  await block(2);
});

test("Guild messages reach only the guild's members, at once and in the history", async () => {
  const clients = [
    anna,
    await TestClient.join(server.port, "carl"),
    await TestClient.join(server.port, "dora"),
  ];
  // The ids are set directly, without founding guilds. Dora's different guild shows that messages
  // are separated by guild, and not just kept from players without one.
  const guilds: Record<string, number> = { anna: 7, carl: 7, dora: 8 };
  for (const [name, guild] of Object.entries(guilds)) playerNamed(name)!.info.guildID = guild;
  await speak(anna, "at eight", ChatChannelType.union);
  const heard = clients.map(async (client) => {
    const { m_vecUnion, m_vecWorld } = await client.ask(GET_CHAT_MSG_C, {});
    const isIn = (lines: typeof m_vecUnion) => lines.some(({ m_strMsg }) => m_strMsg === "at eight");
    return [timesHeard(client, "at eight") === 1, isIn(m_vecUnion), isIn(m_vecWorld)];
  });
  expect(await Promise.all(heard)).toEqual([
    [true, true, false],
    [true, true, false],
    [false, false, false],
  ]);

  // Invitations are short, because all players who log in get them.
  const { guildRecuit: m_nType } = ChatShareType;
  const invite = (extraJson2: string) => {
    const shares = [{ m_nType, m_nId: "1", extraJson: '{"id":"7"}', extraJson2 }];
    return speak(anna, "${0}", ChatChannelType.recruit, { shares });
  };
  // The id "7" in the JSON is text, but it is converted to a number before it is compared with
  // anna's guild.
  await invite("");
  // With 1000 characters, the share is longer than the 200 that the server accepts for an
  // invitation. Given a string, toThrow checks that the error's message contains it.
  await expect(invite("a".repeat(1000))).rejects.toThrow("1");
});

test("Messages of the town's people pass the word filter unchanged", () => {
  for (const line of everythingSaid) {
    expect(GameUtils.filterString(line)).toBe(line);
    expect(textToSend(line, "")).toBe(line);
  }
});

test("The town's people share their heroes in the chat and answer private messages of friends", async () => {
  const [somebody] = inhabitants();
  befriend(somebody!, playerNamed("anna")!);
  // The first random number is 0.1 and all later ones are 0.5, which makes the choices of
  // sayAnything repeatable. The test expects them to lead to a shared hero.
  const random = vi.spyOn(Math, "random").mockReturnValue(0.5).mockReturnValueOnce(0.1);
  // Just setTimeout is replaced, so that the delayed answer can be triggered at once while the
  // connection to the server keeps working.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  sayAnything(somebody!);
  await speak(anna, "在吗？", ChatChannelType.private, { to: somebody!.info.PlayerId });
  // The timers must run after anna's message, which causes the answer, and before the real ones
  // return.
  vi.runOnlyPendingTimers();
  vi.useRealTimers();
  random.mockRestore();
  const { m_vecWorld, m_vecPrivate } = await anna.ask(GET_CHAT_MSG_C, {});
  const [share] = m_vecWorld.at(-1)!.m_sShareData;
  expect(sharedHeroIn(recordIn(share!.extraJson2))?.cards[0]!.power).toBeGreaterThan(100);
  // The answer comes after anna's own message, so it is the last one in her private history.
  expect(m_vecPrivate.at(-1)).toMatchObject({
    m_nPlayerID: somebody!.info.PlayerId,
    m_strNickname: somebody!.info.name,
  });
});
