/*
 * Checks the boss window, the red dots, the sky war's hour, the battle field and the automatic
 * fights without a server. Requests end in a mocked `rpc`, and the tests play the server by
 * feeding data to the services or by calling the callbacks that a request carried. The clock, the
 * user and the recorded calls are set anew before each test, but the services are shared
 * instances, so what they have stored can outlast a test.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { day, monday } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { COPY_FSM } from "#declarations/sharedWorlds.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime, useStage } from "#tests/useLayouts.ts";
import { BossField } from "./crossBoss/BossField.ts";
import { CrossBossService, Phase } from "./crossBoss/CrossBossService.ts";
import { hoursOf } from "./serverHours.ts";
import { SkyWarHour } from "./skyWar/SkyWarHour.ts";
import { SoldierAssaultService } from "./worldBoss/SoldierAssaultService.ts";
import type { WorldBossView } from "./WorldBossView.ts";
import "./WorldBossView.ts";
import "./crossBoss/CrossBossMainView.ts";
import "./crossBoss/dialogs.ts";

/**
 * Counted from a Monday, so four days later is the Friday that `week_day: 5` stands for in the
 * tests below.
 */
const friday = monday(3000 * day) + 4 * day;
const hour = 3600;
/**
 * The battle starts at 21:00 and ends a tenth of an hour later, which is 360 seconds.
 */
const times = { start_time: friday, battle_time: friday + 21 * hour, end_time: friday + 21.1 * hour };
const request = vi.spyOn(MyClient.inst, "rpc");
const askedFor = (wanted: string) => request.mock.calls.filter(([id]) => id === wanted);
/**
 * Pairs the wanted server time with the current frame time, so the server clock reads that time
 * now. The argument counts from Friday's midnight, and negative values reach back into Thursday.
 */
const showTime = (seconds: number) =>
  Object.assign(MyData, { loginServerTime: friday + seconds, loginClientTime: frames.now });

beforeAll(() => useGame("ActivityWonderfulView", "CrossBoss", "SuperBoss", "Home"));
beforeEach(() => {
  vi.clearAllMocks();
  request.mockReturnValue();
  vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(true);
  showTime(20 * hour);
  MyData.user = Object.assign(new UserData(), { id: 7, nickname: "夜航星", level: 60, json: {} });
});
afterEach(closeWindows);

// The page is passed as the text "1", as a command would do, and `setWinData` turns it into the
// number 1.
test("The battle of all servers hides the window's tabs until it ends, and leaves no red dot", async () => {
  const service = CrossBossService.instance;
  service.updateCopyInfo({ crossboss_info: { ...times, boosId: 51_105, week_day: 5 }, crossbossApply: 1 });
  expect(service.getCrossBossStatus()).toBe(Phase.signUp);
  const view = await openWindow<WorldBossView>("WorldBossView", "1");
  const state = () => [view.frame.tabs.visible, RedMgr.getTips("V_CROSSBOSS_VIEW")];
  expect(state()).toEqual([true, false]);
  // No page covers the tabs.
  const reached = () => [0, 1, 2].map((page) => FairyGUI.reach(view.getTabObj(page)!) !== undefined);
  // The order ends on page 1, because the window follows the battle only while that page is
  // selected.
  for (const page of [0, 2, 1]) {
    view.selectTab(page);
    await passTime();
    expect(reached()).toEqual([true, true, true]);
  }
  showTime(21 * hour);
  EventMgr.dispatch(GameEvent.CROSSBOSS_UPDATE, 1);
  expect([service.getCrossBossStatus(), ...state()]).toEqual([Phase.battle, false, false]);
  // The clock still stands at 21:00, so it is the event and not the time that brings the tabs
  // back.
  EventMgr.dispatch(GameEvent.CROSSBOSS_END);
  expect(state()).toEqual([true, false]);
});

test("The red dot for signing up disappears when the battle begins without the player", () => {
  const dots = [20, 21].map((time) => {
    showTime(time * hour);
    const round = time - 20;
    // There is no `crossbossApply` here, unlike in the test above, where the player has signed up
    // and sees no dot.
    CrossBossService.instance.updateCopyInfo({
      crossboss_info: { ...times, round, boosId: 51_105, week_day: 5 },
    });
    return RedMgr.getTips("V_CROSSBOSS_VIEW");
  });
  expect(dots).toEqual([true, false]);
});

test("The sky war's red dot is on during its hour, until the player has fought or the war is over", () => {
  const war = SkyWarHour.instance;
  const isCalling = (time: number) => {
    showTime(time * hour);
    war.checkRed();
    return RedMgr.getTips("M_ACTIVE_704");
  };
  // The hour includes its start and excludes its end: 20:00 calls, 21:00 doesn't.
  expect([19.9, 20, 20.9, 21].map(isCalling)).toEqual([false, true, true, false]);
  // The first time is 23:30 on Thursday, 20.5 hours before the start. The last is 20:30, half an
  // hour before the end.
  const now = [-0.5, 19.5, 20.5].map((time) => {
    showTime(time * hour);
    return hoursOf[704]!().now;
  });
  expect(now).toEqual(["还有20小时30分开战", "还有30分0秒开战", "交战中，还有30分0秒"]);
  isCalling(20.5);
  // The end noted on Friday silences only that day. On Saturday the dot is back, until the daily
  // count says that the player has fought.
  war.note(COPY_FSM.END);
  expect([20.5, 24 + 20.5].map(isCalling)).toEqual([false, true]);
  MyData.user.json.dailyTask = { skyWars: 1 };
  expect(isCalling(24 + 20.5)).toBe(false);
});

test("The camera follows the player's figure when it is revived, and never leaves the ground", async () => {
  const field = useStage().addChild(new BossField());
  // The brackets reach the private field, which TypeScript refuses with a dot.
  const { camera } = field["world"];
  field.look(true, 1030);
  const inBattle = camera.state.x;
  field.addPlayer({ m_nPlayerID: 7, m_nAppearance: 0, m_nServerID: 1, m_strNickname: "夜航星" });
  field.revive(7);
  await passTime(500);
  // The camp at x = 120 lies far left of the battle, so following the figure moves the camera
  // left.
  expect([field.isReviving, camera.state.x < inBattle, camera.state.y]).toEqual([true, true, 0]);
  await passTime(9000);
  expect([field.isReviving, camera.state.y]).toEqual([false, 0]);
  expect(Math.abs(camera.state.x - inBattle)).toBeLessThan(8);
  field.dispose();
});

test("Pausing an automatic fight and resuming it before its result costs no further ticket", async () => {
  const service = SoldierAssaultService.instance;
  const challenges = () => askedFor(NetConst.GW_CLIENT_SOLDIER_CHALLENGE);
  const result = { status: 1, isKill: 0, harm: 5, lv: 1, jsonDrop: { 1: { 1002: 10 } } };
  service.startAutoFight(0, 2);
  await passTime(2000);
  service.pauseAutoFight();
  service.continueAutoFight();
  await passTime(2000);
  expect(challenges()).toHaveLength(1);
  for (const round of [0, 1]) {
    // The third argument of the request takes the reply. The second round finds a request only
    // because the first reply has started the next fight.
    const [, , answered] = challenges()[round]!;
    (answered as (reply: object) => void)({ params: result });
    await passTime(2000);
  }
  expect([challenges().length, service.autoFightCount, service.autoFighting]).toEqual([2, 0, false]);
  // Two results with 10 pieces each add up to 20.
  expect(service.getDropList(service.getFightInfo(0))).toMatchObject([{ id: 1002, num: 20 }]);
  // If the player has no tickets left, a message says so.
  const noTickets = 14;
  const told = vi.spyOn(TipsViewSystem, "errorAt").mockReturnValue();
  service.startAutoFight(0, 2);
  await passTime(2000);
  // The fourth argument takes the failure. The last request is the one of the new fight, as the
  // two earlier ones are still recorded.
  (challenges().at(-1)![3] as (reply: object) => void)({ retCode: noTickets });
  expect([told.mock.calls, service.autoFighting]).toEqual([[[noTickets]], false]);
});
