import type { Group } from "#kit/Group.ts";
import type { NumberText } from "#engine/text/NumberText.ts";
import { stopTweens, tween } from "#engine/Tween.ts";

const countTime = 120;
const holdTime = 500;

/** Adds up the damage of a fighter's consecutive hits and lets the number count up. */
export class HurtCounter {
  private attacker: object | null = null;
  private sum = 0;
  private shown = 0;

  constructor(
    private readonly group: Group,
    private readonly label: NumberText,
  ) {
    this.reset();
  }

  add(attacker: object, value: number): void {
    if (attacker !== this.attacker) this.reset();
    this.attacker = attacker;
    this.sum += value;
    stopTweens(this);
    tween<HurtCounter>(this).to({ value: this.sum }, countTime).wait(holdTime).call(this.reset, this);
  }

  /** The number that the label shows. */
  get value(): number {
    return this.shown;
  }
  set value(value: number) {
    this.shown = value;
    this.label.text = String(Math.floor(value));
    this.group.visible = value >= 1;
  }

  reset(): void {
    stopTweens(this);
    this.sum = 0;
    this.value = 0;
  }
}
