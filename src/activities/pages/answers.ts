/*
 * Gives types to the answers that activity pages keep in MyData, and adds nothing at run time.
 * ActivityPage builds the key from its row's activityId and goes through an untyped record, so the
 * compiler does not notice a different spelling: the id "302" becomes Activity302info.
 */
import type {
  HPAccConsumeInfoRet,
  HPFreshEightLoginInfo,
  HPFund,
  HPGetActivity315InfoRet,
  HPGetActivity401Info,
  HPGetRechargeDayInfoRet,
  HPGetRechargeValueInfoRet,
  HPGetTaskActivityInfoRet,
  HPMonthCardInfoRet,
  HPSuperGifts,
  HPTotalOnlineTimeInfo,
} from "#schema/Activity_proto.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";

/** The last answers for the pages and icons of activities, stored in the player's state by the server's number. */
declare module "#shell/start/MyData.ts" {
  interface PlayerState {
    Activity101info: HPFreshEightLoginInfo | null;
    Activity103info: HPTotalOnlineTimeInfo | null;
    Activity104info: HPGetTaskActivityInfoRet | null;
    Activity106info: HPSuperGifts | null;
    Activity108info: HPAccConsumeInfoRet | null;
    Activity109info: { RankItemInfo: RankItemInfo[] } | null;
    Activity112info: { RankItemInfo: RankItemInfo[] } | null;
    Activity302info: HPFund | null;
    Activity303info: HPSuperGifts | null;
    Activity304info: HPSuperGifts | null;
    Activity305info: HPSuperGifts | null;
    /**
     * ActivityPage puts the whole activityId into the key but parses only its leading digits as
     * the server's number: "307Low" would give this key and the number 307.
     */
    Activity307Lowinfo: HPMonthCardInfoRet | null;
    Activity307Highinfo: HPMonthCardInfoRet | null;
    Activity311info: HPGetRechargeDayInfoRet | null;
    Activity312info: HPGetRechargeValueInfoRet | null;
    Activity315info: HPGetActivity315InfoRet | null;
    Activity401info: HPGetActivity401Info | null;
  }
}
