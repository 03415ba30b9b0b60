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

/** How the battle screen presents the start of a fight. */
export enum FightBattleType {
  PVE,
  PVP,
  PVB,
}

/** The comment stream of a fight: the column `barrage` of the table `fightInfo`. */
export enum BarrageType {
  barrage_11 = 11,
  barrage_12 = 12,
  barrage_21 = 21,
  barrage_22 = 22,
}

/** What stands where in one hurt entry of a battle report. */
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

/** The buffs whose loss of health has a look of its own. */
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

/** What stands where in the movie data of a skill. */
export enum BattleSkillMovieType {
  se, // sound
  moveType, // BattleHeroMoveType
  action, // animation of the attacker
  effectType, // BattleEffectType
  effectZ,
  effectSpeed, // BattleEffectSpeedType
  effectSole, // 1: one effect serves all targets
  effectMultiple, // 1: only the first target is hit by the effect
  times, // how many effects are fired; 0 leaves it to the skill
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
  STAND, // also meant by unknown numbers
  FLY,
  FLY_ANGLE, // turned along its path
  THROW, // in an arc
  THROW_ANGLE,
  LINK, // a beam between two points
}

export enum BattleEffectSpeedType {
  NORMAL,
  FAST,
  SLOW, // also meant by unknown numbers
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

/** Where the attacker goes before it acts. */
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

/** The places of one side on the battle scene; the seventh is the side's centre. */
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
