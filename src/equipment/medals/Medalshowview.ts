import type { Medalshowview as layout } from "#assets/ui/Medal/medals.ts";
import { register } from "#declarations/classes.ts";
import { MedalItemRender } from "#home/cells/MedalItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { showMedalName } from "./medalCells.ts";

/** A medal that the player does not have yet, by its definition: nobody knows what chance will make of it. */
export class Medalshowview extends windowOf<typeof layout, "medalItem">("Medal/Medalshowview", "DIALOG") {
  medalItem = onChild(MedalItemRender);

  override onLoad(): void {
    showMedalName(this.nameTxt, this.data);
    this.medalItem.data = { itemID: this.data };
  }
}
register("Medalshowview", Medalshowview);
