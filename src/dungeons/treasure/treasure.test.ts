/*
 * Plays the server for the treasure board and the lucky draw: requests are caught instead of sent,
 * answers are handed straight to the service or dispatched as events, and time passes only when a
 * test steps it on. The windows react as in the game, so the checks read what they display and
 * what they ask to open. One service instance serves all the tests, so each test first gives it
 * the board or prizes it needs.
 */
import { afterEach, beforeAll, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { HPDiceRet, HPTreasureHuntInfo } from "#schema/TreasureHunt_proto.ts";
import { EventMgr, ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import "./FindTreasureBg.ts";
import "./FindTreasureChooseDiceView.ts";
import type { FindTreasureDrawView } from "./FindTreasureDrawView.ts";
import "./FindTreasureDrawView.ts";
import { FindTreasureMapDataMgr, type PathCell } from "./FindTreasureMapDataMgr.ts";
import { FindTreasureService } from "./FindTreasureService.ts";
import type { FindTreasureView } from "./FindTreasureView.ts";
import "./FindTreasureView.ts";

let service: FindTreasureService;
/** The requests that the server has not answered yet. */
let waiting: number[];
const sent = vi.spyOn(MyClient.inst, "sendMsg");
const told = vi.spyOn(TipsViewSystem, "show");

beforeAll(async () => {
  await useGame("FindTreasure");
  service = FindTreasureService.instance;
  MyData.user = Object.assign(new UserData(), { id: 1, json: {} });
  // A request counts as under way for as long as its id is in the list, so emptying the list
  // stands for the end of all open requests.
  vi.spyOn(MyClient.inst, "underWay").mockImplementation(
    (id) => waiting.filter((other) => other === id) as never,
  );
});
// The reset also forgets earlier calls, so counts such as thrown() start from zero in each test.
beforeEach(() => {
  waiting = [];
  sent.mockReset().mockImplementation((id) => waiting.push(Number(id)));
  told.mockReset().mockReturnValue();
});
afterEach(closeWindows);

const cellsOf = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => ({ id: from + index }));
/**
 * Both ends count, so boardOf(40) has 41 cells. Fields in more come last and replace the defaults.
 */
const boardOf = (to: number, more: object) => ({
  ...HPTreasureHuntInfo(),
  map: cellsOf(0, to).map(({ id }) => ({ id, elem: [{ index: 0, tiggerId: 1, items: [] }] })),
  path: { path: "" },
  level: 1,
  diceCount: 5,
  remoteDiceCount: 2,
  ...more,
});
const thrown = () => sent.mock.calls.filter(([id]) => id === code.TREASURE_HUNT_DICE).length;

test("The treasure path winds upwards within its limits, and continues from its saved part", () => {
  const paths = FindTreasureMapDataMgr.instance;
  const idsOf = (path: readonly PathCell[]) => path.map(({ id }) => id);
  for (let round = 0; round < 200; round++) {
    const path = paths.addMap(cellsOf(0, 60), null);
    expect(path.slice(0, 3)).toEqual([0, 1, 2].map((id) => ({ id, x: 0, y: id })));
    expect(idsOf(path)).toEqual(idsOf(cellsOf(0, 60) as PathCell[]));
    // slice(1) shifts the index by one, so path[index] is the cell before the current one. Each
    // step becomes text like "0,1" for one row up.
    const steps = path.slice(1).map(({ x, y }, index) => [x - path[index]!.x, y - path[index]!.y].join());
    expect(steps.filter((step) => !["0,1", "1,0", "-1,0"].includes(step))).toEqual([]);
    // A step to one side and straight back would put two cells on one place. The (^| ) is needed
    // because "-1,0 -1,0", two allowed steps to the left, also contains "1,0 -1,0".
    expect(steps.join(" "), "no way back").not.toMatch(/-1,0 1,0|(^| )1,0 -1,0/);
    expect(Math.max(...path.map(({ x }) => Math.abs(x)))).toBeLessThanOrEqual(5);

    // Cells 20 to 60 are in both, which makes 41 cells that must keep their places. Cell 61 is the
    // first new one and goes straight above cell 60.
    const longer = paths.addMap(cellsOf(20, 80), path);
    expect(idsOf(longer)).toEqual(idsOf(cellsOf(20, 80) as PathCell[]));
    expect(longer.slice(0, 41)).toEqual(path.slice(20));
    expect(longer[41]).toEqual({ id: 61, x: path[60]!.x, y: path[60]!.y + 1 });
    // With no cell beyond the saved end, the whole saved path comes back, including cells 0 to 29
    // that the map no longer has.
    expect(paths.addMap(cellsOf(30, 60), path)).toEqual(path);
  }
});

test("Only one die can be thrown at a time, and new data is shown when the hero has arrived", async () => {
  FairyGUI.open("FindTreasureView");
  await passTime();
  const [view] = FairyGUI.getOpenUI("FindTreasureView") as [FindTreasureView];
  service.getInfoRet(boardOf(40, { compassTimes: 120 }));
  expect([view.btnLunPan.labValue.text, view.btnLunPan.pages.c1, view.btnLunPan.red.visible]).toEqual([
    "2",
    "2",
    true,
  ]);
  waiting = [];

  view.btnDice.dispatch("touchTap");
  view.btnDice.dispatch("touchTap");
  view.btnSpecialDice.dispatch("touchTap");
  expect([thrown(), ...told.mock.calls.flat()]).toEqual([1, "正在投掷", "正在投掷"]);
  // The request ends without a number for the die, as when the server refuses it, so the next tap
  // may send again.
  waiting = [];
  view.btnDice.dispatch("touchTap");
  expect(thrown(), "after a refusal").toBe(2);
  waiting = [];
  service.getDiceNumRet({ rollPoint: 0 });
  expect(service.isRolling).toBe(false);

  service.getDiceNumRet({ rollPoint: 3 });
  // This arrives while the hero is moving, so the view only notes that it is late and still shows
  // cell 0 and the old count.
  service.getInfoRet(boardOf(40, { location: 3, compassTimes: 49 }));
  expect([view.mapIndex, view.btnLunPan.labValue.text]).toEqual([0, "2"]);
  const seen: number[] = [];
  // The die is shown for 1500 ms, three steps take 500 ms each, and arrival follows 500 ms later.
  // The hero stands still in some of these frames, hence the Set below.
  for (let step = 0; service.isRolling; step++) {
    frames.step(500);
    seen.push(view.mapIndex);
  }
  expect([...new Set(seen)]).toEqual([0, 1, 2, 3]);
  expect([view.btnLunPan.labValue.text, view.btnLunPan.pages.c1]).toEqual(["0", "4"]);

  // The first path is a list without the hero's cell, the second is no list at all.
  const away = JSON.stringify([{ id: 90, x: 0, y: 0 }]);
  for (const path of [away, "{}"]) {
    service.getInfoRet(boardOf(40, { location: 7, path: { path } }));
    expect(view.mapData.get(7), "a saved path that does not lead to the hero is laid out anew").toBeDefined();
  }
  const far = boardOf(340, { location: 320 });
  // Cells 300 to 340 remain, so a new path has to start at the first cell of the map and not at 0.
  far.map.splice(0, 300);
  service.getInfoRet(far);
  expect(view.mapView.map(({ id }) => id)).toEqual(far.map.map(({ id }) => id));
});

/** Replaces the windows with gains. Returns what they would show. */
function catchGains(): unknown[] {
  const gains: unknown[] = [];
  // Bound before the spy is set, or the replacement would call itself for every other window.
  const open = FairyGUI.open.bind(FairyGUI);
  vi.spyOn(FairyGUI, "open").mockImplementation((target) => {
    if ([target].flat()[0] === "GainitemView") gains.push(target);
    else open(target);
  });
  onTestFinished(() => void vi.mocked(FairyGUI.open).mockRestore());
  return gains;
}

test("Gains from a throw or a draw are shown once, even if the window was closed before the answer", async () => {
  const gains = catchGains();
  const openBoard = async () => {
    FairyGUI.open("FindTreasureView");
    await passTime();
    return FairyGUI.getOpenUI("FindTreasureView")[0] as FindTreasureView;
  };
  service.getInfoRet(boardOf(40, {}));
  const board = boardOf(40, { location: 6 });
  const answerThrow = () => {
    service.getDiceNumRet({ rollPoint: 1 });
    // The dice answer below has no items, so the gain can only come from this charge.
    service.getChargeRet({ location: 6, item: [{ id: 1002, type: 10_000, quantity: 500 }] });
    service.getDiceRet({ ...HPDiceRet(), ...board, item: [] });
  };
  const gain = ["GainitemView", [{ type: 10_000, id: 1002, num: 500 }]];

  // No board is open yet, so the gain stays in the service until the first layout shows it and
  // clears it.
  answerThrow();
  const view = await openBoard();
  service.getInfoRet(board);
  expect([view.mapIndex, gains]).toEqual([6, [gain]]);
  service.getDiceNumRet({ rollPoint: 2 });
  while (service.isRolling) frames.step(500);
  expect([view.mapIndex, gains.length]).toEqual([8, 1]);

  view.close();
  await passTime();
  const again = await openBoard();
  // The reopened board has no path yet, so the number starts no walk. The dice answer then places
  // the hero at 6 and shows the gain.
  answerThrow();
  expect([service.isMoving, again.mapIndex, gains.length], "before the board is laid out").toEqual([
    false,
    6,
    2,
  ]);

  // The draw window is closed, so the board itself shows the prize.
  EventMgr.dispatchEvent(new ServerMessageEvent(code.TREASURE_HUNT_TURN_TABLE, 0, { itemId: 803 }));
  expect(gains.at(-1)).toEqual(["GainitemView", [{ type: 30_000, id: 2004, num: 20 }]]);
});

test("The light of the lucky draw stops on the prize, and closing the window shows the prize at once", async () => {
  const prizes = [801, 802, 803, 804, 805, 806, 807, 808];
  const gains = catchGains();
  const begin = async () => {
    FairyGUI.open("FindTreasureDrawView");
    await passTime();
    const [view] = FairyGUI.getOpenUI("FindTreasureDrawView") as [FindTreasureDrawView];
    service.getDrawInfo({ itemId: prizes });
    view.btnStart.dispatch("touchTap");
    view.btnStart.dispatch("touchTap");
    expect(told).toHaveBeenLastCalledWith("已经在抽奖中");
    waiting = [];
    EventMgr.dispatchEvent(new ServerMessageEvent(code.TREASURE_HUNT_TURN_TABLE, 0, { itemId: 803 }));
    return view;
  };
  const view = await begin();
  const lit = () => view.posData.filter(({ effect }) => effect === 1).map(({ index }) => index);
  // 11 steps make 880 ms, and the 6 after them 1360 ms. The prize must not be shown before the
  // light has come to rest.
  for (let step = 0; step < 11; step++) frames.step(80);
  expect(lit()).toEqual([2]);
  for (let step = 0; step < 6; step++) frames.step(80);
  expect(lit()).toEqual([3]);
  expect(gains).toEqual([]);
  await passTime(1000);
  const gain = ["GainitemView", [{ type: 30_000, id: 2004, num: 20 }]];
  expect(gains).toEqual([gain]);

  // Closed before the light has stopped, the window still owes the prize. Exactly two gains in all
  // means that it is not shown twice.
  (await begin()).close();
  await passTime();
  expect(gains).toEqual([gain, gain]);
});
