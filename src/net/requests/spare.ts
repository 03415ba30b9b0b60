/*
 * Defines further requests with the factories of forms.ts, mostly with ids from NetConst. `event`,
 * for example, takes the message id, the names of the fields that the caller fills, fields with
 * fixed values, and a function that gets the reply. Where this is not enough, a small function
 * wraps the request to check something first, to chain two requests or to put a single id into a
 * list. Some replies are also written to MyData, and reqFirend reads the friend ids from there
 * before it sends.
 */
import type { BattleReport } from "#declarations/BattleReport.ts";
import { classIfLoaded } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { FRIEND_OPT, RankType } from "#declarations/social.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { NetConst } from "../older/NetConst.ts";
import { GetSealKingInfo } from "./arena.ts";
import {
  always,
  type Callback,
  done,
  event,
  form,
  members,
  olderFight,
  question,
  quietly,
  record,
  retCode,
} from "./forms.ts";
import { getRankFirstData } from "./rankings.ts";
import type { Drop } from "./rewards.ts";

/** Requests that nothing in the game sends. The trial server does not answer most of them. */

// First days, online time and exchanges

export const onlineReward = event(NetConst.GW_CLIENT_ONLINE_REWARD, ["m_nPrizeId"]);
export const sendLoginSevenDays = done(NetConst.GW_CLIENT_LOGIN_7DAY_REWARD, ["m_nDay"]);
export const createUser7Day = event(NetConst.GW_CLIENT_7_DAYS_PROGRESS_REWARD, ["id"]);
export const createUser7DayReward = event(NetConst.GW_CLIENT_7_DAYS_DAILY_REWARD, ["id"]);
/**
 * The exchange types have a message id each, so the type is not among the fields.
 */
export const activityType1 = event(NetConst.GW_CLIENT_EXCHANGE_TYPE_1, ["id"]);
export const activityType3 = event(NetConst.GW_CLIENT_EXCHANGE_TYPE_3, ["id"]);
export const activityType4 = event(NetConst.GW_CLIENT_EXCHANGE_TYPE_4, ["id"]);
export const activityType6 = event(NetConst.GW_CLIENT_EXCHANGE_TYPE_6, ["id"]);
/**
 * Keeps only the json of the reply. If there is no reply object, `?.` yields undefined, which then
 * replaces the value stored before.
 */
export const get_type1 = question(
  event(NetConst.GW_CLIENT_GET_LIMIT_TYPE1, [], {}, (info) => {
    MyData.limitActivity_type1 = info?.json;
  }),
);

// Arena, remote battle and friends' bosses

export const getStageBattleReport = question(event(NetConst.GW_CLIENT_GET_STAGE_REPORT));
export const buyArenaTicket = event(NetConst.GW_CLIENT_BUY_TICKET, ["m_nBuyCount"]);
export const stageSetDefCardArr = always(done(NetConst.GW_CLIENT_SET_DEF_CARD_ARR, ["upCardIndexArr"]));
export const remoteBattleBuy = event(NetConst.GW_CLIENT_REMOTE_BUY, ["buyID", "buyNum"]);
export const getBoss = question(event(NetConst.GW_CLIENT_GET_FRIEND_BOSS, ["friendUserID"]));

// Chapters, trials, intelligence tasks and the space copy

export const hookSelectPlace = done(NetConst.GW_CLIENT_HOOK_SELECT_POS, ["selectBarrierID"]);
export const towerBuyMagicCrystal = done(NetConst.GW_CLIENT_BUY_MAGICCRYSTAL, ["m_nCount"]);

/**
 * Turns the reply into the two arguments of the callback. The drop is passed on only if team 1 has
 * won: with a winTeamID of 2 the callback gets the report and null, even if the reply holds a
 * jsonDrop. Without params the report is undefined and the drop null.
 */
const trial = form<[report: BattleReport, drop: Drop | null]>(({ params }) => [
  params?.jsonReport,
  params?.jsonReport.winTeamID === 1 ? params.jsonDrop : null,
]);
export const testBattle = trial(NetConst.GW_CLIENT_TEST_BATTLE, ["trialID", "upCardIndexArr"]);
export const pubFlush = done(NetConst.GW_CLIENT_PUB_REFRESH_TASK);
export const pubBeginTask = done(NetConst.GW_CLIENT_PUB_BEGIN_TASK, ["taskIndex", "cardIndexArr"]);
export const pubEndTask = done(NetConst.GW_CLIENT_PUB_END_TASK, ["m_vecTaskIndexArr"]);
export const pubEndTaskQuick = done(NetConst.GW_CLIENT_PUB_END_TASK_QUICK, ["taskIndex"]);
export const setTeam = always(event(NetConst.GW_CLIENT_MIRAGE_SET_TEAM, ["m_vecCard"]));
export const spaceBattle = olderFight(NetConst.GW_CLIENT_MIRAGE_BATTLE, [
  "m_nCardId",
  "m_nTargetId",
  "m_nJumpBattle",
]);
export const spaceUseItem = retCode(NetConst.GW_CLIENT_MIRAGE_USE_ITEM, ["m_nTargetId", "m_nItemIndex"]);
export const spaceGetReward = retCode(NetConst.GW_CLIENT_MIRAGE_GET_AWARD, ["m_nTargetId"]);
export const spaceNextFloor = retCode(NetConst.GW_CLIENT_MIRAGE_NEXT_FLOOR);
export const spaceInnerItem = members("m_nItemId")(NetConst.GW_CLIENT_MIRAGE_CREATE_ITEM);

// Debug window

const command = always(done(NetConst.GW_CLIENT_GMCODE, ["orderStr"]));

/** Sends a command of the debug window, and shows a notice when it was executed. */
export const GM = (text: string) => command(text, () => classIfLoaded("TipsViewSystem")?.show(lang(442)));

// Draws

export const RefreshDreamDraw = record(code.DRAW_REFRESH);
export const randomCardByTimeSpace = event(NetConst.GW_CLIENT_TIME_SPACE_CRACK, ["m_nID"]);

/** The callback is called only if it has an owner. */
const ownedInfo = form<[info: any]>(({ params }, owner) => (owner ? [params?.jsonInfo] : undefined));
export const threeHundred = ownedInfo(NetConst.GW_CLIENT_DRAW_300, ["m_nOpt"]);

// Guild

export const myUnionInfo = question(event(code.GUILD_GET_INFO_C));
export const unionShopFlush = event(NetConst.GW_CLIENT_UNION_SHOP_FLUSH);
export const unionShopBuy = event(NetConst.GW_CLIENT_UNION_SHOP_BUY, ["m_nBuyID", "m_nBuyNum"]);
export const unionBuy = event(NetConst.GW_CLIENT_UNION_BUY, ["m_nBuyID", "m_nBuyNum"]);

// Heroes and god weapons

export const worldTreeRandomCard = done(NetConst.GW_CLIENT_WORLDTREE_RANDOMCARD, ["raceID"], { times: 1 });
export const worldTreeCardSwap = done(NetConst.GW_CLIENT_WORLDTREE_SWAPCARD, ["cardIndex"]);
export const worldTreeCardSwapYes = done(NetConst.GW_CLIENT_WORLDTREE_SWAPCARD_YES, ["cardIndex"]);

/** The callback is called only if it has an owner. */
const ownedEvent = form<"event">((reply, owner) => (owner ? [reply] : undefined));
export const ronghunOpt = ownedEvent(NetConst.GW_CLIENT_fUSHION_SOUL, ["m_nOpt", "m_nCardIndex", "m_nTimes"]);
export const godWeaponTask = event(NetConst.GW_CLIENT_GODWEAPON_TASK, ["godWID"]);
export const godWeaponUpLevel = event(NetConst.GW_CLIENT_GODWEAPON_UP, ["godWID"]);
export const godWeaponUpSkill = event(NetConst.GW_CLIENT_GODWEAPON_UPSKILL, ["godWID"]);

/**
 * The bare request. sendStrong adds the bookkeeping that has to follow the reply.
 */
const strongReward = event(NetConst.GW_CLIENT_BE_STRONG_REWARD, ["m_nCardID"]);

/**
 * Nothing is recorded until the reply arrives. Then the order is: the caller's callback, the list
 * of rewarded heroes, the red dot, the event. The callback therefore still sees the list without
 * the new id, while listeners of STRONG_UPDATE see it with the id.
 */
export function sendStrong(hero: number, callback?: Callback<[reply: any]>, owner?: unknown): void {
  strongReward(hero, (reply) => {
    callback?.call(owner, reply);
    const { beStrong } = MyData.user.json;
    if (beStrong) {
      // The list does not exist before the first reward, so it is created here and stored in the
      // user's data at the same time.
      const rewarded: number[] = (beStrong.rewardcardIDMap ??= []);
      // The id is taken from the reply and not from `hero`.
      const id = reply.params?.m_nCardID;
      // Keeps each id in the list once, even if the same reward is answered twice.
      if (!rewarded.includes(id)) rewarded.push(id);
    }
    // Has to come after the push, so that a check based on the user's data finds the new id there.
    classIfLoaded("BeStrongData")?.checkRed();
    // Sent even if the user has no beStrong data and nothing was recorded.
    EventMgr.dispatch(GameEvent.STRONG_UPDATE);
  });
}

// Items

export const changeEquip = done(NetConst.GW_CLIENT_ITEM_CHANGE, ["costId", "targetId", "count"]);
export const convert = done(NetConst.GW_CLIENT_MEDAL_SWITCH, ["m_nID", "m_nCardIndex"]);
export const marketBuy = done(NetConst.GW_CLIENT_MARKET_BUY, ["m_nBuyindex"]);

// Rankings

const olderRank = (m_nType: number) => question(event(NetConst.GW_CLIENT_GET_RANK, [], { m_nType }));
/**
 * These four rankings share one message id. They differ in m_nType, which olderRank fixes, so
 * callers do not pass it.
 */
export const hookRank = olderRank(RankType.RANK_TYPE_BARRIER);
export const battlePowerRank = olderRank(RankType.RANK_TYPE_BATTLEPOWER);
export const stageRank = olderRank(RankType.RANK_TYPE_STAGE);
export const getFriendRank = olderRank(RankType.RANK_TYPE_FRIEND_BOSS);
/**
 * The same function under a second name, so a change to getRankFirstData applies here too.
 * GetSealKingRecord below is such an alias as well.
 */
export const GetRankRedState = getRankFirstData;
export const GetSealKingRecord = GetSealKingInfo;
export const worship = event(NetConst.GW_CLIENT_WORSHIP, ["m_nRankId"]);

// Shops and offers

export const commonShopBuy = quietly(NetConst.GW_CLIENT_COMMON_SHOP_BUY, [
  "m_nShopType",
  "m_nGoodsId",
  "m_nCount",
]);
export const shopHeroFlush = event(NetConst.GW_CLIENT_HERO_SHOP_FLUSH);
export const shopHeroBuy = event(NetConst.GW_CLIENT_HERO_SHOP_BUY, ["m_ngoodIndex", "m_ngoodNum"]);
export const wishPoolBuy = done(NetConst.GW_CLIENT_WISHPOOL_BUY, ["count"]);
export const wishPoolShopBuy = event(NetConst.GW_CLIENT_WISHPOOL_SHOPBUY, ["buyindex", "buyNum"]);
export const wishPoolShopFlush = event(NetConst.GW_CLIENT_WISHPOOL_SHOPFLUSH);
export const dailyShopBuy = event(NetConst.GW_CLIENT_DAILYSHOP_BUY, ["m_nBuyID", "m_nCount"]);
export const recruitShopBuy = event(NetConst.GW_CLIENT_SHOP_RECRUIT, ["m_nBuyID", "m_nBuyNum"]);
export const firstRechargeReward = event(NetConst.GW_CLIENT_FIRST_RECHARGE_REWARD, [
  "firstRechargeID",
  "day",
]);
export const welfarePackage = event(NetConst.GW_CLIENT_WELFARE_PACKAGE_BUY, ["id"]);
export const levelFundGetReward = event(NetConst.GW_CLIENT_LEVEL_FUND_REWARD, ["id"]);
export const vipPackageBuy = event(NetConst.GW_CLIENT_VIP_BUY, ["lv"]);

// Friends

const mostFriends = 100;
/**
 * Makes the request for one friend operation. All of them use the same message id; m_nOpt is fixed
 * here and the caller passes only the target.
 */
const operate = (m_nOpt: FRIEND_OPT) => done(NetConst.GW_CLIENT_FRIEND_OPT, ["m_nTargetID"], { m_nOpt });
const request = operate(FRIEND_OPT.FRIEND_OPT_REQUEST);

/** Sends a friend request, unless that is impossible. */
export function reqFirend(player: number, callback?: Callback, owner?: unknown): void {
  // The limit is tested first: with 99 friends the request can go out, with 100 this notice
  // appears, even for a player who is already a friend. In both refused cases nothing is sent and
  // the callback is not called. getFriend in social.ts fills friendIdArr.
  if (MyData.friendIdArr.length >= mostFriends) classIfLoaded("TipsViewSystem")?.show(lang(324));
  else if (MyData.friendIdArr.includes(player)) classIfLoaded("TipsViewSystem")?.show(lang(321));
  else request(player, callback, owner);
}

/**
 * Goes out without the two tests that reqFirend makes, and with an id from `code`.
 */
export const ApplyFriend = done(code.FRIEND_APPLY_C, ["TargetId"]);
export const removeFriend = operate(FRIEND_OPT.FRIEND_OPT_REMOVE);
export const addBlackFriend = operate(FRIEND_OPT.FRIEND_OPT_BLACK);
export const recvHeart = operate(FRIEND_OPT.FRIEND_OPT_RECV);
/**
 * Built with `event` and not with `operate`, because oneKeyFriendHeart hands the reply on to its
 * caller.
 */
export const giveHeart = event(NetConst.GW_CLIENT_FRIEND_OPT, ["m_nTargetID"], {
  m_nOpt: FRIEND_OPT.FRIEND_OPT_GIVE,
});

/** This id means all friends at once. */
const everybody = 0;
/**
 * The same message and operation as recvHeart, but made with `event`, whose callback gets the
 * reply. oneKeyFriendHeart needs it as its first result.
 */
const receive = event(NetConst.GW_CLIENT_FRIEND_OPT, ["m_nTargetID"], { m_nOpt: FRIEND_OPT.FRIEND_OPT_RECV });

/**
 * Collects the gifts of all friends, then sends one to all of them. The second request starts
 * inside the callback of the first, so it is not sent unless the first one was answered. The
 * callback runs once, after both, with the two replies in that order.
 */
export function oneKeyFriendHeart(
  callback?: Callback<[received: ServerMessageEvent, given: ServerMessageEvent]>,
  owner?: unknown,
): void {
  receive(everybody, (received) => giveHeart(everybody, (given) => callback?.call(owner, received, given)));
}

export const handleAllReqFriend = event(NetConst.GW_CLIENT_HANDLE_ALL_REQ_FRIEND, [
  "m_bAccept",
  "m_vecPlayerID",
]);

/**
 * Answers a single friend request through the message for many: player 7 with `accept` true is
 * sent as m_bAccept true and m_vecPlayerID [7].
 */
export function agreeReqFriend(player: number, accept: boolean, callback?: Callback, owner?: unknown): void {
  // The arrow function drops the reply, so the callback runs without arguments, with `owner` as
  // its `this`.
  handleAllReqFriend(accept, [player], () => callback?.call(owner));
}

/**
 * Stores the whole reply, whereas get_type1 keeps only its json. Inside this function `record` is
 * the reply and hides the imported factory of that name.
 */
export const onKeySendFriend = event(NetConst.GW_CLIENT_FRIEND_APPLY_EX, ["m_vecApplyID"], {}, (record) => {
  MyData.friendArr = record;
});
export const searchTreasure = event(NetConst.GW_CLIENT_SEARCH_TREASURE);

// Tasks

export const finishCommonTask = quietly(NetConst.GW_CLIENT_FINISH_COMMON_TASK, [
  "m_nTaskType",
  "m_vectaskID",
]);

/**
 * Makes a function that finishes one task, although the message expects a list: task 5 is sent as
 * m_vectaskID [5].
 */
const finishing = (id: NetConst) => {
  // Created once for each message id and shared by all calls of the returned function.
  const finish = event(id, ["m_vectaskID"]);
  // Callback and owner are passed on unchanged, so the caller gets the reply itself.
  return (taskId: number, callback?: Callback<[reply: any]>, owner?: unknown) =>
    finish([taskId], callback, owner);
};
export const finishAchievementTask = finishing(NetConst.GW_CLIENT_FINISH_ACHIEVEMENT);
export const finishDailyTask = finishing(NetConst.GW_CLIENT_FINISH_DAILY_TASK);
