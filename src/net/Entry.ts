import type { MyClient } from "./MyClient.ts";

/** The time for opening the connection and logging in, in milliseconds. */
export const entryLimit = 10_000;

/** Gets a text for the player that says what failed, or nothing if the server has let the player in. */
export type EntryEnd = (complaint?: string) => void;

const notConnected = "连接服务器失败";
const notLoggedIn = "登录失败";

/**
 * Connects and logs in once, after a tap of the player. A failure or a timeout is only reported: the player may then
 * try again or choose another server.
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

  /**
   * Ends after the connection has sent "close". The player is not in the game yet, so that close does not start a
   * reconnection.
   */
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
