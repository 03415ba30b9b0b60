/*
 * Shows the present stage's name and its possible finds in a dialog that the confirm button
 * closes.
 */
import type { SelectHookDropView as layout } from "#assets/ui/ExplorationView/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { finds, presentStage } from "./ExplorationData.ts";

/** Lists the items that the heroes can find at the present stage. */
export class SelectHookDropView extends windowOf<typeof layout>(
  "ExplorationView/SelectHookDropView",
  "DIALOG",
) {
  override onLoad(): void {
    this.labelStage.text = presentStage().name;
    this.listItem.itemRenderer = ShowItemRender;
    // Filled once on loading, so a stage change while the dialog is open doesn't alter the list.
    this.listItem.data = finds();
    this.addClickListener(this.btnConfirm, () => this.close());
  }
}
register("SelectHookDropView", SelectHookDropView);
