// Players whom the server proposes as friends.
import { optional, repeated, required } from "./message.ts";

export const FriendRecommendItem = () => ({
  PlayerId: required.int32(1),
  Level: required.int32(2),
  Name: required.string(3),
  RoleId: required.int32(4),
  /** Fight power. */
  FightValue: required.int32(5),
  TitleId: optional.int32(6),
  vipLv: required.int32(7),
  /** The player's head. */
  head: required.int32(8),
  /** The player's head frame; spelled with a capital F, unlike `picframe` of `FriendItem`. */
  picFrame: required.int32(9),
});
export interface FriendRecommendItem extends ReturnType<typeof FriendRecommendItem> {}

export const HPFriendRecommend = () => ({});
export interface HPFriendRecommend extends ReturnType<typeof HPFriendRecommend> {}

export const HPFriendRecommendRet = () => ({
  /** The players recommended. */
  FriendRecommendItem: repeated.message(1, FriendRecommendItem),
  Version: optional.int32(2, 1),
});
export interface HPFriendRecommendRet extends ReturnType<typeof HPFriendRecommendRet> {}

export const HPRefreshFriend = () => ({});
export interface HPRefreshFriend extends ReturnType<typeof HPRefreshFriend> {}

export const HPAddFriend = () => ({
  PlayerId: required.int32(1),
  Option: required.int32(2),
});
export interface HPAddFriend extends ReturnType<typeof HPAddFriend> {}

export const HPAddFriendApply = () => ({
  PlayerId: required.int32(1),
});
export interface HPAddFriendApply extends ReturnType<typeof HPAddFriendApply> {}
