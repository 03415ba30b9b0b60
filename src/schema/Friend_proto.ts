// Friends: the lists, applications, blocked players and the gifts between friends.
import { optional, repeated, required } from "./message.ts";

export const FriendItem = () => ({
  PlayerId: required.int32(1),
  /** The player's level; the friend window allows a private chat with a friend of level 10 or more. */
  Level: required.int32(2),
  Name: required.string(3),
  RoleId: required.int32(4),
  /** Fight power. */
  FightValue: required.int32(5),
  ArenaRank: required.int32(6),
  cfgItemID: repeated.int32(7),
  DefendeRank: optional.int32(8),
  isOnline: optional.bool(9),
  VipLevel: optional.int32(10),
  /** True once the player has sent this friend a gift; the give button is then disabled. */
  SendGift: optional.bool(11),
  /** True while a gift from this friend waits to be received. */
  ReceiveGift: optional.bool(12),
  /** The player's head. */
  head: optional.int32(13),
  /** The player's head frame. */
  picframe: optional.int32(14),
});
export interface FriendItem extends ReturnType<typeof FriendItem> {}

export const HPFriendSearch = () => ({
  TargetId: required.int32(1),
});
export interface HPFriendSearch extends ReturnType<typeof HPFriendSearch> {}

export const HPFriendSearchRet = () => ({
  FriendItem: optional.message(1, FriendItem),
});
export interface HPFriendSearchRet extends ReturnType<typeof HPFriendSearchRet> {}

export const HPFriendListRet = () => ({
  /** The players of the list asked for. */
  FriendItem: repeated.message(1, FriendItem),
  value: required.int32(2),
});
export interface HPFriendListRet extends ReturnType<typeof HPFriendListRet> {}

export const HPFriendAdd = () => ({
  /** The applicant answered. */
  TargetId: required.int32(1),
  /** 1 accepts the application, 2 refuses it. */
  Option: required.int32(2),
});
export interface HPFriendAdd extends ReturnType<typeof HPFriendAdd> {}

export const HPFriendApply = () => ({
  /** The player applied to. */
  TargetId: required.int32(1),
});
export interface HPFriendApply extends ReturnType<typeof HPFriendApply> {}

export const HPFriendBlack = () => ({
  /** The player blocked or unblocked. */
  TargetId: required.int32(1),
  /** 1 adds the player to the black list, 2 removes the player from it. */
  Option: required.int32(2),
});
export interface HPFriendBlack extends ReturnType<typeof HPFriendBlack> {}

export const HPBlackAddRet = () => ({
  TargetId: required.int32(1),
  oprType: required.int32(2),
});
export interface HPBlackAddRet extends ReturnType<typeof HPBlackAddRet> {}

export const HPFriendAddRet = () => ({
  /**
   * The friend window shows the value it carries as the player's number of friends, at most `friendMax` of
   * the table `friend`.
   */
  TargetId: required.int32(1),
});
export interface HPFriendAddRet extends ReturnType<typeof HPFriendAddRet> {}

export const HPFriendDel = () => ({
  /** The friend deleted. */
  TargetId: required.int32(1),
});
export interface HPFriendDel extends ReturnType<typeof HPFriendDel> {}

export const HPFriendDelRet = () => ({
  TargetId: required.int32(1),
});
export interface HPFriendDelRet extends ReturnType<typeof HPFriendDelRet> {}

export const FriendMsg = () => ({
  SenderId: required.int32(1),
  ReceiveId: required.int32(2),
  SenderName: required.string(3),
  ReceiveName: required.string(4),
  MsgType: required.int32(5),
  Message: required.string(6),
  Area: optional.string(7),
  TitleId: optional.int32(8),
});
export interface FriendMsg extends ReturnType<typeof FriendMsg> {}

export const HPSendMessage = () => ({
  TargetId: required.int32(1),
  Message: required.string(2),
});
export interface HPSendMessage extends ReturnType<typeof HPSendMessage> {}

export const MsgBoxUnit = () => ({
  PlayerId: required.int32(1),
  Name: required.string(2),
  Level: required.int32(3),
  RoleItemId: required.int32(4),
});
export interface MsgBoxUnit extends ReturnType<typeof MsgBoxUnit> {}

export const HPMsgBoxInfo = () => ({
  MsgBoxUnits: repeated.message(1, MsgBoxUnit),
});
export interface HPMsgBoxInfo extends ReturnType<typeof HPMsgBoxInfo> {}

export const HPMsgList = () => ({
  PlayerId: required.int32(1),
});
export interface HPMsgList extends ReturnType<typeof HPMsgList> {}

export const HPMsgListInfo = () => ({
  FriendMsgs: repeated.message(1, FriendMsg),
});
export interface HPMsgListInfo extends ReturnType<typeof HPMsgListInfo> {}

export const HPMsgPush = () => ({
  FriendMsg: required.message(1, FriendMsg),
  MsgBoxUnit: required.message(2, MsgBoxUnit),
});
export interface HPMsgPush extends ReturnType<typeof HPMsgPush> {}

export const HPMsgShield = () => ({
  PlayerId: required.int32(1),
  Type: required.int32(2),
});
export interface HPMsgShield extends ReturnType<typeof HPMsgShield> {}

export const HPShieldList = () => ({
  ShieldPlayerId: repeated.int32(1),
});
export interface HPShieldList extends ReturnType<typeof HPShieldList> {}

export const HPSendGift = () => ({
  /** The friend given a gift, or whose gift is received. */
  PlayerId: required.int32(1),
});
export interface HPSendGift extends ReturnType<typeof HPSendGift> {}

export const HPRecieveGift = () => ({
  PlayerId: required.int32(1),
});
export interface HPRecieveGift extends ReturnType<typeof HPRecieveGift> {}

export const HPSendGiftList = () => ({
  PlayerId: repeated.int32(1),
});
export interface HPSendGiftList extends ReturnType<typeof HPSendGiftList> {}
