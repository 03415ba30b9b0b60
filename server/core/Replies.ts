/** Far more than a client has under way at once. */
const kept = 200;

/**
 * The latest replies to a player by the serial numbers of the requests. A client that has lost its connection asks once
 * more, under the same number, for whatever it has no reply to: it gets the reply with what was shown to the player, and
 * nothing is done twice. Within a page of the client the numbers only rise, and a new page begins again.
 */
export class Replies {
  private readonly frames = new Map<number, readonly Uint8Array[]>();
  private highest = -1;

  /** A login whose number is not above all others comes from a new page. */
  login(serial: number): void {
    if (serial <= this.highest) this.frames.clear();
    this.highest = serial;
  }

  get(serial: number): readonly Uint8Array[] | undefined {
    return this.frames.get(serial);
  }

  keep(serial: number, frames: readonly Uint8Array[]): void {
    this.highest = Math.max(this.highest, serial);
    this.frames.set(serial, frames);
    if (this.frames.size > kept) this.frames.delete(this.frames.keys().next().value!);
  }
}
