import { faults } from "#engine/errors.ts";

type Callback = (...args: any[]) => void;

/** A callback with its owner. */
export class EventFunctionCallback {
  constructor(
    private callBack?: Callback | null,
    private thisObject?: unknown,
  ) {}

  setCallback(callback: Callback | null, owner?: unknown): void {
    this.callBack = callback;
    this.thisObject = owner;
  }

  /** Returns whether there was a callback and it did not fail. */
  call(...args: unknown[]): boolean {
    if (!this.callBack) return false;
    try {
      this.callBack.apply(this.thisObject, args);
      return true;
    } catch (reason) {
      faults.report("A callback failed:", reason);
      return false;
    }
  }

  dispose(): void {
    this.setCallback(null);
  }
}
