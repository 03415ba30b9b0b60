/*
 * Tests the window of the blood dungeon, its list of chapters and the choice of wishes on real
 * layouts, with the network replaced by spies. Requests end up in sent and messages in toasts, and
 * no reply comes unless a test plays it by hand. Player data must be set with stand before a
 * window opens, because the pages read it from MyData while they draw.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import "#home/bars/ResourceBarLayer.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import "#services/money/MoneyService.ts";
import { EventMgr, ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { setDebug } from "#shell/util/log.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime } from "#tests/useLayouts.ts";
import "#shop/goods/DailyShopItem.ts";
import type { ChapterFind } from "./ChapterFind.ts";
import "./ChapterFind.ts";
import { HeavenService } from "./HeavenService.ts";
import type { Heavenstage } from "./Heavenstage.ts";
import "./Heavenstage.ts";
import type { SelectAddRateEquipView } from "./SelectAddRateEquipView.ts";
import "./SelectAddRateEquipView.ts";

let toasts: string[];
let sent: [id: number, values: object][];

beforeAll(async () => {
  await useGame("HeavenZone", "Shop");
});
beforeEach(() => {
  // Fresh arrays keep one test's requests and messages out of the next.
  [toasts, sent] = [[], []];
  setDebug(false);
  vi.spyOn(TipsViewSystem, "show").mockImplementation((text) => void toasts.push(text));
  // The arrow reads the variable sent at the time of the call, so a test may replace the array and
  // still collect later requests.
  const send = (id: unknown, values: object) => void sent.push([Number(id), values]);
  vi.spyOn(MyClient.inst, "rpc").mockImplementation(send as never);
  vi.spyOn(MyClient.inst, "sendMsg").mockImplementation(send as never);
  // Requests count as under way for as long as they are in sent, because nothing ever answers
  // them. This lets the tests see that a repeated tap is held back.
  vi.spyOn(MyClient.inst, "underWay").mockImplementation(
    (id) => sent.filter(([one]) => one === Number(id)).map(([, values]) => values) as never,
  );
  MyData.user = Object.assign(new UserData(), { json: {} });
  MyData.DrawInfo = partly({ godEquipIds: [], godEquipIntegral: 0, godEquipAwards: [] });
});
afterEach(async () => {
  // Windows close while the spies are still in place, so a request made on closing can't reach the
  // real client.
  await closeWindows();
  vi.restoreAllMocks();
});

/** Makes a player who has won this many stages with two stars each. */
function stand(won: number, { remainTimes = 5, status = 1 } = {}): void {
  // Stage ids run on from 10001 across chapters, so 12 wins cover 10001 to 10012.
  const nodes = Array.from({ length: won }, (_, index) => ({ dupCid: 10_001 + index, stars: [1, 3] }));
  // The map and the record share the same node objects, so a change to a node's stars shows in
  // both.
  MyData.BloodDungeonNodes = Object.fromEntries(nodes.map((node) => [node.dupCid, node]));
  MyData.BloodDungeonData = { status, playerInfo: { remainTimes, maxTimes: 10, nodes, groups: [] } };
}

const open = () => openWindow<Heavenstage>("Heavenstage");
const tap = (button: { emit(type: string): unknown }) => button.emit("touchTap");

test("The map of the blood dungeon can show earlier chapters and return to the next stage", async () => {
  // Ten wins fill chapter 1 and two fall into chapter 2. Stage 3 is therefore next, and the
  // chapter has 2 × 2 = 4 stars.
  stand(12, { remainTimes: 0 });
  const view = await open();
  const shown = () => [view.chapterTxt.text, view.curGroupTxt.text, view.bxTxt.text, view.backBtn.visible];
  const pays = () => [view.scRewardList.data.length > 0, !view.paidTxt.visible];
  expect(shown()).toEqual(["第2章", "第3关", "4/30", false]);
  expect(pays()).toEqual([true, true]);
  tap(view.fightBtn);
  // Stage 5 can't be selected while stage 3 is still to be won.
  tap(view.zoneCom.n5.ui);
  expect(toasts).toEqual(["挑战次数已用完", "上一个关卡还未通关！"]);
  tap(view.zoneCom.n1.ui);
  expect([shown()[1], view.leftTimeTxt.text]).toEqual(["第1关", "已通关卡可无限挑战"]);
  expect(pays()).toEqual([false, false]);

  // Ten won stages with two stars each make 20 of 30.
  EventMgr.dispatch(GameEvent.BloodFindChapter, 1);
  expect(shown()).toEqual(["第1章", "第1关", "20/30", true]);
  EventMgr.dispatch(GameEvent.BloodFindChapter, 1);
  expect(toasts.at(-1)).toBe("您已经在此章节了");
  tap(view.backBtn);
  expect(shown()).toEqual(["第2章", "第3关", "4/30", false]);
});

test("A lost fight in the blood dungeon also uses up a challenge", async () => {
  stand(1);
  const view = await open();
  tap(view.zoneCom.n1.ui);
  const unlimited = view.leftTimeTxt.text;
  tap(view.zoneCom.n2.ui);
  // The spy only records the call; the handler of the reply is run below.
  HeavenService.ins.sendBloodFight(10_002, vi.fn(), null);
  const params = { battleInfo: { infos: JSON.stringify({ winTeamID: 2 }) }, remainTimes: 4 };
  const reply = new ServerMessageEvent(code.BLOOD_DUNGEON_CHALLENGE_C, 0, params);
  // The third argument of rpc is the handler of the reply. It has to run before the event goes
  // out, since it writes the 4 remaining attempts into the record from which the label is drawn.
  vi.mocked(MyClient.inst.rpc).mock.lastCall![2]!(reply as never);
  EventMgr.dispatchEvent(reply);
  expect([unlimited, view.leftTimeTxt.text]).toEqual(["已通关卡可无限挑战", "今日剩余挑战次数:4"]);
});

test("The window waits for the server's data, and closes with a message if the dungeon is locked", async () => {
  // Missing data is not the same as a locked dungeon: the window stays open without a message
  // until the data arrives with status 2.
  MyData.BloodDungeonData = undefined;
  await open();
  expect([toasts, FairyGUI.isOpenUI("Heavenstage")]).toEqual([[], true]);
  stand(0, { status: 2 });
  EventMgr.dispatch(GameEvent.BloodDungeonDATA);
  await passTime();
  expect([toasts, FairyGUI.isOpenUI("Heavenstage")]).toEqual([["血脉副本还未开启!"], false]);
});

test("Summons cost tickets, or gold bars if they run short, and wishes are sent with their places", async () => {
  stand(0);
  // Nine tickets are enough for the first button, which costs 1. The second falls back to a price
  // of 1800, and tapping it sends nothing.
  BagService.instance.updateItems({ itemInfos: [{ itemID: 20_045, count: 9 }] } as never);
  const view = await open();
  view.selectTab(1);
  await passTime();
  expect([view.qyBtn1.cost.text, view.qyBtn2.cost.text, view.qyBtn2.cost.color]).toEqual([
    "1",
    "1800",
    0xff5a4e,
  ]);
  // Drops whatever opening the window and the tab has sent, so the list below holds just the
  // results of the taps.
  sent = [];
  tap(view.qyBtn2);
  expect(sent).toEqual([]);
  // Two taps yield one request, because the first is still under way.
  tap(view.qyBtn1);
  tap(view.qyBtn1);
  tap(view.equipCom3.ui);
  await passTime();
  const [choice] = FairyGUI.getOpenUI("SelectAddRateEquipView") as unknown as SelectAddRateEquipView[];
  expect(choice!.listEquips.data).toHaveLength(56);
  // The wish belongs to the third place, so the request fills the third of four entries and leaves
  // 0 in the others. It carries 13008 there, not the weapon's own id 1030002.
  EventMgr.dispatch("SelectAddRateBloodEquip", { id: 1_030_002, type: 1 });
  expect([view.equipCom3.labRate.text, sent.map(([, values]) => values)]).toMatchObject([
    "概率+0.50%",
    [
      { drawType: 13, isTen: 0 },
      { drawType: 14, cardId: "0,0,13008,0" },
    ],
  ]);
  // Zeros stand for places without a wish, so the sync has to empty the cell again.
  MyData.DrawInfo.godEquipIds = [0, 0, 0, 0];
  EventMgr.dispatch(code.DRAW_INFO_SYNC_S);
  expect(view.equipCom3.data).toBeUndefined();
});

test("The list of chapters leaves out those without stars", async () => {
  // Ten wins complete chapter 1 and make chapter 2 the current one. Chapter 2 is within the limit
  // passed to the window, but has 0 stars and drops out.
  stand(10);
  FairyGUI.open(["ChapterFind", 2]);
  await passTime();
  const [view] = FairyGUI.getOpenUI("ChapterFind") as unknown as ChapterFind[];
  expect(view!.list.data).toMatchObject([{ jsonData: { id: 1 }, curStar: 20, maxStar: 30 }]);
});
