/*
 * Tests the expedition window together with its map and boxes, from taps on the map to requests,
 * fights and hints. The hooks replace the server call, the hints and the start of a fight with
 * recorders that fill sent, toasts and fights. A test sets the progress through open, taps a child
 * by name, and decides with answer when the server replies.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { FightService } from "#battle/fights/FightService.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Button } from "#kit/Button.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import { ExpeditionBoxes } from "./ExpeditionBoxes.ts";
import type { ExpeditionMainView } from "./ExpeditionMainView.ts";
import "./ExpeditionMainView.ts";
import type { Expedition } from "./records.ts";

let toasts: string[];
let sent: { id: number; onReply(event: object): void }[];
let fights: unknown[][];

beforeAll(() => useGame("ExpeditionView"));
beforeEach(() => {
  [toasts, sent, fights] = [[], [], []];
  vi.spyOn(TipsViewSystem, "show").mockImplementation((text) => void toasts.push(text));
  // Keeps the reply handler instead of calling it, so a test can check what happens before the
  // answer and change the player's data in between.
  vi.spyOn(MyClient.inst, "rpc").mockImplementation(((id: number, _values: object, onReply: any) =>
    sent.push({ id: Number(id), onReply })) as never);
  vi.spyOn(FightService.instance, "expeditionFightReady").mockImplementation((...args) => {
    fights.push(args);
  });
});
afterEach(async () => {
  // The windows must close while the replacements are still in place, so that nothing done on
  // closing reaches the real services.
  await closeWindows();
  vi.restoreAllMocks();
});

async function open(battleIndex: number, more: Partial<Expedition> = {}): Promise<ExpeditionMainView> {
  // The difficulty equals the one the window is opened with, so no request is sent on opening and
  // sent[0] is the first one caused by a tap.
  const remoteBattle = { difficulty: 2, battleIndex, enemyArr: [], passRewardMap: {}, battleCardMap: {} };
  MyData.user = Object.assign(new UserData(), { json: { remoteBattle: { ...remoteBattle, ...more } } });
  FairyGUI.open(["ExpeditionMainView", 2]);
  // Long enough for the map to wait 200 ms and slide for 600 ms, after which the buttons accept
  // touches again.
  await passTime(2000);
  return FairyGUI.getOpenUI("ExpeditionMainView")[0] as ExpeditionMainView;
}
const tap = ({ map }: ExpeditionMainView, name: string) => map.ui.child(name)!.emit("touchTap");
const answer = () => sent.at(-1)!.onReply({ params: {}, retCode: 0 });

test("Opening the expedition without a difficulty starts it at the first one", async () => {
  MyData.user = Object.assign(new UserData(), { json: {} });
  FairyGUI.open("ExpeditionMainView");
  await passTime();
  expect(sent.map(({ id }) => id)).toEqual([Number(NetConst.GW_CLIENT_REMOTE_BATTLE_CHOOSE_DIFFICULTY)]);
  const view = FairyGUI.getOpenUI("ExpeditionMainView")[0] as ExpeditionMainView;
  // The record must exist before the reply is given, because the window's layOut returns at once
  // without an expedition.
  MyData.user.json.remoteBattle = partly({ difficulty: 1, battleIndex: 0, enemyArr: [], passRewardMap: {} });
  answer();
  expect((view.map.ui.child("pass1") as Button).selected).toBe(true);
});

test("Expedition passes are fought in order, after the scouts have found an opponent", async () => {
  // Two passes are won. The first has an opponent, the second has an entry with nobody in it, and
  // the third has no entry, which covers the three ways a tap can go.
  const view = await open(2, { enemyArr: [{ cardArr: { 0: { heroID: 1 } } }, {}] });
  tap(view, "pass4");
  expect(toasts).toEqual(["请通关上一关卡"]);
  tap(view, "pass3");
  expect([sent[0]!.id, fights]).toEqual([Number(NetConst.GW_CLIENT_REMOTE_FIND_ENEMY), []]);
  answer();
  tap(view, "pass1");
  tap(view, "pass2");
  // The fight for pass3 comes first, as it was waiting for the reply. Its last value is true
  // because it is the next pass, while pass1 is a repeat.
  expect(fights).toEqual([
    [2, 131_018, "古道远征·荒漠", true],
    [0, 131_016, "古道远征·荒漠", false],
  ]);
  expect(toasts.slice(1)).toEqual(["斥候还没有找到对手"]);
});

test("Boxes open after their passes are won, and after the last pass the map scrolls to unopened ones", async () => {
  const view = await open(15, { passRewardMap: { 6: 1, 9: 1, 12: 1 } });
  const pane = view.map.ui.scrollPane!;
  const stateOf = (box: number) =>
    (view.map.ui.child(`box${box}`) as Button).getController("state")!.selectedIndex;
  // The second page, at 640, stays in view because the box of pass 15 has not been taken.
  expect([[1, 2, 3, 4, 5].map(stateOf), pane.posX]).toEqual([[1, 2, 2, 2, 1], 640]);
  ExpeditionBoxes.checkRed();
  expect(RedMgr.getTips("M_ACTIVE_214")).toBe(true);

  tap(view, "box5");
  // Recorded before the reply, since the reply handler redraws the boxes from this map.
  MyData.user.json.remoteBattle!.passRewardMap[15] = 1;
  answer();
  // Closing the gain window starts the slide. The first box is the one left, and it lies on the
  // first page, hence posX 0.
  EventMgr.dispatch(GameEvent.CLOSE_GAIN_VIEW);
  await passTime(1000);
  expect([sent[0]!.id, stateOf(5), pane.posX]).toEqual([
    Number(NetConst.GW_CLIENT_REMOTE_GET_PASS_REWARD),
    2,
    0,
  ]);
});
