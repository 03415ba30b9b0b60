/*
 * Converts message bodies to records and back in two formats. In both directions the older field
 * lists come first, and the codec handles the messages that have no list.
 */
import { resources } from "#assets/tables/netProtoConfig.ts";
import { ReceiveMsg } from "#net/codec/ReceiveMsg.ts";
import { decodeRequest, encodeReply } from "#net/codec/server.ts";
import type { ReplyValues, RequestRecord } from "#net/codec/types.ts";
import type { MessageId, Older } from "#net/messages.ts";
import { FieldLists, replyList, requestList } from "#net/older/FieldLists.ts";

/** The content of a client's request. */
export type Asked<Id extends MessageId> = Id extends number ? RequestRecord<Id> : Older<Id, "request">;
/** The values for a reply or push. Missing fields get their defaults. */
export type Given<Id extends MessageId> = Id extends number ? ReplyValues<Id> : Older<Id, "reply">;

export const olderLists = new FieldLists();
// Runs on import, so the lists are ready before any body is read.
olderLists.add(resources.netProtoConfig_json);

export function readBody(id: number, body: Uint8Array): object {
  const list = requestList(id);
  return olderLists.has(list) ? olderLists.decode(list, body) : (decodeRequest(id, body) as object);
}

/**
 * The default replaces only undefined, not null, so a caller whose handler may return null has to
 * convert it first.
 */
export function writeBody(id: number, record: object = ReceiveMsg.emptyRecord(id) as object): Uint8Array {
  return olderLists.encode(replyList(id), record) ?? encodeReply(id, record);
}
