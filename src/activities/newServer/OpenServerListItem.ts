import { ConfigType } from "#declarations/ConfigType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { type Goal, GoalRow } from "../pages/GoalRow.ts";

/** A task for one day of a programme. If it is done earlier, it can be claimed when that day comes. */
export interface DayTask extends Goal {
  daysAhead: number;
}

export const tellDaysAhead = (days: number, deed: string) =>
  TipsViewSystem.show(`活动没有到达指定天数，${days}天后可以${deed}`);

export class OpenServerListItem extends GoalRow<DayTask> {
  protected override createChildren(): void {
    super.createChildren();
    // The title already contains the progress.
    this.progressBar.titleOf = () => "";
    this.ui.on("touchTap", this.onRow, this);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (this.data) this.reciveBtn.enabled = this.data.daysAhead <= 0;
  }

  private onRow(): void {
    const { daysAhead } = this.data;
    if (daysAhead > 0 && this.pages.type === "finished") tellDaysAhead(daysAhead, "领取任务奖励");
  }
}

/** The same with links from the table `Jump`. */
export class OpenServerListItem2 extends OpenServerListItem {
  protected override placeOf(way: number) {
    return JsonTableMgr.getByKey(ConfigType.Jump, way);
  }

  protected override go(way: number): boolean {
    const isOpen = OpenService.instance.checkOpen(this.placeOf(way)?.open_id ?? 0, true);
    if (isOpen) UIUtils.openView(way);
    return isOpen;
  }
}
