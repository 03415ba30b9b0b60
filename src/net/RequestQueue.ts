import type { Repeat } from "#shell/start/client.ts";
import type { MessageId, ReplyHandler } from "./messages.ts";

export interface Callbacks {
  onReply?: ReplyHandler | null;
  /** Called for a refusal, instead of showing a notice to the player. */
  onError?: ReplyHandler | null;
  /** The object on which both are called. */
  owner?: unknown;
}

export interface Request extends Callbacks {
  readonly protoID: MessageId;
  readonly data: object;
  readonly nSerialNo: number;
  /** Whether the request belongs to its connection. When the connection ends, it is dropped without a report. */
  readonly isPassing?: boolean;
  readonly repeat?: Repeat;
  /** Whether the player has asked the same with the tap before. */
  readonly isAgain?: boolean;
  readonly matter?: Matter | null;
}

/** Requests that belong together, including those that follow from their answers. */
export interface Matter {
  unanswered: number;
  done(): void;
}

/** The requests that are waiting to be sent or answered. Each has a serial number. */
export class RequestQueue {
  private nSerialNo = 0;
  private waiting: Request[] = [];
  private readonly inFlight = new Map<number, Request>();
  /** Unanswered requests of lost connections. */
  private lastRequestList: Request[] = [];

  /** Every request uses up a serial number, even if it is never added. */
  make(protoID: MessageId, data: object, more: Partial<Request>): Request {
    return { protoID, data, nSerialNo: this.nSerialNo++, ...more };
  }

  add(request: Request): void {
    this.waiting.push(request);
  }

  /** Takes the next request to send. From then on it waits for its answer. */
  take(): Request | undefined {
    const request = this.waiting.shift();
    if (request) this.inFlight.set(request.nSerialNo, request);
    return request;
  }

  /**
   * Takes the request that a frame answers. Pushes have the serial number 0, like the very first request; so for 0 the
   * id has to match as well.
   */
  answered(serial: number, id: number): Request | undefined {
    const request = this.inFlight.get(serial);
    if (!request || (serial === 0 && Number(request.protoID) !== id)) return undefined;
    this.inFlight.delete(serial);
    return request;
  }

  /**
   * All unanswered requests of an id, including those that wait for a new connection, in the order in which they were
   * made.
   */
  underWay(id: MessageId): Request[] {
    const all = [...this.lastRequestList, ...this.inFlight.values(), ...this.waiting];
    return all.filter(({ protoID }) => protoID === id);
  }

  /** Called after a loss: unanswered requests will be sent again after the next login. */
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

  /** Drops all requests and returns them. */
  reset(): Request[] {
    this.setAside();
    return this.lastRequestList.splice(0);
  }
}
