/*
 * Keeps the indexes of the selected items in one set and has the cells redrawn after a change.
 * Code changes the set through the public methods and a tap through markTapped; both ways end in
 * refreshRenderSelected. The subclass supplies the number of items, the scrolling and the refresh.
 */
import { Component } from "./Component.ts";
import type { ListOptions } from "./layout/source.ts";

/** The part of a list that knows which items are selected. */
export abstract class SelectingList extends Component {
  selectMode: NonNullable<ListOptions["select"]> = "single";
  protected readonly chosen = new Set<number>();

  abstract get numItems(): number;
  abstract scrollToItem(index: number): void;
  /** Tells the cells whether they are selected, if that has changed. */
  abstract refreshRenderSelected(): void;

  get selectedIndex(): number {
    // A set keeps the order of insertion, so this is the index added first, not the lowest: after
    // 5 and then 2 it is 5, while getSelection gives [2, 5].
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
    for (let index = 0; index < this.numItems; index++) this.chosen.add(index);
    this.refreshRenderSelected();
  }

  selectReverse(): void {
    for (let index = 0; index < this.numItems; index++)
      if (!this.chosen.delete(index)) this.chosen.add(index);
    this.refreshRenderSelected();
  }

  /** Changes the selection after a tap on an item. */
  protected markTapped(index: number): void {
    // A failed delete means that the item was not selected, so it is added. In other modes a tap
    // changes nothing.
    if (this.selectMode === "single") this.selectedIndex = index;
    else if (this.selectMode === "multiple" && !this.chosen.delete(index)) this.chosen.add(index);
    this.refreshRenderSelected();
  }
}
