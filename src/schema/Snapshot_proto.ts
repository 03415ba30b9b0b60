// What others see of a player.
import { optional, repeated, required } from "./message.ts";
import * as Card_proto from "./Card_proto.ts";

export const SnapshotPlayerInfo = () => ({
  PlayerId: required.int32(1),
  Gold: required.int64(2),
  Coin: required.int64(3),
  Recharge: required.int32(4),
  /** VIP level, shown in the friend search. */
  VipLevel: required.int32(5),
  /** Nickname. */
  name: required.string(6),
  /** Player level. */
  level: required.int32(7),
  /** Fight power. */
  combat: required.int64(8),
  guildID: required.int32(9),
  /** Guild name; empty: no guild, and the screen shows its no-guild text instead. */
  guildName: required.string(10),
  /** Portrait id. */
  head: required.int32(11),
  /** Head frame id. */
  picframe: required.int32(12),
});
export interface SnapshotPlayerInfo extends ReturnType<typeof SnapshotPlayerInfo> {}

export const PlayerSnapshotInfo = () => ({
  Version: required.int32(1),
  /** The player's id. */
  PlayerId: required.int32(2),
  PlayerInfo: required.message(3, SnapshotPlayerInfo),
  LastLogoutTime: optional.int32(4),
  /**
   * The player's heroes in the order shown; the first one stands for the player where a single model is
   * shown.
   */
  CardInfo: repeated.message(5, Card_proto.CardInfo),
});
export interface PlayerSnapshotInfo extends ReturnType<typeof PlayerSnapshotInfo> {}

export const HPSeeOtherPlayerInfo = () => ({
  /** The player looked up. */
  PlayerId: required.int32(1),
});
export interface HPSeeOtherPlayerInfo extends ReturnType<typeof HPSeeOtherPlayerInfo> {}

export const HPSeeOtherPlayerInfoByName = () => ({
  /** The name looked up, as typed or as known. */
  PlayerName: required.string(1),
});
export interface HPSeeOtherPlayerInfoByName extends ReturnType<typeof HPSeeOtherPlayerInfoByName> {}

export const HPSeeOtherPlayerInfoRet = () => ({
  /** The player found. */
  PlayerInfo: required.message(1, PlayerSnapshotInfo),
  /** The player found is already the asking player's friend. */
  IsFriend: required.bool(2),
  /** The asking player has blacklisted the player found. */
  IsShield: required.bool(3),
  IsSendAllow: required.bool(4),
});
export interface HPSeeOtherPlayerInfoRet extends ReturnType<typeof HPSeeOtherPlayerInfoRet> {}
