import { guarded, nameOf } from "./errors.ts";

type Callback = (...args: any[]) => void;
interface Call {
  callback: Callback;
  owner: unknown;
  args: unknown[];
}

/**
 * A queue of calls that are run together at one moment of a frame. Calls that are added while it runs wait for the
 * next run.
 */
class CallQueue {
  private calls: Call[] = [];
  private asked = new Map<Callback, Set<unknown>>();

  constructor(private readonly moment: string) {}

  add(callback: Callback, owner: unknown, args: unknown[]): void {
    this.calls.push({ callback, owner, args });
  }

  addOnce(callback: Callback, owner: unknown): void {
    const owners = this.asked.get(callback) ?? new Set();
    if (owners.has(owner)) return;
    this.asked.set(callback, owners.add(owner));
    this.add(callback, owner, []);
  }

  run(): void {
    if (!this.calls.length) return;
    const calls = this.calls;
    this.calls = [];
    this.asked.clear();
    for (const { callback, owner, args } of calls) {
      guarded(`A call ${this.moment} (${nameOf(owner)})`, () => callback.apply(owner, args));
    }
  }
}

interface Ticker {
  callback: (elapsed: number) => void;
  owner: unknown;
}

/**
 * Runs the game's frames. The order within a frame: calls that were left for it, tickers (timers, tweens, animations),
 * calls before drawing, the drawing, calls at the end of the frame.
 */
class Frames {
  /** How many frames have run. */
  count = 0;
  /** Frames a second. */
  rate = 30;

  private tickers: Ticker[] = [];
  private readonly atNextFrame = new CallQueue("of the next frame");
  private readonly beforeDrawing = new CallQueue("before drawing");
  private readonly atEnd = new CallQueue("at the end of the frame");
  private draw: () => void = () => {};
  private started = performance.now();
  private steppedTime = -1;

  /** Milliseconds since the engine started. After the first `step` only `step` moves this clock. */
  get now(): number {
    return this.steppedTime < 0 ? performance.now() - this.started : this.steppedTime;
  }

  /**
   * Calls back in every frame with the milliseconds since the last frame, whether or not the owner is on the stage.
   */
  tick(callback: (elapsed: number) => void, owner?: unknown): void {
    this.tickers = [...this.tickers, { callback, owner }];
  }

  untick(callback: (elapsed: number) => void, owner?: unknown): void {
    this.tickers = this.tickers.filter((ticker) => ticker.callback !== callback || ticker.owner !== owner);
  }

  nextFrame(callback: Callback, owner?: unknown, ...args: unknown[]): void {
    this.atNextFrame.add(callback, owner, args);
  }

  /** Runs the callback once before the next drawing, even if it is asked for several times. */
  beforeDraw(callback: Callback, owner?: unknown): void {
    this.beforeDrawing.addOnce(callback, owner);
  }

  endOfFrame(callback: Callback, owner?: unknown, ...args: unknown[]): void {
    this.atEnd.add(callback, owner, args);
  }

  /** Runs frames in time with the display, at most `rate` a second. `draw` draws each of them. */
  run(draw: () => void): void {
    this.draw = draw;
    let last = this.now;
    let due = last;
    const onDisplay = () => {
      requestAnimationFrame(onDisplay);
      const now = this.now;
      const period = 1000 / this.rate;
      // Displays are not exact: a frame that comes two milliseconds early still counts.
      if (now < due - 2) return;
      due = Math.max(due + period, now);
      this.frame(now - last);
      last = now;
    };
    requestAnimationFrame(onDisplay);
  }

  /** Runs one frame by hand and moves the clock by the given time; for tests and for a game without a page. */
  step(elapsed = 1000 / this.rate): void {
    this.steppedTime = this.now + elapsed;
    this.frame(elapsed);
  }

  private frame(elapsed: number): void {
    this.count++;
    this.atNextFrame.run();
    const tickers = this.tickers;
    for (const ticker of tickers) {
      if (tickers !== this.tickers && !this.tickers.includes(ticker)) continue;
      guarded(`A ticker (${nameOf(ticker.owner)})`, () => ticker.callback.call(ticker.owner, elapsed));
    }
    this.beforeDrawing.run();
    this.draw();
    this.atEnd.run();
  }
}

export const frames = new Frames();
