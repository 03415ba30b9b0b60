/** The number of replies to keep: far more requests than a client ever has under way at once. */
const kept = 200;

/**
 * The latest replies to a player, by the serial numbers of the requests. After a lost connection, a client repeats its
 * unanswered requests with the same numbers. It then gets the stored reply, and nothing is done twice. Within a page of
 * the client the numbers only rise; a new page begins again at the start.
 */
export class Replies {
  private readonly frames = new Map<number, Uint8Array>();
  private highest = -1;

  /** A login whose number is not the highest so far comes from a new page. */
  login(serial: number): void {
    if (serial <= this.highest) this.frames.clear();
    this.highest = serial;
  }

  get(serial: number): Uint8Array | undefined {
    return this.frames.get(serial);
  }

  keep(serial: number, frame: Uint8Array): void {
    this.highest = Math.max(this.highest, serial);
    this.frames.set(serial, frame);
    if (this.frames.size > kept) this.frames.delete(this.frames.keys().next().value!);
  }
}
