import type { AlertHWTipsView as layout } from "#assets/ui/common/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { native } from "#engine/device.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** One of the app stores requires a separate consent to the use of personal data. This dialog asks for it. */
export class AlertHWTipsView extends windowOf<typeof layout>("common/AlertHWTipsView", "DIALOG", {
  modalClose: false,
  disClose: true,
}) {
  override onLoad(): void {
    this.addClickListener(this.btn_yes, this.onYes);
    this.addClickListener(this.btn_cancle, () => this.close());
  }

  private onYes(): void {
    native.call("sendToAgreePrivate", "1111");
    this.close();
  }
}

register("AlertHWTipsView", AlertHWTipsView);
