import type { DisplayObject } from "../DisplayObject.ts";
import type { EngineEvent } from "../Emitter.ts";
import type { Rect } from "../geometry.ts";
import { hasPage } from "../node.ts";
import { PageElement } from "../PageElement.ts";
import type { Stage } from "../Stage.ts";
import { inputElementFor } from "./inputElement.ts";
import { keyboardRoom } from "./keyboardRoom.ts";
import { lineHeight } from "./lines.ts";
import type { TextRun } from "./markup.ts";
import { TextField } from "./TextField.ts";

const hintColor = 0x7f93b5;

/**
 * A text that the player can edit. It sends "change" at every keystroke, "focusIn" and "focusOut". While it has the
 * focus, an input element of the page covers it; otherwise it is drawn like any text. If somebody listens to "submit",
 * the enter key sends that and the field keeps the focus.
 */
export class InputField extends TextField {
  /** The field that has the focus. */
  static current: InputField | null = null;

  /** The most letters that can be written; 0 for any number. */
  maxLength = 0;
  /** Takes nothing but digits. */
  numeric = false;
  focused = false;
  /**
   * Touching this object does not end the focus, for example the button that sends a line: the player may write the
   * next one.
   */
  companion: DisplayObject | null = null;

  private shownHint = "";
  private isPassword = false;
  private overlay: PageElement | null = null;
  private element: HTMLInputElement | HTMLTextAreaElement | null = null;
  /**
   * Whether the player is still choosing Chinese characters for the typed letters. The page's input must not be
   * changed then.
   */
  private composing = false;

  constructor() {
    super();
    this.fit = "cut";
    this.on("touchTap", this.focus, this);
  }

  /** Shown while nothing is written. */
  get hint(): string {
    return this.shownHint;
  }
  set hint(value: string) {
    this.shownHint = value;
    if (this.element) this.element.placeholder = value;
    this.rewrite();
  }

  /** Shows dots in place of the letters. */
  get password(): boolean {
    return this.isPassword;
  }
  set password(value: boolean) {
    this.isPassword = value;
    this.rewrite();
  }

  /** A field that is at least three lines high takes several lines. */
  get multiline(): boolean {
    return this.height >= this.fontSize * lineHeight * 3 && !this.numeric && !this.password;
  }

  /** Sets a text as if the player had typed it. */
  write(text: string): void {
    const allowed = this.allowed(text);
    if (allowed === this.text) return;
    this.text = allowed;
    this.emit("change");
  }

  private allowed(text: string): string {
    const letters = [...(this.numeric ? text.replace(/\D/g, "") : text)];
    return (this.maxLength ? letters.slice(0, this.maxLength) : letters).join("");
  }

  focus(): void {
    if (this.focused || !this.stage) return;
    this.focused = true;
    InputField.current = this;
    this.stage.on("touchBegin", this.onTouchElsewhere, this, { capture: true });
    if (hasPage) this.openElement();
    this.repaint();
    this.emit("focusIn");
  }

  blur(): void {
    if (!this.focused) return;
    this.focused = false;
    if (InputField.current === this) InputField.current = null;
    this.stage?.off("touchBegin", this.onTouchElsewhere, this, true);
    this.closeElement();
    this.repaint();
    this.emit("focusOut");
  }

  /** The field loses its focus first, so that its text is complete when the touched object reacts. */
  private onTouchElsewhere(event: EngineEvent): void {
    const { companion } = this;
    for (let touched = event.target as DisplayObject | null; touched; touched = touched.parent)
      if (touched === this || touched === companion) return;
    this.blur();
  }

  private openElement(): void {
    const element = (this.element = inputElementFor(this));
    const read = (composing: boolean) => {
      this.composing = composing;
      this.write(element.value);
      this.correctElement();
    };
    element.addEventListener("input", (event) => read((event as InputEvent).isComposing));
    element.addEventListener("compositionend", () => read(false));
    element.addEventListener("blur", () => this.blur());
    element.addEventListener("keydown", (event) => {
      const { key, isComposing } = event as KeyboardEvent;
      if (key !== "Enter" || isComposing || this.multiline) return;
      if (this.hasListener("submit")) this.emit("submit");
      else this.blur();
    });
    this.overlay = new PageElement(this);
    this.overlay.bind(element);
    this.overlay.show();
    element.focus({ preventScroll: true });
    keyboardRoom.open(this.stage!.canvas!.parentElement!, element);
  }

  private closeElement(): void {
    if (!this.element) return;
    this.element = null;
    this.overlay!.hide();
    keyboardRoom.close();
  }

  /**
   * Makes the page's input show the field's text: without letters that the field does not allow, or with what the game
   * has set.
   */
  private correctElement(): void {
    const { element, text } = this;
    // During the choice only an emptied field is corrected: its text was sent.
    if (element && (!this.composing || !text) && element.value !== text) element.value = text;
  }

  override rewrite(): void {
    super.rewrite();
    this.correctElement();
  }

  protected override shownRuns(): TextRun[] {
    if (!this.text) return [{ text: this.hint, color: hintColor }];
    return [{ text: this.password ? "•".repeat(this.text.length) : this.text }];
  }

  protected override get roomForLines(): { width: number; height: number } {
    const { width, height } = super.roomForLines;
    return { width, height: this.multiline ? height : this.fontSize };
  }

  /** The page's input starts at the top if it has several lines, and centres a single one. */
  protected override get drop(): number {
    return this.multiline ? 0 : 0.5;
  }

  override get letterArea(): Rect | null {
    return this.element ? null : super.letterArea;
  }

  override setStage(stage: Stage | null): void {
    if (!stage) this.blur();
    super.setStage(stage);
  }
}
