import type { TextField } from "#engine/text/TextField.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";

/** A cell that is as high as its text. */
export abstract class TextItem<Item> extends GListItemRender<Item> {
  protected fit(text: TextField): void {
    this.ui.height = text.y + text.height;
  }
}
