import { classIfLoaded } from "#declarations/classes.ts";
import { HP_proto } from "#schema/schema.ts";
import type { MyClient } from "./MyClient.ts";

const period = 10_000;
const slow = 2_000;
const tooSlow = 5_000;

/** Within which a page that has slept reads what came in meanwhile. */
const grace = 1_000;

/** Tells a lost connection from a quiet one. Its timers run on the real clock, since a hidden page draws no frames. */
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
    this.wait(() => this.wait(() => this.client.close(), grace), period - grace);
    this.client.sendMsg(HP_proto.sys.HEART_BEAT);
  }

  private wait(then: () => void, delay: number): void {
    clearTimeout(this.limit);
    this.limit = setTimeout(then, delay);
  }

  answered(): void {
    if (!this.awaited) return;
    clearTimeout(this.limit);
    this.awaited = false;
    const delay = performance.now() - this.sentAt;
    // So late an answer is not waited for: it was the page that slept, and not the network.
    if (delay > period) return;
    if (delay > slow) classIfLoaded("TipsViewSystem")?.show("网络较差");
    if (delay > tooSlow) this.client.leaveSlowServer();
  }
}
