/*
 * These tests drive the stores and windows of both kinds of packets from loading to opening, with
 * the server replaced by a table of answers. A test fills that table or writes straight into the
 * stores, then taps slots, lets time pass and checks texts, notices and counted requests. The
 * stores are shared objects that outlive a test, so each test sets the data it relies on. Ages of
 * packets are in seconds, while passTime takes milliseconds.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { PacketTarget } from "#declarations/redPackets.ts";
import { pretend } from "#engine/device.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { PageWindow } from "#shell/windows/PageWindow.ts";
import { closeWindows, openWindow, passTime } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import "./bullionWindows.ts";
import "./cashWindows.ts";
import type { Packet } from "./PacketStore.ts";
import type { PacketsView } from "./PacketsView.ts";
import { RedOPData } from "./RedOPData.ts";
import "./RedOverseaPackageView.ts";
import "./RedPackageView.ts";
import { RedPData } from "./RedPData.ts";
import "./ROPOpenView.ts";
import type { ShownTarget } from "./rows.ts";
import "./RPOpenView.ts";

/**
 * The server time, in seconds, at which each test starts. The ages of packets are counted back
 * from it.
 */
const now = 1_000_000;
const notice = vi.spyOn(TipsViewSystem, "show").mockReturnValue();
const request = vi.spyOn(MyClient.inst, "rpc");
/** The server's answers, by message. */
const answers = new Map<unknown, object>();
/**
 * Counts the calls since the request spy was last reset or cleared, so a test that clears it
 * starts again from zero.
 */
const sent = (id: NetConst) => request.mock.calls.filter(([one]) => one === id).length;

// Resource loading is answered with undefined before useGame sets up the two packages, so no
// window waits for a real file.
beforeAll(async () => {
  vi.spyOn(ResMgr, "getResAsync").mockResolvedValue(undefined);
  await useGame("RedPackage", "RedOverseaPackage");
});

// Ties the current frame time to the fixed server time. Frames that passed in earlier tests
// therefore don't make the packets of the next one older.
beforeEach(() => {
  Object.assign(MyData, { loginServerTime: now, loginClientTime: frames.now, curServerTime: 0 });
  MyData.user = Object.assign(new UserData(), { level: 20, rmb: 500, battlePower: 1, json: {}, jsonExt: {} });
  notice.mockClear();
  answers.clear();
  request.mockReset().mockImplementation(((
    id: never,
    _values: never,
    callback: any,
    _error: any,
    owner: any,
  ) => {
    // The reply runs inside the rpc call itself, so its effects can be checked right after a tap.
    // A message without an entry gets no callback at all and looks like a request that is still
    // running.
    const params = answers.get(id);
    if (params) callback?.call(owner, { params });
  }) as never);
});
afterEach(() => closeWindows());

/** A packet for the first task. It is ripe after five minutes. */
const packet = (id: number, age = 0, more: Partial<Packet> = {}): Packet =>
  ({ id, type: 2, number: 1, createTime: age < 0 ? 0 : now - age, createPlayerName: "甲", ...more }) as never;
const ids = (packets: readonly Packet[]) => packets.map(({ id }) => Number(id));

// A creation time of 0 in the reply means that there is no new packet, so packet 2 just
// disappears. Packet 9 takes the place of packet 3. Packet 8 is dropped, because the list has no
// packet 7 to replace.
test("An opened red packet is replaced by a new one in its place, or removed", () => {
  RedPData.robList = [packet(1), packet(2), packet(3)];
  RedPData.upMainList(packet(2, -1), false, 0, 2 as never);
  RedPData.upMainList(packet(9), true, 0, 3 as never);
  RedPData.upMainList(packet(8), true, 0, 7 as never);
  expect(ids(RedPData.robList)).toEqual([1, 9]);

  // If the player has nine packets, the last one takes the free place. If there are eight, the new one does.
  const nine = Array.from({ length: 9 }, (_, index) => packet(index + 1));
  // With nine packets, opening number 3 moves number 9 into its place and leaves packet 20 out, so
  // eight remain. The second call then finds eight and puts packet 20 where number 9 stood.
  RedOPData.own = nine;
  RedOPData.upMyRedList(packet(20), 3 as never);
  expect(ids(RedOPData.own)).toEqual([1, 2, 9, 4, 5, 6, 7, 8]);
  RedOPData.upMyRedList(packet(20), 9 as never);
  expect(ids(RedOPData.own)).toEqual([1, 2, 20, 4, 5, 6, 7, 8]);
});

test("A money tier can be claimed as often as it allows, if all its conditions are met", () => {
  Object.assign(MyData.user.json, {
    redBagData: { gotRedBag: 2000, exchangeList: {} },
    bullionData: { gotBullion: 500, exchangeList: { 1: 1, 2: 2 } },
  });
  expect([RedPData.checkMoneyGet(), RedPData.checkMoneyGet(2)]).toEqual([true, false]);
  MyData.user.jsonExt.weekActive = 30;
  // Tier 1 is now used up, yet the call without a tier still returns true, so another tier must
  // have become claimable. Tier 9 shows that an unknown number gives false instead of failing.
  RedPData.state.exchangeList[1] = 1;
  expect([RedPData.checkMoneyGet(), RedPData.checkMoneyGet(1), RedPData.checkMoneyGet(9)]).toEqual([
    true,
    false,
    false,
  ]);
  expect([1, 2, 5, 9].map((tier) => RedOPData.hasGetMoney(tier))).toEqual([false, true, true, false]);
  expect([1, 2, 4].map((tier) => RedOPData.checkMoneyCondition(tier))).toEqual([true, true, false]);
});

test("The player's own packet lights its red dot once, shortly before it is ripe", async () => {
  const isLit = () => RedMgr.getTips("V_RED_GET");
  // At an age of 290 seconds the packet has 10 left. After 3 seconds 7 are left and the dot is
  // dark; after 6.5 seconds 3.5 are left and it is lit. At 12 seconds the packet has been ripe for
  // 2, and the dot is dark again and stays so.
  RedPData.upMyRed([packet(1, 290)]);
  await passTime(3000);
  expect(isLit()).toBe(false);
  await passTime(3500);
  expect(isLit()).toBe(true);
  await passTime(5500);
  expect(isLit()).toBe(false);
  await passTime(5000);
  expect(isLit()).toBe(false);
  RedPData.own = [];
  RedPData.checkRed();
});

const open = (name: string) => openWindow<PacketsView & { slots: any[] }>(name);
const tap = (window: { slots: any[] }, index: number) => window.slots[index].ui.emit("touchTap");

test("Others can open a packet five seconds after its owner, and its place is empty afterwards", async () => {
  // Other players wait 300 + 5 seconds, so packet 1 starts with 305 - 298 = 7 left, and packets 2
  // and 3 are ripe. Packet 4 has a task of two hours, which gives 02:00:05 with the same five
  // seconds added.
  const list = [packet(1, 298), packet(2, 400), packet(3, 400), packet(4, 0, { number: 6 })];
  answers.set(NetConst.GW_CLIENT_RED_BAG_CLEAN, { m_vecRedBag: list });
  const window = await open("RedPackageView");
  const time = () => window.slots[0].timeTxt.text;
  expect([time(), window.slots[1].timeTxt.text]).toEqual([lang(2609, 7), lang(2607)]);
  expect(window.slots[3].timeTxt.text).toBe("02:00:05");
  // This packet has 305 - 244 = 61 seconds left. From a minute up the slot shows a clock; two
  // seconds later 59 are left and it shows a text with the seconds.
  window.slots[4].data = { ...packet(5, 244), isMine: false };
  expect(window.slots[4].timeTxt.text).toBe("01:00");
  await passTime(1000);
  expect(time()).toBe(lang(2609, "06"));
  await passTime(1000);
  expect(window.slots[4].timeTxt.text).toBe(lang(2609, 59));
  await passTime(6000);
  expect(time()).toBe(lang(2607));

  // A second tap on the same packet sends no request while the first one is running.
  tap(window, 2);
  await passTime(600);
  tap(window, 2);
  expect(sent(NetConst.GW_CLIENT_RED_BAG_GET)).toBe(1);
  await passTime(600);
  window.onPageSelected();
  // Forgets the counted calls but keeps the fake server, which mockReset would remove.
  request.mockClear();

  // With a creation time of 0, this reply brings no successor, so slot 1 must be hidden once the
  // packet is opened.
  const next = packet(2, -1);
  answers.set(NetConst.GW_CLIENT_RED_BAG_GET, { m_nCount: 300, m_nIsForce: 0, m_structNewRedBag: next });
  tap(window, 1);
  tap(window, 0);
  expect([sent(NetConst.GW_CLIENT_RED_BAG_GET), notice.mock.lastCall?.[0]]).toEqual([1, lang(2605)]);
  expect([RedPData.gathered, RedPData.getRedCount(), window.moneyBtn.title]).toEqual([300, 9, "0.3元"]);
  await passTime(3500);
  expect([window.slots[1].ui.visible, FairyGUI.isOpenUI("RPOpenView")]).toEqual([false, true]);

  // The new packet after another one takes the same place.
  Object.assign(next, packet(9, 400));
  tap(window, 2);
  await passTime(2500);
  expect(ids(window.slots.slice(0, 3).map(({ data }) => data ?? packet(0)))).toEqual([1, 0, 9]);
});

test("A tap on gold bars that cannot be taken yet sends no request", async () => {
  const state = { todayGotCount: 10, flushCount: 0, exchangeList: {}, gotBullion: 0 };
  // The first packet is long ripe at 400 seconds, so its age is not what stops the first tap. The
  // player's own packet is only 30 seconds old and gives a different notice.
  MyData.user.json.bullionData = { ...state, robList: [packet(1, 400)], myBullionList: [packet(2, 30)] };
  const window = await open("RedOverseaPackageView");
  tap(window, 0);
  expect(notice.mock.lastCall?.[0]).toBe(lang(20302));
  window.selectTab(1);
  await passTime(600);
  tap(window, 0);
  expect(notice.mock.lastCall?.[0]).toBe(lang(20303));
  expect(sent(NetConst.GW_CLIENT_BULLION_GET)).toBe(0);

  // The first packet arrives while the player's page is open and empty.
  MyData.user.json.bullionData.myBullionList = [];
  window.onPageSelected();
  expect(window.slots[0].ui.visible).toBe(false);
  RedOPData.upMyRed([packet(3, 30)]);
  expect(window.slots[0].ui.visible).toBe(true);
  // The button of a condition row sends this event too. It must bring the window back to its first
  // page.
  EventMgr.dispatch(GameEvent.RED_PACKAGE_MONEY_GO);
  expect(window.pageIndex).toBe(0);
});

test("Apple's phones show no goals that cost money", async () => {
  pretend({ system: "iOS" });
  const { targetList } = await openWindow<{ targetList: { data: ShownTarget[] } }>("RPTargetView");
  const kinds = targetList.data.filter(({ title }) => title).map(({ kind }) => kind);
  expect(kinds).toEqual([PacketTarget.level, PacketTarget.power]);
  const tabbed = await openWindow<PageWindow & { targetList: typeof targetList }>("ROPTargetView");
  // A tab's index is its kind minus one. The first tab is hidden here, so the window has to start
  // on the level tab instead of index 0.
  expect([tabbed.getTabObj(0)!.visible, tabbed.pageIndex]).toEqual([false, PacketTarget.level - 1]);
  expect(tabbed.targetList.data.every(({ task }) => task!.type === PacketTarget.level)).toBe(true);
  // The pretended system outlasts the test, and closing the windows doesn't change it back.
  pretend({ system: "Android" });
});
