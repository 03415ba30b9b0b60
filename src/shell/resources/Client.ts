/*
 * Opens a websocket to a host and port and turns each incoming message into a new Buf for onData.
 * Sending without an open connection does not throw but calls onError, the same callback that
 * reports errors of the socket.
 */
import { Socket } from "#engine/Socket.ts";
import { Buf } from "./Buf.ts";

/** A websocket whose messages arrive as buffers. Subclasses override the three callbacks. */
export class Client {
  private socket: Socket | null = null;

  constructor(
    private readonly wssSign: boolean,
    private readonly blockSize = 1_048_576,
  ) {}

  connect(host: string, port: number): void {
    // A client holds one socket at a time, so connecting again closes the earlier one.
    this.close();
    this.socket = new Socket(`${this.wssSign ? "wss" : "ws"}://${host}:${port}`)
      .on("open", this.onConnect, this)
      .on("data", ({ data }) => this.receive(data), this)
      .on("error", this.onError, this);
  }

  close(): void {
    this.socket?.close();
    this.socket = null;
  }

  isOnline(): boolean {
    return this.socket?.connected ?? false;
  }

  send(buf: Buf): void {
    // The storage can be larger than its content, so only the valid part is sent. An empty buffer
    // sends nothing and, even offline, reports no error.
    if (buf.size()) this.sendBytes(buf.getData().slice(0, buf.size()));
  }

  sendString(text: string): void {
    this.sendBytes(new TextEncoder().encode(text));
  }

  private sendBytes(bytes: Uint8Array<ArrayBuffer>): void {
    if (this.isOnline()) this.socket!.send(bytes);
    else this.onError();
  }

  private receive(data: ArrayBuffer): void {
    const buf = new Buf(this.blockSize);
    buf.writeBytes(new Uint8Array(data));
    this.onData(buf);
  }

  protected onConnect(): void {}
  /** The position of the buffer is at its end. */
  protected onData(_buf: Buf): void {}
  protected onError(): void {}
}
