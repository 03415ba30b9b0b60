/**
 * The kinds of fights. The number is the key for everything that belongs to a kind: its table row, its lineup and its
 * running fight.
 */
export enum FightTypeEnum {
  /** The main stages. The idle world uses the same lineup. */
  HOOK_BATTLE = 101,
  GUIDE_BATTLE = 102,

  DAILY_TRIAL = 201,
  TOWER_BATTLE = 202,
  STAR_BATTLE = 203, // the expedition to other planets
  MAZE_BATTLE = 204, // the fog tower
  SPACE_BATTLE = 205, // the space copy
  YING_LING_ZHAN_CHANG = 206, // the hero-spirit battlefield
  VACANT = 207, // the endless tower

  JINGJI = 301, // the arena
  GUAN_JUN_DUI_KANG_SAI = 302, // the attacking lineup of the championship
  QUAN_QIU_JING_WU = 303,
  YUANZHENG = 304, // the expedition

  GONG_HUI_BOSS = 401,
  GONG_HUI_ZHAN = 402,
  GONG_HUI_XUN_FANG = 403, // the patrol bosses of friends

  FRIEND_PK = 501,

  HUO_DONG_ZHAN_DOU = 601,
  SOLIER_ASSAULT = 602,
  ARMY_SOUL_PK = 603,
  SUPER_BOSS = 604, // shared with the blood dungeon
  CROSS_BOSS = 605,
  THEME_BOSS = 606,
  WORLD_BOSS = 607, // the boss of the soldier assault
  BAI_NIAN_ZHAN_ZHENG = 608,

  GUILD_WAR_PK = 701,
  SKY_WAR = 801, // shared with the mines of the guild manor
  ActivityFight_402 = 901,

  JINGJI_DEFENSE = 1000,
  VACANT_RECORD = 1001,
  CHAMPIONFIGHT = 1002,
  SEALKING_BATTLE = 1003,

  EDITOR = 999_999,
}

/** The lineup slots of one side: six heroes, then the god weapon. */
export enum FightReadyPosType {
  POS0,
  POS1,
  POS2,
  POS3,
  POS4,
  POS5,
  POS6,
}

export enum FightReadyTeamType {
  HERO = 1,
  ENEMY,
}

export enum LineupType {
  SOLDIER_ASSAULT = 1,
}

/** How the battle screen shows the beginning of a fight. */
export enum FightBattleType {
  PVE,
  PVP,
  PVB,
}

/** The stream of comments for a fight: the column `barrage` of the table `fightInfo`. */
export enum BarrageType {
  barrage_11 = 11,
  barrage_12 = 12,
  barrage_21 = 21,
  barrage_22 = 22,
}

/** The places in a hurt entry of a battle report. */
export enum BattleHurtDataType {
  defPos, // the position that is hit
  hurtPoint,
  isCrit,
  hitBackHp, // health after the counter-hit
  hitBackSkillID,
  isSubRace, // the camp advantage applied
  blockedPoint,
  truePoint, // true damage
}

/** Buffs that show the loss of health in a special way. */
export enum BattleBuffSubHPType {
  buffType37 = 37,
  buffType40 = 40,
  buffType41 = 41,
  buffType42 = 42,
  buffType68 = 68,
  buffType83 = 83,
  buffType84 = 84,
  buffType85 = 85,
  buffType86 = 86,
  buffType88 = 88,
}

/** The places in the movie data of a skill. */
export enum BattleSkillMovieType {
  se, // sound
  moveType, // BattleHeroMoveType
  action, // animation of the attacker
  effectType, // BattleEffectType
  effectZ,
  effectSpeed, // BattleEffectSpeedType
  effectSole, // 1: one effect serves all targets
  effectMultiple, // 1: only the first target is hit by the effect
  times, // how many effects are fired; with 0 the skill decides
  effectStart, // BattleEffectStartType
  effectEnd, // BattleEffectStartType
  shake,
  hitAniType, // BattleHitEffectType
  black,
  preMovie,
  preEffect,
  effectRes,
  hitAni,
  hitSE,
}

export enum BattleEffectType {
  NONE,
  STAND, // also used for unknown numbers
  FLY,
  FLY_ANGLE, // turned along its path
  THROW, // in an arc
  THROW_ANGLE,
  LINK, // a beam between two points
}

export enum BattleEffectSpeedType {
  NORMAL,
  FAST,
  SLOW, // also used for unknown numbers
}

/** Where the effect of a hit is played on its target. */
export enum BattleHitEffectType {
  BODY,
  BODY_RANDOM_ANGLE,
  FOOT,
}

/** Where an effect starts or ends. */
export enum BattleEffectStartType {
  USER_ATTACK,
  USER_FRONT,
  USER_TOP,
  USER_BOTTOM,
  USER_TEAM_CENTER,
  USER_TEAM_RANDOM,
  USER_TEAM_ROW,
  TARGET_BODY,
  TARGET_FRONT,
  TARGET_TOP,
  TARGET_BOTTOM,
  TARGET_TEAM_CENTER,
  TARGET_TEAM_RANDOM,
  TARGET_TEAM_ROW,
  TARGET_ROW_DIFSTART,
}

/** Where the attacker moves before it acts. */
export enum BattleHeroMoveType {
  STAND,
  TARGET,
  TARGET_ROW,
  TARGET_AREA_CENTER,
  STAND_AREA_CENTER,
  AREA_CENTER,
  TARGET_ROW_CENTER,
}

/** What a missile aims at. */
export enum BattleMissileTargetType {
  TARGET,
  TARGET_AREA_CENTER,
  SCENE,
}

export enum BattleMissileType {
  THROW_ROTIATION,
  THROW_ANGLE,
  THROW_RANDOM,
  FLY,
  LINK,
  LINK_DELAY,
  STAND,
  SCENE,
}

/** The places of one side in a battle scene. The seventh is the centre of the side. */
export enum BattleScenePosType {
  PO1,
  PO2,
  PO3,
  PO4,
  PO5,
  PO6,
  PO7,
}

export enum BattleSkillTargetType {
  POS1,
  POS2,
  POS3,
  POS4,
  POS5,
  POS6,
}
