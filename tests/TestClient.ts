import { once } from "node:events";
import { WebSocket } from "ws";
import { waitCode } from "#assets/tables/serverTexts.ts";
import { SendMsg } from "#net/codec/SendMsg.ts";
import { replies } from "#net/codec/replies.ts";
import { type Frame, readFrame, writeFrame } from "#net/frames.ts";
import type { MessageId, Reply, Values } from "#net/messages.ts";
import { replyList, requestList } from "#net/older/FieldLists.ts";
import { decode } from "#schema/encoding.ts";
import type { Message } from "#schema/message.ts";
import { HP_proto } from "#schema/schema.ts";
import { Refusal } from "#server/core/answers.ts";
import { olderLists } from "#server/core/bodies.ts";

const types: { readonly [id: number]: Message | undefined } = replies;

/**
 * For tests of the server: a player without the game's client. Several can play at the same time.
 *
 *     const anna = await TestClient.join(server.port, "anna");
 *     const shop = await anna.ask(HP_proto.code.SHOP_C, { Type: 1 });
 */
export class TestClient {
  /** All pushes of the server, in order. */
  readonly pushes: { id: number; record: any }[] = [];
  readonly closed: Promise<unknown>;
  private serial = 0;
  private readonly waiting = new Map<number, (frame: Frame) => void>();

  private constructor(readonly socket: WebSocket) {
    this.closed = once(socket, "close");
    socket.on("message", (message: Buffer) => this.receive(readFrame(message)!));
  }

  static async connect(port: number): Promise<TestClient> {
    const client = new TestClient(new WebSocket(`ws://127.0.0.1:${port}`));
    await once(client.socket, "open");
    return client;
  }

  /** Logs in, creates a role with the account's name, and waits until the player has entered the game. */
  static async join(port: number, account: string): Promise<TestClient> {
    const client = await this.connect(port);
    const { RoleItemId } = await client.ask(HP_proto.code.LOGIN_C, { Puid: account });
    if (!RoleItemId) await client.ask(HP_proto.code.ROLE_CREATE_C, { RoleName: nameFor(account) });
    // The pushes of the login arrive before the answer to this request.
    await client.ask(HP_proto.sys.HEART_BEAT, {});
    return client;
  }

  /**
   * Sends a request and returns the record of the reply. If the server refuses, throws a `Refusal` with the return
   * code.
   */
  async ask<Id extends MessageId>(id: Id, values: Values<Id>): Promise<Reply<Id>> {
    const serial = ++this.serial;
    const data = values as object;
    const body =
      SendMsg.parseToByteArr({ protoID: id, data }) ??
      olderLists.encode(requestList(Number(id)), data) ??
      new Uint8Array();
    this.socket.send(writeFrame({ id: Number(id), retCode: 0, serial, body }));
    const reply = await new Promise<Frame>((resolve) => this.waiting.set(serial, resolve));
    if (reply.retCode) throw new Refusal(reply.retCode);
    return this.read(reply);
  }

  /** Sends a chat message. Commands of a game master, such as "s_add_10000_1002_5000", are executed. */
  say(m_strMsg: string): Promise<object> {
    const nowhere = { m_nType: 0, m_nChannle: 0, m_nChatObjId: 0, m_sShareData: [] };
    return this.ask(HP_proto.code.SEND_CHAT_C, { m_strMsg, ...nowhere });
  }

  /** The latest push with this id. */
  pushed<Id extends MessageId>(id: Id): Reply<Id> | undefined {
    return this.pushes.findLast((push) => push.id === Number(id))?.record;
  }

  private receive(frame: Frame): void {
    const answered = this.waiting.get(frame.serial);
    this.waiting.delete(frame.serial);
    if (answered) answered(frame);
    else this.pushes.push({ id: frame.id, record: this.read(frame) });
  }

  private read({ id, body }: Frame): any {
    const list = replyList(id);
    if (olderLists.has(list)) return olderLists.decode(list, body);
    return types[id] ? decode(types[id], body) : {};
  }
}

/** The return code of an answer: 0, or the reason for a refusal. */
export const outcome = (answer: Promise<unknown>): Promise<number> =>
  answer.then(
    () => 0,
    (reason: Refusal) => reason.code,
  );

/** Whether a return code tells how long the player has to wait. */
export const isWait = (code: number): boolean => code > waitCode(0);

let strangers = 0;
/** Accounts can have any name, but roles cannot. */
const nameFor = (account: string) => (/^\w{2,6}$/.test(account) ? account : `p${++strangers}x`);
