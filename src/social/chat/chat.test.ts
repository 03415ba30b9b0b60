/*
 * Tests the chat service and the checks on shared data without a server. Messages are built by
 * line and share, then rendered with parseShareText and parseMarkup, so the assertions compare
 * visible text and link targets instead of raw markup. All tests use the same ChatService
 * instance, and some replace its rpc or its lists, so the order of setup, call and assertion
 * matters within each test.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { notSent } from "#net/refusals.ts";
import { useGame } from "#tests/useGame.ts";
import { SdkUtils } from "#bridge/SdkUtils.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ChatChannelType, ChatShareType } from "#declarations/social.ts";
import { parseMarkup } from "#engine/text/markup.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { Chat_proto } from "#schema/schema.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { EventMgr, ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ChatService } from "./ChatService.ts";
import { recordIn, sharedHeroIn } from "./sharedHeroes.ts";

type Message = Chat_proto.HPChatMsg;
type Share = Chat_proto.ChatShareData;

const { hero, equip, guildRecuit } = ChatShareType;
const [me, anna, bert] = [1, 2, 3];
const [heroId, sword] = [10302, 20_004];

let chat: ChatService;

beforeAll(async () => {
  await useGame();
  chat = ChatService.ins;
  vi.spyOn(SdkUtils, "submitChat").mockReturnValue();
});
beforeEach(() => {
  MyData.user = { id: me, nickname: "我", json: {}, jsonExt: {} } as typeof MyData.user;
  // The service outlives each test, so private chats, pending shares and the typed line are
  // emptied here. Otherwise they would leak into the next test.
  Object.assign(chat, { personChatArray: [], personHeadIdArray: [], shareDataList: [], chatMsg: "" });
});

const line = (m_strMsg: string, values: Partial<Message> = {}): Message => ({
  ...Chat_proto.HPChatMsg(),
  m_strMsg,
  m_nPlayerID: anna,
  m_nChannle: ChatChannelType.world,
  m_sShareData: [],
  ...values,
});
const share = (m_nType: number, m_nId: string, extraJson = "", extraJson2 = ""): Share => ({
  m_nType,
  m_nId,
  extraJson,
  extraJson2,
});
const heroShare = (json = `{"heroID":${heroId}}`) => share(hero, "7", json);
const runsOf = (message: Message) => parseMarkup(chat.parseShareText(message));
const seen = (message: Message) =>
  runsOf(message)
    .map(({ text }) => text)
    .join("");

test("The chat is requested again when the player changes his guild", () => {
  const request = vi.spyOn(MyClient.inst, "rpc").mockReturnValue(0 as never);
  // The numbers are running totals of chat requests only. Both zeros at the start ask for nothing,
  // 3 asks once although the event comes twice, 5 asks again, and so does leaving the guild with
  // 0.
  const asked = [0, 0, 3, 3, 5, 0].map((unionID) => {
    MyData.user.unionID = unionID;
    EventMgr.dispatch(GameEvent.unionInfoDataResult);
    return request.mock.calls.filter(([id]) => id === code.GET_CHAT_MSG_C).length;
  });
  expect(asked).toEqual([0, 0, 1, 1, 2, 3]);
  request.mockRestore();
});

test("Shared heroes and items appear as links where they were written in the line", () => {
  const names = [chat.createShareTextString2(hero, heroId), chat.createShareTextString2(equip, sword)];
  // chatMsg holds the shares as links, and getSendShareText needs it to recognise their names in
  // the typed text. It replaces them by their index, while [我] matches no share and is sent as
  // typed. On display, those typed brackets turn into asterisks.
  chat.chatMsg = chat.createShareTextString(hero, heroId) + chat.createShareTextString(equip, sword);
  const sent = chat.getSendShareText(`看[我]的${names[0]}和${names[1]}`);
  expect(sent).toBe("看[我]的${0}和${1}");
  const message = line(sent, { m_sShareData: [heroShare(), share(equip, String(sword))] });
  expect(seen(message)).toBe(`看*我*的${names[0]}和${names[1]}`);
  expect(runsOf(message).flatMap(({ link }) => link ?? [])).toEqual(["0", "1"]);
});

test("Shares deleted from a line are not sent, and the others keep their links", () => {
  const names = [heroShare(), share(equip, String(sword))].map((one) => chat.addShare(one));
  // Only the name of the sword is left in the text, so the hero is dropped and the sword moves
  // from index 1 to 0. The placeholder has to follow that move.
  chat.keepSharesOf(`看${names[1]}`);
  expect(chat.shareDataList.map(({ m_nType }) => m_nType)).toEqual([equip]);
  expect(chat.getSendShareText(`看${names[1]}`)).toBe("看${0}");
});

// The rows imply a limit of 59 units, with one for a Latin letter and two for a Chinese character
// or an emoji: 29 × 2 = 58 fits, a thirtieth would make 60. In the last row 57 units are used, and
// the share doesn't fit into the remaining two, so it is left out whole.
test.each([
  ["a".repeat(60), "a".repeat(59)],
  ["好".repeat(60), "好".repeat(29)],
  ["😀".repeat(60), "😀".repeat(29)],
  [`${"a".repeat(57)}[剑]`, "a".repeat(57)],
])("A long line is cut between whole characters: %s", (typed, sent) => {
  chat.chatMsg = "<a href=style:{}>[剑]</a>";
  expect(chat.getSendShareText(typed)).toBe(sent);
});

// A placeholder without a share stays as text, and so does one whose hero data can't be parsed. An
// empty line lists its shares, separated by commas. An unknown item leaves nothing, hence the two
// spaces between a and b. A guild invitation turns the whole line into a link, but only if its
// JSON contains an id.
test.each<[string, Share[], string]>([
  ["${0}", [], "${0}"],
  ["", [share(equip, "20004"), share(equip, "20004")], "[剑],[剑]"],
  ["a ${0} b ${1}", [share(equip, "999999"), share(equip, "20004")], "a  b [剑]"],
  ["${0}", [heroShare("{")], "${0}"],
  ["来吧", [share(guildRecuit, "1", '{"id":"7"}')], "[来吧]"],
  ["来吧", [share(guildRecuit, "1", "[]")], "来吧"],
])("A chat line shows its valid shares: %s", (text, shares, shown) => {
  expect(seen(line(text, { m_sShareData: shares }))).toBe(shown.replaceAll("剑", getItemConfig(sword)!.name));
});

test("No line written by a player can change the look of the chat or add foreign links", () => {
  const texts = [
    '<a href=event:{"type":6,"id":1}>',
    "[url=event:0]",
    "[color=#ff0000]",
    "[size=900]",
    "</font></a>",
    "&#91;b&#93;",
    "&lt;u&gt;",
    "{name=1}",
    "${0}",
    "${1}",
    "${99999999999}",
    "$",
    "\u202e",
    "\n\n",
    "免费金条",
    "😀",
  ];
  const jsons = [
    "",
    "{",
    "null",
    "[1]",
    '{"heroID":"<b>"}',
    '{"heroID":{"a":1}}',
    '{"__proto__":{"heroID":1}}',
    `{"heroID":${heroId}}`,
    '{"id":"</a>[b]"}',
  ];
  const ids = ["", "-1", "NaN", "__proto__", "constructor", "<b>", "20004", "1e999"];
  const pick = <Entry>(list: readonly Entry[], at: number) => list[at % list.length]!;
  for (let at = 0; at < 200; at++) {
    // There are 16 texts, so at * step alone would repeat the same four picks every 16 rounds.
    // Adding at >> 4 shifts them: round 0 takes entry 0 four times, round 16 takes entry 1.
    const text = [1, 3, 7, 11].map((step) => pick(texts, at * step + (at >> 4))).join("");
    // Gives the message none to three shares. Their types run from 0 to 7, so kinds without a
    // meaning in the chat can occur too.
    const shares = [0, 1, 2]
      .slice(0, at % 4)
      .map((part) => share((at + part * 3) % 8, pick(ids, at + part), pick(jsons, at * 2 + part)));
    const message = line(text, { m_sShareData: shares });
    const runs = runsOf(message);
    for (const { link, size, bold, text: written } of runs) {
      expect([size, bold]).toEqual([undefined, undefined]);
      // A link may only carry the index of a share in the same message, whatever the player wrote.
      if (link !== undefined) expect(shares[Number(link)], `${text} ${written}`).toBeDefined();
    }
    const plain = runs.filter(({ link }) => link === undefined).map((run) => run.text);
    const letters = (shown: string) => shown.replace(/\s|\$\{\d+\}/g, "");
    // Links add names that the text doesn't contain, so the comparison is limited to lines without
    // any. Spaces and placeholders are ignored on both sides.
    if (plain.length === runs.length)
      expect(letters(plain.join(""))).toBe(letters(GameUtils.filterString(text)));
    expect(plain.join("")).not.toContain("\n");
  }
});

const heroIn = (value: unknown) => sharedHeroIn({ cards: [value] })?.cards[0];

test("A shared hero of another player is accepted only with valid data", () => {
  const own = { id: "7", defId: heroId, star: 5, level: 100, camp: 1, type: 2, power: 1234, attr201: 99 };
  const strange = { rune1: { id: "<b>" }, attr202: "1", starMax: null, loadByData: 1, holdDatas: [1] };
  // Passing through JSON gives the data the form in which it arrives from another player. Bad
  // optional fields are dropped one by one and the hero is still accepted, with holdDatas reset to
  // an empty object.
  const hostile = recordIn(JSON.stringify({ ...own, ...strange }));
  expect(heroIn(own)).toMatchObject(own);
  expect(heroIn(hostile)).toMatchObject({ defId: heroId, star: 5, power: 1234, holdDatas: {} });
  for (const name of ["rune1", "attr202", "starMax", "loadByData"])
    expect(heroIn(hostile)).not.toHaveProperty(name);
  // Unlike the optional fields above, a value out of range here makes the whole hero invalid.
  const impossible = [{ level: 1e9 }, { resonancelevel: 1e9 }, { star: 99 }, { power: 1e300 }].map((lie) => ({
    ...own,
    ...lie,
  }));
  for (const value of [null, [], 5, {}, { ...own, defId: 1 }, { ...own, star: "x" }, ...impossible])
    expect(heroIn(value)).toBeUndefined();
});

test("A private line appears once, even if it is refused, but not if it was never sent", () => {
  const rpc = vi.spyOn(chat, "always");
  // The three outcomes of a sent line: the server pushes it back, refuses it with code 1, or it
  // never left the client. The push goes to the fourth argument of the call, the reply to the
  // third.
  const answers = [
    (message: Message) => rpc.mock.lastCall![3]!(new ServerMessageEvent(1, 0, { ChatMsg: message } as never)),
    () => (rpc.mock.lastCall![2] as (reply: unknown) => void)({ retCode: 1 }),
    () => (rpc.mock.lastCall![2] as (reply: unknown) => void)({ retCode: notSent }),
  ];
  rpc.mockReturnValue();
  chat.shareDataList = [share(equip, String(sword))];
  for (const [at, answer] of answers.entries()) {
    chat.sendPersonMessage(`line ${at}`, 0, bert);
    answer(line(`line ${at}`, { m_nPlayerID: me, m_nChatObjID: bert }));
  }
  expect(chat.getPersonMessagesById(bert).map(({ m_strMsg }) => m_strMsg)).toEqual(["line 0", "line 1"]);
  // Entry 1 is the refused line. No message came back for it, so the service must have built it
  // from the pending shares.
  expect(chat.personChatArray[1]!.m_sShareData).toEqual(chat.shareDataList);
  expect(chat.personHeadIdArray).toEqual([bert]);
  chat.selectedFirend = { PlayerId: bert };
  chat.sendDeletePersonChat(bert, false);
  expect([chat.personChatArray, chat.personHeadIdArray, chat.selectedFirend]).toEqual([[], [], null]);
});

test("Lines of a blocked player disappear from the world and guild channels, but not from private chats", () => {
  const lines = [line("a"), line("b", { m_nPlayerID: bert })];
  const lists = ["chatAllArray", "worldChatArray", "unionChatArray", "recruitChatArray"] as const;
  // All four lists are one and the same array. The expected length of 2 for recruitChatArray
  // therefore also proves that blocking creates new lists; removing entries in place would shorten
  // this one too.
  for (const list of lists) chat[list] = lines;
  chat.personChatArray = [...lines];
  EventMgr.dispatch(GameEvent.PLAYER_CHAT_BLOCK, anna);
  expect(lists.map((list) => chat[list].length)).toEqual([1, 1, 1, 2]);
  expect(chat.personChatArray).toHaveLength(2);
});
