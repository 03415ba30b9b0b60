/*
 * Confirms ten draws at half price. The kind comes from RecruitmentService.careerType, so
 * beginCareerDraw has to set that before it opens this window. Confirming sends no request itself:
 * it stores the tick, dispatches CAREER_TEN_DRAWS to leave the draw to a listener, and then
 * closes.
 */
import type { TenDrawsTips as layout } from "#assets/ui/RecruitmentView/TenDrawsTips.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { careerPrice } from "../drawPrices.ts";
import { RecruitmentData } from "../RecruitmentData.ts";
import { RecruitmentService } from "../RecruitmentService.ts";

/** Asks whether the player wants to use one of the ten-draws at half price now. */
export class TenDrawsTips extends windowOf<typeof layout, "costLabel">(
  "RecruitmentView/TenDrawsTips",
  "DIALOG",
) {
  costLabel = onChild(MoneyCostLabel);

  override onLoad(): void {
    this.costLabel.type = MoneyType.DIADOM;
    this.btnTick.selected = RecruitmentService.instance.careerNoTip;
    this.addClickListener(this.cbtnCancel, () => this.close());
    this.addClickListener(this.btnAdd, this.onAdd);
    this.addClickListener(this.btnSure, this.onSure);
    this.update();
    // The call above fills the texts at once. This timer then refreshes the countdown every
    // second, until onHide removes it with the same function and owner.
    TimerManager.ins().doTimer(1000, 0, this.update, this);
  }

  private update(): void {
    const { drawsLeft, timeLeft } = RecruitmentData.inst();
    this.costLabel.value = careerPrice(RecruitmentService.instance.careerType)?.count ?? 0;
    this.DiscountTxt.setVar("count", drawsLeft);
    this.timeTxt.setVar("time", DateFormats.getFormatBySecond(timeLeft));
  }

  private onAdd(): void {
    // On iOS this button only closes the dialog, without opening the recharge screen.
    if (system() !== "iOS") openScreen(WindowType.RechargeView, 0);
    this.close();
  }

  private onSure(): void {
    // The tick is stored only here, so cancelling discards it. Once it is true, beginCareerDraw
    // skips this dialog.
    RecruitmentService.instance.careerNoTip = this.btnTick.selected;
    EventMgr.dispatch(GameEvent.CAREER_TEN_DRAWS);
    this.close();
  }

  override onHide(): void {
    TimerManager.ins().remove(this.update, this);
  }
}
register("TenDrawsTips", TenDrawsTips);
