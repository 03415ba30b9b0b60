/*
 * Runs the widgets on one shared stage and checks what the player would see after taps, passing
 * time and new data. `bind` creates a view from the `common` package and gives it to its render
 * class, and `pass` moves the frames on by hand, so that no test waits for real time. Before each
 * test the player is set up afresh and the loading of resources is replaced; after it, the spies
 * are undone.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { Color } from "#declarations/Color.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { Container } from "#engine/Container.ts";
import { frames } from "#engine/frames.ts";
import { resources } from "#engine/resources/resources.ts";
import type { Stage } from "#engine/Stage.ts";
import { TextField } from "#engine/text/TextField.ts";
import type { Component } from "#kit/Component.ts";
import { packages } from "#kit/packages.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import { addPlug } from "#kit/plugs.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { Dragonbones } from "#shell/skeleton/Dragonbones.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { CardUIModel } from "./CardUIModel.ts";
import { showExperience } from "./experienceBar.ts";
import { FacePanel } from "./FacePanel.ts";
import { GameUtils } from "./GameUtils.ts";
import { GPlug_open } from "./GPlug_open.ts";
import { MoneyCostBar } from "./MoneyCostBar.ts";
import { MoneyCostLabel } from "./MoneyCostLabel.ts";

let stage: Stage;

// The stage is created once, and the tests add their views to it. `bind` needs it, so it can only
// be called inside tests.
beforeAll(async () => {
  stage = await useGame();
});
beforeEach(() => {
  // Restoring the mocks after a test undoes this one as well, so it is set again each time.
  vi.spyOn(ResMgr, "getResAsync").mockResolvedValue(undefined);
  // Later tests count on these values: the money of 5000 decides which prices are red, and the id
  // 7 makes a portrait the player's own.
  MyData.user = { id: 7, level: 1, vip: 0, money: new Uint64(5000), json: {}, jsonExt: {} } as never;
});
afterEach(() => void vi.restoreAllMocks());

/**
 * Time is rounded up to whole steps of 10: `pass(25)` makes three steps, `pass(0)` none.
 */
function pass(time: number): void {
  for (let left = time; left > 0; left -= 10) frames.step(10);
}

function bind<Render extends { skinName?: unknown }>(
  type: new (view: Component) => Render,
  layout: string,
): Render {
  // The view is on the stage before its render class is constructed.
  const view = stage.addChild(packages.create(`common/${layout}`));
  const render = new type(view);
  render.skinName = view;
  return render;
}

// At level 1, 17 of 85 points fill 17 / 85 = 0.2 of the bar. The table has no level 151, so at
// level 150 `showExperience` sets both `max` and `value` to 1, and the large experience plays no
// part.
test.each([
  [1, 17, 0.2, "17/85"],
  [150, 55_543_625, 1, "已满级"],
])("The bar of level %i with the experience %i is filled to %d and reads %s", (level, exp, share, title) => {
  Object.assign(MyData.user, { level, exp });
  const bar = stage.addChild(packages.create<ProgressBar>("common/GoldBar"));
  showExperience(bar);
  expect([bar.share, bar.title]).toEqual([share, title]);
  bar.dispose();
});

test("A price is red if the player cannot pay it, and its currency is shown in the top bar", () => {
  // The map stands in for the top bar. Its key is the object that asked for a currency, so it also
  // shows whether a price has withdrawn its request.
  const prices = new Map<object, number>();
  const bar = {
    addResource: (id: number, price: object) => prices.set(price, id),
    delResource: (price: object) => prices.delete(price),
  };
  // Restoring the mocks does not undo a plain assignment, so the real layer is kept here and put
  // back at the end.
  const { resourceBarLayer } = MyGame.inst;
  MyGame.inst.resourceBarLayer = bar as never;
  const price = bind(MoneyCostLabel, "CostLabel");
  const own = price.title.color;
  // Lets two steps pass before reading, since the label need not be written at the moment of the
  // change.
  const written = () => {
    pass(20);
    return [price.title.text, price.title.color];
  };
  // 12345 is more than the 5000 that the player has, so the price is red, and it is shortened to
  // tens of thousands.
  price.setItemData([10000, 1002, 12345]);
  expect(written()).toEqual(["1.2万", Color.dark.text_unpass]);
  const { money } = MyData.user;
  MyData.user.money = new Uint64(20_000);
  // The money was replaced without notice; this event makes the label compare again.
  EventMgr.dispatch(GameEvent.resourceResult);
  expect(written()).toEqual(["1.2万", own]);
  MyData.user.money = money;
  // Exactly as much money as the price is enough: 5000 of 5000 is not red.
  price.value = 5000;
  expect(written()).toEqual(["5000", own]);
  // With `isShowMax`, the amount is written in full, followed by what the player owns. As it is no
  // cost now, 12345 against 5000 keeps the usual colour.
  Object.assign(price, { isShowMax: true, isCost: false, value: 12345 });
  expect(written()).toEqual(["12345/5000", own]);
  // A maximum that was set explicitly replaces the player's money behind the slash.
  price.max = 10;
  expect([written()[0], ...prices.values()]).toEqual(["12345/10", 1002]);
  price.type = 1001;
  pass(20);
  // The old currency must be gone, not just joined by the new one.
  expect([...prices.values()]).toEqual([1001]);
  price.ui.removeFromParent();
  expect(prices.size).toBe(0);
  MyGame.inst.resourceBarLayer = resourceBarLayer;
});

test("An amount changes with each tap, faster while a button is held, and stays within its limits", () => {
  const shortage = vi.spyOn(UIUtils, "checkItemOrMoneyCount").mockReturnValue(false);
  const bar = bind(MoneyCostBar, "AmountBar");
  // Presses a button for the given time and returns the amount after letting go. A short time
  // makes a tap, a time beyond `loogTapTimeout` a hold.
  const hold = (button: Container, time: number) => {
    button.emit("touchBegin");
    pass(time);
    button.emit("touchEnd");
    return bar.value;
  };
  // This avoids a step at the very moment when a touch becomes a hold, because rounding would decide the result.
  Object.assign(bar, { min: 1, max: 30, value: 4, itemCode: 1002, loogTapTimeout: 250 });
  expect(hold(bar.btnAdd as Container, 50)).toBe(5);
  // The hold adds 6 steps to 5, where a tap adds a single one.
  expect(hold(bar.btnAdd as Container, 550)).toBe(11);
  // The hold is long enough to go far below 1, so this shows that the lower limit stops it.
  expect(hold(bar.btnSub as Container, 2000)).toBe(1);
  bar.value = Number.NaN;
  // A value that is not a number becomes the lower limit.
  expect(bar.value).toBe(1);
  // The elements are evaluated from left to right, so the calls are counted after the hold. The
  // check has run once by then, and the tap at the limit below adds no call.
  expect([hold(bar.btnAdd as Container, 1300), shortage.mock.calls.length]).toEqual([30, 1]);
  hold(bar.btnAdd as Container, 50);
  expect([bar.value, bar.title.text, shortage.mock.calls.length]).toEqual([30, "30/30", 1]);
  bar.max = 0;
  bar.value = 5;
  // The maximum 0 is now below the minimum 1, and the maximum wins.
  expect(bar.value).toBe(0);
});

test("A tap on a portrait opens the page of its player, if it belongs to one", () => {
  const opened = vi.spyOn(FairyGUI, "open").mockImplementation(() => {});
  const toast = vi.spyOn(TipsViewSystem, "show").mockImplementation(() => {});
  // Only this one picture exists, so the head 404 below has none, yet its player's page still
  // opens.
  vi.spyOn(resources, "has").mockImplementation((name) => name === "hero10303_png");
  const face = bind(FacePanel, "FacePanel");
  const tap = () => face.frame.emit("touchTap");
  face.setData({ level: 12, head: 10303, picframeID: 99 });
  expect([face.levelText.text, face.face.url]).toEqual(["12", "hero10303_png"]);
  // The frame 99 is replaced by frame 1.
  expect((face.faceKuang.getObj() as unknown as { url: string }).url).toBe("picframe_1_png");
  tap();
  expect(opened).not.toHaveBeenCalled();
  face.setHead(404, true, 8, "夜航星");
  tap();
  // 7 is the player's own id, so his own page opens instead of the one for other players.
  face.setHead(10303, true, 7);
  tap();
  expect(opened.mock.calls.map(([target]) => target)).toEqual([
    ["PlayerInfoView", [8, "夜航星"]],
    "UserInfoMainView",
  ]);
  face.setHead(10303, true, 0);
  face.setLevel(0);
  tap();
  // Four taps open two pages and show one message: the first tap, before any player was set, does
  // nothing at all.
  expect([opened.mock.calls.length, toast.mock.calls, face.levelText.text]).toEqual([2, [["不可查看"]], ""]);
});

test("A hero model plays its latest action, then the one before, and is cleaned up when removed", () => {
  // Nothing is really loaded or played, so the test itself calls `onReady` and `onComplete` where
  // the skeleton would.
  vi.spyOn(Dragonbones.prototype, "load").mockImplementation(() => {});
  const play = vi.spyOn(Dragonbones.prototype, "setAction").mockImplementation(() => {});
  const model = stage.addChild(new CardUIModel());
  // Earlier calls are forgotten first, so the result is the last action started within one step,
  // or undefined if there was none.
  const played = () => {
    play.mockClear();
    pass(10);
    return play.mock.calls.at(-1);
  };
  model.load("hero_10303");
  model.setAction("wait");
  model.setAction("wait");
  pass(250);
  // Asking twice for the same action leaves one entry, and the miniature is shown while the
  // skeleton is not ready.
  expect([model.actions.length, model.miniature?.visible]).toEqual([1, true]);
  const skeleton = model.skin as unknown as { onReady(): void; onComplete(name: string): void };
  skeleton.onReady();
  model.setAction("attack_1", 1);
  expect(played()).toEqual(["attack_1", 1]);
  expect(model.miniature?.visible).toBe(false);
  skeleton.onComplete("attack_1");
  // The attack was to play once; when it ends, the waiting action underneath resumes.
  expect(played()).toEqual(["wait", 0]);
  model.setDirection(1);
  // The negative horizontal scale mirrors the figure; its size stays 1.25.
  expect([model.skin!.scaleX, model.skin!.scaleY]).toEqual([-1.25, 1.25]);
  model.removeFromParent();
  expect([model.skin, model.actions]).toEqual([null, []]);
  stage.addChild(model);
  // Adding the model to the stage again does not bring the hero back; it would have to be loaded
  // anew.
  expect([played(), model.skin]).toEqual([undefined, null]);
});

test("A control is hidden until its module is unlocked", () => {
  const control = new Container();
  const state = vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(false);
  addPlug(control, GPlug_open).open = 90;
  pass(20);
  expect(control.visible).toBe(false);
  state.mockReturnValue(true);
  // The event is named after the module's number, and the control appears at once, without another
  // step.
  OpenService.instance.emit("90", true);
  expect(control.visible).toBe(true);
  control.dispose();
  expect(OpenService.instance.hasListener("90")).toBe(false);
});

test("Helpers check names, mask special characters, and format stars, chest progress and links", () => {
  const refused = ["_a", "a b", "a__b", "a..b", "星😀", "-", "a<b>"];
  const fit = ["abc_1", "银翼", "a_.b", "", "Z9"];
  // `checkNameStr` returns true for names that must be refused, so the filter keeps exactly those.
  expect([...refused, ...fit].filter(GameUtils.checkNameStr)).toEqual(refused);
  expect(GameUtils.filterString("a(b)c…银翼<1>")).toBe("a*b*c*银翼*1*");
  // 5 stars give five entries, 7 give two that begin with star 2, and 13 give a single entry with
  // star 13.
  const rows = [0, 5, 7, 13].map((stars) => GameUtils.parseStarList(stars));
  expect(rows.map((row) => [row?.length, row?.[0].star])).toEqual([
    [undefined, undefined],
    [5, 5],
    [2, 2],
    [1, 13],
  ]);
  // The three chests stand at 1/4, 2/4 and 3/4 of the bar. 15 is halfway between 10 and 20, which
  // gives 0.375; 30 gives 0.75, and from 60 on the bar stays full.
  const filled = [0, 15, 30, 60, 99].map((value) => GameUtils.getBoxProgressPercent([10, 20, 30], value));
  expect([...filled, GameUtils.getBoxProgressPercent([], 5)]).toEqual([0, 0.375, 0.75, 1, 1, 0]);
  const caption = new TextField("[b]查看[/b]");
  GameUtils.setLinkStyleText(caption);
  // The second call must not wrap the link or escape the brackets again.
  GameUtils.setLinkStyleText(caption);
  expect(caption.text).toBe("[url=event:][u]&#91;b&#93;查看&#91;/b&#93;[/u][/url]");
});
