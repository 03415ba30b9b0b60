import { classIfLoaded } from "#declarations/classes.ts";
import { HP_proto } from "#schema/schema.ts";
import type { MyClient } from "./MyClient.ts";

const period = 10_000;
const slow = 2_000;
const tooSlow = 5_000;

/**
 * Milliseconds between two checks whether the page itself stands still, for example while it builds a large screen.
 */
const pulse = 250;

/** After a sleep, the page has this many milliseconds to read what has arrived meanwhile. */
const grace = 1_000;

/**
 * Finds out whether a quiet connection is lost. Its timers use the real clock, since a hidden page draws no frames.
 */
export class Heartbeat {
  private beat?: ReturnType<typeof setInterval>;
  private limit?: ReturnType<typeof setTimeout>;
  private awaited = false;
  private sentAt = 0;
  private watch?: ReturnType<typeof setInterval>;
  private seenAt = 0;
  /** For how many milliseconds the page itself has stood still since the last heartbeat was sent. */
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
    // The connection would have been closed by now if the page had been awake. So the page has slept, and the network
    // is not slow.
    if (time > period) return;
    const delay = time - this.stillFor;
    if (delay > slow) classIfLoaded("TipsViewSystem")?.show("网络较差");
    if (delay > tooSlow) this.client.slowServer.leave();
  }
}
