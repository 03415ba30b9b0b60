import type { TextField } from "#engine/text/TextField.ts";
import type { ClassOf, Layout } from "#kit/layout/layout.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";

/** A cell that is as high as its text. */
export abstract class TextItem<Item> extends GListItemRender<Item> {
  protected fit(text: TextField): void {
    this.ui.height = text.y + text.height;
  }
}

/** The base class of such a cell, with the children and pages of its layout. */
export function textItemOf<L extends Layout, Item>(): ClassOf<L, TextItem<Item>> {
  return fromLayout<L, TextItem<Item>>(TextItem);
}
