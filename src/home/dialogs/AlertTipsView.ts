/*
 * Fills a dialog from the question it was opened with and hands the chosen callback to `answer`,
 * together with the object `callObj`. Two controllers of the layout decide where the price
 * appears: in a label below the text or on a second confirm button. Both confirm buttons lead to
 * the same answer.
 */
import type { AlertTipsView as layout } from "#assets/ui/common/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { onChild } from "#kit/renders/binding.ts";
import { R } from "#shell/ui/R.ts";
import { MoneyCostLabel } from "../widgets/MoneyCostLabel.ts";
import { textDialogOf } from "./TextDialog.ts";

interface PricedQuestion {
  title?: string;
  text?: string;
  /** With 0, the price is shown below the question. */
  type?: number;
  yesTitle?: string;
  cancleTitle?: string;
  costType?: number;
  costValue?: number;
  /** With 1, the price is shown on the golden button, in gold bars. */
  yesBtnType?: number;
  yesFunc?(): void;
  cancleFunc?(): void;
  callObj?: unknown;
}

/** Asks for a confirmation of something that may cost a price. */
export class AlertTipsView extends textDialogOf<typeof layout, PricedQuestion | undefined, "txt_cost">(
  "common/AlertTipsView",
) {
  readonly txt_cost = onChild(MoneyCostLabel);

  /**
   * Without data the texts of the layout stay, but the buttons still work and answer with no
   * callback.
   */
  override onLoad(): void {
    if (this.data) this.ask(this.data);
    this.addClickListener(this.btn_yes, this.onYes);
    this.addClickListener(this.btn_yes2, this.onYes);
    this.addClickListener(this.btn_cancle, this.onNo);
  }

  private ask(question: PricedQuestion): void {
    const { title, text, type = 0, costType, costValue = 0, yesBtnType } = question;
    const { yesTitle = "确定", cancleTitle = "取消" } = question;
    this.say(title, this.tipsTxt, text);
    this.ui.getController("c1").selectedIndex = type;
    this.ui.getController("c2").selectedIndex = yesBtnType === 1 ? 1 : 0;
    this.btn_yes.title = yesTitle;
    this.btn_cancle.title = cancleTitle;
    // A missing or zero `costType` leaves the label's currency as it is, while the value is
    // written in every case, 0 by default.
    if (costType) this.txt_cost.type = costType;
    this.txt_cost.value = costValue;
    // The golden button shows gold bars whatever `costType` says: with `yesBtnType` 1 and
    // `costValue` 50 its title is "50".
    if (!yesBtnType) return;
    this.btn_yes2.icon = R.getMoneyIcon(MoneyType.DIADOM)!;
    this.btn_yes2.title = String(costValue);
  }

  private onYes(): void {
    this.answer(this.data?.yesFunc, this.data?.callObj);
  }

  private onNo(): void {
    this.answer(this.data?.cancleFunc, this.data?.callObj);
  }
}

register("AlertTipsView", AlertTipsView);
