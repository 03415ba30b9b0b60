/*
 * Draws one invitation goal in a list cell and passes taps on to the action that came with the
 * goal, so the cell itself knows nothing of claiming or sharing.
 */
import type { ShareActivityTaskItem as layout } from "#assets/ui/ActivityWonderfulView/ShareActivityPage.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { upToGoal } from "#kit/ProgressBar.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";

/**
 * The numbers matter twice: they select the page of the cell's controller, and the list sorts by
 * them in descending order.
 */
export enum GoalStatus {
  claimed,
  running,
  reached,
}

export interface Goal {
  row: TableRow<"invite">;
  status: GoalStatus;
  value: number;
  /** Called when its button is tapped. */
  act: () => void;
}

/** A goal of the invitations, with its progress and reward. */
export class ShareActivityTaskItem extends cellOf<typeof layout, Goal | null, "comReward">() {
  comReward = onChild(ShowItemRender);

  protected override createChildren(): void {
    super.createChildren();
    // Both buttons run the same action. It is read at the time of the tap, so a cell that has
    // received another goal uses the new one.
    for (const button of [this.btnOpt, this.btnInvite]) button.on("touchTap", () => this.data?.act(), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { row, status, value } = this.data;
    this.ui.getController("cStatus").selectedIndex = status;
    this.lblTask.text = row.des;
    this.barProgress.max = row.progress;
    this.barProgress.value = value;
    this.barProgress.titleOf = upToGoal;
    [this.comReward.data] = ItemMgr.getItemDataListByDropID(row.reward);
  }
}
