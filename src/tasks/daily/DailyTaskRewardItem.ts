/*
 * Shows a chest as ready, taken or short of points, and handles a tap on it. The getter isReady
 * decides both the look and the action: a ready chest is claimed, and any other one opens a window
 * with its contents.
 */
import type { DailyTaskRewardItem as layout } from "#assets/ui/DailytaskView/NewDailyTaskView.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import type { ChestRow } from "./DailyTaskService.ts";

interface Chest {
  data: ChestRow;
  /** Whether the player has enough points, and whether the chest was taken. */
  activebool: boolean;
  hasgetBool: boolean;
}

/** A chest for the points of a day or a week. */
export class DailyTaskRewardItem extends cellOf<typeof layout, Chest | null>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  /**
   * Expects data to be set, so both callers check for null first.
   */
  private get isReady(): boolean {
    return this.data!.activebool && !this.data!.hasgetBool;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { data, hasgetBool } = this.data;
    this.pages.type = this.isReady ? "ready" : hasgetBool ? "taken" : "short";
    this.pages.color = data.type === TaskType.PLAYER_DAILY ? "daily" : "weekly";
    // The total is fixed, so a chest for 40 points reads 40/100.
    this.ui.title = `${data.params}/100`;
  }

  private onTap(): void {
    if (!this.data) return;
    const { type, id, awards } = this.data.data;
    // This only sends the request. The flags of the chest stay as they are until the cell gets new
    // data.
    if (this.isReady) net.GetTaskActiveReward(type, id);
    else openScreen(WindowType.BoxTipView, readDropText(awards));
  }
}
