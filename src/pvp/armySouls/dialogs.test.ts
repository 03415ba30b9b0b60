/*
 * Opens the army soul windows for a made-up player and checks what they show, say and send. Tips,
 * requests and fights go to spies, and the server's clock is set to a fixed noon before each test.
 * A test changes MyData or ArmyData, lets time pass or dispatches an event so that the open window
 * catches up, and then reads its pages and the recorded calls.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { day, midnight } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { code } from "#schema/HP_proto.ts";
import { getCardStarCfgByStar } from "#services/heroes/heroTables.ts";
import { BagService } from "#services/items/BagService.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { standIn } from "#tests/standIn.ts";
import { closeWindows, openWindow, passTime, tap } from "#tests/useLayouts.ts";
import { ArmyData } from "./ArmyData.ts";
import type { ArmySoulChangeView } from "./ArmySoulChangeView.ts";
import type { ArmySoulDailyGiftView } from "./ArmySoulDailyGiftView.ts";
import type { ArmySoulStateView } from "./ArmySoulStateView.ts";
import "#home/bars/ResourceBarLayer.ts";
import "./ArmyServices.ts";
import "./ArmySoulChangeView.ts";
import "./ArmySoulDailyGiftView.ts";
import "./ArmySoulStateView.ts";
import "./ArmySoulView.ts";
import "#heroes/instructors/ArmyView.ts";

/**
 * Noon of a server day, in seconds, so that the times used below, up to 90 seconds earlier, fall
 * on the same day.
 */
const now = midnight(3000 * day) + 12 * 3600;
const told = vi.spyOn(TipsViewSystem, "show");
const request = vi.spyOn(MyClient.inst, "rpc");
/**
 * Keeps the id and the values of each request and drops what follows, such as the reply callback,
 * so that calls can be compared as plain data.
 */
const asked = () => request.mock.calls.map(([id, values]) => [id, values]);

const fight = vi.fn();
// The windows find the fight service by this name, so a tap on the battle button ends in the spy
// and its arguments can be checked.
standIn(
  "FightService",
  class extends BaseService {
    armySoulBattle = fight;
  },
);

beforeAll(() => useGame("ArmySoul", "BuyMoneyView", "Teacher"));
beforeEach(() => {
  vi.clearAllMocks();
  told.mockReturnValue();
  // This is set again for each test because one of them gives the request its own implementation,
  // and clearing the mocks only forgets their calls.
  request.mockReturnValue(0 as never);
  Object.assign(MyData, { loginServerTime: now, loginClientTime: frames.now });
  // Soul 2030 is active at level 1. The player holds no seat and has no cooldown, so each test
  // only sets what differs from this.
  const armySoul = { souls: { 2030: 1 }, soulsReward: {}, soul: 0, dtLastPk: 0, dailyAwardMap: {} };
  MyData.user = Object.assign(new UserData(), { id: 7, nickname: "夜航星", level: 60, json: { armySoul } });
  ArmyData.parseArmyPlayerData();
});
afterEach(closeWindows);

/**
 * A seat record with one hero in the middle of three slots. The star has to be a row's id, looked
 * up here for 5 stars, because starOf translates it back through the star table.
 */
const holder = (nPlayerID: number, since: number) => ({
  nSoulID: 2030,
  nPlayerID,
  strNickname: "铁锤",
  nCreateTime: since,
  nBattleEffect: 500,
  jsonRole: [{}, { heroID: 10_303, level: 80, star: getCardStarCfgByStar(10_303, 5)!.id }, {}],
});

test("A challenge needs the active soul and a cooldown, and meets the guardians or the holder's lineup", async () => {
  const armySoul = MyData.user.json.armySoul!;
  const view = await openWindow<ArmySoulStateView>("ArmySoulStateView", 2030);
  // The last change was 30 seconds ago and the tip announces 30 more, so the whole cooldown is 60
  // seconds.
  armySoul.dtLastPk = MyData.serverTime - 30;
  await tap(view.battleBtn);
  // The cooldown is removed together with the soul, so that the second tap can only be refused for
  // the missing soul.
  Object.assign(armySoul, { dtLastPk: 0, souls: {} });
  await tap(view.battleBtn);
  expect(told.mock.calls.map(([text]) => text)).toEqual(["冷却cd中，30秒后可以再次挑战", "请先激活对应王位"]);
  armySoul.souls = { 2030: 1 };
  await tap(view.battleBtn);
  ArmyData.parseArmyPlayerData([holder(9, now - 60)]);
  const held = await openWindow<ArmySoulStateView>("ArmySoulStateView", 2030);
  const card = { defId: 10_303, level: 80, star: 5 };
  expect(held.heroList.data).toEqual([card]);
  await tap(held.battleBtn);
  // The two refused taps are not among the calls. The free seat is fought with player 0 and a
  // plain number as the monster, the held one with the holder's id and an enemy side whose only
  // card is in slot 1.
  expect(fight.mock.calls).toMatchObject([
    [{ id: 2030, playerId: 0, monster: 50_052, isRole: false }],
    [{ id: 2030, playerId: 9, monster: { enemyMap: { 1: { card } }, enemyPower: 500 }, isRole: true }],
  ]);
});

test("A new holder cannot be challenged for a minute, and nobody can challenge himself", async () => {
  const view = await openWindow<ArmySoulStateView>("ArmySoulStateView", 2030);
  const states = [];
  for (const [player, since] of [
    [9, now - 20],
    [9, now - 60],
    [7, now - 20],
  ] as const) {
    ArmyData.parseArmyPlayerData([holder(player, since)]);
    // The window stays open through all three cases, so it has to take up each new record by
    // itself before its page is read.
    await passTime();
    states.push([view.pages.state, view.timeTxt.text]);
  }
  // A record that is 20 seconds old leaves 40 of the 60 protected seconds. The pattern accepts 30
  // to 49, so the seconds that pass during the test do not matter.
  const counting = expect.stringMatching(/^守护： 00:[34]\d$/);
  expect(states).toEqual([
    ["protected", counting],
    ["open", ""],
    ["own", counting],
  ]);
});

test("A player who loses his seat while looking at it can challenge for it again", async () => {
  const armySoul = MyData.user.json.armySoul!;
  armySoul.soul = 2030;
  // Each reply sends a copy of this array as it is at that moment, so replacing its element later
  // changes what the next query returns.
  const holders = [holder(7, now - 90)];
  request.mockImplementation((id, _values, reply: any) => {
    if (id === NetConst.GW_CLIENT_QUERY_SOUL_PK_INFO) reply({ params: { m_vecSoulPkInfo: [...holders] } });
    return 0 as never;
  });
  await openWindow("ArmyView");
  const { pages } = await openWindow<ArmySoulStateView>("ArmySoulStateView", 2030);
  expect(pages.state).toBe("own");
  holders[0] = holder(9, now - 90);
  armySoul.soul = 0;
  // The new holder exists only in the mocked reply, so the page can change only if this event
  // leads to another query. His record is 90 seconds old, past the protected minute, which makes
  // the page `open` and not `protected`.
  EventMgr.dispatch(GameEvent.ARMY_SOUL_OCCUPY_UP);
  await passTime();
  expect(pages.state).toBe("open");
});

test("All copies of the selected card are exchanged at once, and nothing without a selection", async () => {
  const bag = [5230, 5601, 5000].map((itemID) => ({ itemID }));
  vi.spyOn(BagService.instance, "getItems").mockReturnValue(bag as never);
  vi.spyOn(BagService.instance, "getItemCount").mockReturnValue(30);
  const view = await openWindow<ArmySoulChangeView>("ArmySoulChangeView");
  const [first, second] = [0, 1].map((index) => view.bagList.cellAt(index));
  // The second tap on the same cell takes the selection back, so the button finds nothing to
  // exchange and only shows a tip.
  for (const cell of [first, first]) await tap(cell);
  await tap(view.changeBtn);
  expect(told.mock.calls).toEqual([["请先勾选要置换的卡片"]]);
  for (const cell of [first, second]) await tap(cell);
  expect([view.card.data?.itemID, view.result.data]).toMatchObject([5230, { itemID: 5011, count: 30 }]);
  await tap(view.changeBtn);
  // The bag reports 30 copies, and a single request carries all of them. The refused tap before
  // has sent nothing.
  expect(asked()).toEqual([[NetConst.GW_CLIENT_ARMYSOUL_ITEM_EXCHANGE, { mainItem: 5230, count: 30 }]]);
});

test("Each supply opens at its hour, can be claimed once, and is requested again on a new day", async () => {
  const armySoul = MyData.user.json.armySoul!;
  const view = await openWindow<ArmySoulDailyGiftView>("ArmySoulDailyGiftView");
  // Moves the server's clock to an hour of the day and returns the states of the three cells.
  // Fractions are allowed: 7.99 is 28,764 seconds after midnight, which still counts as hour 7, so
  // the supply of 8 o'clock stays closed.
  const looks = async (hour: number) => {
    MyData.loginServerTime = midnight(now) + Math.round(3600 * hour);
    EventMgr.dispatch(GameEvent.ARMY_SOUL_DAILY_GIFT_UPDATE);
    await passTime();
    return [0, 1, 2].map((index) => view.giftList.cellAt(index)!.pages.state).join();
  };
  expect([await looks(7.99), await looks(8), await looks(12), await looks(23.1)]).toEqual([
    "later,later,later",
    "now,later,later",
    "passed,now,later",
    "passed,passed,passed",
  ]);
  // A stored 2 marks supply 1 as taken. That comes before the hours, so the cell shows `drawn` at
  // 12 and not `passed`.
  armySoul.dailyAwardMap = { 1: 2 };
  expect(await looks(12)).toBe("drawn,now,later");
  // Of the three taps only the one on the open supply may send a request. The drawn one and the
  // later one are ignored.
  for (const index of [0, 1, 2]) await tap(view.giftList.cellAt(index));
  expect(asked()).toEqual([[code.WORLD_BOSS_SUPPLY_DRAW_C, { supplyId: 2 }]]);
  // No time passes before the check, so the supplies have to be requested during the dispatch
  // itself.
  EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  expect(asked().at(-1)![0]).toBe(code.WORLD_BOSS_SUPPLY_C);
});
