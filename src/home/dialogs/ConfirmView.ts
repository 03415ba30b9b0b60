/*
 * Shows a title and a text above all other windows and passes the callback of the clicked button
 * to `answer`, with `thisObj` as its object. `ConfirmWarnView` extends the same question type.
 */
import type { ConfirmView as layout } from "#assets/ui/common/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { aboveAll } from "#shell/windows/WindowOptionType.ts";
import { textDialogOf } from "./TextDialog.ts";

export interface Question {
  title?: string;
  content?: string;
  onConfirm?(): void;
  onCancel?(): void;
  thisObj?: unknown;
}

/** Asks the player to confirm something. */
export class ConfirmView extends textDialogOf<typeof layout, Question | undefined>(
  "common/ConfirmView",
  "DIALOG",
  { zIndex: aboveAll },
) {
  /**
   * The window may be opened without data; then there is no text and no callback, hence the
   * optional access throughout.
   */
  override onLoad(): void {
    this.say(this.data?.title, this.content, this.data?.content);
    this.addClickListener(this.btnConfirm, this.onYes);
    this.addClickListener(this.btnCancel, this.onNo);
  }

  private onYes(): void {
    this.answer(this.data?.onConfirm, this.data?.thisObj);
  }

  private onNo(): void {
    this.answer(this.data?.onCancel, this.data?.thisObj);
  }
}

register("ConfirmView", ConfirmView);
