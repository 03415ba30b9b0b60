import { WebSocket } from "ws";
import { faults, guarded } from "#engine/errors.ts";
import { code } from "#schema/HP_proto.ts";
import { readFrame, writeFrame } from "#net/frames.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { followUp, handlerOf, isQuestion, leave, Refusal, ReturnCode } from "./answers.ts";
import { readBody, writeBody } from "./bodies.ts";
import { isHere } from "./everybody.ts";
import type { Player } from "./Player.ts";
import { keepUp, now } from "./time.ts";

const noBody = new Uint8Array();
/** Close codes of the websocket protocol. */
const protocolError = 1002;
const takenOver = 1000;
/**
 * A connection is closed when more unread bytes than this are waiting for its client. A login needs only a small part
 * of it.
 */
const mostUnread = 8_000_000;
/**
 * How many requests are still carried out after their connection has closed: the last ones of a page that was cut off.
 * A client that sends thousands and leaves would hold up all others.
 */
const mostLate = 10;

const unanswered = new Set<number>();

/** Reports a message of the game, once, if no feature has defined its answer. */
function reportUnanswered(id: number): void {
  const name = code[id] ?? Object.entries(NetConst).find(([, number]) => Number(number) === id)?.[0];
  if (!name || unanswered.has(id)) return;
  unanswered.add(id);
  console.warn(`The request ${name} has no answer. Define it with answer(…) in the file of its feature.`);
}

/** A client's connection. Errors in messages are handled here and never get further. */
export class Session {
  player: Player | null = null;
  private next: (() => void)[] = [];
  /** The serial number of the present request. */
  private serial = 0;
  /** How many requests have come after the connection was closed. */
  private late = 0;
  /** What to call when the client has received everything that was sent before. */
  private readonly awaited: (() => void)[] = [];

  constructor(private readonly socket: WebSocket) {
    socket.on("message", (message: Buffer) => this.receive(message));
    socket.on("pong", () => this.awaited.shift()?.());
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
    if (this.socket.readyState > WebSocket.OPEN && ++this.late > mostLate) return;
    const frame = readFrame(message);
    if (!frame) return this.socket.close(protocolError);
    const { id, serial } = frame;
    const known = this.player?.replies.get(serial);
    if (known) return this.send(known);
    keepUp();
    this.serial = serial;
    const [retCode, body] = this.answer(id, frame.body);
    const reply = writeFrame({ id, retCode, serial, body });
    if (!isQuestion(id)) this.player?.replies.keep(serial, reply);
    this.send(reply);
    for (const call of this.next.splice(0)) guarded(`What follows the request ${id}`, call);
  }

  private answer(id: number, body: Uint8Array): [retCode: number, body: Uint8Array] {
    try {
      const handler = handlerOf(id);
      if (!handler) reportUnanswered(id);
      const record = handler?.(this, readBody(id, body));
      if (handler && this.player && isHere(this.player)) followUp(this.player);
      return [0, writeBody(id, record ?? undefined)];
    } catch (reason) {
      if (reason instanceof Refusal) return [reason.code, noBody];
      faults.report(`The request ${id} of ${this.name} failed:`, reason);
      return [ReturnCode.failed, noBody];
    }
  }

  /** Calls back after the reply to the present request was sent. */
  afterReply(call: () => void): void {
    this.next.push(call);
  }

  push(id: number, record: object): void {
    this.send(writeFrame({ id, retCode: 0, serial: 0, body: writeBody(id, record) }));
  }

  /** Calls back when everything that was sent so far has reached the client: its browser answers a ping. */
  whenReceived(call: () => void): void {
    this.awaited.push(call);
    this.socket.ping();
  }

  /** A client that sends requests but reads no replies would fill the server's memory. */
  private send(frame: Uint8Array): void {
    if (this.socket.bufferedAmount > mostUnread) this.socket.terminate();
    else this.socket.send(frame);
  }

  /** Logs a player in on this connection. Messages from his previous connection no longer affect him. */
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
