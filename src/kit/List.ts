import { guarded } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { ArrayCollection } from "./ArrayCollection.ts";
import { type Cell, CellList } from "./CellList.ts";
import { isClass } from "./renders/binding.ts";

export type { Cell } from "./CellList.ts";

/** The data of a list's event "itemTap". */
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

/**
 * Shows an array or an `ArrayCollection`, with one cell for each item. A list that scrolls has cells only for the
 * visible items and reuses them. It sends "itemTap" (`ItemTap`) after the selection has changed.
 */
export class List extends CellList {
  /** Whether the renders of the cells are dropped each time the list leaves the stage. */
  recycle = false;
  /** Whether the list resizes to fit its items after each change of its collection. */
  autoResizeToFit = false;

  private items: readonly unknown[] | ArrayCollection | null = null;
  private readonly renders = new Map<Cell, ListRender>();
  private renderer: RenderClass | RenderFunction | null = null;
  private fadeIn: ((cell: Cell) => void) | null = null;
  private readonly faded = new WeakMap<Cell, number>();
  private showCount = 0;
  private filled = false;
  private filling = false;

  constructor() {
    super();
    this.on("addedToStage", this.onAdded, this);
    this.on("removedFromStage", this.onRemoved, this);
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

  protected override get allItems(): readonly unknown[] {
    const items = this.items instanceof ArrayCollection ? this.items.source : this.items;
    return Array.isArray(items) ? items : [];
  }

  getDataAt(index: number): any {
    return this.items instanceof ArrayCollection ? this.items.getItemAt(index) : this.items?.[index];
  }

  /** A class, or a function that fills a cell and may return a render. With a class, each cell gets its own object. */
  get itemRenderer(): RenderClass | RenderFunction | null {
    return this.renderer;
  }
  set itemRenderer(renderer: RenderClass | RenderFunction | null) {
    if (renderer === this.renderer) return;
    this.forgetRenders(true);
    this.renderer = renderer;
    this.invalidateData();
  }

  /** Called for each cell when it first appears, once each time the list is shown. */
  get renderFadeIn(): ((cell: Cell) => void) | null {
    return this.fadeIn;
  }
  set renderFadeIn(effect: ((cell: Cell) => void) | null) {
    this.fadeIn = effect;
  }

  /** Fills the list from its data: now if it is on the stage, otherwise as soon as it gets there. */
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

  protected override fill(cell: Cell, index: number): void {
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
  }

  /** Plays the entrance of a cell, from its present place. */
  protected override letIn(cell: Cell): void {
    const { fadeIn } = this;
    if (!fadeIn || this.faded.get(cell) === this.showCount) return;
    this.faded.set(cell, this.showCount);
    guarded(`The entrance of a cell of "${this.name}"`, () => fadeIn(cell));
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

  /** Tells the cells and their renders whether they are selected, if that has changed. */
  override refreshRenderSelected(): void {
    for (const cell of this.cells.values()) this.careful(cell.index, () => this.mark(cell));
  }

  private mark(cell: Cell): void {
    const selected = this.chosen.has(cell.index);
    if ("selected" in cell && cell.selected !== selected) cell.selected = selected;
    const render = this.renders.get(cell);
    if (render && render.selected !== selected) render.selected = selected;
  }

  protected override onTap(cell: Cell): void {
    const { index } = cell;
    this.markTapped(index);
    if (this.selectMode === "multiple") ignoreSecondTap(cell);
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
    this.eachRender((render) => render.dispose?.());
    if (!this.recycle) return;
    this.renders.clear();
    this.numItems = 0;
  }

  private forgetRenders(tell: boolean): void {
    if (tell) this.eachRender((render) => (render.data = null));
    this.eachRender((render) => render.dispose?.());
    this.renders.clear();
  }

  private eachRender(call: (render: ListRender) => void): void {
    for (const [cell, render] of this.renders) this.careful(cell.index, () => call(render));
  }

  forEachRender(callback: (render: ListRender) => void): void {
    for (const render of this.renders.values()) callback(render);
  }
}

declare module "#engine/displayEvents.ts" {
  interface DisplayEvents {
    itemTap: ItemTap;
  }
}
