/*
 * Tests the request functions from the call to the encoded frame and back to the callback. All
 * tests share one scripted connection, opened before the first of them, and the global `MyData`,
 * so they count frames from the current length and set the data they depend on. `asked` lets the
 * fake time run and decodes the latest frame; `reply` and `refuse` build on it to play the server.
 * The order matters within a test, since an answer goes to the latest request.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { pretend } from "#engine/device.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { logger } from "#shell/util/log.ts";
import { partly } from "#tests/partly.ts";
import { standIn } from "#tests/standIn.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { decodeRequest, encodeReply } from "../codec/server.ts";
import type { ReplyValues } from "../codec/types.ts";
import { MyClient } from "../MyClient.ts";
import { net } from "../net.ts";
import { NetConst } from "../older/NetConst.ts";
import { ScriptedSocket } from "#tests/ScriptedSocket.ts";

/**
 * Records the notices to the player: `errorAt` gets the code of a refusal, `show` gets other
 * messages.
 */
class TipsViewSystem {
  static show = vi.fn();
  static errorAt = vi.fn();
}
standIn("TipsViewSystem", TipsViewSystem);
class SdkUtils {
  static submitChat = vi.fn();
  static pay = vi.fn();
}
standIn("SdkUtils", SdkUtils);

let server: ScriptedSocket;

beforeAll(() => {
  // Has to come before the connection is made, because only timers that are started later are
  // fake.
  vi.useFakeTimers();
  vi.stubGlobal("WebSocket", ScriptedSocket);
  // Requests may open windows after their reply; here that does nothing.
  vi.spyOn(FairyGUI, "open").mockReturnValue();
  // `error` is not in this list. The test of refusals replaces it where it expects an error.
  for (const kind of ["log", "info", "warn"] as const) vi.spyOn(logger, kind).mockReturnValue();
  Object.assign(MyData, { serverDomain: "localhost", serverPort: 1 });
  net.cnnlogin();
  // Connecting creates the socket, so it can be picked up only after `cnnlogin`.
  server = ScriptedSocket.made.at(-1)!.open();
  // The guild id 12 turns up again in the invitation that one of the tests sends.
  MyData.user = Object.assign(new UserData(), { json: {}, jsonExt: {}, unionID: 12 });
});
afterEach(() => {
  // Forgets the recorded calls but keeps the replaced functions, so windows and the log stay
  // silent.
  vi.clearAllMocks();
  // Some tests pretend to run in an app; the next one has to start in the browser again.
  pretend({ runtime: "web" });
});
afterAll(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** The latest request: its id and the values in its body. */
async function asked(): Promise<[id: number, values: any]> {
  // Lets waiting timers and promises run first, otherwise the last frame could still be that of an
  // earlier request.
  await vi.advanceTimersByTimeAsync(5);
  const { id, body } = server.frames.at(-1)!;
  return [id, decodeRequest(id, body)];
}

/** Answers the latest request. */
async function reply<Id extends number>(id: Id, record: Partial<ReplyValues<Id>>): Promise<void> {
  // Checks the id before answering, so a test fails here if the client has asked for something
  // else or has not gone on to its next step.
  expect((await asked())[0]).toBe(id);
  server.bring(id, server.frames.at(-1)!.serial, encodeReply(id, record as ReplyValues<Id>));
}

/**
 * Refuses whatever was asked last, without checking which request it is.
 */
async function refuse(retCode: number): Promise<void> {
  const [id] = await asked();
  server.answer(id, retCode);
}

const ShowItems = [
  { ItemType: 1, ItemId: 2, ItemCount: 3 },
  { ItemType: 1, ItemId: 4, ItemCount: 5 },
];
/**
 * The report of a fight travels as JSON text. Team 1 is the player's, so `won` leads to a drop,
 * while `lost` has the same reward but leads to `null`.
 */
const won = { infos: '{"winTeamID":1}', RewardInfo: { ShowItems } };
const lost = { ...won, infos: '{"winTeamID":2}' };
/**
 * What `ShowItems` becomes: counts by item type and then by item id, so 3 of item 2 and 5 of item
 * 4, both of type 1.
 */
const drop = { 1: { 2: 3, 4: 5 } };

test("Each kind of request passes the promised arguments to its callback, with the right owner", async () => {
  const owner = { heard: vi.fn(function (this: unknown) {}) };
  const heard = async <Id extends number>(id: Id, record: Partial<ReplyValues<Id>>) => {
    await reply(id, record);
    // `contexts` holds the `this` of each call, which has to be the owner passed with the request.
    expect(owner.heard.mock.contexts.at(-1)).toBe(owner);
    return owner.heard.mock.lastCall;
  };
  net.itemSell(20_004, 2, owner.heard, owner);
  expect(await heard(code.ITEM_SELL_C, {})).toEqual([]);
  net.GetShopData(1, 51, owner.heard, owner);
  // `ShopItems` is missing in the answer and reaches the callback as an empty list.
  expect(await heard(code.SHOP_C, { Type: 1, ShopId: 51 })).toMatchObject([
    { retCode: 0, params: { ShopId: 51, ShopItems: [] } },
  ]);
  net.GetSevenDayReward(3, owner.heard, owner);
  expect(await heard(code.ACTIVITY_102_GET_AWARD_C, { days: 9 })).toMatchObject([{ days: 9 }]);
  net.activeHeroId(7, owner.heard, owner);
  expect(await heard(code.CARD_AWARD_GET_C, {})).toEqual([0]);
  net.BuyVipAward(7, owner.heard, owner);
  expect(await heard(code.BUY_VIP_AWARD_C, {})).toEqual([null]);
  net.getResQuick(owner.heard, owner);
  expect(await heard(code.MAIN_FB_QUICK_C, { RewardInfo: { ShowItems } })).toEqual([drop]);
  net.towerMop(5, owner.heard, owner);
  expect(await heard(code.TRIAL_TOWER_MOP_C, { RewardInfo: { ShowItems } })).toEqual([0, drop]);
  net.hookBattle(owner.heard, owner);
  expect(await heard(code.MAIN_FB_FIGHT_C, { battleInfo: won })).toEqual([{ winTeamID: 1 }, drop]);
  net.hitUnionBoss(4, owner.heard, owner);
  expect(await heard(code.GUILD_FB_FIGHT_C, { battleInfo: lost })).toEqual([{ winTeamID: 2 }, null]);
  // `lastCall` would show an older call if a callback had been skipped, so the nine calls are
  // counted as well.
  expect(owner.heard).toHaveBeenCalledTimes(9);
  net.hookBattle(owner.heard, owner);
  // A report of `null` means that there was no fight. The callback is not called, and the count
  // stays at nine.
  await reply(code.MAIN_FB_FIGHT_C, { battleInfo: { infos: "null", RewardInfo: null } });
  expect(owner.heard).toHaveBeenCalledTimes(9);
});

test("A second tap on quick exploration sends no request before the first answer", async () => {
  const callback = vi.fn();
  const sent = server.frames.length;
  net.getResQuick(callback);
  net.getResQuick(callback);
  await reply(code.MAIN_FB_QUICK_C, { RewardInfo: { ShowItems } });
  // One frame and one call: the second tap is dropped together with its callback, not queued.
  expect([server.frames.length - sent, callback.mock.calls.length]).toEqual([1, 1]);
  // Once the answer is there, the same request may be sent again.
  net.getResQuick(callback);
  await reply(code.MAIN_FB_QUICK_C, { RewardInfo: { ShowItems } });
  expect(callback).toHaveBeenCalledTimes(2);
});

test("A refused request does not run its callback, and shows an error where that is wanted", async () => {
  const callback = vi.fn();
  net.GetShopData(1, 51, callback);
  await refuse(5);
  expect(TipsViewSystem.errorAt).toHaveBeenCalledExactlyOnceWith(5);
  const error = vi.spyOn(logger, "error").mockReturnValue();
  // This request is defined with `quietly`, so its refusal must reach the log and not the player.
  net.activeHeroId(7, callback);
  await refuse(5);
  expect(error).toHaveBeenCalledOnce();
  // Still the one notice from the shop request above.
  expect(TipsViewSystem.errorAt).toHaveBeenCalledOnce();
  expect(callback).not.toHaveBeenCalled();
});

// Each row has a name, a call, and the id and values expected in the frame. In the row with
// defaults, all four arguments are 0 and are left out: the fixed `CompoundType` 1 remains, and the
// missing `EquipId` is decoded as 0.
test.each<[name: string, ask: () => void, id: number, values: object]>([
  [
    "arguments in another order",
    () => net.GetTaskReward(2, 301),
    code.TASK_GET_AWARD_C,
    { taskId: 301, taskType: 2 },
  ],
  ["fixed fields", () => net.cardUp_5("1_7"), code.CARD_LV_UP_C, { OprCardId: "1_7", num: 5 }],
  ["a choice", () => net.itemUse(1, 2, 3), code.ITEM_USE_C, { ItemId: 1, ItemCount: 2, ChooseIndex: 3 }],
  [
    "defaults",
    () => net.cardEquCompose(0, 0, 0, 0),
    code.EQUIP_NEW_COMPOUND_C,
    { CompoundType: 1, EquipId: 0 },
  ],
  ["tasks of modules", () => net.openTask(2, [40]), code.FUNCTION_OPEN_TASK_C, { nOpt: 2, vecTaskID: [40] }],
  [
    "a free draw",
    () => net.randomCard(SUMMON_TYPE.HIGH_1),
    code.DRAW_C,
    { drawType: 2, isFree: 1, cardId: "0" },
  ],
  [
    "a paid draw",
    () => net.randomCard(SUMMON_TYPE.NORMAL_1),
    code.DRAW_C,
    { drawType: 1, isFree: 0, isTen: 0 },
  ],
  [
    "ten draws",
    () => net.GetSpecialCard(102, 3, 4, 1),
    code.DRAW_C,
    { drawType: 5, isTen: 1, campId: 3, cardId: "4" },
  ],
  ["the guild's level", () => net.setUnionJoinLevel(9), code.GUILD_CHANGE_SET_C, { joinLv: 9, autoJoin: 1 }],
  [
    "an invitation",
    () => net.sendRecruitChat("come", 2),
    code.SEND_CHAT_C,
    { m_nChannle: 0, m_nType: 2, m_sShareData: [{ m_nType: 5, m_nId: "1", extraJson: '{"id":"12"}' }] },
  ],
])("A request is sent with the right id and fields: %s", async (_name, ask, id, values) => {
  // One draw is free and the other is not, which decides `isFree` in the rows with a free and a
  // paid draw.
  MyData.DrawInfo = partly({ ordinaryFree: 0, advancedFree: 1 });
  // The row with the guild's level expects this flag to be sent along as `autoJoin`.
  MyData.myUnionInfo = partly({ isAutoJoin: 1 });
  ask();
  const [askedId, askedValues] = await asked();
  expect(askedId).toBe(id);
  // Compares only the fields listed in the row; others in the request are ignored.
  expect(askedValues).toMatchObject(values);
});

test("New guild settings are stored after the server has accepted them", async () => {
  MyData.myUnionInfo = partly({ isAutoJoin: 0, flag: 1 });
  net.autoJoin(1);
  await reply(code.GUILD_CHANGE_SET_C, {});
  net.setUnionJoinLevel(20);
  await reply(code.GUILD_CHANGE_SET_C, {});
  net.changeUnionFlag(4);
  // The record began with 0, so this 1 shows that the first accepted setting was stored and is
  // read anew for each request.
  expect((await asked())[1]).toMatchObject({ flag: 4, autoJoin: 1 });
  await refuse(3);
  // The flag is still 1, because the change to 4 was refused.
  expect(MyData.myUnionInfo).toEqual({ isAutoJoin: 1, joinLv: 20, flag: 1 });
});

test("The friend list matches the server's, and requests that cannot succeed are not sent", async () => {
  const friend = { PlayerId: 5, Level: 1, Name: "a", RoleId: 1, FightValue: 1, ArenaRank: 1 };
  net.getFriend();
  await reply(code.FRIEND_LIST_C, {
    FriendItem: [friend, { ...friend, Name: "b" }, { ...friend, PlayerId: 6 }],
  });
  // The second entry repeats player 5 and is dropped, so the name "b" must not appear in the map
  // either.
  expect(MyData.friendIdArr).toEqual([5, 6]);
  expect(MyData.friendMap.map(({ Name }) => Name)).toEqual(["a", "a"]);
  const sent = server.sent.length;
  // Player 5 is a friend already, so this sends nothing.
  net.reqFirend(5);
  // A hundred friends with the ids 10 to 109. Player 7 is not among them, so only the full list
  // can stop the next request.
  MyData.friendIdArr = Array.from({ length: 100 }, (_, id) => id + 10);
  net.reqFirend(7);
  await vi.advanceTimersByTimeAsync(5);
  expect(server.sent).toHaveLength(sent);
  expect(TipsViewSystem.show).toHaveBeenCalledTimes(2);
  net.getFriend();
  await reply(code.FRIEND_LIST_C, {});
  // An answer without friends empties both lists, so nothing is left over from before.
  expect([MyData.friendIdArr, MyData.friendMap]).toEqual([[], []]);
});

test("Finished, ready and started expeditions are reported together in one event", async () => {
  const heard = vi.fn();
  EventMgr.once("GETEXPEDITIONINFO_DATA", ({ params }) => heard(params), {});
  net.getExpeditionInfo();
  const task = (TaskId: number) => ({ TaskId, VoyageId: 1, Endtime: 0, State: 1 });
  // The three lists are asked for one after another. Each answer makes the client send the next
  // request, and `reply` checks its id.
  await reply(code.TASK_VOYAGE_LIST_FINISH_C, {});
  await reply(code.TASK_VOYAGE_LIST_READY_C, { item: [task(3)] });
  expect(heard).not.toHaveBeenCalled();
  await reply(code.TASK_VOYAGE_LIST_START_C, { item: [task(1)] });
  // No task is finished, so the ready task 3 comes first and the started task 1 after it.
  expect(heard.mock.lastCall).toMatchObject([[{ TaskId: 3 }, { TaskId: 1 }]]);
});

test("The same goods are not ordered twice before the answer, but other goods are, even while a shop loads", async () => {
  const sent = server.sent.length;
  net.GetShopData(1, 52);
  for (const goods of [5201, 5202, 5201]) net.BuyShopItem(2, 52, goods, 1);
  await vi.advanceTimersByTimeAsync(5);
  // Three frames for four calls: the shop, goods 5201 and goods 5202. The repeated order of 5201
  // is held back.
  expect(server.sent).toHaveLength(sent + 3);
  for (let answer = 0; answer < 3; answer++) await reply(code.SHOP_C, {});
});

test("In the phone app, a payment goes to the operator, without the server's suffix in the goods id", async () => {
  const order = { succ: true, OrderSerial: "s1", GoodsId: "g7.x" };
  net.genPayOrder(7, "6", "Gold");
  await reply(code.SHOP_ORDER_C, order);
  // In the browser the order is answered too, but no payment starts.
  expect(SdkUtils.pay).not.toHaveBeenCalled();
  pretend({ runtime: "native" });
  net.genPayOrder(7, "6", "Gold");
  await reply(code.SHOP_ORDER_C, order);
  // "g7.x" is cut to "g7", and the price "6" arrives as a number.
  expect(SdkUtils.pay).toHaveBeenCalledExactlyOnceWith("g7", "s1", 6, "Gold", "Gold");
});

test("Entering the game continues even if the server refuses some steps", async () => {
  const events: string[] = [];
  // The events in the order in which they have to come.
  const last = [GameEvent.guide_open, GameEvent.ENTER_GAME, GameEvent.LOGINED];
  for (const name of last) EventMgr.once(name, () => events.push(name), {});
  net.afterLoginOrCreateRole();
  const { GET_BAG_C, MAIL_INFO_C, GAME_TITLE_LIST_C, WORLD_BOSS_SUPPLY_C } = code;
  for (const id of [GET_BAG_C, MAIL_INFO_C]) {
    // After each refusal the next request must still follow.
    expect((await asked())[0]).toBe(id);
    await refuse(9);
  }
  await reply(GAME_TITLE_LIST_C, { useId: 2, items: [{ id: 2 }, { id: 5 }] });
  await reply(WORLD_BOSS_SUPPLY_C, { items: [{ supplyId: 3, status: 2 }] });
  // The replies are reshaped for the player's data: supplies become a map from `supplyId` to
  // `status`, here 3 to 2.
  expect(MyData.user.json).toMatchObject({
    titleInfo: { current_title: 2, get_titles: [2, 5] },
    armySoul: { dailyAwardMap: { 3: 2 } },
  });
  await reply(code.GET_CHAT_MSG_C, {});
  // One step is still open, so the game has not been entered yet.
  expect(events).toEqual([]);
  await refuse(9);
  expect(events).toEqual(last);

  // A player who reconnects may have missed midnight or a delivered purchase, so open screens have to load their data
  // again.
  const renew = vi.fn();
  EventMgr.once(GameEvent.CLIENT_NEW_DAY_UPDATE, renew, {});
  net.afterLoginOrCreateRole();
  // Six refusals, one for each step of the sequence: bag, mail, titles, supplies, chat and the
  // last one.
  for (let step = 0; step < 6; step++) await refuse(9);
  expect(renew).toHaveBeenCalledOnce();
});

test("The login names the account, clears old tasks, and reports a refusal to its caller first", async () => {
  Object.assign(MyData, {
    platformID: 108,
    serverID: 12,
    session: "me",
    user: null,
    taskDataInfo: { 701: {} },
  });
  const callback = vi.fn();
  net.login(callback);
  expect((await asked())[1]).toMatchObject({ Puid: "108_12_me", Platform: "pc", Token: "", ServerID: 12 });
  // The tasks are cleared when the login is sent, before any answer.
  expect(MyData.taskDataInfo).toEqual({});
  await refuse(4);
  expect(callback).toHaveBeenCalledExactlyOnceWith(false);
  // The call order is counted across all mocks, so the numbers of two different ones can be
  // compared.
  expect(callback.mock.invocationCallOrder[0]).toBeLessThan(
    TipsViewSystem.errorAt.mock.invocationCallOrder[0]!,
  );
  pretend({ runtime: "qqgame", system: "iOS" });
  net.login(callback);
  // The system is appended to the account name here: "108_12_me" becomes "108_12_meiOS".
  expect((await asked())[1]).toMatchObject({ Puid: "108_12_meiOS", cid: 2, Token: "" });
});

test("A debug command is sent to the server, and its success is shown only after the answer", async () => {
  // The debug command belongs to the older messages, whose table is added here. The detour through
  // JSON makes a deep copy, so the imported table stays unchanged.
  MyClient.inst.addProtocol(
    JSON.parse(
      JSON.stringify((await import("#assets/tables/netProtoConfig.ts")).resources.netProtoConfig_json),
    ),
  );
  net.GM("add gold");
  const [id] = await asked();
  expect(id).toBe(Number(NetConst.GW_CLIENT_GMCODE));
  // Looks for the command as plain text in the raw bytes of the body.
  expect(new TextDecoder().decode(server.frames.at(-1)!.body)).toContain("add gold");
  expect(TipsViewSystem.show).not.toHaveBeenCalled();
  server.answer(id);
  expect(TipsViewSystem.show).toHaveBeenCalledOnce();
});
