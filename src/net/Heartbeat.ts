import { classIfLoaded } from "#declarations/classes.ts";
import { HP_proto } from "#schema/schema.ts";
import type { MyClient } from "./MyClient.ts";

const period = 10_000;
const slow = 2_000;
const tooSlow = 5_000;

/** How often the page tells whether it stands still, as while it builds a large screen. */
const pulse = 250;

/** Within which a page that has slept reads what came in meanwhile. */
const grace = 1_000;

/** Tells a lost connection from a quiet one. Its timers run on the real clock, since a hidden page draws no frames. */
export class Heartbeat {
  private beat?: ReturnType<typeof setInterval>;
  private limit?: ReturnType<typeof setTimeout>;
  private awaited = false;
  private sentAt = 0;
  private watch?: ReturnType<typeof setInterval>;
  private seenAt = 0;
  /** How long the page itself has stood still since it asked. */
  private stillFor = 0;

  constructor(private readonly client: MyClient) {}

  start(): void {
    this.stop();
    this.beat = setInterval(() => this.send(), period);
    this.send();
  }

  stop(): void {
    clearInterval(this.beat);
    this.forget();
  }

  private forget(): void {
    clearTimeout(this.limit);
    clearInterval(this.watch);
    this.awaited = false;
  }

  private send(): void {
    if (this.awaited || !this.client.isOnline()) return;
    this.awaited = true;
    this.sentAt = this.seenAt = performance.now();
    this.stillFor = 0;
    this.watch = setInterval(() => this.look(), pulse);
    this.wait(() => this.wait(() => this.client.close(), grace), period - grace);
    this.client.sendMsg(HP_proto.sys.HEART_BEAT);
  }

  private wait(then: () => void, delay: number): void {
    clearTimeout(this.limit);
    this.limit = setTimeout(then, delay);
  }

  private look(): number {
    const now = performance.now();
    this.stillFor += Math.max(0, now - this.seenAt - pulse);
    return (this.seenAt = now);
  }

  answered(): void {
    if (!this.awaited) return;
    this.forget();
    const time = this.look() - this.sentAt;
    // So late an answer is not waited for: it was the page that slept, and not the network.
    if (time > period) return;
    const delay = time - this.stillFor;
    if (delay > slow) classIfLoaded("TipsViewSystem")?.show("网络较差");
    if (delay > tooSlow) this.client.leaveSlowServer();
  }
}
