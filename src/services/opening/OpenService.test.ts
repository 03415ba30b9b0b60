/*
 * Runs the opening rules of modules against a small made-up table, then checks the ids and order
 * of the real one. Before each test the services start afresh without a player. `play` then fills
 * `MyData` and sends the event after which open states are expected to be current. Tests read the
 * result through `openOnes`, through the texts collected in `toasts`, or through events gathered
 * in a list.
 */
import { beforeEach, expect, test } from "vitest";
import { open, type OpenRow } from "#assets/tables/open.ts";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { frames } from "#engine/frames.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { GameLocalStorage } from "#shell/util/GameLocalStorage.ts";
import { standIn } from "#tests/standIn.ts";
import { useTables } from "../heroes/useTables.ts";
import { redDotModules } from "../redDots/redDotTree.ts";
import { GameSystem } from "./GameSystem.ts";
import { OpenService } from "./OpenService.ts";

let toasts: string[] = [];
class TipsViewSystem {
  static show = (text: string) => toasts.push(text);
}
// `toast` looks this class up by name, so its messages land in `toasts`.
standIn("TipsViewSystem", TipsViewSystem);

/**
 * Without `terms`, a row asks for level 1, day 1 and no VIP level, so each test row names only
 * what sets it apart.
 */
const module = (id: number, terms: Partial<OpenRow>): OpenRow => ({
  id,
  text: `模块${id}`,
  open: 1,
  level: 1,
  time: 1,
  vip: 0,
  ...terms,
});
/**
 * 11 lies only in 10, 12 in 10 or 1, and 13 in 3. These three have no demands of their own beyond
 * the defaults, so their parents decide.
 */
const rows = [
  module(1, { level: 10 }),
  module(2, { time: 3 }),
  module(3, { vip: 2 }),
  module(4, { open: 0 }),
  module(5, { level: 10, time: 3 }),
  module(6, { runtime: ["native"] }),
  module(10, { level: 8 }),
  module(11, { containerId: "10" }),
  module(12, { containerId: "10|1" }),
  module(13, { containerId: "3" }),
];

let modules: OpenService;

/** Sets up a player on a day of the server. */
function play(level: number, { vip = 0, day = 2 } = {}): void {
  // Day 2 puts the opening of the server one and a half days back.
  MyData.beginTime = MyData.serverTime - (day - 0.5) * 86_400;
  // The role is always brand new, however old the server is.
  const genTime = MyData.serverTime;
  MyData.user = Object.assign(new UserData(), { level, vip, genTime, barrierID: 0, onlineSeconds: 0 });
  // Changing `MyData` alone is not enough: a module keeps its stored `status` until its trigger
  // reports a change.
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
}

const closeFunctions = (...ids: number[]) => EventMgr.dispatch(GameEvent.UPDATEINFO_FUNCTION_CLOSED, ids);
const openOnes = () => rows.map(({ id }) => id).filter((id) => modules.checkOpen(id));

beforeEach(() => {
  useTables({ name: "open", keys: ["id"], rows }, languageConfig);
  MyData.user = null!;
  // The tables have to be in place by now, because `onInit` builds the modules from them.
  services.setup();
  modules = OpenService.instance;
  toasts = [];
});

test("Modules unlock by player level, server day and VIP level, and together with their parent", () => {
  expect(openOnes()).toEqual([]);
  play(8);
  expect(openOnes()).toEqual([10, 11, 12]);
  play(10, { vip: 2, day: 3 });
  expect(openOnes()).toEqual([1, 2, 3, 5, 10, 11, 12, 13]);
  play(1);
  expect(openOnes()).toEqual([]);
  // Empty ids, unknown numbers and window names match no module and therefore count as open.
  expect([0, "", 99, "HomeView"].map((id) => modules.checkOpen(id))).toEqual([true, true, true, true]);
});

test("The operator's setting overrides the conditions, but not for modules that are switched off", () => {
  play(8);
  modules.defaults = { 1: { value: 1 }, 10: { value: 0 }, 4: { value: 1 } };
  // 11 closes with 10, while 12 stays open through 1. The setting for 4 has no effect because its
  // row has `open: 0`.
  expect(openOnes()).toEqual([1, 12]);
  modules.checkOpen(10, true);
  expect(toasts).toEqual(["功能暂未开放"]);
});

test("A locked module tells the player how to unlock it", () => {
  play(9);
  for (const id of [1, 2, 3, 4, 5, 6]) modules.checkOpen(id, true);
  expect(toasts).toEqual([
    "10级开启",
    "开服3天后开启",
    "荣耀2级开启",
    "功能暂未开放",
    "10级开启",
    "功能尚未开启",
  ]);
  // Module 3 lacks only the VIP level, which this text leaves out, hence the empty string.
  // `whyClosed` then falls back to `getOpenTips`.
  expect([1, 2, 3, 4, 5].map((id) => modules.getClickOpenTips(id))).toEqual([
    "模块1：玩家10级开启",
    "模块2：开服3天后开启",
    "",
    "模块4：功能暂未开放",
    "模块5：玩家10级并且开服3天后开启",
  ]);
  // Every tap on a closed module gives a reason, even if only the module around it is closed.
  modules.checkOpen(13, true);
  expect([toasts.at(-1), ...[1, 3, 6, 13].map((id) => modules.whyClosed(id))]).toEqual([
    "荣耀2级开启",
    "模块1：玩家10级开启",
    "荣耀2级开启",
    "功能尚未开启",
    "荣耀2级开启",
  ]);
  expect(modules.getOpenConditionStatus(5)!.map(({ status }) => status)).toEqual([false, false, true]);
  expect([5, 3].map((id) => modules.getOpenConditionById(id)!.value)).toEqual([10, 2]);
  expect([1, 2, 3].map((id) => modules.getOpenTips(id, true))).toEqual([
    "需10级",
    "需开服3天",
    "荣耀2级开启",
  ]);
  // The old wording checks the day before the level, so 5 names day 3 here but level 10 above.
  expect([5, 1].map((id) => OpenService.getOpenTips(id))).toEqual(["开服第3天开启", "等级达到10级后开启"]);
});

test("Conditions for red dots use the age of the role instead of the server's age", () => {
  play(10, { day: 10 });
  // Module 2 needs three days and the role is new, so it fails even on server day 10. Unlike in
  // `checkOpen`, the unknown id 99 gives false.
  expect([1, 2, 4, 10, 99, 0].map((id) => modules.checkOpenWuXian(id))).toEqual([
    true,
    false,
    false,
    true,
    false,
    true,
  ]);
});

test("An unlocked module is announced before the modules inside it", () => {
  play(7);
  const told: unknown[] = [];
  modules.on("change", ({ data }) => told.push(data));
  modules.on("opened", ({ data }) => told.push(data.id));
  modules.listenOpen(11, ({ data }) => told.push(data), {});
  MyData.user.level = 8;
  EventMgr.dispatch(GameEvent.playerLevelDataResult);
  // The bare `true` comes from the listener on 11: the event named by the id is sent just before
  // "change". "opened" follows once the children are reported.
  expect(told).toEqual([[10, true], true, [11, true], [12, true], 10]);
});

test("A module that waits for a server day unlocks at midnight", () => {
  play(10, { day: 2 });
  expect(modules.checkOpen(2)).toBe(false);
  MyData.beginTime -= 86_400;
  // No player event is sent here; the passing second alone has to bring the change.
  frames.step(1000);
  expect(modules.checkOpen(2)).toBe(true);
});

test("A module can also wait for time spent online", () => {
  play(10);
  // The limit is set relative to the frame clock, so three steps of one second pass it wherever
  // the clock stands.
  modules.registerOpenByPlatform(10, Math.trunc(frames.now / 1000) + 2);
  expect(openOnes()).toEqual([1, 12]);
  for (let second = 0; second < 3; second++) frames.step(1000);
  expect(openOnes()).toEqual([1, 10, 11, 12]);
});

test("The older check for modules looks at levels and at what this device has already shown", () => {
  play(9);
  // Module 2 passes because the server day is ignored, and 99 because it has no row.
  expect([1, 2, 10, 99].map((id) => GameSystem.isSysOpen(id, true))).toEqual([false, true, true, true]);
  expect(toasts).toEqual(["10级开启"]);
  // The stored ids are read again on each call, so this takes effect at once.
  GameLocalStorage.save(GameLocalStorage.systemOpenIdGroup, JSON.stringify({ 1: 1 }));
  expect([1, 5].map((id) => GameSystem.isSysOpen(id))).toEqual([true, false]);
});

test("The game can lock a module together with the modules inside it", () => {
  play(8);
  const told: unknown[] = [];
  modules.on("change", ({ data }) => told.push(data));
  modules.setOpenActivite(10, false);
  // At level 8 module 1 is closed too, so 12 has no other open parent.
  expect(openOnes()).toEqual([]);
  modules.setOpenActivite(10, true);
  expect(openOnes()).toEqual([10, 11, 12]);
  expect(told).toEqual([false, true].flatMap((isOpen) => [10, 11, 12].map((id) => [id, isOpen])));
});

test("The server can switch modules off, and an empty list switches the last ones on again", () => {
  play(10);
  expect(openOnes()).toEqual([1, 10, 11, 12]);
  closeFunctions(10);
  expect(openOnes()).toEqual([1, 12]);
  closeFunctions(1);
  expect(openOnes()).toEqual([]);
  closeFunctions();
  // Only the last list, with 1, is undone, which also brings back 12. Module 10 was in the list
  // before and stays off.
  expect(openOnes()).toEqual([1, 12]);
});

test("All modules that the game uses are in the table, and parents come before their children", () => {
  const places = new Map(open.rows.map(({ id }, index) => [id, index]));
  // A duplicate id would make the map smaller than the table.
  expect(places.size).toBe(open.rows.length);
  const asked = Object.values({ ...ModuleId, ...redDotModules }).filter((id) => typeof id === "number");
  expect(asked.filter((id) => !places.has(id))).toEqual([]);
  // A module comes after the module that contains it, so that a tap can always tell what it waits for.
  const early = open.rows.filter(({ containerId }: OpenRow, index) =>
    containerId?.split("|").some((parent) => !(places.get(Number(parent))! < index)),
  );
  // A parent that is absent from the table is reported as well, since comparing `undefined` with
  // an index gives false.
  expect(early).toEqual([]);
});
