import type { Message, Values } from "#schema/message.ts";
import type { replies } from "./replies.ts";
import type { requests } from "./requests.ts";

type RecordOf<Messages, Id> = Id extends keyof Messages
  ? Messages[Id] extends Message<infer Record>
    ? Record
    : never
  : unknown;

type NoFields = Readonly<Record<string, never>>;

/** The values for a request: `RequestValues<code.SHOP_C>`. */
export type RequestValues<Id extends number> = Id extends keyof typeof requests
  ? Values<RecordOf<typeof requests, Id>>
  : NoFields;

/** The content of a reply or push: `ReplyRecord<code.SHOP_C>`. */
export type ReplyRecord<Id extends number> = RecordOf<typeof replies, Id>;

/** The same two types for the server's side. */
export type RequestRecord<Id extends number> = RecordOf<typeof requests, Id>;
export type ReplyValues<Id extends number> = Id extends keyof typeof replies
  ? Values<ReplyRecord<Id>>
  : NoFields;
