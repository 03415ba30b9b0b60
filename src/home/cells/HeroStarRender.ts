/*
 * Draws a star with its picture and, above ten, a number.
 */
import type { TextField } from "#engine/text/TextField.ts";
import type { Loader } from "#kit/Loader.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import type { Star } from "#home/widgets/GameUtils.ts";

/** One cell of a row of stars. */
export class HeroStarRender extends GListItemRender<Star> {
  declare icon: Loader;
  declare starTxt: TextField;

  protected override dataChanged(): void {
    const { data, ui } = this;
    if (!data) return;
    // Ten turns the page but leaves the text empty; the number begins at eleven, so 12 shows 2.
    ui.getController("c1")!.selectedIndex = data.star >= 10 ? 1 : 0;
    this.starTxt.text = data.star > 10 ? String(data.star - 10) : "";
    this.icon.url = data.icon;
  }
}
