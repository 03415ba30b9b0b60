/*
 * Asks a question under a fixed title and answers with one of two callbacks, each handed over with
 * `callbackObj`. It takes the data of the priced dialog without the currency and the amount.
 */
import type { ConfirmFrame as layout } from "#assets/ui/common/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { lang } from "#shell/start/lang.ts";
import type { ConfirmFrameData } from "./CostConfirmFrame.ts";
import { textDialogOf } from "./TextDialog.ts";

/** The same dialog as `CostConfirmFrame`, but without a price. */
export class ConfirmFrame2 extends textDialogOf<typeof layout, Omit<ConfirmFrameData, "iconType" | "num">>(
  "common/ConfirmFrame",
) {
  override onLoad(): void {
    this.say(lang(4123), this.content, this.data.content);
    this.addClickListener(this.btnConfirm, this.onYes);
    this.addClickListener(this.btnCancel, this.onNo);
    // The close button calls neither callback, so a caller cannot count on getting an answer.
    this.addClickListener(this.btnClose, () => this.close());
  }

  private onYes(): void {
    this.answer(this.data.callBackConfirm, this.data.callbackObj);
  }

  private onNo(): void {
    this.answer(this.data.callBackCancel, this.data.callbackObj);
  }
}

register(WindowType.ConfirmFrame2, ConfirmFrame2);
