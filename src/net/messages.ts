import type { olderMessages } from "#assets/tables/netProtoConfig.ts";
import type { code, sys } from "#schema/HP_proto.ts";
import type { ServerMessageEvent } from "#shell/start/EventMgr.ts";
import type { ReplyRecord, RequestValues } from "./codec/types.ts";
import type { NetConst } from "./older/NetConst.ts";
import type { ValuesOf } from "./older/olderMessage.ts";

/** An id of `HP_proto`, or a code of the older message set. */
export type MessageId = number | NetConst;

/** The fields of a message of the older set; any value if the code has no fields. */
export type Older<Id, Part extends "request" | "reply"> = Id extends keyof typeof olderMessages
  ? (typeof olderMessages)[Id] extends { readonly [Name in Part]: infer Fields }
    ? ValuesOf<Fields>
    : any
  : any;

/** The values for a request. */
export type Values<Id> = Id extends number
  ? RequestValues<Id>
  : Id extends NetConst
    ? Older<Id, "request">
    : never;
/** The content of a reply or push. */
export type Reply<Id> = Id extends number
  ? ReplyRecord<Id>
  : Id extends NetConst
    ? Older<Id, "reply">
    : never;

export type ReplyHandler<Id extends MessageId = any> = (event: ServerMessageEvent<Reply<Id>>) => void;

declare module "#shell/start/EventMgr.ts" {
  interface EventNames {
    message: code | sys | NetConst;
  }
}

declare module "#shell/start/client.ts" {
  interface Message<Id extends number | string> {
    values: Values<Id>;
    reply: Reply<Id>;
  }
}
