import { type Frame, readFrame, writeFrame } from "#net/frames.ts";

/** For tests: replaces the browser's websocket. The test acts as the server. */
export class ScriptedSocket {
  static readonly OPEN = 1;
  static made: ScriptedSocket[] = [];
  readyState = 0;
  onopen?: () => void;
  onmessage?: (message: { data: ArrayBuffer }) => void;
  onerror?: () => void;
  onclose?: () => void;
  /** The messages that the client has sent. */
  readonly sent: Uint8Array<ArrayBuffer>[] = [];

  constructor(readonly url: string) {
    ScriptedSocket.made.push(this);
  }

  get frames(): Frame[] {
    return this.sent.map((message) => readFrame(message)!);
  }

  send(bytes: Uint8Array<ArrayBuffer>): void {
    this.sent.push(bytes.slice());
  }

  close(): void {
    this.readyState = 3;
  }

  open(): this {
    this.readyState = 1;
    this.onopen?.();
    return this;
  }

  /** Ends the connection, or lets its opening fail. */
  lose(): void {
    const opened = this.readyState === 1;
    this.readyState = 3;
    if (!opened) this.onerror?.();
    this.onclose?.();
  }

  bring(id: number, serial = 0, body: Uint8Array = new Uint8Array(), retCode = 0): void {
    this.onmessage?.({ data: writeFrame({ id, serial, body, retCode }).buffer });
  }

  /** Answers the last request with this id. */
  answer(id: number, retCode = 0): void {
    this.bring(id, this.frames.findLast((frame) => frame.id === id)!.serial, undefined, retCode);
  }
}
