import { decode, encode } from "#schema/encoding.ts";
import type { Message } from "#schema/message.ts";
import { replies } from "./replies.ts";
import { requests } from "./requests.ts";
import type { ReplyValues, RequestRecord } from "./types.ts";

// The codec as the other end of the connection needs it.

const requestTypes: { readonly [id: number]: Message | undefined } = requests;
const replyTypes: { readonly [id: number]: Message | undefined } = replies;

/** What a request asks for; without a body, or with an id that has none, every field has its default. */
export function decodeRequest<Id extends number>(id: Id, body: Uint8Array): RequestRecord<Id> {
  const type = requestTypes[id];
  return (type ? decode(type, body) : {}) as RequestRecord<Id>;
}

/** The body of a reply or a push; an empty one for an id whose body the client does not read. */
export function encodeReply<Id extends number>(id: Id, values: ReplyValues<Id>): Uint8Array {
  const type = replyTypes[id];
  return type ? encode(type, values) : new Uint8Array();
}
