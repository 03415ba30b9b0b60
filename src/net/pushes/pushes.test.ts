import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { redNewType as Red } from "#declarations/activities.ts";
import { classNamed } from "#declarations/classes.ts";
import { ChatChannelType, ChatSystemType } from "#declarations/social.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { pretend } from "#engine/device.ts";
import { faults } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import { Chat_proto, Player_proto } from "#schema/schema.ts";
import { UpdatePlayerAttrType as Kind } from "#schema/Const_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { Event, EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { logger } from "#shell/util/log.ts";
import { partly } from "#tests/partly.ts";
import { standIn, standInService } from "#tests/standIn.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { encodeReply } from "../codec/server.ts";
import type { ReplyValues } from "../codec/types.ts";
import { MyClient } from "../MyClient.ts";
import { net } from "../net.ts";
import { ScriptedSocket } from "#tests/ScriptedSocket.ts";

type Message = Chat_proto.HPChatMsg;
let filed: string[] = [];
/**
 * The variable filed is read at the time of the call, so these functions still write to the right
 * array after beforeEach has replaced it.
 */
const into = (list: string) => (_message: Message) => void filed.push(list);

const chat = {
  personChatArray: [] as Message[],
  getPersonHeadList: vi.fn(),
  updateWorldChatArray: into("world"),
  updateUnionChatArray: into("union"),
  updateCrossChatArray: into("cross"),
  updateProvince: into("province"),
  updateAllChatArray: into("all"),
};
const redDots = { updateValue: vi.fn() };
const reports = { chooseServerId: 0, submitData: vi.fn() };
const notices = { power: vi.fn(), onceFree: vi.fn() };
const colors = { chooseColor: vi.fn() };

/** Stand-ins for the modules above the network. */
const classes = { RedMgr: redDots, SdkUtils: reports, TipsViewSystem: notices };
// The members become static ones, because the handlers call them on the class itself, as in
// RedMgr.updateValue.
for (const [name, members] of Object.entries(classes)) standIn(name, Object.assign(class {}, members));
standInService("ChatService", chat);
standInService("KingRankService", colors);
standInService("NoticeService", notices);
// Activity 307 counts as one with payments; the last test relies on this.
standInService("ActivityService", { activityWithRecharge: [307] });

let server: ScriptedSocket;
let opened: unknown[];
/** All events that were sent, except those of the messages themselves. */
let events: [name: string, params: any][];

// The order matters: the socket class is replaced before the client connects, and the handlers are
// registered before the first push can arrive.
beforeAll(() => {
  vi.stubGlobal("WebSocket", ScriptedSocket);
  for (const kind of ["log", "info"] as const) vi.spyOn(logger, kind).mockReturnValue();
  vi.spyOn(FairyGUI, "open").mockImplementation((target) => void opened.push(target));
  // Bound before the spy is installed. Otherwise the mock below would call itself without end
  // instead of reaching the listeners.
  const dispatch = EventMgr.dispatchEvent.bind(EventMgr);
  vi.spyOn(EventMgr, "dispatchEvent").mockImplementation((event) => {
    // Comparing the constructor, unlike instanceof, leaves out events of derived classes.
    if (event?.constructor === Event) events.push([String(event.name), event.params]);
    dispatch(event);
  });
  // With a single row there is only one possible random name, so the first test can expect it
  // exactly.
  JsonTableMgr.setJson("name1", { key: ["id", "name1", "name2"], values: [[1, "银翼", "骑士"]] });
  net.regDataUpdateEvent();
  Object.assign(MyData, { serverDomain: "localhost", serverPort: 1, session: "me", platformID: 108 });
  net.cnnlogin();
  server = ScriptedSocket.made.at(-1)!.open();
});

// Setting the user to null makes enter create a new one instead of updating that of the previous
// test. The lists are emptied after enter, so its own effects are not counted; the mocks are
// cleared before it, so calls made by it remain.
beforeEach(() => {
  vi.clearAllMocks();
  MyData.user = null!;
  enter({});
  events = [];
  opened = [];
  filed = [];
});

/**
 * The record really is encoded, so the client's decoding and its hooks take part in each test.
 */
function push<Id extends number>(id: Id, record: Partial<ReplyValues<Id>>): void {
  server.bring(id, 0, encodeReply(id, record as ReplyValues<Id>));
}

/**
 * Later parts win: the empty default record, then server 12, then what the test gives.
 */
const enter = (info: Partial<Player_proto.PlayerInfo>) =>
  push(code.PLAYER_INFO_SYNC_S, { PlayerInfos: { ...Player_proto.PlayerInfo(), serverID: 12, ...info } });

/**
 * One push can carry several changes, in the given order. Every value travels as text, even
 * numbers and lists.
 */
const change = (...changes: [attrType: Kind, value: string][]) =>
  push(code.PUSH_PLAYER_ATTR_CHANGE, {
    attrUpdateInfo: changes.map(([attrType, value]) => ({ attrType, value })),
  });

const reportedServer = () => classNamed("SdkUtils").chooseServerId;
const names = () => events.map(([name]) => name);

// medalRefineExp stands for the fields that the record does not contain. It survives only because
// the same user object is updated.
test("The player's record gets a default name, survives a broken block, and keeps what the server omits", () => {
  const { user } = MyData;
  expect(user).toMatchObject({ nickname: "银翼骑士", json: {}, jsonExt: {}, serverID: 12 });
  expect(reportedServer()).toBe(12);
  user.medalRefineExp = 7;
  const report = vi.spyOn(faults, "report").mockReturnValue();
  // The broken jsonExt is reported once and becomes an empty object, while the intact json beside
  // it is still taken.
  enter({ name: "Hans", json: '{"maze":{"hoe":1}}', jsonExt: "{broken", serverId2: 3 });
  expect(report).toHaveBeenCalledOnce();
  expect(MyData.user).toBe(user);
  expect(user).toMatchObject({
    nickname: "Hans",
    medalRefineExp: 7,
    json: { maze: { hoe: 1 } },
    jsonExt: {},
  });
  // serverId2 is 3 now and takes precedence over serverID, which is still 12.
  expect(reportedServer()).toBe(3);
});

test("A setting that the player has just changed wins over the server's record until the server answers", async () => {
  MyData.saveSetting("1000_1", "0,7");
  // Lets waiting microtasks run before the server's older record arrives.
  await Promise.resolve();
  // Both ways in which an older value can arrive are tried, the whole record and a single
  // attribute. Setting 1000_1 keeps "0,7" each time, while setting 6, which is not under way,
  // moves from "1" to "2".
  enter({ json: '{"clientSetting":{"1000_1":"old","6":"1"}}' });
  change([Kind.UPDATE_SETTING_VALUE, '{"1000_1":"old","6":"2"}']);
  expect(MyData.user.json.clientSetting).toEqual({ "1000_1": "0,7", "6": "2" });
  // After the answer the request is no longer under way, so the next value from the server is
  // accepted.
  server.answer(code.SET_SETTING_C);
  change([Kind.UPDATE_SETTING_VALUE, '{"1000_1":"other"}']);
  expect(MyData.getSetting("1000_1")).toBe("other");
});

test("A player who is thrown out sees the reason, and the client does not reconnect by itself", () => {
  const reasons = [1, 2, 3, 4, 5].map((Reason) => {
    opened = [];
    push(code.PLAYER_KICKOUT_S, { Reason });
    // The first five characters are enough to tell the texts apart. Reason 1 shows the fallback
    // text about another device, and reasons 2 and 5 share the one about maintenance.
    return (opened as any)[0][1].text.slice(0, 5);
  });
  expect(reasons).toEqual(["检测到账号", "服务器维护", "账号被冻结", "您被踢下线", "服务器维护"]);
  // Both switches are turned on first, because the pushes above have already turned them off and
  // the check would prove nothing.
  Object.assign(MyClient.inst, { autoCnnSign: true, enableError: true });
  opened = [];
  change([Kind.UPDATE_KICK_TYPE, "4"]);
  expect(opened).toEqual([]);
  expect(MyClient.inst).toMatchObject({ autoCnnSign: false, enableError: false });
});

test.each([
  [ChatChannelType.world, 0, ["world", "all"]],
  [ChatChannelType.recruit, 0, ["world", "all"]],
  [ChatChannelType.union, 0, ["union", "all"]],
  [ChatChannelType.province, 0, ["province", "all"]],
  [ChatChannelType.system, ChatSystemType.cross, ["cross", "all"]],
  [ChatChannelType.system, 9, ["all"]],
  [ChatChannelType.sytem_Lamp, 0, ["all"]],
  [ChatChannelType.private, 0, []],
])("A chat message of channel %i and kind %i is added to the lists %j", (m_nChannle, m_nType, lists) => {
  // The array is shared by all rows of the table, so it is emptied in place.
  chat.personChatArray.length = 0;
  push(code.PUSH_CHAT_S, { ChatMsg: { ...Chat_proto.HPChatMsg(), m_nChannle, m_nType } });
  expect(filed).toEqual(lists);
  // Only a private message, the one row without lists, goes into the personal array.
  expect(chat.personChatArray).toHaveLength(lists.length ? 0 : 1);
  expect(events.at(-1)).toEqual([GameEvent.NEW_CHAT, { channle: m_nChannle, data: expect.anything() }]);
});

test("A list of red dots lights those of running activities, and single dots are switched on and off", () => {
  // Only activity 102 is running. Dot 101 is therefore remembered in redInfoNew but lights
  // nothing, 211 needs no running activity, and online_reward has no key to set.
  MyData.limitActivity = partly({ 102: {} });
  push(code.RED_DATA_INFO, {
    redIds: [Red.activity101, Red.activity102, Red.activity211, Red.online_reward],
  });
  expect(Object.keys(MyData.redInfoNew).map(Number)).toEqual([3, 7, 23, 29]);
  expect(redDots.updateValue.mock.calls).toEqual([
    ["V_ACTIVE_102", true],
    ["M_ACTIVE_211", true],
  ]);
  // Unlike the list, a single push lights the dot of activity 101 although it is not running.
  // State 2 counts as off, like everything but 1.
  push(code.PUSH_RED_INFO_NEW, { redType: Red.activity101, redState: 1 });
  push(code.PUSH_RED_INFO_NEW, { redType: Red.gold_free, redState: 2 });
  // The first two calls belong to the list above.
  expect(redDots.updateValue.mock.calls.slice(2)).toEqual([
    ["V_ACTIVE_101", true],
    ["M_BUY_MONEY", false],
  ]);
  // An empty list puts out every dot that is still remembered.
  push(code.RED_DATA_INFO, {});
  expect(MyData.redInfoNew).toEqual({});
});

test("Attribute changes are applied one by one, each with its events before the next", () => {
  MyData.user.level = 4;
  // 4294967297 is 2^32 + 1, so it splits into a high and a low half of 1 each. A plain 32-bit
  // conversion would lose the high half.
  change(
    [Kind.UPDATE_COIN_UPDATE, "4294967297"],
    [Kind.UPDATE_PALYER_LEVEL_UPDATE, "5"],
    [Kind.UPDATE_VIP_LEVEL_UPDATE, "1"],
  );
  expect(MyData.user.money).toMatchObject({ high: 1, low: 1 });
  expect([MyData.oldLv, MyData.user.level]).toEqual([4, 5]);
  // The comparison includes the order, so events that were collected and sent at the end would
  // fail it.
  expect(names()).toEqual([
    GameEvent.resourceResult,
    GameEvent.playerLevelDataResult,
    GameEvent.resourceResult,
    "VIPLEVELCHANGE",
    GameEvent.resourceResult,
  ]);
});

test("An unreadable attribute change is reported and does not stop the others", () => {
  const report = vi.spyOn(faults, "report").mockReturnValue();
  // The two unreadable values come first, so the offer score at the end shows that the loop went
  // on after both.
  change(
    [Kind.UPDATE_CARD_EXP_UPDATE, "much"],
    [Kind.UPDATE_MAZE_DATA, "{"],
    [Kind.UPDATE_FRIEND_REQ, "1"],
    [Kind.UPDATE_OFFER_SCORE_UPDATE, "3"],
  );
  expect(report).toHaveBeenCalledTimes(2);
  expect(MyData.user.offerScore).toBe(3);
  // Changes may also arrive while there is no player. The names cover both pushes, and only one
  // event is expected in all.
  MyData.user = null!;
  change([Kind.UPDATE_OFFER_SCORE_UPDATE, "4"]);
  expect(names()).toEqual([GameEvent.resourceResult]);
});

test("Attribute changes can also contain lists, records and several values", () => {
  const { json, jsonExt } = Object.assign(MyData.user, { battlePower: 1000 });
  json.armySoul = { souls: [] };
  json.headIDMap = [5];
  jsonExt.chatColour = 3;
  MyData.recordNewCard = [];
  // The soul value packs two numbers: (2 << 16) + 5 is 131077, read as level 5 for soul 2. Of the
  // heads 5 and 6, only 6 is missing from headIDMap, so it alone is recorded as new.
  change(
    [Kind.UPDATE_ARMYSOUL_LEVEL_UPDATE, String((2 << 16) + 5)],
    [Kind.UPDATE_HEADS_VALUE, "[5,6]"],
    [Kind.UPDATE_RANKKING1, "[1,2]"],
    [Kind.UPDATE_TOP_CARDID_ARR, ""],
    [Kind.UPDATE_PLAYER_DYNAMIC_ACTIVITY, '{"7":{"a":1}}'],
    [Kind.UPDATE_PLAYER_DATA, '["Eva",2,100,1,"Guild",1200,900,3,8]'],
    [Kind.UPDATE_DROP_DATA, '{"dropType":2}'],
  );
  expect(json).toMatchObject({
    armySoul: { souls: { 2: 5 } },
    headIDMap: [5, 6],
    dynamicActivity: { 7: { a: 1 } },
  });
  expect(MyData.recordNewCard).toEqual([6]);
  expect(jsonExt).toMatchObject({ chatColour: 0, topCardIDArr: [] });
  expect(colors.chooseColor).toHaveBeenCalledExactlyOnceWith(0);
  // The old power comes second: 1000 was set at the start of the test, and the player data brings
  // 1200.
  expect(notices.power).toHaveBeenCalledExactlyOnceWith(1200, 1000);
  expect(MyData.user).toMatchObject({ nickname: "Eva", battlePower: 1200, defBattlePower: 900, unionID: 8 });
  expect(events).toContainEqual([GameEvent.dropDataResult, { dropType: 2 }]);
  expect(events).toContainEqual([GameEvent.ARMY_SOUL_LVUP, 2]);
});

test("Gained items are shown, unless a screen shows them itself, and those of the login wait for the city", () => {
  const Items = { ShowItems: [{ ItemType: 1, ItemId: 2, ItemCount: 3 }] };
  push(code.SHOW_ITEM_S, { showType: 1, Items });
  expect(events).toEqual([]);
  push(code.SHOW_ITEM_S, { showType: 0, Items });
  // The item above arrived before the player was home, so entering the city starts the wait of
  // 1000 milliseconds. It is stepped in two halves to check that nothing happens too early.
  EventMgr.dispatch(GameEvent.ENTER_HOME);
  frames.step(500);
  // A lesson may still begin and close all windows.
  expect(notices.onceFree).not.toHaveBeenCalled();
  frames.step(500);
  // Drops the event of entering the city, so that only the drops are compared below.
  events = [];
  notices.onceFree.mock.lastCall![0]();
  MyData.wasHome = true;
  push(code.SHOW_ITEM_S, { showType: 0, Items });
  const drop = { dropType: 0, 1: { 2: 3 } };
  // One drop comes from the delayed item and one from the item that arrived at home. Both have the
  // same form: type 1 holds item 2 with the count 3.
  expect(events).toEqual(Array(2).fill([GameEvent.dropDataResult, drop]));
});

test("A title gained again is owned only once, and tasks whose reward was claimed are removed", () => {
  const title = (id: number) => ({ id, timeType: 0 });
  // Title 3 comes in both pushes, but is added to the list only by the first.
  push(code.GAME_TITLE_ADD_S, { items: [title(3), title(4)] });
  push(code.GAME_TITLE_ADD_S, { items: [title(3)] });
  expect(MyData.user.json.titleInfo?.get_titles).toEqual([3, 4]);
  // Both tasks have the same taskId and differ in their type, so the id alone cannot be the key of
  // an entry.
  const task = { taskId: 7, schedule: 0, state: 0 };
  push(code.TASK_INFO_SYNC_S, {
    TaskData: [
      { ...task, taskType: 3, oprState: 1 },
      { ...task, taskType: 1, oprState: 2 },
    ],
  });
  push(code.TASK_INFO_SYNC_S, { TaskData: [{ ...task, taskType: 3, oprState: 2 }] });
  expect(Object.keys(MyData.taskDataInfo)).toEqual(["701"]);
});

test("Activities with payments are hidden on Apple's phones", () => {
  const Activity = [101, 307].map((ActivityId) => ({ ActivityId, StageId: 1 }));
  push(code.GET_ACTIVITY_LIST_C, { Version: 1, Activity });
  expect(Object.keys(MyData.limitActivity)).toEqual(["101", "307"]);
  pretend({ system: "iOS" });
  // The same list is sent again, so the missing 307 can only come from the changed system. It also
  // shows that the new list replaces the old one.
  push(code.GET_ACTIVITY_LIST_C, { Version: 1, Activity });
  expect(Object.keys(MyData.limitActivity)).toEqual(["101"]);
});
