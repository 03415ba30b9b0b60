/*
 * Builds the functions with which screens load activities, claim rewards and draw. The names
 * listed after a message id are the fields to send, and the caller passes their values in that
 * order, before its callback. Functions that only load are wrapped in question, while claims and
 * draws are not. The sorting in repeatable.ts goes by the message names and agrees: INFO in a name
 * lets the same request go out again while one is under way.
 */
import { code } from "#schema/HP_proto.ts";
import { NetConst } from "../older/NetConst.ts";
import { done, event, question, record } from "./forms.ts";

// First days, signing in and online time

export const GetEightDayInfo = question(record(code.FRESH_INFO_EIGHT_LOGIN_REWARDS_C));
export const GetEightDayReward = record(code.FRESH_GET_EIGHT_LOGIN_REWARDS_C, ["awardId"]);
export const GetSevenDayInfo = question(record(code.ACTIVITY_102_INFO_C));
export const GetSevenDayReward = record(code.ACTIVITY_102_GET_AWARD_C, ["awardId"]);
/**
 * Activity 210 is easily confused with 102, which GetSevenDayInfo loads. Both states have the type
 * HPSevenDayInfo, so the compiler does not notice a mix-up.
 */
export const GetActivity210Info = question(record(code.ACTIVITY_SEVEN_DAYS_INFO));
export const GetActivity210Reward = record(code.ACTIVITY_SEVEN_DAYS_AWARD, ["awardId"]);
export const GetSignInfo = question(record(code.ACTIVITY202_SIGNIN_INFO_C));
export const GetSignReward = record(code.ACTIVITY_202_REWARD_C);
export const GetOnlineRewardInfo = question(record(code.ACTIVITY103_LOGIN_TIME_INFO_C));
export const GetOnlineReward = record(code.ACTIVITY_103_REWARD_C);

// Tasks, spending and draws of single activities

export const GetOneActivityInfo = question(record(code.ACTIVITY_TASK_ACTIVITY_INFO_C, ["activityId"]));
export const GetOneActivityReward = record(code.ACTIVITY_TASK_ACTIVITY_AWARD_C, ["activityId", "taskId"]);
/**
 * Takes no taskId, unlike the claim above, since it is for the activity as a whole.
 */
export const GetOneActivityAwardByOneKey = record(code.ACTIVITY_TASK_ACTIVITY_AWARD_ONE_KEY, ["activityId"]);
export const GetTimelimiteInfo = question(record(code.ACTIVITY_203_INFO_C));
export const GetActivity108Info = question(record(code.ACC_CONSUME_INFO_C));
export const GetActivity108Award = record(code.GET_ACC_CONSUME_AWARD_C, ["AwardCfgId"]);
export const GetActivity211Info = question(record(code.ACTIVITY_211_INFO));
export const GetActivity211Draw = record(code.ACTIVITY_211_DRAW, ["index"]);
export const GetActivity211GetAward = record(code.ACTIVITY_211_GET_AWARD, ["index"]);
export const GetActivity401Info = question(record(code.ACTIVITY_401_INFO));
/**
 * The caller gives only the first two values, and isGetAll goes along as a fixed 0. So (3, 1)
 * sends getAwardId 3, index 1 and isGetAll 0.
 */
export const GetActivity401Reward = record(code.ACTIVITY_401_GET_AWARD, ["getAwardId", "index"], {
  isGetAll: 0,
});
export const GetActivity404Info = question(record(code.ACTIVITY_404_INFO));
export const GetActivity404Draw = record(code.ACTIVITY_404_DRAW, ["chooseId", "isTen"]);
export const SetActivity404UpHero = record(code.ACTIVITY_404_CHOOSE, ["chooseId"]);

// Black market

export const getBlackMarketInfo = question(event(code.ACTIVITY_201_INFO_C, ["type"]));
export const blackMarketFlush = done(code.ACTIVITY_201_REFRESH_C, ["type"]);
export const blackMarketGetBox = done(code.ACTIVITY_201_AWARD_C, ["type", "awardId"]);
export const luckDraw = event(code.ACTIVITY_201_DRAW_C, ["type", "num"]);

/**
 * Kept apart because the exported function accepts a market type that the message has no place
 * for. Neither it nor a callback is passed on.
 */
const askForLogs = question(done(code.ACTIVITY_201_RECORD_INFO));
/** The logs of both markets are sent as a push. */
export const getBlackMarketLogs = (_type: number) => askForLogs();

// Exchanges and codes

export const UseCDKey = record(code.USE_CDK_C, ["cdkey"]);
export const getGold = record(NetConst.GW_CLIENT_GET_GOLD, ["m_nGetGoldId"]);
