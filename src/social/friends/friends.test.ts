/*
 * Checks the friends service, its window and the shared bosses against a server faked at
 * MyClient.rpc. The fake answers within the call itself, so the effects on the service can be
 * checked on the next line, while anything drawn needs passTime first. The service and the spies
 * are shared by all tests; beforeEach resets the user, the lists and the fake replies. A test
 * makes a request fail by replacing the reply to the next call alone.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { FRIEND_OPT } from "#declarations/social.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Button } from "#kit/Button.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { Friend_proto, Snapshot_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import { FriendData } from "./FriendData.ts";
import { FriendService } from "./FriendService.ts";
import type { NewFriendView } from "./NewFriendView.ts";
import "./NewFriendView.ts";

const own = 7;
/**
 * Starts from the schema's empty friend, so all fields exist. The values in more come last and
 * win.
 */
const player = (PlayerId: number, more = {}) => ({
  ...Friend_proto.FriendItem(),
  PlayerId,
  Level: 20,
  ...more,
});
/**
 * The ids are consecutive: players(201, 5) gives 201 to 205.
 */
const players = (from: number, count: number) =>
  Array.from({ length: count }, (_, index) => player(from + index));
const idsOf = (list: readonly { PlayerId: number }[]) => list.map(({ PlayerId }) => PlayerId);

const told = vi.spyOn(TipsViewSystem, "show");
const request = vi.spyOn(MyClient.inst, "rpc");
/** The requests without those for lists. */
const asked = () =>
  request.mock.calls.filter(([, values]) => Object.keys(values).length).map(([id, values]) => [id, values]);
/**
 * Takes only the id, so it can be passed straight to map, whose further arguments are ignored.
 */
const fetched = (id: number) => request.mock.calls.filter((call) => call[0] === id).length;
let friends: FriendService;
let found: object;

beforeAll(async () => {
  vi.spyOn(ResMgr, "getResAsync").mockResolvedValue(undefined);
  await useGame("FriendView");
  friends = FriendService.ins;
});
beforeEach(() => {
  MyData.loginServerTime = 1_000_000;
  MyData.loginClientTime = frames.now;
  MyData.user = Object.assign(new UserData(), { id: own, level: 80, friendValue: 30, json: {} });
  // Object.assign writes through the setters, so the lists are reset in the same way as the game
  // fills them.
  Object.assign(friends, { friendList: [], applyList: [], blackList: [], recommendList: [] });
  // Resetting also removes one-time replies that an earlier test queued but did not use. The empty
  // return value keeps real tips from being shown.
  told.mockReset().mockReturnValue();
  request.mockReset().mockImplementation((id, _values, callback) => {
    // The block list is answered with a copy of what the service holds. The request that follows a
    // block therefore confirms the local change instead of undoing it.
    const params = id === code.SEARCH_PLAYER_INFO_C ? found : { FriendItem: [...friends.blackList] };
    (callback as (reply: object) => void)({ retCode: 0, params });
    return 0 as never;
  });
});
afterEach(() => closeWindows());

async function open(): Promise<NewFriendView> {
  FairyGUI.open("NewFriendView");
  await passTime();
  // Drops the requests that the window sends while opening, so that tests count only those caused
  // by their own taps. The fake replies stay in place.
  request.mockClear();
  return FairyGUI.getOpenUI("NewFriendView")[0] as unknown as NewFriendView;
}

async function tap(target: object | undefined): Promise<void> {
  FairyGUI.click(target as never);
  // Redraws do not happen within the tap, so some time must pass before the view is checked.
  await passTime(40);
}

test("Friend lists contain others only once and never the player, and applications light the red dot", () => {
  // Covers both rules of the setter at once: the own id 7 is removed, and so is the second 3.
  friends.friendList = [player(own), player(3), player(4), player(3)];
  expect(idsOf(friends.friendList)).toEqual([3, 4]);
  friends.applyList = [player(5), player(5)];
  // The fake reply does not touch the applications. The call is made for its callback, which
  // recomputes the red dot from the list set above.
  friends.sendGetApplyList();
  expect([idsOf(friends.applyList), RedMgr.getTips("V_FIREND_APPLY")]).toEqual([[5], true]);
  friends.applyList = [];
  friends.sendGetApplyList();
  expect(RedMgr.getTips("V_FIREND_APPLY")).toBe(false);
});

test("Actions on a friend take effect only after the server has agreed", () => {
  friends.friendList = players(3, 2);
  // Never calls back, so to the service it looks as if the server has not agreed.
  const refuse = () => 0 as never;
  request.mockImplementationOnce(refuse);
  friends.sendFriendOperating(FRIEND_OPT.FRIEND_OPT_GIVE, 3);
  expect(told).not.toHaveBeenCalled();
  friends.sendFriendOperating(FRIEND_OPT.FRIEND_OPT_GIVE, 3);
  expect(told.mock.lastCall).toEqual(["赠送成功"]);
  request.mockImplementationOnce(refuse);
  friends.sendFriendOperating(FRIEND_OPT.FRIEND_OPT_BLACK, 3);
  expect(friends.isFriendInBlackList(3)).toBe(false);
  friends.sendFriendOperating(FRIEND_OPT.FRIEND_OPT_BLACK, 3);
  // Player 9 is not a friend, so there is no entry to move, and the faked server does not add one.
  // That is why the block list below holds only 3.
  friends.sendFriendOperating(FRIEND_OPT.FRIEND_OPT_BLACK, 9);
  expect([idsOf(friends.friendList), idsOf(friends.blackList)]).toEqual([[4], [3]]);
  request.mockClear();
  friends.sendFriendOperating(FRIEND_OPT.FRIEND_OPT_AGREE, 5);
  // Agreeing must refresh both sides: one application fewer and one friend more.
  expect([fetched(code.FRIEND_APPLY_LIST_C_VALUE), fetched(code.FRIEND_LIST_C)]).toEqual([1, 1]);
});

test("Accepting all applications accepts only as many as there is room for", async () => {
  friends.applyList = players(201, 5);
  const view = await open();
  view.pages.type = "applications";
  // The limit is 50. With 48 friends there is room for two of the five applicants; with 50 there
  // is room for none, and the tip checked at the end appears.
  for (const [count, accepted] of [
    [48, [201, 202]],
    [50, []],
  ] as const) {
    // The fake never removes answered applications, so all five are there again in the second
    // round.
    friends.friendList = players(101, count);
    request.mockClear();
    await tap(view.allAgreeBtn);
    expect(asked()).toEqual(accepted.map((TargetId) => [code.FRIEND_ADD_C, { TargetId, Option: 1 }]));
  }
  expect(told.mock.lastCall).toEqual(["好友数量已达上限"]);
});

test("Gifts of all friends are received and returned with one tap", async () => {
  const view = await open();
  const sent = async (list: typeof friends.friendList) => {
    friends.friendList = list;
    request.mockClear();
    told.mockClear();
    await tap(view.reciveBtn);
    const all = [code.FRIEND_RECEIVE_GIFT_ALL_C, code.FRIEND_SEND_GIFT_ALL_C].map(fetched);
    return [all.join(), told.mock.lastCall?.[0]];
  };
  expect(await sent([])).toEqual(["0,0", "没有可以领取的礼物"]);
  // One friend already has a gift and one does not, so both requests go out and no tip appears. In
  // the next case nobody is left to give to, so gifts are only received.
  expect(await sent([player(3, { SendGift: true }), player(4)])).toEqual(["1,1", undefined]);
  expect(await sent([player(3, { SendGift: true })])).toEqual(["1,0", "没有可以赠送的人"]);
});

test("Friends stay selected while the list scrolls, and only the selected ones are deleted", async () => {
  // The ids run from 101 to 140, so the row with index 39 is player 140.
  friends.friendList = players(101, 40);
  const view = await open();
  const checkBox = (index: number) => view.friendList.cellAt(index)!.child("checkBox") as Button;
  await tap(view.delBtn);
  await tap(checkBox(0));
  await tap(checkBox(1));
  // The second tap on this row takes the selection back, so player 102 must not be deleted.
  await tap(checkBox(1));
  view.friendList.scrollToItem(39);
  await passTime(40);
  // A list that reuses its cells could show the tick from the top row here, so this checks that
  // the tick follows the player and not the cell.
  expect(checkBox(39).selected).toBe(false);
  await tap(checkBox(39));
  view.friendList.scrollToItem(0);
  await passTime(40);
  expect([0, 1, 2].map((index) => checkBox(index).selected)).toEqual([true, false, false]);
  await tap(view.delConfirmBtn);
  expect(asked()).toEqual([101, 140].map((TargetId) => [code.FRIEND_DELETE_C, { TargetId }]));
  // Starting again must begin with an empty selection, so confirming at once deletes nobody and
  // shows the tip.
  await tap(view.delBtn);
  await tap(view.delConfirmBtn);
  expect(told.mock.lastCall).toEqual(["未选择删除好友"]);
});

test("A player is searched for by name, and shown only if he can become a friend", async () => {
  friends.recommendList = players(101, 3) as never;
  const view = await open();
  await tap(view.findFriendBtn);
  const search = async (PlayerId: number, more = {}) => {
    const PlayerInfo = { ...Snapshot_proto.SnapshotPlayerInfo(), name: "小满", combat: Uint64.Create(500) };
    // Set before the tap, because the fake server reads it while the tap is being handled.
    found = { PlayerInfo: { PlayerId, PlayerInfo }, IsFriend: false, IsShield: false, ...more };
    told.mockClear();
    view.textInput.text = " 小满 ";
    await tap(view.searchBtn);
    // Gives the tip if there was one, otherwise the rows on the page, so one helper serves both
    // refused and successful searches.
    return told.mock.lastCall?.[0] ?? view.findFriendList.data;
  };
  // Both flags are set to check that friendship is reported first.
  expect(await search(3, { IsFriend: true, IsShield: true })).toBe("该玩家已经是你的好友了");
  expect(await search(3, { IsShield: true })).toMatch("该玩家已经被你拉黑");
  expect(await search(own)).toBe("请查找要添加的其他的玩家");
  // The three refused searches have left the recommendations as they were.
  expect(view.findFriendList.data).toHaveLength(3);
  expect(await search(3)).toMatchObject([{ PlayerId: 3, Name: "小满", FightValue: 500 }]);
  // The name was typed with spaces around it but is sent without them.
  expect(asked().at(-1)).toEqual([code.SEARCH_PLAYER_INFO_C, { PlayerName: "小满" }]);
  // A new batch of recommendations takes the place of the found player, so the three rows return.
  EventMgr.dispatch(GameEvent.GET_RECOMMENDLIST);
  await passTime(40);
  expect(view.findFriendList.data).toHaveLength(3);
});

test("A sent friend request stays marked while the list scrolls, unless the server refuses it", async () => {
  friends.recommendList = players(101, 30) as never;
  const view = await open();
  view.pages.type = "find";
  await passTime(40);
  const list = view.findFriendList;
  const stateOf = async (index: number) => {
    list.scrollToItem(index);
    await passTime(40);
    return list.cellAt(index)!.getController("c1")!.page;
  };
  let refuse: (reply: object) => void;
  // Applications are sent in the order of the list, so this catches the one for player 101, at
  // index 0. Its outcome stays open until refuse is called; the others succeed at once.
  request.mockImplementationOnce((_id, _values, _reply, onError) => {
    refuse = onError as never;
    return 0 as never;
  });
  vi.spyOn(TipsViewSystem, "errorAt").mockReturnValue();
  await tap(view.applyBtn);
  // Scrolling to the end and back has the cells drawn anew, which shows that the mark comes from
  // the service and not from the cell.
  expect([await stateOf(29), await stateOf(0)]).toEqual(["asked", "asked"]);
  refuse!({ retCode: 17 });
  // Only the refused application loses its mark; player 130, at index 29, keeps his.
  expect([await stateOf(29), await stateOf(0)]).toEqual(["asked", "new"]);
  // The server does not recommend players who have not answered yet.
  friends.sendGetRecommendList();
  expect(await stateOf(29)).toBe("new");
});

test("New friend suggestions can be requested every three seconds", async () => {
  const view = await open();
  const state = () => [view.changeBtn.title, view.changeBtn.enabled];
  view.pages.type = "find";
  await tap(view.changeBtn);
  expect(state()).toEqual(["3秒", false]);
  await passTime(3000);
  expect(state()).toEqual(["换一批", true]);
});

test("Action points grow over time, and bosses are listed up to a level limit, own ones first", () => {
  const data = FriendData.inst;
  const ago = (seconds: number) => MyData.serverTime - seconds;
  // Without stored times there are no action points yet, and the player can search at once.
  expect([data.GetBossMP(), data.GetTime()]).toEqual([0, 0]);
  // A point takes 7200 seconds: 7199 give none and 7200 give one. 100,000 seconds would give 13,
  // but points stop at 10.
  for (const [seconds, points] of [
    [7199, 0],
    [7200, 1],
    [100_000, 10],
  ] as const) {
    MyData.user.json.friendSys = { actionPowerTime: ago(seconds), searchTreasureTime: ago(1) };
    // One second of the wait of 28,800 has passed.
    expect([data.GetBossMP(), data.GetTime()]).toEqual([points, 28_799]);
  }
  const boss = { playerid: 3, monsterGroupID: 3001, status: 1, hp: 1 };
  // The beaten boss and the one without health are left out. The player's own boss is last here
  // but must come first in the result.
  data.bossmsgs = [boss, { ...boss, status: 2 }, { ...boss, hp: 0 }, { ...boss, playerid: own }];
  expect(data.getFriendBossList().map(({ playerid }) => playerid)).toEqual([own, 3]);
  // The limit for this boss is level 80 and includes it: at 80 the bosses are listed, at 81 they
  // are gone.
  MyData.user.level = 81;
  expect(data.getFriendBossList()).toEqual([]);
});
