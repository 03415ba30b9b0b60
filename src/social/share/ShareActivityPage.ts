/*
 * Shows the rewards for sharing the game and for inviting players. The page keeps little state of
 * its own: it reads the progress and the taken rewards from ShareActivityService and the goals
 * from the config tables. Taps go to the service, and the events for share and invite data
 * invalidate the page, after which commitProperties redraws its three parts. The share button also
 * runs a countdown, which must be cleared before a new one starts and when the page is hidden.
 */
import type {
  ShareActivityPage as layout,
  ShareActivityPlayerItem as playerLayout,
} from "#assets/ui/ActivityWonderfulView/ShareActivityPage.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { upToGoal } from "#kit/ProgressBar.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { time_milli } from "#shell/util/serverTime.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { pageOf } from "#shell/windows/fromLayout.ts";
import { type InvitedPlayer, ShareActivityService } from "./ShareActivityService.ts";
import { type Goal, GoalStatus, ShareActivityTaskItem } from "./ShareActivityTaskItem.ts";

/**
 * The list of guests is filled up with empty places to this number, so two guests are followed by
 * three empty places.
 */
const fewestPlaces = 5;

/** A page of the activities. The player can share the game and invite others. */
export class ShareActivityPage extends pageOf<typeof layout, "comReward">(
  "ActivityWonderfulView/ShareActivityPage",
) {
  comReward = onChild(ShowItemBaseRender);
  private readonly service = ShareActivityService.instance;
  /**
   * The handle of the running countdown, needed to clear it.
   */
  private countdown = 0;

  protected override createChildren(): void {
    super.createChildren();
    this.listTask.itemRenderer = ShareActivityTaskItem;
    this.listPlayer.itemRenderer = ShareActivityPlayerItem;
    // The row is looked up at the time of the tap, so the claim is for the reward that is due
    // then, not the one that was due when the page was created.
    this.comReward.ui.on("touchTap", () => this.service.requestShareReward(this.shownRow.id), this);
    this.btnShare.on("touchTap", this.share, this);
  }

  override onShow(): void {
    // Either event redraws the whole page, since both kinds of data feed it.
    for (const event of [GameEvent.JSON_INFO_SHARE, GameEvent.JSON_INFO_INVITE])
      EventMgr.addEventListener(event, this.invalidateProperties, this);
    RedMgr.register("SHARE_REWARD", this.imgRed, this);
    // The page does not listen while it is hidden, so it must redraw when it is shown again.
    this.invalidateProperties();
    UIUtils.addListArrow(this.listPlayer);
  }

  override onHide(): void {
    EventMgr.removeEvents(this);
    TimerManager.ins().clearCountdown(this.countdown);
  }

  protected override commitProperties(): void {
    this.updateShareInfo();
    this.updateInvitations();
    this.updateButton();
  }

  // Sharing

  private share(): void {
    this.service.share();
    // The service sets its waiting time during the call, so the button can start its countdown
    // without waiting for the server.
    this.updateButton();
  }

  /** The next reward that was not taken, or the last one. */
  private get shownRow(): TableRow<"share"> {
    // The list is copied because sort works in place and would reorder the table's own array. With
    // rewards at 1, 3 and 5 shares and the first one taken, the row for 3 is found. The table must
    // hold at least one row, as the callers read its fields.
    const rows = [...(JsonTableMgr.getList(ConfigType.share) ?? [])].sort((a, b) => a.times - b.times);
    return rows.find((row) => !this.service.isShareRewardTaken(row)) ?? rows.at(-1)!;
  }

  private updateShareInfo(): void {
    const { shownRow } = this;
    this.lblShare.setVar("value", shownRow.times);
    this.pgbShare.max = shownRow.times;
    this.pgbShare.value = this.service.shares?.dailyShareTimes ?? 0;
    this.pgbShare.titleOf = upToGoal;
    // Only the first item of the drop is shown.
    [this.comReward.data] = ItemMgr.getItemDataListByDropID(shownRow.reward);
    const isTaken = this.service.isShareRewardTaken(shownRow);
    this.comReward.ui.getController("state")!.page = isTaken ? "got" : "plain";
  }

  private updateButton(): void {
    // An earlier countdown would otherwise go on writing to the same button.
    TimerManager.ins().clearCountdown(this.countdown);
    // Fractions of a second are cut off: 42,500 ms left start the countdown at 42.
    const left = Math.trunc((this.service.getNextShareTime() - time_milli()) / 1000);
    if (left > 0) this.countdown = TimerManager.ins().setCountdown(left, this.showWait, this);
    else this.showWait(0);
  }

  /**
   * Zero seconds means that the wait is over; any other number disables the button and becomes its
   * title.
   */
  private showWait(seconds: number): void {
    this.btnShare.enabled = !seconds;
    this.btnShare.title = seconds ? `${seconds}秒` : "分享";
    this.pages.cShare = seconds ? "cooling" : "ready";
  }

  // Invitations

  private updateInvitations(): void {
    const players: (InvitedPlayer | null)[] = Object.values(this.service.invitations?.mapPlayer ?? {});
    // The count must be set before the empty places are added, or they would be counted as guests.
    this.guestTxt.setVar("count", players.length);
    while (players.length < fewestPlaces) players.push(null);
    this.listPlayer.data = players;
    const goals = (JsonTableMgr.getList(ConfigType.invite) ?? []).map((row) => this.goalOf(row));
    // Goals with a reward to claim come first, then the running ones, then the claimed ones. This
    // relies on the numbers in GoalStatus. Within a status the id decides.
    this.listTask.data = goals.sort((a, b) => b.status - a.status || a.row.id - b.row.id);
  }

  /**
   * Pairs a goal with its status and with what its button does. The check for a taken reward must
   * come first, because a claimed goal has normally reached its progress too and would be offered
   * again.
   */
  private goalOf(row: TableRow<"invite">): Goal {
    const { service } = this;
    const value = service.getInviteValue(row.type);
    // The page is redrawn after the service has recorded the reward, so the goal then shows as
    // claimed.
    const claim = () => service.requestInviteReward(row.id, () => this.invalidateProperties());
    const invite = () => this.share();
    if (service.isInviteRewardTaken(row)) return { row, value, status: GoalStatus.claimed, act: () => {} };
    if (value >= row.progress) return { row, value, status: GoalStatus.reached, act: claim };
    return { row, value, status: GoalStatus.running, act: invite };
  }
}
register("ShareActivityPage", ShareActivityPage);

class ShareActivityPlayerItem extends cellOf<typeof playerLayout, InvitedPlayer | null, "headItem">() {
  headItem = onChild(FacePanel);

  /**
   * An empty place is null. The head, level and name are written in that case too, so a cell that
   * showed a guest before does not keep his data.
   */
  protected override dataChanged(): void {
    const { data: player } = this;
    this.headItem.pages.isHold = player ? "player" : "empty";
    this.headItem.setHead(player?.head ?? "");
    this.headItem.setLevel(player?.level);
    this.lblName.text = player?.nickname ?? "";
  }
}
