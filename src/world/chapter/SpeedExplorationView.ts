import type { SpeedExplorationView as layout } from "#assets/ui/ExplorationView/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { quickExploration } from "#declarations/dailyDeeds.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { GiftOffer } from "#home/dialogs/GiftOffer.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { GainitemData } from "#home/rewards/GainitemData.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { BagService } from "#services/items/BagService.ts";
import { attemptsOf } from "#services/lookups/attempts.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { quickIncome } from "./ExplorationData.ts";
import { experienceCounter } from "./experienceCounter.ts";

/** The number of the privilege card, and of the gift that is offered here. */
const [cardRight, gift] = [2, 9];
/** In milliseconds: how long the reward is shown before the window can be closed. */
const rest = 500;

type Renders = "labelCost" | "movie";
/** Gives some hours of income at once. The first ones of each day are free, more cost diamonds. */
export class SpeedExplorationView extends windowOf<typeof layout, Renders>(
  "ExplorationView/SpeedExplorationView",
  "DIALOG",
) {
  labelCost = onChild(MoneyCostLabel);
  movie = onChild(DBGraphRender);
  private readonly offer = new GiftOffer(this);
  /** The reward of a quick exploration that the player has not seen yet. */
  private dropMap: Drop | null = null;

  override onLoad(): void {
    this.labelCost.type = MoneyType.DIADOM;
    const events = [GameEvent.rechargeDataResult, GameEvent.UPDATERIGHT, GameEvent.PLAYER_UPDATE_NUMDATA];
    for (const event of events) this.on(event, this.updateNum);
    this.on(GameEvent.UPDATERECHARGERIGHT, () => {
      this.updateNum();
      this.updateGiftStatus();
    });
    this.addClickListener(this.btnQuick, this.on_btnQuick);
    this.addClickListener(this.btnBuy, () => openScreen(WindowType.RechargeView, 0));
    this.btnBuy.visible = system() !== "iOS";
    this.lootList.itemRenderer = ShowItemRender;
    this.lootList.data = quickIncome();
    this.isExploring = false;
    this.updateNum();
  }

  override onShow(): void {
    this.updateGiftStatus();
  }

  private get isExploring(): boolean {
    return this.ui?.getController("cstatus")?.page === "exploring";
  }
  private set isExploring(value: boolean) {
    this.pages.cstatus = value ? "exploring" : "idle";
  }

  private updateNum(): void {
    const { ui, labelCost, labelVipleft, lblDesc2 } = this;
    const { isFree, freeLeft, paidLeft, isOver, price } = attemptsOf(quickExploration);
    const right = Vip.getRechargeRight(cardRight);
    ui!.getController("vip")!.page = right ? "held" : "none";
    ui!.getController("free")!.page = isFree ? "free" : "paid";
    labelCost.value = isFree ? 0 : price;
    const left = right ? right.endTime - MyData.serverTime : 0;
    labelVipleft.setVar("value", Math.floor(left / DateUtils.SECOND_PER_DAY));
    lblDesc2.setVar("num1", freeLeft).setVar("num2", paidLeft);
    this.pages.left = isOver ? "none" : "some";
  }

  private on_btnQuick(): void {
    const { level, exp } = MyData.user;
    if (!BagService.instance.checkEnough(MoneyType.DIADOM, this.labelCost.value, true)) return;
    const count = experienceCounter();
    net.getResQuick((drop) => {
      // After a second tap, the new level may arrive before its answer. So the old values are passed here.
      GainitemData.instance.setOldData(level, exp, true);
      this.dropMap = drop;
      count(drop);
      EventMgr.dispatch(GameEvent.GUIDE_REGISTER);
      // The player may have closed the window before the answer arrived.
      if (this.hasLeft) return this.openGain();
      this.updateNum();
      this.isExploring = true;
      this.updateGiftStatus();
      this.movie.load("leida");
      this.movie.setAction("leida", 1, () => this.openGain());
    }, this);
  }

  private openGain(): void {
    const { dropMap } = this;
    if (!dropMap) return;
    this.dropMap = null;
    openScreen(WindowType.HookGainitemView, dropMap);
    if (!this.hasLeft) TimerManager.ins().doTimer(rest, 1, this.comeToRest, this);
  }

  private comeToRest(): void {
    this.isExploring = false;
    this.movie.unload();
    this.updateGiftStatus();
  }

  /** The gift is only offered while no exploration is shown. */
  private updateGiftStatus(): void {
    this.offer.show(this.isExploring ? null : gift);
  }

  /** The first tap ends the animation and shows the reward, so that the player always sees it. */
  override close(force?: boolean): void {
    if (this.dropMap) this.openGain();
    else if (!this.isExploring) super.close(force);
  }

  override onHide(): void {
    TimerManager.ins().removeAll(this);
  }
}
register(WindowType.SpeedExplorationView, SpeedExplorationView);
