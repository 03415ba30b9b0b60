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
  /** It belongs to its connection, and ends with it without a word. */
  readonly isPassing?: boolean;
  /** It only asks, or is meant as often as it is made: the same may be under way several times. */
  readonly isEach?: boolean;
  readonly matter?: Matter | null;
}

/** Requests that belong together, with all that follows from their answers. */
export interface Matter {
  unanswered: number;
  done(): void;
}

/** The requests on their way to the server and back, each known by its serial number. */
export class RequestQueue {
  private nSerialNo = 0;
  private waiting: Request[] = [];
  private readonly inFlight = new Map<number, Request>();
  /** Those of lost connections that were never answered. */
  private lastRequestList: Request[] = [];

  /** A request that is never added uses up its number all the same. */
  make(protoID: MessageId, data: object, more: Partial<Request>): Request {
    return { protoID, data, nSerialNo: this.nSerialNo++, ...more };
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

  /** All requests of an id that wait for their answer, or for a new connection, in the order in which they were made. */
  underWay(id: MessageId): Request[] {
    const all = [...this.lastRequestList, ...this.inFlight.values(), ...this.waiting];
    return all.filter(({ protoID }) => protoID === id);
  }

  /** After a loss: what was not answered is sent again after the next login. */
  setAside(): void {
    const lost = [...this.inFlight.values(), ...this.waiting];
    this.lastRequestList.push(...lost.filter(({ isPassing }) => !isPassing));
    this.waiting = [];
    this.inFlight.clear();
  }

  sendAgain(): void {
    this.waiting.push(...this.lastRequestList);
    this.lastRequestList = [];
  }

  /** Gives up all requests and returns them. */
  reset(): Request[] {
    this.setAside();
    return this.lastRequestList.splice(0);
  }
}
