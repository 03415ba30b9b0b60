/*
 * Checks how red dots spread from child to parent through the maps of `RedConsts`, and how
 * controls registered with `RedMgr` show them. It uses the real dot tree and table of modules, but
 * a small activity table of its own. Each test starts with rebuilt maps, a player of level 100 and
 * all dots of the tree off. The tests then set values with `updateValue` and read the result from
 * `lit` or from the controls.
 */
import { afterAll, beforeEach, expect, test } from "vitest";
import { open } from "#assets/tables/open.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { Container } from "#engine/Container.ts";
import { DisplayObject } from "#engine/DisplayObject.ts";
import type { Component } from "#kit/Component.ts";
import { component, shape } from "#kit/layout/layout.ts";
import { packages } from "#kit/packages.ts";
import "#kit/kit.ts";
import { letGoOf } from "#kit/renders/keepers.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { useTables } from "../heroes/useTables.ts";
import "../opening/OpenService.ts";
import { RedConsts } from "./RedConsts.ts";
import { RedData } from "./RedData.ts";
import { redDotModules, redDotTree } from "./redDotTree.ts";
import { RedMgr } from "./RedMgr.ts";

/**
 * For a group with id 3, `membersOf` splits "4,5", looks up both rows and builds the keys from
 * their `activityId`: `V_ACTIVE_307` and `V_ACTIVE_402_1`.
 */
const activities = [
  { id: 3, subType: "4,5", activityId: "0" },
  { id: 4, subType: "0", activityId: "307" },
  { id: 5, subType: "0", activityId: "402_1" },
];

/**
 * Between calls only the level matters, as `beginTime` and `genTime` always lie 40 days back. The
 * event makes the modules open or close for the new player.
 */
function play(level: number): void {
  MyData.beginTime = MyData.serverTime - 40 * 86_400;
  const player = { level, vip: 0, barrierID: 0, onlineSeconds: 0, genTime: MyData.beginTime };
  MyData.user = Object.assign(new UserData(), player);
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
}

/** Turns off all dots of the tree. */
function darken(): void {
  // Both maps are needed: a dot without parents is a key only in `tipsMapList`, and one without
  // children only in `tipsMap`.
  const all = new Set([...RedConsts.tipsMap.keys(), ...RedConsts.tipsMapList.keys()]);
  for (const key of all) RedMgr.updateValue(key, false);
}

const lit = (...keys: string[]) => keys.filter((key) => RedMgr.getTips(key));

beforeEach(() => {
  // The tables must be there before `RedConsts.init`, which reads the activity rows to build the
  // groups.
  useTables(open, { name: "activity", keys: ["id"], rows: activities });
  services.setup();
  RedConsts.init();
  play(100);
  darken();
});
afterAll(() => void (MyData.user = null!));

test("A red dot lights the dots above it, but only the last of several parents passes it on", () => {
  RedMgr.updateValue("V_HERO_TRAIN_201", 1);
  expect(lit("V_HERO_TRAIN", "V_HERO_BAG", "M_BTN_HERO")).toHaveLength(3);
  RedMgr.updateValue("V_HERO_TRAIN_201", false);
  expect(lit("V_HERO_TRAIN", "V_HERO_BAG", "M_BTN_HERO")).toEqual([]);

  RedMgr.updateValue("V_TASK", true);
  // `M_BASE` stays off here, because the way up goes on only from the last parent of a dot.
  expect(lit("M_ACTIVE_504", "M_LEFT_BTN", "M_EXPLORATION", "M_BASE")).toEqual([
    "M_ACTIVE_504",
    "M_LEFT_BTN",
    "M_EXPLORATION",
  ]);
  RedMgr.updateValue("V_ACTIVE_402_1", true);
  expect(lit("M_ACTIVE_1", "M_ACTIVITY_SUMMARYAll", "M_BASE")).toHaveLength(3);
});

test("A red dot is visible and lights others only while its module is unlocked", () => {
  const control = new DisplayObject();
  RedMgr.register("V_SMITHY", control, {});
  play(1);
  RedMgr.updateValue("V_SMITHY_COMMPONENT_1", true);
  expect([control.visible, lit("V_SMITHY", "M_SMITHY", "M_BUILD_SUMMARY")]).toEqual([false, []]);
  play(10);
  // `RedData.watch` has not run in this test, so nothing calls this when the module opens. The
  // value that was set at level 1 was kept and shows now.
  RedMgr.openModuleTips(redDotModules.V_SMITHY);
  expect([control.visible, lit("V_SMITHY", "M_SMITHY", "M_BUILD_SUMMARY").length]).toEqual([true, 3]);

  // This dot was turned on itself, while its child of the same module is off.
  RedMgr.updateValue("V_STORYMISSIONMAIN", false);
  RedMgr.updateValue("M_LEFT_STORY", true);
  RedMgr.openModuleTips(redDotModules.M_LEFT_STORY);
  expect(lit("M_LEFT_STORY")).toHaveLength(1);
});

test("A red dot that is bound to a module follows the module's state", () => {
  const control = new DisplayObject();
  RedMgr.register("V_KING_RANK_1", control, {});
  RedMgr.updateValue("V_KING_RANK_1", true);
  play(1);
  // Binding takes effect at once: the dot is on, but its module is locked at level 1, so the
  // control is hidden without another `updateValue`.
  RedMgr.regMid("V_KING_RANK_1", ModuleId.SMITHY);
  expect(control.visible).toBe(false);
  play(100);
  RedMgr.updateAllRed();
  expect([control.visible, ...lit("M_BTN_KING_RANK")]).toEqual([true, "M_BTN_KING_RANK"]);
});

test("A control shows its red dot on its child imgRed, or else on itself, until its owner is removed", () => {
  const [badge, ofRender, plain] = [new DisplayObject(), new DisplayObject(), new DisplayObject()];
  badge.name = "imgRed";
  const button = new Container();
  button.addChild(badge);
  const [window, list] = [{}, {}];
  // The three forms of a target: a container with a child named `imgRed`, an object with an
  // `imgRed` property, and a plain object that is itself the dot. Registering applies the present
  // value, so all three dots go dark while the button stays visible.
  RedMgr.register("V_BAG_ITEM", button, window);
  RedMgr.register("V_BAG_ITEM", { imgRed: ofRender }, window);
  RedMgr.register("V_BAG_ITEM", plain, window);
  const shown = () => [badge, ofRender, plain].map(({ visible }) => visible);
  expect([shown(), button.visible]).toEqual([[false, false, false], true]);
  RedMgr.updateValue("V_BAG_ITEM", true);
  expect(shown()).toEqual([true, true, true]);

  // A cell that was registered by another owner since then keeps its dot.
  RedMgr.register("V_BAG_CORE", plain, list);
  letGoOf(window);
  RedMgr.updateValue("V_BAG_ITEM", false);
  RedMgr.updateValue("V_BAG_CORE", true);
  // The first two no longer follow `V_BAG_ITEM` and keep their last state. `plain` was hidden when
  // it moved to `V_BAG_CORE` and is visible again only because that registration outlived the
  // window.
  expect(shown()).toEqual([true, true, true]);
  letGoOf(list);
  RedMgr.updateValue("V_BAG_CORE", false);
  expect(shown()).toEqual([true, true, true]);
  RedMgr.register("V_BAG_CORE", plain, list);
  expect(plain.visible).toBe(false);
  // An empty key ends the registration, so the control stays hidden when its former dot is turned
  // on.
  RedMgr.register("", plain, list);
  RedMgr.updateValue("V_BAG_CORE", true);
  expect(plain.visible).toBe(false);

  // The cell now shows something without a red dot.
  RedMgr.register("V_BAG_CORE", button, list);
  expect(badge.visible).toBe(true);
  RedMgr.register("", button, list);
  expect([badge.visible, button.visible]).toEqual([false, true]);
});

test("Icons of the home screen can be added to the red dot tree and removed again", () => {
  RedConsts.autoAddIconInfoRedMap(9);
  RedConsts.autoAddIconInfoRedMap(2);
  RedMgr.updateValue("V_RECIVE_1", true);
  RedMgr.updateValue("M_ACTIVE_2", true);
  expect(lit("M_ACTIVE_9", "M_ACTIVITY_SUMMARY", "M_ACTIVITY_SUMMARYAll")).toHaveLength(3);
  // Icon 9 has children, so the method returns early and leaves its dot on. Icon 2 has none: its
  // dot is turned off and its link to the summary is cut.
  RedConsts.autoDeleteIconInfoRedMap(9);
  RedConsts.autoDeleteIconInfoRedMap(2);
  // The dot for the heroes stays on, because the city has an icon of its own for them.
  expect(lit("M_ACTIVE_9", "M_ACTIVE_2", "M_ACTIVITY_SUMMARYAll")).toEqual(["M_ACTIVE_9"]);
  RedMgr.updateValue("M_ACTIVE_2", true);
  expect(lit("M_ACTIVITY_SUMMARYAll")).toEqual([]);

  const icons = ["M_ACTIVE_1"];
  RedConsts.addMap("M_ICON_LIST1", icons);
  expect(lit("M_ICON_LIST1")).toEqual([]);
  icons.push("M_ACTIVE_2");
  // `addMap` keeps the caller's array itself, so `removeMap` already finds `M_ACTIVE_2` in the old
  // list, although that link was never made. The new child is still on from above, so the parent
  // lights at once.
  RedConsts.addMap("M_ICON_LIST1", icons);
  expect(lit("M_ICON_LIST1")).toHaveLength(1);
  RedMgr.updateValue("M_ACTIVE_2", false);
  expect(lit("M_ICON_LIST1")).toEqual([]);
});

test("The red dot tree contains no circles", () => {
  const circles = Object.keys(redDotTree).filter((start) => {
    const passed = new Set<string>();
    let key: string | undefined = start;
    while (key && !passed.has(key)) {
      passed.add(key);
      // Follows the last parent, the one that passes a dot on. A way that ends at a root leaves
      // `key` undefined; with a to b to a, the loop stops at the second a, and the start is
      // reported.
      key = [...(RedConsts.tipsMap.get(key) ?? [])].at(-1);
    }
    return key !== undefined;
  });
  expect(circles).toEqual([]);
});

test("A red dot shows the gift sign only while a gift waits, not for other things to do", () => {
  const { source } = component({ size: [9, 9], controllers: { dot: ["gift", "deed"] }, children: {} });
  const way = { ...source, children: [{ name: "imgRed", ...shape([0, 0, 9, 9]) }] };
  packages.add({ name: "Test", components: { way }, pictures: {} }, () => undefined);
  const [arena, hero] = [packages.create("Test/way"), packages.create("Test/way")] as Component[];
  RedMgr.register("M_ARENA", arena, arena!);
  RedMgr.register("M_BTN_HERO", hero, hero!);
  const kinds = () => [arena, hero].map((icon) => icon!.getController("dot")!.page);
  for (const key of ["V_ARMYFIGHT_FREE", "V_ARMYFIGHT_DIANZAN", "V_HERO_STAR"]) RedMgr.updateValue(key, true);
  expect(kinds()).toEqual(["gift", "deed"]);
  RedMgr.updateValue("V_ARMYFIGHT_DIANZAN", false);
  // One waiting gift is enough for the gift page. `V_ARMYFIGHT_FREE` is still on but is no gift,
  // so the arena's dot stays lit and only changes its page.
  expect(kinds()).toEqual(["deed", "deed"]);
});

test("A red dot in the fog tower also lights the dot of the trials", () => {
  const seen = () => ["M_BTN_FOGTOWER", "V_COPY_4", "M_BTN_COPY"].map((key) => RedMgr.getTips(key));
  RedMgr.updateValue("V_FOGTOWER_MAP", true);
  expect(seen()).toEqual([true, true, true]);
  RedMgr.updateValue("V_FOGTOWER_MAP", false);
  expect(seen()).toEqual([false, false, false]);
});

test("Locked modules show no red dots, and unlocked ones show theirs at once", () => {
  // This connects `OpenService` to `RedMgr.openModuleTips`, so from here on the dots follow each
  // change of a module without a call by the test.
  RedData.watch();
  const building = new DisplayObject();
  RedMgr.register("M_INHERITANCE_ROOM", building, {}, 220);
  for (const key of ["V_RESONANCE", "V_COPY_DAILY_2"]) RedMgr.updateValue(key, true);
  const seen = () => [
    building.visible,
    ...["V_COPY_DAILY_2", "V_COPY_1", "M_BTN_COPY"].map((key) => RedMgr.getTips(key)),
  ];
  expect(seen()).toEqual([true, true, true, true]);
  // The server switches off this room and all trials.
  EventMgr.dispatch(GameEvent.UPDATEINFO_FUNCTION_CLOSED, [220, ModuleId.COPY_DAILY]);
  expect(seen()).toEqual([false, false, false, false]);
  // Each event carries the full list of closed modules, so an empty one opens both again. The dots
  // return without `updateValue`, because their values are kept while the modules are closed.
  EventMgr.dispatch(GameEvent.UPDATEINFO_FUNCTION_CLOSED, []);
  expect(seen()).toEqual([true, true, true, true]);
  play(1);
  expect(seen()).toEqual([false, false, false, false]);
  play(100);
  expect(seen()).toEqual([true, true, true, true]);
});
