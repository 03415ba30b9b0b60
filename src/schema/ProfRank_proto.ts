// Rankings.
import { optional, repeated, required } from "./message.ts";

export const RankItemInfo = () => ({
  CfgItemId: required.int32(1),
  /** The player's level; in the guild rankings the guild's level. */
  Level: required.int32(2),
  /** The player's name; in the guild rankings the guild's name. */
  Name: required.string(3),
  /** Place in the ranking, from 1. */
  Rank: required.int32(4),
  /**
   * The value by which the ranking orders (fight power, stage, floor, damage or points, as the ranking
   * measures); 0 means the entry has no score yet and is shown as not ranked.
   */
  FightValue: required.int32(5),
  Signature: optional.string(6),
  PlayerId: required.int32(7),
  Title: required.int32(8),
  AllianceName: optional.string(9),
  AllianceId: optional.int32(10),
  RoleItemId: optional.int32(11),
  vipLevel: required.int32(12),
  RoleId: optional.int32(13),
  RankBuyMYCard: required.int32(14),
  RankBuyYearCard: required.int32(15),
  /**
   * The ranking kind, the same ids as `ProfType`; matched against the `type` and `subType` columns of the
   * table `rankListBase`.
   */
  rankType: optional.int32(16),
  /**
   * Parts joined by "_"; in rankings that show a hero, the second part is the hero's id in the table `card`
   * and the third its level.
   */
  param: optional.string(17),
  /** The player's head; in the guild rankings the guild's flag. */
  head: optional.int32(18),
  /** The player's head frame. */
  picframe: optional.int32(19),
  /** How often the player has been worshipped. */
  beWorshipNum: optional.int32(20),
});
export interface RankItemInfo extends ReturnType<typeof RankItemInfo> {}

export const HPProfRankingList = () => ({
  /**
   * The ranking kind: an id of the client's ranking kinds (`RankType`), or another kind id that a feature
   * fixes (51 for the hero-spirit boss damage).
   */
  ProfType: required.int32(1),
  page: optional.int32(2),
});
export interface HPProfRankingList extends ReturnType<typeof HPProfRankingList> {}

export const HPProfRankingListRet = () => ({
  /** The player's own place (in the guild rankings, the guild's); 0 or less means not ranked. */
  SelfRank: optional.int32(1),
  /** The entries, best first. */
  RankInfo: repeated.message(2, RankItemInfo),
  Version: required.int32(3),
  totalPage: optional.int32(4),
  /** The player's own value in this ranking, in the unit of `FightValue`. */
  selfScore: optional.int32(5),
});
export interface HPProfRankingListRet extends ReturnType<typeof HPProfRankingListRet> {}

export const ProfFirstItem = () => ({
  ProfType: required.int32(1),
  Name: required.string(2),
  PlayerId: required.int32(3),
});
export interface ProfFirstItem extends ReturnType<typeof ProfFirstItem> {}

export const ProfFirstList = () => ({
  ProfItems: repeated.message(1, ProfFirstItem),
});
export interface ProfFirstList extends ReturnType<typeof ProfFirstList> {}

export const RankFirstData = () => ({
  /** The first-placed entry of each ranking kind, told apart by `rankType`. */
  RankItemInfo: repeated.message(1, RankItemInfo),
});
export interface RankFirstData extends ReturnType<typeof RankFirstData> {}
