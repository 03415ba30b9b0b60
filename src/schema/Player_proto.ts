// The player: the whole record, its changes, role creation, settings, red dots and the rights that were
// bought.
import { optional, repeated, required } from "./message.ts";
import * as Card_proto from "./Card_proto.ts";
import * as Snapshot_proto from "./Snapshot_proto.ts";

export const NumData = () => ({
  /** Which counter: a `NumDataType` of the declarations, not of `Const_proto`. */
  type: required.int32(1),
  /** The uses made; of a kind that ends in `_BUY`, the extra uses bought. */
  num: required.int32(2),
});
export interface NumData extends ReturnType<typeof NumData> {}

export const PlayerInfo = () => ({
  /** The player's id. */
  PlayerId: required.int32(1),
  /**
   * Diamonds, read as unsigned. With `diamond2` they make the diamonds that the client counts (`MoneyType`
   * `DIADOM`).
   */
  Gold: required.int64(2),
  /** Gold coins, read as unsigned (`MoneyType` `GOLD`). */
  Coin: required.int64(3),
  /** Amount recharged; the client shows a tenth of it, rounded down, as the money recharged. */
  Recharge: required.int32(4),
  /** VIP level. */
  VipLevel: required.int32(5),
  /** Medal refining experience. */
  SmeltValue: required.int32(6),
  Signature: optional.string(7),
  HonorValue: optional.int32(8),
  ReputationValue: optional.int32(9),
  buyMYCard: optional.int32(10),
  buyYearCard: optional.int32(11),
  authorization: optional.bool(12),
  /** The player's counters; a type without an entry counts 0. */
  NumData: repeated.message(13, NumData),
  /** Nickname. An empty name is shown as the account text of `HPLogin.Puid`. */
  name: required.string(14),
  /** Player level. */
  level: required.int32(15),
  /** Fight power. */
  combat: required.int64(16),
  /** Player experience (`MoneyType` `EXP`). */
  exp: required.int32(17),
  sex: required.int32(18),
  /** Expansions of the hero bag bought so far. */
  buyCardGridNum: required.int32(19),
  /** Bounty points (`MoneyType` `XUANSHANGJIFEN`). */
  voyage: required.int64(20),
  /** Friendship points (`MoneyType` `friendvalue`). */
  friendValue: required.int64(21),
  xmValue: required.int64(22),
  /** Hero experience pool (`MoneyType` `CARD_EXP`). */
  cardExp: required.int32(23),
  /**
   * Ids of the VIP gifts already bought, one gift per VIP level counted from 1; a red dot is lit while
   * `VipLevel` exceeds their number.
   */
  getVipAwardIds: repeated.int32(24),
  draw_integral: required.int32(25),
  spirit: optional.int32(26),
  /** Star coins (`MoneyType` `StarCoin`). */
  expedition_badge: optional.int32(27),
  prophet_crystal: optional.int32(28),
  /** Black-market points (`MoneyType` `BLACK_MARKET_HB`). */
  treasure_integral: optional.int32(29),
  /** First-reach rewards already claimed, by award id. */
  getFirstAwardIds: repeated.int32(30),
  ladder_integral: optional.int32(31),
  /** Second diamond balance, read as unsigned; added to `Gold`. */
  diamond2: required.int64(32),
  /** VIP experience. */
  vipExp: required.int32(33),
  /** The player's server; the client takes it as its current server id. */
  serverID: required.int32(34),
  /** Role creation time, seconds. */
  genTime: required.int32(35),
  /** Time of this login, seconds; the online time of this login is the server time minus it. */
  loginTime: required.int32(36),
  /** Time of the last logout, seconds. */
  logoutTime: required.int32(37),
  /** Days on which the player logged in; the client adds 1 at each new day. */
  loginDays: required.int32(38),
  /** Online seconds counted before this login; the online rewards add the online time of this login to it. */
  onlineSeconds: required.int32(39),
  /** The player's guild, 0 for none. */
  guildID: required.int32(40),
  guildName: required.string(41),
  /** Portrait id. */
  head: required.int32(42),
  /** Capacity of the hero bag. */
  cardMaxCount: required.int32(43),
  /** Current chapter stage, key of the `mainFb` table; the chapter sync replaces it. */
  barrierID: required.int32(44),
  /** As `barrierID`. */
  getResBarrierID: required.int32(45),
  hookTime: required.int32(46),
  /** Trial tower progress. */
  towerID: required.int32(47),
  /** Time of the last free draw of the first recruitment page (`summon1` table), seconds. */
  randCardTime0: required.int32(48),
  /** The same for the third recruitment page (`summon3` table), seconds. */
  randCardTime1: required.int32(49),
  /**
   * JSON text of an object with one block for each feature (`armySoul`, `dailyShop`, `maze` …).
   * `clientSetting` holds the settings by key.
   */
  json: required.string(50),
  /** JSON text of an object of single values (`chatColour`, `weekActive` …). */
  jsonExt: required.string(51),
  /** Head frame id; 0 or less shows the default frame. */
  picframeID: required.int32(52),
  /** End of the head frame, seconds; 0 never ends; once past, the default frame is shown. */
  picframeTime: required.int32(53),
  /** Battle-pass points (`MoneyType` `zhangling`). */
  warBreak_value: required.int32(54),
  /** Throne rank; 1 to 10 give the attribute bonuses of that `ThroneRank` row, 0 none. */
  sealkingId: required.int32(55),
  /** When not 0, the server id reported to the operator instead of `serverID`. */
  serverId2: optional.int32(56),
});
export interface PlayerInfo extends ReturnType<typeof PlayerInfo> {}

export const HPPlayerInfoSync = () => ({
  /** The whole player record. */
  PlayerInfos: required.message(1, PlayerInfo),
});
export interface HPPlayerInfoSync extends ReturnType<typeof HPPlayerInfoSync> {}

export const HPPlayerStateSync = () => ({
  BuyCoinTimes: optional.int32(1),
  CurrentEquipBagSize: optional.int32(2),
  LeftEquipBagExtendTimes: optional.int32(3),
  AutoSellEquip: optional.int32(4),
  ChatClose: optional.int32(5),
  FastFightTimes: optional.int32(6),
  FastFightBuyTimes: optional.int32(7),
  BossFightTimes: optional.int32(8),
  BossFightBuyTimes: optional.int32(9),
  NextBattleTime: optional.int32(10),
  CurBattleMap: optional.int32(11),
  PassMapId: optional.int32(12),
  GiftStatus: optional.int32(13),
  BossWipe: optional.int32(14),
  EquipSmeltRefesh: optional.int32(15),
  GongceCompleteDays: optional.int32(16),
  MusicOn: optional.int32(17),
  SoundOn: optional.int32(18),
  ShowArea: optional.int32(19),
  PassEliteMapId: optional.int32(20),
  StarStoneTimes: optional.int32(21),
  EliteFightTimes: optional.int32(22),
  EliteFightBuyTimes: optional.int32(23),
  OnlyText: optional.int32(24),
  IsCSOPen: optional.bool(25),
  QuestStep: optional.int32(26),
  todayOnlinePeriod: optional.int64(27),
  ProfitRatio: optional.int32(28),
  lineUpInfo: repeated.message(29, LineUpInfo),
  surplusChallengeTimes: required.int32(30),
  /** Free refreshes of the tavern dispatch list left; above 0 the tavern screen offers the free refresh. */
  voyageTimes: required.int32(31),
});
export interface HPPlayerStateSync extends ReturnType<typeof HPPlayerStateSync> {}

export const HPPlayerKickout = () => ({
  /** 3 the account is frozen, 4 kicked off by the server, any other value: logged in on another device. */
  Reason: required.int32(1),
});
export interface HPPlayerKickout extends ReturnType<typeof HPPlayerKickout> {}

export const HPRoleCreate = () => ({
  /** The client sends 1. */
  RoleItemId: required.int32(1),
  /**
   * The name chosen on the role-creation screen; when the tutorial creates the role, the account text of
   * `HPLogin.Puid`.
   */
  RoleName: required.string(2),
});
export interface HPRoleCreate extends ReturnType<typeof HPRoleCreate> {}

export const HPRoleCreateRet = () => ({
  Status: required.int32(1),
});
export interface HPRoleCreateRet extends ReturnType<typeof HPRoleCreateRet> {}

export const HPAssembleFinish = () => ({
  PlayerId: required.int32(1),
});
export interface HPAssembleFinish extends ReturnType<typeof HPAssembleFinish> {}

export const Params = () => ({
  Key: required.string(1),
  Value: required.string(2),
});
export interface Params extends ReturnType<typeof Params> {}

export const HPClientSetting = () => ({
  Params: repeated.message(1, Params),
});
export interface HPClientSetting extends ReturnType<typeof HPClientSetting> {}

export const HPSetPlayerLineUp = () => ({
  LineUp: required.message(1, LineUpInfo),
});
export interface HPSetPlayerLineUp extends ReturnType<typeof HPSetPlayerLineUp> {}

export const PlayerLineUpList = () => ({
  LineUp: repeated.message(1, LineUpInfo),
});
export interface PlayerLineUpList extends ReturnType<typeof PlayerLineUpList> {}

export const LineUpInfo = () => ({
  Index: required.int32(1),
  Type: required.int32(2),
  Name: optional.string(3),
  Roles: repeated.message(4, LineUpInfo_LineUpRole),
});
export interface LineUpInfo extends ReturnType<typeof LineUpInfo> {}

export const LineUpInfo_LineUpRole = () => ({
  RoleId: required.int32(1),
  Pos: required.int32(2),
});
export interface LineUpInfo_LineUpRole extends ReturnType<typeof LineUpInfo_LineUpRole> {}

export const AttrUpdateInfo = () => ({
  /** An `UPDATETYPE` value: which attribute changed. */
  attrType: required.int32(1),
  /**
   * The new value as text: a decimal number, for money of up to 64 bits; JSON for the blocks of
   * `PlayerInfo.json` and for lists; for pairs, one number with the id in the upper 16 bits.
   */
  value: required.string(2),
});
export interface AttrUpdateInfo extends ReturnType<typeof AttrUpdateInfo> {}

export const PushPlayerAttrUpdate = () => ({
  /** Applied in list order. */
  attrUpdateInfo: repeated.message(1, AttrUpdateInfo),
});
export interface PushPlayerAttrUpdate extends ReturnType<typeof PushPlayerAttrUpdate> {}

export const PushServerInfo = () => ({
  serverName: required.string(1),
  /** The server's opening date, as date text in UTC+8; the server's open days count from it. */
  beginDate: required.string(2),
  /** Date text of the same form; activities whose window counts from this date use it. */
  joinDate: required.string(3),
  /**
   * Server time when the push was sent, seconds; the client's server time runs from it until the first
   * heartbeat stamp.
   */
  serverTime: required.int32(4),
  /** World level. */
  worldLevel: required.int32(5),
});
export interface PushServerInfo extends ReturnType<typeof PushServerInfo> {}

export const SetSetting = () => ({
  /** Setting key as text. */
  key: required.string(1),
  /** Setting value as text. */
  value: required.string(2),
});
export interface SetSetting extends ReturnType<typeof SetSetting> {}

export const SetSettingRet = () => ({
  key: required.string(1),
  value: required.string(2),
});
export interface SetSettingRet extends ReturnType<typeof SetSettingRet> {}

export const HPSysSetting = () => ({
  AutoSellEquip: optional.int32(1),
  ChatClose: optional.int32(2),
  WipeBoss: optional.int32(3),
  MusicOn: optional.int32(4),
  SoundOn: optional.int32(5),
  ShowArea: optional.int32(6),
  OnlyText: optional.int32(7),
});
export interface HPSysSetting extends ReturnType<typeof HPSysSetting> {}

export const HPCreateTime = () => ({
  CreateTime: required.int32(1),
});
export interface HPCreateTime extends ReturnType<typeof HPCreateTime> {}

export const HPChangeSignature = () => ({
  Signature: required.string(1),
});
export interface HPChangeSignature extends ReturnType<typeof HPChangeSignature> {}

export const HPChangeSignatureRet = () => ({
  Version: required.int32(1),
});
export interface HPChangeSignatureRet extends ReturnType<typeof HPChangeSignatureRet> {}

export const HPUserKickOut = () => ({
  PlayerId: required.int32(1),
});
export interface HPUserKickOut extends ReturnType<typeof HPUserKickOut> {}

export const HPDataNotify = () => ({
  /** 1 a recharge succeeded, 2 a VIP gift was bought. */
  Type: required.int32(1),
  Value: required.int32(2),
});
export interface HPDataNotify extends ReturnType<typeof HPDataNotify> {}

export const HPEquipSyncFinish = () => ({
  PlayerId: required.int32(1),
});
export interface HPEquipSyncFinish extends ReturnType<typeof HPEquipSyncFinish> {}

export const HPRoleIncStarExp = () => ({
  RoleId: required.int32(1),
  ItemId: repeated.int32(2),
});
export interface HPRoleIncStarExp extends ReturnType<typeof HPRoleIncStarExp> {}

export const HPRoleRingIncExp = () => ({
  RoleId: required.int32(1),
  RingItemId: required.int32(2),
  ItemId: repeated.int32(3),
});
export interface HPRoleRingIncExp extends ReturnType<typeof HPRoleRingIncExp> {}

export const HPPlayerAreaSync = () => ({
  Area: optional.string(1),
});
export interface HPPlayerAreaSync extends ReturnType<typeof HPPlayerAreaSync> {}

export const HPChangeRoleName = () => ({
  Name: required.string(1),
});
export interface HPChangeRoleName extends ReturnType<typeof HPChangeRoleName> {}

export const HPChangeRoleNameRet = () => ({
  Name: required.string(1),
});
export interface HPChangeRoleNameRet extends ReturnType<typeof HPChangeRoleNameRet> {}

export const HPPlayerAuthorization = () => ({
  cardNo: required.string(1),
  realName: required.string(2),
});
export interface HPPlayerAuthorization extends ReturnType<typeof HPPlayerAuthorization> {}

export const HPPlayerAuthorizationRet = () => ({
  authorization: required.bool(1),
});
export interface HPPlayerAuthorizationRet extends ReturnType<typeof HPPlayerAuthorizationRet> {}

export const BuyVipAward = () => ({
  /** The VIP gift to buy, one per VIP level counted from 1. */
  vipId: required.int32(1),
});
export interface BuyVipAward extends ReturnType<typeof BuyVipAward> {}

export const AllRedInfo = () => ({
  redType: repeated.int32(1),
});
export interface AllRedInfo extends ReturnType<typeof AllRedInfo> {}

export const PushRedInfo = () => ({
  redType: required.int32(1),
});
export interface PushRedInfo extends ReturnType<typeof PushRedInfo> {}

export const CardAwardInfo = () => ({
  /** Hero collection entries the player has obtained (`cardCollection` table keys). */
  cardIds: repeated.int32(1),
  /** The entries among them whose reward has been claimed. */
  getAwardIds: repeated.int32(2),
  value: required.int32(3),
});
export interface CardAwardInfo extends ReturnType<typeof CardAwardInfo> {}

export const GetRedData = () => ({
  redType: required.int32(1),
});
export interface GetRedData extends ReturnType<typeof GetRedData> {}

export const GetRedDataRet = () => ({
  isShow: required.int32(1),
  param: repeated.string(2),
});
export interface GetRedDataRet extends ReturnType<typeof GetRedDataRet> {}

export const GetFirstRankFirstData = () => ({
  /** The ranking's type. */
  rankType: required.int32(1),
});
export interface GetFirstRankFirstData extends ReturnType<typeof GetFirstRankFirstData> {}

export const GetFirstRankFirstDataRet = () => ({
  /** One entry per first-reach reward of the ranking. */
  playerData: repeated.message(1, GetFirstRankFirstDataRet_PlayerData),
  value: required.int32(2),
});
export interface GetFirstRankFirstDataRet extends ReturnType<typeof GetFirstRankFirstDataRet> {}

export const GetFirstRankFirstDataRet_PlayerData = () => ({
  /** Key of the `awardBase` table: the reward's ranking type, threshold and drop string. */
  awardId: required.int32(1),
  /** The first player who reached the threshold; 0 nobody yet. */
  PlayerId: required.int32(2),
  /** That player's record: name, level and portrait are shown. */
  PlayerInfo: optional.message(3, Snapshot_proto.SnapshotPlayerInfo),
  LastLogoutTime: optional.int32(4),
  CardInfo: repeated.message(5, Card_proto.CardInfo),
  fightValue: optional.int32(6),
});
export interface GetFirstRankFirstDataRet_PlayerData extends ReturnType<
  typeof GetFirstRankFirstDataRet_PlayerData
> {}

export const GetFirstRankFirstAward = () => ({
  /** As in `GetFirstRankFirstData`. */
  rankType: required.int32(1),
  /** The reward claimed. */
  awardId: required.int32(2),
});
export interface GetFirstRankFirstAward extends ReturnType<typeof GetFirstRankFirstAward> {}

export const GetFirstRankFirstAwardRet = () => ({
  /** The award id now claimed; the client adds it to `PlayerInfo.getFirstAwardIds`. */
  value: required.int32(1),
});
export interface GetFirstRankFirstAwardRet extends ReturnType<typeof GetFirstRankFirstAwardRet> {}

export const Rename = () => ({
  /** The new nickname. */
  newName: required.string(1),
});
export interface Rename extends ReturnType<typeof Rename> {}

export const ChangeHead = () => ({
  /** Id of the chosen portrait row. */
  newHead: required.int32(1),
});
export interface ChangeHead extends ReturnType<typeof ChangeHead> {}

export const ChangeHeadFrame = () => ({
  /** Id of the chosen head frame. */
  newHeadFrame: required.int32(1),
});
export interface ChangeHeadFrame extends ReturnType<typeof ChangeHeadFrame> {}

export const FunctionGetReward = () => ({
  /** The module whose opening notice's reward is claimed (`ModuleId`). */
  m_nOpenId: required.int32(1),
});
export interface FunctionGetReward extends ReturnType<typeof FunctionGetReward> {}

export const FunctionTaskOpt = () => ({
  nOpt: required.int32(1),
  vecTaskID: repeated.int32(2),
});
export interface FunctionTaskOpt extends ReturnType<typeof FunctionTaskOpt> {}

export const redDataInfo = () => ({
  /**
   * Arena challenges left; until the arena's own data arrives, the arena's ticket check tests whether it is
   * above 0.
   */
  arenaCount: required.int32(1),
  onlineAward: required.int32(2),
  /** Ranking types with a first-reach reward waiting to be claimed; their reward buttons are marked. */
  rankFristAwardId: repeated.int32(3),
  /** `redNewType` values of the red dots lit. */
  redIds: repeated.int32(4),
});
export interface redDataInfo extends ReturnType<typeof redDataInfo> {}

export const PushRedInfoNew = () => ({
  /** A `redNewType` value. */
  redType: required.int32(1),
  /** 1 lights the dot, any other value clears it. */
  redState: required.int32(2),
});
export interface PushRedInfoNew extends ReturnType<typeof PushRedInfoNew> {}

export const PushFreeVipInfo = () => ({
  /** Free-VIP level; key of the `freeVip` table. */
  level: required.int32(1),
  /** Free-VIP experience. */
  exp: required.int32(2),
  /** Attribute bonuses of the free VIP. */
  attrDatas: repeated.message(3, PushFreeVipInfo_AttrData),
});
export interface PushFreeVipInfo extends ReturnType<typeof PushFreeVipInfo> {}

export const PushFreeVipInfo_AttrData = () => ({
  /** Attribute id. */
  id: required.int32(1),
  /** 1 a flat value, 2 a rate in thousandths. */
  type: required.int32(2),
  /** The amount. */
  num: required.int32(3),
});
export interface PushFreeVipInfo_AttrData extends ReturnType<typeof PushFreeVipInfo_AttrData> {}

export const FreeVipUp = () => ({
  /** 0 the raise by one step, 1 the one-key raise of the free-VIP screen. */
  type: required.int32(1),
});
export interface FreeVipUp extends ReturnType<typeof FreeVipUp> {}

export const FreeVipUpRet = () => ({
  type: required.int32(1),
});
export interface FreeVipUpRet extends ReturnType<typeof FreeVipUpRet> {}

export const ChangeChatBox = () => ({
  /** Chat bubble id (`chatbox` table key). */
  chatBox: required.int32(1),
});
export interface ChangeChatBox extends ReturnType<typeof ChangeChatBox> {}

export const HPAppearanceOp = () => ({
  /** The player model. */
  id: required.int32(1),
  /** 1 wear an unlocked model, 2 unlock a model, paying its cost. */
  type: required.int32(2),
});
export interface HPAppearanceOp extends ReturnType<typeof HPAppearanceOp> {}

export const HPPushConditionGift = () => ({
  conditionData: repeated.message(1, HPPushConditionGift_ConditionData),
  /** 0 the full list of open gifts, 1 gifts just triggered. */
  value: required.int32(2),
});
export interface HPPushConditionGift extends ReturnType<typeof HPPushConditionGift> {}

export const HPPushConditionGift_ConditionData = () => ({
  /** The gift. */
  conditionGiftId: required.int32(1),
  /** End of the offer, seconds. */
  endTime: required.int32(2),
});
export interface HPPushConditionGift_ConditionData extends ReturnType<
  typeof HPPushConditionGift_ConditionData
> {}

export const HPGetQQReward = () => ({
  /** The QQ platform task: 1 subscription, 2 adding the game to the desktop, 3 the colour sign. */
  id: required.int32(1),
  /** 1 its reward has been claimed. */
  state: optional.int32(2),
});
export interface HPGetQQReward extends ReturnType<typeof HPGetQQReward> {}

export const HPGetQQRewardInfo = () => ({
  /** The state of every platform task. */
  ActivityQQ: repeated.message(1, HPGetQQReward),
});
export interface HPGetQQRewardInfo extends ReturnType<typeof HPGetQQRewardInfo> {}

export const HPQQSignPush = () => ({
  /**
   * 1: when the red-packet sign-in screen opens, it also opens the red-packet tip window with the money of
   * the last `log` entry.
   */
  status: required.int32(1),
  /**
   * Money that may be cashed out, in hundredths; shown divided by 100; cashing out is offered only above 0.
   */
  h: required.int32(2),
  l: required.int32(3),
  t: required.int32(4),
  /**
   * JSON text of a list with one entry per day signed in, each with `money` in hundredths; the sign-in screen
   * shows 7 days; cashing out is offered on the 1st, 3rd and 7th day. An empty `log` makes the sign-in screen
   * show "签到数据异常" and close.
   */
  log: required.string(5),
});
export interface HPQQSignPush extends ReturnType<typeof HPQQSignPush> {}

export const HPGetGuideAward = () => ({});
export interface HPGetGuideAward extends ReturnType<typeof HPGetGuideAward> {}

export const HPGetQQRedPacketRet = () => ({
  /**
   * Result of a red-packet cash-out: 0 and 2001 success, 1 the server could not be told, 5004 no cash-outs
   * left, 5005 nothing to cash out.
   */
  status: required.int32(1),
});
export interface HPGetQQRedPacketRet extends ReturnType<typeof HPGetQQRedPacketRet> {}

export const HPGetQQCashData = () => ({});
export interface HPGetQQCashData extends ReturnType<typeof HPGetQQCashData> {}

export const HPGetBarrageData = () => ({
  /** The fight type of the screen (`FightTypeEnum`, its `fightInfo` key). */
  type: required.int32(1),
});
export interface HPGetBarrageData extends ReturnType<typeof HPGetBarrageData> {}

export const HPGetBarrageDataRet = () => ({
  /** The comments to show, in order. There is no field 1. */
  barrages: repeated.string(2),
});
export interface HPGetBarrageDataRet extends ReturnType<typeof HPGetBarrageDataRet> {}

export const HPSendBarrage = () => ({
  /** The fight type of the screen (`FightTypeEnum`, its `fightInfo` key). */
  type: required.int32(1),
  /** The comment text, 30 characters at most. */
  barrage: required.string(2),
});
export interface HPSendBarrage extends ReturnType<typeof HPSendBarrage> {}

export const HPWindowOpr = () => ({
  /** 2 for the fight screen of the `fightInfo` row 801, 1 for every other fight screen with comments. */
  type: required.int32(1),
  /** 0 the screen opened, 1 it closed. */
  oprType: required.int32(2),
});
export interface HPWindowOpr extends ReturnType<typeof HPWindowOpr> {}

export const HPGetQQGiftData = () => ({});
export interface HPGetQQGiftData extends ReturnType<typeof HPGetQQGiftData> {}

export const HPGetQQGiftDataRet = () => ({
  /** The cash-back gifts, looked up by `goodsId`. */
  giftData: repeated.message(1, HPGetQQGiftDataRet_GiftData),
});
export interface HPGetQQGiftDataRet extends ReturnType<typeof HPGetQQGiftDataRet> {}

export const HPGetQQGiftDataRet_GiftData = () => ({
  /** Goods id of an `activityQQCash2` row. */
  goodsId: required.int32(1),
  content: required.string(2),
  money: required.int32(3),
  /** Daily limit, shown. */
  getNum: required.int32(4),
  /** 1 the gift may still be bought today; any other value: today's limit is reached. */
  limit: required.int32(5),
  /** 1 the gift can be bought; any other value: already bought. */
  used: required.int32(6),
  /** 1 its cash-back can be claimed. */
  state: required.int32(7),
});
export interface HPGetQQGiftDataRet_GiftData extends ReturnType<typeof HPGetQQGiftDataRet_GiftData> {}

export const HPGetQQGiftHb = () => ({
  /** The gift whose cash-back is claimed. */
  goodsId: required.int32(1),
});
export interface HPGetQQGiftHb extends ReturnType<typeof HPGetQQGiftHb> {}

export const HPGetQQGiftHbRet = () => ({
  /**
   * Result of a cash-back claim: 2000 and 2001 success, 94 login expired, 5004 already paid back, 5005 no
   * such order, 5006 claimed twice, 5007 sending failed.
   */
  status: required.int32(1),
});
export interface HPGetQQGiftHbRet extends ReturnType<typeof HPGetQQGiftHbRet> {}

export const HPPushRechargeRight = () => ({
  /** Privileges owned. */
  rechargeRightData: repeated.message(1, HPPushRechargeRight_RechargeRightData),
});
export interface HPPushRechargeRight extends ReturnType<typeof HPPushRechargeRight> {}

export const HPPushRechargeRight_RechargeRightData = () => ({
  /** The privilege package (`rechargeRight` table key). */
  id: required.int32(1),
  /** End of the privilege, seconds. */
  endTime: required.int32(2),
});
export interface HPPushRechargeRight_RechargeRightData extends ReturnType<
  typeof HPPushRechargeRight_RechargeRightData
> {}

export const HPBuyRechargeRight = () => ({
  /** The privilege package bought with diamonds. */
  id: required.int32(1),
});
export interface HPBuyRechargeRight extends ReturnType<typeof HPBuyRechargeRight> {}

export const HPBuyTrumpDraw = () => ({
  /**
   * How many discounted purchases of the camp recruitment's privilege shop, at most the count left in the
   * `trumpDrawBuyNum` entry of `json`.
   */
  num: required.int32(1),
});
export interface HPBuyTrumpDraw extends ReturnType<typeof HPBuyTrumpDraw> {}

export const HPRefreshTrumpDraw = () => ({});
export interface HPRefreshTrumpDraw extends ReturnType<typeof HPRefreshTrumpDraw> {}

export const HPSearchPlayerCardInfo = () => ({
  /** The player whose lineup is asked for. */
  playerId: required.int32(1),
  /** The fight type (`FightTypeEnum`) whose stored lineup is asked for. */
  lineUp: required.int32(2),
});
export interface HPSearchPlayerCardInfo extends ReturnType<typeof HPSearchPlayerCardInfo> {}

export const HPSearchPlayerCardInfoRet = () => ({
  /** The heroes of that lineup. */
  CardInfo: repeated.message(1, Card_proto.CardInfo),
});
export interface HPSearchPlayerCardInfoRet extends ReturnType<typeof HPSearchPlayerCardInfoRet> {}

export const HPSetWindowsNum = () => ({
  /** 1 the first-recharge window. */
  windowsType: required.int32(1),
  /** How often that window has opened by itself. */
  windowsNum: required.int32(2),
});
export interface HPSetWindowsNum extends ReturnType<typeof HPSetWindowsNum> {}

export const HPPushRechargeWindows = () => ({});
export interface HPPushRechargeWindows extends ReturnType<typeof HPPushRechargeWindows> {}
