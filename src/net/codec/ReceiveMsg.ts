import { code } from "#schema/HP_proto.ts";
import { decode } from "#schema/encoding.ts";
import type { Message } from "#schema/message.ts";
import { decodeHooks } from "./decodeHooks.ts";
import { replies } from "./replies.ts";
import type { ReplyRecord } from "./types.ts";

const types: { readonly [id: number]: Message | undefined } = replies;

export const ReceiveMsg = {
  /**
   * The record in the body of a reply or push. Decode hooks have run before it is returned. Undefined if the bodies of
   * this id are not read.
   */
  parseToJson<Id extends number>(id: Id, body: Uint8Array): ReplyRecord<Id> | undefined {
    // Callers only need to know that the answer has come.
    if (id === code.BUY_VIP_AWARD_C) return [] as ReplyRecord<Id>;
    const type = types[id];
    if (!type) return undefined;
    const record = read(id, type, body) as ReplyRecord<Id>;
    decodeHooks.run(id, record);
    return record;
  },

  /** The record for a frame without a body: all lists are empty and all fields have their defaults. */
  emptyRecord<Id extends number>(id: Id): ReplyRecord<Id> {
    return (types[id]?.() ?? {}) as ReplyRecord<Id>;
  },
};

function read(id: number, type: Message, body: Uint8Array): object {
  try {
    return decode(type, body);
  } catch (cause) {
    throw new Error(`The body of the message ${id} cannot be decoded`, { cause });
  }
}
