// Private messages of an older kind. The client uses none of it.
import { optional, repeated, required } from "./message.ts";

/**
 * `MsgTime` is text here, while `LastMsgTime` of `MsgPlayerItemInfo` is an int32, so the two need
 * converting before they can be compared.
 */
export const MsgInfo = () => ({
  MsgId: required.int32(1),
  SourcePlayerId: required.int32(2),
  Content: required.string(3),
  MsgTime: required.string(4),
  RoleId: required.int32(5),
});
export interface MsgInfo extends ReturnType<typeof MsgInfo> {}

/**
 * `HasNewMsg` is an int32, not a bool, so a strict comparison with `true` does not type-check.
 */
export const MsgPlayerItemInfo = () => ({
  PlayerId: required.int32(1),
  RoleId: required.int32(2),
  PlayerName: required.string(3),
  LastMsg: required.string(4),
  LastMsgTime: required.int32(5),
  HasNewMsg: required.int32(6),
});
export interface MsgPlayerItemInfo extends ReturnType<typeof MsgPlayerItemInfo> {}

/**
 * Having no fields, the request encodes to zero bytes; which message it is must be told outside
 * the payload.
 */
export const HPMsgPlayerList = () => ({});
export interface HPMsgPlayerList extends ReturnType<typeof HPMsgPlayerList> {}

/**
 * The property is `version` in lower case here but `Version` in `HPSeePlayerMsgRet`, so code that
 * reads one cannot be reused for the other unchanged.
 */
export const HPMsgPlayerListRet = () => ({
  version: required.int32(1),
  itemInfo: repeated.message(2, MsgPlayerItemInfo),
});
export interface HPMsgPlayerListRet extends ReturnType<typeof HPMsgPlayerListRet> {}

export const HPSeePlayerMsg = () => ({
  PlayerId: required.int32(1),
});
export interface HPSeePlayerMsg extends ReturnType<typeof HPSeePlayerMsg> {}

/**
 * The reply does not repeat the `PlayerId` asked for. With an empty `Msg` nothing in it tells
 * whose conversation it is, so the requester has to remember.
 */
export const HPSeePlayerMsgRet = () => ({
  Version: required.int32(1),
  Msg: repeated.message(2, MsgInfo),
});
export interface HPSeePlayerMsgRet extends ReturnType<typeof HPSeePlayerMsgRet> {}

/**
 * Names the receiver but not the sender, who must be known from outside the message.
 */
export const HPSendMsgToOthers = () => ({
  RecvPlayerId: required.int32(1),
  Content: required.string(2),
  ModuleId: optional.int32(3),
});
export interface HPSendMsgToOthers extends ReturnType<typeof HPSendMsgToOthers> {}

/**
 * Wraps one `MsgInfo`, the same shape as the entries of `HPSeePlayerMsgRet.Msg`, so both can share
 * the code that handles a message.
 */
export const HPNewMsgSyncS = () => ({
  OneMsg: required.message(1, MsgInfo),
});
export interface HPNewMsgSyncS extends ReturnType<typeof HPNewMsgSyncS> {}

export const HPDeleteOnePlayerMsg = () => ({
  PlayerId: required.int32(1),
});
export interface HPDeleteOnePlayerMsg extends ReturnType<typeof HPDeleteOnePlayerMsg> {}

export const HPDeleteAllMsg = () => ({});
export interface HPDeleteAllMsg extends ReturnType<typeof HPDeleteAllMsg> {}
