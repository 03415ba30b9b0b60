import { HP_proto } from "#schema/schema.ts";
import type { MessageId, ReplyHandler } from "./messages.ts";

export interface Callbacks {
  onReply?: ReplyHandler | null;
  /** Takes the place of the notice that tells the player of a refusal. */
  onError?: ReplyHandler | null;
  /** What the two are called on. */
  owner?: unknown;
}

export interface Request extends Callbacks {
  readonly protoID: MessageId;
  readonly data: object;
  readonly nSerialNo: number;
}

/** The requests on their way to the server and back, each known by its serial number. */
export class RequestQueue {
  private nSerialNo = 0;
  private waiting: Request[] = [];
  private readonly inFlight = new Map<number, Request>();
  /** Those of lost connections that were never answered. */
  private lastRequestList: Request[] = [];

  /** A request that is never added uses up its number all the same. */
  make(protoID: MessageId, data: object, callbacks?: Callbacks): Request {
    return { protoID, data, nSerialNo: this.nSerialNo++, ...callbacks };
  }

  add(request: Request): void {
    this.waiting.push(request);
  }

  /** The next request to send; from then on it waits for its answer. */
  take(): Request | undefined {
    const request = this.waiting.shift();
    if (request) this.inFlight.set(request.nSerialNo, request);
    return request;
  }

  /** The request that a frame answers. Pushes bear the number of the first request: that one is known by its id too. */
  answered(serial: number, id: number): Request | undefined {
    const request = this.inFlight.get(serial);
    if (!request || (serial === 0 && Number(request.protoID) !== id)) return undefined;
    this.inFlight.delete(serial);
    return request;
  }

  /** The values of all requests of an id that wait for their answer, or for a new connection. */
  underWay(id: MessageId): object[] {
    const all = [...this.inFlight.values(), ...this.waiting, ...this.lastRequestList];
    return all.filter(({ protoID }) => protoID === id).map(({ data }) => data);
  }

  /**
   * After a loss: nobody waits for the answers any more, but what was not answered is sent again after the next login,
   * except what belonged to the lost connection itself.
   */
  setAside(): void {
    for (const { protoID, data, nSerialNo } of [...this.inFlight.values(), ...this.waiting])
      if (protoID !== HP_proto.code.LOGIN_C && protoID !== HP_proto.sys.HEART_BEAT)
        this.lastRequestList.push({ protoID, data, nSerialNo });
    this.reset();
  }

  sendAgain(): void {
    this.waiting.push(...this.lastRequestList);
    this.lastRequestList = [];
  }

  reset(): void {
    this.waiting = [];
    this.inFlight.clear();
  }
}
