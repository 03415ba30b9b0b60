/*
 * Runs the season pass windows against a replaced server and checks scrolling, gift states,
 * purchases and unlocking. `tell` plays the part of the server's push: it writes the pass into
 * MyData and announces it. Requests are answered at once, and `onRequest` lets a test push a new
 * state before the answer. Windows and the player's money are reset before each test, but the pass
 * is not, so each test begins by calling `tell`.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { List } from "#kit/List.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { Uint64 } from "#schema/Uint64.ts";
import type { HPGetPassInfo } from "#schema/WarBreakLv2_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import "./WarBreakMainView.ts";
import "./WarBreakBuyLevelView.ts";
import "./WarBreakLevelUpView.ts";

const request = vi.spyOn(MyClient.inst, "rpc");
const message = vi.spyOn(MyClient.inst, "sendMsg").mockReturnValue(0);
const order = vi.spyOn(net, "genPayOrder");
const told = vi.spyOn(TipsViewSystem, "show");
/** Runs before the server answers. */
let onRequest: (id: number, values: any) => void;

beforeAll(async () => void (await useGame("WarBreakView", "Shop")));
beforeEach(async () => {
  await closeWindows();
  onRequest = () => {};
  request.mockReset().mockImplementation((id, values, reply) => {
    // The push has to come before the reply, because `onLevels` in WarBreakMainView compares the
    // new level as soon as the answer arrives.
    onRequest(Number(id), values);
    (reply as (event: object) => void)?.({ retCode: 0, params: { ShopItems: [] } });
    return 0 as never;
  });
  order.mockReset().mockReturnValue();
  told.mockReset().mockReturnValue(undefined as never);
  MyGame.inst.resourceBarLayer = { showResources() {}, addResource() {}, delResource() {} } as never;
  // `diamond2` holds the gold bars. 400 are too few for the advanced track and for four levels
  // from level 5, but enough for three.
  MyData.user = Object.assign(new UserData(), {
    level: 20,
    json: {},
    diamond: Uint64.Create(0),
    diamond2: Uint64.Create(400),
  });
});

/**
 * Sends the state of a pass. In the first `taken` levels the basic gift was taken, and in the first `goldTaken` ones
 * also the second.
 */
function tell(lv: number, taken: number, more: Partial<HPGetPassInfo> & { goldTaken?: number } = {}): void {
  const { goldTaken = 0, ...pass } = more;
  const info = Array.from({ length: lv }, (_, index) => {
    const isTaken = (count: number) => Number(index < count);
    return { lv: index + 1, basicAward: isTaken(taken), goldAward: isTaken(goldTaken), rmbAward: 0 };
  });
  MyData.hornerData = { lv, exp: 50, isBuyGold: 0, isBuyRmb: 0, nextRefreshTime: 30, info, ...pass };
  // The cells look up a level by its number, while `placeToSee` reads the list in order, so the
  // same entries are stored in both forms.
  MyData.hornerAwardData = Object.fromEntries(info.map((level) => [level.lv, level]));
  EventMgr.dispatch(GameEvent.UPDATEWARBREAKREFRESH);
}

const window = "WarBreakMainView";
const control = <Found = any>(path: string, of = window) => FairyGUI.control(of, path) as Found;
const tap = (path: string, of = window) => FairyGUI.click(control(path, of));
async function open(...target: [string, ...unknown[]]): Promise<void> {
  FairyGUI.open(target as [string]);
  await passTime(900);
}
const statesOf = (row: number) =>
  ["basicItem", "goldItem", "rmbItem1"].map((gift) => control(`rewardList/${row}/${gift}`).pages.state);

// `bind` delays `tell` until the test runs, after the reset. The numbers are the expected list
// index: with two gold gifts taken the first waiting one is at index 2, and near the end the
// waiting index 28 moves on to the last one, 29.
test.for([
  ["nothing waits: the level after the last one", tell.bind(null, 5, 5), 5, false],
  ["an unlocked track has a gift", tell.bind(null, 5, 5, { isBuyGold: 1, goldTaken: 2 }), 2, true],
  ["near the end", tell.bind(null, 30, 28), 29, true],
] as const)("The season pass scrolls to the right level: %s", async ([, tellIt, place, waits]) => {
  tellIt();
  await open(window);
  const [rewards, strip] = [control<List>("rewardList"), control<List>("progressList")];
  const { maxY, posY } = rewards.scrollPane!;
  // A row takes up 108, so index 2 gives 216. The list cannot scroll beyond `maxY`, which limits
  // the places near the end.
  expect(posY).toBe(Math.min(108 * place, maxY));
  expect(strip.scrollPane!.posY).toBe(posY);
  expect([control("getAllBtn").enabled, RedMgr.getTips("V_WAR_BREAK_1")]).toEqual([waits, waits]);
});

test("Season pass gifts are locked, ready or taken, and a ready one is claimed by its level and track", async () => {
  // Two levels are reached, and only the basic gift of the first is taken. The gold track is
  // bought and the money track is not. Level 3 has no entry, so its whole row is locked.
  tell(2, 1, { isBuyGold: 1, nextRefreshTime: 3 });
  await open(window);
  expect([0, 1, 2].map(statesOf)).toEqual([
    ["taken", "ready", "locked"],
    ["ready", "ready", "locked"],
    ["locked", "locked", "locked"],
  ]);
  expect([control("lastTxt").visible, control("descT").visible]).toEqual([true, false]);
  // Row 1 is level 2, which is why the request below carries `getAwardLv` 2.
  tap("rewardList/1/goldItem/lg");
  tap("getAllBtn");
  expect(request.mock.calls.map(([id, values]) => [Number(id), values])).toEqual([
    [code.GET_PASS_AWARD, { isGetAll: 0, getAwardLv: 2, index: 2 }],
    [code.GET_PASS_AWARD, { isGetAll: 1, getAwardLv: 0, index: 0 }],
  ]);
});

test("Season pass levels can be bought up to the last one if the player can pay, and the rise is shown", async () => {
  tell(5, 5);
  await open(window);
  const dialog = "WarBreakBuyLevelView";
  tap("buyBtn");
  await passTime(600);
  // The dialog starts at level 6, so three taps lead to 9. These four levels cost 460, more than
  // the 400 owned, and the later step back to 8 makes the purchase possible.
  for (let step = 0; step < 3; step++) tap("addBtn", dialog);
  expect(control("buyBtn", dialog).cost.text).toBe("460");
  tap("buyBtn", dialog);
  expect(told).toHaveBeenCalledWith("金条不足");
  tap("cutBtn", dialog);
  onRequest = (id, { num }) => id === code.PASS_LV_UP && tell(5 + num, 5);
  tap("buyBtn", dialog);
  await passTime(900);
  const raise = () => control("levels/levelTxt", "WarBreakLevelUpView").text;
  expect(raise()).toBe("8\n5");
  FairyGUI.close("WarBreakLevelUpView");
  // A new season starts.
  tell(1, 0);
  // The main window is still open and lowered `oldLv` to 1 on the refresh, so the rise is shown
  // from 1 to 2 and not from the old season's level.
  await open(dialog);
  onRequest = (id, { num }) => id === code.PASS_LV_UP && tell(1 + num, 0);
  tap("buyBtn", dialog);
  await passTime(900);
  expect(raise()).toBe("2\n1");

  await closeWindows();
  tell(29, 29);
  await open(dialog);
  // At level 29 the goal 30 is both the lowest and the highest possible, so neither button works.
  expect([control("cutBtn", dialog).enabled, control("addBtn", dialog).enabled]).toEqual([false, false]);
  await closeWindows();
  tell(30, 30);
  await open(window);
  tap("buyBtn");
  expect(told).toHaveBeenLastCalledWith("您的英雄战令已达最大等级");
  expect(control("expBar").title).toBe("已满级");
});

test("A track of the season pass is unlocked once, with enough gold bars or with money", async () => {
  const dialog = "WarBreakUnlockView";
  tell(5, 5);
  await open(dialog, 0);
  tap("buyBtn", dialog);
  // The failed check sends nothing and leaves the dialog open, so the same button can be tapped
  // again with 1000 gold bars.
  expect(message).not.toHaveBeenCalled();
  MyData.user.diamond2 = Uint64.Create(1000) as never;
  tap("buyBtn", dialog);
  expect(message).toHaveBeenCalledExactlyOnceWith(code.BUY_WAR_BREAK, {}, undefined);

  await closeWindows();
  await open(dialog, 1);
  tap("moneyBtn", dialog);
  expect(order).toHaveBeenCalledExactlyOnceWith("4001", 98, "英雄战令进阶礼包");
  await closeWindows();
  tell(5, 5, { isBuyRmb: 1 });
  await open(dialog, 1);
  tap("moneyBtn", dialog);
  expect(told).toHaveBeenLastCalledWith("该奖励已经解锁");
});
