/*
 * Holds the dialogs for tasks, own packets, records and payouts of the gold bar packets. Three of
 * them take their content from shared classes and add little more than RedOPData as their store.
 * The task dialog picks its list by tab, and the payout dialog checks a tier in RedOPData before
 * it sends the exchange through the service.
 */
import type { ROPTargetView as targetsLayout } from "#assets/ui/RedOverseaPackage/RedOverseaPackageView.ts";
import type { PacketMoneyRow } from "#assets/tables/redPackets.ts";
import { register } from "#declarations/classes.ts";
import { PacketTarget } from "#declarations/redPackets.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { lang } from "#shell/start/lang.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { dialogOver } from "./dialogOver.ts";
import { OwnPacketsView, PayoutView, RecordsView } from "./dialogs.ts";
import { RedOverseaPackageConfig, shownGoals } from "./packetTasks.ts";
import { RedOPData } from "./RedOPData.ts";
import { RedOverseaPackageService } from "./RedOverseaPackageService.ts";
import { TargetRow } from "./rows.ts";

/** The dialogs of the red packets with gold bars. */

const [reached, open] = [43535, 15800601];

class RedOPTargetItem extends TargetRow {
  /**
   * The colour is written into the text as a tag, so only the progress is coloured and the text
   * around it keeps its own.
   */
  protected mark(progress: string, isReached: boolean): string {
    return `[color=${isReached ? reached : open}]${progress}[/color]`;
  }
}

/** Lists the tasks that give packets. Each kind of task has a tab. */
export class ROPTargetView extends pageWindowOf<typeof targetsLayout>(
  "RedOverseaPackage/ROPTargetView",
  "DIALOG",
  { packages: ["RedPackage"], keepsFoot: true },
) {
  override onLoad(): void {
    this.targetList.itemRenderer = RedOPTargetItem;
    const goals = shownGoals();
    // The first tab belongs to the recharge tasks and is hidden when they are not among the shown
    // goals.
    this.frame.setTableVisible(0, goals.includes(PacketTarget.recharge));
    // Kinds count from 1 and tabs from 0: if the first shown goal is 2, tab 1 is selected. At
    // least one goal must be shown.
    this.selectTab(goals[0]! - 1);
    // Called directly, so that the list is filled on loading even if the selected tab stays the
    // same.
    this.onPageSelected();
  }

  override onPageSelected(): void {
    // The task lists are in the order of the tabs, so the page index fits without conversion.
    const tasks = RedOverseaPackageConfig.getTaskList()[this.pageIndex]!;
    this.targetList.data = tasks.map((task) => ({ store: RedOPData, task }));
  }
}
register("ROPTargetView", ROPTargetView);

export class ROPTaskView extends dialogOver(OwnPacketsView, "RedOverseaPackage/ROPTaskView") {
  protected readonly store = RedOPData;
}
register("ROPTaskView", ROPTaskView);

export class ROPLogView extends dialogOver(RecordsView, "RedOverseaPackage/ROPLogView") {
  protected readonly store = RedOPData;
}
register("ROPLogView", ROPLogView);

export class ROPMoneyView extends dialogOver(PayoutView, "RedOverseaPackage/ROPMoneyView") {
  protected readonly store = RedOPData;
  protected readonly help = 41;

  protected payOut({ number }: PacketMoneyRow): void {
    // In RedOPData this is true while the tier can still be paid out. The method of the same name
    // in RedPData means the opposite, so the two can't be swapped.
    if (!RedOPData.hasGetMoney(number)) return;
    // The tier is still on offer, but its conditions are not met: the player gets a tip and no
    // request is sent.
    if (!RedOPData.checkMoneyCondition(number)) return TipsViewSystem.show(lang(2702));
    // The answer may come after the dialog was closed, so it is drawn again only while on the
    // stage. Drawing also moves the selection on if the tier is now used up.
    RedOverseaPackageService.ins.bullionExchange(number, this, () => this.stage && this.draw());
  }
}
register("ROPMoneyView", ROPMoneyView);
