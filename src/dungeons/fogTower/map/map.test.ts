/*
 * Plays the maze through its real window, with the server, the saved settings and the bag replaced
 * by stubs. Requests are only recorded in `sent`, so a test supplies the result itself, either
 * with `tell` or with a new maze and MAZE_UPDATE. Cells are written as "column,row" counted from
 * 1, while places and the saved setting count from 0.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { FogTowerEventType as Event, FogTowerType as Operation } from "#declarations/boards.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { BagService } from "#services/items/BagService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { FogTowerData } from "../FogTowerData.ts";
import { FogTowerServices } from "../FogTowerServices.ts";
import type { FogTowerPage } from "../FogTowerPage.ts";
import { type Cell, cellAt } from "../records.ts";
import { mazeWith } from "#tests/useFogTower.ts";
import "../FogTowerMainView.ts";
import "../FogTowerPage.ts";

const cell = (event: Event, collected: 0 | 1 = 0): Cell => ({ event, collected });

/** A floor with a path along the first row. A chest is on the third cell, and steel below the second one. */
const floor = () =>
  mazeWith({
    season: 5,
    eventMap: {
      "1,1": cell(Event.ENTER_POINT),
      "2,1": cell(Event.NOTHING, 1),
      "3,1": cell(Event.GIFT_1),
      "2,2": cell(Event.STEEL),
      "9,7": cell(Event.BOSS),
      "12,8": cell(Event.EXIT_POINT),
    },
  });

/**
 * The requests in the order they were made, such as "DIG 4,1".
 */
let sent: string[];
/** The hero's place as the server has saved it. */
let kept: string | undefined;

beforeAll(async () => {
  await useGame("FogTower");
});
beforeEach(() => {
  // Each test gets a new user and floor, so that changes made by one test don't reach the next.
  MyData.user = Object.assign(new UserData(), {
    json: { maze: floor() },
    jsonExt: { mazeHoe: { count: 9, nextAddTime: 0 } },
  });
  sent = [];
  kept = undefined;
  // The saved place holds season, x and y: "5,2,0" is cell "3,1" in season 5.
  vi.spyOn(MyData, "getSetting").mockImplementation((key) =>
    key === ClientSettingType.SHA_DIAO ? kept : undefined,
  );
  vi.spyOn(MyData, "saveSetting").mockImplementation((_key, value) => void (kept = value));
  // The callback is never called, so nothing that waits for the reply of `mazeOpt` happens in
  // these tests.
  vi.spyOn(FogTowerServices.ins(), "mazeOpt").mockImplementation((deed, place) => {
    sent.push(`${Operation[deed]} ${place}`);
  });
  // The bag holds one `zhadan` and none of anything else, since `Number(true)` is 1 and
  // `Number(false)` is 0.
  vi.spyOn(BagService.instance, "getItemCount").mockImplementation((id) => Number(id === MoneyType.zhadan));
  vi.spyOn(DBGraphRender.prototype, "load").mockReturnValue();
  vi.spyOn(PopupLabelService, "iconMoveEffect").mockReturnValue();
});
afterEach(async () => {
  // The windows close while the stubs are still in place, so that nothing they do on closing
  // reaches the real services.
  await closeWindows();
  vi.restoreAllMocks();
});

async function enter() {
  FairyGUI.open("FogTowerMainView");
  await passTime();
  const { shown } = (FairyGUI.getOpenUI("FogTowerMainView")[0] as any).views;
  const page = shown as FogTowerPage;
  const { mapView: map } = page;
  // Calls the map's handler directly and turns the cell counted from 1 into a place counted from
  // 0.
  const tap = (x: number, y: number) => map.onTap!({ x: x - 1, y: y - 1 });
  return {
    map,
    tap,
    /** Taps a cell and then the tool for it. */
    async dig(x: number, y: number, tool: "chanziBtn" | "boomBtn" = "chanziBtn") {
      tap(x, y);
      expect(map.groupBtn.visible).toBe(true);
      map.groupBtn[tool].emit("touchTap");
      // The hero moves 5 pixels in a tick of 17 ms, so a cell of 100 pixels takes about 350 ms.
      // The wait is enough for a walk of four cells.
      await passTime(1500);
    },
    place: () => cellAt((page as any).hero.place),
  };
}

/**
 * Acts as the server's push of changed cells.
 */
const tell = (cells: Record<string, Cell>) => FogTowerData.updateEvent(JSON.stringify(cells));

test("The hero walks to a tapped chest, and digs or blows up cells from a neighbouring one", async () => {
  const { map, tap, dig, place } = await enter();
  tap(3, 1);
  // Nothing may be sent before the hero has arrived at the chest.
  expect(sent).toEqual([]);
  await passTime(1500);
  expect([place(), kept, sent]).toEqual(["3,1", "5,2,0", ["COLLECT 3,1"]]);
  // The hero can dig a neighbouring cell from where it stands. Then it steps onto the cell if that is empty, but not
  // if something is there.
  await dig(4, 1);
  tell({ "4,1": cell(Event.NOTHING, 1) });
  await passTime(1500);
  expect([place(), sent.at(-1)]).toEqual(["4,1", "DIG 4,1"]);
  await dig(4, 2);
  tell({ "4,2": cell(Event.MONSTER_1) });
  await passTime(1500);
  expect(place()).toBe("4,1");
  // The hero must first walk back three cells to "1,1", from where it can reach "1,2".
  await dig(1, 2);
  expect([place(), sent.at(-1)]).toEqual(["1,1", "DIG 1,2"]);
  tap(2, 2);
  // The spade is not offered for steel, only the bomb.
  expect([map.groupBtn.chanziBtn.visible, map.groupBtn.boomBtn.visible]).toEqual([false, true]);
  map.groupBtn.boomBtn.emit("touchTap");
  await passTime(1500);
  expect([place(), sent.at(-1)]).toEqual(["2,1", "BOMB 2,2"]);
});

test("Fog hides the cells of a floor and clears around each dug cell", async () => {
  const { map, tap } = await enter();
  const notice = vi.spyOn(TipsViewSystem, "show").mockReturnValue();
  const isFogged = (...cells: string[]) => cells.map((key) => map.isFogged(key));
  // The chest on "3,1" clears its neighbour "4,2", but not "5,2". The closed boss clears nothing,
  // and the exit clears only its own cell, so "11,8" stays hidden.
  expect(isFogged("4,2", "5,2", "9,7", "12,8", "11,8")).toEqual([false, true, true, false, true]);
  expect(map.bossMc.ui.visible).toBe(true);
  tap(5, 5);
  expect(map.groupBtn.visible).toBe(false);
  tap(12, 8);
  expect(notice.mock.calls).toEqual([["请先清空四周土层"]]);
  tell({ "8,6": cell(Event.NOTHING, 1) });
  // "9,7" and "9,5" touch the opened cell "8,6", while "10,7" is two columns away. No wait is
  // needed, because a cell stops counting as fogged before its animation plays. The distant boss
  // picture goes with the fog on "9,7".
  expect([isFogged("9,7", "9,5", "10,7"), map.bossMc.ui.visible]).toEqual([[false, false, true], false]);
});

test("The hero returns to his last place after a break, and starts a new floor at its entry", async () => {
  const first = await enter();
  first.tap(3, 1);
  // After 500 ms the hero has reached the second cell and is still on its way to the third.
  await passTime(500);
  FairyGUI.close("FogTowerMainView");
  expect([first.place(), kept]).toEqual(["2,1", "5,1,0"]);
  await passTime(1000);
  const { place } = await enter();
  // The interrupted walk isn't resumed, so the chest is not collected.
  expect([place(), sent]).toEqual(["2,1", []]);
  // The server sends the same floor again, as after a claim or a lost connection
  MyData.user.json.maze = floor();
  EventMgr.dispatch(GameEvent.MAZE_UPDATE);
  expect(place()).toBe("2,1");
  // A different stage makes it a new floor, even though the cells are the same.
  MyData.user.json.maze = { ...floor(), stage: 2 };
  EventMgr.dispatch(GameEvent.MAZE_UPDATE);
  expect([place(), kept]).toEqual(["1,1", "5,0,0"]);
  FairyGUI.close("FogTowerMainView");
  await passTime();
  // A cell that can't be reached belongs to another floor.
  kept = "5,8,6";
  // The saved place means cell "9,7", where the boss stands with no open path leading to it.
  expect((await enter()).place()).toBe("1,1");
});
