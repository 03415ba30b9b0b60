import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";

/** An empty dialog. */
export class SimpleConfirmView extends GameWindow {
  constructor() {
    super(WindowType.SimpleConfirmView, "common", WindowOptionType.DIALOG);
  }
}

register("SimpleConfirmView", SimpleConfirmView);
