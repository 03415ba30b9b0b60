import type { Component } from "../Component.ts";
import { FairyRender } from "./FairyRender.ts";

/** The base class of list cells. The list sets `index`, then `data`, then `selected`. */
export class GListItemRender<Item = any> extends FairyRender {
  index = 0;
  protected _viewData?: Item;
  private isSelected = false;

  get selected(): boolean {
    return this.isSelected;
  }
  set selected(value: boolean) {
    this.isSelected = value;
  }

  override get data(): Item {
    return this._viewData as Item;
  }
  override set data(item: Item) {
    this._viewData = item;
    if (this._ui) this._ui.data = item;
    this.dataChanged();
  }

  /**
   * Shows the item. It runs each time the data is set, even to the same item, and with null when the cell is given up.
   */
  protected dataChanged(): void {}
}

/** A cell that keeps the function with which it was made. */
export class GlistItemMethodRender extends GListItemRender {
  constructor(
    component: Component,
    readonly method: unknown,
  ) {
    super(component);
  }
}
