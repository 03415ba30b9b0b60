// The guild: members, donations, skills, red packets, boss copy and league.
import { optional, repeated, required } from "./message.ts";
import * as Arena_proto from "./Arena_proto.ts";
import * as Battle_proto from "./Battle_proto.ts";
import * as Reward_proto from "./Reward_proto.ts";

export const GuildInfo = () => ({
  /** The guild's id; an application sends it back as `HPApplyGuild.guildId`. */
  id: required.int32(1),
  name: required.string(2),
  /** Keys the table `guildLv`; a row whose `nextId` is 0 is the top level. */
  level: required.int32(3),
  presidentName: required.string(4),
  /** Members now; the guild is full when it equals `memberMax`. */
  memberNum: required.int32(5),
  /** The member cap. */
  memberMax: required.int32(6),
  /** The lowest player level that may apply. */
  joinLv: required.int32(7),
  joinCombat: required.int32(8),
  /** 1 when the player has already applied to this guild, else 0. */
  isApply: required.int32(9),
  /** The guild's fight power, shown in the guild ranking (read as a plain number). */
  totalCombat: required.int64(10),
  /** The guild's place; the lobby's guild list sorts by it ascending and the guild ranking shows it. */
  rank: required.int32(11),
  /** 1 when applications are accepted without a decision, else 0. */
  isAutoJoin: required.int32(12),
  /** The guild notice text. */
  notice: required.string(13),
  /** Guild experience toward the next level; the target is the `exp` of the `guildLv` row of `level`. */
  exp: required.int32(14),
  dayExp: required.int32(15),
  /**
   * The guild's activity; a guardian skill can be raised only when this and `level` reach the requirements of
   * the skill's row.
   */
  active: required.int32(16),
  /** Row id of the table `guildFlag`: the guild's emblem. */
  flag: required.int32(17),
  /** Row id of the table `guildFb`: the guild boss now being fought. */
  guildFbId: required.int32(18),
  /** That boss's remaining hit points; shown as a share of the row's `hp`. */
  guildFbHp: required.int64(19),
  /** The guild's guardian skills, one entry per skill. */
  guildAttrUpInfo: repeated.message(20, GuildInfo_GuildAttrUpInfo),
});
export interface GuildInfo extends ReturnType<typeof GuildInfo> {}

export const GuildInfo_GuildAttrUpInfo = () => ({
  /**
   * Row id of the table `GuildGuardskills`: the skill's present level row (its attribute bonus applies to the
   * members' heroes).
   */
  id: required.int32(1),
  /** Names the guardian skill; the donation request `HPGuildAttrUp` sends it. */
  type: required.int32(2),
  /** Progress toward the level row's `exp`. */
  exp: required.int32(3),
});
export interface GuildInfo_GuildAttrUpInfo extends ReturnType<typeof GuildInfo_GuildAttrUpInfo> {}

export const GuildMemberInfo = () => ({
  /** The player's id. */
  id: required.int32(1),
  name: required.string(2),
  /** The member's guild; 0 means that the player belongs to no guild. */
  guildId: required.int32(3),
  /** Position: 0 member, 2 deputy, 3 leader; 1 is not used. */
  pos: required.int32(4),
  /** Shown as the member's contribution in the member list. */
  totalContribute: required.int32(5),
  dayContribute: required.int32(6),
  /**
   * The member's activity level: row `activeId + 1` of the table `guildMemberActive` is the present level
   * (its attribute bonus applies to the heroes when `activeId` is not 0; its `exp` is the activity needed;
   * `nextId` 0 marks the top), row `activeId + 2` the next level, whose `award` the activity claim gives.
   */
  activeId: required.int32(7),
  /** Today's activity. */
  dayActiveValue: required.int32(8),
  /**
   * Activity gathered toward the next level; the claim is open when it reaches the present level row's `exp`.
   */
  allActiveValue: required.int32(9),
  /** 0 while the member is online; otherwise when the member went offline, in seconds since the epoch. */
  lastOffLineTime: required.int64(10),
  combat: required.int32(11),
  /** 0 before today's donation; afterwards the tier donated (1 to 3, as `HPGuildDonate.type`). */
  donateState: required.int32(12),
  getActiveAwardId: repeated.int32(13),
  getGuildAwardId: repeated.int32(14),
  /**
   * The present row of the table `guildSkill` for each research type; the type is the row id divided by
   * 10000, rounded down (1 to 5); a remainder of 1 by 10000 is the type's first row.
   */
  guildSkillIds: repeated.int32(15),
  /** The player's level. */
  lv: required.int32(16),
  /**
   * The member's guild contribution to spend: the currency of research costs, which the client reports as
   * that currency's amount.
   */
  guildContribute: required.int32(17),
  /**
   * When the player last left a guild, in seconds since the epoch; the client allows a new application or
   * creation only once the cooldown in seconds of the `guildBase` row 21 has passed since then.
   */
  lastExitTime: required.int32(18),
  joinGuildTime: required.int32(19),
  /** The player's head picture id. */
  head: required.int32(20),
  /** The player's head frame id. */
  picframe: required.int32(21),
  /**
   * Research resets made so far; it picks the entry of the cost list of the `guildSkillReset` row named by
   * the skill row's `resetId`, the last entry once it runs past the end.
   */
  guildSkillResetNum: required.int32(22),
  /**
   * The time from which the next guardian donation is allowed, in seconds since the epoch; 0 or a time
   * already past means now.
   */
  guildArrtUpTime: optional.int32(23),
  /** Guardian donations made, per donation option. */
  guildArrtUpNums: repeated.message(24, GuildMemberInfo_GuildAttrUpNums),
  /** 1 when today's guild wage has been claimed, else 0. */
  isGetDayAward: optional.int32(25),
});
export interface GuildMemberInfo extends ReturnType<typeof GuildMemberInfo> {}

export const GuildMemberInfo_GuildAttrUpNums = () => ({
  /** The donation option: 0, 1 or 2, as `HPGuildAttrUp.upType`. */
  type: required.int32(1),
  /**
   * Donations made with that option, held against the option's limit in the `guildBase` row 47 (a limit of 0
   * means none).
   */
  num: required.int32(2),
});
export interface GuildMemberInfo_GuildAttrUpNums extends ReturnType<typeof GuildMemberInfo_GuildAttrUpNums> {}

export const GuildRecordInfo = () => ({
  /**
   * The log entry's kind: 1 joined, 2 left, 3 position changed, 4 donated, 5 notice changed, 6 impeachment
   * started, 7 impeachment succeeded, 8 impeachment failed.
   */
  type: required.int32(1),
  playerId: required.int32(2),
  /** The player the entry is about. */
  playerName: required.string(3),
  /** When it happened, in seconds since the epoch; shown as a date. */
  createTime: required.int64(4),
  /**
   * Kind 3: first a decimal 0 for a demotion or any other number for a promotion, then the new position as a
   * decimal `pos`. Kind 4: the donation tier as a decimal. Kind 5: the new notice text.
   */
  params: repeated.string(5),
});
export interface GuildRecordInfo extends ReturnType<typeof GuildRecordInfo> {}

export const GuildImpeachInfo = () => ({
  state: required.int32(1),
  impeachMember: optional.message(2, GuildMemberInfo),
  agreeMembers: repeated.message(3, GuildMemberInfo),
  startTime: required.int64(4),
  endTime: required.int64(5),
});
export interface GuildImpeachInfo extends ReturnType<typeof GuildImpeachInfo> {}

export const HPGuildInfoSync = () => ({
  guildInfo: required.message(1, GuildInfo),
});
export interface HPGuildInfoSync extends ReturnType<typeof HPGuildInfoSync> {}

export const HPGuildMemberInfoSync = () => ({
  /** The player's own member record. */
  guildMemberInfo: required.message(1, GuildMemberInfo),
});
export interface HPGuildMemberInfoSync extends ReturnType<typeof HPGuildMemberInfoSync> {}

export const HPGetGuildList = () => ({
  /** The client sends 0. */
  index: required.int32(1),
  /** The client sends 100. */
  num: required.int32(2),
});
export interface HPGetGuildList extends ReturnType<typeof HPGetGuildList> {}

export const HPGetGuildListRet = () => ({
  guildInfo: repeated.message(1, GuildInfo),
  value: required.int32(2),
});
export interface HPGetGuildListRet extends ReturnType<typeof HPGetGuildListRet> {}

export const HPApplyGuild = () => ({
  guildId: required.int32(1),
});
export interface HPApplyGuild extends ReturnType<typeof HPApplyGuild> {}

export const HPApplyGuildRet = () => ({
  guildInfo: required.message(1, GuildInfo),
});
export interface HPApplyGuildRet extends ReturnType<typeof HPApplyGuildRet> {}

export const HPCreateGuild = () => ({
  /** At most as many characters as the `common` row 5101 gives (6 when that row is missing). */
  name: required.string(1),
  notice: required.string(2),
  /** 1 to accept applications without a decision, else 0. */
  isAutoJoin: required.int32(3),
  /** The client sends 1. */
  joinLv: optional.int32(4),
  /** The client never sends it. */
  joinCombat: optional.int32(5),
  /** Row id of the table `guildFlag`. */
  flag: required.int32(6),
});
export interface HPCreateGuild extends ReturnType<typeof HPCreateGuild> {}

export const HPCreateGuildRet = () => ({
  value: required.int32(1),
});
export interface HPCreateGuildRet extends ReturnType<typeof HPCreateGuildRet> {}

export const HPSearchGuild = () => ({
  name: required.string(1),
});
export interface HPSearchGuild extends ReturnType<typeof HPSearchGuild> {}

export const HPSearchGuildRet = () => ({
  guildInfo: repeated.message(1, GuildInfo),
  value: required.int32(2),
});
export interface HPSearchGuildRet extends ReturnType<typeof HPSearchGuildRet> {}

export const HPGetGuildInfo = () => ({});
export interface HPGetGuildInfo extends ReturnType<typeof HPGetGuildInfo> {}

export const HPGetGuildInfoRet = () => ({
  /** The player's guild. */
  guildInfo: required.message(1, GuildInfo),
});
export interface HPGetGuildInfoRet extends ReturnType<typeof HPGetGuildInfoRet> {}

export const HPSetGuildNotice = () => ({
  /** The client allows at most 36 characters. */
  notice: required.string(1),
});
export interface HPSetGuildNotice extends ReturnType<typeof HPSetGuildNotice> {}

export const HPSetGuildNoticeRet = () => ({
  succ: required.int32(1),
});
export interface HPSetGuildNoticeRet extends ReturnType<typeof HPSetGuildNoticeRet> {}

export const HPSetGuildName = () => ({
  /** The same length limit as `HPCreateGuild.name`. */
  name: required.string(1),
});
export interface HPSetGuildName extends ReturnType<typeof HPSetGuildName> {}

export const HPSetGuildNameRet = () => ({
  succ: required.int32(1),
});
export interface HPSetGuildNameRet extends ReturnType<typeof HPSetGuildNameRet> {}

export const HPSetGuild = () => ({
  /** 1 to accept applications without a decision, else 0. */
  autoJoin: required.int32(1),
  joinLv: optional.int32(2),
  /** The client never sends it. */
  joinCombat: optional.int32(3),
  /** Row id of the table `guildFlag`. */
  flag: optional.int32(4),
});
export interface HPSetGuild extends ReturnType<typeof HPSetGuild> {}

export const HPSetGuildRet = () => ({
  succ: required.int32(1),
});
export interface HPSetGuildRet extends ReturnType<typeof HPSetGuildRet> {}

export const HPGetGuildMemberList = () => ({});
export interface HPGetGuildMemberList extends ReturnType<typeof HPGetGuildMemberList> {}

export const HPGetGuildMemberListRet = () => ({
  guildMemberInfo: repeated.message(1, GuildMemberInfo),
  value: required.int32(2),
});
export interface HPGetGuildMemberListRet extends ReturnType<typeof HPGetGuildMemberListRet> {}

export const HPGuildMemberOpr = () => ({
  /** The member acted on. */
  playerId: required.int32(1),
  /**
   * 0 makes the member a plain member, 2 a deputy, 3 hands the leadership to the member, 4 expels the member.
   */
  opType: required.int32(2),
});
export interface HPGuildMemberOpr extends ReturnType<typeof HPGuildMemberOpr> {}

export const HPGuildMemberOprRet = () => ({
  guildMemberInfo: required.message(1, GuildMemberInfo),
});
export interface HPGuildMemberOprRet extends ReturnType<typeof HPGuildMemberOprRet> {}

export const HPGetGuildApplyList = () => ({});
export interface HPGetGuildApplyList extends ReturnType<typeof HPGetGuildApplyList> {}

export const HPGetGuildApplyListRet = () => ({
  /** The applicants. */
  guildMemberInfo: repeated.message(1, GuildMemberInfo),
  value: required.int32(2),
});
export interface HPGetGuildApplyListRet extends ReturnType<typeof HPGetGuildApplyListRet> {}

export const HPApplyListOpr = () => ({
  /** The applicant. */
  playerId: required.int32(1),
  /** 1 accepts, 0 refuses. */
  OprType: required.int32(2),
});
export interface HPApplyListOpr extends ReturnType<typeof HPApplyListOpr> {}

export const HPApplyListOprRet = () => ({
  succ: required.int32(1),
});
export interface HPApplyListOprRet extends ReturnType<typeof HPApplyListOprRet> {}

export const HPDissolveGuild = () => ({});
export interface HPDissolveGuild extends ReturnType<typeof HPDissolveGuild> {}

export const HPDissolveGuildRet = () => ({
  succ: required.int32(1),
});
export interface HPDissolveGuildRet extends ReturnType<typeof HPDissolveGuildRet> {}

export const HPGetGuildRecord = () => ({});
export interface HPGetGuildRecord extends ReturnType<typeof HPGetGuildRecord> {}

export const HPGetGuildRecordRet = () => ({
  /** The guild log. */
  guildRecordInfo: repeated.message(1, GuildRecordInfo),
  value: required.int32(2),
});
export interface HPGetGuildRecordRet extends ReturnType<typeof HPGetGuildRecordRet> {}

export const HPGuildExit = () => ({});
export interface HPGuildExit extends ReturnType<typeof HPGuildExit> {}

export const HPGuildGetImpeachInfo = () => ({});
export interface HPGuildGetImpeachInfo extends ReturnType<typeof HPGuildGetImpeachInfo> {}

export const HPGuildGetImpeachInfoRet = () => ({
  guildImpeachInfo: required.message(1, GuildImpeachInfo),
});
export interface HPGuildGetImpeachInfoRet extends ReturnType<typeof HPGuildGetImpeachInfoRet> {}

export const HPGuildImpeach = () => ({});
export interface HPGuildImpeach extends ReturnType<typeof HPGuildImpeach> {}

export const HPGuildAgreeImpeach = () => ({});
export interface HPGuildAgreeImpeach extends ReturnType<typeof HPGuildAgreeImpeach> {}

export const HPGuildDonate = () => ({
  /** The donation tier, 1 to 3; the rows 1 to 3 of the table `guildBase` hold the tiers' costs. */
  type: required.int32(1),
});
export interface HPGuildDonate extends ReturnType<typeof HPGuildDonate> {}

export const HPMemberActiveUp = () => ({});
export interface HPMemberActiveUp extends ReturnType<typeof HPMemberActiveUp> {}

export const HPGetGuildAward = () => ({
  awardId: required.int32(1),
});
export interface HPGetGuildAward extends ReturnType<typeof HPGetGuildAward> {}

export const HPGuildSkillUp = () => ({
  /** The research type, 1 to 5; the same message serves the level-up and the reset. */
  type: required.int32(1),
});
export interface HPGuildSkillUp extends ReturnType<typeof HPGuildSkillUp> {}

export const HPGuildAttrUp = () => ({
  /** The guardian skill, as in `GuildInfo_GuildAttrUpInfo`. */
  type: required.int32(1),
  /**
   * The donation option, 0, 1 or 2: the option's entry in the `guildBase` rows 42 (cost), 43 (gain), 44
   * (skill experience) and 47 (limit).
   */
  upType: required.int32(2),
});
export interface HPGuildAttrUp extends ReturnType<typeof HPGuildAttrUp> {}

export const HPGetAttrUpTime = () => ({});
export interface HPGetAttrUpTime extends ReturnType<typeof HPGetAttrUpTime> {}

export const HPGetAttrUpTimeRet = () => ({
  /** The time from which the next guardian donation is allowed, in seconds since the epoch. */
  time: required.int32(1),
});
export interface HPGetAttrUpTimeRet extends ReturnType<typeof HPGetAttrUpTimeRet> {}

export const HPGetGuildRedBag = () => ({});
export interface HPGetGuildRedBag extends ReturnType<typeof HPGetGuildRedBag> {}

export const HPGetGuildRedBagRet = () => ({
  /** The guild's red packets that can still be seen. */
  redBagInfo: repeated.message(1, HPGetGuildRedBagRet_RedBagInfo),
});
export interface HPGetGuildRedBagRet extends ReturnType<typeof HPGetGuildRedBagRet> {}

export const HPGetGuildRedBagRet_RedBagInfo = () => ({
  /** The packet's id; a claim sends it back in `HPGetGuildRedBagAward`. */
  uuid: required.string(1),
  /** The sender's player id. */
  sendPlayerId: required.int32(2),
  sendPlayerName: required.string(3),
  /** The sender's head picture id. */
  sendPlayerHead: required.int32(4),
  /** The sender's head frame id. */
  sendPlayerPicframe: required.int32(5),
  /**
   * Row id of the table `GuildRedpacket`: the packet's kind (5001, 5002 or 5003); the row's `GetTime` is the
   * number of shares.
   */
  id: required.int32(6),
  /** When the packet ends, in seconds since the epoch. */
  endTime: required.int64(7),
  /** The player id of the taker whose line the packet's detail list marks. */
  highPlayerId: required.int32(8),
  /** The members who have taken a share; the packet is used up when their number reaches `GetTime`. */
  getAwardMemberInfo: repeated.message(9, HPGetGuildRedBagRet_RedBagInfo_RedBagMemberInfo),
});
export interface HPGetGuildRedBagRet_RedBagInfo extends ReturnType<typeof HPGetGuildRedBagRet_RedBagInfo> {}

export const HPGetGuildRedBagRet_RedBagInfo_RedBagMemberInfo = () => ({
  playerId: required.int32(1),
  name: required.string(2),
  /** Head picture id. */
  head: required.int32(3),
  /** Head frame id. */
  picfram: required.int32(4),
  /** What the taker got; its `ShowItems` are shown. */
  RewardInfo: optional.message(5, Reward_proto.RewardInfo),
});
export interface HPGetGuildRedBagRet_RedBagInfo_RedBagMemberInfo extends ReturnType<
  typeof HPGetGuildRedBagRet_RedBagInfo_RedBagMemberInfo
> {}

export const HPGetGuildRedBagAward = () => ({
  /** The packet to take a share of. */
  uuid: required.string(1),
});
export interface HPGetGuildRedBagAward extends ReturnType<typeof HPGetGuildRedBagAward> {}

export const HPGetGuildRedBagAwardRet = () => ({});
export interface HPGetGuildRedBagAwardRet extends ReturnType<typeof HPGetGuildRedBagAwardRet> {}

export const HPGetGuildRedBagRankData = () => ({});
export interface HPGetGuildRedBagRankData extends ReturnType<typeof HPGetGuildRedBagRankData> {}

export const HPGetGuildRedBagRankDataRet = () => ({
  guildRedBagRankInfo: repeated.message(1, HPGetGuildRedBagRankDataRet_GuildRedBagRankInfo),
});
export interface HPGetGuildRedBagRankDataRet extends ReturnType<typeof HPGetGuildRedBagRankDataRet> {}

export const HPGetGuildRedBagRankDataRet_GuildRedBagRankInfo = () => ({
  playerId: required.int32(1),
  name: required.string(2),
  /** Head picture id. */
  head: required.int32(3),
  /** Head frame id. */
  picfram: required.int32(4),
  /** The money sum shown for the player; the rank lists the highest first. */
  totalRmb: required.int32(5),
  /** A count shown beside the sum; among equal sums the lower comes first. */
  value: required.int32(6),
});
export interface HPGetGuildRedBagRankDataRet_GuildRedBagRankInfo extends ReturnType<
  typeof HPGetGuildRedBagRankDataRet_GuildRedBagRankInfo
> {}

export const GuildFbRankData = () => ({
  /** The member; its `id`, `name`, `head`, `lv` and `picframe` are shown. */
  guildMemberInfo: required.message(1, GuildMemberInfo),
  /** The place, from 1; lists are shown sorted by it ascending. */
  rankId: required.int32(2),
  /** The member's damage to the boss (read as a plain number). */
  hurt: required.int64(3),
});
export interface GuildFbRankData extends ReturnType<typeof GuildFbRankData> {}

export const GuildFbInfo = () => ({
  /** Row id of the table `guildFb`: the boss now fought; every boss with a lower id is beaten. */
  fbId: required.int32(1),
  /**
   * That boss's remaining hit points; 0 or less means that it is beaten too. Shown against the row's `hp`.
   */
  hp: required.int64(2),
  addBuffValue: required.int32(3),
  addbuffTime: required.int64(4),
  /** The damage rank of the boss now fought. */
  guildFbRankData: repeated.message(5, GuildFbRankData),
});
export interface GuildFbInfo extends ReturnType<typeof GuildFbInfo> {}

export const HPGuildGetFbInfo = () => ({});
export interface HPGuildGetFbInfo extends ReturnType<typeof HPGuildGetFbInfo> {}

export const HPGuildGetFbInfoRet = () => ({
  guildFbInfo: required.message(1, GuildFbInfo),
});
export interface HPGuildGetFbInfoRet extends ReturnType<typeof HPGuildGetFbInfoRet> {}

export const HPGuildFbFight = () => ({});
export interface HPGuildFbFight extends ReturnType<typeof HPGuildFbFight> {}

export const HPGuildFbFightRet = () => ({
  /**
   * The fight report: `infos` is the JSON battle report, whose `winTeamID` 1 means that the player's side
   * won; only then are the `ShowItems` of the report's `RewardInfo` shown as drops.
   */
  battleInfo: required.message(1, Battle_proto.BattleInfoNew),
});
export interface HPGuildFbFightRet extends ReturnType<typeof HPGuildFbFightRet> {}

export const HPGuildFbMop = () => ({});
export interface HPGuildFbMop extends ReturnType<typeof HPGuildFbMop> {}

export const HPGuildFbMopRet = () => ({});
export interface HPGuildFbMopRet extends ReturnType<typeof HPGuildFbMopRet> {}

export const HPGuildFbBuyBuff = () => ({});
export interface HPGuildFbBuyBuff extends ReturnType<typeof HPGuildFbBuyBuff> {}

export const HPGetGuildFightData = () => ({});
export interface HPGetGuildFightData extends ReturnType<typeof HPGetGuildFightData> {}

export const BoxInfo = () => ({
  /** Who took the box. */
  playerName: required.string(1),
  /**
   * The kind of the content, as in the drop strings: `NOT_BAG` 10000 a currency, `BAG` 30000 an item,
   * `BLOOD_EQUIP` 40000 blood equipment, `HERO_STAR` 50000 a hero whose star is `num`, `HERO` 60000 a hero.
   * Declared as a plain int32: its default is 0.
   */
  itemType: required.int32(2),
  /** The content's id. */
  itemId: required.int32(3),
  /** The content's count. */
  num: required.int32(4),
  /** The box's position, from 0. */
  pos: required.int32(5),
});
export interface BoxInfo extends ReturnType<typeof BoxInfo> {}

export const HPGetGuildFightDataRet = () => ({
  /** 0 while the league's regular season is not running, 1 while it is. */
  state: required.int32(1),
  /**
   * The guild's league integral; its grade is the `guildGradingIntegral` row with `minIntegral` at most and
   * `maxIntegral` at least this value, the next grade the first row whose `minIntegral` is above it.
   */
  integralValue: required.int32(2),
  /** League fights of the guild; the win rate shown is `winNum` divided by it, 0 % when it is 0. */
  joinNum: required.int32(3),
  /** League fights won. */
  winNum: required.int32(4),
  /** Shown as the longest winning streak. */
  winingStreak: required.int32(5),
  /** The boxes already taken. */
  boxInfo: repeated.message(6, BoxInfo),
  /** The number of box positions, 0 to `boxNum` − 1. */
  boxNum: required.int32(7),
});
export interface HPGetGuildFightDataRet extends ReturnType<typeof HPGetGuildFightDataRet> {}

export const HPGetGuildIntegralRank = () => ({});
export interface HPGetGuildIntegralRank extends ReturnType<typeof HPGetGuildIntegralRank> {}

export const HPGetGuildIntegralRankRet = () => ({
  rankInfo: repeated.message(1, HPGetGuildIntegralRankRet_GuildIntegralRankInfo),
  value: required.int32(2),
});
export interface HPGetGuildIntegralRankRet extends ReturnType<typeof HPGetGuildIntegralRankRet> {}

export const HPGetGuildIntegralRankRet_GuildIntegralRankInfo = () => ({
  /** Finds the player's own guild in the ranking. */
  guildId: required.int32(1),
  name: required.string(2),
  level: required.int32(3),
  presidentName: required.string(4),
  memberNum: required.int32(5),
  memberMax: required.int32(6),
  /** The guild's league integral. */
  integral: required.int32(7),
  /** The place, from 1; the ranking sorts by it ascending. */
  rankId: required.int32(8),
  /** Row id of the table `guildFlag`. */
  flag: required.int32(9),
});
export interface HPGetGuildIntegralRankRet_GuildIntegralRankInfo extends ReturnType<
  typeof HPGetGuildIntegralRankRet_GuildIntegralRankInfo
> {}

export const HPGetGuildFightFightData = () => ({});
export interface HPGetGuildFightFightData extends ReturnType<typeof HPGetGuildFightFightData> {}

export const GuildFightRankInfo = () => ({
  rankId: required.int32(1),
  playerId: required.int32(2),
  playerName: required.string(3),
  integral: required.int32(4),
  star: required.int32(5),
});
export interface GuildFightRankInfo extends ReturnType<typeof GuildFightRankInfo> {}

export const GuildFightPlayerInfo = () => ({
  /** The member's order in the list of the guild, ascending. */
  pos: required.int32(1),
  /** An attack on the member sends it as `HPGuildFightFight.objId`. */
  playerId: required.int32(2),
  name: required.string(3),
  /** The stars shown for the member. */
  star: required.int32(4),
  /** The member's fight power, shown. */
  combat: required.int32(5),
  /**
   * A lineup kind by its name (the league's is `LINE_UP_GUILD_FIGHT` 402). Declared as a plain int32: its
   * default is 0.
   */
  lineUpType: required.int32(6),
  /**
   * The member's lineup, entry i in slot i; an entry whose `cardId` is 0 is an empty slot. The attack window
   * builds the enemy side from `cardId`, `cardLv`, `cardCamp` and `cardStar` and sums `combat` of the filled
   * slots as the enemy power.
   */
  cardInfo: repeated.message(7, Arena_proto.HPGetArenaCardDataRet_ArenaCardInfo),
  /**
   * The member's level, shown in the member's info window with `head`, `picfram`, `name`, `playerId`,
   * `combat`, `guildName` and the filled slots.
   */
  playerLv: required.int32(8),
  /** The member's side, compared with the guild ids of `HPGetGuildFightFightDataRet`. */
  guildId: required.int32(9),
  /** Head picture id. */
  head: required.int32(10),
  /** Head frame id. */
  picfram: required.int32(11),
  /** The empty text means no guild. */
  guildName: required.string(12),
});
export interface GuildFightPlayerInfo extends ReturnType<typeof GuildFightPlayerInfo> {}

export const HPGetGuildFightFightDataRet = () => ({
  /** The player's league attacks left; at 0 the client refuses an attack. */
  fightNum: required.int32(1),
  /** The player's guild in the current pairing. */
  oneselfInfo: required.message(2, HPGetGuildFightFightDataRet_GuildFightInfo),
  /** The opposing guild. */
  objInfo: required.message(3, HPGetGuildFightFightDataRet_GuildFightInfo),
});
export interface HPGetGuildFightFightDataRet extends ReturnType<typeof HPGetGuildFightFightDataRet> {}

export const HPGetGuildFightFightDataRet_GuildFightInfo = () => ({
  /** Picks this side's members out of the league member list. */
  guildId: required.int32(1),
  name: required.string(2),
  integral: required.int32(3),
  /** The side's stars, shown. */
  star: required.int32(4),
  buffInfo: repeated.message(5, HPGetGuildFightFightDataRet_GuildFightInfo_GuildFightBuffInfo),
  guildFightRankInfo: repeated.message(6, GuildFightRankInfo),
});
export interface HPGetGuildFightFightDataRet_GuildFightInfo extends ReturnType<
  typeof HPGetGuildFightFightDataRet_GuildFightInfo
> {}

export const HPGetGuildFightFightDataRet_GuildFightInfo_GuildFightBuffInfo = () => ({
  attrId: required.int32(1),
  attrType: required.int32(2),
  attrValue: required.int32(3),
});
export interface HPGetGuildFightFightDataRet_GuildFightInfo_GuildFightBuffInfo extends ReturnType<
  typeof HPGetGuildFightFightDataRet_GuildFightInfo_GuildFightBuffInfo
> {}

export const HPGetGuildFightRecord = () => ({});
export interface HPGetGuildFightRecord extends ReturnType<typeof HPGetGuildFightRecord> {}

export const HPGetGuildFightRecordRet = () => ({
  guildFightRecordInfo: repeated.message(1, HPGetGuildFightRecordRet_GuildFightRecordInfo),
  value: required.int32(2),
});
export interface HPGetGuildFightRecordRet extends ReturnType<typeof HPGetGuildFightRecordRet> {}

export const HPGetGuildFightRecordRet_GuildFightRecordInfo = () => ({
  /** 1 an attack by a member of the player's guild, 2 an attack by a member of the opposing guild. */
  type: required.int32(1),
  /**
   * The attacker's player id; the records page of the player's own attacks keeps the entries of type 1 with
   * the player's id.
   */
  attackId: required.int32(2),
  /** The attacker's name. */
  attackName: required.string(3),
  /** The name of the attacked member, shown as the stronghold. */
  defName: required.string(4),
  /** Stars won, 0 to 3. */
  winStar: required.int32(5),
  /** Integral gained. */
  winIntegral: required.int32(6),
  /** The attacker's guild. */
  guildName: required.string(7),
  /** That guild's stars after the fight. */
  guildStar: required.int32(8),
  /** When the fight happened, in milliseconds since the epoch. */
  time: required.int64(9),
  /** 1 when the attack succeeded, else 0. */
  isWin: required.int32(10),
});
export interface HPGetGuildFightRecordRet_GuildFightRecordInfo extends ReturnType<
  typeof HPGetGuildFightRecordRet_GuildFightRecordInfo
> {}

export const HPGuildFightFight = () => ({
  /** The attacked member's `playerId`. */
  objId: required.int32(1),
  /** The challenge level chosen, 1 to 3. */
  difficulty: required.int32(2),
});
export interface HPGuildFightFight extends ReturnType<typeof HPGuildFightFight> {}

export const HPGuildFightFightRet = () => ({
  /** The fight report, read as for `HPGuildFbFightRet`. */
  battleInfo: required.message(1, Battle_proto.BattleInfoNew),
  /** Stars gained, shown by the settlement. */
  addStar: required.int32(2),
  /** Integral gained, shown by the settlement. */
  addIntegral: required.int32(3),
});
export interface HPGuildFightFightRet extends ReturnType<typeof HPGuildFightFightRet> {}

export const HPGuildGetBoxAward = () => ({
  /** The box position, 0 to `boxNum` − 1. */
  pos: required.int32(1),
});
export interface HPGuildGetBoxAward extends ReturnType<typeof HPGuildGetBoxAward> {}

export const HPGuildGetBoxAwardRet = () => ({
  /** The box just taken. */
  boxInfo: required.message(1, BoxInfo),
});
export interface HPGuildGetBoxAwardRet extends ReturnType<typeof HPGuildGetBoxAwardRet> {}

export const HPGetGuildFightPlayerInfo = () => ({});
export interface HPGetGuildFightPlayerInfo extends ReturnType<typeof HPGetGuildFightPlayerInfo> {}

export const HPGetGuildFightPlayerInfoRet = () => ({
  /** League members of both guilds. */
  playerInfo: repeated.message(1, GuildFightPlayerInfo),
  /** When 1, the league window draws the member list. */
  value: required.int32(2),
});
export interface HPGetGuildFightPlayerInfoRet extends ReturnType<typeof HPGetGuildFightPlayerInfoRet> {}

export const PushPlayerInfoData = () => ({
  /** One league member's new state. */
  playerInfo: required.message(1, GuildFightPlayerInfo),
});
export interface PushPlayerInfoData extends ReturnType<typeof PushPlayerInfoData> {}

export const HPGetGuildFbRankData = () => ({
  /** Row id of the table `guildFb`: a beaten boss. */
  fbId: required.int32(1),
});
export interface HPGetGuildFbRankData extends ReturnType<typeof HPGetGuildFbRankData> {}

export const HPGetGuildFbRankDataRet = () => ({
  /** That boss's damage rank. */
  guildFbRankData: repeated.message(1, GuildFbRankData),
});
export interface HPGetGuildFbRankDataRet extends ReturnType<typeof HPGetGuildFbRankDataRet> {}
