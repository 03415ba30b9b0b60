/*
 * Draws one guardian in one of four states: at its last level, locked, waiting, or open for a
 * gift. The state is chosen in that order whenever the data changes. Waiting starts a timer that
 * counts down each second and then turns the row into an open one.
 */
import type { GuildGuardItemRender as layout } from "#assets/ui/Guild/GuildGuardView.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { GuildService } from "../GuildService.ts";
import { showGuardian } from "./GuardianCard.ts";
import { type Guardian, hasGift, isLast, needsMet, rowOf } from "./guardians.ts";

/** A guardian in the list. It has a button for gifts, or says what is missing for its next level. */
export class GuildGuardItemRender extends cellOf<typeof layout, Guardian>() {
  protected override createChildren(): void {
    this.btnDonate.on("touchTap", () => openScreen("GuildGuardDonateView", this.data), this);
  }

  protected override dataChanged(): void {
    // The row may get another guardian while it still counts for the old one. The old timer would
    // later call offer and open a guardian that may be locked.
    TimerManager.ins().remove(this.countDown, this);
    showGuardian(this, this.data);
    const row = rowOf(this.data);
    const needs = needsMet(row);
    // The dot may still be lit from earlier data, and of the four states just the open one sets it
    // again.
    this.imgRed.visible = false;
    if (isLast(row)) this.pages.state = "max";
    else if (!needs.every(Boolean)) {
      this.pages.state = "locked";
      this.needTxt1.text = `军团等级达到${row.condition1}`;
      this.needTxt2.text = `军团活跃达到${row.condition2}`;
      [this.pages.need1, this.pages.need2] = needs.map((isMet) => (isMet ? "met" : "unmet")) as [
        "met",
        "met",
      ];
    } else if (MyData.NewGuildPlayerInfo.guildArrtUpTime > 0) this.waitForGift();
    else this.offer();
  }

  private offer(): void {
    this.pages.state = "donate";
    this.imgRed.visible = hasGift();
  }

  // The waiting time belongs to the member, so all guardians show the same.

  private waitForGift(): void {
    this.pages.state = "waiting";
    TimerManager.ins().doTimer(1000, 0, this.countDown, this);
    // The first tick is a second away, so the text is set at once. The timer has to be started
    // before this call, which removes it again if the time is already up.
    this.countDown();
  }

  private countDown(): void {
    const left = MyData.NewGuildPlayerInfo.guildArrtUpTime - MyData.serverTime;
    if (left > 0)
      return void (this.waitTxt.text = `下次捐献还要：\n${DateFormats.getFormatBySecond(left, 19)}`);
    // The time is shared by the rows. Once it is 0, other waiting rows end their countdown at
    // their next tick, and rows drawn later skip the waiting.
    MyData.NewGuildPlayerInfo.guildArrtUpTime = 0;
    TimerManager.ins().remove(this.countDown, this);
    this.waitTxt.text = "";
    this.offer();
    GuildService.instance.checkGuardRed();
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    TimerManager.ins().remove(this.countDown, this);
  }
}
