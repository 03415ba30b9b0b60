/*
 * Drives the free privilege windows against a mocked server and checks what they list, draw and
 * send. `openAt` puts the player at a level and opens the main window, so it has to run before
 * controls are read. Taps then reach the mocked `rpc`, which replies from the shared `answer`. The
 * spies record requests, messages and red dots, and the bag's item count is dictated through
 * `held`. Before each test the windows are closed and `answer` goes back to a refusal.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { List } from "#kit/List.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import "./FirstFreeVipRewardView.ts";
import { FreeVipDevelopService } from "./FreeVipDevelopService.ts";
import "./FreeVipDevelopLevelUpView.ts";
import "./FreeVipDevelopView.ts";
import { privilegesOn } from "./freePrivileges.ts";

const window = "FreeVipDevelopView";
const request = vi.spyOn(MyClient.inst, "rpc");
const told = vi.spyOn(TipsViewSystem, "show");
const lit = vi.spyOn(RedMgr, "updateValue");
const held = vi.spyOn(BagService.prototype, "getItemCount");
/** The server's answer when the player pays for a step. Undefined for a refusal. */
let answer: object | undefined;

beforeAll(async () => void (await useGame("FreeVipDevelop", "FirstFreeVipReward")));
// Windows are closed before the mocks are reset, so whatever closing sends or shows is not counted
// in the next test.
beforeEach(async () => {
  await closeWindows();
  // The reply is called at once, inside the request. For a refusal it is not called at all, so the
  // window sees silence and not an error code.
  request.mockReset().mockImplementation((_id, _values, reply) => {
    if (answer) (reply as (event: object) => void)?.({ retCode: 0, params: answer });
    return 0 as never;
  });
  told.mockReset().mockReturnValue(undefined as never);
  held.mockReturnValue(30);
  MyGame.inst.resourceBarLayer = { showResources() {}, addResource() {}, delResource() {} } as never;
  Object.assign(MyData, { loginServerTime: 1_700_000_000, loginClientTime: frames.now });
  answer = undefined;
});

const control = <Found>(path: string) => FairyGUI.control(window, path) as Found;
/**
 * Level and experience are given twice, in the saved user data and in the service's own
 * information, and the two have to agree. Time passes before returning, so that the window can
 * finish opening.
 */
async function openAt(level: number, exp: number): Promise<void> {
  MyData.user = Object.assign(new UserData(), { level: 40, battlePower: 1000, jsonExt: {} });
  MyData.user.json = { poorVIP: { level, exp, opened: 1 } };
  FreeVipDevelopService.instance.getFreeVipInfo({ level, exp, attrDatas: [{ id: 201, type: 1, num: 7 }] });
  FairyGUI.open(window);
  await passTime(600);
}
const bar = () => {
  const { value, max } = control<{ value: number; max: number }>("expPro");
  return [value, max];
};

test("Privileges are listed with their current and next values, new ones first", () => {
  const lines = (level: number) =>
    privilegesOn(level).map(({ label, now, next, isNew, isMax }) => [label, now, next, isNew, isMax]);
  // Level 0 has no current value, yet the privilege does not count as new, because `isNew` also
  // needs a level above 0.
  expect(lines(0)).toEqual([["可购买背包", undefined, 5, false, false]]);
  // The second place of level 3 lies beyond the single privilege of level 2, so it is new. Its
  // values move one level on, 13 from level 3 and 25 from level 4, and sorting puts it first.
  expect(lines(2)).toEqual([
    ["挂机收益最长（分钟）", 13, 25, true, false],
    ["可购买背包", 10, 15, false, false],
  ]);
  // `isMax` starts one level below the top: 49 >= 50 - 1.
  expect(lines(49)[0]).toEqual(["可购买背包", 245, 250, false, true]);
  // At the top there is no next level, so the current rights stand in for the coming ones and both
  // values are 250.
  expect(lines(50)[0]).toEqual(["可购买背包", 250, 250, false, true]);
  expect(privilegesOn(51)).toEqual([]);
});

test("Raising free privileges shows the gain, changes nothing if refused, and ends at the highest level", async () => {
  await openAt(0, 30);
  expect([bar(), lit.mock.lastCall]).toEqual([
    [30, 50],
    ["M_FREE_VIP", true],
  ]);
  const tap = (name: string) => FairyGUI.click(control(name));
  // `answer` is still undefined here, so the tap is refused and neither the bar nor the saved
  // experience may move.
  tap("btnUp");
  expect([bar(), MyData.user.json.poorVIP?.exp]).toEqual([[30, 50], 30]);

  // The power that the player had before is not announced.
  const power = vi.spyOn(PopupLabelService.prototype, "showPowerChange").mockReturnValue();
  // The first update repeats the 1000 set by `openAt`. The second raises it, so one announcement
  // from 1000 to 1200 is expected.
  for (const battlePower of [1000, 1200]) {
    MyData.user.battlePower = battlePower;
    EventMgr.dispatch(GameEvent.playerDataResult);
  }
  expect(power.mock.calls).toEqual([[1000, 1200]]);

  // The reply skips from level 0 to 2. That changes the bar's maximum from 50 to 300 and opens the
  // level-up window.
  answer = { level: 2, exp: 160, attrDatas: [] };
  tap("btnOnerKeyUp");
  await passTime(600);
  // The refused tap is in the list too: type 0 comes from `btnUp` and type 1 from `btnOnerKeyUp`.
  expect(request.mock.calls.map(([id, values]) => [Number(id), values])).toEqual([
    [code.GET_FREE_VIP_UP, { type: 0 }],
    [code.GET_FREE_VIP_UP, { type: 1 }],
  ]);
  expect([bar(), FairyGUI.isOpenUI("FreeVipDevelopLevelUpView")]).toEqual([[160, 300], true]);

  // With no items held the tap must send nothing. The requests are cleared once here, so the empty
  // list expected at the end covers this tap and the one at the top level.
  held.mockReturnValue(0);
  request.mockClear();
  tap("btnUp");
  // Plenty of items rule out a shortage as the reason why nothing is sent at level 50.
  held.mockReturnValue(9999);
  await closeWindows();
  await openAt(50, 500_000);
  expect([bar(), control<List>("attrList").data.length]).toEqual([[500_000, 500_000], 4]);
  tap("btnUp");
  expect([request.mock.calls, told.mock.lastCall]).toEqual([[], ["已满级"]]);
  expect(lit.mock.lastCall).toEqual(["M_FREE_VIP", false]);
});

test("A new player's gift is claimed only once, even if its window is opened again", async () => {
  await openAt(0, 0);
  // An empty object is still an answer, since only undefined stands for a refusal.
  answer = {};
  for (let time = 0; time < 2; time++) {
    FairyGUI.open("FirstFreeVipRewardView");
    await passTime(600);
    FairyGUI.close("FirstFreeVipRewardView");
    await passTime(600);
  }
  // Two openings lead to one request and one message.
  expect([request.mock.calls.map(([id]) => Number(id)), told.mock.calls]).toEqual([
    [code.GET_GUIDE_AWARD],
    [["已领取奖励"]],
  ]);
});
