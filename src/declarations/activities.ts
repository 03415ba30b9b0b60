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

/** What decides when an activity runs: the column `openType` of the table `iconInfo`. */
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

/** What the rewards for invitations count. */
export enum InviteGoal {
  players = 1,
  /** What all invited players have paid together. */
  recharge,
  /** The highest level among them. */
  level,
}

/** The badges that the server lights. */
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
}

export enum RedotTaype {
  MAIL_VIEW,
}
