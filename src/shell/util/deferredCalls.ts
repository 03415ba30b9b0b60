import { guarded, nameOf } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import { TimerManager } from "./TimerManager.ts";

type Callback = (...args: any[]) => void;

/** Functions that are called together at one moment. Each is called once, even if it was added several times. */
class DeferredCalls {
  private calls = new Map<Callback, unknown>();

  constructor(private readonly schedule: (run: () => void) => void) {}

  add(callback: Callback, owner: unknown): void {
    if (this.calls.has(callback)) return;
    if (!this.calls.size) this.schedule(this.run);
    this.calls.set(callback, owner);
  }

  private readonly run = (): void => {
    const { calls } = this;
    // Calls that are added now wait for the next moment.
    this.calls = new Map();
    for (const [callback, owner] of calls) {
      guarded(`A deferred call (${nameOf(owner)})`, () => callback.call(owner));
    }
  };
}

const beforeDrawing = new DeferredCalls((run) => frames.beforeDraw(run));
const shortly = new DeferredCalls((run) => TimerManager.ins().doTimer(200, 1, run));

/** Calls a function once before the next drawing. If it is added several times, the first owner counts. */
export function callInvalidate(callback: Callback, owner?: unknown): void {
  beforeDrawing.add(callback, owner);
}

/** Calls a function once, 200 ms after it was first added. */
export function callInvalidate200(callback: Callback, owner?: unknown): void {
  shortly.add(callback, owner);
}
