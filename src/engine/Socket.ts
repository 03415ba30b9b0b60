import { Emitter } from "./Emitter.ts";

/**
 * A websocket of binary messages, one object for one connection. It sends "open", "data" (an `ArrayBuffer`), "error" and
 * "close", each with the browser's own event where there is one; an opening that fails sends "error" and then "close".
 */
export class Socket extends Emitter {
  private readonly raw: WebSocket | undefined;

  constructor(address: string) {
    super();
    try {
      this.raw = new WebSocket(address);
    } catch (error) {
      // An invalid address fails just like a server that does not answer.
      setTimeout(() => {
        this.emit("error", error);
        this.emit("close");
      });
      return;
    }
    this.raw.binaryType = "arraybuffer";
    this.raw.onopen = (event) => this.emit("open", event);
    this.raw.onmessage = ({ data }) => data instanceof ArrayBuffer && this.emit("data", data);
    this.raw.onerror = (event) => this.emit("error", event);
    this.raw.onclose = (event) => this.emit("close", event);
  }

  get connected(): boolean {
    return this.raw?.readyState === WebSocket.OPEN;
  }

  /** The caller may reuse the bytes as soon as this returns. While the connection is closing they are lost. */
  send(bytes: Uint8Array<ArrayBuffer>): void {
    if (this.connected) this.raw!.send(bytes);
  }

  /** Closes the connection and sends no more events. One that is still opening is closed as soon as it has opened. */
  close(): void {
    this.offAll();
    const { raw } = this;
    if (this.connected) raw!.close();
    else if (raw) raw.onopen = () => raw.close();
  }
}
