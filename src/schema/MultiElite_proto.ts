// Elite fights of several players from a room. The client uses none of it.
import { optional, repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";

/**
 * The `State` fields below are declared as int32, so the type checker does not tie them to this
 * enum, and a received number may have no member here.
 */
export enum MultiEliteBattleState {
  UNSTART = 0,
  COUNTDOWN = 1,
  FIGHTING = 2,
}

/** The grade of a battle result, rising from `C` to `S`. */
export enum BattleLevel {
  /**
   * Numbering starts at 1, so 0 is no grade. Because the values rise with the grade, numbers
   * compare directly: `S` (4) is above `A` (3).
   */
  C = 1,
  B = 2,
  A = 3,
  S = 4,
}

/**
 * `Item` is text rather than a nested message, so this schema says nothing about its inner format.
 */
export const MultiEliteGoodsItem = () => ({
  Id: required.int32(1),
  Item: required.string(2),
  NeedScore: required.int32(3),
  HistoryScore: required.int32(4),
});
export interface MultiEliteGoodsItem extends ReturnType<typeof MultiEliteGoodsItem> {}

/**
 * `HPEliteRoomListSync` uses this shape twice, for the listed rooms and for `InRoom`, so a change
 * here reaches both.
 */
export const RoomItem = () => ({
  ServerRoomId: required.int32(1),
  LandlordPlayerId: required.int32(2),
  LandlordName: required.string(3),
  CurNum: required.int32(4),
  MaxNum: required.int32(5),
  MinFightValue: required.int32(6),
});
export interface RoomItem extends ReturnType<typeof RoomItem> {}

/**
 * Shared by the room sync, the battle result and the hire list, so a new required field would have
 * to be filled by all three. `IsHiredPlayer` and `IsHiredState` are optional int32 fields, not
 * bools; readers must allow for their absence.
 */
export const RoomMember = () => ({
  PlayerId: required.int32(1),
  RoleItemId: required.int32(2),
  Level: required.int32(3),
  Name: required.string(4),
  Prof: required.int32(5),
  Rank: required.int32(6),
  FightValue: required.int32(7),
  Signature: optional.string(8),
  TitleId: optional.int32(9),
  AllianceId: optional.int32(10),
  AllianceName: optional.string(11),
  memberNo: required.int32(12),
  IsHiredPlayer: optional.int32(13),
  IsHiredState: optional.int32(14),
});
export interface RoomMember extends ReturnType<typeof RoomMember> {}

/**
 * Embedded in the list info, the battle state sync and the report reply. `IsWin` is the one field
 * that must be present; readers must cope without the others, and `RoomMember` may be empty.
 * `Level` passes `BattleLevel.C` (1) as its default, since 0 is no member of that enum. In the
 * `RoomMember` entry the property shares its name with the factory above, and the argument refers
 * to the factory.
 */
export const MultiEliteBattleResult = () => ({
  BattleInfo: optional.message(1, Battle_proto.BattleInfo),
  IsWin: required.bool(2),
  Level: optional.int32(3, BattleLevel.C),
  BattleRound: optional.int32(4),
  LeftBloodRate: optional.int32(5),
  BattleScore: optional.int32(6),
  AddExp: optional.int32(7),
  AddScore: optional.int32(8),
  RoomMember: repeated.message(9, RoomMember),
  Awards: optional.string(10),
});
export interface MultiEliteBattleResult extends ReturnType<typeof MultiEliteBattleResult> {}

export const HPMultiEliteListInfo = () => ({});
export interface HPMultiEliteListInfo extends ReturnType<typeof HPMultiEliteListInfo> {}

/**
 * `InServerRoomId` and `LastBattleResult` are optional, so check that they are present before
 * using them.
 */
export const HPMultiEliteListInfoRet = () => ({
  MaxMultiEliteId: required.int32(1),
  TodayLeftTimes: required.int32(2),
  NextBuyGold: required.int32(3),
  InServerRoomId: optional.int32(4),
  AlreadyBuyTimes: required.int32(5),
  LastBattleResult: optional.message(6, MultiEliteBattleResult),
});
export interface HPMultiEliteListInfoRet extends ReturnType<typeof HPMultiEliteListInfoRet> {}

export const HPMultiEliteShopInfo = () => ({});
export interface HPMultiEliteShopInfo extends ReturnType<typeof HPMultiEliteShopInfo> {}

/**
 * Holds the score, the historic score and the goods together; the purchase reply
 * `HPMultiEliteShopBuyRet` brings back `LeftScore` alone, so the other two are not refreshed by
 * it.
 */
export const HPMultiEliteShopInfoRet = () => ({
  MyScore: required.int32(1),
  MyHistoryScore: required.int32(2),
  Goods: repeated.message(3, MultiEliteGoodsItem),
});
export interface HPMultiEliteShopInfoRet extends ReturnType<typeof HPMultiEliteShopInfoRet> {}

/**
 * There is no quantity field, so a request names one `BuyId` and nothing more.
 */
export const HPMultiEliteShopBuy = () => ({
  BuyId: required.int32(1),
});
export interface HPMultiEliteShopBuy extends ReturnType<typeof HPMultiEliteShopBuy> {}

export const HPMultiEliteShopBuyRet = () => ({
  LeftScore: required.int32(1),
});
export interface HPMultiEliteShopBuyRet extends ReturnType<typeof HPMultiEliteShopBuyRet> {}

export const HPBuyMultiEliteTimes = () => ({});
export interface HPBuyMultiEliteTimes extends ReturnType<typeof HPBuyMultiEliteTimes> {}

/**
 * `NextBuyGold` and `AlreadyBuyTimes` also occur in `HPMultiEliteListInfoRet`, but as fields 3 and
 * 5 there against 2 and 3 here. Copy them by name; the encoded forms are not interchangeable.
 */
export const HPBuyMultiEliteTimesRet = () => ({
  EliteTimes: required.int32(1),
  NextBuyGold: required.int32(2),
  AlreadyBuyTimes: required.int32(3),
});
export interface HPBuyMultiEliteTimesRet extends ReturnType<typeof HPBuyMultiEliteTimesRet> {}

/**
 * `HPEliteRoomListSync` repeats neither `EliteId` nor `PageNum`, so the requester must remember
 * which page it asked for.
 */
export const HPEliteRoomListInfo = () => ({
  EliteId: required.int32(1),
  PageNum: required.int32(2),
  PageSize: required.int32(3),
});
export interface HPEliteRoomListInfo extends ReturnType<typeof HPEliteRoomListInfo> {}

/**
 * `InRoom` is separate from the `Item` list and optional, so it can be absent while rooms are
 * listed, or present while `Item` is empty.
 */
export const HPEliteRoomListSync = () => ({
  Item: repeated.message(1, RoomItem),
  InRoom: optional.message(2, RoomItem),
  TotalPage: required.int32(3),
});
export interface HPEliteRoomListSync extends ReturnType<typeof HPEliteRoomListSync> {}

export const HPCreateEliteRoom = () => ({
  EliteId: required.int32(1),
  MinFightValue: required.int32(2),
  IsAutoStart: required.bool(3),
});
export interface HPCreateEliteRoom extends ReturnType<typeof HPCreateEliteRoom> {}

/**
 * `ServerRoomId` is optional, and the schema does not link it to `IsFastJoin`; whoever builds the
 * request decides when to include it.
 */
export const HPJoinMultiEliteRoom = () => ({
  IsFastJoin: required.bool(1),
  MultiEliteId: required.int32(2),
  ServerRoomId: optional.int32(3),
});
export interface HPJoinMultiEliteRoom extends ReturnType<typeof HPJoinMultiEliteRoom> {}

/**
 * `State` is field 3 and `CountDown` field 4 here, but they are 1 and 2 in
 * `HPMultiEliteBattleStateSync`, so the two messages cannot be decoded with each other's schema.
 */
export const HPMultiEliteRoomMemberSync = () => ({
  Member: repeated.message(1, RoomMember),
  IsAutoStart: required.bool(2),
  State: required.int32(3),
  CountDown: optional.int32(4),
});
export interface HPMultiEliteRoomMemberSync extends ReturnType<typeof HPMultiEliteRoomMemberSync> {}

export const HPMultiEliteKickRoomMember = () => ({
  MemberPlayerId: required.int32(1),
});
export interface HPMultiEliteKickRoomMember extends ReturnType<typeof HPMultiEliteKickRoomMember> {}

export const HPExitMultiEliteRoom = () => ({});
export interface HPExitMultiEliteRoom extends ReturnType<typeof HPExitMultiEliteRoom> {}

export const HPExitMultiEliteRoomRet = () => ({
  Version: required.int32(1),
});
export interface HPExitMultiEliteRoomRet extends ReturnType<typeof HPExitMultiEliteRoomRet> {}

/**
 * Carries no wanted value; the flag itself travels in `HPIsAutoStartSync`, and `HPCreateEliteRoom`
 * sets it at creation.
 */
export const HPSetIsAutoStart = () => ({});
export interface HPSetIsAutoStart extends ReturnType<typeof HPSetIsAutoStart> {}

export const HPIsAutoStartSync = () => ({
  IsAutoStart: required.bool(1),
});
export interface HPIsAutoStartSync extends ReturnType<typeof HPIsAutoStartSync> {}

/**
 * Names neither a room nor an invited player, so both have to follow from context outside the
 * message.
 */
export const HPInviteInRoom = () => ({});
export interface HPInviteInRoom extends ReturnType<typeof HPInviteInRoom> {}

export const HPInviteInRoomRet = () => ({
  Version: required.int32(1),
});
export interface HPInviteInRoomRet extends ReturnType<typeof HPInviteInRoomRet> {}

export const HPSetMultiEliteBattleState = () => ({});
export interface HPSetMultiEliteBattleState extends ReturnType<typeof HPSetMultiEliteBattleState> {}

/**
 * `ResultShow` is optional because a state can be sent without a battle result;
 * `HPMultiEliteBattleReportRet` requires it instead.
 */
export const HPMultiEliteBattleStateSync = () => ({
  State: required.int32(1),
  CountDown: optional.int32(2),
  ResultShow: optional.message(3, MultiEliteBattleResult),
});
export interface HPMultiEliteBattleStateSync extends ReturnType<typeof HPMultiEliteBattleStateSync> {}

export const HPMultiEliteBattleReport = () => ({
  ReportId: required.int32(1),
});
export interface HPMultiEliteBattleReport extends ReturnType<typeof HPMultiEliteBattleReport> {}

/**
 * The `ReportId` of the request is not repeated, so the caller has to match the reply to its
 * request.
 */
export const HPMultiEliteBattleReportRet = () => ({
  ResultShow: required.message(1, MultiEliteBattleResult),
});
export interface HPMultiEliteBattleReportRet extends ReturnType<typeof HPMultiEliteBattleReportRet> {}

export const HPMultiEliteHireList = () => ({
  State: required.int32(1),
});
export interface HPMultiEliteHireList extends ReturnType<typeof HPMultiEliteHireList> {}

/**
 * Reuses `RoomMember`, so its required fields, `memberNo` among them, must be filled for these
 * entries too.
 */
export const HPMultiEliteHireListRet = () => ({
  HireMembers: repeated.message(1, RoomMember),
});
export interface HPMultiEliteHireListRet extends ReturnType<typeof HPMultiEliteHireListRet> {}

export const HPMultiEliteHire = () => ({
  PlayerId: required.int32(1),
});
export interface HPMultiEliteHire extends ReturnType<typeof HPMultiEliteHire> {}

/**
 * Has the same layout as the request `HPMultiEliteHire`, so the bytes alone do not tell request
 * from reply.
 */
export const HPMultiEliteHireRet = () => ({
  PlayerId: required.int32(1),
});
export interface HPMultiEliteHireRet extends ReturnType<typeof HPMultiEliteHireRet> {}
