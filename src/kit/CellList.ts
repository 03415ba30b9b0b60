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

/** What the reader of a list keeps his eye on: an item, and how far below the edge of the view it begins. */
interface ReadingPlace {
  index: number;
  distance: number;
}

/** Pixels beyond the visible part for which cells are kept, so that they are there when the finger moves. */
const ahead = 40;

/**
 * The part of a list that puts cells where they are seen, uses them again elsewhere, and keeps the reader's place while
 * items come, go and change their size.
 */
export abstract class CellList extends SelectingList {
  /** Chooses the component for an item, where not all look alike. */
  itemProvider: ((index: number) => string) | null = null;
  readonly layout = new ListLayout();
  protected readonly cells = new Map<number, Cell>();
  private options: ListOptions = {};
  private count = 0;
  /** An endless list shows its items several times, one round after the other. */
  private rounds = 1;
  private looping = false;
  private itemsBefore: readonly unknown[] = [];
  private readonly idle = new Map<string, Cell[]>();
  /** Where cells stand. One that a movement has taken elsewhere is left to it. */
  private readonly places = new WeakMap<Cell, string>();
  private freePlaces: FreePlaces | undefined;
  private arranging = false;
  private sizesChanged = false;

  constructor() {
    super();
    this.on("scroll", this.onScroll, this);
  }

  /** What the list shows, as far as it has data. */
  protected abstract get allItems(): readonly unknown[];
  protected abstract fill(cell: Cell, index: number): void;
  /** Called for every cell whenever all stand in their places. */
  protected abstract letIn(cell: Cell): void;
  protected abstract onTap(cell: Cell): void;

  /** Takes what the layout says about the list. */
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
  /** Sets how many items there are and fills every cell anew. */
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

  /** Items that were here before keep their sizes, and the place that one reads goes where its item has gone. */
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
    // Enough rounds to look ahead from any place in the second and third of them.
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

  /** One bad cell must not cost the player the others. */
  protected careful(index: number, call: () => void): void {
    guarded(`Cell ${this.itemAt(index)} of the list "${this.name}"`, call);
  }

  // Cells

  /** The cell of an item, if it is on the screen at present. */
  cellAt(index: number): Cell | undefined {
    return this.looping
      ? [...this.cells.values()].find((cell) => cell.index === index)
      : this.cells.get(index);
  }

  /** In a path of names, a number stands for an item. */
  override child(name: string): DisplayObject | undefined {
    return this.cellAt(Number(name)) ?? super.child(name);
  }

  /** Puts cells where there are none yet, and away where they are no longer seen. */
  private arrange(place = this.readingPlace()): void {
    if (this.arranging) return;
    this.arranging = true;
    this.measureRoom();
    for (let round = 0; round < 8; round++) {
      this.sizesChanged = false;
      this.keep(place);
      const [first, end] = this.visibleRange();
      for (const [index, cell] of this.cells) if (index < first || index >= end) this.putAway(cell);
      for (let index = first; index < end; index++) if (!this.cells.has(index)) this.show(index);
      // Cells may turn out larger or smaller than thought; then others may be seen.
      if (!this.sizesChanged) break;
    }
    this.placeCells();
    this.arranging = false;
    for (const cell of this.cells.values()) this.letIn(cell);
    this.emit("arranged");
  }

  /** The size of the part that one sees. */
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

  /** The part of the list that one sees: where it begins, and how long it is. */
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

  /** Whether the cells are those of the visible part. */
  private get isArranged(): boolean {
    const [first, end] = this.visibleRange();
    return this.cells.size === end - first && this.cells.has(first) && this.cells.has(end - 1);
  }

  /** The first item that begins in view. At the very top one reads whatever comes there. */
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

  private refill(cell: Cell, index: number): void {
    this.careful(index, () => this.fill(cell, this.itemAt(index)));
    if (this.layout.setSize(index, { width: cell.width, height: cell.height })) this.sizesChanged = true;
  }

  private show(index: number): void {
    let made: Cell | undefined;
    this.careful(index, () => {
      const address = this.addressOf(this.itemAt(index));
      made = this.idle.get(address)?.pop() ?? this.makeCell(address);
    });
    // An empty cell holds the place of one that cannot be made.
    const cell = made ?? this.idle.get("")?.pop() ?? (new Component() as Cell);
    // Where cells overlap, the later ones lie above.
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

  /** They lie behind the cells in the order of children, which counts the cells. */
  private showFreePlaces(): void {
    const { free } = this.options;
    if (!free || this.disposed) return;
    this.freePlaces?.dispose();
    const places = this.layout.freePlaces(this.seen);
    this.freePlaces = places.length ? this.addChild(new FreePlaces(free, places)) : undefined;
  }

  /** Cells change their size while they are filled, or at any time later. */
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

  /** An endless list comes back to its second round before an end is in sight. Its cells come along as they are. */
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

  /** Makes the list as large as its items. */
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

  /** How many items stand side by side, also while the list is shown. */
  set columns(columns: number) {
    this.changeLayout({ columns });
  }

  /** The room between the items, also while the list is shown. With a negative one they overlap. */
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
    // An endless list shows the item several times; the nearest is meant.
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
    /** A list has put its cells in their places, which may have changed its length. */
    arranged: undefined;
  }
}

const shares = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };

/** Where the item at a place has gone, or the next one that is still there. Items may be alike, as empty places are. */
function indexAfter(place: number, before: readonly unknown[], now: readonly unknown[]): number {
  const left = new Set(now);
  const next = before.slice(place).findIndex((item) => left.has(item));
  if (next < 0) return place;
  const item = before[place + next];
  const further = now.indexOf(item, place);
  return further < 0 ? now.lastIndexOf(item) : further;
}
