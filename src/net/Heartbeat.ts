import { HP_proto } from "#schema/schema.ts";
import { above } from "./above.ts";
import type { MyClient } from "./MyClient.ts";

const period = 10_000;
const slow = 2_000;
const tooSlow = 5_000;

/**
 * Tells a lost connection from a quiet one. Its timers run on the real clock, since a hidden page draws no frames. A
 * heartbeat waits in the queue behind the requests, so its delay is the one that the player feels.
 */
export class Heartbeat {
  private beat?: ReturnType<typeof setInterval>;
  private limit?: ReturnType<typeof setTimeout>;
  private awaited = false;
  private sentAt = 0;

  constructor(private readonly client: MyClient) {}

  start(): void {
    this.stop();
    this.beat = setInterval(() => this.send(), period);
    this.send();
  }

  stop(): void {
    clearInterval(this.beat);
    clearTimeout(this.limit);
    this.awaited = false;
  }

  private send(): void {
    if (this.awaited || !this.client.isOnline()) return;
    this.awaited = true;
    this.sentAt = performance.now();
    this.limit = setTimeout(() => this.client.close(), period);
    this.client.sendMsg(HP_proto.sys.HEART_BEAT);
  }

  answered(): void {
    if (!this.awaited) return;
    clearTimeout(this.limit);
    this.awaited = false;
    const delay = performance.now() - this.sentAt;
    if (delay > slow) above.notice("网络较差");
    if (delay > tooSlow) this.client.leaveSlowServer();
  }
}
