import type { Component } from "../Component.ts";
import type { ChildOf, ClassOf, Layout } from "../layout/layout.ts";
import { FairyRender } from "./FairyRender.ts";
import { GListItemRender } from "./GListItemRender.ts";

/**
 * Base classes made from layouts. `class Seller extends renderOf<typeof layout>()` has the layout's children as fields
 * and its pages in `pages`, as in `this.pages.state = "open"`. The compiler checks both. Children that have classes of
 * their own are named as a second type: `class Seller extends renderOf<typeof layout, "face">() { face =
 * onChild(FacePanel); }`
 */

/**
 * The same with any other base class: `class Seller extends fromLayout<typeof layout, TextItem>(TextItem)`. If `made`
 * is given, the base is constructed with its result instead of the arguments of the new class.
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

/** The base class of a render. */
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
