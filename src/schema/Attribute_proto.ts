// Attributes of older equipment.
import { repeated, required } from "./message.ts";

export const Attr = () => ({
  AttrId: required.int32(1),
  AttrValue: required.int32(2),
});
export interface Attr extends ReturnType<typeof Attr> {}

/**
 * Wraps a list that may be empty, unlike the `AttrInfo` of `Attrbute_proto.ts`, which is one
 * id-value pair.
 */
export const AttrInfo = () => ({
  Attribute: repeated.message(1, Attr),
});
export interface AttrInfo extends ReturnType<typeof AttrInfo> {}
