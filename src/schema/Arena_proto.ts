// The arena: the own record, the opponents, the ranking and the fights.
import { optional, repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";

export const HPArenaMercenaryList = () => ({
  RoleItemId: optional.int32(1),
  MercenaryId: optional.int32(2),
});
export interface HPArenaMercenaryList extends ReturnType<typeof HPArenaMercenaryList> {}

export const ArenaItemInfo = () => ({
  IdentityType: required.int32(1),
  /**
   * Non-zero for a defender that is a monster group (no player): the group's id, sent back as `MonsterId` of
   * the challenge; 0 for a player.
   */
  CfgItemId: required.int32(2),
  /** 0 or absent for a monster-group defender. */
  PlayerId: optional.int32(3),
  Level: required.int32(4),
  VipLevel: optional.int32(5),
  Name: required.string(6),
  Prof: required.int32(7),
  /** Arena place, from 1; lists are shown ordered by it. */
  Rank: required.int32(8),
  /** Fight power. */
  FightValue: required.int64(9),
  RankAwardsStr: required.string(10),
  /** In the player's own entry: free challenges left; at 0 a challenge needs an arena ticket. */
  SurplusChallengeTimes: optional.int32(11),
  NextBuyPrice: optional.int32(12),
  Signature: optional.string(13),
  TitleId: optional.int32(14),
  /** The guild's name. */
  AllianceName: optional.string(15),
  AllianceId: optional.int32(16),
  ArenaMercenaryList: repeated.message(17, HPArenaMercenaryList),
  /** Arena score. */
  score: optional.int32(18),
  /** The player's head. */
  head: optional.int32(19),
  picfram: optional.int32(20),
  /** How often the player has been worshipped. */
  beWorship: optional.int32(21),
});
export interface ArenaItemInfo extends ReturnType<typeof ArenaItemInfo> {}

export const HPArenaDefenderList = () => ({
  /** The asking player's own id. */
  PlayerId: required.int32(1),
});
export interface HPArenaDefenderList extends ReturnType<typeof HPArenaDefenderList> {}

export const HPArenaDefenderListSyncS = () => ({
  /** The opponents offered. */
  Defender: repeated.message(1, ArenaItemInfo),
});
export interface HPArenaDefenderListSyncS extends ReturnType<typeof HPArenaDefenderListSyncS> {}

export const HPReplaceDefenderList = () => ({
  /** The asking player's own id. */
  PlayerId: required.int32(1),
});
export interface HPReplaceDefenderList extends ReturnType<typeof HPReplaceDefenderList> {}

export const HPReplaceDefenderListRet = () => ({
  /** A new set of opponents. */
  Defender: repeated.message(1, ArenaItemInfo),
});
export interface HPReplaceDefenderListRet extends ReturnType<typeof HPReplaceDefenderListRet> {}

export const HPBuyChallengeTimes = () => ({});
export interface HPBuyChallengeTimes extends ReturnType<typeof HPBuyChallengeTimes> {}

export const HPBuyChallengeTimesRet = () => ({
  SurplusChallengeTimes: required.int32(1),
  NextBuyPrice: required.int32(2),
});
export interface HPBuyChallengeTimesRet extends ReturnType<typeof HPBuyChallengeTimesRet> {}

export const HPArenaRankingList = () => ({});
export interface HPArenaRankingList extends ReturnType<typeof HPArenaRankingList> {}

export const HPArenaRankingListRet = () => ({
  /** The player's own entry. */
  Self: required.message(1, ArenaItemInfo),
  /** The ranking's entries. */
  RankInfo: repeated.message(2, ArenaItemInfo),
});
export interface HPArenaRankingListRet extends ReturnType<typeof HPArenaRankingListRet> {}

export const HPChallengeDefender = () => ({
  /** The `Rank` of the defender challenged. */
  DefendeRank: required.int32(1),
  /** The defender's `CfgItemId`. */
  MonsterId: required.int32(2),
  /** The defender's `PlayerId`; left out when the defender has none. */
  DefPlayerId: optional.int32(3),
});
export interface HPChallengeDefender extends ReturnType<typeof HPChallengeDefender> {}

export const HPChallengeDefenderRet = () => ({
  ChallengeResult: required.int32(1),
  Self: optional.message(2, ArenaItemInfo),
  Defender: optional.message(3, ArenaItemInfo),
  /**
   * The fight report. Its `infos` is the JSON battle report; the report's `winTeamID` 1 means the player won,
   * and only then are the `ShowItems` of the report's `RewardInfo` shown as drops.
   */
  battleInfo: required.message(4, Battle_proto.BattleInfoNew),
  /** The player's arena score after the fight. */
  attackScore: required.int32(5),
  /** The defender's arena score after the fight. */
  defScore: required.int32(6),
  /** Points the player gained (0 for none). */
  addScore: required.int32(7),
  /** Points the defender lost (0 for none). */
  deScore: required.int32(8),
});
export interface HPChallengeDefenderRet extends ReturnType<typeof HPChallengeDefenderRet> {}

export const ChallengeRoleInfo = () => ({
  roleId: required.int32(1),
  type: required.int32(2),
  itemId: required.int32(3),
});
export interface ChallengeRoleInfo extends ReturnType<typeof ChallengeRoleInfo> {}

export const HPChallengeDefenderInfoRet = () => ({
  roleInfo: repeated.message(1, ChallengeRoleInfo),
});
export interface HPChallengeDefenderInfoRet extends ReturnType<typeof HPChallengeDefenderInfoRet> {}

export const HPArenaInfoRet = () => ({
  /** The player's own entry. */
  Self: required.message(1, ArenaItemInfo),
  /** The challenge-count rewards already claimed: ids of the rows 40001 to 40007 of the table `awardBase`. */
  numAwardIds: repeated.int32(2),
  /**
   * Challenges made so far; the reward of an `awardBase` row is reached when `times` is at least the row's
   * `params`.
   */
  times: required.int32(3),
});
export interface HPArenaInfoRet extends ReturnType<typeof HPArenaInfoRet> {}

export const HPGetArenaNumAward = () => ({
  /** The `awardBase` row of the challenge-count reward claimed (40001 to 40007). */
  awardId: required.int32(1),
});
export interface HPGetArenaNumAward extends ReturnType<typeof HPGetArenaNumAward> {}

export const HPGetArenaCardData = () => ({
  /** The defender whose lineup is asked for. */
  playerId: required.int32(1),
});
export interface HPGetArenaCardData extends ReturnType<typeof HPGetArenaCardData> {}

export const HPGetArenaCardDataRet = () => ({
  /** One entry per lineup slot, in slot order; an entry whose `cardId` is 0 is an empty slot. */
  cardInfo: repeated.message(1, HPGetArenaCardDataRet_ArenaCardInfo),
});
export interface HPGetArenaCardDataRet extends ReturnType<typeof HPGetArenaCardDataRet> {}

export const HPGetArenaCardDataRet_ArenaCardInfo = () => ({
  /** The hero's id in the table `card`. */
  cardId: required.int32(1),
  /** The hero's star. */
  cardStar: optional.int32(2),
  /** The hero's level. */
  cardLv: optional.int32(3),
  /** The hero's camp. */
  cardCamp: optional.int32(4),
  /** The hero's fight power; a lineup's power is the sum over its entries. */
  combat: optional.int64(5),
});
export interface HPGetArenaCardDataRet_ArenaCardInfo extends ReturnType<
  typeof HPGetArenaCardDataRet_ArenaCardInfo
> {}
