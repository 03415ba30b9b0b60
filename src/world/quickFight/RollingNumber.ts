/*
 * Shows a number as two stacked texts and slides only the digits that change. `show` sets the
 * first value without motion, and `rollTo` compares both values place by place from the right.
 * Both go through `write`, which resets the digits before a new roll.
 */
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { NumberText } from "#engine/text/NumberText.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";

const duration = 500;

/**
 * A number whose digits roll to the next value. It consists of two texts in the same place, one with the old digits
 * and one with the new. Both are aligned to the right.
 */
export class RollingNumber {
  private value = 0;

  constructor(
    private readonly oldText: NumberText,
    private readonly newText: NumberText,
  ) {
    for (const text of [oldText, newText]) {
      text.clipTo({ x: 0, y: 0, width: text.width, height: text.height });
    }
  }

  show(value: number): void {
    this.write(value, value);
    for (const digit of this.newText.children) digit.visible = false;
  }

  rollTo(value: number): void {
    if (value === this.value) return;
    // Read before `write`, which replaces the value.
    const [from, to] = [String(this.value), String(value)];
    this.write(this.value, value);
    // From 9 to 10, place 1 slides 9 out and 0 in. Place 2 has no old digit, so only the 1 comes
    // in.
    for (let place = 1; place <= Math.max(from.length, to.length); place++) {
      const leaving = this.oldText.children.at(-place);
      const coming = this.newText.children.at(-place);
      if (from.at(-place) === to.at(-place)) {
        coming!.visible = false;
        continue;
      }
      if (leaving) slide(leaving, leaving.y, leaving.y - this.oldText.height);
      if (coming) slide(coming, coming.y + this.newText.height, coming.y);
    }
  }

  private write(from: number, to: number): void {
    this.value = to;
    for (const [text, value] of [
      [this.oldText, from],
      [this.newText, to],
    ] as const) {
      text.setVar("count", value).flushVars();
      for (const digit of text.children) {
        // Ends a roll still under way, which would otherwise go on moving the digit.
        stopTweens(digit);
        digit.visible = true;
      }
      text.rewrite();
    }
  }
}

function slide(digit: DisplayObject, from: number, to: number): void {
  digit.y = from;
  tween<DisplayObject>(digit).to({ y: to }, duration, ease.cubicOut);
}
