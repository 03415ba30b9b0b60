import { decode, encode } from "#schema/encoding.ts";
import type { Message } from "#schema/message.ts";
import { replies } from "./replies.ts";
import { requests } from "./requests.ts";
import type { ReplyValues, RequestRecord } from "./types.ts";

// The codec for the server's side of the connection.

const requestTypes: { readonly [id: number]: Message | undefined } = requests;
const replyTypes: { readonly [id: number]: Message | undefined } = replies;

/** The content of a request. Without a body, or if the id has none, all fields have their defaults. */
export function decodeRequest<Id extends number>(id: Id, body: Uint8Array): RequestRecord<Id> {
  const type = requestTypes[id];
  return (type ? decode(type, body) : {}) as RequestRecord<Id>;
}

/** The body of a reply or push. It is empty if the client does not read the bodies of this id. */
export function encodeReply<Id extends number>(id: Id, values: ReplyValues<Id>): Uint8Array {
  const type = replyTypes[id];
  return type ? encode(type, values) : new Uint8Array();
}
