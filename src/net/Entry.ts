import type { MyClient } from "./MyClient.ts";

/** For opening the connection and logging in. */
export const entryLimit = 10_000;

/** Hears in words for the player what failed, or nothing when the server has let the player in. */
export type EntryEnd = (complaint?: string) => void;

const notConnected = "连接服务器失败";
const notLoggedIn = "登录失败";

/**
 * Connects and logs in once, because the player has asked for it. What fails or takes too long is told and left at that:
 * the player may try again, or choose another server.
 */
export class Entry {
  private done: EntryEnd | null = null;
  private complaint = notConnected;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly client: MyClient) {}

  get running(): boolean {
    return this.done !== null;
  }

  start(done: EntryEnd, onOpen?: () => void): void {
    clearTimeout(this.timer);
    this.done = done;
    this.complaint = notConnected;
    this.timer = setTimeout(() => this.fail(), entryLimit);
    this.client.connectServer(() => {
      this.complaint = notLoggedIn;
      onOpen?.();
      this.client.login((success) => (success ? this.end(done) : this.fail()));
    });
  }

  /** Ends once the connection has told of its close, which is no loss for somebody who was not in the game yet. */
  fail(): void {
    const { done, complaint } = this;
    if (!done) return;
    this.client.close();
    queueMicrotask(() => this.end(done, complaint));
  }

  private end(done: EntryEnd, complaint?: string): void {
    if (done !== this.done) return;
    clearTimeout(this.timer);
    this.done = null;
    done(complaint);
  }
}
