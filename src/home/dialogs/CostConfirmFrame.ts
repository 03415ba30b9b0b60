import type { CostConfirmFrame as layout } from "#assets/ui/common/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { BagService } from "#services/items/BagService.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { textDialogOf } from "./TextDialog.ts";

export interface ConfirmFrameData {
  content?: string;
  callBackConfirm?(): void;
  callBackCancel?(): void;
  callbackObj?: unknown;
  /** The currency; gold bars by default. */
  iconType?: number;
  num: number;
}

/**
 * Asks the player to pay a price, which is shown on the golden button. If he has too little, shows how to get more.
 */
export class CostConfirmFrame extends textDialogOf<typeof layout, ConfirmFrameData>(
  "common/CostConfirmFrame",
) {
  private get currency(): number {
    return this.data.iconType ?? MoneyType.DIADOM;
  }

  override onLoad(): void {
    const { content, num } = this.data;
    this.say(lang(4123), this.content, content);
    this.btnConfirm.icon = R.getMoneyIcon(this.currency) ?? "";
    this.btnConfirm.title = num ? String(num) : lang(176);
    this.addClickListener(this.btnConfirm, this.onYes);
    this.addClickListener(this.btnCancel, this.onNo);
  }

  private onYes(): void {
    const { num, callBackConfirm, callbackObj } = this.data;
    if (BagService.instance.checkEnough(this.currency, num, true)) this.answer(callBackConfirm, callbackObj);
  }

  private onNo(): void {
    this.answer(this.data.callBackCancel, this.data.callbackObj);
  }
}

register("CostConfirmFrame", CostConfirmFrame);
