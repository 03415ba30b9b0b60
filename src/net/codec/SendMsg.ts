import { encode } from "#schema/encoding.ts";
import type { Message } from "#schema/message.ts";
import { requests } from "./requests.ts";

/** A request before it is encoded. Codes of the older message set are hexadecimal texts. */
export interface Outgoing {
  readonly protoID: number | string;
  readonly data: object;
}

const types: { readonly [id: number]: Message | undefined } = requests;

export const SendMsg = {
  /** The body of a request, or null when its id has none. */
  parseToByteArr({ protoID, data }: Outgoing): Uint8Array | null {
    const id = Number(protoID);
    const type = types[id];
    if (!type) return null;
    try {
      return encode(type, data);
    } catch (cause) {
      throw new Error(`The values of the request ${id} cannot be encoded`, { cause });
    }
  },
};
