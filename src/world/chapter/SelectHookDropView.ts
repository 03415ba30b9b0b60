import type { SelectHookDropView as layout } from "#assets/ui/ExplorationView/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { Children } from "#kit/layout/layout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { presentStage } from "./ExplorationData.ts";

export interface SelectHookDropView extends Children<typeof layout> {}

/** What the heroes can find on the present stage. */
export class SelectHookDropView extends GameWindow {
  constructor() {
    super("SelectHookDropView", "ExplorationView", WindowOptionType.DIALOG);
  }

  override onLoad(): void {
    const { name, hookShowItems } = presentStage();
    this.labelStage.text = name;
    this.listItem.itemRenderer = ShowItemRender;
    this.listItem.data = readDropText(hookShowItems);
    this.addClickListener(this.btnConfirm, () => this.close());
  }
}
register("SelectHookDropView", SelectHookDropView);
