/*
 * Checks the texts, flying pictures and waiting windows of NoticeService, mostly by calls through
 * TipsViewSystem. Time passes only when a test steps the frames, so delays can be checked to
 * within 10 ms. The tests share one service with its layer and its time stamps, so enough time has
 * to pass before each of them. Windows are not really opened in the last test: a mocked list
 * stands for what covers the screen.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { resources } from "#assets/tables/serverTexts.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import type { Label } from "#kit/Label.ts";
import { MyClient } from "#net/MyClient.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { logger } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import type { Window } from "#shell/windows/Window.ts";
import { NoticeService } from "./NoticeService.ts";
import { TipsViewSystem } from "./TipsViewSystem.ts";

const { topLayer } = MyGame.inst;

/**
 * Small steps let timers and tweens that start one another run in their proper order. A time that
 * is not a multiple of 10 is rounded up.
 */
function pass(time: number): void {
  for (let left = time; left > 0; left -= 10) frames.step(10);
}

/**
 * Stage coordinates include both the label's own offset and the movement of the layer that
 * contains it.
 */
const middleOf = (label: DisplayObject) => Math.round(label.toStage(label.width / 2, label.height / 2).y);
/** The labels from the oldest to the newest, with their heights. */
const shown = () =>
  NoticeService.instance.layer.children.map((label) => [(label as Label).title, middleOf(label)]);

beforeAll(async () => {
  await useGame();
});
beforeEach(() => {
  vi.spyOn(logger, "log").mockImplementation(() => {});
  // Lets the labels of the previous test end and the spacing of 500 ms run out. Otherwise the
  // first notice of a test could be dropped.
  pass(3000);
});
afterEach(() => void vi.restoreAllMocks());

test("At most one notice appears every half second, and warnings are counted separately", () => {
  TipsViewSystem.show("one");
  pass(300);
  TipsViewSystem.show("lost");
  MyClient.inst.addError(resources.ErrorCode_json as never);
  TipsViewSystem.errorAt(14);
  pass(300);
  TipsViewSystem.show("two");
  pass(300);
  TipsViewSystem.errorAt(15);
  // "lost" comes 300 ms after "one" and is dropped. A dropped text does not restart the spacing,
  // so "two" passes at 600 ms. The warnings at 300 and 900 ms are compared only with each other.
  expect(shown().map(([title]) => title)).toEqual(["one", "元宝不足", "two", "未知错误码:15"]);
});

test("Changes of power that have to wait are combined into one notice", () => {
  const service = NoticeService.instance;
  const holds = vi.spyOn(service, "holdsNews").mockReturnValue(true);
  TipsViewSystem.power(70, 50);
  TipsViewSystem.power(1300, 1200);
  // The change from 1200 does not begin at 70, so it replaces the first one. This one begins at
  // 1300, where the waiting change ends, and so keeps its start: 1500 - 1200 = 300.
  TipsViewSystem.power(1500, 1300);
  pass(1000);
  expect(shown()).toEqual([]);
  holds.mockReturnValue(false);
  // While news is held, showPower stops before it asks mayNotice, so the waiting change has not
  // used up the spacing and this text appears at once. The change then has to wait for another 500
  // ms.
  TipsViewSystem.show("a text");
  pass(300);
  expect(shown().map(([title]) => title)).toEqual(["a text"]);
  pass(400);
  expect(shown().map(([title]) => title)).toEqual(["a text", "1500"]);
  expect(service.layer.children[1]).toMatchObject({ lblAdd: { text: "+300" } });
  pass(1000);
  // The change is cleared before its label is pushed, so a later retry finds nothing to show. The
  // first label may or may not have ended by now, hence no exact number.
  expect(shown().filter(([title]) => title === "1500").length).toBeLessThan(2);
});

test("A change of power that is undone before it is shown gives no notice", () => {
  TipsViewSystem.show("a text");
  TipsViewSystem.power(1500, 1000);
  // The waiting change began at 1000, and this one returns to 1000, so both are discarded. The
  // text before them matters: without it, the first change would have been shown immediately.
  TipsViewSystem.power(1000, 1500);
  pass(700);
  expect(shown().map(([title]) => title)).toEqual(["a text"]);
});

test("Each new notice pushes the older ones up, until all have disappeared", () => {
  TipsViewSystem.show("old");
  pass(600);
  TipsViewSystem.show("new");
  pass(200);
  // The second text lies 100 lower within the layer while the layer moves up by 100, so it stays
  // at 568. The first has an offset of only 50 and ends at 568 + 50 - 100 = 518.
  expect(shown()).toEqual([
    ["old", 518],
    ["new", 568],
  ]);
  pass(2500);
  expect(topLayer.children).toEqual([]);
  // The end of the last label has set the count back to 0. Without that, the offsets would grow
  // from one burst of texts to the next.
  TipsViewSystem.show("later");
  pass(200);
  expect(shown()).toEqual([["later", 568]]);
});

// An unchanged power counts as "down", because only a change above 0 selects the first page, and
// its 0 gets no sign.
test.each([
  [1100, "up", "+100"],
  [900, "down", "-100"],
  [1000, "down", "0"],
])("A change of power from 1000 to %i is shown as %s, %s", (power, page, change) => {
  TipsViewSystem.power(power, 1000);
  const [label] = NoticeService.instance.layer.children as (Label & Record<string, Label>)[];
  expect([label.title, label.getController("type")!.page]).toEqual([String(power), page]);
  expect(label[page === "up" ? "lblAdd" : "lblSub"]).toMatchObject({ text: change, visible: true });
});

test("Pictures appear one after another and fly away", () => {
  // The flights must not depend on real picture files.
  vi.spyOn(ResMgr, "getResAsync").mockResolvedValue(undefined);
  TipsViewSystem.flyImg(["a_png", "b_png", "c_png"]);
  const seen = () => topLayer.children.map((icon) => [(icon as { url?: string }).url, Math.round(icon.x)]);
  pass(100);
  expect(seen()).toEqual([["a_png", 320]]);
  pass(60);
  expect(seen().map(([url]) => url)).toEqual(["a_png", "b_png"]);
  pass(400);
  expect(seen().map(([url]) => url)).toEqual(["b_png", "c_png"]);
  pass(500);
  expect(seen()).toEqual([]);
});

test("Automatic windows open one by one, when no other window is open and no fight is running", () => {
  // Whatever is in this array blocks the queue. The mocked `open` adds its target, so each opened
  // window holds back the next until the array is emptied.
  const above: Window[] = [{} as Window];
  vi.spyOn(FairyGUI, "getOpenUIListAtTopScreen").mockImplementation(() => above);
  const open = vi.spyOn(FairyGUI, "open").mockImplementation((target) => void above.push(target as never));
  const opened = () => open.mock.calls.map(([target]) => target);
  const service = NoticeService.instance;
  const gift = service.popup("LimitGiftActivityView", 3);
  // Ids count up from 0, so a valid id can be falsy.
  expect(gift).toBeTypeOf("number");
  expect(service.popup("LimitGiftActivityView", 4)).toBeUndefined();
  service.popup("AdvertisingView");
  // This skips the check for a waiting window of the same type, so AdvertisingView is in the queue
  // twice.
  service.popupEach("AdvertisingView", 2);
  service.cancelPopup(service.popup("RankView")!);
  expect(open).not.toHaveBeenCalled();

  above.length = 0;
  const fight = vi.spyOn(FairyGUI, "isUiShow").mockReturnValue(true);
  EventMgr.dispatch(GameEvent.windowListChanged);
  expect(open).not.toHaveBeenCalled();
  fight.mockRestore();
  const surprise = vi.spyOn(MyGame.inst.stage!.touches.guard, "surprise");
  EventMgr.dispatch(GameEvent.windowListChanged);
  // The window opened by the first event now covers the screen, so the second event opens nothing.
  EventMgr.dispatch(GameEvent.windowListChanged);
  expect(opened()).toEqual([["LimitGiftActivityView", 3]]);
  // While it loads, taps on what is in sight still count.
  expect(surprise).not.toHaveBeenCalled();
  // Calls the first callback that popupEach has handed to `open`, as if the window had appeared.
  open.mock.calls[0]![1]![0]();
  expect(surprise).toHaveBeenCalledOnce();
  above.length = 0;
  EventMgr.dispatch(GameEvent.windowListChanged);
  above.length = 0;
  EventMgr.dispatch(GameEvent.windowListChanged);
  expect(opened().slice(1)).toEqual([
    ["AdvertisingView", undefined],
    ["AdvertisingView", 2],
  ]);
});
