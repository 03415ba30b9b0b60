import type { DisplayObject } from "#engine/DisplayObject.ts";
import { guarded } from "#engine/errors.ts";
import { Component } from "./Component.ts";
import type { ListOptions } from "./layout/source.ts";
import { FreePlaces } from "./FreePlaces.ts";
import { ListLayout } from "./ListLayout.ts";
import { packages } from "./packages.ts";
import { SelectingList } from "./SelectingList.ts";

/** The component of one item on the screen. */
export interface Cell extends Component {
  index: number;
  selected?: boolean;
}

/** Where the player is reading in a list: an item, and the distance from the edge of the view to its beginning. */
interface ReadingPlace {
  index: number;
  distance: number;
}

/** The rows of a list with `fills` become at most this much taller than usual. */
const mostGrowth = 1.5;

/** Cells are also kept this many pixels beyond the visible part, so that they are ready when the finger moves. */
const ahead = 40;

/**
 * The part of a list that creates cells where they can be seen, reuses them, and keeps the view on the same item while
 * items come, go and change their size.
 */
export abstract class CellList extends SelectingList {
  /** Chooses the component for an item, in lists with several kinds of cells. */
  itemProvider: ((index: number) => string) | null = null;
  readonly layout = new ListLayout();
  protected readonly cells = new Map<number, Cell>();
  private options: ListOptions = {};
  private count = 0;
  /** How many times an endless list repeats its items one after another. */
  private rounds = 1;
  private looping = false;
  private itemsBefore: readonly unknown[] = [];
  private readonly idle = new Map<string, Cell[]>();
  /**
   * The place that each cell was last given. A cell whose place has not changed is not moved, since an animation may
   * be moving it.
   */
  private readonly places = new WeakMap<Cell, string>();
  private freePlaces: FreePlaces | undefined;
  private arranging = false;
  private sizesChanged = false;

  constructor() {
    super();
    this.on("scroll", this.onScroll, this);
  }

  /** The items of the list, if it has data. */
  protected abstract get allItems(): readonly unknown[];
  protected abstract fill(cell: Cell, index: number): void;
  /** Called for every cell each time all cells are in their places. */
  protected abstract letIn(cell: Cell): void;
  protected abstract onTap(cell: Cell): void;

  /** Takes the settings from the layout. */
  setUp(options: ListOptions): this {
    this.options = options;
    this.takesEmptyTouches = true;
    this.selectMode = options.select ?? "single";
    const { layout } = this;
    layout.flow = options.flow ?? "column";
    [layout.gapX, layout.gapY] = options.gap ?? [0, 0];
    layout.columns = options.columns ?? 0;
    layout.rows = options.rows ?? 0;
    const sideways = layout.flow === "row" || layout.flow === "pages";
    const scroll = options.scroll ?? (sideways ? "horizontal" : "vertical");
    layout.sideways = sideways || scroll === "horizontal";
    this.looping = options.loop ?? false;
    if (scroll !== "none") {
      const margin = options.margin ?? [0, 0, 0, 0];
      const pane = this.openScrollPane({ direction: scroll, margin, paged: layout.flow === "pages" });
      pane.endless = this.looping;
      if (options.snap) pane.restNear = (x, y) => this.nearestItem(x, y);
    }
    return this;
  }

  // Items

  override get numItems(): number {
    return this.count;
  }
  /** Sets the number of items and fills every cell again. */
  override set numItems(count: number) {
    if (!this.layout.usual.width) this.measureUsual(count);
    let place = this.readingPlace();
    this.count = count;
    for (const index of this.chosen) if (index >= count) this.chosen.delete(index);
    this.layOut(place);
    if (this.looping) place = this.readingPlace();
    this.arranging = true;
    for (const [index, cell] of Array.from(this.cells)) {
      if (index < count * this.rounds && this.suits(cell, index)) this.refill(cell, index);
      else this.putAway(cell);
    }
    this.arranging = false;
    this.arrange(place);
    this.showFreePlaces();
    this.scrollPane?.settle();
  }

  /** Items that were here before keep their sizes, and the view follows the item that the player was looking at. */
  private layOut(place: ReadingPlace | null): void {
    const { layout, count, itemsBefore: before, scrollPane } = this;
    const now = (this.itemsBefore = this.allItems.slice(0, count));
    const indexBefore = new Map(before.map((item, index) => [item, index]));
    layout.setCount(count, (index) => indexBefore.get(now[index]) ?? index);
    scrollPane?.forgetAim();
    if (place) place.index = indexAfter(place.index % (before.length || 1), before, now);
    if (!this.looping || !scrollPane || !count) return;
    this.measureRoom();
    layout.setCount(count * 2);
    // There must be enough rounds to fill the view from any position in the second and third one.
    const view = layout.sideways ? scrollPane.viewWidth : scrollPane.viewHeight;
    this.rounds = Math.max(5, 3 + Math.ceil(view / layout.startOf(count)));
    layout.setCount(count * this.rounds);
    if (place) this.keep({ ...place, index: (place.index % count) + count });
    this.jumpIntoMiddle();
  }

  private measureUsual(count: number): void {
    if (!count) return;
    const source = packages.find(this.addressOf(0));
    if (source) this.layout.usual = { width: source.size[0], height: source.size[1] };
  }

  private addressOf(index: number): string {
    const address = this.itemProvider?.(index) ?? this.options.item;
    if (!address) throw new Error(`The list "${this.name}" does not know the component of its items`);
    return address;
  }

  private suits(cell: Cell, index: number): boolean {
    let address = "";
    this.careful(index, () => (address = this.addressOf(this.itemAt(index))));
    return address !== "" && address === cell.address;
  }

  /** An error in one cell must not stop the others. */
  protected careful(index: number, call: () => void): void {
    guarded(`Cell ${this.itemAt(index)} of the list "${this.name}"`, call);
  }

  // Cells

  /** The cell of an item, if the item is on the screen now. */
  cellAt(index: number): Cell | undefined {
    return this.looping
      ? [...this.cells.values()].find((cell) => cell.index === index)
      : this.cells.get(index);
  }

  /** In a path of names, a number stands for the cell of an item. */
  override child(name: string): DisplayObject | undefined {
    return this.cellAt(Number(name)) ?? super.child(name);
  }

  /** Adds the cells that are missing in the visible part and removes those that have left it. */
  private arrange(place = this.readingPlace()): void {
    if (this.arranging) return;
    this.arranging = true;
    this.measureRoom();
    for (const [index, cell] of this.cells) this.grow(cell, index);
    for (let round = 0; round < 8; round++) {
      this.sizesChanged = false;
      this.keep(place);
      const [first, end] = this.visibleRange();
      for (const [index, cell] of this.cells) if (index < first || index >= end) this.putAway(cell);
      for (let index = first; index < end; index++) if (!this.cells.has(index)) this.show(index);
      // If cells turn out larger or smaller than expected, other items may be visible.
      if (!this.sizesChanged) break;
    }
    this.placeCells();
    this.arranging = false;
    for (const cell of this.cells.values()) this.letIn(cell);
    this.emit("arranged");
  }

  /** The size of the visible part. */
  private get seen(): { width: number; height: number } {
    const { scrollPane } = this;
    return {
      width: scrollPane?.viewWidth ?? this.width,
      height: scrollPane?.viewHeight ?? this.height,
    };
  }

  private measureRoom(): void {
    const { layout } = this;
    const { width, height } = this.seen;
    const room = layout.sideways ? height : width;
    if (room !== layout.room) layout.invalidate();
    layout.room = room;
    layout.pageSize = { width, height };
  }

  /** The visible part of the list: where it begins, and how long it is. */
  private stretch(): [position: number, length: number] {
    const { scrollPane: pane, layout } = this;
    if (!pane) return [0, Infinity];
    return layout.sideways ? [pane.posX, pane.viewWidth] : [pane.posY, pane.viewHeight];
  }

  private visibleRange(): [number, number] {
    const [position, length] = this.stretch();
    if (!this.scrollPane) return [0, this.count];
    return this.layout.range(position - ahead, position + length + ahead);
  }

  /** Whether exactly the visible items have cells. */
  private get isArranged(): boolean {
    const [first, end] = this.visibleRange();
    return this.cells.size === end - first && this.cells.has(first) && this.cells.has(end - 1);
  }

  /** The first item that begins in the visible part. At the very top there is none: new items should be seen there. */
  private readingPlace(): ReadingPlace | null {
    const [position, length] = this.stretch();
    if (position <= 0 || !this.count) return null;
    const index = this.layout.firstIn(position, position + length);
    return { index, distance: this.layout.startOf(index) - position };
  }

  private keep(place: ReadingPlace | null): void {
    const { layout, scrollPane } = this;
    const grown = place ? layout.startOf(place.index) - place.distance - this.stretch()[0] : 0;
    scrollPane?.follow(layout.sideways ? grown : 0, layout.sideways ? 0 : grown);
  }

  /** Gives the cell its share of the height, in a list with `fills`. */
  private grow(cell: Cell, index: number): void {
    if (!this.options.fills) return;
    const { usual, gapY, perLine } = this.layout;
    const share = Math.floor((this.seen.height + gapY) / Math.ceil(this.count / perLine)) - gapY;
    cell.height = Math.max(usual.height, Math.min(share, usual.height * mostGrowth));
    this.layout.setSize(index, { width: cell.width, height: cell.height });
  }

  private refill(cell: Cell, index: number): void {
    this.grow(cell, index);
    this.careful(index, () => this.fill(cell, this.itemAt(index)));
    if (this.layout.setSize(index, { width: cell.width, height: cell.height })) this.sizesChanged = true;
  }

  private show(index: number): void {
    let made: Cell | undefined;
    this.careful(index, () => {
      const address = this.addressOf(this.itemAt(index));
      made = this.idle.get(address)?.pop() ?? this.makeCell(address);
    });
    // If the cell cannot be made, an empty one takes its place.
    const cell = made ?? this.idle.get("")?.pop() ?? (new Component() as Cell);
    // Where cells overlap, later ones lie above earlier ones.
    const below = [...this.cells.keys()].filter((other) => other < index).length;
    this.cells.set(index, cell);
    this.addChildAt(cell, below);
    this.refill(cell, index);
  }

  private makeCell(address: string): Cell {
    const cell = packages.create(address) as Cell;
    cell.on("touchTap", () => this.onTap(cell), this);
    cell.on("sizeChanged", () => this.onCellSize(cell), this);
    return cell;
  }

  private itemAt(index: number): number {
    return this.looping && this.count ? index % this.count : index;
  }

  private putAway(cell: Cell): void {
    for (const [index, other] of this.cells) if (other === cell) this.cells.delete(index);
    this.places.delete(cell);
    this.idle.set(cell.address, [...(this.idle.get(cell.address) ?? []), cell]);
    this.removeChild(cell);
  }

  private placeCells(): void {
    const { scrollPane, layout, options } = this;
    const size = layout.size;
    const view = this.seen;
    const offset = {
      x: Math.max(0, view.width - size.width) * shares[options.align ?? "left"],
      y: Math.max(0, view.height - size.height) * shares[options.valign ?? "top"],
    };
    if (scrollPane && (offset.x !== scrollPane.offset.x || offset.y !== scrollPane.offset.y)) {
      scrollPane.offset = offset;
      scrollPane.place();
    }
    for (const [index, cell] of this.cells) {
      const place = layout.placeOf(index);
      const x = place.x + (scrollPane ? 0 : offset.x);
      const y = place.y + (scrollPane ? 0 : offset.y);
      if (this.places.get(cell) === `${x} ${y}`) continue;
      this.places.set(cell, `${x} ${y}`);
      cell.setPosition(x, y);
    }
  }

  /** Added after all cells, since the cells' order counts on being the first children. */
  private showFreePlaces(): void {
    const { free } = this.options;
    if (!free || this.disposed) return;
    this.freePlaces?.dispose();
    const places = this.layout.freePlaces(this.seen);
    this.freePlaces = places.length ? this.addChild(new FreePlaces(free, places)) : undefined;
  }

  /** A cell can change its size at any time, not only while it is filled. */
  private onCellSize(cell: Cell): void {
    if (this.arranging) return;
    const index = [...this.cells].find(([, other]) => other === cell)?.[0];
    if (index === undefined) return;
    const place = this.readingPlace();
    if (this.layout.setSize(index, { width: cell.width, height: cell.height })) this.arrange(place);
  }

  private onScroll(): void {
    if (this.looping) this.jumpIntoMiddle();
    // In most frames no cell comes or goes.
    else if (this.isArranged) return;
    this.arrange();
  }

  /**
   * Moves an endless list back to its second round before the player can reach an end. The cells move along unchanged.
   */
  private jumpIntoMiddle(): void {
    const { scrollPane, layout, count } = this;
    const period = layout.startOf(count);
    const [position] = this.stretch();
    if (!scrollPane || !count || (position >= period && position < period * 3)) return;
    const turns = 1 - Math.floor(position / period);
    scrollPane.shift(layout.sideways ? turns * period : 0, layout.sideways ? 0 : turns * period);
    const cells = [...this.cells];
    this.cells.clear();
    for (const [index, cell] of cells) this.cells.set(index + turns * count, cell);
  }

  private nearestItem(x: number, y: number): { x: number; y: number } {
    const { layout } = this;
    return layout.sideways ? { x: layout.nearestStart(x), y } : { x, y: layout.nearestStart(y) };
  }

  override contentSize(): { width: number; height: number } {
    return this.layout.size;
  }

  /** Makes the list exactly as large as its items. */
  resizeToFit(): void {
    const { width, height } = this.layout.size;
    const [left, top, right, bottom] = this.scrollPane?.margin ?? [0, 0, 0, 0];
    if (this.layout.sideways) this.width = width + left + right;
    else this.height = height + top + bottom;
  }

  protected override onSize(): void {
    super.onSize();
    if (this.count) this.changeLayout({});
  }

  /** The number of items side by side. It can be changed while the list is shown. */
  set columns(columns: number) {
    this.changeLayout({ columns });
  }

  /** The distance between items; with a negative one they overlap. It can be changed while the list is shown. */
  set gap([gapX, gapY]: readonly [x: number, y: number]) {
    this.changeLayout({ gapX, gapY });
  }

  private changeLayout(change: Partial<Pick<ListLayout, "columns" | "gapX" | "gapY">>): void {
    const place = this.readingPlace();
    Object.assign(this.layout, change);
    this.layout.invalidate();
    this.arrange(place);
    this.showFreePlaces();
  }

  override scrollToItem(index: number, animated = false, toStart = false): void {
    const { scrollPane, layout, count } = this;
    let place = index;
    // An endless list shows the item several times; the nearest one is taken.
    if (this.looping && count) {
      const [position] = this.stretch();
      const away = (round: number) => Math.abs(layout.startOf(index + round * count) - position);
      place += count * [1, 2, 3].reduce((best, round) => (away(round) < away(best) ? round : best));
    }
    const find = () => layout.placeOf(Math.min(place, Math.max(0, this.count * this.rounds - 1)));
    scrollPane?.scrollToSee(this.looping ? find() : find, animated, toStart);
  }

  override dispose(): void {
    for (const cells of this.idle.values()) for (const cell of cells) cell.dispose();
    this.idle.clear();
    super.dispose();
  }
}

declare module "#engine/displayEvents.ts" {
  interface DisplayEvents {
    /** A list has put its cells in their places. Its length may have changed. */
    arranged: undefined;
  }
}

const shares = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

/**
 * The new index of the item that stood at a place, or of the next item that is still there. Several items can be
 * equal, for example empty places.
 */
function indexAfter(place: number, before: readonly unknown[], now: readonly unknown[]): number {
  const left = new Set(now);
  const next = before.slice(place).findIndex((item) => left.has(item));
  if (next < 0) return place;
  const item = before[place + next];
  const further = now.indexOf(item, place);
  return further < 0 ? now.lastIndexOf(item) : further;
}
