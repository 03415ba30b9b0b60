/*
 * Tests the rules of the fog tower's data without opening its windows: which cells can be entered,
 * how news from the server is merged, and which rewards, mines and tasks are listed. Before each
 * test a fresh maze is put into the player's data, along with small tables and a fixed clock. The
 * tests keep a reference to that same maze, so they can change it directly or look at what
 * FogTowerData wrote into it.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { FogTowerEventType as Event } from "#declarations/boards.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { RightConst } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { FogTowerData } from "./FogTowerData.ts";
import type { Maze } from "./records.ts";
import { mazeWith } from "#tests/useFogTower.ts";

/**
 * The server time in every test. Times below such as now + 1 or 900 lie just after or before it.
 */
const now = 1000;
let maze: Maze;

beforeEach(() => {
  vi.spyOn(MyData, "serverTime", "get").mockReturnValue(now);
  maze = mazeWith({
    stage: 2,
    eventMap: {
      "1,1": { event: Event.ENTER_POINT, collected: 1 },
      "12,8": { event: Event.EXIT_POINT, collected: 0 },
      "2,1": { event: Event.STEEL, collected: 0 },
      "1,2": { event: Event.MONEY, collected: 0 },
    },
  });
  MyData.user = Object.assign(new UserData(), { json: { maze }, jsonExt: {} });
  // The exp values are totals, not steps: a score of 20 reaches level 2, whose row says 20.
  useTables(
    { name: "shadiaolv", keys: ["lv"], rows: [10, 20, 30].map((exp, index) => ({ lv: index + 1, exp })) },
    { name: "shadiaotask", keys: ["id"], rows: [{ id: 7, progress: 3 }] },
    { name: "common", keys: ["id"], rows: [{ id: 15405, common: [900, 1200] }] },
    { name: "shadiaotype", keys: ["id"], rows: [{ id: Event.MONEY, eventType: 9 }] },
  );
});
afterEach(() => vi.restoreAllMocks());

test("A cell of the maze can be entered after it is dug up, or blown up if it is steel", () => {
  const cells = ["1,1", "2,1", "3,1", "1,2"];
  // The methods are passed to map unbound, so they have to work without FogTowerData as this. A
  // cell missing from the map is closed, while money is open even before it is collected.
  expect(cells.map(FogTowerData.getEnable)).toEqual([true, false, false, true]);
  expect(cells.map(FogTowerData.getEventDoType)).toEqual([0, 0, 0, 9]);
  // A cell needs an open neighbour. 2,2 has one in 1,2, but 3,1 borders on the steel at 2,1 and
  // opens up only after that is collected.
  expect([FogTowerData.checkRoundIsOpen(2, 2), FogTowerData.checkRoundIsOpen(3, 1)]).toEqual([true, false]);
  FogTowerData.updateEvent(JSON.stringify({ "2,1": { event: Event.STEEL, collected: 1 } }));
  expect([FogTowerData.getEnable("2,1"), FogTowerData.checkRoundIsOpen(3, 1)]).toEqual([true, true]);
});

test("Cells sent by the server update the map, and finds are shown to the player", () => {
  const open = vi.spyOn(FairyGUI, "open").mockReturnValue();
  const heard = vi.fn();
  for (const name of [GameEvent.MAZE_OPEN_UPDATE, GameEvent.MAZE_EVENT_UPDATE])
    EventMgr.addEventListener(name, (event) => heard(event.name, event.params), heard);
  // The key lies in a cell the map didn't have yet, while the money cell was known and is now
  // collected. This separates the two kinds of events expected below.
  const news = JSON.stringify({
    "3,3": { event: Event.KEY, collected: 1 },
    "1,2": { event: Event.MONEY, collected: 1 },
  });
  FogTowerData.updateEvent(news);
  // The key causes an extra update for the exit at 12,8, which comes first. The newly opened cell
  // is announced next, and the full news last.
  expect(heard.mock.calls).toEqual([
    [GameEvent.MAZE_EVENT_UPDATE, JSON.stringify({ "12,8": maze.eventMap["12,8"] })],
    [GameEvent.MAZE_OPEN_UPDATE, "3,3"],
    [GameEvent.MAZE_EVENT_UPDATE, news],
  ]);
  expect(maze.findKey).toBe(1);
  const view = WindowType.FogTowerEffectView;
  expect(open.mock.calls).toEqual([[[view, Event.KEY]], [[view, Event.MONEY]]]);
  EventMgr.removeEvents(heard);
  // Without a maze in the player's data, news must be ignored without an error.
  MyData.user.json = {};
  FogTowerData.updateEvent(news);
  expect(FogTowerData.getEnable("1,1")).toBe(false);
});

test("The rewards of reached season levels can be claimed, and with the pass a second one for each", () => {
  const all = () => [
    FogTowerData.getNextLv(),
    FogTowerData.getAllReward(),
    FogTowerData.getAllReward(true),
    FogTowerData.getAllReward(true, true),
  ];
  expect(all()).toEqual([0, undefined, 0, undefined]);
  FogTowerData.updateScore(20);
  // Each pair joins a level and a kind of reward: 1 is the ordinary one, and 2 is the one that
  // needs the pass.
  expect(all()).toEqual([2, "1,1|2,1", 0, 0]);
  expect(RedMgr.getTips("V_FOGTOWER_SEASON")).toBe(true);
  maze.scoreReward = ["1,1", "2,1"];
  expect(all()).toEqual([2, undefined, 2, undefined]);
  MyData.user.json.rightMap = { [RightConst.SHA_DIAO]: { endTime: now + 1 } };
  expect(all()).toEqual([2, "1,2|2,2", 0, 0]);
  // At the highest level there is no further row, so the last total, 30, is returned again.
  expect([0, 2, 3].map(FogTowerData.getNextScore)).toEqual([10, 30, 30]);
});

test("Finished mines and tasks are listed first, and expired or claimed tasks are left out", () => {
  const mine = (time: number, rewarded: 0 | 1) => ({ time, rewarded, dropMap: {}, event: Event.DIAMOND });
  maze.posMountInfo = { "1|2,2": mine(900, 1), "2|2,2": mine(1100, 0), "2|3,2": mine(990, 0) };
  // The keys join floor and cell. The mine due at 990 is finished and comes first, the one due at
  // 1100 is still running, and the rewarded one is last.
  expect(FogTowerData.getCollectList().map(({ key }) => key)).toEqual(["2|3,2", "2|2,2", "1|2,2"]);
  // The same cell has a mine on floors 1 and 2. The maze is at stage 2, so the one due at 1100 is
  // meant.
  expect(FogTowerData.getCollectInfo("2,2")?.time).toBe(1100);
  // Floors 1 and 2 take their values from the table row, which has no third one, so floor 3 falls
  // back to 100.
  expect([1, 2, 3].map((floor) => FogTowerData.getCollectTime(floor, Event.DIAMOND))).toEqual([
    900, 1200, 100,
  ]);
  // The task needs a progress of 3. An unfinished one expires as soon as its time equals now, but
  // a finished one stays until it is claimed. "done" is listed before "running" although it
  // arrives after it.
  FogTowerData.updateTask(
    JSON.stringify({
      late: { id: 7, process: 2, time: now, rewarded: 0 },
      running: { id: 7, process: 2, time: now + 1, rewarded: 0 },
      done: { id: 7, process: 3, time: now, rewarded: 0 },
      claimed: { id: 7, process: 3, time: now + 1, rewarded: 1 },
    }),
  );
  expect(FogTowerData.getTaskList()).toEqual(["done", "running"]);
});
