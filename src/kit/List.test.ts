/*
 * Checks how a list places, sizes and scrolls its cells, by looking at the positions that result.
 * `listOf` builds a small package with one list on a fresh stage, and each test then sets a
 * renderer and data. Time passes only through `frames.step`, so late sizes, animations and throws
 * need steps before their result can be read. Fingers are played through `stage.touches`, in stage
 * coordinates.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { frames } from "#engine/frames.ts";
import { Stage } from "#engine/Stage.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { ArrayCollection } from "./ArrayCollection.ts";
import type { Component } from "./Component.ts";
import "./kit.ts";
import type { ListOptions } from "./layout/source.ts";
import type { List } from "./List.ts";
import { packages } from "./packages.ts";
import { GListItemRender } from "./renders/GListItemRender.ts";

interface Row {
  name: string;
  height: number;
}

let stage: Stage;

beforeEach(() => {
  stage = new Stage();
});

/** A list of 200 by 300. Its cells are 200 by 50 until they are filled. */
function listOf(options: ListOptions, cell: readonly [number, number] = [200, 50]): List {
  // The options come last, so a test can replace the values before them, such as the box or the
  // item.
  const items = { name: "items", kind: "list", box: [0, 0, 200, 300], item: "Rows/Row", ...options };
  const components = {
    Row: { kind: "component", size: cell, children: [] },
    Page: { kind: "component", size: [200, 300], children: [items] },
  };
  packages.add({ name: "Rows", components, pictures: {} } as never, () => undefined);
  // The page is on the stage before the list gets its data. A list off the stage would put off
  // filling its cells until it is added.
  return (stage.addChild(packages.create("Rows/Page")) as Component & { items: List }).items;
}

/** Rows set their height at once, or only when their properties are committed, as most do. */
class RowRender extends GListItemRender<Row> {
  protected override dataChanged(): void {
    // The names thus choose the path: "late" rows have their old height when the list first places
    // them, and the others have the right one by then.
    if (this.data?.name.startsWith("late")) this.invalidateProperties();
    else if (this.data) this.ui.height = this.data.height;
  }
  protected override commitProperties(): void {
    if (this.data) this.ui.height = this.data.height;
  }
}

const rows = (name = "row") =>
  Array.from({ length: 60 }, (_, index): Row => ({
    name: `${name}${index}`,
    height: 40 + ((index * 37) % 120),
  }));

/** The positions of the visible items by name. */
function seen(list: List): Record<string, number> {
  const { posY } = list.scrollPane!;
  // Takes cells that are at least partly inside the view of 300. A row that begins 15 above the
  // upper edge is listed with -15.
  const cells = list.children.filter((cell) => cell.y + cell.height > posY && cell.y < posY + 300);
  return Object.fromEntries(cells.map((cell) => [cell.data.name, Math.round(cell.y - posY)]));
}

test.each(["row", "late"])(
  "A list with rows of different heights keeps its place while rows above change (%s)",
  (name) => {
    const list = listOf({ item: "Rows/Row" });
    list.itemRenderer = RowRender;
    const all = rows(name);
    const collection = new ArrayCollection(all);
    list.data = collection;
    list.scrollToItem(30, false, true);
    frames.step();
    expect(seen(list)[`${name}30`]).toBe(0);
    // The view now begins inside row 30, so the list has to keep an offset within a row and not
    // just the first item.
    list.scrollPane!.posY += 15;
    const place = seen(list);
    // Makes sure that the comparisons below are about several rows and not an empty object.
    expect(Object.keys(place).length).toBeGreaterThan(2);

    const same = () => {
      frames.step();
      expect(seen(list)).toEqual(place);
    };
    collection.addItemAt({ name: `${name} new`, height: 300 }, 0);
    same();
    collection.removeItemAt(7);
    same();
    // Changing the row object itself announces nothing, so `refresh` has to make the list read the
    // new height.
    all[3].height = 500;
    collection.refresh();
    same();
    // Scrolls up into rows whose size is not known yet: they appear one after the other, without a jump.
    for (let step = 0; step < 40; step++) {
      const before = seen(list);
      list.scrollPane!.posY -= 20;
      frames.step();
      const after = seen(list);
      // Rows that enter or leave during a step have no counterpart. Those that stay must move down
      // by exactly the 20 scrolled, even when a row above turns out higher than expected.
      for (const row in before) if (row in after) expect(after[row] - before[row]).toBe(20);
    }
  },
);

test.each(["row", "late"])(
  "Scrolling to the end reaches the end, with and without animation (%s)",
  (name) => {
    for (const animated of [false, true]) {
      const list = listOf({ item: "Rows/Row" });
      list.itemRenderer = RowRender;
      list.data = rows(name);
      for (const way of ["item", "place"]) {
        list.scrollPane!.scrollTo(0, 0);
        if (way === "item") list.scrollToItem(59, animated);
        else list.scrollPane!.scrollTo(0, list.scrollPane!.maxY, animated);
        for (let step = 0; step < 20; step++) frames.step();
        const last = list.cellAt(59)!;
        // Row 59 is 40 + 2183 % 120 = 63 high on the first way and must stand at 237. After
        // growing by 20 it is 83 high and belongs at 217. The flags are compared only to show
        // which case failed.
        expect([animated, way, seen(list)[`${name}59`]]).toEqual([animated, way, 300 - last.height]);
        for (const row of list.data as Row[]) row.height += 20;
        list.data = [...list.data];
      }
    }
  },
);

test("A few rows stretch up to a limit to fill their list, and many rows keep their size", () => {
  const list = listOf({ fills: true, flow: "grid", columns: 1, gap: [0, 10], margin: [0, 0, 0, 20] });
  list.itemRenderer = GListItemRender;
  const heights = () => [0, 1].map((row) => list.cellAt(row)!.height);
  const cases = [
    // 280 for four rows with three gaps
    [4, 300, 62],
    [4, 340, 72],
    [4, 900, 75],
    [2, 900, 75],
    [30, 900, 50],
    [4, 300, 62],
  ] as const;
  for (const [count, height, row] of cases) {
    list.height = height;
    list.data = Array.from({ length: count }, (_, index) => index);
    expect([count, height, heights()]).toEqual([count, height, [row, row]]);
    expect(list.cellAt(1)!.y).toBe(row + 10);
  }
  // A new height alone must stretch the rows again, without new data.
  list.height = 340;
  expect(heights()).toEqual([72, 72]);
  // Four items now form two rows with a share of 155 each, so the limit of 75 applies.
  list.columns = 2;
  expect(heights()).toEqual([75, 75]);
});

test("Endless lists and lists with empty places keep their position when items are added or removed", () => {
  const items = Array.from({ length: 12 }, (_, index) => `item${index}`);
  const first = (list: List) => {
    const { posY } = list.scrollPane!;
    const cell = list.children.find((cell) => Math.abs(cell.y - posY) < 50 && cell.y >= posY)!;
    return [cell.data, cell.y - posY];
  };
  const round = listOf({ loop: true });
  round.itemRenderer = GListItemRender;
  round.data = items;
  // Item 7 begins 350 after the first item, so scrolling by 340 leaves it 10 below the upper edge.
  // The list must find it again although its index changes to 9, 2, 9 and 7.
  round.scrollPane!.posY += 7 * 50 - 10;
  for (const next of [["new", "newer", ...items], items.slice(5), ["a", "b", ...items, "c"], items]) {
    round.data = next;
    expect(first(round)).toEqual(["item7", 10]);
  }
  const bag = listOf({});
  bag.itemRenderer = GListItemRender;
  bag.data = ["sword", ...Array<null>(40).fill(null)];
  bag.scrollPane!.posY = 500;
  bag.data = ["shield", ...bag.data];
  // The visible places are all null and cannot be told apart, so the position stays. Following the
  // inserted item would give 550.
  expect(bag.scrollPane!.posY).toBe(500);
});

test("A grid can change its columns and gaps while it is shown, and keeps the visible items in view", () => {
  const list = listOf({ flow: "grid", columns: 3, gap: [25, 10] }, [50, 80]);
  list.itemRenderer = GListItemRender;
  list.data = Array.from({ length: 100 }, (_, index) => index);
  const places = () => [0, 1, 4].map((index) => [list.cellAt(index)!.x, list.cellAt(index)!.y]);
  expect(places()).toEqual([
    [0, 0],
    [75, 0],
    [75, 90],
  ]);
  list.columns = 4;
  list.gap = [-20, -45];
  // With cells of 50 by 80, columns are now 50 - 20 = 30 apart and rows 80 - 45 = 35. Item 4
  // becomes the first of the second row.
  expect(places()).toEqual([
    [0, 0],
    [30, 0],
    [0, 35],
  ]);
  // A row that reaches into the next one has a cell as long as any part of it is visible.
  list.scrollPane!.posY = 35 * 10 + 70;
  expect(list.cellAt(4 * 10)).toBeDefined();
  list.columns = 3;
  list.gap = [25, 10];
  // Item 48 stood at the upper edge. With three columns it moves to row 16, at 1440, so the list
  // has to scroll along.
  const first = list.cellAt(4 * 12)!;
  expect(first.y - list.scrollPane!.posY).toBeLessThan(300);
});

test("An endless row shows its items at once, scrolls both ways, and can move another row along", () => {
  const strip = (width: number) => {
    const list = listOf({ flow: "row", loop: true, snap: true }, [width, 300]);
    list.itemRenderer = GListItemRender;
    list.data = ["a", "b", "c"];
    return list;
  };
  const [tabs, pages] = [strip(70), strip(200)];
  const shown = (list: List) => {
    const { posX } = list.scrollPane!;
    const cells = list.children.filter(({ x, width }) => x + width > posX + 0.01 && x < posX + 199.99);
    return cells
      .toSorted((one, other) => one.x - other.x)
      .map(({ data }) => data)
      .join("");
  };
  expect([shown(tabs), shown(pages)]).toEqual(["abc", "a"]);
  pages.scrollPane!.touchable = false;
  tabs.scrollPane!.deceleration = 0.7;
  tabs.on("scroll", () => {
    // Using the share of the whole content keeps both lists on the same item, although their cells
    // are 70 and 200 wide.
    const turned = tabs.scrollPane!.posX / tabs.contentSize().width;
    pages.scrollPane!.posX = turned * pages.contentSize().width;
  });
  const ended = vi.fn();
  tabs.on("scrollEnd", ended);
  // The tabs must lie above the pages.
  stage.addChild(tabs);
  // Two throws to the left, then three to the right, each beyond all items.
  for (const way of [-1, -1, 1, 1, 1]) {
    stage.touches.begin(100, 20);
    for (let x = 1; x <= 6; x++) {
      frames.step(16);
      stage.touches.move(100 + way * x * 15, 20);
    }
    stage.touches.end(100 + way * 90, 20);
    for (let frame = 0; frame < 60; frame++) frames.step(16);
    // Three tabs and a single page are visible only when both have come to rest at the start of an
    // item, give or take a little for the tabs.
    expect([shown(tabs).length, shown(pages).length]).toEqual([3, 1]);
    expect(shown(tabs)[0]).toBe(shown(pages));
  }
  expect(ended).toHaveBeenCalledTimes(5);
  tabs.scrollToItem(1, true, true);
  for (let frame = 0; frame < 30; frame++) frames.step(16);
  expect([shown(tabs), shown(pages)]).toEqual(["bca", "b"]);
});

test("A list can be scrolled again and again from the place of the last tap, also if its rows show players", () => {
  class PlayerRender extends GListItemRender<Row> {
    protected override dataChanged(): void {
      ignoreSecondTap(this.ui, this.data);
    }
  }
  const list = listOf({});
  list.itemRenderer = PlayerRender;
  list.data = rows();
  frames.step(2000);
  stage.touches.begin(100, 250);
  stage.touches.end(100, 250);
  frames.step(1000);
  const throws = Array.from({ length: 4 }, () => {
    const before = list.scrollPane!.posY;
    stage.touches.begin(100, 250);
    for (let y = 220; y >= 100; y -= 30) {
      frames.step(16);
      stage.touches.move(100, y);
    }
    stage.touches.end(100, 100);
    // Measured before the list glides on, so it is just the finger's way from 250 to 100. A touch
    // that the row swallowed as a second tap would give less.
    const way = list.scrollPane!.posY - before;
    for (let step = 0; step < 12; step++) frames.step(16);
    return way;
  });
  expect(throws).toEqual([150, 150, 150, 150]);
});
