/*
 * Draws a tab of the career recruitment and counts down the seconds to its next free draw.
 * dataChanged reads the time from the career and starts a one-second timer; at zero, countDown
 * calls dataChanged to read the time anew. The chosen tab is known from RecruitmentService, so the
 * tabs must be redrawn when that index changes.
 */
import type { RecruitTab as layout } from "#assets/ui/RecruitmentView/career.ts";
import type { Button } from "#kit/Button.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { RecruitmentService } from "../RecruitmentService.ts";
import type { Career } from "./kinds.ts";

/** The tab of a kind of career recruitment, with the time until its next free draw. */
export class CareereCruitmentTabRender extends cellOf<typeof layout, Career | null, "icon" | "title">() {
  private left = 0;

  protected override dataChanged(): void {
    const { data, index } = this;
    // Comes before the null check, so that a cell without data stops counting and a redraw does
    // not leave two timers running.
    TimerManager.ins().removeAll(this);
    if (!data) return;
    const button = this.ui as Button;
    const isChosen = index === RecruitmentService.instance.careerSelectedIndex;
    for (const name of ["icon", "title", "lblDesc"]) button.child(name)!.alpha = isChosen ? 1 : 0.4;
    button.getController("cIndex")!.selectedIndex = index;
    button.icon = data.icon;
    button.title = data.title;
    RedMgr.register(data.dots?.[0], button, this);
    this.left = data.freetime();
    // The text must be in place before showTime fills in its `value`.
    this.lblDesc.text = this.left > 0 ? lang(20_070) : "";
    if (this.left <= 0) return;
    this.showTime();
    TimerManager.ins().doTimer(1000, 0, this.countDown, this);
  }

  private countDown(): void {
    this.left--;
    if (this.left > 0) this.showTime();
    else this.dataChanged();
  }

  private showTime(): void {
    this.lblDesc.setVar("value", DateFormats.getFormatBySecond(this.left));
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    TimerManager.ins().removeAll(this);
  }
}
