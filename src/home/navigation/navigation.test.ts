import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import { open } from "#assets/tables/open.ts";
import { PreloadSystem } from "#bridge/loading/PreloadSystem.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { Stage } from "#engine/Stage.ts";
import { code } from "#schema/HP_proto.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { SoundMgr } from "#shell/sound/SoundMgr.ts";
import { Commander } from "#shell/start/Commander.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { Window } from "#shell/windows/Window.ts";
import { type WindowOption, WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { NoticeService } from "../notices/NoticeService.ts";
import { NavigationService } from "./NavigationService.ts";
import "../notices/TipsViewSystem.ts";
import "./WindowService.ts";

/** A window can be shown only after this promise is settled. */
let loading: Promise<void> | undefined;

function makeWindow(name: string, option: () => WindowOption): void {
  register(
    name,
    class extends Window {
      override option = option();
      override async load(): Promise<void> {
        await loading;
      }
      override async show(): Promise<void> {
        MyGame.inst.uiLayer2.addChild(this);
        EventMgr.dispatch("window_added", this);
      }
      override async hide(): Promise<void> {
        this.removeFromParent();
      }
    },
  );
}

const { SCREEN, SCREEN_FIGHT, DIALOG, VIEW } = WindowOptionType;
makeWindow("HomeView", () => SCREEN);
makeWindow("NewHeroBagView", () => SCREEN);
makeWindow("ExplorationView", () => ({ ...SCREEN, frameRate: 60, screen_bgm: "hook_mp3" }));
makeWindow("FightView", () => ({ ...SCREEN_FIGHT, screen_index: 1, showBottom: false }));
makeWindow("ArenaMainView", () => SCREEN);
makeWindow("SomeDialog", () => DIALOG);
makeWindow("OtherDialog", () => DIALOG);
for (const bar of ["TopView", "DownView"]) makeWindow(bar, () => ({ ...VIEW, disClose: true }));

const told = vi.spyOn(NoticeService.prototype, "notice").mockReturnValue();
const busy = vi.spyOn(PreloadSystem.inst, "showWindowLoading").mockReturnValue();
const music = vi.spyOn(SoundMgr.inst, "fadeMusic").mockReturnValue();

async function pass(time = 100): Promise<void> {
  for (let left = time; left > 0; left -= 20) {
    await new Promise((resolve) => setTimeout(resolve, 0));
    frames.step(20);
  }
}

/** The open windows, from the lowest to the highest. */
function stack(): string[] {
  return FairyGUI.getOpenUIList()
    .toSorted((a, b) => a.zIndex - b.zIndex)
    .map(({ className }) => className);
}

async function show(...names: string[]): Promise<string[]> {
  for (const name of names) FairyGUI.open(name);
  await pass();
  return stack();
}

beforeAll(() => {
  MyGame.inst.open(new Stage());
  FairyGUI.start();
  useTables(open, languageConfig);
  MyData.beginTime = MyData.serverTime;
  MyData.user = Object.assign(new UserData(), { level: 1, vip: 0, barrierID: 0, onlineSeconds: 0 });
  services.setup();
});
beforeEach(async () => {
  await show("TopView", "DownView", "HomeView");
  vi.clearAllMocks();
});
afterAll(() => {
  vi.restoreAllMocks();
  MyData.user = null!;
});

test("A new screen replaces the last one and its dialogs, and stays below the bars", async () => {
  expect(await show("SomeDialog")).toEqual(["HomeView", "TopView", "DownView", "SomeDialog"]);
  expect(await show("ExplorationView")).toEqual(["ExplorationView", "TopView", "DownView"]);
  expect(frames.rate).toBe(60);
  await show("NewHeroBagView");
  expect(frames.rate).toBe(30);
  FairyGUI.close("NewHeroBagView");
  await pass();
  expect(stack()).toEqual(["HomeView", "TopView", "DownView"]);
});

test("The present screen stays visible while the next one loads, and no home page opens in between", async () => {
  let arrive = () => {};
  loading = new Promise((resolve) => (arrive = resolve));
  expect(await show("NewHeroBagView")).toEqual(["HomeView", "TopView", "DownView", "NewHeroBagView"]);
  expect(busy).toHaveBeenLastCalledWith(true);
  FairyGUI.close("HomeView");
  await pass();
  expect(stack()).not.toContain("HomeView");
  loading = undefined;
  arrive();
  await pass();
  expect(stack()).toEqual(["NewHeroBagView", "TopView", "DownView"]);
  expect(busy).toHaveBeenLastCalledWith(false);
});

test("A dialog opened right after a screen has closed stays open, while the screen's own dialogs close", async () => {
  await show("NewHeroBagView", "SomeDialog");
  FairyGUI.close("NewHeroBagView");
  expect(await show("OtherDialog")).toEqual(["HomeView", "TopView", "DownView", "OtherDialog"]);
  expect(FairyGUI.getTopWindow()?.className).toBe("OtherDialog");
});

test("A fight lies over the screen from which it began, until another screen opens", async () => {
  await show("ExplorationView");
  expect(await show("FightView")).toEqual(["ExplorationView", "TopView", "DownView", "FightView"]);
  expect(await show("HomeView")).toEqual(["HomeView", "TopView", "DownView"]);
});

test("Screens without music of their own keep the same city music until a screen brings its own", async () => {
  await show("NewHeroBagView");
  await pass(300);
  const city = music.mock.lastCall![0];
  expect(city).toMatch(/^city_\d_mp3$/);
  await show("HomeView");
  await pass(300);
  expect(music).toHaveBeenLastCalledWith(city);
  await show("ExplorationView");
  await pass(300);
  expect(music).toHaveBeenLastCalledWith("hook_mp3");
});

test("The bottom bar selects a page, unless its module is locked or the page does not exist yet", async () => {
  const navigation = NavigationService.instance;
  const changed = vi.fn();
  EventMgr.addEventListener(GameEvent.NAVIGATION_CHANGE, changed, changed);
  const go = async (page: number | string) => {
    navigation.selectdIndex = page;
    await pass();
    return [navigation.showIndex, changed.mock.calls.length, told.mock.lastCall?.[0]];
  };
  expect(await go(0)).toEqual([0, 0, undefined]);
  expect(await go("3")).toEqual([3, 1, undefined]);
  expect(await go(5)).toEqual([3, 1, "10级开启"]);
  expect(await go(2)).toEqual([3, 1, "敬请期待!"]);
  MyData.user.level = 10;
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
  expect(await go(5)).toEqual([5, 2, "敬请期待!"]);
  EventMgr.removeEvents(changed);
});

test("Windows and services that do not exist yet show a notice instead of failing", async () => {
  FairyGUI.open("NoSuchView");
  Commander.execute("view:NoSuchView,1");
  Commander.execute("service:GuildWarServices");
  expect(told.mock.calls).toEqual([["敬请期待!"], ["敬请期待!"], ["敬请期待!"]]);
  Commander.execute("view:ExplorationView");
  await pass();
  expect(stack()).toContain("ExplorationView");
});
