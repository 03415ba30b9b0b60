// The older alliance. The client uses none of it: guilds are in `Guild_proto`.
import { optional, repeated, required } from "./message.ts";

/**
 * Encoded messages carry field numbers, not names, so the spelling of a name such as `Postion`
 * matters to TypeScript callers alone, while a changed number breaks the exchange with the other
 * side. `Id`, `AllianceId` and `PlayerId` are three separate required values, and none stands in
 * for another.
 */
export const AllianceInfo = () => ({
  Id: required.int32(1),
  AllianceId: required.int32(2),
  PlayerId: required.int32(3),
  Contribution: required.int32(4),
  Postion: required.int32(5),
  AutoFight: optional.int32(6),
  TotalVitality: optional.int32(7),
});
export interface AllianceInfo extends ReturnType<typeof AllianceInfo> {}

export const HPAllianceCreateC = () => ({
  Name: required.string(1),
  id: optional.int32(2),
});
export interface HPAllianceCreateC extends ReturnType<typeof HPAllianceCreateC> {}

/**
 * Numbers 16 to 19 take a two-byte tag, as the number is shifted left by three bits and 16 becomes
 * 128, past the 127 that fits in one byte. `BossTime` is 64-bit, while `BossHp` is an int32 and
 * ends at 2147483647. The optional boss fields can be absent even though `BossState` and `BossId`
 * are required.
 */
export const HPAllianceInfoS = () => ({
  Id: required.int32(1),
  Level: required.int32(2),
  CurrentExp: required.int32(3),
  NextExp: required.int32(4),
  CurrentPop: required.int32(5),
  MaxPop: required.int32(6),
  BossFunRemSize: required.int32(7),
  BossState: required.int32(8),
  BossId: required.int32(9),
  BossTime: optional.int64(10),
  BossPropAdd: optional.int32(11),
  BossHp: optional.int32(12),
  Annoucement: required.string(13),
  BattleLimit: required.int32(14),
  BossGold: required.int32(15),
  RemGold: required.int32(16),
  Name: required.string(17),
  CurBossVitality: required.int32(18),
  OpenBossVitality: required.int32(19),
});
export interface HPAllianceInfoS extends ReturnType<typeof HPAllianceInfoS> {}

/**
 * `OperType` is a plain int32 with no enum behind it, so the type system does not restrict its
 * values. `TargetId` is required and has to be filled in for every operation type.
 */
export const HPAllianceOperC = () => ({
  OperType: required.int32(1),
  TargetId: required.int32(2),
});
export interface HPAllianceOperC extends ReturnType<typeof HPAllianceOperC> {}

/**
 * Several names recur from AllianceInfo under other numbers: `Id` is 6 here and 1 there,
 * `AutoFight` 9 and 6, `TotalVitality` 12 and 7. Bytes written with one schema therefore cannot be
 * read with the other.
 */
export const AllianceMember = () => ({
  Level: required.int32(1),
  Name: required.string(2),
  BattlePoint: required.int32(3),
  Contribution: required.int32(4),
  Postion: required.int32(5),
  Id: required.int32(6),
  HasReported: required.bool(7),
  Profession: required.int32(8),
  AutoFight: optional.int32(9),
  RoleItemId: optional.int32(10),
  LeftLogoutTime: optional.int32(11),
  TotalVitality: optional.int32(12),
});
export interface AllianceMember extends ReturnType<typeof AllianceMember> {}

/**
 * A message without fields encodes to zero bytes, so its kind must be known from outside the
 * payload. Its type is empty too, which means the compiler does not tell it apart from the other
 * empty requests.
 */
export const HPAllianceMemberC = () => ({});
export interface HPAllianceMemberC extends ReturnType<typeof HPAllianceMemberC> {}

/**
 * A repeated field with no entries adds nothing to the encoding, so an empty member list and an
 * omitted one look the same to the reader.
 */
export const HPAllianceMemberS = () => ({
  MemberList: repeated.message(1, AllianceMember),
});
export interface HPAllianceMemberS extends ReturnType<typeof HPAllianceMemberS> {}

/**
 * HPAllianceRankingS and HPAllianceJoinListS both carry this entry, so a change to it affects the
 * ranking and the paged join list together.
 */
export const AllianceRanking = () => ({
  Sort: required.int32(1),
  Id: required.int32(2),
  Level: required.int32(3),
  Name: required.string(4),
  HandName: required.string(5),
  CurrnetPop: required.int32(6),
  MaxPoj: required.int32(7),
});
export interface AllianceRanking extends ReturnType<typeof AllianceRanking> {}

export const HPAllianceRankingC = () => ({});
export interface HPAllianceRankingC extends ReturnType<typeof HPAllianceRankingC> {}

export const HPAllianceRankingS = () => ({
  Rankings: repeated.message(1, AllianceRanking),
  ShowTag: required.bool(2),
});
export interface HPAllianceRankingS extends ReturnType<typeof HPAllianceRankingS> {}

/**
 * The layout differs from AllianceRanking even where names match: `Name` is number 3 here and 4
 * there, `Id` 6 and 2. `HarmPercent` is an int32 and cannot hold a fraction.
 */
export const AllianceHarm = () => ({
  Sort: required.int32(1),
  Level: required.int32(2),
  Name: required.string(3),
  HarmValue: required.int32(4),
  HarmPercent: required.int32(5),
  Id: required.int32(6),
  CityNum: required.int32(7),
});
export interface AllianceHarm extends ReturnType<typeof AllianceHarm> {}

export const HPAllianceHarmSortC = () => ({});
export interface HPAllianceHarmSortC extends ReturnType<typeof HPAllianceHarmSortC> {}

export const HPAllianceHarmSortS = () => ({
  Harms: repeated.message(1, AllianceHarm),
  ShowTag: required.bool(2),
});
export interface HPAllianceHarmSortS extends ReturnType<typeof HPAllianceHarmSortS> {}

export const HPAllianceJoinSetC = () => ({
  BattlePoint: required.int32(1),
});
export interface HPAllianceJoinSetC extends ReturnType<typeof HPAllianceJoinSetC> {}

export const HPAllianceNoticeC = () => ({
  Notice: required.string(1),
});
export interface HPAllianceNoticeC extends ReturnType<typeof HPAllianceNoticeC> {}

export const HPAllianceBossFunOpenC = () => ({
  OperType: required.int32(1),
});
export interface HPAllianceBossFunOpenC extends ReturnType<typeof HPAllianceBossFunOpenC> {}

export const HPAllianceReportC = () => ({});
export interface HPAllianceReportC extends ReturnType<typeof HPAllianceReportC> {}

export const AllianceShopItem = () => ({
  Type: required.int32(1),
  Id: required.int32(2),
  RemTime: required.int32(3),
  Contribution: required.int32(4),
});
export interface AllianceShopItem extends ReturnType<typeof AllianceShopItem> {}

export const HPAllianceShopC = () => ({});
export interface HPAllianceShopC extends ReturnType<typeof HPAllianceShopC> {}

export const HPAlilianceShopRefresh = () => ({});
export interface HPAlilianceShopRefresh extends ReturnType<typeof HPAlilianceShopRefresh> {}

export const HPAllianceShopS = () => ({
  Items: repeated.message(1, AllianceShopItem),
  LuckyScore: required.int32(2),
  RefreshCost: required.int32(3),
});
export interface HPAllianceShopS extends ReturnType<typeof HPAllianceShopS> {}

/**
 * `Type` and `Id` keep the numbers they have in AllianceShopItem. There is no quantity field, so a
 * request cannot state an amount.
 */
export const HPAllianceShopBuyC = () => ({
  Type: required.int32(1),
  Id: required.int32(2),
});
export interface HPAllianceShopBuyC extends ReturnType<typeof HPAllianceShopBuyC> {}

export const HPAllianceJoinListC = () => ({
  ReqPage: required.int32(1),
});
export interface HPAllianceJoinListC extends ReturnType<typeof HPAllianceJoinListC> {}

/**
 * The first two fields match HPAllianceRankingS, but the two page fields are also required, so a
 * plain ranking payload is not a complete join list.
 */
export const HPAllianceJoinListS = () => ({
  Rankings: repeated.message(1, AllianceRanking),
  ShowTag: required.bool(2),
  MaxPage: required.int32(3),
  CurPage: required.int32(4),
});
export interface HPAllianceJoinListS extends ReturnType<typeof HPAllianceJoinListS> {}

export const HPAllianceEnterC = () => ({});
export interface HPAllianceEnterC extends ReturnType<typeof HPAllianceEnterC> {}

/**
 * Only `HasAlliance` must be sent: a bare false encodes as the two bytes 08 00, the tag of field 1
 * and the value 0. Check that `MyInfo` is present before using it, since the schema does not tie
 * it to `HasAlliance`.
 */
export const HPAllianceEnterS = () => ({
  HasAlliance: required.bool(1),
  MyInfo: optional.message(2, AllianceMember),
  IsInBattle: optional.bool(3),
});
export interface HPAllianceEnterS extends ReturnType<typeof HPAllianceEnterS> {}

export const HPAllianceBossHarmS = () => ({
  Value: required.int32(1),
});
export interface HPAllianceBossHarmS extends ReturnType<typeof HPAllianceBossHarmS> {}

export const HPAllianceFindC = () => ({
  Id: required.int32(1),
});
export interface HPAllianceFindC extends ReturnType<typeof HPAllianceFindC> {}

/**
 * These are the two vitality values of HPAllianceInfoS, numbered 1 and 2 here instead of 18 and
 * 19. Both are required, so an update carries the pair and not just the one that changed.
 */
export const HPBossVitalitySyncS = () => ({
  CurBossVitality: required.int32(1),
  OpenBossVitality: required.int32(2),
});
export interface HPBossVitalitySyncS extends ReturnType<typeof HPBossVitalitySyncS> {}

export const HPSigeCityC = () => ({
  cityId: required.int32(1),
});
export interface HPSigeCityC extends ReturnType<typeof HPSigeCityC> {}

export const HPSigeCityS = () => ({
  cityId: required.int32(1),
});
export interface HPSigeCityS extends ReturnType<typeof HPSigeCityS> {}

/**
 * Despite the name this is one entry; the list arises in CityInfoList, which repeats it. Both
 * fields are optional, so an entry may lack either id.
 */
export const MercenaryList = () => ({
  RoleItemId: optional.int32(1),
  MercenaryId: optional.int32(2),
});
export interface MercenaryList extends ReturnType<typeof MercenaryList> {}

/**
 * One record describes one city. The defender and alliance fields are required, so they have no
 * absent state and need a value for every city, while `npcItemId` and `roleItemId` may be left
 * out.
 */
export const CityInfoList = () => ({
  cityId: required.int32(1),
  DefPlayerId: required.int32(2),
  DefName: required.string(3),
  fightValue: required.int32(4),
  vipLevel: required.int32(5),
  AllianceId: required.int32(6),
  allianceName: required.string(7),
  mercenaryInfo: repeated.message(8, MercenaryList),
  npcItemId: optional.int32(9),
  roleItemId: optional.int32(10),
});
export interface CityInfoList extends ReturnType<typeof CityInfoList> {}

export const HPCityInfoSyncS = () => ({
  cityInfoList: repeated.message(1, CityInfoList),
  isCanSiege: optional.bool(2),
  NextSiegeTime: optional.int64(3),
});
export interface HPCityInfoSyncS extends ReturnType<typeof HPCityInfoSyncS> {}

/**
 * Both fields are optional, so a request may carry a city, an alliance, both or neither.
 */
export const HPSigeCityListC = () => ({
  cityId: optional.int32(1),
  allianceId: optional.int32(2),
});
export interface HPSigeCityListC extends ReturnType<typeof HPSigeCityListC> {}

/**
 * Ids and names of both sides are stored in the record, so it can be shown without looking up
 * either player or alliance. `time` is text, unlike the int64 `NextSiegeTime`, and should not be
 * compared as a number.
 */
export const SigeCityList = () => ({
  cityId: required.int32(1),
  playerId: required.int32(2),
  name: required.string(3),
  allianceId: required.int32(4),
  allianceName: required.string(5),
  defenderId: required.int32(6),
  defName: required.string(7),
  defAllianceId: required.int32(8),
  defAllianceName: required.string(9),
  result: required.int32(10),
  type: required.int32(11),
  time: required.string(12),
});
export interface SigeCityList extends ReturnType<typeof SigeCityList> {}

export const HPSigeCityListS = () => ({
  sigeCityList: repeated.message(1, SigeCityList),
  allianceId: optional.int32(2),
});
export interface HPSigeCityListS extends ReturnType<typeof HPSigeCityListS> {}

export const SigeRewardItem = () => ({
  ItemId: required.int32(1),
  ItemType: required.int32(2),
  ItemCount: required.int32(3),
  ItemStatus: optional.int32(4),
  cityId: optional.int32(5),
});
export interface SigeRewardItem extends ReturnType<typeof SigeRewardItem> {}

/**
 * `cityId` is optional here and in HPDiscardCityC, but required in HPSigeCityC, so a reader of
 * this request has to handle its absence.
 */
export const HPSigeRewardC = () => ({
  cityId: optional.int32(1),
});
export interface HPSigeRewardC extends ReturnType<typeof HPSigeRewardC> {}

/**
 * `version` is required and has no default, unlike the optional `Version` of the battle requests,
 * which falls back to 1. The sender must set it even when `ShowItems` is empty.
 */
export const HPSigeRewardListSyncS = () => ({
  version: required.int32(1),
  ShowItems: repeated.message(2, SigeRewardItem),
});
export interface HPSigeRewardListSyncS extends ReturnType<typeof HPSigeRewardListSyncS> {}

export const HPDiscardCityC = () => ({
  cityId: optional.int32(1),
});
export interface HPDiscardCityC extends ReturnType<typeof HPDiscardCityC> {}
