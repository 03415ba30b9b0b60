import { EventEmitter } from "node:events";
import type { WebSocket } from "ws";
import { Session } from "#server/core/Session.ts";

/**
 * For tests: a connection between the game's client and the server, without a network. It replaces the global
 * `WebSocket`. Messages that are under way when it is cut are lost.
 */
export class Line {
  /** Milliseconds that a message takes from one end to the other. */
  static latency = 20;
  static readonly OPEN = 1;
  static latest: Line;
  readyState = 0;
  onopen?: () => void;
  onmessage?: (message: { data: ArrayBuffer }) => void;
  onclose?: () => void;
  readonly session: Session;
  /** Whether the line is dead: nothing arrives any more, and neither end notices. */
  dead = false;
  private readonly server = new EventEmitter();

  constructor() {
    Line.latest = this;
    const send = (frame: Uint8Array) =>
      this.later(() => this.onmessage?.({ data: Uint8Array.from(frame).buffer }));
    const ping = () => this.later(() => this.later(() => this.server.emit("pong")));
    const socket = Object.assign(this.server, { send, ping, close: () => this.cut() });
    this.session = new Session(socket as unknown as WebSocket);
    setTimeout(() => {
      this.readyState = 1;
      this.onopen?.();
    }, Line.latency);
  }

  private later(arrive: () => void): void {
    setTimeout(() => this.readyState === 1 && !this.dead && arrive(), Line.latency);
  }

  send(frame: Uint8Array): void {
    const message = frame.slice();
    this.later(() => this.server.emit("message", message));
  }

  close(): void {
    this.cut();
  }

  /** Cuts the line. The client notices at once, the server a little later. */
  cut(): void {
    if (this.readyState === 3) return;
    this.readyState = 3;
    setTimeout(() => this.server.emit("close"), Line.latency);
    this.onclose?.();
  }
}
