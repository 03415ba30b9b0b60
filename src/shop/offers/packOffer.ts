/*
 * Fills the controls of a pack dialog and runs its countdown, for both the single pack window and
 * the list of packs. show selects a pack, draws it and restarts a timer of one second; showTime
 * compares the pack's end with the server time. When the offer is over, the timer stops, a notice
 * appears, and the callback lets the dialog decide what comes next. The dialog must call stop when
 * it goes away.
 */
import { LimitGiftService } from "#activities/offers/LimitGiftService.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { OfferStage } from "#home/widgets/OfferStage.ts";
import type { Button } from "#kit/Button.ts";
import type { List } from "#kit/List.ts";
import { net } from "#net/net.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";

interface Controls {
  best: OfferStage;
  nameTxt: TextField;
  rewardList: List;
  timeTxt: TextField;
  buyBtn: Button;
}

/** Shows the pack of a dialog: its items, its price, and the time until the offer ends. */
export class PackOffer {
  private id = 0;

  constructor(
    private readonly view: GameWindow & Controls,
    private readonly chest: string,
    /** Called when the offer has ended. */
    private readonly onEnd: () => void,
  ) {
    view.rewardList.itemRenderer = ShowItemRender;
    view.buyBtn.on("touchTap", this.buy, this);
  }

  show(id: number): void {
    this.id = id;
    const { desc, award, price } = LimitGiftService.instance.getConfigById(id)!;
    this.view.nameTxt.text = desc;
    const rewards = readDropText(award);
    // Falls back to the first reward if the pack holds nothing but gold bars. With no rewards at
    // all, the stage is left unchanged.
    this.view.rewardList.data = rewards;
    // All packs contain gold bars, so another item is shown.
    const best = rewards.find(({ itemID }) => itemID !== MoneyType.DIADOM) ?? rewards[0];
    if (best) this.view.best.showPack(best, this.chest);
    this.view.buyBtn.title = lang(20141, price);
    // show can run many times for one dialog, so the old timer is removed before a new one starts.
    this.stop();
    TimerManager.ins().doTimer(1000, 0, this.showTime, this);
    // Fills in the time at once instead of after a second. For an offer that is already over, this
    // calls onEnd before show returns.
    this.showTime();
  }

  stop(): void {
    TimerManager.ins().remove(this.showTime, this);
  }

  private showTime(): void {
    // A pack that is gone from the gifts gets the end time 0 and so counts as over.
    const end = LimitGiftService.instance.giftsData[this.id]?.endTime ?? 0;
    const left = end - MyData.serverTime;
    if (left > 0) return void this.view.timeTxt.setVar("time", DateUtils.getFormatBySecond(left, 1));
    // Must come before onEnd, which may call show for the next pack. Stopping afterwards would
    // remove the timer just started.
    this.stop();
    TipsViewSystem.show(lang(20146));
    this.onEnd();
  }

  private buy(): void {
    const pack = LimitGiftService.instance.getConfigById(this.id);
    // The dialog is in sight for two frames before it gets its pack.
    if (pack) net.genPayOrder(pack.goodsId, pack.price, pack.desc);
  }
}
