import type { MessageId } from "#net/messages.ts";
import { MyClient } from "#net/MyClient.ts";
import type { Request, RequestQueue } from "#net/RequestQueue.ts";

export interface Heard {
  id: MessageId;
  values: any;
  reply(params?: object): void;
  refuse(retCode?: number): void;
}

/**
 * For tests: the client is online, and its requests are added to the list. The test answers them instead of the
 * server.
 */
export function hearRequests(heard: Heard[]): void {
  const client = MyClient.inst as unknown as {
    isOnline(): boolean;
    requests: RequestQueue;
    onMessage(event: { data: object }): void;
  };
  client.requests.reset();
  client.isOnline = () => true;
  const { add } = Object.getPrototypeOf(client.requests) as RequestQueue;
  client.requests.add = (request: Request) => {
    add.call(client.requests, request);
    client.requests.take();
    const { protoID: id, data: values, nSerialNo } = request;
    const answer = (retCode: number, data: object) =>
      client.onMessage({ data: { protoID: Number(id), retCode, nSerialNo, data } });
    heard.push({ id, values, reply: (data = {}) => answer(0, data), refuse: (code = 1) => answer(code, {}) });
  };
}
