import type { TextField } from "#engine/text/TextField.ts";
import { stopTweens, tween } from "#engine/Tween.ts";

/**
 * In milliseconds: how long a notice stays, how long it fades, and the pause until the next one. `rise` is how far it
 * moves up.
 */
export interface Pace {
  stay: number;
  fade: number;
  rise: number;
  pause: number;
}

/** A line that shows notices one after the other. */
export class NoticeLine {
  private readonly y: number;
  private next = 0;

  constructor(
    private readonly line: TextField,
    private readonly notices: () => readonly string[],
    private readonly pace: Pace,
  ) {
    this.y = line.y;
    line.visible = false;
  }

  /** Does nothing if the line is already running. It then also shows new notices. */
  start(): void {
    if (!this.line.visible) this.show();
  }

  private show(): void {
    const { line, pace, y } = this;
    const notices = this.notices();
    if (!notices.length) return this.stop();
    line.text = notices[this.next++ % notices.length]!;
    Object.assign(line, { y, alpha: 1, visible: true });
    tween(line)
      .wait(pace.stay)
      .to({ y: y - pace.rise, alpha: 0 }, pace.fade)
      .wait(pace.pause)
      .call(this.show, this);
  }

  stop(): void {
    stopTweens(this.line);
    this.line.visible = false;
    this.next = 0;
  }
}
