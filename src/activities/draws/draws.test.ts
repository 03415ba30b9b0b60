/*
 * Tests the parts that draws are made of: the running light, the lock that allows one draw at a
 * time, the price, and the state of the wheel. Time moves only when a test steps the frames, and
 * requests go to a mock, so each order of events is exact. The lock is shared by all instances, so
 * a test has to end its draw before the next one begins.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { activity403, activity403Base } from "#assets/tables/luckyWheel.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { BagService } from "#services/items/BagService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { services } from "#shell/start/services.ts";
import { ActivityGroupService } from "./ActivityGroupService.ts";
import { OneDraw } from "./OneDraw.ts";
import { RunningLight } from "./RunningLight.ts";

frames.step(0);
// `onInit` of the service copies limits and prices from these tables, so they are filled before
// the services are set up.
useTables(activity403, activity403Base);
services.setup();
const told = vi.spyOn(TipsViewSystem, "show");
const rpc = vi.spyOn(MyClient.inst, "rpc");
beforeEach(() => void [told, rpc].forEach((spy) => spy.mockReset().mockReturnValue(undefined as never)));

test("The running light moves at its pace, continues from its last place, and reports when it stops", () => {
  const seen: string[] = [];
  const there = vi.fn();
  const light = new RunningLight({
    places: 4,
    length: 3,
    // The last two steps are slow, with 120 milliseconds each. The 0 for no steps left is kept by
    // `??`, so the light calls back in the frame in which it arrives.
    pace: (left) => [0, 120, 120][left] ?? 40,
    show: (lit) => void seen.push(lit.join()),
  });
  const wait = (milliseconds: number) => {
    // Empties the same array that `show` fills and that is returned, so a result has to be
    // compared before the next wait.
    seen.length = 0;
    for (let left = milliseconds; left > 0; left -= 20) frames.step(20);
    return seen;
  };
  light.run(6, there);
  // Steps are due at 40, 80, 120 and 160 milliseconds. The next two follow at 280 and 400, which
  // the waits below reach one by one.
  expect(wait(180)).toEqual(["0", "1,0", "2,1,0", "3,2,1"]);
  expect([wait(200), there.mock.calls.length]).toEqual([["0,3,2"], 0]);
  expect([wait(40), there.mock.calls.length]).toEqual([["1,0,3"], 1]);
  // The next run goes on from there, with a new tail; one that is stopped calls nobody.
  light.run(5, there);
  expect(wait(80)).toEqual(["2,1", "3,2,1"]);
  // Stopping shows an empty list, which `wait` clears from `seen` before it steps. The light is
  // off now, so the next run starts at place 0.
  light.stop();
  expect([wait(2000), there.mock.calls.length]).toEqual([[], 1]);
  // Whatever was due while the phone slept happens at once.
  light.run(8 + 2, there);
  frames.step(60_000);
  // Ten steps from the first place end on 9 % 4 = 1. They all happen in one frame, so `show` is
  // called just once.
  expect([seen, there.mock.calls.length]).toEqual([["1,0,3"], 2]);
});

test("Only one draw runs at a time, and leaving the page shows the prizes at once", () => {
  const [redraw, showResult] = [vi.fn(), vi.fn()];
  const turn = new OneDraw("正在抽奖", redraw);
  const ask = vi.fn<(refused: () => void) => void>();
  turn.begin(ask);
  turn.begin(ask);
  expect([ask.mock.calls.length, told.mock.calls]).toEqual([1, [["正在抽奖"]]]);
  // The argument that `ask` received is the callback for a refusal. It frees the lock and redraws,
  // with no result to show.
  ask.mock.lastCall![0]();
  expect([turn.isBusy, redraw.mock.calls.length]).toEqual([false, 1]);
  // Before the answer there is nothing to see, and the next page has to wait for it as well.
  turn.begin(ask);
  turn.leave();
  new OneDraw("请稍等", redraw).begin(ask);
  expect([ask.mock.calls.length, told.mock.lastCall]).toEqual([2, ["请稍等"]]);
  turn.keep(showResult);
  turn.leave();
  // The draw has already ended by leaving, so this late call from the light must not show the
  // prizes again.
  turn.end();
  expect([showResult.mock.calls.length, turn.holdsUp()]).toEqual([1, false]);
});

// A draw costs 1 token or 100 gold bars. Twelve tokens are capped at the ten draws, and a part
// that comes to 0 is left out.
test.each([
  [0, 1, "1001_100"],
  [3, 1, "11001_1"],
  [0, 10, "1001_1000"],
  [9, 10, "11001_9,1001_100"],
  [12, 10, "11001_10"],
])("With %i tokens, %i draws of the wheel cost %s", (tokens, draws, cost) => {
  vi.spyOn(BagService.instance, "getItemCount").mockReturnValue(tokens);
  const parts = ActivityGroupService.instance.get403CostByTimes(draws)!;
  expect(parts.map(({ itemID, count }) => `${itemID}_${count}`).join()).toBe(cost);
});

test("A draw of the wheel updates its known prizes, free draws and red dot", () => {
  const info = { items: [1, 2], hasGetAwardId: [], dailyFreeTimes: 1, dailyLimit: 10 };
  const itemData = [1, 2].map((id) => ({ id, num: 0 }));
  const drawn = { goodsId: [{ id: 2, num: 1 }], dailyFreeTimes: 0, dailyLimit: 10 };
  const answers = { [code.ACTIVITY_403_DRAWINFO]: { ...info, itemData }, [code.ACTIVITY_403_DRAW]: drawn };
  rpc.mockImplementation((id, _values, reply) => {
    (reply as (event: object) => void)({ retCode: 0, params: answers[id as never] });
    return 0 as never;
  });
  const service = ActivityGroupService.instance;
  const heard = vi.fn();
  service.net_403Info(heard);
  // The info request just stores its answer, so the dot has to be checked by hand here. A draw
  // checks it itself.
  service.check403Red();
  expect([heard.mock.lastCall, RedMgr.getTips("V_ACTIVE_403_1")]).toEqual([[service.activity403Info], true]);
  service.net_403Draw(1, heard);
  expect([heard.mock.lastCall, RedMgr.getTips("V_ACTIVE_403_1")]).toEqual([[drawn], false]);
  expect(service.activity403Info).toMatchObject({ dailyFreeTimes: 0, itemData: [{ num: 0 }, { num: 1 }] });
});
