import { TextField } from "./TextField.ts";

/**
 * A text that the player writes. It emits "change" at every keystroke, "focusIn" and "focusOut".
 */
export class InputField extends TextField {
  /** Shown while nothing is written. */
  hint = "";
  /** The most letters that can be written; 0 for any number. */
  maxLength = 0;
  /** Takes nothing but digits. */
  numeric = false;
  password = false;
  focused = false;

  focus(): void {}

  blur(): void {}
}
