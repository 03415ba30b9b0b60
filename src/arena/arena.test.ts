/*
 * Tests the arena's service and windows with real layouts and tables but without a server.
 * Requests are answered at once from a small table of replies, the player's items come from
 * `purse`, and fights are only recorded. The setup before each test resets the clock, the player
 * and the service, so a test only sets what it needs and then taps, sends events or calls methods.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { endOfRound } from "#declarations/arena.ts";
import { day, monday } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { Arena_proto } from "#schema/schema.ts";
import { BagService } from "#services/items/BagService.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { standIn } from "#tests/standIn.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, tap } from "#tests/useLayouts.ts";
import { ArenaService } from "./ArenaService.ts";
import type { ArmyFightView } from "./ArmyFightView.ts";
import type { ArmyTipsView } from "./ArmyTipsView.ts";
import "./ArenaMainView.ts";
import "./ArmyFightView.ts";
import "./ArmyRecordView.ts";
import "./ArmyTipsView.ts";

/**
 * A fixed time at the start of a day, so that results do not depend on when the tests run.
 */
const now = 3000 * day;
const told = vi.spyOn(TipsViewSystem, "show");
const request = vi.spyOn(MyClient.inst, "rpc");
const { DIADOM, jingjitiaozhanquan: ticket } = MoneyType;

/**
 * The id follows from the place, so the opponent at place 2 has the id 102. This shows later who
 * was challenged.
 */
const entry = (Rank: number, SurplusChallengeTimes = 0) => ({
  ...Arena_proto.ArenaItemInfo(),
  PlayerId: 100 + Rank,
  Name: `第${Rank}`,
  Rank,
  SurplusChallengeTimes,
  CfgItemId: 0,
  Level: 1,
});

/** The server's data about the player. */
function standing(times: number, { free = 0, taken = [] as number[], rank = 50 } = {}): void {
  // Only replaces the data and sends no event. Screens that are already open show it after a
  // refresh.
  MyData.ArenaInfo = { Self: entry(rank, free), numAwardIds: taken, times };
}

const fight = vi.fn();
// Takes the place of the service with this name, so that a challenge ends in `fight` and opens no
// battle.
standIn(
  "FightService",
  class extends BaseService {
    jingji = fight;
  },
);

/**
 * The number of items by type. A missing type counts as 0.
 */
let purse: Record<number, number>;

beforeAll(() => useGame("ArenaView", "Home"));
beforeEach(() => {
  told.mockReset().mockReturnValue();
  request.mockReset().mockImplementation((id, _values, reply) => {
    const answers: Record<string, object> = {
      [code.SEE_ARENA_INFO_C]: MyData.ArenaInfo!,
      [code.ARENA_DEFENDER_LIST_C]: { Defender: [entry(7), entry(2), entry(5)] },
    };
    // The reply runs within the request, so lists are filled as soon as a window has loaded.
    // Requests without an entry in `answers` get no reply.
    if (answers[id]) (reply as (event: object) => void)({ retCode: 0, params: answers[id] });
    return 0 as never;
  });
  // The mocks below read this variable at each call, so a test can add items at a later point.
  purse = {};
  vi.spyOn(BagService.instance, "getItemCount").mockImplementation((id) => purse[Number(id)] ?? 0);
  vi.spyOn(BagService.instance, "checkEnough").mockImplementation((id, count) => (purse[id] ?? 0) >= count);
  // The server's time starts at `now`. A test can move it by changing `loginServerTime`.
  Object.assign(MyData, {
    beginTime: 0,
    loginServerTime: now,
    loginClientTime: frames.now,
    redInfo: undefined,
    AranaMailArr: [],
  });
  MyData.user = Object.assign(new UserData(), { id: 7, nickname: "夜航星", level: 60, json: {} });
  // The service outlives a single test, so choices such as `SHOW` would otherwise reach the next
  // one.
  Object.assign(ArenaService.ins, { SHOW: 0, Jump: 0, myRank: 0, recordsReadAt: 0 });
});
afterEach(closeWindows);

/**
 * Joins the pieces of text as they are drawn, so that a test sees the words around a value too, as
 * in "积分 +12".
 */
const shown = (text: any): string =>
  text
    .shownRuns()
    .map((run: { text: string }) => run.text)
    .join("");

test("Boxes open after enough challenges, and red dots mark those that can be claimed", () => {
  const { ins } = ArenaService;
  // With 35 challenges, boxes 2 and 3 are ready and box 4 needs more. Box 1 is also reached but
  // already opened, so it must not count as ready.
  standing(35, { taken: [40_001] });
  // Differs from the standing on purpose, which has no free challenge. The standing must win, so
  // the dot for a free challenge stays off.
  MyData.redInfo = partly({ arenaCount: 3 });
  // The service listens to this message and updates the dots.
  EventMgr.dispatch(code.SEE_ARENA_INFO_C);
  expect(ins.getChallengeBoxList().map(({ finish, recive }) => [finish, recive])).toEqual([
    [0, 1],
    [1, 0],
    [1, 0],
    [0, 0],
    [0, 0],
    [0, 0],
    [0, 0],
  ]);
  const lit = [1, 2, 3, 4].map((box) => RedMgr.getTips(`V_ARMYFIGHT_BOX_${box}`));
  expect([...lit, RedMgr.getTips("V_ARMYFIGHT_FREE")]).toEqual([false, true, true, false, false]);
  // Without a standing, the 3 free challenges in `redInfo` count, and no ticket is needed.
  MyData.ArenaInfo = undefined;
  expect(ins.getNeedTicktCount()).toBe(0);
});

test("The player's reward depends on his place, and places beyond the table get none", () => {
  const { ins } = ArenaService;
  const bands = ins.getNormalRewardList().map(({ rankMin, rankMax }) => `${rankMin}-${rankMax}`);
  expect(bands.slice(0, 6)).toEqual(["1-1", "2-2", "3-3", "4-5", "6-10", "11-20"]);
  // Place 15 lies in the sixth range, 11 to 20, hence index 5 below. The result has that range's
  // items but only the player's own place as its limits.
  ins.myRank = 15;
  expect(ins.getMyRewardData()).toMatchObject({
    rankMin: 15,
    rankMax: 15,
    drop: ins.getWeekRewardList()[5].drop,
  });
  ins.myRank = 100_000;
  expect(ins.getMyNormalRewardData()).toEqual({});
});

test("A round of the arena ends at the end of Friday", () => {
  const week = monday(now);
  // The numbers are days since the start of Monday. Friday noon (4.5) still belongs to the round
  // that ends at 5, while the start of Saturday (5) belongs to the one that ends at 12.
  const left = [0, 4.5, 5, 6].map((days) => (endOfRound(week + days * day) - week) / day);
  expect(left).toEqual([5, 5, 12, 12]);
});

test("The list of arenas shows when the rewards are paid and how long the week still lasts", async () => {
  vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(true);
  const view = await openWindow<any>("ArenaMainView");
  // Thursday noon, late Friday and early Saturday: before, on and after the day of the rewards.
  const texts = [3.5, 4.9, 5.1].map((days) => {
    MyData.loginServerTime = monday(now) + days * day;
    // Builds the rows again, so that they use the changed time.
    view.onLoad();
    return shown(view.buttonList.cellAt(0).timeTxt);
  });
  expect(texts).toEqual(["周五发奖，本周还剩3天", "今晚发奖，本周还剩2天", "奖励已发，本周还剩2天"]);
});

test("A red dot marks new attacks until the player opens the record with their results and scores", async () => {
  const heard: unknown[] = [];
  // The array is also the listener's owner, so `removeEvents` can take the listener away at the
  // end.
  EventMgr.addEventListener(GameEvent.ARMYFIGHT_RECORD_RED, ({ params }) => heard.push(params), heard);
  // `ago` is in seconds. The parameters have the order in which the record's rows read them.
  const mail = (MailId: number, ago: number, points: number) => {
    const Params = ["", "[b]名字[/b]", String(points), "9", "30", "", "10101", "1"];
    return { MailId, CreateTime: now - ago, Params };
  };
  MyData.user.logoutTime = now - 500;
  // None of these lights the dot: 35 and 11 are the player's own challenges, and the attack 600
  // seconds ago came before the logout 500 seconds ago.
  MyData.AranaMailArr = partly([mail(35, 10, 12), mail(11, 20, 0), mail(12, 600, 35)]);
  ArenaService.ins.getArmyRecordRed();
  // An attack 5 seconds ago is later than the logout, so the next check gives true.
  MyData.AranaMailArr.push(partly(mail(12, 5, 35)));
  ArenaService.ins.getArmyRecordRed();
  const { recordList } = await openWindow<any>("ArmyRecordView");
  ArenaService.ins.getArmyRecordRed();
  // The third value comes from opening the window. The fourth is false because the window has
  // stored the time of reading.
  expect(heard).toEqual([false, true, false, false]);
  const rows = [0, 1, 2, 3].map((index) => recordList.cellAt(index));
  // Sorted by time: 5, 10, 20 and 600 seconds ago. The tags in the name must appear as typed and
  // not change the text's style.
  expect(rows.map((row) => [row.statusTxt, row.scoreTxt, row.nameTxt].map(shown))).toEqual([
    ["防守失败", "积分 -35", "[b]名字[/b]"],
    ["挑战成功", "积分 +12", "[b]名字[/b]"],
    ["挑战失败", "积分 不变", "[b]名字[/b]"],
    ["防守失败", "积分 -35", "[b]名字[/b]"],
  ]);
  EventMgr.removeEvents(heard);
});

test("Gold bars replace a missing ticket, after a confirmation that the player can turn off", async () => {
  standing(9);
  const view = await openWindow<ArmyFightView>("ArmyFightView");
  // Looks the cell up anew at each use, since the list may have been drawn again.
  const opponent = () => view.challenge.enemyList.cellAt(0) as any;
  // The reply has the places 7, 2 and 5, and the page sorts them.
  expect(view.challenge.enemyList.data.map(({ rank }: { rank: number }) => rank)).toEqual([2, 5, 7]);
  expect([opponent().fightBtn.cost.text, opponent().pages.cost]).toEqual(["20", "paid"]);
  await tap(opponent().fightBtn);
  const tips = FairyGUI.getOpenUI("ArmyTipsView")[0] as unknown as ArmyTipsView;
  await tap(tips.okBtn);
  // Without bars, the button for paying neither starts a fight nor closes the window.
  expect([fight.mock.calls, FairyGUI.getOpenUI("ArmyTipsView").length]).toEqual([[], 1]);
  // This choice must hold although the window is then cancelled.
  await tap(tips.dontAskBtn);
  await tap(tips.cancelBtn);
  await tap(opponent().fightBtn);
  // The next tap opens no question and goes straight to the check of the bars, which fails with a
  // message.
  expect([fight.mock.calls.length, told.mock.lastCall]).toEqual([0, ["金条不足"]]);
  // Exactly the price of a ticket, which must be enough.
  purse[DIADOM] = 20;
  await tap(opponent().fightBtn);
  purse[ticket] = 1;
  // The mocked bag sends no event about the new ticket, so the refresh makes the rows show the new
  // price.
  view.challenge.refresh();
  expect(opponent().fightBtn.cost.text).toBe("1");
  // The only fight is the one paid with 20 bars, against the opponent with the id 102.
  expect(fight.mock.calls).toEqual([[2, 0, 102, 0]]);
});

test("Arena fights can be skipped after ten challenges in a round", async () => {
  // One challenge fewer than needed, so the tap must leave the button off and show the message.
  standing(9);
  const { challenge } = await openWindow<ArmyFightView>("ArmyFightView");
  await tap(challenge.skipBtn);
  expect([challenge.skipBtn.selected, ArenaService.ins.Jump, told.mock.lastCall]).toEqual([
    false,
    0,
    ["本轮累计挑战10次后开启"],
  ]);
  // No refresh is needed, because the page reads the number of challenges at each tap.
  standing(10);
  await tap(challenge.skipBtn);
  expect([challenge.skipBtn.selected, ArenaService.ins.Jump]).toEqual([true, 1]);
  await tap(challenge.skipBtn);
  expect([challenge.skipBtn.selected, ArenaService.ins.Jump]).toEqual([false, 0]);
});
