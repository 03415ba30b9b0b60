import type { Component } from "../Component.ts";
import type { ChildOf, ClassOf, Layout } from "../layout/layout.ts";
import { FairyRender } from "./FairyRender.ts";
import { GListItemRender } from "./GListItemRender.ts";

/**
 * Bases made from layouts: `class Seller extends renderOf<typeof layout>()` has the layout's children as fields, and its
 * pages, as in `this.pages.state = "open"`. Both are checked. Children that classes of their own fill are named apart:
 * `class Seller extends renderOf<typeof layout, "face">() { face = onChild(FacePanel); }`
 */

/** A class that is given `made` when it is constructed, in place of what its constructor is called with. */
export function fromLayout(Base: new (...args: any[]) => object, made?: () => unknown[]): any {
  return class extends Base {
    declare ui: Component;

    constructor(...given: unknown[]) {
      super(...(made?.() ?? given));
    }

    get pages(): Component["pages"] {
      return this.ui.pages;
    }
  };
}

/** The base of a class that fills a component. */
export function renderOf<L extends Layout, Own extends ChildOf<L> = never>(): ClassOf<L, FairyRender, Own> {
  return fromLayout(FairyRender);
}

/** The base of a cell that shows an `Item`. */
export function cellOf<L extends Layout, Item, Own extends ChildOf<L> = never>(): ClassOf<
  L,
  GListItemRender<Item>,
  Own
> {
  return fromLayout(GListItemRender);
}
