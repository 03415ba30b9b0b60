/*
 * Draws one button of a result window and sends both taps and the end of an optional countdown
 * through `press`. New data first stops the countdown of the old data, so a reused cell cannot
 * press for its former button.
 */
import type { ResultButton as layout } from "#assets/ui/FightSettlement/ResultFrame.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import type { FightSettlementButtonData } from "./records.ts";

/** A button below a result. It can have a countdown and then press itself. */
export class FightSettlementButton extends cellOf<typeof layout, FightSettlementButtonData | null>() {
  private countdown = 0;

  protected override childrenCreated(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  private onTap(): void {
    // Only taps are ignored while the window is unseen; a countdown that ends calls `press`
    // directly.
    if (!this.data?.context?.isUnseen) this.press();
  }

  protected override dataChanged(): void {
    this.stopCountdown();
    if (!this.data) return;
    const { ui } = this;
    const { type, title, time = 0 } = this.data;
    ui.getController("cType").selectedIndex = type;
    ui.title = title;
    ui.labelCountdown.visible = time > 0;
    if (time > 0) this.countdown = TimerManager.ins().setCountdown(time, this.onCount, this);
  }

  private onCount(seconds: number): void {
    const { labelCountdown } = this.ui;
    const { timeLang } = this.data!;
    if (timeLang) labelCountdown.text = lang(timeLang, seconds);
    else labelCountdown.setVar("count", seconds);
    // The label is written before the press, so the last number is shown even when the press
    // closes the window.
    if (seconds <= 0) this.press();
  }

  private press(): void {
    const { data } = this;
    this.stopCountdown();
    // The first press closes the window, so further ones have no effect.
    if (!data?.context?.actionShow) return;
    // `data` was read into a local at the start, so `onClick` is still at hand after closing. The
    // callback runs after `close` has been called.
    data.context.close();
    data.onClick?.();
  }

  private stopCountdown(): void {
    TimerManager.ins().clearCountdown(this.countdown);
  }

  override dispose(): void {
    this.stopCountdown();
    this.ui.off("touchTap", this.onTap, this);
    super.dispose();
  }
}
