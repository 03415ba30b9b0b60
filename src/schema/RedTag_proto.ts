// Older red dots. The client uses none of it.
import { optional, repeated, required } from "./message.ts";

/**
 * Describes messages as field tables: each function returns numbered fields, and the interface of
 * the same name takes its type from that result. HPShowTagRet nests RedTagInfo by passing the
 * function itself.
 */
export const HPRedTag = () => ({
  codeId: repeated.int32(1),
});
export interface HPRedTag extends ReturnType<typeof HPRedTag> {}

export const RedTagInfo = () => ({
  codeId: required.int32(1),
  isShow: required.bool(2),
  childList: optional.string(3),
});
export interface RedTagInfo extends ReturnType<typeof RedTagInfo> {}

export const HPShowTagRet = () => ({
  redTagInfos: repeated.message(1, RedTagInfo),
});
export interface HPShowTagRet extends ReturnType<typeof HPShowTagRet> {}
