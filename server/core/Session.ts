import type { WebSocket } from "ws";
import { guarded } from "#engine/errors.ts";
import { code } from "#schema/HP_proto.ts";
import { readFrame, writeFrame } from "#net/frames.ts";
import { followUp, handlerOf, isQuestion, leave, Refusal, ReturnCode } from "./answers.ts";
import { readBody, writeBody } from "./bodies.ts";
import { isHere } from "./everybody.ts";
import type { Player } from "./Player.ts";
import { keepUp, now } from "./time.ts";

const noBody = new Uint8Array();
/** Close codes of the websocket protocol. */
const protocolError = 1002;
const takenOver = 1000;
/** Bytes that may wait for a client: many times what a login brings. */
const mostUnread = 8_000_000;

/** One connection of a client. Whatever is wrong with what comes in on it ends here. */
export class Session {
  player: Player | null = null;
  private next: (() => void)[] = [];
  /** The number of the present request. */
  private serial = 0;
  /** What it has shown the player, as a gain. This belongs to the reply: whoever asks once more gets both. */
  private shown: Uint8Array[] = [];

  constructor(private readonly socket: WebSocket) {
    socket.on("message", (message: Buffer) => this.receive(message));
    socket.on("error", (error) => console.warn(`The connection of ${this.name} failed: ${error.message}`));
    socket.on("close", () => {
      keepUp();
      this.leave();
    });
  }

  private get name(): string {
    return this.player?.account ?? "a new client";
  }

  private receive(message: Uint8Array): void {
    const frame = readFrame(message);
    if (!frame) return this.socket.close(protocolError);
    const { id, serial } = frame;
    const known = this.player?.replies.get(serial);
    if (known) return known.forEach((sent) => this.send(sent));
    keepUp();
    this.serial = serial;
    this.shown = [];
    const [retCode, body] = this.answer(id, frame.body);
    const reply = writeFrame({ id, retCode, serial, body });
    if (!isQuestion(id)) this.player?.replies.keep(serial, [...this.shown, reply]);
    this.send(reply);
    for (const call of this.next.splice(0)) guarded(`What follows the request ${id}`, call);
  }

  private answer(id: number, body: Uint8Array): [retCode: number, body: Uint8Array] {
    try {
      const handler = handlerOf(id);
      const record = handler?.(this, readBody(id, body));
      if (handler && this.player && isHere(this.player)) followUp(this.player);
      return [0, writeBody(id, record ?? undefined)];
    } catch (reason) {
      if (reason instanceof Refusal) return [reason.code, noBody];
      console.error(`The request ${id} of ${this.name} failed:`, reason);
      return [ReturnCode.failed, noBody];
    }
  }

  /** Calls back when the reply to the present request is on its way. */
  afterReply(call: () => void): void {
    this.next.push(call);
  }

  push(id: number, record: object): void {
    const frame = writeFrame({ id, retCode: 0, serial: 0, body: writeBody(id, record) });
    if (id === code.SHOW_ITEM_S) this.shown.push(frame);
    this.send(frame);
  }

  /** Whoever asks and never reads would fill the memory that is there for all. */
  private send(frame: Uint8Array): void {
    if (this.socket.bufferedAmount > mostUnread) this.socket.terminate();
    else this.socket.send(frame);
  }

  /** Logs a player in on this connection. Another one has no part in him any more, whatever still comes in on it. */
  enter(player: Player): void {
    this.leave();
    player.session?.leave();
    this.player = player;
    player.session = this;
    player.replies.login(this.serial);
  }

  private leave(): void {
    if (this.player?.session === this) {
      this.player.session = null;
      this.player.info.logoutTime = now();
      leave(this.player);
    }
    this.player = null;
  }

  close(): void {
    this.socket.close(takenOver);
  }
}
