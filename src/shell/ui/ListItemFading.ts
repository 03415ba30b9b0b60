import type { Component } from "#kit/Component.ts";
import type { Cell } from "#kit/List.ts";
import { packages } from "#kit/packages.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

/** A flash that is shown when a cell appears. It has a transition "play". */
const flash = "CommonPlus/ItemFadein";
const flashName = "__mc__";

/** A cell whose children are hidden until its turn comes. */
class HiddenCell {
  private readonly alphas: number[];

  constructor(private readonly cell: Cell) {
    this.alphas = cell.children.map((child) => child.alpha);
  }

  wait(): void {
    for (const child of this.cell.children) child.alpha = 0;
    TimerManager.ins().doTimer(30 + 100 * this.cell.index, 1, this.show, this);
  }

  private show(): void {
    const { cell, alphas } = this;
    hidden.delete(cell);
    if (cell.disposed) return;
    for (const [index, alpha] of alphas.entries()) {
      const child = cell.children[index];
      if (child) child.alpha = alpha;
    }
    if (packages.find(flash)) play(cell, packages.create(flash));
  }
}

function play(cell: Cell, clip: Component): void {
  clip.name = flashName;
  clip.touchable = false;
  clip.setPosition(-50, -50);
  cell.addChild(clip);
  const transition = clip.getTransition("play");
  if (transition) transition.play(() => clip.dispose());
  else clip.dispose();
}

const hidden = new WeakMap<Cell, HiddenCell>();

/** Entrances for the cells of a list, to be used as its `renderFadeIn`. */
export const ListItemFading = {
  /** One cell after the other, each with a flash. */
  MovieClipFadein(cell: Cell): void {
    cell.child(flashName)?.dispose();
    // If the cell is still hidden from an earlier call, the original look of its children is kept.
    if (!hidden.has(cell)) hidden.set(cell, new HiddenCell(cell));
    hidden.get(cell)!.wait();
  },
};
