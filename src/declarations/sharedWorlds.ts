/** Copies that many players share. */
export enum COPY_TYPE {
  CROSS_BOSS = 1,
  SKY_WAR,
}

/** What a push about a shared copy contains. */
export enum COPY_EVENT {
  EVENT_AOI_ADD = 1, // players came into sight
  EVENT_AOI_REMOVE = 2,
  EVENT_AOI_UPDATE = 3, // a player's look (sky war) or the copy's state (cross-server boss) changed
  EVENT_AOI_HP = 4,
  EVENT_AOI_PLAYERINFO = 5, // the player's own data
  EVENT_AOI_HURT = 6,
  EVENT_GIFT = 7,
  EVENT_PLAYER_REBORN = 8,
  EVENT_COPY_INFO = 101, // the whole state
  EVENT_ROLL = 103,
  EVENT_ROLL_RESULT = 1002,
  EVENT_ROLL_RANK = 1003,
  EVENT_KICKOUT = 102,
}

enum SharedCopyOperation {
  QUERY_COPY_INFO = 200,
}

enum SkyWarOperation {
  ROLL = 4,
  QUERY_PLAYER_DAMAGE_RANK,
  QUERY_LEGION_DAMAGE_RANK,
  CLEAR_ATTACK_CD, // paid
  SUPER_666, // this and the next two send gifts
  CUP,
  ROCKET,
}

/** What a player can do in a shared copy: in all of them, and in the sky war. */
export const COPY_OPT = { COMMON: SharedCopyOperation, SKY: SkyWarOperation } as const;

/** The states of the sky war, for its screen and its world. */
export enum COPY_FSM {
  READY = 1,
  PRE_BATTLE,
  BATTLE,
  ROLL,
  END,
}
export const SKY_OPEN_BATTLE_FSM = COPY_FSM;

/** What the player does with a mercenary of the super boss. The last two put a bloodline skill on and take it off. */
export enum SuperBossOptType {
  OPT_HIRE = 1,
  OPT_FIRE,
  OPT_BLSKILL_PUTON,
  OPT_BLSKILL_PUTOFF,
}

/** The phases of the guild war. */
export enum GuildWarType {
  CROSS_LEGION_WAR_NOTICE = 16,
  CROSS_LEGION_WAR_1_PHASE_BEGIN,
  CROSS_LEGION_WAR_1_PHASE_END,
  CROSS_LEGION_WAR_2_PHASE_BEGIN,
  CROSS_LEGION_WAR_BATTLE_BEGIN,
  CROSS_LEGION_WAR_BATTLE_END,
  CROSS_LEGION_WAR_2_PHASE_END,
}
