/*
 * Leads from a button to the main window of the free VIP by way of an event. The tap first informs
 * the guide, and a short timer later raises the event that marks the feature as opened, closes
 * this window and opens the next.
 */
import type { FreeVipDevelopBannerView as layout } from "#assets/ui/FreeVipDevelop/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

const delay = 300;

/** Describes the free VIP before the player opens it for the first time. */
export class FreeVipDevelopBannerView extends windowOf<typeof layout>(
  "FreeVipDevelop/FreeVipDevelopBannerView",
  "DIALOG",
) {
  override onLoad(): void {
    this.on(GameEvent.FIRST_OPEN_FREE_VIP, this.goOn);
    this.addClickListener(this.btnGetFreeVip, () => {
      EventMgr.dispatch(GameEvent.GUIDE_REGISTER);
      TimerManager.ins().doTimer(delay, 1, this.tellOpened, this);
    });
    // Closing the window within the 300 milliseconds cancels the timer, so the event is not raised
    // afterwards.
    this.whenOver(() => TimerManager.ins().remove(this.tellOpened, this));
  }

  private tellOpened(): void {
    EventMgr.dispatch(GameEvent.FIRST_OPEN_FREE_VIP);
  }

  private goOn(): void {
    // The record may not exist yet, so it is created when needed.
    (MyData.user.json.poorVIP ??= {}).opened = 1;
    this.close();
    openScreen(WindowType.FreeVipDevelopView);
  }
}
register("FreeVipDevelopBannerView", FreeVipDevelopBannerView);
