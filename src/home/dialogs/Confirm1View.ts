/*
 * Shows a question whose title may be missing and whose text can be aligned, and passes
 * `onConfirm` to `answer` when the button is clicked.
 */
import type { Confirm1View as layout } from "#assets/ui/common/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { textDialogOf } from "./TextDialog.ts";

interface Question {
  title?: string;
  content?: string;
  contentAlign?: "left" | "center" | "right";
  onConfirm?(): void;
}

/** A question with a single button. To decline, the player closes the dialog. */
export class Confirm1View extends textDialogOf<typeof layout, Question>("common/Confirm1View") {
  override onLoad(): void {
    const { title, content, contentAlign = "left" } = this.data;
    // An empty title counts as none and also selects the page without a title.
    this.ui.getController("isHideTitle").selectedIndex = title ? 0 : 1;
    this.say(title, this.content, content);
    this.content.align = contentAlign;
    this.addClickListener(this.btnConfirm, this.onYes);
  }

  /**
   * No object goes with the callback, so one that needs `this` has to be bound by the caller.
   */
  private onYes(): void {
    this.answer(this.data.onConfirm);
  }
}

register("Confirm1View", Confirm1View);
