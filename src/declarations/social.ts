/** The channel of a chat message. */
export enum ChatChannelType {
  world,
  recruit, // shown with the world's
  union,
  private,
  system, // shown by its ChatSystemType
  sytem_Lamp, // only on the marquee
  cross,
  province,
}

/** The longest line of chat. It is more than players can type. */
export const longestLine = 120;

/** The longest comment on a fight, in letters. */
export const longestComment = 30;

/** The list to which a system message is added. */
export enum ChatSystemType {
  world = 1,
  union,
  cross,
}

/** What a chat message links to. */
export enum ChatShareType {
  hero = 1,
  equip,
  chatColor,
  guildWar,
  guildRecuit,
  jump,
}

/** What a friend request does. */
export enum FRIEND_OPT {
  FRIEND_OPT_REQUEST = 1,
  FRIEND_OPT_AGREE,
  FRIEND_OPT_REFUSE,
  FRIEND_OPT_BLACK,
  FRIEND_OPT_GIVE,
  FRIEND_OPT_RECV,
  FRIEND_OPT_REMOVE, // also lifts a block
}

/** The rankings with the numbers that requests use. `GROUP_` rankings are about guilds. */
export const RankType = {
  RANK_TYPE_BARRIER: 9,
  RANK_TYPE_TOWER: 10,
  RANK_TYPE_STAGE: 3,
  RANK_TYPE_BATTLEPOWER: 8,
  RANK_TYPE_UNION_EXP: 5,
  RANK_TYPE_FRIEND_BOSS: 6,
  RANK_TYPE_MIRAGE: 7,
  RANK_TYPE_LIMITED_RECRUIT: 9,
  RANK_TYPE_VACANT_1: 11,
  RANK_TYPE_VACANT_2: 12,
  RANK_TYPE_VACANT_3: 13,
  RANK_TYPE_GET_GOLD: 14,
  RANK_TYPE_REMOTE_BATTLE: 15,
  RANK_TYPE_PUB: 16,
  RANK_TYPE_QUICK_HOOK: 17,
  RANK_TYPE_ASSAULT_HURT: 50,
  RANK_TYPE_RACE1: 19, // first to reach, of the six camps in order and of all of them
  RANK_TYPE_RACE2: 20,
  RANK_TYPE_RACE3: 21,
  RANK_TYPE_RACE4: 22,
  RANK_TYPE_RACE5: 23,
  RANK_TYPE_RACE6: 24,
  RANK_TYPE_RACE7: 25,
  RANK_TYPE_27: 27,
  GROUP_RANK_TYPE_LEGION_WAR_DAILY: 101,
  GROUP_RANK_TYPE_LEGION_WAR_TOTAL: 102,
  GROUP_RANK_TYPE_LEGION_WAR_TOTAL_HIST: 103,
  GROUP_RANK_TYPE_CHAMPION_TRAIN: 104,
} as const;
