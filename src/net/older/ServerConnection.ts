import { Connection } from "#net/Connection.ts";
import { Buf } from "#shell/resources/Buf.ts";

interface Stream {
  serialize(message: any, buffer: Buf): Buf | undefined;
  unserialize(frame: Buf): unknown;
}

/** The connection of the older framing: a stream makes each frame, and reads each message whole. */
export class ServerConnection extends Connection {
  constructor(private readonly stream: Stream) {
    super();
  }

  /** A name that is the text of a number counts as the number. */
  send(message: { nServantName?: string | number } | readonly unknown[]): void {
    if ("nServantName" in message)
      message.nServantName = Number(message.nServantName) || message.nServantName;
    const frame = this.stream.serialize(message, new Buf());
    if (frame) this.socket?.send(frame.getData().subarray(0, frame.size()));
  }

  protected receive(message: Uint8Array): void {
    const frame = new Buf();
    frame.writeBytes(message);
    frame.setPos(0);
    this.emit("data", this.stream.unserialize(frame));
  }

  /** Closes a connection whose socket went away unnoticed. */
  checkSocket(): void {
    if (this.state === "open" && !this.connected) this.close();
  }
}
