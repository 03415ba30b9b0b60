// Notices. The client uses none of it.
import { optional, repeated, required } from "./message.ts";

/**
 * `NoticeType` has 1 as its default. `Params` keeps its order on the wire, so values can be
 * matched by position.
 */
export const NoticeItem = () => ({
  NoticeType: required.int32(1, 1),
  Count: optional.int32(2),
  Params: repeated.string(3),
});
export interface NoticeItem extends ReturnType<typeof NoticeItem> {}

export const HPNotice = () => ({
  Notices: repeated.message(1, NoticeItem),
});
export interface HPNotice extends ReturnType<typeof HPNotice> {}
