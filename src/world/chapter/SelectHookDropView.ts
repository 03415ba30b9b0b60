import type { SelectHookDropView as layout } from "#assets/ui/ExplorationView/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { presentStage } from "./ExplorationData.ts";

/** What the heroes can find on the present stage. */
export class SelectHookDropView extends windowOf<typeof layout>(
  "ExplorationView/SelectHookDropView",
  "DIALOG",
) {
  override onLoad(): void {
    const { name, hookShowItems } = presentStage();
    this.labelStage.text = name;
    this.listItem.itemRenderer = ShowItemRender;
    this.listItem.data = readDropText(hookShowItems);
    this.addClickListener(this.btnConfirm, () => this.close());
  }
}
register("SelectHookDropView", SelectHookDropView);
