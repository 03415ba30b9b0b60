/*
 * Plays expeditions on the planet chart with the network and the toasts replaced by recorders.
 * `tell` takes the part of the server: it stores a route in `MyData` and then dispatches the
 * events that announce it. The tests tap planets, let time pass and compare the pages, the toasts
 * and the recorded requests. No request gets an answer by itself, so each change of the route
 * needs another `tell`.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { lastPlanet, PlanetEvent, rowWidths } from "#declarations/planets.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import type { ExpeditionMainViewNew } from "./ExpeditionMainViewNew.ts";
import "./ExpeditionMainViewNew.ts";
import type { ExpeditionRecoverView } from "./healing.ts";
import "./healing.ts";
import type { StageGroup } from "./StageGroup.ts";

const { start, fight, heal, boss } = PlanetEvent;

let toasts: string[];
let sent: [id: number, values: any][];

beforeAll(() => useGame("ExpeditionViewnew"));
beforeEach(() => {
  // The recorders below look up these variables at each call, so they write into the new arrays.
  [toasts, sent] = [[], []];
  vi.spyOn(TipsViewSystem, "show").mockImplementation((text) => void toasts.push(text));
  const send = (id: unknown, values: object) => void sent.push([Number(id), values]);
  vi.spyOn(MyClient.inst, "rpc").mockImplementation(send as never);
  MyData.user = Object.assign(new UserData(), { json: {} });
  // A negative `LastPlanesId` is the state after a login, in which `findCourse` takes the ship's
  // present place as its start.
  MyData.CurrentPlanesId = MyData.CurPlanesIndex = MyData.LastPlanesId = MyData.LastPlanesIndex = -1;
});
afterEach(async () => {
  // The windows close while the recorders are still in place, so whatever they send or show on
  // closing does not reach the real functions.
  await closeWindows();
  vi.restoreAllMocks();
});

/** Sends data of the expedition: fights everywhere, and a planet that heals in the fourth row. */
function tell(
  ingPlanesId: number,
  index: number,
  taken: readonly number[],
  randSkillIds: number[] = [],
): void {
  // A planet's id is 1000 times the chapter plus the row: 1003 is row 3 of chapter 1.
  const chapter = Math.floor(ingPlanesId / 1000);
  const eventOn = (row: number, place: number) =>
    row === 1 ? start : row === 9 ? boss : row === 4 && place === 0 ? heal : fight;
  // `taken` holds the visited place of each row from the bottom: [0, 1] marks place 0 in row 1 and
  // place 1 in row 2. Rows beyond its end compare with undefined and stay unvisited. The rows are
  // built upwards and reversed below, since the chart expects them from the top.
  const PlanesEvent = rowWidths.map((width, at) => ({
    planesId: 1000 * chapter + at + 1,
    PlanesEventInfo: Array.from({ length: width }, (_, place) => ({
      isChoose: Number(taken[at] === place),
      eventId: eventOn(at + 1, place),
      combat: 10,
      unitId: 1,
      PlanesMonsterInfo: [],
    })),
  }));
  const more = { planesCardInfo: [], chooseSkillIds: [], Items: { ShowItems: [] } };
  MyData.PlaneInfo = partly({
    ...more,
    ingPlanesId,
    index,
    randSkillIds,
    PlanesEvent: PlanesEvent.reverse(),
  });
  // The data is stored before the events go out, so that listeners that read `MyData` find the new
  // route. The pair has the same order as in `land`: first the place, then the planet.
  EventMgr.dispatch("ExpeditionBattleEvent", [index, ingPlanesId]);
  EventMgr.dispatch("REFRESHSTARBATTLE");
}

const open = () => openWindow<ExpeditionMainViewNew>("ExpeditionMainViewNew");

function planet(
  view: ExpeditionMainViewNew,
  row: number,
  name: Exclude<keyof StageGroup, symbol> & `n${string}`,
) {
  let found: any;
  // Finds the rendered row by the last three digits of its id. The last digit of `name` is the
  // place plus one, so "n2_1" is place 0. The result is undefined if no such row is rendered.
  view.stagegrouplist.forEachRender((render) => {
    if (render.data?.planesId % 1000 === row) found = (render as any)[name];
  });
  return found as StageGroup["n1_1"];
}
/**
 * The skills that were requested, in the order of the requests.
 */
const chosen = () => sent.filter(([id]) => id === code.PLANES_CHOOSE_SKILL_C).map(([, { index }]) => index);

test("Only neighbouring planets in the next row can be reached", async () => {
  tell(1003, 0, [0, 0, 0]);
  const view = await open();
  const states = (["n2_1", "n2_2"] as const).map((name) => planet(view, 4, name).pages.c1);
  expect([...states, planet(view, 5, "n3_1").pages.c1, planet(view, 3, "n3_1").pages.c1]).toEqual([
    "next",
    "next",
    "far",
    "here",
  ]);
  // A planet two rows ahead ignores the tap without a toast.
  planet(view, 5, "n3_1").ui.emit("touchTap");
  expect(toasts).toEqual([]);
  // Both planets of row 4 are shown as "next", but from place 0 only the first can be reached.
  planet(view, 4, "n2_2").ui.emit("touchTap");
  expect(toasts).toEqual(["只能探索相邻的星球，飞船无法送你达到过于遥远的星球"]);
  // Place 0 in row 4 is the healing planet, so the tap opens its dialog.
  planet(view, 4, "n2_1").ui.emit("touchTap");
  await passTime();
  FairyGUI.click((FairyGUI.getOpenUI("ExpeditionRecoverView")[0] as any).btnsure);
  // Comparing the whole record also proves that the two earlier taps sent nothing.
  expect(sent).toEqual([[code.PLANES_GET_EVENT_C, { index: 0, objId: "0" }]]);
});

test("A planet that heals nobody tells whether the heroes are well or have fallen", async () => {
  const told = async (...hp: number[]) => {
    const planesCardInfo = hp.map((left, id) => ({ id: String(id), hp: Uint64.Create(left) }));
    MyData.PlaneInfo = partly({ planesCardInfo });
    const { nobodyTxt } = await openWindow<ExpeditionRecoverView>("ExpeditionRecoverView");
    // Gives the text only if it can be seen, and false otherwise.
    return nobodyTxt.visible && nobodyTxt.text;
  };
  // The cases are no heroes, two fallen ones, and one fallen beside one alive.
  expect([await told(), await told(0, 0), await told(0, 5)]).toEqual([
    "英雄们都精神饱满",
    "阵亡的英雄可以在复苏星归队",
    false,
  ]);
});

test("The player chooses a skill, or gets a random one after five seconds, and then the ship flies", async () => {
  tell(1001, 0, [0]);
  const view = await open();
  // Row 2 is already won while the ship still stands in row 1, and three skills are on offer.
  tell(1001, 0, [0, 1], [1, 102, 5]);
  expect(view.pages.Buff弹窗).toBe("1");
  EventMgr.dispatch("STARTAUTOCHOSETIMER");
  // The two waits end at 4.9 and 5.1 seconds, one on each side of the limit.
  await passTime(4900);
  expect(chosen()).toEqual([]);
  await passTime(200);
  expect([1, 102, 5]).toContain(chosen()[0]);
  EventMgr.dispatch("STARTAUTOCHOSETIMER");
  view.buffselect.buff2.ui.emit("touchTap");
  // Waits past the limit to show that a choice by hand stops the timer: 102 is the only further
  // request.
  await passTime(6000);
  expect(chosen().slice(1)).toEqual([102]);

  // Without skills on offer the popup closes and the ship takes off. The window cannot be closed
  // during the flight.
  tell(1002, 1, [0, 1]);
  expect([view.pages.Buff弹窗, view.ship.visible, view.closebtn.touchable]).toEqual(["0", true, false]);
  // Data that arrives during a flight is shown at its end.
  tell(1002, 1, [0, 1]);
  await passTime(3000);
  expect([view.ship.visible, view.closebtn.touchable]).toEqual([false, true]);
  expect(planet(view, 2, "n2_2").pages.c1).toBe("here");
});

test("A beaten boss opens the way to the next chapter, except in the last one", async () => {
  // The server already places the ship in row 9, but `findCourse` sets its start back to the
  // visited place in row 8, which is place 1. Hence row 8 shows "here" and row 9 shows "hole".
  tell(1009, 0, [0, 0, 0, 0, 0, 0, 0, 1, 0]);
  let view = await open();
  expect([planet(view, 9, "n1_1").pages.c1, planet(view, 8, "n2_2").pages.c1]).toEqual(["hole", "here"]);
  planet(view, 9, "n1_1").ui.emit("touchTap");
  await passTime(2500);
  expect(sent).toEqual([[code.PLANES_GET_EVENT_C, { index: 0, objId: "0" }]]);
  // The first row of a chapter is entered without a flight.
  tell(2001, 0, [0]);
  await passTime(100);
  expect([view.titlename.text, view.ship.visible]).toEqual(["第 2 关", false]);

  // After the last boss the same tap brings a toast, and the count of requests stays at 1.
  tell(lastPlanet, 0, [0, 0, 0, 0, 0, 0, 0, 1, 0]);
  await passTime(100);
  planet(view, 9, "n1_1").ui.emit("touchTap");
  await passTime(2500);
  expect([toasts, planet(view, 9, "n1_1").pages.c1, sent.length]).toEqual([
    ["本次星球大战已挑战完成"],
    "over",
    1,
  ]);
  view = await open();
  planet(view, 9, "n1_1").ui.emit("touchTap");
  // Still one toast: tapping the finished boss in the reopened window adds none.
  expect(toasts).toHaveLength(1);
});

test("The planet chart requests the route if it is not known yet", async () => {
  // Without data `isKnown` is false, and the window has to ask for the route.
  MyData.PlaneInfo = null;
  const view = await open();
  expect(sent.map(([id]) => id)).toEqual([code.PLANES_GET_INFO_C]);
  tell(1003, 1, [0, 0, 1]);
  await passTime();
  expect(planet(view, 3, "n3_2").pages.c1).toBe("here");
  // With an unknown start the ship is simply placed on its planet, so there is no flight.
  expect(view.ship.visible).toBe(false);
});
