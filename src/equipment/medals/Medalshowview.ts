import type { Medalshowview as layout } from "#assets/ui/Medal/medals.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { MedalItemRender } from "#home/cells/MedalItemRender.ts";
import type { Children } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { showMedalName } from "./medalCells.ts";

export interface Medalshowview extends Omit<Children<typeof layout>, "medalItem"> {}

/** A medal that the player does not have yet, by its definition: nobody knows what chance will make of it. */
export class Medalshowview extends GameWindow {
  medalItem = onChild(MedalItemRender);

  constructor() {
    super(WindowType.Medalshowview, "Medal", WindowOptionType.DIALOG);
  }

  override onLoad(): void {
    showMedalName(this.nameTxt, this.data);
    this.medalItem.data = { itemID: this.data };
  }
}
register("Medalshowview", Medalshowview);
