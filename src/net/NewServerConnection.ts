import { faults } from "#engine/errors.ts";
import { logger } from "#shell/util/log.ts";
import { ReceiveMsg } from "./codec/ReceiveMsg.ts";
import { type Outgoing, SendMsg } from "./codec/SendMsg.ts";
import { Connection } from "./Connection.ts";
import { headerSize, readFrame, writeFrame } from "./frames.ts";
import { type FieldLists, replyList, requestList } from "./older/FieldLists.ts";

/** A received reply or push. */
export interface Incoming {
  readonly protoID: number;
  /** 0 means success. */
  readonly retCode: number;
  readonly nSerialNo: number;
  /** The decoded record. Without a body it has all its defaults. Undefined if the bodies of this id are not read. */
  readonly data: any;
}

const countLimit = 0x7fff;
const nonceRange = 0x10000;
const noBody = new Uint8Array();

/**
 * The game's connection. Each message is one frame; the message id determines how its body is encoded. It sends "data"
 * with an `Incoming`, and "unreadable" with the id and serial number of a frame whose body is damaged.
 */
export class NewServerConnection extends Connection {
  /** The number of frames sent on this connection. */
  private codeNum = 0;
  /** The buffer in which all frames are written. */
  private bufferData = new Uint8Array(1024);

  constructor(private readonly fieldLists: FieldLists) {
    super();
  }

  override connectByUrl(url: string): void {
    logger.info("connectByUrl", url);
    super.connectByUrl(url);
  }

  protected override open(url: string): void {
    this.codeNum = 0;
    super.open(url);
  }

  send(request: Outgoing & { nSerialNo: number }): void {
    const { protoID, data, nSerialNo: serial } = request;
    const id = Number(protoID);
    const body = SendMsg.parseToByteArr(request) ?? this.fieldLists.encode(requestList(id), data) ?? noBody;
    const size = headerSize + body.length;
    if (size > this.bufferData.length) this.bufferData = new Uint8Array(size * 2);
    const frame = { id, retCode: 0, serial, body };
    this.socket?.send(writeFrame(frame, this.nextNonce(), this.bufferData));
  }

  private nextNonce(): number {
    const nonce = (this.codeNum << 16) | Math.floor(Math.random() * nonceRange);
    this.codeNum = (this.codeNum + 1) % countLimit;
    return nonce;
  }

  protected receive(message: Uint8Array): void {
    const frame = readFrame(message);
    if (!frame) return faults.report("A frame without a whole header came in:", message.length);
    const { id: protoID, retCode, serial: nSerialNo, body } = frame;
    let data: unknown;
    try {
      data = body.length && !retCode ? this.decode(protoID, body) : ReceiveMsg.emptyRecord(protoID);
    } catch (error) {
      faults.report(`The frame of the message ${protoID} is dropped:`, error);
      this.emit("unreadable", { protoID, nSerialNo });
      return;
    }
    this.emit("data", { protoID, retCode, nSerialNo, data });
  }

  private decode(id: number, body: Uint8Array): unknown {
    const list = replyList(id);
    return this.fieldLists.has(list) ? this.fieldLists.decode(list, body) : ReceiveMsg.parseToJson(id, body);
  }
}
