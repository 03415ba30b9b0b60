import type { EngineEvent } from "#engine/Emitter.ts";
import type { Touch } from "#engine/touch.ts";
import { ProgressBar } from "./ProgressBar.ts";

/** A bar with a child "grip" that the finger can move. It sends "changed" while the player changes the value. */
export class Slider extends ProgressBar {
  /** Whether the value is always a whole number. */
  whole = true;

  protected override onBuilt(): void {
    super.onBuilt();
    this.on("touchBegin", this.onTouch, this);
    this.on("touchMove", this.onTouch, this);
    this.update();
  }

  private onTouch({ data: touch }: EngineEvent<Touch>): void {
    if (touch.takenBy && touch.takenBy !== this) return;
    touch.takenBy = this;
    touch.noTap = true;
    const share = Math.min(Math.max(this.fromStage(touch.x, touch.y).x / this.width, 0), 1);
    const exact = this.min + share * (this.max - this.min);
    const value = this.whole ? Math.round(exact) : exact;
    if (value === this.value) return;
    this.value = value;
    this.emit("changed", value);
  }

  protected override update(): void {
    super.update();
    const grip = this.child("grip");
    if (grip) grip.x = this.share * this.width - grip.width / 2;
  }
}
