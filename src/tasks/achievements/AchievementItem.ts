/*
 * Draws one milestone as a cell that can unfold. dataChanged works out the whole look from the
 * entry and from the claims known at that moment. A tap only calls onOpen or sends a request, so
 * the cell changes when its owner hands it new data.
 */
import type { AchievementItem as layout } from "#assets/ui/AchievementView/cells.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { MDIGraphRender } from "#home/widgets/MDIGraphRender.ts";
import { UserTitleItem } from "#home/widgets/UserTitleItem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import {
  AchievementService,
  isMilestoneClaimed,
  type MilestoneEntry,
  MilestoneReward,
} from "./AchievementService.ts";
import { AchievementTaskItem, milestoneText } from "./AchievementTaskItem.ts";
import { showLook } from "./looks.ts";

const foldedHeight = 158;
const taskHeight = 142;

/** A milestone with its reward. When it is opened, it also shows its tasks. */
export class AchievementItem extends cellOf<typeof layout, MilestoneEntry | null, "badge" | "look">() {
  badge = onChild(UserTitleItem);
  look = onChild(MDIGraphRender);

  /** Called to show or hide the tasks. The list then closes the other milestone. */
  onOpen?: (entry: MilestoneEntry) => void;

  protected override createChildren(): void {
    this.itemList.itemRenderer = ShowItemRender;
    this.taskList.itemRenderer = AchievementTaskItem;
    this.reciveBtn.on("touchTap", this.onClaim, this);
    this.openBtn.on("touchTap", () => this.onOpen?.(this.data!), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { row, tasks, count, isOpen } = this.data;
    const isClaimed = isMilestoneClaimed(row.id);
    // A claimed milestone stays folded even if its entry is marked as open.
    const isUnfolded = isOpen && !isClaimed && tasks.length > 0;
    this.nameText.text = row.text2;
    this.countText.text = `${count}/${tasks.length}`;
    this.itemList.data = readDropText(row.drop);
    this.openBtn.imgRed!.visible = AchievementService.ins().checkAchievementReward(row.id) > 0;
    this.pages.type = showLook(this, row);
    this.pages.finish = isClaimed ? "yes" : "no";
    // The count holds claimed tasks, not finished ones: with 3 of 4 claimed the page is "no", even
    // if the fourth is finished.
    this.pages.canReceive = count === tasks.length && !isClaimed ? "yes" : "no";
    this.pages.button = isUnfolded ? "unfolded" : "folded";
    this.openBtn.selected = isUnfolded;
    // The first task that isn't claimed yet is named as the next one. The text is empty when all
    // are claimed.
    const next = tasks.find(({ type }) => !AchievementService.ins().getAchievementTaskIsReceive(type));
    this.nextText.text = next ? milestoneText(next) : "";
    this.taskList.height = isUnfolded ? taskHeight * tasks.length : taskHeight;
    this.taskList.data = isUnfolded ? tasks : [];
    // The cell grows by the height of its tasks: with 3 tasks it is 158 + 3 * 142 = 584 high when
    // unfolded, and 158 when folded.
    this.ui.height = foldedHeight + (isUnfolded ? taskHeight * tasks.length : 0);
  }

  private onClaim(): void {
    const { row, tasks } = this.data!;
    const service = AchievementService.ins();
    // A task without data from the server counts as running, so nothing is sent until each task
    // has a state other than 0.
    const isRunning = tasks.some(({ type }) => !service.getAchievementDataById(type)?.state);
    if (!isRunning) service.sendReciveTaskReward(MilestoneReward.milestone, row.id);
  }
}
