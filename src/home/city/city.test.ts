/*
 * Tests the city with the real layouts of the package "Home" on a test stage: the scrolled map and
 * its locked buildings, the list of offers, the chat strip and the button for game masters. The
 * tests share one stage and the global player data. Before each test, play(1) resets the player to
 * level 1, and the collected notices are emptied. Frames are advanced by hand, so a test has to
 * step them before it reads what is drawn.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { classIfLoaded, register } from "#declarations/classes.ts";
import { useGame } from "#tests/useGame.ts";
import * as city from "#assets/ui/Home/city.ts";
import { day } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { ChatChannelType } from "#declarations/social.ts";
import { faults } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import type { Stage } from "#engine/Stage.ts";
import type { Component } from "#kit/Component.ts";
import type { Label } from "#kit/Label.ts";
import type { View } from "#kit/layout/layout.ts";
import { packages } from "#kit/packages.ts";
import { HPChatMsg } from "#schema/Chat_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { standInService } from "#tests/standIn.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import type { IconEntry } from "../icons/HomeIconRender.ts";
import { HomeLimitIconRender2 } from "../icons/HomeLimitIconRender.ts";
import { IconService } from "../icons/IconService.ts";
import { NoticeService } from "../notices/NoticeService.ts";
import { offersOfCity } from "./offers.ts";
import { offerCommands } from "./commandButton.ts";
import { HomeChatView } from "./HomeChatView.ts";
import { HomeMapView } from "./HomeMapView.ts";

// No activity has time left or is listed, so the offers that depend on ActivityService stay out of
// the lists below.
standInService("ActivityService", { getActivityLeftTime: () => 0, getActivityListByType: () => [] });
standInService("UnlimitDrawService", { isOpen: false });

let stage: Stage;
const told: string[] = [];

/**
 * Replaces the whole player, so nothing set by an earlier call remains. Setting beginTime to the
 * present also makes the server brand new, which keeps features locked that open after some days.
 */
function play(level: number, jsonExt = {}): void {
  MyData.beginTime = MyData.serverTime;
  MyData.user = { level, vip: 0, barrierID: 0, onlineSeconds: 0, json: {}, jsonExt } as never;
  // Listeners work out their locks again on this event, as they do when the server sends the
  // player's data.
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
}

beforeAll(async () => {
  stage = await useGame("Home");
  // Notices are collected as plain texts, so tests can compare them in order.
  vi.spyOn(NoticeService.prototype, "notice").mockImplementation((text) => void told.push(text));
});
beforeEach(() => {
  // The array is emptied in place because the mock above keeps pushing into this same one.
  told.length = 0;
  play(1);
});

/**
 * Builds the map inside the frame that clips it. The frame needs its size before the map is
 * fitted, since the scroll range depends on both.
 */
function showMap(height = 1136) {
  const frame = stage.addChild(packages.create("Home/CityMap")) as View<typeof city.CityMap>;
  frame.setSize(640, height);
  const map = new HomeMapView();
  map.skinName = frame.map;
  map.setSize(640, height);
  frames.step(33);
  return { frame, map, building: (name: string) => frame.map.child(name) as View<typeof city.MapBuilding> };
}

test("The city fills the height of the screen, and its background layers scroll more slowly", () => {
  const { frame, building } = showMap();
  // The map is 1438 high in its layout, so its scale is about 0.79 and that of a building 1.21.
  // Together a building appears at about 0.96 of its size.
  const scale = 1136 / 1438;
  expect([frame.map.scaleX, building("icon1").scaleX]).toEqual([scale, 2 - scale]);
  const layers = () => ["bg2", "bg3"].map((name) => Math.round(frame.map.child(name)!.x));
  // At the left end the share is 0 - 0.5, which gives 500 * -0.5 = -250 and 600 * -0.5 = -300.
  expect(layers()).toEqual([-250, -300]);
  frame.scrollPane!.scrollTo(Infinity, 0);
  // The scaled map is about 1501 wide. Less the 640 in view, 861 can be scrolled, while the layers
  // move by 500 and 600.
  expect(frame.scrollPane!.posX).toBeCloseTo(1900 * scale - 640);
  expect(layers()).toEqual([250, 300]);
});

test("A locked building of the city shows what unlocks it, and opens with its module", () => {
  // A building also stays locked if its feature doesn't exist, as icon999 shows below. An empty
  // class is enough for the arena to count as existing.
  if (!classIfLoaded("ArenaMainView")) register("ArenaMainView", class {});
  const { building } = showMap();
  // No window is really opened or closed. The mocks only record the calls.
  const opened = vi.spyOn(FairyGUI, "open").mockReturnValue();
  const closed = vi.spyOn(FairyGUI, "closeAll").mockReturnValue();
  const [arena, shop, tower, treasure] = ["icon2", "icon5", "icon12", "icon999"].map(building);
  const lock = () => [arena.title, arena.getController("lock").page];
  expect(lock()).toEqual(["竞技场", "locked"]);
  for (const one of [arena, shop, tower]) FairyGUI.click(one);
  // Each tap on a locked building gives one notice, in the order of the taps, and leaves the open
  // windows alone.
  expect(told).toEqual(["竞技场：玩家10级开启", "7级开启", "沙雕大冒险：玩家60级开启"]);
  expect(closed).not.toHaveBeenCalled();
  // Level 10 is exactly the limit named in the notice. The same map has to react to the event,
  // without being built again.
  play(10);
  expect(lock()).toEqual(["竞技场", "open"]);
  // The feature of this building does not exist yet.
  expect(treasure.getController("lock").page).toBe("locked");
  FairyGUI.click(arena);
  expect(closed.mock.calls).toEqual([[MyGame.inst.uiLayer2]]);
  expect(opened).toHaveBeenCalledOnce();
  vi.mocked(FairyGUI.open).mockRestore();
  closed.mockRestore();
});

test("An icon is locked by its own module, not by that of another icon with the same number", () => {
  const lockOf = (offer: Partial<IconEntry>) => {
    const icon = new HomeLimitIconRender2();
    icon.skinName = stage.addChild(packages.create("Home/HomeIcon"));
    // The number 11 is shared by several offers of free draws, so the number alone can't tell
    // which module locks an icon.
    icon.data = { id: 11, icon: "event_333_png", click: "", ...offer };
    frames.step(33);
    return icon.ui.getController("lock")!.page;
  };
  // At level 1, an entry without a module is open, and the same entry with module 322 is locked.
  expect([lockOf({}), lockOf({ open: 322 })]).toEqual(["open", "locked"]);
});

test("City icons keep their places when others unlock, and only the world boss is visible before that", () => {
  // Without entries here, the limited recruitments are left out.
  MyData.limitActivity = {};
  const offersAt = (level: number) => {
    play(level);
    return offersOfCity();
  };
  const [young, grown, old] = [1, 30, 60].map((level) => offersAt(level).map(({ name }) => name));
  expect([young[0], grown[0]]).toEqual(["世界首领", "世界首领"]);
  // The comparison is exact: between levels 1 and 30 one icon is added, at the end, and none
  // moves.
  expect(grown).toEqual([...young, "小秘书"]);
  expect(old.slice(0, grown.length)).toEqual(grown);
  expect(old.slice(grown.length)).toEqual(["超凡首领", "古道远征"]);
  // The guild war is the first to open, and then its icon is in a visible place.
  vi.spyOn(IconService.instance, "hasIcon").mockImplementation((id) =>
    id === 603 ? ({} as never) : undefined,
  );
  // This has to follow the last call of offersAt, because play sets beginTime back to the present.
  MyData.beginTime -= 7 * day;
  EventMgr.dispatch(code.PLAYER_INFO_SYNC_S);
  const all = offersOfCity().map(({ name }) => name);
  // Only phase 603 has an icon in the mock above, so a single guild war entry appears among the
  // three phases.
  expect(all).toEqual([...old, "军团战-休战", "跨服时空"]);
});

test("The city leaves out an offer that can't be read and shows the others", () => {
  play(60);
  // A function, because the list is read twice: before the module check is replaced and after it.
  const names = () => offersOfCity().map(({ name }) => name);
  const all = names();
  const report = vi.spyOn(faults, "report").mockReturnValue();
  // Every other module counts as open now, so more offers than before may appear. That is why the
  // names are compared with arrayContaining and not exactly.
  const checkOpen = vi.spyOn(OpenService.instance, "checkOpen").mockImplementation((id) => {
    if (id === ModuleId.SUPER_BOSS) throw new Error("unreadable");
    return true;
  });
  expect(all).toContain("超凡首领");
  expect(names()).toEqual(expect.arrayContaining(all.filter((name) => name !== "超凡首领")));
  // The failure is not swallowed: it is reported once, for the one offer that threw.
  expect(report).toHaveBeenCalledOnce();
  // The service is a shared instance. If the mock stayed, later tests would find nearly all
  // modules open.
  checkOpen.mockRestore();
  report.mockRestore();
});

test("Players' texts and names in the chat strip are not treated as markup, but system messages are", () => {
  const strip = new HomeChatView();
  strip.skinName = stage.addChild(packages.create("Home/HomeChat"));
  // Sends one message through the game event and returns the title of the last cell, after a frame
  // in which the list can show it.
  const say = (m_nChannle: ChatChannelType, m_strNickname: string, m_strMsg: string) => {
    const data = { ...HPChatMsg(), m_nChannle, m_strNickname, m_strMsg };
    EventMgr.dispatch(GameEvent.NEW_CHAT, { channle: m_nChannle, data });
    frames.step(33);
    const last = strip.listChat.numItems - 1;
    return (strip.listChat.cellAt(last) as Component as Label).title;
  };
  // The two parts are treated differently. Brackets in the name become character codes and still
  // look the same, while in the message each of the characters < > [ ] = / becomes an asterisk.
  expect(say(ChatChannelType.world, "[b]Eva", "<u>[url=x]hi[/url]")).toBe(
    "[color=#ffd36a]&#91;b&#93;Eva[/color]:*u**url*x*hi**url*",
  );
  // A very long message has to be cut. The limit of 200 includes the color tags and the name.
  expect(say(ChatChannelType.world, "Eva", "a".repeat(25_000)).length).toBeLessThan(200);
  expect(say(ChatChannelType.system, "", "[b]news[/b]")).toBe("[b]news[/b]");
  strip.setChatChannel(ChatChannelType.union);
  say(ChatChannelType.world, "Eva", "hi");
  // Three messages came before the change of channel. The fourth belongs to the world channel and
  // must not be added to the strip of the union.
  expect(strip.listChat.numItems).toBe(3);
});

test("The button for the command window is only shown to game masters", () => {
  // The address now allows the button, so the first call below fails only because the player is no
  // game master.
  const address = vi.spyOn(MyData, "getUrlData").mockReturnValue("1");
  offerCommands();
  expect(stage.child("__gmbutton__")).toBeUndefined();
  play(1, { gmtype: 1 });
  offerCommands();
  offerCommands();
  // The children are counted because stage.child would also succeed if the second call had added
  // another button.
  expect(stage.children.filter(({ name }) => name === "__gmbutton__")).toHaveLength(1);
  address.mockRestore();
});
