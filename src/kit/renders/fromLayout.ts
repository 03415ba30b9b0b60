import type { Component } from "../Component.ts";
import type { ChildOf, ClassOf, Layout } from "../layout/layout.ts";
import { FairyRender } from "./FairyRender.ts";
import { GListItemRender } from "./GListItemRender.ts";

/**
 * Bases made from layouts: `class Seller extends renderOf<typeof layout>()` has the layout's children as fields, and its
 * pages, as in `this.pages.state = "open"`. Both are checked. Children that classes of their own fill are named apart:
 * `class Seller extends renderOf<typeof layout, "face">() { face = onChild(FacePanel); }`
 */

/**
 * The same over any other base: `class Seller extends fromLayout<typeof layout, TextItem>(TextItem)`. Where there is
 * `made`, the base is constructed with that, in place of what the new class is called with.
 */
export function fromLayout<L extends Layout, Base extends object, Own extends ChildOf<L> = never>(
  Class: abstract new (...args: any[]) => Base,
  made?: () => unknown[],
): ClassOf<L, Base, Own> {
  const base = class extends (Class as unknown as new (...args: any[]) => FairyRender) {
    constructor(...given: unknown[]) {
      super(...(made?.() ?? given));
    }

    get pages(): Component["pages"] {
      return this.ui.pages;
    }
  };
  return base as unknown as ClassOf<L, Base, Own>;
}

/** The base of a class that fills a component. */
export function renderOf<L extends Layout, Own extends ChildOf<L> = never>(): ClassOf<L, FairyRender, Own> {
  return fromLayout<L, FairyRender, Own>(FairyRender);
}

/** The base of a cell that shows an `Item`. */
export function cellOf<L extends Layout, Item, Own extends ChildOf<L> = never>(): ClassOf<
  L,
  GListItemRender<Item>,
  Own
> {
  return fromLayout<L, GListItemRender<Item>, Own>(GListItemRender);
}
