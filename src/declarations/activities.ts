/** The state of one reward of an activity. */
export enum ActivityStatus {
  Not, // not reached yet
  Get, // to be claimed
  Got,
}

/** The state of one sign-in day. */
export enum SignInStatus {
  canReceive = 1,
  receiveAgain, // a second time, after a recharge
  received,
  cantReceive,
}

/** What determines when an activity runs: the column `openType` of the table `iconInfo`. */
export enum ActivityManageType {
  Dynamic,
  CreateRole,
  OpenServer,
  MergeServer,
  OpenTime,
}

export enum EnumPlatformOpt {
  PLATFORM_OPT_SHARE = 1,
  PLATFORM_OPT_SHARE_REWARD,
  PLATFORM_OPT_INVITE_REWARD,
}

/** What is counted for the rewards for invitations. */
export enum InviteGoal {
  players = 1,
  /** The sum that all invited players have paid. */
  recharge,
  /** The highest level of the invited players. */
  level,
}

/** The red dots that the server turns on. */
export enum redNewType {
  guild_applist = 1, // requests to join the guild
  guild_battle = 2,
  online_reward = 3,
  activity101 = 7,
  activity104 = 8,
  activity106 = 9,
  activity108 = 10,
  activity202 = 11,
  activity311 = 12,
  activity312 = 13,
  activity307 = 14,
  activity302 = 15,
  activity304 = 16,
  activity305 = 17,
  activity315 = 18,
  fightValueDianZan = 19, // worship in the ranking of power, of the arena and of the championship
  armyFightDianZan = 20,
  championFightDianZan = 21,
  gold_free = 22, // the free gold can be collected
  activity102 = 23,
  activity403 = 25,
  activity404 = 26,
  guildguard = 27,
  Expedition = 28,
  activity211 = 29,
  activity316 = 30,
  activity212 = 31,
  activity401 = 401,
  activity402 = 402,
}

/** The reason for a reward in the boss challenge: a number of fights, or a place in its ranking. */
export enum ChallengeAward {
  fights = 1,
  rank,
}

export enum RedotTaype {
  MAIL_VIEW,
}

/** The activities by their rows in the table `iconInfo`. The table `activity` uses other numbers. */
export enum ActivityType {
  SUPERDISCOUNT = 1,
  WONDERFUL = 2,
  TIMELIMIT = 3,
  OPENSERVER = 4,
  DAILY_FIRSTRECHARGE = 5,
  OPENSERVER2 = 7,
  LIMITGIFT = 8,
  HERORECRUIT = 9,
  THREE_HUNDRED = 11,
  ONLINEREWARD = 12,
  WARBREAK = 13,
  WARBREAK_14 = 15,
  FIRSTRECHARGE = 26,
  LIMITGIFT_JHS = 27, // one gift a day
  LIMITGIFT_1 = 28,
  LIMITGIFT_2 = 29,
  LIMITGIFT_3 = 30,
  CHALLENGELEVEL = 101,
  TIMEDROP = 102,
  EXCHANGE = 103,
  REBATE = 104,
  SUPER_REBATE = 106,
  LIMITRECRUIT = 108,
  NON_RECHARGE_MONEY = 111,
  NON_RECHARGE_EXPEDITION = 112,
  NON_RECHARGE_TAVERN = 113,
  NON_RECHARGE_SPEED = 114,
  HERO_SKIN_GIFT_A = 121,
  HERO_SKIN_GIFT_B = 122,
  HERO_GIFTS = 130, // the packs 131 to 134
  ACTIVITY_135 = 135, // exchanges for everybody
  ACTIVITY_136 = 136, // funds
  ACTIVITY_137 = 137, // packs of the week and month
  SIGNIN = 201,
  MONTHLYCARD = 202,
  PLAYERLEVELFUND = 203,
  WEEKWELF = 206,
  MONTHWELF = 207,
  SOLDIER_ASSAULT = 208,
  NEW_SERVER_GIFT = 209,
  ASSISTANT = 211,
  ACTIVITY_212 = 212, // kill cube
  ACTIVITY_301 = 301,
  ACTIVITY_304 = 304,
  THEME_BOSS = 311,
  THEME_DAILY_GIFT = 312,
  THEME_LOTTERY = 313,
  THEME_RECHARGE = 314,
  THEME_DAILY_SHOP = 315,
  THEME_SCOREGIFT = 317,
  GUILD_WAR = 601,
}

/** One of these contests runs each week. They take turns by the number of the server's week. */
export const weeklyContests: readonly ActivityType[] = [
  ActivityType.NON_RECHARGE_SPEED,
  ActivityType.NON_RECHARGE_MONEY,
  ActivityType.NON_RECHARGE_EXPEDITION,
  ActivityType.NON_RECHARGE_TAVERN,
];
