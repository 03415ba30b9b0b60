/*
 * Checks the kit from outside: a test describes a small layout, puts it on a stage through show or
 * showList, and then plays both the player and the clock. Fingers come from stage.touches and time
 * is advanced with frames.step, so places halfway through a movement can be compared with exact
 * numbers. The stage is new for each test, but the packages, the frames and the static fields of
 * ItemRender are shared. That is why showList resets the counters and why a test that mocks a
 * shared function restores it at its end.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { faults } from "#engine/errors.ts";
import type { FrameClip } from "#engine/FrameClip.ts";
import type { Picture } from "#engine/Picture.ts";
import { looks } from "#engine/looks.ts";
import type { Texture } from "#engine/pixi.ts";
import { Shape } from "#engine/Shape.ts";
import { Stage } from "#engine/Stage.ts";
import { blankTexture } from "#engine/textures.ts";
import { frames } from "#engine/frames.ts";
import { plainColor } from "#engine/text/TextField.ts";
import { ArrayCollection } from "./ArrayCollection.ts";
import type { Button } from "./Button.ts";
import type { Component } from "./Component.ts";
import "./kit.ts";
import {
  buttonComponent,
  component,
  group,
  type Layout,
  list,
  loader,
  part,
  progressComponent,
  shape,
  text,
} from "./layout/layout.ts";
import type { Group } from "./Group.ts";
import type { Cell, List } from "./List.ts";
import { Loader, pictureSource } from "./Loader.ts";
import { packages } from "./packages.ts";
import type { ProgressBar } from "./ProgressBar.ts";
import { FairyRender } from "./renders/FairyRender.ts";
import { GPageList } from "./renders/GPageList.ts";
import { GListItemRender } from "./renders/GListItemRender.ts";

let stage: Stage;

/**
 * Turns the named children of each layout into a list in the order in which they are written,
 * registers all layouts as one package and creates the first. The component under test must
 * therefore come first; the others are there for references such as "Test/Item".
 */
function show<Type extends Component>(layouts: Record<string, Layout>): Type {
  const components = Object.fromEntries(
    Object.entries(layouts).map(([name, { source, children }]) => [
      name,
      { ...source, children: Object.entries(children).map(([child, made]) => ({ name: child, ...made })) },
    ]),
  );
  packages.add({ name: "Test", components, pictures: {} }, () => undefined);
  return stage.addChild(packages.create(`Test/${Object.keys(layouts)[0]}`)) as unknown as Type;
}

/**
 * The expected places in the list tests follow from this size: rows are 50 high, and two cells fit
 * side by side into a list 200 wide.
 */
const Item = buttonComponent({ size: [100, 50], children: { title: text([0, 0, 100, 50]) } });

beforeEach(() => {
  stage = new Stage();
});

test("A controller's page changes what the layout says, and leaving the page restores it", () => {
  const view = show({
    Door: component({
      size: [100, 100],
      controllers: { state: ["open", "shut"], side: ["front", "back"] },
      children: { lock: shape([0, 0, 10, 10]), sign: text([5, 5, 40, 20], { text: "开" }) },
      show: { lock: { state: ["shut"], side: ["front"] } },
      pages: { state: { shut: { sign: { x: 50, text: "关", color: "#ff0000" } } } },
    }),
  });
  const [lock, sign] = view.children as [Component, Component & { text: string; color: number }];
  const look = () => [lock.visible, sign.x, sign.text, sign.color];
  const state = view.getController("state")!;
  // The lock needs both "shut" and "front". The side starts at "front", but the state starts at
  // "open", so the lock is hidden.
  expect(look()).toEqual([false, 5, "开", plainColor]);
  state.page = "shut";
  expect(look()).toEqual([true, 50, "关", 0xff0000]);
  view.getController("side")!.page = "back";
  expect(lock.visible).toBe(false);
  // The state has only two pages, so index 7 selects neither, and the sign must fall back to the
  // values of the layout.
  state.selectedIndex = 7;
  expect(look()).toEqual([false, 5, "开", plainColor]);
});

test("Once its reward was tapped away, a chest counts sooner than other things, unless it looks different", () => {
  // Each row changes the chest in one respect and gives the number of taps that it should hear in
  // all. The first row changes nothing and is the only one in which the chest hears a second tap.
  const looks: [change: (chest: Component) => void, hears: number][] = [
    [() => {}, 2],
    [({ pages }) => (pages.state = "empty"), 1],
    [(chest) => (chest.child("imgRed")!.visible = false), 1],
    [(chest) => Object.assign(chest.child("title")!, { text: "查看" }), 1],
  ];
  const heard = looks.map(([change]) => {
    // The variants run within one test, so beforeEach does not separate them; without a new stage,
    // the chest of the previous round would still be there.
    stage = new Stage();
    const chest = show<Component>({
      Chest: component({
        size: [100, 100],
        controllers: { state: ["full", "empty"] },
        children: { title: text([0, 0, 100, 50], { text: "领取" }), imgRed: shape([90, 0, 10, 10]) },
      }),
    });
    chest.name = "chest";
    let taps = 0;
    chest.on("touchTap", () => taps++);
    const tapAfter = (pause: number) => {
      // The pause passes in steps of 50 ms, as in a running game, and not as one long frame: 600
      // ms are 12 steps.
      for (let time = 0; time < pause; time += 50) frames.step(50);
      stage.touches.begin(50, 50);
      stage.touches.end(50, 50);
    };
    tapAfter(2000);
    // Covers the whole chest, so the next tap lands on the reward, which then removes itself. The
    // change to the chest happens while the reward is still there.
    const reward = Object.assign(new Shape(100, 100), { isPassing: true, tapPlace: { cameAt: frames.now } });
    stage.addChild(reward).on("touchTap", () => reward.removeFromParent());
    change(chest);
    tapAfter(600);
    tapAfter(600);
    return [taps, reward.stage];
  });
  // The null shows that the reward has left the stage in every variant, so a missing tap is not
  // due to a reward that still covers the chest.
  expect(heard).toEqual(looks.map(([, hears]) => [hears, null]));
});

test("Children hidden by code stay hidden on every page, and groups show, hide and move their members", () => {
  const view = show<Component & { a: Component; b: Component; both: Group }>({
    Box: component({
      size: [100, 100],
      controllers: { state: ["open", "shut"] },
      children: {
        a: shape([20, 30, 10, 10], { group: "both" }),
        b: shape([40, 30, 10, 10], { group: "both" }),
        both: group(),
      },
      show: { a: { state: ["open"] }, both: { state: ["open"] } },
    }),
  });
  const { a, b, both } = view;
  const state = view.getController("state")!;
  const seen = () => [a.visible, b.visible];
  // Code and page each have a say, and a child is seen only if both agree. Here code hides b while
  // the page shows it, and then shows a while the page hides it.
  b.visible = false;
  state.page = "shut";
  a.visible = true;
  expect(seen()).toEqual([false, false]);
  // The page allows both children again, but b stays hidden because code has hidden it.
  state.page = "open";
  expect(seen()).toEqual([true, false]);
  b.visible = true;
  both.visible = false;
  expect(seen()).toEqual([false, false]);
  both.visible = true;
  expect(seen()).toEqual([true, true]);
  // The group has no size of its own in the layout: its members span 20 to 50, which makes it 30
  // wide with its corner at (20, 30). Moving it to (50, 0) shifts both by 30 and -30, so b goes
  // from 40 to 70.
  both.setPosition(50, 0);
  expect([a.x, a.y, b.x, both.width]).toEqual([50, 0, 70, 30]);
});

test("A page takes the size of the loader that shows it, and a page without a class is empty", () => {
  show({ Page: component({ size: [300, 400], children: {} }) });
  const loader = stage.addChild(new Loader()).setUp({ sizing: "fit" });
  loader.setSize(640, 1000);
  const pages = new GPageList();
  pages.skinName = loader as unknown as Component;
  pages.itemRenderers = [FairyRender];
  pages.itemURLs = ["ui://Test/Page", ""];
  pages.switchPage(0);
  // The height changes after the page is shown, so the page must follow the loader later too. A
  // scale of 1 shows that the page was laid out anew at 640 by 1100 and not stretched from 300 by
  // 400.
  loader.height = 1100;
  const { x, y, width, height, scaleX } = loader.component!;
  expect([x, y, width, height, scaleX]).toEqual([0, 0, 640, 1100, 1]);
  const first = pages.page;
  // There is no renderer at index 1, so no render is made for it.
  pages.switchPage(1);
  expect([loader.component, pages.page]).toEqual([null, undefined]);
  pages.switchPage(0);
  expect(pages.page?.ui).toBe(loader.component);
  // Returning to a page makes a new render; the first one is not kept for reuse.
  expect(pages.page).not.toBe(first);
});

test("An external picture reacts to taps only if its layout makes it touchable", () => {
  const load = vi.spyOn(pictureSource, "load");
  // Calls back at once, so the test need not wait for a picture, and returns a function because
  // the caller gets one for ending the loading.
  load.mockImplementation((_address, done) => (done(blankTexture(40, 40)), () => {}));
  const view = show({
    Icons: component({
      size: [200, 100],
      children: {
        tapped: loader([0, 0, 100, 100], { url: "head", touchable: true }),
        seen: loader([100, 0, 100, 100], { url: "head" }),
      },
    }),
  });
  // Both pictures have content, so only the flag differs. A touch at x = 150 goes through the
  // second loader to the component behind it.
  expect([50, 150].map((x) => stage.hitTest(x, 50))).toEqual([view.child("tapped"), view]);
  load.mockRestore();
});

test("A picture that fills its box is cropped without a mask", () => {
  const load = vi.spyOn(pictureSource, "load");
  load.mockImplementation((_address, done) => (done(blankTexture(40, 40)), () => {}));
  const loader = stage.addChild(new Loader()).setUp({ sizing: "fill", valign: "top", url: "head" });
  const seen = () => {
    const { x, y, width, height, texture } = loader.content as Picture;
    const { frame } = texture!;
    return [x, y, width, height, frame.x, frame.y, frame.width, frame.height];
  };
  loader.setSize(100, 50);
  // The picture of 40 by 40 must be enlarged 2.5 times to cover a width of 100. A height of 50
  // then shows 50 / 2.5 = 20 of its rows, taken from the top because of valign.
  expect(seen()).toEqual([0, 0, 100, 50, 0, 0, 40, 20]);
  // Passes through an empty box on the way, since the crop must recover from a width of 0.
  // Afterwards 50 / 2.5 = 20 columns are seen, centred, so the frame begins at (40 - 20) / 2 = 10.
  loader.setSize(0, 50);
  loader.setSize(50, 100);
  expect(seen()).toEqual([0, 0, 50, 100, 10, 0, 20, 40]);
  expect(loader.view.mask).toBeFalsy();
  load.mockRestore();
});

test("When a component is resized, its children stay attached to edges and to each other", () => {
  const view = show({
    Frame: component({
      size: [200, 100],
      controllers: { side: ["right", "left"] },
      pages: { side: { left: { badge: { x: 40 } } } },
      children: {
        fill: shape([10, 10, 180, 80], { stick: ["width", "height"] }),
        close: shape([180, 0, 20, 20], { stick: "right" }),
        badge: shape([170, 0, 10, 10], { stick: "right", stickTo: "close" }),
      },
    }),
  });
  // The frame grows by 100 and 50. What sticks to a size grows by that much, what sticks to the
  // right edge moves by 100, and the badge moves with "close", from 170 to 270.
  view.setSize(300, 150);
  const places = view.children.map(({ x, y, width, height }) => [x, y, width, height]);
  expect(places).toEqual([
    [10, 10, 280, 130],
    [280, 0, 20, 20],
    [270, 0, 10, 10],
  ]);
  const pages = ["left", "right"].map((page) => {
    view.getController("side")!.page = page;
    return view.child("badge")!.x;
  });
  // The place that a page gives is meant for the original size, so it is moved as well: 40 + 100 =
  // 140. Going back must give the resized place, not the 170 of the layout.
  expect(pages).toEqual([140, 270]);
});

test("Tabs follow their controller, and a check button passes its new state to its listeners", () => {
  const view = show<Component & { a: Button; b: Button; c: Button }>({
    Tabs: component({
      size: [200, 50],
      controllers: { tab: ["a", "b"] },
      children: {
        a: part("Test/Item", [0, 0, 100, 50], { tab: ["tab", "a"] }),
        b: part("Test/Item", [100, 0, 100, 50], { tab: ["tab", "b"] }),
        c: part("Test/Item", [200, 0, 100, 50]),
      },
    }),
    Item,
  });
  expect([view.a.selected, view.b.selected]).toEqual([true, false]);
  stage.touches.begin(150, 20);
  stage.touches.end(150, 20);
  expect([view.a.selected, view.b.selected, view.getController("tab")!.page]).toEqual([false, true, "b"]);
  view.c.mode = "check";
  // The listener receives the new state, true, and sets the opposite. A single call shows that a
  // change of "selected" by code does not send "changed" again, which would otherwise go on in a
  // loop.
  const heard = vi.fn(({ data }) => (view.c.selected = !data));
  view.c.on("changed", heard);
  stage.touches.begin(250, 20);
  stage.touches.end(250, 20);
  expect([heard.mock.calls.length, view.c.selected]).toEqual([1, false]);
});

test("A transition starts after its delay, runs for its time and ends at its target values", () => {
  const view = show({
    Toast: component({
      size: [100, 100],
      children: { label: shape([10, 50, 10, 10]) },
      transitions: {
        t0: [
          { child: "label", for: 100, to: { y: -40 }, ease: "linear" },
          { child: "label", at: 100, to: { alpha: 0 } },
        ],
      },
    }),
  });
  const [label] = view.children;
  const done = vi.fn();
  view.getTransition("t0")!.play({ delay: 50, done });
  // The first step only uses up the delay. The second brings the label halfway, to 50 - 20 = 30.
  frames.step(50);
  frames.step(50);
  expect([label.y, done.mock.calls.length]).toEqual([30, 0]);
  // Goes 10 ms past the end. The label must stop exactly at 50 - 40 = 10, and the second step,
  // which has no length, takes effect at once when its moment at 100 ms comes.
  frames.step(60);
  expect([label.y, label.alpha, done.mock.calls.length]).toEqual([10, 0, 1]);
});

test("A transition of the component itself starts at its current position and can be repeated", () => {
  const number = show({
    Damage: component({
      size: [10, 10],
      children: {},
      transitions: { fly: [{ for: 100, to: { y: -40 }, ease: "linear" }], bob: [{ for: 100, to: { y: 6 } }] },
    }),
  });
  const fly = number.getTransition("fly")!;
  // Plays the flight from a given place, or from where the last one ended if y is null, and
  // returns the final place. The 150 ms are more than the flight's 100.
  const ends = (y: number | null, how = {}) => {
    if (y !== null) number.y = y;
    fly.play(how);
    frames.step(150);
    return number.y;
  };
  // The third flight starts again from 500 and not from 460: nobody has moved the object since, so
  // its own place is still 500.
  expect([ends(200), ends(500), ends(null)]).toEqual([160, 460, 460]);
  // Somebody moves the object during the transition, as happens to a cell whose row grows.
  fly.play();
  frames.step(50);
  // The object no longer stands where the transition put it, so 300 becomes its own place, and the
  // flight ends at 300 - 40 = 260.
  number.y = 300;
  frames.step(50);
  expect(number.y).toBe(260);
  // The object comes back from a pool, to the very place where its last flight ended.
  number.removeFromParent();
  stage.addChild(number);
  // The new y equals the place last shown, so comparing places cannot reveal the move. Unless the
  // old place is forgotten when the object leaves the stage, 300 would still count as its own and
  // the flight would end at 260.
  expect(ends(260)).toBe(220);
  // Interrupts an endless movement three times. Each start must continue from the object's own
  // place, 260, since otherwise the remaining distances would add up.
  for (let turn = 0; turn < 3; turn++) {
    number.getTransition("bob")!.play({ times: -1 });
    frames.step(30);
    number.getTransition("bob")!.stop();
  }
  number.getTransition("bob")!.time = 0;
  expect(number.y).toBe(260);
});

/**
 * Counts how many renders were made and writes the item into the button's title, where titles can
 * read it. The fields are static, so subclasses made within a test count here too.
 */
class ItemRender extends GListItemRender<number> {
  static made = 0;
  static log: unknown[] = [];
  constructor() {
    super();
    ItemRender.made++;
  }
  protected override dataChanged(): void {
    ItemRender.log.push([this.index, this.data]);
    (this.ui as Button).title = String(this.data);
  }
}

function showList(options: Parameters<typeof list>[1] = {}): List {
  const view = show<Component & { items: List }>({
    Shelf: component({
      size: [200, 200],
      children: { items: list([0, 0, 200, 200], { item: "Test/Item", ...options }) },
    }),
    Item,
  });
  ItemRender.made = 0;
  ItemRender.log = [];
  return view.items;
}

/**
 * Sorts by index because reused cells need not stand among the children in the order of the items.
 */
const titles = (items: List) =>
  (items.children as unknown as (Cell & Button)[])
    .toSorted((a, b) => a.index - b.index)
    .map((cell) => cell.title);

test("A long list creates only its visible cells and reuses them while scrolling", () => {
  const items = showList({ gap: [0, 10] });
  items.itemRenderer = ItemRender;
  items.data = Array.from({ length: 1000 }, (_, index) => index);
  // A row takes 50 + 10 = 60, so rows 0 to 3 are in the 200 visible units and one more waits
  // below.
  expect(titles(items)).toEqual(["0", "1", "2", "3", "4"]);
  const { made } = ItemRender;
  // Scrolls in steps of half a row, so that cells are given up and taken again many times before
  // the end.
  for (let y = 0; y < 6000; y += 30) items.scrollPane!.scrollTo(0, y);
  items.scrollPane!.scrollTo(0, 6000);
  // Row 100 begins exactly at 6000. Rows 100 to 103 are visible, with one spare row on either
  // side.
  expect(titles(items)).toEqual(["99", "100", "101", "102", "103", "104"]);
  expect(ItemRender.made - made).toBeLessThan(4);
  // There is no gap after the last row, hence the -10.
  expect(items.scrollPane!.maxY).toBe(1000 * 60 - 10 - 200);
});

test("A cell that throws an error is reported, and the other cells and later items still work", () => {
  const report = vi.spyOn(faults, "report").mockImplementation(() => {});
  const items = showList();
  items.itemRenderer = class extends ItemRender {
    protected override dataChanged(): void {
      // Throws before the title is written, so the second cell stays blank, while the third must
      // still be filled.
      if (this.data === 2) throw new Error("on purpose");
      super.dataChanged();
    }
  };
  items.data = [1, 2, 3];
  expect([titles(items), report.mock.calls.length]).toEqual([["1", "", "3"], 1]);
  items.data = [4, 5, 6];
  expect(titles(items)).toEqual(["4", "5", "6"]);

  const told: string[] = [];
  items.itemRenderer = class extends ItemRender {
    /**
     * Only the first cell fails, both here and in dispose, so the test shows that the calls for
     * the cells after it are still made.
     */
    override set selected(value: boolean) {
      if (this.index === 0 && value) throw new Error("on purpose");
      if (value) told.push(`selected ${this.index}`);
    }
    override dispose(): void {
      if (this.index === 0) throw new Error("on purpose");
      told.push(`disposed ${this.index}`);
    }
  };
  items.selectMode = "multiple";
  items.selectAll();
  // Leaving the stage disposes the renders.
  items.removeFromParent();
  expect(told).toEqual(["selected 1", "selected 2", "disposed 1", "disposed 2"]);
  report.mockRestore();
});

test("A grid has as many columns as fit, and moves the next rows down when a cell grows", () => {
  const items = showList({ flow: "grid" });
  items.itemRenderer = ItemRender;
  items.data = [1, 2, 3, 4, 5];
  const places = () => items.children.map(({ x, y }) => [x, y]);
  expect(places()).toEqual([
    [0, 0],
    [100, 0],
    [0, 50],
    [100, 50],
    [0, 100],
  ]);
  // The second cell now sets the height of its whole row, so the next rows begin at 80 and 130.
  // The places are compared after a frame has passed.
  items.cellAt(1)!.height = 80;
  frames.step();
  expect(places()).toEqual([
    [0, 0],
    [100, 0],
    [0, 80],
    [100, 80],
    [0, 130],
  ]);
});

test("A list follows only its current collection, and only while it is on the stage", () => {
  const items = showList();
  items.itemRenderer = ItemRender;
  const first = new ArrayCollection(["a"]);
  const second = new ArrayCollection(["b", "c"]);
  items.data = first;
  items.data = second;
  // The list must have let go of the first collection, or this would disturb the items of the
  // second.
  first.addItem("x");
  expect(titles(items)).toEqual(["b", "c"]);
  items.removeFromParent();
  second.addItem("d");
  expect(titles(items)).toEqual(["b", "c"]);
  // The item added in the meantime appears on return, so the list reads its collection again and
  // does not rely on the messages it missed.
  stage.addChild(items);
  expect(titles(items)).toEqual(["b", "c", "d"]);
});

test("A tap selects an item before its handler runs; the handler can undo it, a second quick tap cannot", () => {
  const items = showList({ select: "multiple" });
  items.itemRenderer = ItemRender;
  items.data = [10, 20];
  items.on("itemTap", ({ data }) => data.index === 1 && items.removeSelection(1));
  // Taps item 0 twice without any time in between, then item 1. If the second tap counted, it
  // would deselect item 0; if the selection came after the handler, item 1 would stay selected.
  for (const y of [20, 20, 70]) {
    stage.touches.begin(50, y);
    stage.touches.end(50, y);
  }
  expect(items.getSelection()).toEqual([0]);
});

test("Scrolling causes no tap, and a flick goes on by itself and stops within the list", () => {
  const items = showList();
  items.itemRenderer = ItemRender;
  items.data = Array.from({ length: 20 }, (_, index) => index);
  const taps = vi.fn();
  const rest = vi.fn();
  items.on("itemTap", taps);
  items.on("scrollEnd", rest);
  stage.touches.begin(50, 150);
  // The first move covers only 10 units, less than the slack of a tap. The second starts the drag,
  // and the whole way counts from the touch, so the position ends at 150 - 60 = 90.
  for (let y = 140; y >= 60; y -= 20) {
    frames.step(16);
    stage.touches.move(50, y);
  }
  const position = items.scrollPane!.posY;
  stage.touches.end(50, 60);
  // Lets 3200 ms pass, enough for the throw to die down. The release comes right after the last
  // move, so the speed is kept.
  for (let frame = 0; frame < 200; frame++) frames.step(16);
  expect(taps).not.toHaveBeenCalled();
  expect(position).toBeCloseTo(90, -1);
  expect(items.scrollPane!.posY).toBeGreaterThan(position + 50);
  expect(items.scrollPane!.posY).toBeLessThanOrEqual(items.scrollPane!.maxY);
  // Dragging, gliding and stopping together report only one end.
  expect(rest).toHaveBeenCalledTimes(1);
});

test("Renders bind children to fields, contain other renders, and commit once a frame with all changes", () => {
  class Inner extends FairyRender {}
  class Outer extends FairyRender {
    /**
     * The field holds a class at first. Setting the skin replaces it with an instance for the
     * child of the same name, which the cast anticipates.
     */
    box = Inner as unknown as Inner;
    committed: object[] = [];
    protected override commitProperties(flags: object): void {
      this.committed.push(flags);
    }
  }
  const view = show({
    Card: component({
      size: [10, 10],
      children: { box: part("Test/Item", [0, 0, 10, 10]), label: text([0, 0, 1, 1]) },
    }),
    Item,
  });
  view.removeFromParent();
  const render = new Outer();
  render.skinName = view;
  expect(render.box).toBeInstanceOf(Inner);
  expect((render as unknown as { label: unknown }).label).toBe(view.child("label"));
  render.invalidateProperties("price");
  frames.step();
  // Off the stage nothing is committed, but "price" is remembered and arrives later together with
  // "name" in a single commit.
  expect(render.committed).toEqual([]);
  stage.addChild(view);
  render.invalidateProperties("name");
  frames.step();
  expect(render.committed).toEqual([{ price: true, name: true, "": true }]);
});

test("The length of a progress bar matches its value", () => {
  const bar = show<ProgressBar>({
    Bar: progressComponent({
      size: [220, 20],
      children: { bar: shape([10, 0, 200, 20]), title: text([0, 0, 220, 20]) },
    }),
  });
  bar.max = 50;
  bar.value = 20;
  // The share is 20 / 50 = 0.4, and 0.4 of the full length of 200 is 80.
  expect([bar.child("bar")!.width, bar.title]).toEqual([80, "20/50"]);
  bar.moveTo(50, 100);
  frames.step(50);
  // Halfway from 20 to 50 the value is 35, a share of 0.7, which gives 140.
  expect(bar.child("bar")!.width).toBe(140);

  const narrow = show<ProgressBar>({
    Narrow: progressComponent({ size: [220, 20], children: { bar: shape([10, 0, 35, 20]) } }),
  });
  // The fill method is set after the component was built, so the bar takes the other way from the
  // next update on: it is widened to 220 - 2 * 10 = 200 and shows the value through fillAmount.
  const picture = Object.assign(narrow.child("bar")!, { fillMethod: "right", fillAmount: 1 });
  narrow.value = 25;
  expect([picture.width, picture.fillAmount]).toEqual([200, 0.25]);
});

test("A component turns grey, except for the children that keep their colours", () => {
  const view = show({
    Cell: component({
      size: [10, 10],
      children: { icon: shape([0, 0, 9, 9]), dot: shape([0, 0, 9, 9], { staysColored: true }) },
    }),
  });
  const gray = new Set<unknown>();
  const set = vi.spyOn(looks, "set");
  // Records which objects are grey at the moment instead of drawing them.
  set.mockImplementation((target, _look, on) => void (on ? gray.add(target) : gray.delete(target)));
  view.grayed = true;
  // Added after the component turned grey, so it must take on the look when it arrives. The dot is
  // missing from the expected set because it stays coloured.
  const late = view.addChild(new Loader());
  expect(gray).toEqual(new Set([view.child("icon")!.view, late.view]));
  view.grayed = false;
  expect(gray.size).toBe(0);
  set.mockRestore();
});

test("A loader plays a clip in its own size and colour until it shows something else", () => {
  const clips = { shine: { rate: 10, frames: ["dark", "bright"], color: "#ff8800" } };
  const textures: Record<string, Texture> = { dark: blankTexture(40, 20), bright: blankTexture(40, 20) };
  packages.add({ name: "Clips", components: {}, pictures: {}, clips }, (picture) => textures[picture]);
  const loader = stage.addChild(new Loader());
  loader.setSize(80, 80);
  loader.url = "ui://Clips/shine";
  const clip = loader.content as FrameClip;
  // Fitting 40 by 20 into 80 by 80 gives a scale of 2 and a height of 40, so the clip is centred
  // at (80 - 40) / 2 = 20. Frames count from 1.
  expect([clip.color, clip.scaleX, clip.y, clip.frame]).toEqual([0xff8800, 2, 20, 1]);
  // At a rate of 10, one frame lasts 100 ms.
  frames.step(100);
  expect(clip.frame).toBe(2);
  loader.url = "";
  expect(clip.disposed).toBe(true);
});
