import type { Medalshowview as layout } from "#assets/ui/Medal/medals.ts";
import { register } from "#declarations/classes.ts";
import { MedalItemRender } from "#home/cells/MedalItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { showMedalName } from "./medalCells.ts";

/**
 * Describes a kind of medal that the player doesn't have. Its attributes are random, so only the possible ones are
 * known.
 */
export class Medalshowview extends windowOf<typeof layout, "medalItem">("Medal/Medalshowview", "DIALOG") {
  medalItem = onChild(MedalItemRender);

  override onLoad(): void {
    showMedalName(this.nameTxt, this.data);
    this.medalItem.data = { itemID: this.data };
  }
}
register("Medalshowview", Medalshowview);
