/*
 * Tests the pages of the boss challenge in the activity window, with the requests and the notices
 * replaced by mocks. Each test starts from a fresh server record, changes it, opens a row of the
 * window, and then reads controllers and texts or taps controls by their paths. The record has to
 * be changed before the page opens, because the mocked request answers with it at once. Later
 * changes reach an open page through dispatched events.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Component } from "#kit/Component.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import "#home/bars/ResourceBarLayer.ts";
import "#social/share/ShareActivityPage.ts";
import "../ActivityMainView.ts";
import "./ActivChallenge.ts";
import "./ActivChallengeRank.ts";
import "./ActivChallengeShop.ts";
import type { Challenge } from "./stage.ts";

const start = 1_700_000_000;
const window = "ActivityMainView";
const request = vi.spyOn(MyClient.inst, "rpc");
const told = vi.spyOn(TipsViewSystem, "show");
/** The server's record of a player in the second stage, whose bosses are the rows 16, 21 and 26. */
let record: Challenge;

beforeAll(
  async () =>
    void (await useGame("ActivityTimeView", "ActivityGroup", "ActivityWonderfulView", "RankView", "Home")),
);
beforeEach(async () => {
  await closeWindows();
  const none = { passId: [], getAwardIds: [], buyItemData: [], buyRechargeData: [] };
  record = { stageId: 2, fightNum: 0, integral: 0, rankId: -1, ...none, allFightNum: 0 } as never;
  // Answers before `rpc` returns. The record goes into MyData first, because `presentChallenge`
  // reads it there and the reply may already redraw the page.
  request.mockReset().mockImplementation((id, _values, reply) => {
    if (id === code.ACTIVITY_402_INFO) MyData.Activity402Info = record;
    (reply as (event: object) => void)?.({ retCode: 0, params: id === code.ACTIVITY_402_INFO ? record : {} });
    return 0 as never;
  });
  told.mockReset().mockReturnValue(undefined as never);
  Object.assign(MyData, { loginServerTime: start, loginClientTime: frames.now, beginTime: start - 86_400 });
  MyData.user = Object.assign(new UserData(), { level: 55, genTime: start, json: {} });
  // Server times are in seconds, while `passTime` takes milliseconds. 90,000 seconds are 25 hours,
  // so the activity outlasts each test that does not shorten it.
  MyData.limitActivity = partly({ 402: { ActivityId: 402, LeftTime: start + 90_000 } });
});

async function openPage(row: number): Promise<void> {
  FairyGUI.open([window, row]);
  await passTime(600);
}
const control = (path: string) => FairyGUI.control(window, `viewStack/${path}`) as Component;
const page = (path: string, controller: string) => control(path).getController(controller)!.page;
const textOf = (path: string) => (control(path) as unknown as { text: string }).text;
const tap = (path: string) => FairyGUI.click(control(path));
const sent = () => request.mock.calls.map(([id, values]) => [Number(id), values]);

test("Each boss is shown at the first difficulty that is not passed yet, and later ones are locked", async () => {
  // The first boss has the rows 16 to 20. With 16 and 17 passed, index 2 is the first open
  // difficulty and index 3 is still locked. The second boss has the rows 21 to 25, all passed, so
  // index 0 is expected for it.
  record.passId = [16, 17, 21, 22, 23, 24, 25];
  await openPage(44);
  const chosen = () => (control("btnRank").parent as Component).getController("btnXZ")!.selectedIndex;
  expect([chosen(), page("bossItem1", "c1"), page("difficulty3", "lock")]).toEqual([2, "chosen", "locked"]);
  tap("difficulty4");
  expect([chosen(), told.mock.lastCall]).toEqual([2, ["请您先通关炼狱难度"]]);
  tap("difficulty0");
  expect(chosen()).toBe(0);
  tap("bossItem2");
  expect([chosen(), page("bossItem1", "c1"), page("bossItem2", "c1")], "all passed").toEqual([
    0,
    "other",
    "chosen",
  ]);
});

test.each([
  [0, "剩余挑战次数:2", "free", true],
  [2, "剩余购买次数:1", "paid", true],
  [3, "剩余购买次数:0", "paid", false],
])(
  "After %i fights today, the button shows if the next one is free, paid or impossible",
  async (fightNum, left, cost, isOpen) => {
    // Two fights are free and one more can be bought: after 2 fights one purchase is left, and
    // after 3 the button no longer reacts.
    record.fightNum = fightNum;
    await openPage(44);
    expect([textOf("leftTxt"), page("btnFight", "c1"), control("btnFight").touchable]).toEqual([
      left,
      cost,
      isOpen,
    ]);
  },
);

test("Boxes open once, and the page shows updates from the server at once", async () => {
  Object.assign(record, { allFightNum: 5, getAwardIds: [210] });
  await openPage(44);
  const boxes = () => [0, 1, 2].map((index) => page(`attackList/${index}`, "c1"));
  expect(boxes()).toEqual(["taken", "ready", "ahead"]);
  // Opening the page has sent requests of its own, which would otherwise appear in `sent`.
  request.mockClear();
  tap("attackList/0");
  tap("attackList/1");
  expect(sent()).toEqual([[code.ACTIVITY_402_AWARD, { awardId: 211 }]]);
  // The mocked reply carries no new record, so the page itself has to mark box 1 as taken.
  expect(boxes()).toEqual(["taken", "taken", "ahead"]);

  // The pushed record is a new object. Its ten fights make the third box ready, while five were
  // enough for the second.
  MyData.Activity402Info = { ...record, allFightNum: 10, getAwardIds: [210, 211] };
  EventMgr.dispatch("UPDATEACTIVITY402INFO", MyData.Activity402Info);
  await passTime(60);
  expect(boxes()).toEqual(["taken", "taken", "ready"]);
});

test("The shop shows the remaining purchases, and sends no request if the player cannot pay", async () => {
  // One purchase uses up the entry 202, the second in the list, so its button is off. The first
  // entry has two left, so there it is the price that prevents the request.
  record.buyItemData = [{ shopId: 202, num: 1 }] as never;
  await openPage(45);
  expect([0, 1, 8].map((index) => textOf(`listExchange/${index}/leftTxt`))).toEqual([
    "剩余：2",
    "剩余：0",
    "剩余：999",
  ]);
  expect(control("listExchange/1/btnBuy").touchable).toBe(false);
  request.mockClear();
  tap("listExchange/0/btnBuy");
  expect(sent()).toEqual([]);
});

test("When an activity ends while its page is open, the window switches to one that still runs", async () => {
  const end = async () => {
    MyData.limitActivity = { 402: { ActivityId: 402, LeftTime: MyData.serverTime + 3 } } as never;
    await openPage(44);
    expect(control("btnFight")).toBeDefined();
    await passTime(5000);
    // If the page were still open, its button would be returned here, and the comparison with a
    // name would fail.
    return control("btnFight") ?? (FairyGUI.control(window, "nameTxt") as unknown as { text: string }).text;
  };
  expect([await end(), told.mock.calls]).toEqual(["", [["活动已到期"]]]);
  expect((FairyGUI.control(window, "empty") as Component).visible).toBe(true);
  // In the first run no other activity was there, so the window stayed empty. These dates and
  // events make the share page available for the second run.
  Object.assign(MyData, { beginDate: "2023-01-02 00:00:00", joinDate: "2023-01-02 00:00:00" });
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
  EventMgr.dispatch(GameEvent.ENTER_GAME);
  expect(await end()).toBe("分享有礼");
});
