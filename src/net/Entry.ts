import type { MyClient } from "./MyClient.ts";

/** For opening the connection and logging in. */
export const entryLimit = 10_000;

/** What did not work: the connection, or the login on it. */
export type Failure = "connect" | "login";

/**
 * Connects and logs in once, because the player has asked for it. What fails or takes too long is told and left at that:
 * the player may try again, or choose another server.
 */
export class Entry {
  private done: ((failure?: Failure) => void) | null = null;
  private step: Failure = "connect";
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly client: MyClient) {}

  get running(): boolean {
    return this.done !== null;
  }

  start(done: (failure?: Failure) => void, onOpen?: () => void): void {
    clearTimeout(this.timer);
    this.done = done;
    this.step = "connect";
    this.timer = setTimeout(() => this.fail(), entryLimit);
    this.client.connectServer(() => {
      this.step = "login";
      onOpen?.();
      this.client.login((success) => (success ? this.end(done) : this.fail()));
    });
  }

  /** Ends once the connection has told of its close, which is no loss for somebody who was not in the game yet. */
  fail(): void {
    const { done, step } = this;
    if (!done) return;
    this.client.close();
    queueMicrotask(() => this.end(done, step));
  }

  private end(done: (failure?: Failure) => void, failure?: Failure): void {
    if (done !== this.done) return;
    clearTimeout(this.timer);
    this.done = null;
    done(failure);
  }
}
