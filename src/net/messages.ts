import type { olderMessages } from "#assets/tables/netProtoConfig.ts";
import type { ServerMessageEvent } from "#shell/start/EventMgr.ts";
import type { ReplyRecord, RequestValues } from "./codec/types.ts";
import type { NetConst } from "./older/NetConst.ts";
import type { ValuesOf } from "./older/olderMessage.ts";

/** An id of `HP_proto`, or a code of the older message set. */
export type MessageId = number | NetConst;

/** What a field list of the older message set stands for; anything while a code has none. */
export type Older<Id, Part extends "request" | "reply"> = Id extends keyof typeof olderMessages
  ? (typeof olderMessages)[Id] extends { readonly [Name in Part]: infer Fields }
    ? ValuesOf<Fields>
    : any
  : any;

/** The values that a request takes. */
export type Values<Id extends MessageId> = Id extends number ? RequestValues<Id> : Older<Id, "request">;
/** The record that a reply or push brings. */
export type Reply<Id extends MessageId> = Id extends number ? ReplyRecord<Id> : Older<Id, "reply">;

export type ReplyHandler<Id extends MessageId = any> = (event: ServerMessageEvent<Reply<Id>>) => void;
