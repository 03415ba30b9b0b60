// Time-limited activities: the list of open ones, and the requests, replies and pushes of each.
import { optional, repeated, required } from "./message.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as ProfRank_proto from "./ProfRank_proto.ts";
import * as Task_proto from "./Task_proto.ts";

export const HPGetActivityList = () => ({});
export interface HPGetActivityList extends ReturnType<typeof HPGetActivityList> {}

export const OpenActivity = () => ({
  /** Keys the `activityId` column of the `activity` table (the part before "_"). */
  ActivityId: required.int32(1),
  StageId: required.int32(2),
  /** End of the activity in server seconds; -1: no end. */
  LeftTime: optional.int32(3),
});
export interface OpenActivity extends ReturnType<typeof OpenActivity> {}

export const HPOpenActivitySyncS = () => ({
  Version: required.int32(1),
  /** The complete set of open activities; each message replaces the previous set. */
  Activity: repeated.message(2, OpenActivity),
});
export interface HPOpenActivitySyncS extends ReturnType<typeof HPOpenActivitySyncS> {}

export const HPAccLoginInfo = () => ({});
export interface HPAccLoginInfo extends ReturnType<typeof HPAccLoginInfo> {}

export const HPAccLoginInfoRet = () => ({
  loginDays: required.int32(1),
  leftTime: required.int32(2),
  gotAwardCfgId: repeated.int32(3),
});
export interface HPAccLoginInfoRet extends ReturnType<typeof HPAccLoginInfoRet> {}

export const HPAccLoginAwards = () => ({
  rewwardDay: required.int32(1),
});
export interface HPAccLoginAwards extends ReturnType<typeof HPAccLoginAwards> {}

export const HPAccLoginAwardsRet = () => ({
  leftTime: required.int32(1),
  gotAwardCfgId: repeated.int32(2),
});
export interface HPAccLoginAwardsRet extends ReturnType<typeof HPAccLoginAwardsRet> {}

export const HPGetFreshEightLoginReward = () => ({
  /** The day to claim, 1 to 8 (entry of the `activity101` table). */
  awardId: required.int32(1),
});
export interface HPGetFreshEightLoginReward extends ReturnType<typeof HPGetFreshEightLoginReward> {}

export const HPFreshEightLoginReward = () => ({
  /** The day now claimed. */
  gotAwardCfgId: required.int32(1),
  activityId: required.int32(2),
});
export interface HPFreshEightLoginReward extends ReturnType<typeof HPFreshEightLoginReward> {}

export const HPFreshEightLoginInfo = () => ({
  firstLoginTime: required.int64(1),
  /** Last day claimed; days are claimed in order, 1 to 8. */
  gotAwardDays: required.int32(2),
  /** A day can be claimed now. */
  canGetReward: optional.bool(3),
  /** Days reached; day n can be claimed when n = `gotAwardDays` + 1 and n ≤ `ingDays`. */
  ingDays: required.int32(4),
});
export interface HPFreshEightLoginInfo extends ReturnType<typeof HPFreshEightLoginInfo> {}

export const HPTotalOnlineTimeReward = () => ({
  /** The step now claimed; 12 is the last step. */
  gotAwardCfgId: required.int32(1),
  activityId: required.int32(2),
});
export interface HPTotalOnlineTimeReward extends ReturnType<typeof HPTotalOnlineTimeReward> {}

export const HPTotalOnlineTimeInfo = () => ({
  /** Last step claimed; steps are claimed in order. */
  gotAwardId: required.int32(1),
  /** Seconds online, compared with the `time` of each `activity103` entry. */
  onlineTime: required.int64(2),
  /** The next step can be claimed now. */
  canGetReward: optional.bool(3),
});
export interface HPTotalOnlineTimeInfo extends ReturnType<typeof HPTotalOnlineTimeInfo> {}

export const HPSigninReward = () => ({
  reward: required.string(1),
  activityId: required.int32(2),
});
export interface HPSigninReward extends ReturnType<typeof HPSigninReward> {}

export const HPSigninInfo = () => ({
  /** Time of the last sign-in, seconds since 1970; compared by calendar day with the login time. */
  lastSigninTime: required.int64(1),
  activityId: required.int32(2),
  canGetReward: optional.bool(3),
  /** Sign-ins in the current month. */
  monthTimes: required.int32(4),
  /**
   * 0: the day's second claim waits for a recharge; 1: the second claim is open; 2: the second claim was
   * taken.
   */
  isRecharge: required.int32(5),
});
export interface HPSigninInfo extends ReturnType<typeof HPSigninInfo> {}

export const HPSevenDayInfo = () => ({
  /** Current day of the activity, from 1; an offer belongs to day floor(id / 10000). */
  days: required.int32(1),
  /** Ids of the day offers already bought. */
  gotAwards: repeated.int32(2),
});
export interface HPSevenDayInfo extends ReturnType<typeof HPSevenDayInfo> {}

export const HPSevenDayAward = () => ({
  /** Id of the day offer to buy. */
  awardId: required.int32(1),
});
export interface HPSevenDayAward extends ReturnType<typeof HPSevenDayAward> {}

export const HPGetTaskActivityInfo = () => ({
  /** The task activity (as 104, 105, 209); its tasks are the entries of table `activity<id>`. */
  activityId: required.int32(1),
});
export interface HPGetTaskActivityInfo extends ReturnType<typeof HPGetTaskActivityInfo> {}

export const HPGetTaskActivityInfoRet = () => ({
  /** One per task; `taskId` keys the task's entry, `state` 1: can be claimed. */
  taskData: repeated.message(1, Task_proto.TaskData),
});
export interface HPGetTaskActivityInfoRet extends ReturnType<typeof HPGetTaskActivityInfoRet> {}

export const HPGetTaskActivityAward = () => ({
  activityId: required.int32(1),
  /** Entry of table `activity<activityId>`. */
  taskId: required.int32(2),
});
export interface HPGetTaskActivityAward extends ReturnType<typeof HPGetTaskActivityAward> {}

export const HPActivitySevenDayInfo = () => ({
  /** The info request sends 0. */
  days: required.int32(1),
  gotAwards: repeated.int32(2),
  /** The info request sends 0. */
  activeValue: required.int32(3),
});
export interface HPActivitySevenDayInfo extends ReturnType<typeof HPActivitySevenDayInfo> {}

export const HPActivitySevenDayAward = () => ({
  /** Id of the day offer to buy. */
  awardId: required.int32(1),
});
export interface HPActivitySevenDayAward extends ReturnType<typeof HPActivitySevenDayAward> {}

export const HPMonthCardInfoRet = () => ({
  /** Greater than 0 while the card is active. */
  ActiveCfgId: required.int32(1),
  /** Today's reward was taken. */
  IsTodayRewardGot: required.bool(2),
  /** Days left on the card. */
  LeftDays: required.int32(3),
  TotalMoney: required.int32(4),
});
export interface HPMonthCardInfoRet extends ReturnType<typeof HPMonthCardInfoRet> {}

export const HPMonthCardAward = () => ({
  ActiveCfgId: required.int32(1),
});
export interface HPMonthCardAward extends ReturnType<typeof HPMonthCardAward> {}

export const HPYearCardInfoRet = () => ({
  ActiveCfgId: required.int32(1),
  IsTodayRewardGot: required.bool(2),
  LeftDays: required.int32(3),
});
export interface HPYearCardInfoRet extends ReturnType<typeof HPYearCardInfoRet> {}

export const HPYearCardAward = () => ({
  ActiveCfgId: required.int32(1),
});
export interface HPYearCardAward extends ReturnType<typeof HPYearCardAward> {}

export const HPWeekCardInfo = () => ({
  Version: optional.int32(1, 1),
});
export interface HPWeekCardInfo extends ReturnType<typeof HPWeekCardInfo> {}

export const HPWeekCardInfoRet = () => ({
  ActiveWeekCardId: required.int32(1),
  LevelUpProductId: required.int32(2),
  LeftDays: required.int32(3),
  IsNeedYestReward: optional.int32(4),
  IsTodayReward: required.int32(5),
  LeftSenconds: required.int32(6),
  ProductId: repeated.int32(7),
});
export interface HPWeekCardInfoRet extends ReturnType<typeof HPWeekCardInfoRet> {}

export const HPWeekCardReward = () => ({
  isYest: optional.int32(1),
});
export interface HPWeekCardReward extends ReturnType<typeof HPWeekCardReward> {}

export const HPWeekCardLevelUp = () => ({
  activeWeekCardId: required.int32(1),
});
export interface HPWeekCardLevelUp extends ReturnType<typeof HPWeekCardLevelUp> {}

export const HPVipWelfareInfoRet = () => ({
  awardStatus: required.int32(1),
});
export interface HPVipWelfareInfoRet extends ReturnType<typeof HPVipWelfareInfoRet> {}

export const HPVipWelfareRewardRet = () => ({
  awardStatus: required.int32(1),
});
export interface HPVipWelfareRewardRet extends ReturnType<typeof HPVipWelfareRewardRet> {}

export const TimeLimitItem = () => ({
  id: required.int32(1),
  buyTimes: required.int32(2),
  leftBuyTimes: required.int32(3),
});
export interface TimeLimitItem extends ReturnType<typeof TimeLimitItem> {}

export const TimeLimitPurchase = () => ({
  leftTime: required.int32(1),
  timeLimitItems: repeated.message(2, TimeLimitItem),
});
export interface TimeLimitPurchase extends ReturnType<typeof TimeLimitPurchase> {}

export const HPTimeLimitBuy = () => ({
  cfgId: required.int32(1),
});
export interface HPTimeLimitBuy extends ReturnType<typeof HPTimeLimitBuy> {}

export const HPSuperGifts = () => ({
  isGotRewardId: repeated.int32(1),
  isBuyId: repeated.int32(2),
  /** Ids of the packs already claimed. */
  hasRewardId: repeated.int32(3),
  /**
   * Joined list: entries joined by ",", one per pack in the order of the page's table (`activity303` daily,
   * `activity304` weekly, `activity305` monthly, `activity106` new-player); each entry two numbers joined by
   * "_", the second being the purchases left; the info request sends an empty text.
   */
  leftIdTimes: required.string(4),
});
export interface HPSuperGifts extends ReturnType<typeof HPSuperGifts> {}

export const HPSuperGiftsReward = () => ({
  /** Id of the pack (its entry in the page's table) to claim. */
  id: required.int32(1),
});
export interface HPSuperGiftsReward extends ReturnType<typeof HPSuperGiftsReward> {}

export const HPFund = () => ({
  /** Ids of the `activity302` entries claimed. */
  isGotRewardId: repeated.int32(1),
  /** The fund was bought. */
  isBuyId: required.bool(2),
});
export interface HPFund extends ReturnType<typeof HPFund> {}

export const HPFundRewardId = () => ({
  /** The `activity302` entry to claim; also the pack id of a daily pack claim. */
  id: required.int32(1),
});
export interface HPFundRewardId extends ReturnType<typeof HPFundRewardId> {}

export const HPGetActivity111Info = () => ({
  /** One per pack bought at least once. */
  activity111GiftInfo: repeated.message(1, HPGetActivity111Info_Activity111GiftInfo),
  /** The info request sends 0. */
  value: required.int32(2),
});
export interface HPGetActivity111Info extends ReturnType<typeof HPGetActivity111Info> {}

export const HPGetActivity111Info_Activity111GiftInfo = () => ({
  /** Goods id of the pack (`goodsId` of its `activity111` entry). */
  giftId: required.int32(1),
  /** Times bought; the pack's limit minus this is shown. */
  num: required.int32(2),
});
export interface HPGetActivity111Info_Activity111GiftInfo extends ReturnType<
  typeof HPGetActivity111Info_Activity111GiftInfo
> {}

export const HPActivity212Info = () => ({
  /** `activity212` entries whose free reward was taken. */
  freeAwardIds: repeated.int32(1),
  /** `activity212` entries whose premium reward was taken. */
  highAwardIds: repeated.int32(2),
  /**
   * Purchases made by all players of the server; an entry opens when this reaches the entry's `param`; the
   * info request sends 0.
   */
  buyNum: required.int32(3),
  /** 1: the premium pack was bought; the info request sends 0. */
  isBuy: required.int32(4),
});
export interface HPActivity212Info extends ReturnType<typeof HPActivity212Info> {}

export const HPGetActivity212Award = () => ({
  /** The `activity212` entry to claim. */
  awardId: required.int32(1),
});
export interface HPGetActivity212Award extends ReturnType<typeof HPGetActivity212Award> {}

export const HPGetActivity316Info = () => ({
  /** Coupons sold to all players; the info request sends 0. */
  totalLottery: required.int32(1),
  /** The player's coupon numbers. */
  playerLottery: repeated.int32(2),
  /** One per pack bought at least once. */
  activity316Gift: repeated.message(3, HPGetActivity316Info_Activity316Gift),
  /** The winning coupons. */
  inAwardData: repeated.message(4, HPGetActivity316Info_InAwardData),
  /** 1: not drawn yet; 2: drawn; the info request sends 0. */
  state: required.int32(5),
  /** 1: the prize was taken; the info request sends 0. */
  isGetAward: required.int32(6),
});
export interface HPGetActivity316Info extends ReturnType<typeof HPGetActivity316Info> {}

export const HPGetActivity316Info_Activity316Gift = () => ({
  /** Goods id of the pack (`goodsId` of its `activity316Gift` entry). */
  giftId: required.int32(1),
  /** Times bought. */
  num: required.int32(2),
});
export interface HPGetActivity316Info_Activity316Gift extends ReturnType<
  typeof HPGetActivity316Info_Activity316Gift
> {}

export const HPGetActivity316Info_InAwardData = () => ({
  /** Winning coupon number. */
  lotteryId: required.int32(1),
  /** The winner's name. */
  playerName: required.string(2),
});
export interface HPGetActivity316Info_InAwardData extends ReturnType<
  typeof HPGetActivity316Info_InAwardData
> {}

export const HPAccRechargeInfo = () => ({});
export interface HPAccRechargeInfo extends ReturnType<typeof HPAccRechargeInfo> {}

export const HPAccRechargeInfoRet = () => ({
  AccRechargeGold: required.int32(1),
  GotAwardCfgId: repeated.int32(2),
  SurplusTime: required.int32(3),
});
export interface HPAccRechargeInfoRet extends ReturnType<typeof HPAccRechargeInfoRet> {}

export const HPGetAccRechargeAward = () => ({
  AwardCfgId: required.int32(1),
});
export interface HPGetAccRechargeAward extends ReturnType<typeof HPGetAccRechargeAward> {}

export const HPGetAccRechargeAwardRet = () => ({
  GotAwardCfgId: required.int32(1),
  SurplusTime: required.int32(2),
});
export interface HPGetAccRechargeAwardRet extends ReturnType<typeof HPGetAccRechargeAwardRet> {}

export const HPContinueRechargeInfo = () => ({});
export interface HPContinueRechargeInfo extends ReturnType<typeof HPContinueRechargeInfo> {}

export const HPContinueRechargeInfoRet = () => ({
  ContinueRechargedays: required.int32(1),
  GotAwardCfgId: repeated.int32(2),
  SurplusTime: required.int32(3),
});
export interface HPContinueRechargeInfoRet extends ReturnType<typeof HPContinueRechargeInfoRet> {}

export const HPGetContinueRechargeAward = () => ({
  AwardCfgId: required.int32(1),
});
export interface HPGetContinueRechargeAward extends ReturnType<typeof HPGetContinueRechargeAward> {}

export const HPGetContinueRechargeAwardRet = () => ({
  GotAwardCfgId: required.int32(1),
  SurplusTime: required.int32(2),
});
export interface HPGetContinueRechargeAwardRet extends ReturnType<typeof HPGetContinueRechargeAwardRet> {}

export const HPAccConsumeInfo = () => ({});
export interface HPAccConsumeInfo extends ReturnType<typeof HPAccConsumeInfo> {}

export const HPAccConsumeInfoRet = () => ({
  /** Amount spent during the activity, compared with the `sum` of each `activity108` entry. */
  AccConsumeGold: required.int32(1),
  /** Positions (from 1) of the `activity108` entries claimed. */
  GotAwardCfgId: repeated.int32(2),
  SurplusTime: required.int32(3),
});
export interface HPAccConsumeInfoRet extends ReturnType<typeof HPAccConsumeInfoRet> {}

export const HPGetAccConsumeAward = () => ({
  /** Position (from 1) of the `activity108` entry to claim. */
  AwardCfgId: required.int32(1),
});
export interface HPGetAccConsumeAward extends ReturnType<typeof HPGetAccConsumeAward> {}

export const HPGetAccConsumeAwardRet = () => ({
  GotAwardCfgId: required.int32(1),
  SurplusTime: required.int32(2),
});
export interface HPGetAccConsumeAwardRet extends ReturnType<typeof HPGetAccConsumeAwardRet> {}

export const ActivityRechargeItem = () => ({
  GoodsId: required.int32(1),
  Type: required.int32(2),
  Ratio: required.int32(3),
});
export interface ActivityRechargeItem extends ReturnType<typeof ActivityRechargeItem> {}

export const HPDoubleRecharge = () => ({
  Version: optional.int32(1, 1),
});
export interface HPDoubleRecharge extends ReturnType<typeof HPDoubleRecharge> {}

export const HPDoubleRechargeRet = () => ({
  Items: repeated.message(1, ActivityRechargeItem),
  LeftTimes: required.int32(2),
  ActivityType: required.int32(3),
});
export interface HPDoubleRechargeRet extends ReturnType<typeof HPDoubleRechargeRet> {}

export const HPSingleRechargeInfo = () => ({});
export interface HPSingleRechargeInfo extends ReturnType<typeof HPSingleRechargeInfo> {}

export const HPSingleRechargeInfoRet = () => ({
  SurplusTime: required.int32(1),
  GotAwardCfgId: repeated.int32(2),
  CanGetAwardCfgId: repeated.int32(3),
});
export interface HPSingleRechargeInfoRet extends ReturnType<typeof HPSingleRechargeInfoRet> {}

export const HPSingleRechargeAwards = () => ({
  AwardCfgId: required.int32(1),
});
export interface HPSingleRechargeAwards extends ReturnType<typeof HPSingleRechargeAwards> {}

export const HPSingleRechargeAwardsRet = () => ({
  GotAwardCfgId: required.int32(1),
  SurplusTime: required.int32(2),
});
export interface HPSingleRechargeAwardsRet extends ReturnType<typeof HPSingleRechargeAwardsRet> {}

export const HPRegisterCycleRet = () => ({
  RegisterSpaceDays: required.int32(1),
  Ratio: optional.int32(2),
});
export interface HPRegisterCycleRet extends ReturnType<typeof HPRegisterCycleRet> {}

export const HPRebateInfo = () => ({
  ActivityId: required.int32(1),
});
export interface HPRebateInfo extends ReturnType<typeof HPRebateInfo> {}

export const HPRebateInfoRet = () => ({
  SurplusTime: required.int32(1),
  AccRechargeDiamond: required.int32(2),
  CanReceiveDiamond: required.int32(3),
  LeftDays: optional.int32(4),
  ReceiveAward: optional.int32(5),
});
export interface HPRebateInfoRet extends ReturnType<typeof HPRebateInfoRet> {}

export const HPRebateAward = () => ({
  ActivityId: required.int32(1),
});
export interface HPRebateAward extends ReturnType<typeof HPRebateAward> {}

export const HPRebateAwardRet = () => ({
  ReceiveAward: required.int32(1),
});
export interface HPRebateAwardRet extends ReturnType<typeof HPRebateAwardRet> {}

export const HPCloseFirstRecharge = () => ({});
export interface HPCloseFirstRecharge extends ReturnType<typeof HPCloseFirstRecharge> {}

export const HPGetRechargeDayInfo = () => ({});
export interface HPGetRechargeDayInfo extends ReturnType<typeof HPGetRechargeDayInfo> {}

export const HPGetRechargeDayInfoRet = () => ({
  /** Days with a recharge; entry n of `activity311` opens when this reaches n. */
  rechargeDay: required.int32(1),
  /** `activity311` entries claimed. */
  getAwardIds: repeated.int32(2),
});
export interface HPGetRechargeDayInfoRet extends ReturnType<typeof HPGetRechargeDayInfoRet> {}

export const HPGetRechargeDayAward = () => ({
  /** The `activity311` entry to claim (its id is its day count). */
  awardId: required.int32(1),
});
export interface HPGetRechargeDayAward extends ReturnType<typeof HPGetRechargeDayAward> {}

export const HPGetRechargeValueInfo = () => ({});
export interface HPGetRechargeValueInfo extends ReturnType<typeof HPGetRechargeValueInfo> {}

export const HPGetRechargeValueInfoRet = () => ({
  /** Amount recharged during the activity, compared with the `param` of each `activity312` entry. */
  rechargeValue: required.int32(1),
  /** `activity312` entries claimed. */
  getAwardIds: repeated.int32(2),
});
export interface HPGetRechargeValueInfoRet extends ReturnType<typeof HPGetRechargeValueInfoRet> {}

export const HPGetRechargeValueAward = () => ({
  /** The `activity312` entry to claim. */
  awardId: required.int32(1),
});
export interface HPGetRechargeValueAward extends ReturnType<typeof HPGetRechargeValueAward> {}

export const HPGetFirstRechargeInfo = () => ({});
export interface HPGetFirstRechargeInfo extends ReturnType<typeof HPGetFirstRechargeInfo> {}

export const HPGetFirstRechargeInfoRet = () => ({
  /** Amount recharged in yuan; tier 1 completes at 6, tier 2 at 100; 0: nothing recharged yet. */
  rechargeNum: required.int32(1),
  /** `activity314` entries claimed. */
  awardIds: repeated.int32(2),
  /** One per tier reached. */
  fristRechargeData: repeated.message(3, HPGetFirstRechargeInfoRet_FristRechargeData),
});
export interface HPGetFirstRechargeInfoRet extends ReturnType<typeof HPGetFirstRechargeInfoRet> {}

export const HPGetFirstRechargeInfoRet_FristRechargeData = () => ({
  /** Tier, 1 to 3. */
  type: required.int32(1),
  /**
   * Days reached in the tier; the tier's `activity314` entries with `day` up to this value can be claimed.
   */
  day: required.int32(2),
});
export interface HPGetFirstRechargeInfoRet_FristRechargeData extends ReturnType<
  typeof HPGetFirstRechargeInfoRet_FristRechargeData
> {}

export const HPGetFirstRechargeAward = () => ({
  /** The `activity314` entry to claim. */
  awardId: required.int32(1),
});
export interface HPGetFirstRechargeAward extends ReturnType<typeof HPGetFirstRechargeAward> {}

export const HPGetActivity315Info = () => ({});
export interface HPGetActivity315Info extends ReturnType<typeof HPGetActivity315Info> {}

export const HPGetActivity315InfoRet = () => ({
  /** Recharge days counted; entry n opens when this reaches n. */
  totalDay: required.int32(1),
  /** Positions (from 1) of the `activity315` entries claimed. */
  awardIds: repeated.int32(2),
});
export interface HPGetActivity315InfoRet extends ReturnType<typeof HPGetActivity315InfoRet> {}

export const HPGetActivity315Award = () => ({
  /** Position (from 1) of the `activity315` entry to claim. */
  awardId: required.int32(1),
});
export interface HPGetActivity315Award extends ReturnType<typeof HPGetActivity315Award> {}

export const HPGetActivity201Info = () => ({
  /** Pool: 1 normal, 2 super. */
  type: required.int32(1),
});
export interface HPGetActivity201Info extends ReturnType<typeof HPGetActivity201Info> {}

export const HPGetActivity201InfoRet = () => ({
  /** `activity201` entries on display; their `weightValue` gives the shown odds. */
  items: repeated.int32(1),
  /**
   * Points toward the pool's boxes (`awardBase` entries of type 5 for pool 1, 6 for pool 2, opened at their
   * `params`).
   */
  activeValue: required.int32(2),
  /** `awardBase` boxes claimed. */
  awardIds: repeated.int32(3),
  /** Times won per displayed entry. */
  itemData: repeated.message(4, HPGetActivity201InfoRet_ItemData),
  /** 0: the next refresh is free. */
  freeRefresh: required.int32(5),
  /** Pool: 1 normal, 2 super. */
  type: required.int32(6),
  freeNum: optional.int32(7),
});
export interface HPGetActivity201InfoRet extends ReturnType<typeof HPGetActivity201InfoRet> {}

export const HPGetActivity201InfoRet_ItemData = () => ({
  /** `activity201` entry. */
  id: required.int32(1),
  /** Times won; an entry with a limit (`limitNum` not 0) is shown as taken once this is above 0. */
  num: required.int32(2),
});
export interface HPGetActivity201InfoRet_ItemData extends ReturnType<
  typeof HPGetActivity201InfoRet_ItemData
> {}

export const HPActivity201Draw = () => ({
  /** Pool: 1 normal, 2 super. */
  type: required.int32(1),
  /** Draws: 1 or 10. */
  num: required.int32(2),
});
export interface HPActivity201Draw extends ReturnType<typeof HPActivity201Draw> {}

export const HPActivity201DrawRet = () => ({
  /** `activity201` entries won. */
  goodsId: repeated.int32(1),
});
export interface HPActivity201DrawRet extends ReturnType<typeof HPActivity201DrawRet> {}

export const HPGetActivity201Award = () => ({
  /** Pool: 1 normal, 2 super. */
  type: required.int32(1),
  /** The `awardBase` box to claim. */
  awardId: required.int32(2),
});
export interface HPGetActivity201Award extends ReturnType<typeof HPGetActivity201Award> {}

export const HPActivity201Refresh = () => ({
  /** Pool: 1 normal, 2 super. */
  type: required.int32(1),
});
export interface HPActivity201Refresh extends ReturnType<typeof HPActivity201Refresh> {}

export const HPActivity201RecordItem = () => ({
  playerId: optional.int32(1),
  /** Shown in the record line. */
  playerName: optional.string(2),
  /** The item won (with `itemType`). */
  itemID: optional.int32(3),
  /** Kind of the item won. */
  itemType: optional.int32(4),
  /** Count won. */
  itemQuantity: optional.int32(5),
  time: optional.int64(6),
});
export interface HPActivity201RecordItem extends ReturnType<typeof HPActivity201RecordItem> {}

export const HPGetActivity201RecordInfo = () => ({
  Records: repeated.message(1, HPActivity201RecordItem),
  /** Pool of these records. */
  type: optional.int32(2),
});
export interface HPGetActivity201RecordInfo extends ReturnType<typeof HPGetActivity201RecordInfo> {}

export const HPPushGetActivity201RecordInfo = () => ({
  /** One group per pool. */
  Record: repeated.message(1, HPGetActivity201RecordInfo),
});
export interface HPPushGetActivity201RecordInfo extends ReturnType<typeof HPPushGetActivity201RecordInfo> {}

export const HPActivityInfiniteDrawInfo = () => ({
  /** `draw` entries of the result awaiting confirmation; empty: none. */
  rewardId: repeated.int32(1),
  /** Draws counted, shown beside the button. */
  num: optional.int32(2),
  /** 1: the activity is open. */
  state: optional.int32(3),
  /** Cool-down in milliseconds. */
  drawCD: required.int64(4),
});
export interface HPActivityInfiniteDrawInfo extends ReturnType<typeof HPActivityInfiniteDrawInfo> {}

export const HPInfiniteDarwReward = () => ({
  /** `draw` entries of the result awaiting confirmation; empty: none. */
  rewardId: repeated.int32(1),
  num: optional.int32(2),
  /** 1: the activity is open. */
  state: optional.int32(3),
});
export interface HPInfiniteDarwReward extends ReturnType<typeof HPInfiniteDarwReward> {}

export const HPInfiniteDraw = () => ({
  /** `draw` entries of the new result, awaiting confirmation. */
  rewardId: repeated.int32(1),
  num: optional.int32(2),
  /** 1: the activity is open. */
  state: optional.int32(3),
  /** Cool-down in milliseconds. */
  drawCD: required.int64(4),
});
export interface HPInfiniteDraw extends ReturnType<typeof HPInfiniteDraw> {}

export const HPPushActivity403InfoRet = () => ({
  /** `activity403` entries on the wheel, by position from 1. */
  items: repeated.int32(1),
  hasGetAwardId: repeated.int32(2),
  /** Times won per wheel entry. */
  itemData: repeated.message(3, HPPushActivity403InfoRet_ItemData),
  /** Free turns left today. */
  dailyFreeTimes: required.int32(4),
  /** Paid turns left today. */
  dailyLimit: required.int32(5),
});
export interface HPPushActivity403InfoRet extends ReturnType<typeof HPPushActivity403InfoRet> {}

export const HPPushActivity403InfoRet_ItemData = () => ({
  /** `activity403` entry. */
  id: required.int32(1),
  /** Times won; an entry with `limitNum` 1 is shown as taken once this is above 0. */
  num: required.int32(2),
});
export interface HPPushActivity403InfoRet_ItemData extends ReturnType<
  typeof HPPushActivity403InfoRet_ItemData
> {}

export const HPActivity403Draw = () => ({
  /** Turns to take. */
  num: required.int32(1),
});
export interface HPActivity403Draw extends ReturnType<typeof HPActivity403Draw> {}

export const HPActivity403DrawRet = () => ({
  /** Wheel entries won, each with its new count. */
  goodsId: repeated.message(1, HPActivity403DrawRet_ItemData),
  /** Free turns left today. */
  dailyFreeTimes: required.int32(2),
  /** Paid turns left today. */
  dailyLimit: required.int32(3),
});
export interface HPActivity403DrawRet extends ReturnType<typeof HPActivity403DrawRet> {}

export const HPActivity403DrawRet_ItemData = () => ({
  /** `activity403` entry. */
  id: required.int32(1),
  /** Its new count of wins. */
  num: required.int32(2),
});
export interface HPActivity403DrawRet_ItemData extends ReturnType<typeof HPActivity403DrawRet_ItemData> {}

export const HPActivity403LimitShopInfo = () => ({
  /** The shop's packs; the shop lists exactly these. */
  items: repeated.message(1, HPActivity403LimitShopInfo_item),
});
export interface HPActivity403LimitShopInfo extends ReturnType<typeof HPActivity403LimitShopInfo> {}

export const HPActivity403LimitShopInfo_item = () => ({
  /** `activity403Gift` entry. */
  id: required.int32(1),
  /** Times bought; the entry's `limit` minus this is shown. */
  times: required.int32(2),
});
export interface HPActivity403LimitShopInfo_item extends ReturnType<typeof HPActivity403LimitShopInfo_item> {}

export const HPBuyActivityShopRet = () => ({
  id: required.int32(1),
  num: required.int32(2),
});
export interface HPBuyActivityShopRet extends ReturnType<typeof HPBuyActivityShopRet> {}

export const HPGetActivity404Info = () => ({});
export interface HPGetActivity404Info extends ReturnType<typeof HPGetActivity404Info> {}

export const HPGetActivity404InfoRet = () => ({
  stageId: required.int32(1),
  /** Draws counted toward the guaranteed wish hero (the guarantee is entry 1004 of `activity404Base`). */
  drawNum: required.int32(2),
  /** 1: the free draw is available. */
  freeNum: required.int32(3),
  /** Paid draws taken; their limit is the value of entry 1003 of `activity404Base`. */
  diamondDrawNum: required.int32(4),
  /** Paid packs bought. */
  buyRechargeData: repeated.message(5, HPGetActivity404InfoRet_BuyRechargeData),
  /** `activity404Pick` entry of the chosen wish hero; 0: none chosen. */
  chooseId: required.int32(6),
});
export interface HPGetActivity404InfoRet extends ReturnType<typeof HPGetActivity404InfoRet> {}

export const HPGetActivity404InfoRet_BuyRechargeData = () => ({
  /** `activity404Gift` entry. */
  id: required.int32(1),
  /** Times bought. */
  num: required.int32(2),
});
export interface HPGetActivity404InfoRet_BuyRechargeData extends ReturnType<
  typeof HPGetActivity404InfoRet_BuyRechargeData
> {}

export const HPGetActivity404Draw = () => ({
  /** The chosen wish hero (`activity404Pick` entry). */
  chooseId: required.int32(1),
  /** 0: one draw; 1: ten draws. */
  isTen: required.int32(2),
});
export interface HPGetActivity404Draw extends ReturnType<typeof HPGetActivity404Draw> {}

export const HPGetActivity404DrawRet = () => ({
  /** `activity404Draw` entries won. */
  inDrawIds: repeated.int32(1),
});
export interface HPGetActivity404DrawRet extends ReturnType<typeof HPGetActivity404DrawRet> {}

export const HPGetActivity404Choose = () => ({
  /** The `activity404Pick` entry to choose. */
  chooseId: required.int32(1),
});
export interface HPGetActivity404Choose extends ReturnType<typeof HPGetActivity404Choose> {}

export const HPGetActivity211Info = () => ({
  /** 0: no slot kept yet; otherwise the slot (1 to 3) whose result was kept; the info request sends 0. */
  isGetAward: required.int32(1),
  /** `draw` entries of slot 1's result; empty: not drawn. */
  inDraw1: repeated.int32(2),
  /** `draw` entries of slot 2's result. */
  inDraw2: repeated.int32(3),
  /** `draw` entries of slot 3's result. */
  inDraw3: repeated.int32(4),
});
export interface HPGetActivity211Info extends ReturnType<typeof HPGetActivity211Info> {}

export const HPActivity211Draw = () => ({
  /** Slot, 1 to 3. */
  index: required.int32(1),
});
export interface HPActivity211Draw extends ReturnType<typeof HPActivity211Draw> {}

export const HPActivity211DrawRet = () => ({
  /** `draw` entries won. */
  drawIds: repeated.int32(1),
});
export interface HPActivity211DrawRet extends ReturnType<typeof HPActivity211DrawRet> {}

export const HPActivity211GetAward = () => ({
  /** The slot whose result the player takes. */
  index: required.int32(1),
});
export interface HPActivity211GetAward extends ReturnType<typeof HPActivity211GetAward> {}

export const HPActivity203Info = () => ({});
export interface HPActivity203Info extends ReturnType<typeof HPActivity203Info> {}

export const HPActivity203InfoRet = () => ({
  /** The `activity203` entry of the current drop. */
  cfgId: required.int32(1),
});
export interface HPActivity203InfoRet extends ReturnType<typeof HPActivity203InfoRet> {}

export const HPGetActivity401Info = () => ({
  stageId: required.int32(1),
  /** One per `activity401` target reached. */
  info: repeated.message(3, HasGetAwardItem),
});
export interface HPGetActivity401Info extends ReturnType<typeof HPGetActivity401Info> {}

export const HPGetActicity401Award = () => ({
  /** The `activity401` entry. */
  getAwardId: required.int32(1),
  /** 1: the basic reward; 0: the paid reward. */
  index: required.int32(2),
  /** Always sent as 0. */
  isGetAll: required.int32(3),
});
export interface HPGetActicity401Award extends ReturnType<typeof HPGetActicity401Award> {}

export const HasGetAwardItem = () => ({
  /** `activity401` entry. */
  id: optional.int32(1),
  /** 1: the basic reward was taken. */
  basicAward: optional.int32(2),
  /** Not 0: the paid reward was taken. */
  rmbAward: optional.int32(4),
  /** 1: the paid pack was bought. */
  isBuyRmb: optional.int32(5),
});
export interface HasGetAwardItem extends ReturnType<typeof HasGetAwardItem> {}

export const HPGetActivity402Data = () => ({});
export interface HPGetActivity402Data extends ReturnType<typeof HPGetActivity402Data> {}

export const HPGetActivity402DataRet = () => ({
  /**
   * Current stage; keys `activity402Base` and selects the stage's entries of `activity402`,
   * `activity402Award`, `activity402Shop` and `activity402Gift`.
   */
  stageId: required.int32(1),
  /** Fights today: the stage's `deilyNum` are free, then up to its `buyNum` more are bought. */
  fightNum: required.int32(2),
  /** `activity402` entries (boss and difficulty) passed. */
  passId: repeated.int32(3),
  /** The player's score. */
  integral: required.int32(4),
  /** `activity402Award` entries claimed. */
  getAwardIds: repeated.int32(5),
  getRankStatus: required.int32(6),
  /** The player's rank; -1 or less: not ranked. */
  rankId: required.int32(7),
  /** Exchanges made. */
  buyItemData: repeated.message(8, HPGetActivity402DataRet_BuyItemData),
  /** Paid packs bought. */
  buyRechargeData: repeated.message(9, HPGetActivity402DataRet_BuyRechargeData),
  /**
   * Fights in all, counted toward the boxes (`activity402Award` entries of type 1, opened at their `params`).
   */
  allFightNum: required.int32(10),
  lastFightId: required.int32(11),
});
export interface HPGetActivity402DataRet extends ReturnType<typeof HPGetActivity402DataRet> {}

export const HPGetActivity402DataRet_BuyItemData = () => ({
  /** `activity402Shop` entry. */
  shopId: required.int32(1),
  /** Times exchanged. */
  num: required.int32(2),
});
export interface HPGetActivity402DataRet_BuyItemData extends ReturnType<
  typeof HPGetActivity402DataRet_BuyItemData
> {}

export const HPGetActivity402DataRet_BuyRechargeData = () => ({
  /** `activity402Gift` entry. */
  id: required.int32(1),
  /** Times bought. */
  num: required.int32(2),
});
export interface HPGetActivity402DataRet_BuyRechargeData extends ReturnType<
  typeof HPGetActivity402DataRet_BuyRechargeData
> {}

export const HPGetActivity402Fight = () => ({
  /** The `activity402` entry (boss and difficulty) to fight. */
  activityId: required.int32(1),
});
export interface HPGetActivity402Fight extends ReturnType<typeof HPGetActivity402Fight> {}

export const HPGetActivity402FightRet = () => ({
  /** The battle report and its rewards. */
  battleInfo: required.message(1, Battle_proto.BattleInfoNew),
});
export interface HPGetActivity402FightRet extends ReturnType<typeof HPGetActivity402FightRet> {}

export const HPGetActivity402Award = () => ({
  /** The `activity402Award` entry to claim. */
  awardId: required.int32(1),
});
export interface HPGetActivity402Award extends ReturnType<typeof HPGetActivity402Award> {}

export const HPGetActivity402RankAward = () => ({
  activityId: required.int32(1),
});
export interface HPGetActivity402RankAward extends ReturnType<typeof HPGetActivity402RankAward> {}

export const HPGetActivity402ShopBuy = () => ({
  /** The `activity402Shop` entry to exchange. */
  shopId: required.int32(1),
});
export interface HPGetActivity402ShopBuy extends ReturnType<typeof HPGetActivity402ShopBuy> {}

export const HPGetActivity402ShopBuyRet = () => ({});
export interface HPGetActivity402ShopBuyRet extends ReturnType<typeof HPGetActivity402ShopBuyRet> {}

export const HPGetActivity501Info = () => ({
  stageId: required.int32(1),
  info: repeated.message(3, HasGet501AwardItem),
});
export interface HPGetActivity501Info extends ReturnType<typeof HPGetActivity501Info> {}

export const HPGetActicity501Award = () => ({
  getAwardId: required.int32(1),
  index: required.int32(2),
  isGetAll: required.int32(3),
});
export interface HPGetActicity501Award extends ReturnType<typeof HPGetActicity501Award> {}

export const HasGet501AwardItem = () => ({
  id: optional.int32(1),
  basicAward: optional.int32(2),
  rmbAward: optional.int32(4),
  isBuyRmb: optional.int32(5),
});
export interface HasGet501AwardItem extends ReturnType<typeof HasGet501AwardItem> {}

export const Activity112RankFirstData = () => ({});
export interface Activity112RankFirstData extends ReturnType<typeof Activity112RankFirstData> {}

export const Activity112RankFirstDataRet = () => ({
  /**
   * First place of each ranking; its rank type matches the `type` of an `activity112` entry (type 19 shows
   * rank type 17).
   */
  RankItemInfo: repeated.message(1, ProfRank_proto.RankItemInfo),
  value: required.int32(2),
});
export interface Activity112RankFirstDataRet extends ReturnType<typeof Activity112RankFirstDataRet> {}

export const Activity112RankData = () => ({
  /** The `type` of the `activity112` entry. */
  rankType: required.int32(1),
  /** The rank request leaves it out. */
  page: optional.int32(2),
});
export interface Activity112RankData extends ReturnType<typeof Activity112RankData> {}

export const Activity112RankDataRet = () => ({
  /** The player's rank; 0 or less: not ranked. */
  SelfRank: optional.int32(1),
  /** The ranking, by rank from first place. */
  RankInfo: repeated.message(2, ProfRank_proto.RankItemInfo),
  Version: required.int32(3),
  selfScore: optional.int32(4),
});
export interface Activity112RankDataRet extends ReturnType<typeof Activity112RankDataRet> {}

export const HPWordsExchangeInfo = () => ({
  LeftExchangeTimes: repeated.int32(1),
  ActivityLeftTime: required.int32(2),
});
export interface HPWordsExchangeInfo extends ReturnType<typeof HPWordsExchangeInfo> {}

export const HPWordsExchange = () => ({
  Type: required.int32(1),
  ItemId: optional.int32(2),
});
export interface HPWordsExchange extends ReturnType<typeof HPWordsExchange> {}

export const HPHolidayTreasure = () => ({
  Version: optional.int32(1, 1),
});
export interface HPHolidayTreasure extends ReturnType<typeof HPHolidayTreasure> {}

export const HPHolidayTreasureRet = () => ({
  LeftTimes: required.int32(1),
});
export interface HPHolidayTreasureRet extends ReturnType<typeof HPHolidayTreasureRet> {}

export const ExpeditionArmoryStage = () => ({
  stage: required.int32(1),
  needExp: required.int32(2),
  curExp: required.int32(3),
  personalStageExp: required.int32(4),
});
export interface ExpeditionArmoryStage extends ReturnType<typeof ExpeditionArmoryStage> {}

export const HPExpeditionArmoryInfo = () => ({
  version: optional.int32(1, 1),
});
export interface HPExpeditionArmoryInfo extends ReturnType<typeof HPExpeditionArmoryInfo> {}

export const HPExpeditionArmoryInfoRet = () => ({
  curStage: required.int32(1),
  expeditionArmoryStage: repeated.message(2, ExpeditionArmoryStage),
  leftTime: required.int32(3),
});
export interface HPExpeditionArmoryInfoRet extends ReturnType<typeof HPExpeditionArmoryInfoRet> {}

export const HPExpeditionArmoryItemUse = () => ({
  id: required.int32(1),
  count: required.int32(2),
});
export interface HPExpeditionArmoryItemUse extends ReturnType<typeof HPExpeditionArmoryItemUse> {}

export const ExpeditionArmoryRankItem = () => ({
  playerId: required.int32(1),
  exp: required.int32(2),
  rank: required.int32(3),
  name: required.string(4),
});
export interface ExpeditionArmoryRankItem extends ReturnType<typeof ExpeditionArmoryRankItem> {}

export const HPExpeditionArmoryRanking = () => ({});
export interface HPExpeditionArmoryRanking extends ReturnType<typeof HPExpeditionArmoryRanking> {}

export const HPExpeditionArmoryRankingRet = () => ({
  selfRank: required.int32(1),
  selfTotalExp: required.int32(2),
  rankItem: repeated.message(3, ExpeditionArmoryRankItem),
});
export interface HPExpeditionArmoryRankingRet extends ReturnType<typeof HPExpeditionArmoryRankingRet> {}

export const HPGemCompoundInfo = () => ({});
export interface HPGemCompoundInfo extends ReturnType<typeof HPGemCompoundInfo> {}

export const HPGemCompoundInfoRet = () => ({
  leftTime: required.int32(1),
});
export interface HPGemCompoundInfoRet extends ReturnType<typeof HPGemCompoundInfoRet> {}

export const HPGemCompound = () => ({
  levelUpGemItemId: required.int32(1),
  costGemItemId: required.int32(2),
});
export interface HPGemCompound extends ReturnType<typeof HPGemCompound> {}

export const HPGemCompoundRet = () => ({
  leftTime: required.int32(1),
});
export interface HPGemCompoundRet extends ReturnType<typeof HPGemCompoundRet> {}

export const HPStarEvaluation = () => ({
  version: optional.int32(1, 1),
});
export interface HPStarEvaluation extends ReturnType<typeof HPStarEvaluation> {}

export const HPStarEvaluationClick = () => ({
  version: optional.int32(1, 1),
});
export interface HPStarEvaluationClick extends ReturnType<typeof HPStarEvaluationClick> {}

export const HPStarEvaluationRet = () => ({
  status: required.int32(1),
});
export interface HPStarEvaluationRet extends ReturnType<typeof HPStarEvaluationRet> {}

export const HPStarEvaluationReward = () => ({
  version: optional.int32(1, 1),
});
export interface HPStarEvaluationReward extends ReturnType<typeof HPStarEvaluationReward> {}

export const HPInviteFriendInfo = () => ({});
export interface HPInviteFriendInfo extends ReturnType<typeof HPInviteFriendInfo> {}

export const HPInviteFriendInfoRet = () => ({
  myInviteCode: required.string(1),
  inviteAmount: required.int32(2),
  isExchanged: required.bool(3),
  gotAwardCfgId: repeated.int32(4),
});
export interface HPInviteFriendInfoRet extends ReturnType<typeof HPInviteFriendInfoRet> {}

export const HPExchangeInviteCode = () => ({
  inviteCode: required.string(1),
});
export interface HPExchangeInviteCode extends ReturnType<typeof HPExchangeInviteCode> {}

export const HPExchangeInviteCodeRet = () => ({
  inviteAmount: required.int32(1),
});
export interface HPExchangeInviteCodeRet extends ReturnType<typeof HPExchangeInviteCodeRet> {}

export const HPInviteFriendGetRewardInfo = () => ({
  cfgId: required.int32(1),
});
export interface HPInviteFriendGetRewardInfo extends ReturnType<typeof HPInviteFriendGetRewardInfo> {}

export const HPInviteFriendGetRewardInfoRet = () => ({
  gotAwardCfgId: repeated.int32(1),
});
export interface HPInviteFriendGetRewardInfoRet extends ReturnType<typeof HPInviteFriendGetRewardInfoRet> {}

export const HPTaxiCodeInfo = () => ({});
export interface HPTaxiCodeInfo extends ReturnType<typeof HPTaxiCodeInfo> {}

export const HPTaxiCodeInfoRet = () => ({
  isExchanged: required.int32(1),
  taxiCode: optional.string(2),
});
export interface HPTaxiCodeInfoRet extends ReturnType<typeof HPTaxiCodeInfoRet> {}

export const HPExchangeTaxiCode = () => ({
  gameKey: required.string(1),
});
export interface HPExchangeTaxiCode extends ReturnType<typeof HPExchangeTaxiCode> {}

export const HPExchangeTaxiCodeRet = () => ({
  isExchanged: required.int32(1),
  taxiCode: optional.string(2),
});
export interface HPExchangeTaxiCodeRet extends ReturnType<typeof HPExchangeTaxiCodeRet> {}

export const SnowfieldCell = () => ({
  index: required.int32(1),
  status: required.int32(2),
  award: optional.string(3),
});
export interface SnowfieldCell extends ReturnType<typeof SnowfieldCell> {}

export const HPSnowfieldTreasureInfo = () => ({});
export interface HPSnowfieldTreasureInfo extends ReturnType<typeof HPSnowfieldTreasureInfo> {}

export const HPSnowfieldTreasureInfoRet = () => ({
  activityLeftTime: required.int32(1),
  curPhyc: required.int32(2),
  maxPhyc: required.int32(3),
  nextSearchPhyc: required.int32(4),
  nextPhycRecoverTime: required.int32(5),
  snowfieldCell: repeated.message(6, SnowfieldCell),
  mode: required.int32(7),
  continueSearchLeftTime: optional.int32(8),
  curStage: required.int32(9),
  totalStage: required.int32(10),
  todayBuyPhycTimes: required.int32(12),
  nextBuyPhycGold: required.int32(13),
  isExchangedFinal: required.bool(14),
});
export interface HPSnowfieldTreasureInfoRet extends ReturnType<typeof HPSnowfieldTreasureInfoRet> {}

export const HPSnowfieldBuyPhyc = () => ({});
export interface HPSnowfieldBuyPhyc extends ReturnType<typeof HPSnowfieldBuyPhyc> {}

export const HPSnowfieldPhycSyncS = () => ({
  curPhyc: required.int32(1),
  nextPhycRecoverTime: required.int32(2),
  todayBuyPhycTimes: required.int32(3),
  nextBuyPhycGold: required.int32(4),
});
export interface HPSnowfieldPhycSyncS extends ReturnType<typeof HPSnowfieldPhycSyncS> {}

export const HPSnowfieldExchange = () => ({});
export interface HPSnowfieldExchange extends ReturnType<typeof HPSnowfieldExchange> {}

export const HPSnowfieldExchangeRet = () => ({
  isExchangedFinal: required.bool(1),
});
export interface HPSnowfieldExchangeRet extends ReturnType<typeof HPSnowfieldExchangeRet> {}

export const HPSnowfieldSearch = () => ({
  snowfieldCellIndex: required.int32(1),
});
export interface HPSnowfieldSearch extends ReturnType<typeof HPSnowfieldSearch> {}

export const HPSnowfieldSearchRet = () => ({
  snowfieldCell: required.message(1, SnowfieldCell),
  nextSearchCostPhyc: required.int32(2),
  continueSearchLeftTime: optional.int32(3),
  curStage: optional.int32(4),
  mode: optional.int32(5),
});
export interface HPSnowfieldSearchRet extends ReturnType<typeof HPSnowfieldSearchRet> {}

export const HPSetContinueSearchMode = () => ({
  type: required.int32(1),
});
export interface HPSetContinueSearchMode extends ReturnType<typeof HPSetContinueSearchMode> {}

export const HPSetContinueSearchModeRet = () => ({
  mode: required.int32(1),
  snowfieldCell: repeated.message(2, SnowfieldCell),
  nextSearchCostPhyc: required.int32(3),
  continueSearchLeftTime: optional.int32(4),
});
export interface HPSetContinueSearchModeRet extends ReturnType<typeof HPSetContinueSearchModeRet> {}

export const HPRouletteInfo = () => ({});
export interface HPRouletteInfo extends ReturnType<typeof HPRouletteInfo> {}

export const HPRouletteInfoRet = () => ({
  leftTime: required.int32(1),
  rouletteLeftTimes: required.int32(2),
  curCredits: required.int32(3),
  todayAccRechargeNum: required.int32(4),
});
export interface HPRouletteInfoRet extends ReturnType<typeof HPRouletteInfoRet> {}

export const HPRouletteRotate = () => ({
  times: required.int32(1),
});
export interface HPRouletteRotate extends ReturnType<typeof HPRouletteRotate> {}

export const HPRouletteRotateRet = () => ({
  awardsCfgId: repeated.int32(1),
  rouletteLeftTimes: required.int32(2),
  curCredits: required.int32(3),
});
export interface HPRouletteRotateRet extends ReturnType<typeof HPRouletteRotateRet> {}

export const HPRouletteCreditsExchange = () => ({
  cfgId: required.int32(1),
});
export interface HPRouletteCreditsExchange extends ReturnType<typeof HPRouletteCreditsExchange> {}

export const HPRouletteCreditsExchangeRet = () => ({
  leftTime: required.int32(1),
  curCredits: required.int32(2),
});
export interface HPRouletteCreditsExchangeRet extends ReturnType<typeof HPRouletteCreditsExchangeRet> {}

export const HPLuckyBoxRet = () => ({
  leftTime: required.int32(1),
  cfgId: required.int32(2),
  itemCfgId: repeated.int32(3),
  goCfgId: repeated.int32(4),
});
export interface HPLuckyBoxRet extends ReturnType<typeof HPLuckyBoxRet> {}

export const HPLuckBoxExchange = () => ({
  cfgId: required.int32(1),
});
export interface HPLuckBoxExchange extends ReturnType<typeof HPLuckBoxExchange> {}

export const HPLuckBoxExchangeRet = () => ({
  leftTime: required.int32(1),
  goCfgId: repeated.int32(2),
});
export interface HPLuckBoxExchangeRet extends ReturnType<typeof HPLuckBoxExchangeRet> {}

export const HPTreasureRaiderInfoSync = () => ({
  leftTime: required.int32(1),
  items: optional.string(2),
  freeTreasureTimes: required.int32(3),
  leftTreasureTimes: required.int32(4),
  onceCostGold: required.int32(5),
  tenCostGold: required.int32(6),
});
export interface HPTreasureRaiderInfoSync extends ReturnType<typeof HPTreasureRaiderInfoSync> {}

export const HPTreasureRaiderSearch = () => ({
  searchTimes: required.int32(1),
});
export interface HPTreasureRaiderSearch extends ReturnType<typeof HPTreasureRaiderSearch> {}

export const HPTreasureBoxConfirmRet = () => ({
  version: required.int32(1),
});
export interface HPTreasureBoxConfirmRet extends ReturnType<typeof HPTreasureBoxConfirmRet> {}

export const HPCommendationTribe = () => ({
  curStage: required.int32(1),
  leftCount: required.int32(2),
  costGold: required.int32(3),
  curLuckyValue: required.int32(4),
  leftTime: required.int32(5),
});
export interface HPCommendationTribe extends ReturnType<typeof HPCommendationTribe> {}

export const HPCommendationTribeLuck = () => ({
  rewards: required.string(1),
});
export interface HPCommendationTribeLuck extends ReturnType<typeof HPCommendationTribeLuck> {}

export const HPFortuneInfo = () => ({
  rechargeValue: required.int32(1),
  curGiftValue: required.int32(2),
  leftRechargeValue: required.int32(3),
  leftTime: required.int32(4),
});
export interface HPFortuneInfo extends ReturnType<typeof HPFortuneInfo> {}

export const HPFortuneDraw = () => ({
  getGold: required.int32(1),
});
export interface HPFortuneDraw extends ReturnType<typeof HPFortuneDraw> {}

export const HPRouletteMoneyInfo = () => ({});
export interface HPRouletteMoneyInfo extends ReturnType<typeof HPRouletteMoneyInfo> {}

export const HPRouletteMoneyInfoRet = () => ({
  leftTime: required.int32(1),
  rouletteLeftTimes: required.int32(2),
  yuanBaoCount: required.int32(3),
});
export interface HPRouletteMoneyInfoRet extends ReturnType<typeof HPRouletteMoneyInfoRet> {}

export const HPRouletteMoneyRotate = () => ({
  times: required.int32(1),
});
export interface HPRouletteMoneyRotate extends ReturnType<typeof HPRouletteMoneyRotate> {}

export const HPRouletteMoneyRotateRet = () => ({
  awardsCfgId: repeated.int32(1),
  rouletteLeftTimes: required.int32(2),
  yuanBaoCount: required.int32(3),
});
export interface HPRouletteMoneyRotateRet extends ReturnType<typeof HPRouletteMoneyRotateRet> {}

export const HPRouletteGossipInfo = () => ({});
export interface HPRouletteGossipInfo extends ReturnType<typeof HPRouletteGossipInfo> {}

export const HPRouletteGossipInfoRet = () => ({
  leftTime: required.int32(1),
  rouletteLeftTimes: required.int32(2),
  refreshGold: required.int32(3),
  awardsCfg: repeated.message(4, AwardsCfg),
  needGold: required.int32(5),
});
export interface HPRouletteGossipInfoRet extends ReturnType<typeof HPRouletteGossipInfoRet> {}

export const HPRouletteGossipRefresh = () => ({});
export interface HPRouletteGossipRefresh extends ReturnType<typeof HPRouletteGossipRefresh> {}

export const HPRouletteGossipRotate = () => ({
  times: required.int32(1),
});
export interface HPRouletteGossipRotate extends ReturnType<typeof HPRouletteGossipRotate> {}

export const AwardsCfg = () => ({
  id: required.int32(1),
  isGet: required.bool(2),
});
export interface AwardsCfg extends ReturnType<typeof AwardsCfg> {}

export const HPRouletteGossipRotateRet = () => ({
  awardsCfg: required.message(1, AwardsCfg),
  rouletteLeftTimes: required.int32(2),
  needGold: required.int32(3),
});
export interface HPRouletteGossipRotateRet extends ReturnType<typeof HPRouletteGossipRotateRet> {}

export const HPBuybeastRet = () => ({});
export interface HPBuybeastRet extends ReturnType<typeof HPBuybeastRet> {}
