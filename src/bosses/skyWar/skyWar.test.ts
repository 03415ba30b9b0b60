/*
 * Tests the windows of the sky war together, with the network and the fights replaced. Answers
 * come from the mocked rpc, and events of the server are played in through hear, so a test sends a
 * course of messages, lets time pass and checks the screen or the recorded calls. Each test starts
 * with a new user and fresh mocks and ends with all windows closed. The imports without names
 * matter too: gifts.ts and ranks.ts register their windows when they load.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { COPY_EVENT, COPY_FSM } from "#declarations/sharedWorlds.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { standIn } from "#tests/standIn.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime, tap } from "#tests/useLayouts.ts";
import { BarrageService } from "#social/comments/BarrageService.ts";
import { MovieQueueManager } from "#social/comments/MovieQueueManager.ts";
import "./gifts.ts";
import "./ranks.ts";
import type { SkyWarHookView } from "./SkyWarHookView.ts";
import "./SkyWarHookView.ts";
import "./SkyWarView.ts";
import { SkyWarWorldView } from "./SkyWarWorldView.ts";
import { Gift } from "./SlidePopupBar.ts";

const { EVENT_AOI_ADD, EVENT_AOI_PLAYERINFO, EVENT_COPY_INFO, EVENT_GIFT } = COPY_EVENT;
const { PRE_BATTLE, BATTLE } = COPY_FSM;
const me = 7;

const request = vi.spyOn(MyClient.inst, "rpc");
/**
 * Records the arguments of skyWar, so a test can see whether a fight began and for which boss.
 */
const fight = vi.fn();
standIn(
  "FightService",
  class extends BaseService {
    skyWar = fight;
    isInFight = () => false;
    loadFightPos = () => ({ 0: { card: { id: "a" } } });
    loadFightPosIds = () => ["a"];
  },
);

/**
 * Plays the part of the server: the kind of event and its info are wrapped in an outer event, as
 * the listeners for CL_AOI expect.
 */
const hear = (event: COPY_EVENT, info: object) =>
  EventMgr.dispatch(NetConst.CL_AOI, { event: { event, info } });
const world = () => openWindow<SkyWarWorldView>("SkyWarWorldView");

// Vitest runs a function returned from beforeAll as a cleanup, so the result of useGame is dropped
// here.
beforeAll(() => useGame("SkyWar", "BossStatus", "FightView", "Home").then(() => {}));
beforeEach(() => {
  fight.mockReset();
  // Answers each request at once with success and empty lists. The reset before it drops the
  // answers that a single test has set for itself. A request may come without a callback, hence
  // the check for null.
  request.mockReset().mockImplementation((_id, _values, reply) => {
    (reply as ((answer: object) => void) | null)?.({ retCode: 0, params: { jsonData: [], barrages: [] } });
    return 0 as never;
  });
  // Settings are stored as strings. Automatic fights start switched on, while the offline ones
  // have no entry; the test of the switches relies on both.
  const clientSetting = { [ClientSettingType.SKY_WAR_AUTO]: "1" };
  MyData.user = Object.assign(new UserData(), { id: me, json: { clientSetting } });
});
afterEach(closeWindows);

test("With automatic fights on, the player fights as soon as he has rested, and comments are shown", async () => {
  const { pages } = await world();
  expect(BarrageService.instance.getBarrageState(FightTypeEnum.SKY_WAR)).toBe(true);
  hear(EVENT_COPY_INFO, { fsm: BATTLE, index: 3, hp: 9 });
  // The next attack lies 2 ahead of the server time, so the first check finds no fight, and the
  // one after 3000 ms finds a fight for index 3.
  hear(EVENT_AOI_PLAYERINFO, { nextAttackTime: MyData.serverTime + 2, clearCount: 0 });
  expect([pages.cCountdown, fight.mock.calls]).toEqual(["resting", []]);
  await passTime(3000);
  expect([pages.cCountdown, fight.mock.calls]).toEqual(["ready", [[3, true]]]);
});

test("The switches for automatic fights show the saved settings, and a tap changes them", async () => {
  MyData.user.vip = 6;
  const { itemAuto, itemOffline } = await openWindow<SkyWarHookView>("SkyWarHookView");
  const isOn = () => [itemAuto.selected, itemOffline.selected];
  expect(isOn()).toEqual([true, false]);
  // Each tap turns one switch over, so [true, false] becomes [false, true].
  for (const control of [itemAuto, itemOffline]) await tap(control);
  expect(isOn()).toEqual([false, true]);
  await closeWindows();
  const { SKY_WAR_AUTO, SKY_WAR_OFFINE } = ClientSettingType;
  expect([SKY_WAR_AUTO, SKY_WAR_OFFINE].map((key) => MyData.getSetting(key))).toEqual(["0", "1"]);
});

test("The delayed defeat of the last boss does not knock down the next one", async () => {
  const view = await world();
  hear(EVENT_AOI_ADD, [{ m_nPlayerID: me, m_strNickname: "我", m_nServerID: 1 }]);
  hear(EVENT_COPY_INFO, { fsm: BATTLE, index: 1, hp: 9 });
  // An hp of 0 with the same index is the defeat of boss 1, which the scene shows only after a
  // delay.
  hear(EVENT_COPY_INFO, { fsm: PRE_BATTLE, index: 1, hp: 0, fsmLeftTime: 30 });
  // Set while the delay still runs, so that a late fall would be recorded.
  const fell = vi.spyOn(view["scene"]! as unknown as { fell(): void }, "fell");
  await passTime(1000);
  // Boss 2 arrives 1000 ms after the defeat. The 6000 ms that follow give the delayed fall of boss
  // 1 time to happen if it was not called off.
  hear(EVENT_COPY_INFO, { fsm: BATTLE, index: 2, hp: 9 });
  await passTime(6000);
  expect(fell).not.toHaveBeenCalled();
});

test("After sending a gift, its dialogs close and its animation plays in the middle of the screen", async () => {
  const view = await world();
  const friend = { m_nPlayerID: 8, m_strNickname: "友", m_nServerID: 1, m_nAppearance: 0, m_nBattlePower: 1 };
  hear(EVENT_AOI_ADD, [{ ...friend, m_nPlayerID: me }, friend]);
  // Has to cover the price of the cup; otherwise offer stops with a notice and the confirmation
  // does not open.
  MyData.user.diamond = new Uint64(5000);
  await openWindow("SkyWarPlayerInfoView", { playerInfo: friend, copyPlayerInfo: {} });
  const showMovie = vi.spyOn(MovieQueueManager.prototype, "addChild");
  FairyGUI.click(FairyGUI.control("SkyWarPlayerInfoView", "btnCup")!);
  await passTime(1000);
  FairyGUI.click(FairyGUI.control("SkyWarGiftView", "btnConfirm")!);
  await passTime(1000);
  // The event names both players by their ids alone, so both were added to the world at the start.
  hear(EVENT_GIFT, { from: me, to: friend.m_nPlayerID, gift: Gift.cup });
  // Only the world is left, so the confirmation has closed its own dialog and that of the player.
  expect(FairyGUI.getOpenUIList()).toEqual([view]);
  expect(showMovie.mock.calls[0]![0]).toMatchObject({ x: 320, y: 568 });
});

test("The sky war screen closes if the server does not let the player in", async () => {
  request.mockImplementation((id, _values, _reply, refused) => {
    // Calls the callback for a refusal only when the player enters. Other requests get no answer
    // in this test.
    if (id === NetConst.GW_CLIENT_ENTER_COPY) (refused as unknown as () => void)();
    return 0 as never;
  });
  await world();
  expect(FairyGUI.isOpenUI("SkyWarWorldView")).toBe(false);
});

test("During the sky war, a tap on any island opens its world", async () => {
  request.mockImplementation((_id, _values, reply) => {
    // Each answer reports a running battle with the boss of index 3.
    const jsonData = { fsm: BATTLE, index: 3 };
    (reply as unknown as (answer: object) => void)?.({ retCode: 0, params: { jsonData } });
    return 0 as never;
  });
  await openWindow("SkyWarView");
  const islands = Array.from({ length: 8 }, (_, index) =>
    FairyGUI.control("SkyWarView", `map/map${index + 1}/eff2`),
  );
  // All eight islands have to be reachable, although only one is tapped below.
  expect(islands.map(FairyGUI.reach)).not.toContain(undefined);
  // From here on, open only records its arguments, so the world itself does not open.
  const open = vi.spyOn(FairyGUI, "open").mockReturnValue(undefined as never);
  // Index 4 is map5, yet the world opens for boss 3: the index from the server decides, not the
  // island.
  await tap(islands[4]);
  expect(open.mock.calls).toEqual([[["SkyWarWorldView", { bossID: 3 }]]]);
  open.mockRestore();
});
