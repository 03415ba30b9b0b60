import { WindowType } from "#declarations/WindowType.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { entryLimit } from "./Entry.ts";
import type { MyClient } from "./MyClient.ts";

const firstDelay = 1_000;
const delayAutoConnect = 5_000;
const maxAutoConnect = 120_000;

/** Connects and logs in again after a loss, behind an overlay. It repeats this until a login succeeds. */
export class Reconnection {
  running = false;
  private failures = 0;
  private loggingIn = false;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly client: MyClient) {}

  start(): void {
    if (this.running) return;
    this.running = true;
    FairyGUI.open("NetReconnectUI");
    this.wait(() => this.attempt(), firstDelay);
  }

  stop(): void {
    clearTimeout(this.timer);
    this.running = false;
    this.loggingIn = false;
    this.failures = 0;
    FairyGUI.close("NetReconnectUI");
  }

  /** The connection of an attempt was lost. A connection that was never open has already reported its failure. */
  lost(): void {
    if (this.loggingIn) this.fail();
  }

  private attempt(): void {
    if (this.failures >= maxAutoConnect / delayAutoConnect) {
      this.stop();
      FairyGUI.open(WindowType.NetErrorUI);
      return;
    }
    this.wait(() => this.fail(), entryLimit);
    this.client.connectServer((open) => (open ? this.login() : this.fail()));
  }

  private login(): void {
    this.loggingIn = true;
    this.client.login((success) => success || this.fail());
  }

  /** A failed opening may be reported as an error and as a close. Both are counted. */
  private fail(): void {
    if (!this.running) return;
    this.loggingIn = false;
    if (!this.client.autoCnnSign) return this.stop();
    this.failures++;
    this.wait(() => this.attempt(), delayAutoConnect);
  }

  private wait(then: () => void, delay: number): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(then, delay);
  }
}
