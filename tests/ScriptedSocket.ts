import { type Frame, readFrame, writeFrame } from "#net/frames.ts";

/** For tests: takes the place of the browser's websocket, with the test at the other end. */
export class ScriptedSocket {
  static readonly OPEN = 1;
  static made: ScriptedSocket[] = [];
  readyState = 0;
  onopen?: () => void;
  onmessage?: (message: { data: ArrayBuffer }) => void;
  onerror?: () => void;
  onclose?: () => void;
  /** The messages of the client. */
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

  /** The connection ends, or fails to open. */
  lose(): void {
    const opened = this.readyState === 1;
    this.readyState = 3;
    if (!opened) this.onerror?.();
    this.onclose?.();
  }

  bring(id: number, serial = 0, body: Uint8Array = new Uint8Array(), retCode = 0): void {
    this.onmessage?.({ data: writeFrame({ id, serial, body, retCode }).buffer });
  }

  /** Answers the last request of an id. */
  answer(id: number, retCode = 0): void {
    this.bring(id, this.frames.findLast((frame) => frame.id === id)!.serial, undefined, retCode);
  }
}
