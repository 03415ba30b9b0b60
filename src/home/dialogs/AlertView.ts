import type { AlertView as layout } from "#assets/ui/common/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { aboveAll } from "#shell/windows/WindowOptionType.ts";
import { textDialogOf } from "./TextDialog.ts";

interface Message {
  title?: string;
  text?: string;
  /** With 1, the player has to log in again after this message. */
  type?: number;
}

/** Shows a message that the player has to close. */
export class AlertView extends textDialogOf<typeof layout, Message>("common/AlertView", "DIALOG", {
  modalClose: false,
  zIndex: aboveAll,
}) {
  override onLoad(): void {
    const { title, text, type = 0 } = this.data;
    this.ui.getController("type").selectedIndex = type;
    this.say(title, this.content, text);
    this.addClickListener(this.btnClose, () => this.close());
  }
}

register("AlertView", AlertView);
