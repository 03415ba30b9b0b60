/*
 * Takes windows through opening, covering, closing and reuse on one stage whose frames the tests
 * step by hand. `beforeEach` sets up the stage and two small packages once, then clears away what
 * the previous test has left. `DoorView1` writes its life cycle to the shared `log`; its
 * subclasses change the option or single hooks and are registered, because `FairyGUI` opens
 * windows by name. A test typically opens a window, lets time run with `pass` and compares the
 * log, the list of open windows and the children of the layer.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { faults } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import { http } from "#engine/http.ts";
import { resources } from "#engine/resources/resources.ts";
import { Shape } from "#engine/Shape.ts";
import { Stage } from "#engine/Stage.ts";
import { blankTexture } from "#engine/textures.ts";
import type { Button } from "#kit/Button.ts";
import type { Component } from "#kit/Component.ts";
import { Drift } from "#kit/Drift.ts";
import { buttonComponent, component, type Layout, part } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { logger } from "#shell/util/log.ts";
import { FairyGUI } from "./FairyGUI.ts";
import { GameWindow } from "./GameWindow.ts";
import { MyGame } from "./MyGame.ts";
import { type WindowOption, WindowOptionType } from "./WindowOptionType.ts";

const Close = buttonComponent({ size: [40, 40], children: {} });
/**
 * The button ends at the right edge of the frame, 260 + 40 = 300. The frame fills the whole view,
 * so a window reaches the button as `frame.btnClose`.
 */
const Frame = component({ size: [300, 200], children: { btnClose: part("Doors/Close", [260, 0, 40, 40]) } });
const DoorView = component({ size: [300, 200], children: { frame: part("Doors/Frame", [0, 0, 300, 200]) } });

/**
 * Brings layouts into the shape of a package source: the record of children becomes a list in
 * which each child carries its own name.
 */
function packageOf(name: string, layouts: Record<string, Layout>): object {
  const components = Object.entries(layouts).map(([name, { source, children }]) => [
    name,
    { ...source, children: Object.entries(children).map(([child, made]) => ({ name: child, ...made })) },
  ]);
  return { name, components: Object.fromEntries(components), pictures: {} };
}

const files: Record<string, object> = {
  "a.json": packageOf("Doors", { Close, Frame, DoorView }),
  "b.json": packageOf("CommonPlus", {}),
};
const log: string[] = [];

class DoorView1 extends GameWindow {
  frame!: Component & { btnClose: Button };
  constructor(...args: unknown[]) {
    // `new.target` is the class being made, so a subclass hands over its own static `preset`. An
    // instance field could not serve here, as `this` does not exist before `super` returns.
    super("DoorView", "Doors", new.target.preset());
    log.push(`made ${args.join()}`);
  }
  static preset(): WindowOption {
    return WindowOptionType.DIALOG;
  }
  /**
   * Receives all arguments of the opening, while `commitProperties` finds only the first one in
   * `data`: `["DoorView1", 5, 2]` gives "data 5,2" here and "commit 5" there.
   */
  override setWinData(...args: unknown[]): void {
    log.push(`data ${args.join()}`);
  }
  override onInit(): void {
    super.onInit();
    log.push("init");
  }
  override onLoad(): void {
    log.push("load");
  }
  override onShow(): void {
    log.push("show");
  }
  override onOpen(): void {
    log.push("open");
  }
  override onHide(): void {
    log.push("hide");
  }
  override onClose(): void {
    log.push("close");
  }
  protected override commitProperties(): void {
    log.push(`commit ${this.data}`);
  }
}
register("DoorView1", DoorView1);

class KeptView extends DoorView1 {
  static override preset = () => WindowOptionType.FULL;
  /**
   * With this value a closed window can serve the next opening as the same object, without a
   * second `onInit`. The tests about reuse rely on it.
   */
  override destoryType = 1;
}
register("KeptView", KeptView);

register(
  "BrokenView",
  class extends DoorView1 {
    override onLoad(): void {
      throw new Error("on purpose");
    }
  },
);

class BarView extends DoorView1 {
  static override preset = () => ({ ...WindowOptionType.VIEW, disWindow: true });
}
register("BarView", BarView);

class CityView extends DoorView1 {
  static override preset = () => WindowOptionType.SCREEN;
}
register("CityView", CityView);

let stage: Stage | null = null;

beforeEach(async () => {
  // `MyGame.inst`, the resources and `FairyGUI` are shared by all tests, so only the first test
  // that runs sets them up.
  if (!stage) {
    stage = new Stage();
    http.fetch = async (address) => new Response(JSON.stringify(files[address]));
    const json = (url: string) => ({ type: "json", url }) as const;
    const groups = { Doors: ["Doors"], CommonPlus: ["CommonPlus"] };
    resources.addManifest(
      { version: "", resources: { Doors: json("a.json"), CommonPlus: json("b.json") }, groups },
      "",
    );
    MyGame.inst.open(stage);
    MyGame.inst.fit(640, 1136);
    FairyGUI.start();
  }
  for (const { className } of FairyGUI.getOpenUIList()) FairyGUI.close(className);
  // Closing takes time and writes to the log. The pool is therefore cleared after this wait and
  // the log emptied last; otherwise a test could meet a kept window or a late "close" from the
  // test before.
  await pass(400);
  FairyGUI.clearPool();
  await pass(100);
  log.length = 0;
});

/** Lets time pass: runs frames and gives promises time to settle between them. */
async function pass(time: number): Promise<void> {
  // Time moves in whole frames of 20 ms, so odd amounts are rounded up: `pass(250)` runs 13
  // frames, or 260 ms, and `pass(0)` runs none. The timeout before each frame lets pending
  // promises go first.
  for (let left = time; left > 0; left -= 20) {
    await new Promise((resolve) => setTimeout(resolve, 0));
    frames.step(20);
  }
}

/**
 * The masks of dialogs lie in this layer too, so an empty list also proves that no mask has stayed
 * behind.
 */
const layer = () => MyGame.inst.uiLayer2.children;
const windows = () => FairyGUI.getOpenUIList().map(({ className }) => className);

test("A dialog goes through its life cycle in order, and its close button closes it", async () => {
  const opened = vi.fn();
  FairyGUI.open(["DoorView1", 5, 2], [opened, null]);
  // Constructor and `setWinData` run within the call of `open` itself; the remaining steps need
  // loading and frames.
  expect(log).toEqual(["made 5,2", "data 5,2"]);
  await pass(400);
  expect(log).toEqual(["made 5,2", "data 5,2", "init", "load", "show", "commit 5", "open"]);
  expect(opened).toHaveBeenCalledTimes(1);
  const [window] = FairyGUI.getOpenUI("DoorView1") as DoorView1[];
  // The dialog is centred on the stage of 640 x 1136: (640 - 300) / 2 = 170 and (1136 - 200) / 2 =
  // 468. A scale of 1 shows that the opening effect has ended.
  expect([window.ui!.x, window.ui!.y, window.ui!.scaleX]).toEqual([170, 468, 1]);
  FairyGUI.click(window.frame.btnClose);
  await pass(100);
  expect(log.slice(-2)).toEqual(["hide", "close"]);
  expect([windows(), layer()]).toEqual([[], []]);
});

test("A second quick tap does not open the same window again", async () => {
  // The button is in the top layer, so the dialog and its mask in `uiLayer2` do not catch the
  // later taps.
  const button = MyGame.inst.topLayer.addChild(new Shape(50, 50));
  button.on("touchTap", () => FairyGUI.open("DoorView1"));
  // The taps come at 0, 200 and 800 ms. The one at 200 ms is dropped; the one at 800 ms runs
  // `onOpen` again on the window that is already there, hence two "open" lines but one window.
  for (const pause of [200, 600, 400]) {
    stage!.touches.begin(20, 20);
    stage!.touches.end(20, 20);
    await pass(pause);
  }
  button.dispose();
  expect(log.filter((line) => line === "open")).toHaveLength(2);
  expect(windows()).toEqual(["DoorView1"]);
});

test("A tap beside a dialog closes it, unless a full-screen window covers it", async () => {
  FairyGUI.open("DoorView1");
  FairyGUI.open("KeptView");
  await pass(400);
  const tapOutside = () => {
    stage!.touches.begin(20, 20);
    stage!.touches.end(20, 20);
  };
  // The tap hits the screen above.
  tapOutside();
  await pass(100);
  expect(windows()).toEqual(["DoorView1", "KeptView"]);
  FairyGUI.close("KeptView");
  // Taps soon after a closing do not count, so the wait must be longer than that pause before the
  // tap can reach the mask.
  await pass(600);
  tapOutside();
  await pass(200);
  expect(windows()).toEqual([]);
});

test("The mask closes only the window below which it lay when the finger came down, and only inside the game area", async () => {
  class LowerView extends DoorView1 {}
  register("LowerView", LowerView);
  stage!.setSize(640, 1376);
  MyGame.inst.fit(640, 1376, 30);
  FairyGUI.open("LowerView");
  await pass(400);
  FairyGUI.open("DoorView1");
  await pass(1000);
  // This point is on the stage, which is now 1376 high, but below the game area, so the tap must
  // leave both windows open.
  stage!.touches.begin(20, 1370);
  stage!.touches.end(20, 1370);
  await pass(1000);
  expect(windows()).toEqual(["LowerView", "DoorView1"]);
  // The page is busy, so both taps arrive before the next frame.
  stage!.touches.begin(20, 60);
  stage!.touches.end(20, 60);
  // The first tap has closed `DoorView1`. This second finger came down while the mask still
  // belonged to that window, so lifting it 100 ms later must not close `LowerView`, even if the
  // mask lies below that one by then.
  stage!.touches.begin(20, 60);
  await pass(100);
  stage!.touches.end(20, 60);
  await pass(400);
  // The size is put back before the comparison, so a failure here does not leave the later tests
  // with the wrong stage.
  stage!.setSize(640, 1136);
  MyGame.inst.fit(640, 1136);
  expect(windows()).toEqual(["LowerView"]);
});

test("A finger on its way hits nothing when a closed window finally leaves", async () => {
  let leave = () => {};
  class LingeringView extends DoorView1 {
    static override preset = () => ({
      ...WindowOptionType.FULL,
      // Keeps `done` instead of calling it, so the closed window stays until the test calls
      // `leave`.
      fadeout: (_view: unknown, done: () => void) => void (leave = done),
    });
  }
  register("LingeringView", LingeringView);
  const below = MyGame.inst.uiLayer2.addChild(new Shape(640, 1136));
  const heard = vi.fn();
  below.on("touchTap", heard);
  const tapsHeard = () => {
    stage!.touches.begin(20, 20);
    stage!.touches.end(20, 20);
    return heard.mock.calls.length;
  };
  FairyGUI.open("LingeringView");
  await pass(400);
  FairyGUI.close("LingeringView");
  await pass(1500);
  // The window leaves 1500 ms after it was closed. The pause for taps must count from here:
  // counted from `close`, it would be over already and the early tap would be heard.
  leave();
  await pass(300);
  const early = tapsHeard();
  await pass(200);
  // `heard` is never reset, so the numbers add up: 0 after the tap at 300 ms, 1 after the one at
  // 500 ms.
  const later = tapsHeard();
  below.dispose();
  expect([early, later]).toEqual([0, 1]);
});

test("Taps on a screen count while the one that it has replaced closes", async () => {
  class NextView extends CityView {}
  register("NextView", NextView);
  FairyGUI.open("CityView");
  await pass(2000);
  FairyGUI.open("NextView");
  await pass(500);
  FairyGUI.close("CityView");
  await pass(100);
  // `NextView` already covered this point, near the middle of the stage, when `CityView` closed.
  // Nothing new has appeared under the finger, so a tap there is meant.
  const { guard } = stage!.touches;
  expect([windows(), guard.isUnmeant(320, 560)]).toEqual([["NextView"], false]);

  // A window of a higher layer has covered it all the time.
  class CurtainView extends DoorView1 {
    static override preset = () => ({ ...WindowOptionType.FULL, layer: MyGame.inst.topLayer });
  }
  register("CurtainView", CurtainView);
  FairyGUI.open("CurtainView");
  await pass(500);
  // Opens below the curtain, which is in the top layer. Although the screen has been open for 2000
  // ms, the player first sees it when the curtain goes, so a tap right then is not meant.
  FairyGUI.open("CityView");
  await pass(2000);
  FairyGUI.close("CurtainView");
  await pass(100);
  expect([windows(), guard.isUnmeant(320, 560)]).toEqual([["NextView", "CityView"], true]);
});

test("A tap closes a gain only after the player has seen it, even if the window was open already", async () => {
  class PrizeView extends DoorView1 {
    override onLoad(): void {
      this.closeOnTap();
    }
  }
  register("PrizeView", PrizeView);
  // Looks at the list directly after the tap, without another frame: a window that closes leaves
  // the list at once, whatever its effect still does.
  const isOpenAfter = async (pause: number, y = 560) => {
    await pass(pause);
    stage!.touches.begin(320, y);
    stage!.touches.end(320, y);
    return windows().length > 0;
  };
  const open: boolean[] = [];
  FairyGUI.open("PrizeView");
  open.push(await isOpenAfter(250));
  await pass(2000);
  FairyGUI.open("PrizeView");
  // Opening the window again starts the delay anew. The tap after 250 ms is ignored although the
  // window has been there for over two seconds; the one 300 ms later closes it.
  open.push(await isOpenAfter(250), await isOpenAfter(300));
  expect(open).toEqual([true, true, false]);

  // A slow phone needs half a second to draw the window. The player taps somewhere else than before.
  await pass(200);
  // The clock stands still, 20 ms ahead, while the window reaches the stage; then a single frame
  // takes 500 ms. That frame must not count as time in which the gain was seen: a tap 300 ms after
  // it closes nothing, one at 500 ms does.
  const clock = vi.spyOn(frames, "now", "get").mockReturnValue(frames.now + 20);
  FairyGUI.open("PrizeView");
  await vi.waitFor(() => expect(FairyGUI.getOpenUI("PrizeView")[0]!.stage).toBeTruthy());
  clock.mockRestore();
  frames.step(500);
  expect([await isOpenAfter(300, 700), await isOpenAfter(200, 700)]).toEqual([true, false]);
});

test("While a dialog is opening, its mask is already in place and a tap beside it closes nothing", async () => {
  class UpperView extends DoorView1 {}
  register("UpperView", UpperView);
  FairyGUI.open("DoorView1");
  await pass(400);
  FairyGUI.open("UpperView");
  await pass(60);
  const tapBeside = () => {
    stage!.touches.begin(20, 20);
    stage!.touches.end(20, 20);
  };
  // The order of the layer is the order of drawing, so the mask has to lie between the two
  // windows. After 60 ms the upper one is not yet `showed`, which proves that the mask did not
  // wait for the effect.
  const [lower, mask, upper] = layer();
  expect([lower, upper]).toEqual([FairyGUI.getOpenUI("DoorView1")[0], FairyGUI.getOpenUI("UpperView")[0]]);
  expect([mask instanceof GameWindow, (upper as GameWindow).showed]).toEqual([false, false]);
  tapBeside();
  await pass(400);
  expect(windows()).toEqual(["DoorView1", "UpperView"]);
  // A window that is opened again from below appears with its effect.
  FairyGUI.open("DoorView1");
  await pass(60);
  tapBeside();
  await pass(400);
  expect(windows()).toEqual(["UpperView", "DoorView1"]);
});

test("A window that fails while opening is reported once and removed completely", async () => {
  const report = vi.spyOn(faults, "report").mockReturnValue();
  const never = vi.fn();
  FairyGUI.open("BrokenView", [never, null]);
  await pass(300);
  // The callback for a finished opening must stay silent too, and the empty layer includes the
  // mask.
  expect([windows(), layer(), never.mock.calls.length]).toEqual([[], [], 0]);
  expect(report.mock.calls.map(([message]) => message)).toEqual(["窗口打开错误:BrokenView"]);
});

test("A window with a missing package never runs its closing code", async () => {
  const report = vi.spyOn(logger, "error").mockImplementation(() => {});
  class LostView extends GameWindow {
    constructor() {
      // The manifest has no package "Lost", so the window never gets a view. It extends
      // `GameWindow` directly, and its `onHide` is the only hook that could write to the log.
      super("LostView", "Lost", WindowOptionType.DIALOG);
    }
    override onHide(): void {
      log.push("hide");
    }
  }
  register("LostView", LostView);
  FairyGUI.open("LostView");
  await pass(300);
  FairyGUI.close("LostView");
  await pass(300);
  expect([windows(), layer(), log]).toEqual([[], [], []]);
  report.mockRestore();
});

test("A window that closes itself or fails is closed once, removed completely and not reused", async () => {
  vi.spyOn(faults, "report").mockReturnValue();
  class HastyView extends DoorView1 {
    static override preset = () => WindowOptionType.SCREEN;
    override onLoad(): void {
      this.close();
      // Added after the window has closed itself. The listener must go all the same, or the event
      // sent at the end would log "bell".
      this.on(GameEvent.LOGINED, () => log.push("bell"));
    }
  }
  class StubbornView extends KeptView {
    /**
     * Closes again in the middle of closing and then fails; neither may run `onHide` or `onClose`
     * twice.
     */
    override onUnload(): void {
      this.close();
      throw new Error("on purpose");
    }
  }
  register("HastyView", HastyView);
  register("StubbornView", StubbornView);
  // A registered class that is no window: opening it must leave nothing in the list or the layer.
  register("DoorCell", class {});
  for (const name of ["HastyView", "StubbornView", "DoorCell"]) FairyGUI.open(name);
  await pass(300);
  expect(windows()).toEqual(["StubbornView"]);
  const [first] = FairyGUI.getOpenUI("StubbornView");
  // The pauses are 0, 300 and 600 ms, so `close` is called at once again, and once more when the
  // window is long gone.
  for (let time = 0; time < 3; time++) {
    first.close();
    await pass(time * 300);
  }
  // Both events would reach whatever a removed window still listens with.
  EventMgr.dispatch(GameEvent.LOGINED);
  MyGame.inst.emit("resize");
  expect([windows(), layer()]).toEqual([[], []]);
  expect(log.filter((line) => /close|hide|bell/.test(line))).toEqual(["hide", "close", "hide", "close"]);
  // A window that failed is not kept for the next opening.
  FairyGUI.open("StubbornView");
  await pass(300);
  expect(FairyGUI.getOpenUI("StubbornView")[0]).not.toBe(first);
  FairyGUI.close("StubbornView");
  await pass(300);
});

test("If a cell fails while its window closes, the rest of the window is still removed", async () => {
  const report = vi.spyOn(faults, "report").mockReturnValue();
  class TornCell {
    dispose(): void {
      throw new Error("on purpose");
    }
  }
  class TornView extends DoorView1 {
    /**
     * Binds the child "frame" to a cell whose `dispose` throws, so the failure comes from inside
     * the removal of the window.
     */
    override frame = onChild(TornCell) as never;
  }
  register("TornView", TornView);
  FairyGUI.open("TornView");
  await pass(400);
  // Taken before closing, as the test needs the view itself to see that it was disposed of despite
  // the failure.
  const { ui } = FairyGUI.getOpenUI("TornView")[0] as DoorView1;
  FairyGUI.close("TornView");
  await pass(400);
  expect([windows(), ui!.disposed, report.mock.calls.length]).toEqual([[], true, 1]);
});

test("A window closed during its opening effect does not come back", async () => {
  FairyGUI.open("DoorView1");
  // Three frames are enough for the dialog to be on the stage but not for its effect to end, so
  // the end of the effect would still be to come.
  await pass(60);
  const [window] = FairyGUI.getOpenUI("DoorView1") as DoorView1[];
  window.close(false);
  await pass(400);
  expect([windows(), layer(), log.includes("open"), log.at(-1)]).toEqual([[], [], false, "close"]);
});

test("A window that is closed while it loads never appears", async () => {
  class HeavyView extends DoorView1 {
    /**
     * Closes the window before its loading has ended. When the promise settles 100 ms later, the
     * opening must stop there instead of going on to `onLoad`.
     */
    override async load(): Promise<void> {
      this.close();
      await pass(100);
    }
  }
  register("HeavyView", HeavyView);
  FairyGUI.open("HeavyView");
  await pass(600);
  expect([windows(), layer(), log.includes("load")]).toEqual([[], [], false]);
});

test("A window closed right after loading is never reported as shown", async () => {
  FairyGUI.open("KeptView");
  // Goes frame by frame to catch the gap between `onLoad` and `onShow`; a fixed wait could miss
  // it.
  while (!log.includes("load")) await pass(20);
  FairyGUI.close("KeptView");
  await pass(400);
  expect(log).toEqual(expect.arrayContaining(["load", "hide", "close"]));
  expect(log).not.toContain("show");
});

test("A kept window that is opened again while closing is reused", async () => {
  FairyGUI.open("KeptView");
  await pass(400);
  const [window] = FairyGUI.getOpenUI("KeptView");
  FairyGUI.close("KeptView");
  await pass(60);
  FairyGUI.open(["KeptView", "again"]);
  await pass(600);
  expect(FairyGUI.getOpenUI("KeptView")).toEqual([window]);
  expect(layer()).toEqual([window]);
  expect([window.data, log.filter((line) => line === "init").length]).toEqual(["again", 1]);
});

test("The top window is active, and the one below is frozen until it is on top again", async () => {
  FairyGUI.open("KeptView");
  await pass(400);
  const [below] = FairyGUI.getOpenUI("KeptView") as KeptView[];
  FairyGUI.open("DoorView1");
  // The view becomes a texture only some time after it was covered, hence the long wait. The way
  // back is quick: 100 ms after the dialog closes, the window is active and drawn live again.
  await pass(2600);
  expect([below.activated, below.ui!.view.isCachedAsTexture]).toEqual([false, true]);
  FairyGUI.close("DoorView1");
  await pass(100);
  expect([below.activated, below.ui!.view.isCachedAsTexture]).toEqual([true, false]);
});

test("Only dialogs count as windows above a screen, not bars that were opened later", async () => {
  const above = () => FairyGUI.getOpenUIListAtTopScreen().map(({ className }) => className);
  // `BarView` has `disWindow`, so it is in the list of open windows but not among those above the
  // screen.
  for (const name of ["CityView", "BarView"]) FairyGUI.open(name);
  await pass(400);
  expect([windows(), above()]).toEqual([["CityView", "BarView"], []]);
  FairyGUI.open("DoorView1");
  await pass(400);
  expect(above()).toEqual(["DoorView1"]);
});

test("A window that opens under another one is frozen as well", async () => {
  FairyGUI.open("KeptView");
  FairyGUI.open("DoorView1");
  await pass(2600);
  const [below] = FairyGUI.getOpenUI("KeptView") as KeptView[];
  expect([below.activated, below.ui!.view.isCachedAsTexture]).toEqual([false, true]);
});

test("Listeners that a window has added are removed when it closes", async () => {
  const heard = vi.fn();
  FairyGUI.open("KeptView");
  await pass(400);
  const [window] = FairyGUI.getOpenUI("KeptView") as KeptView[];
  // One listener is on the global events, the other on a display object that outlives the window.
  // A kept window is not destroyed, so closing itself must remove both.
  window.on(GameEvent.LOGINED, heard);
  window.onDisplayEvent(stage!, "resize", heard);
  FairyGUI.close("KeptView");
  await pass(400);
  EventMgr.dispatch(GameEvent.LOGINED);
  stage!.emit("resize");
  expect(heard).not.toHaveBeenCalled();
});

test("Opening a window that is already open does not double its listeners", async () => {
  const [asked, ofView, over] = [vi.fn(), vi.fn(), vi.fn()];
  class ShopView extends KeptView {
    override onInit(): void {
      super.onInit();
      // Added once with the view, so it has to survive further openings, whereas `onLoad` may run
      // again and must not add to what it added before. One call each proves both.
      this.onDisplayEvent(this.ui!, "scroll", () => ofView());
    }
    override onLoad(): void {
      this.addClickListener(this.frame, () => asked());
      this.whenOver(over);
    }
  }
  register("ShopView", ShopView);
  for (let time = 0; time < 3; time++) {
    FairyGUI.open("ShopView");
    await pass(time * 200);
  }
  const [window] = FairyGUI.getOpenUI("ShopView") as ShopView[];
  FairyGUI.click(window.frame as unknown as Component);
  window.ui!.emit("scroll");
  expect([asked.mock.calls.length, ofView.mock.calls.length, over.mock.calls.length]).toEqual([1, 1, 1]);
  FairyGUI.close("ShopView");
  await pass(400);
  // What was given to `whenOver` had run once during the repeated openings; closing runs it for
  // the last one.
  expect(over).toHaveBeenCalledTimes(2);
});

test("Window events are sent in order, once for each opening", async () => {
  const names = [
    GameEvent.window_load_start,
    GameEvent.window_show_finish,
    GameEvent.openUI,
    "closeUI://DoorView1",
  ] as const;
  const heard: string[] = [];
  const owner = {};
  // The shared `owner` lets one call of `removeEvents` take all four listeners away before the
  // comparison.
  for (const name of names) EventMgr.addEventListener(name, () => heard.push(name), owner);
  FairyGUI.open("DoorView1");
  await pass(300);
  FairyGUI.close("DoorView1");
  await pass(100);
  EventMgr.removeEvents(owner);
  expect(heard).toEqual(names);
});

test("Animations in a window pause while another window covers it, and end when they are removed", async () => {
  FairyGUI.open("DoorView1");
  await pass(400);
  const [window] = FairyGUI.getOpenUI("DoorView1");
  const drift = new Drift(blankTexture(8, 8), { src: "", count: 1, speed: [20, 0] });
  drift.setSize(600, 600);
  window!.ui!.addChild(drift);
  // Compares the first piece of the pattern before and after ten frames; standing still means that
  // the animation gets no time.
  const moved = async () => {
    const { x } = drift.children[0]!;
    await pass(200);
    return drift.children[0]!.x !== x;
  };
  expect(await moved()).toBe(true);
  FairyGUI.open("KeptView");
  await pass(400);
  expect(await moved()).toBe(false);
  FairyGUI.close("KeptView");
  await pass(400);
  expect(await moved()).toBe(true);
  drift.removeFromParent();
  expect(await moved()).toBe(false);
});
