/*
 * Offers the limited gifts on the home screen with a countdown. The update method decides between
 * two states, shown and hidden, and runs when the button appears and on the "updateLimitGift"
 * event. While there are gifts, a timer calls showTime once a second. When the end time has
 * passed, showTime stops the timer and asks the service for its data again.
 */
import type { LimitButton as layout } from "#assets/ui/Home/icons.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { leadsSomewhere } from "#shell/windows/stillToCome.ts";
import { openScreen } from "../navigation/ways.ts";

const dot = "M_ACTIVE_1000";

/** Opens the limited gifts. It is visible as long as there are any. */
export class LimitGiftButton extends renderOf<typeof layout>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", () => openScreen(WindowType.LimitGiftActivityView), this);
  }

  override onShow(): void {
    RedMgr.register(dot, this.ui, this);
    EventMgr.addEventListener("updateLimitGift", this.update, this);
    this.update();
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    EventMgr.removeEvents(this);
    TimerManager.ins().removeAll(this);
  }

  private update(): void {
    const isOffered =
      leadsSomewhere(`view:${WindowType.LimitGiftActivityView}`) &&
      Boolean(serviceNamed("LimitGiftService").giftCount);
    this.ui.visible = isOffered;
    // The dot follows the visibility, so a hidden button can't leave its dot on.
    RedMgr.updateValue(dot, isOffered);
    const timers = TimerManager.ins();
    if (!isOffered) timers.removeAll(this);
    else if (!timers.isExists(this.showTime, this)) {
      // The check above keeps repeated updates from adding a second timer. The first tick comes
      // after a second, hence the direct call below.
      timers.doTimer(1000, 0, this.showTime, this);
      this.showTime();
    }
  }

  private showTime(): void {
    const gifts = serviceNamed("LimitGiftService");
    const left = gifts.endTime - MyData.serverTime;
    if (left > 0) this.lblTime.text = DateUtils.getFormatBySecond(left);
    else {
      // The timer is removed first. Otherwise the request would be repeated each second until a
      // new end time arrives.
      TimerManager.ins().removeAll(this);
      gifts.getGiftsData();
    }
  }
}
