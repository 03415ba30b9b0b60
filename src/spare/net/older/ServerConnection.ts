import { Connection } from "#net/Connection.ts";
import { Buf } from "#shell/resources/Buf.ts";

interface Stream {
  serialize(message: any, buffer: Buf): Buf | undefined;
  unserialize(frame: Buf): unknown;
}

/** A connection with the older framing. `stream` writes the frames and reads each message as a whole. */
export class ServerConnection extends Connection {
  constructor(private readonly stream: Stream) {
    super();
  }

  /** If the name is a number written as text, it is converted to a number. */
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

  /** Closes the connection if its socket was lost without an event. */
  checkSocket(): void {
    if (this.state === "open" && !this.connected) this.close();
  }
}
