import type { EngineEvent } from "#engine/Emitter.ts";
import { guarded } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import type { Touch } from "#engine/touch.ts";
import { ArrayCollection } from "./ArrayCollection.ts";
import { Component } from "./Component.ts";
import type { ListOptions } from "./layout/source.ts";
import { ListLayout } from "./ListLayout.ts";
import { packages } from "./packages.ts";
import { isClass } from "./renders/binding.ts";

/** The component of one item on the screen. */
export interface Cell extends Component {
  index: number;
  selected?: boolean;
}

/** What a list's event "itemTap" carries. */
export interface ItemTap {
  index: number;
  cell: Cell;
  data: any;
}

/** What a list expects of the object that fills a cell. */
export interface ListRender {
  data?: any;
  index?: number;
  selected?: boolean;
  skinName?: unknown;
  dispose?(): void;
}

type RenderClass = new (cell: any) => ListRender;
type RenderFunction = (index: number, cell: Cell, item: any) => ListRender | void;

/** Pixels beyond the visible part for which cells are kept, so that they are there when the finger moves. */
const ahead = 40;

/**
 * Shows an array or an `ArrayCollection`, one cell for each item. A list that scrolls keeps only the cells that are
 * seen and uses them again and again. Events: "itemTap" (`ItemTap`), after the selection has changed.
 */
export class List extends Component {
  /** Chooses the component for an item, where not all look alike. */
  itemProvider: ((index: number) => string) | null = null;
  selectMode: NonNullable<ListOptions["select"]> = "single";
  /** Drops the cells' renders each time the list leaves the stage. */
  recycle = false;
  /** Makes the list as large as its items after each change of its collection. */
  autoResizeToFit = false;

  readonly layout = new ListLayout();
  private options: ListOptions = {};
  private count = 0;
  private items: readonly unknown[] | ArrayCollection | null = null;
  private readonly cells = new Map<number, Cell>();
  private readonly idle = new Map<string, Cell[]>();
  private readonly renders = new Map<Cell, ListRender>();
  private readonly chosen = new Set<number>();
  private renderer: RenderClass | RenderFunction | null = null;
  private fadeIn: ((cell: Cell) => void) | null = null;
  private readonly faded = new WeakMap<Cell, number>();
  private showCount = 0;
  private filled = false;
  private filling = false;
  private looping = false;

  constructor() {
    super();
    this.on("addedToStage", this.onAdded, this);
    this.on("removedFromStage", this.onRemoved, this);
    this.on("scroll", this.onScroll, this);
  }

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
      this.openScrollPane({ direction: scroll, margin, paged: layout.flow === "pages" });
    }
    return this;
  }

  // Data

  override get data(): any {
    return this.items;
  }
  override set data(items: readonly unknown[] | ArrayCollection | null | undefined) {
    if (this.items instanceof ArrayCollection) this.items.off("change", this.onCollectionChange, this);
    this.items = items ?? null;
    this.invalidateData();
  }

  getDataAt(index: number): any {
    return this.items instanceof ArrayCollection ? this.items.getItemAt(index) : this.items?.[index];
  }

  /** A class, one object of which is made for each cell, or a function that fills a cell and may return a render. */
  get itemRenderer(): RenderClass | RenderFunction | null {
    return this.renderer;
  }
  set itemRenderer(renderer: RenderClass | RenderFunction | null) {
    if (renderer === this.renderer) return;
    this.forgetRenders(true);
    this.renderer = renderer;
    this.invalidateData();
  }

  /** Called for each cell that appears, once in a showing of the list. */
  get renderFadeIn(): ((cell: Cell) => void) | null {
    return this.fadeIn;
  }
  set renderFadeIn(effect: ((cell: Cell) => void) | null) {
    this.fadeIn = effect;
  }

  /** Fills the list from its data, now if it is on the stage, else when it gets there. */
  invalidateData(): void {
    if (!this.stage || this.filling) return;
    this.filled = true;
    if (!this.renderer) return;
    if (this.items instanceof ArrayCollection) this.items.on("change", this.onCollectionChange, this);
    const isList = Array.isArray(this.items) || this.items instanceof ArrayCollection;
    this.filling = true;
    try {
      this.numItems = isList ? this.items!.length : 0;
    } finally {
      this.filling = false;
    }
  }

  private onCollectionChange(): void {
    if (this.filling) return;
    this.numItems = (this.items as ArrayCollection).length;
    if (this.autoResizeToFit)
      frames.endOfFrame(() => this.autoResizeToFit && !this.disposed && this.resizeToFit());
  }

  get numItems(): number {
    return this.count;
  }
  /** Sets how many items there are and fills every cell anew. */
  set numItems(count: number) {
    if (!this.layout.usual.width) this.measureUsual(count);
    this.count = count;
    for (const index of this.chosen) if (index >= count) this.chosen.delete(index);
    this.layout.reset();
    this.layout.setCount(this.looping ? count * 5 : count);
    for (const [index, cell] of [...this.cells]) {
      const stays =
        index < (this.looping ? count * 5 : count) && this.addressOf(this.itemAt(index)) === cell.address;
      if (!stays) this.putAway(cell);
      else this.refill(cell, index);
    }
    this.arrange();
    this.scrollPane?.settle();
    if (this.looping && this.scrollPane) this.jumpIntoMiddle();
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

  // Cells

  /** The cell of an item, if it is on the screen at present. */
  cellAt(index: number): Cell | undefined {
    return this.cells.get(index);
  }

  /** Puts cells where there are none yet, and away where they are no longer seen. */
  private arrange(): void {
    const { layout, scrollPane } = this;
    layout.room =
      (layout.sideways ? scrollPane?.viewHeight : scrollPane?.viewWidth) ?? this.roomWithoutScroll();
    layout.pageSize = {
      width: scrollPane?.viewWidth ?? this.width,
      height: scrollPane?.viewHeight ?? this.height,
    };
    for (let round = 0; round < 4; round++) {
      const [first, end] = this.visibleRange();
      for (const [index, cell] of this.cells) if (index < first || index >= end) this.putAway(cell);
      for (let index = first; index < end; index++) if (!this.cells.has(index)) this.show(index);
      // Cells may turn out larger or smaller than thought; then others may be seen.
      if (!this.sizesChanged) break;
      this.sizesChanged = false;
    }
    this.placeCells();
  }

  private sizesChanged = false;

  private roomWithoutScroll(): number {
    return this.layout.sideways ? this.height : this.width;
  }

  private visibleRange(): [number, number] {
    const total = this.looping ? this.count * 5 : this.count;
    const { scrollPane, layout } = this;
    if (!scrollPane) return [0, total];
    const [position, view] = layout.sideways
      ? [scrollPane.posX, scrollPane.viewWidth]
      : [scrollPane.posY, scrollPane.viewHeight];
    return layout.range(position - ahead, position + view + ahead);
  }

  private refill(cell: Cell, index: number): void {
    // One bad cell must not cost the player the others.
    guarded(`Cell ${this.itemAt(index)} of the list "${this.name}"`, () => this.fill(cell, index));
    if (this.layout.setSize(index, { width: cell.width, height: cell.height })) this.sizesChanged = true;
  }

  private show(index: number): void {
    const address = this.addressOf(this.itemAt(index));
    const cell = this.idle.get(address)?.pop() ?? this.makeCell(address);
    this.cells.set(index, cell);
    this.addChild(cell);
    this.refill(cell, index);
  }

  private makeCell(address: string): Cell {
    const cell = packages.create(address) as Cell;
    cell.on<Touch>("touchTap", (event) => this.onTap(cell, event), this);
    cell.on("sizeChanged", () => this.onCellSize(cell), this);
    return cell;
  }

  private itemAt(index: number): number {
    return this.looping && this.count ? index % this.count : index;
  }

  private fill(cell: Cell, position: number): void {
    const index = this.itemAt(position);
    const selected = this.chosen.has(index);
    if ("selected" in cell) cell.selected = selected;
    const render = this.renderFor(cell, index);
    if (this.items) cell.data = this.getDataAt(index);
    cell.index = index;
    if (render) {
      render.index = index;
      if (this.items) render.data = this.getDataAt(index);
      render.selected = selected;
    }
    if (!this.fadeIn || this.faded.get(cell) === this.showCount) return;
    this.faded.set(cell, this.showCount);
    this.fadeIn(cell);
  }

  private renderFor(cell: Cell, index: number): ListRender | undefined {
    const { renderer } = this;
    const present = this.renders.get(cell);
    if (present || !renderer) return present;
    const render = isClass<RenderClass>(renderer)
      ? new renderer(cell)
      : renderer(index, cell, this.getDataAt(index));
    if (!render) return undefined;
    this.renders.set(cell, render);
    if ("skinName" in render) render.skinName = cell;
    return render;
  }

  private putAway(cell: Cell): void {
    for (const [index, other] of this.cells) if (other === cell) this.cells.delete(index);
    this.idle.set(cell.address, [...(this.idle.get(cell.address) ?? []), cell]);
    this.removeChild(cell);
  }

  private placeCells(): void {
    const { scrollPane, layout, options } = this;
    const size = layout.size;
    const view = {
      width: scrollPane?.viewWidth ?? this.width,
      height: scrollPane?.viewHeight ?? this.height,
    };
    const offset = {
      x: Math.max(0, view.width - size.width) * shares[options.align ?? "left"],
      y: Math.max(0, view.height - size.height) * shares[options.valign ?? "top"],
    };
    if (scrollPane) {
      scrollPane.offset = offset;
      scrollPane.place();
    }
    for (const [index, cell] of this.cells) {
      const place = layout.placeOf(index);
      cell.setPosition(place.x + (scrollPane ? 0 : offset.x), place.y + (scrollPane ? 0 : offset.y));
    }
  }

  private onCellSize(cell: Cell): void {
    for (const [index, other] of this.cells) {
      if (other !== cell || !this.layout.setSize(index, { width: cell.width, height: cell.height })) continue;
      frames.beforeDraw(this.arrange, this);
    }
  }

  private onScroll(): void {
    if (this.looping) this.jumpIntoMiddle();
    this.arrange();
  }

  /** An endless list is five times as long as its items, and comes back to the middle before an end is in sight. */
  private jumpIntoMiddle(): void {
    const { scrollPane, layout } = this;
    if (!scrollPane || !this.count) return;
    const start = layout.placeOf(this.count);
    const period = layout.sideways ? start.x : start.y;
    const position = layout.sideways ? scrollPane.posX : scrollPane.posY;
    const jump = position < period ? period : position >= period * 3 ? -period : 0;
    if (jump) scrollPane.shift(layout.sideways ? jump : 0, layout.sideways ? 0 : jump);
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
    this.layout?.invalidate();
    if (this.count) this.arrange();
  }

  /** How many items stand side by side, also while the list is shown. */
  set columns(columns: number) {
    this.layout.columns = columns;
    this.layout.invalidate();
    this.arrange();
  }

  scrollToItem(index: number, animated = false, toStart = false): void {
    this.scrollPane?.scrollToSee(this.layout.placeOf(index), animated, toStart);
  }

  // Selection

  get selectedIndex(): number {
    return this.chosen.values().next().value ?? -1;
  }
  set selectedIndex(index: number) {
    this.chosen.clear();
    if (index >= 0) this.chosen.add(index);
    this.refreshRenderSelected();
  }

  getSelection(): number[] {
    return [...this.chosen].sort((a, b) => a - b);
  }

  isSelected(index: number): boolean {
    return this.chosen.has(index);
  }

  addSelection(index: number, scrollToIt = false): void {
    if (this.selectMode !== "multiple") this.chosen.clear();
    this.chosen.add(index);
    if (scrollToIt) this.scrollToItem(index);
    this.refreshRenderSelected();
  }

  removeSelection(index: number): void {
    this.chosen.delete(index);
    this.refreshRenderSelected();
  }

  clearSelection(): void {
    this.chosen.clear();
    this.refreshRenderSelected();
  }

  selectAll(): void {
    for (let index = 0; index < this.count; index++) this.chosen.add(index);
    this.refreshRenderSelected();
  }

  selectReverse(): void {
    for (let index = 0; index < this.count; index++) if (!this.chosen.delete(index)) this.chosen.add(index);
    this.refreshRenderSelected();
  }

  /** Hands the marks on to the cells and their renders, as far as they differ. */
  refreshRenderSelected(): void {
    for (const cell of this.cells.values()) {
      const selected = this.chosen.has(cell.index);
      if ("selected" in cell && cell.selected !== selected) cell.selected = selected;
      const render = this.renders.get(cell);
      if (render && render.selected !== selected) render.selected = selected;
    }
  }

  private onTap(cell: Cell, _event: EngineEvent<Touch>): void {
    const { index } = cell;
    if (this.selectMode === "single") this.selectedIndex = index;
    else if (this.selectMode === "multiple" && !this.chosen.delete(index)) this.chosen.add(index);
    this.refreshRenderSelected();
    this.emit("itemTap", { index, cell, data: cell.data } satisfies ItemTap);
    if (this.selectMode !== "none") this.refreshRenderSelected();
  }

  // Coming and going

  private onAdded(): void {
    this.showCount++;
    if (!this.filled) this.invalidateData();
    else if (this.items instanceof ArrayCollection) this.items.on("change", this.onCollectionChange, this);
  }

  private onRemoved(): void {
    this.filled = false;
    if (this.items instanceof ArrayCollection) this.items.off("change", this.onCollectionChange, this);
    for (const render of this.renders.values()) render.dispose?.();
    if (!this.recycle) return;
    this.renders.clear();
    this.numItems = 0;
  }

  private forgetRenders(tell: boolean): void {
    for (const render of this.renders.values()) {
      if (tell) render.data = null;
      render.dispose?.();
    }
    this.renders.clear();
  }

  forEachRender(callback: (render: ListRender) => void): void {
    for (const render of this.renders.values()) callback(render);
  }

  override dispose(): void {
    for (const cells of this.idle.values()) for (const cell of cells) cell.dispose();
    this.idle.clear();
    super.dispose();
  }
}

const shares = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 };
