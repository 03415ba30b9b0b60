/** What happens on a cell of the treasure board. */
export enum FindTreasureEvent {
  EMPTY = 1,
  HERO_EXP,
  ITEMS,
  BUFF1,
  BUFF2,
  BUFF3,
  BUFF4,
  DRAW_AWARD,
  SPECIAL_DICE,
  REWARD_BOX1,
  REWARD_BOX2,
  FORK_ROAD,
}

/** What a request in the fog tower does. */
export enum FogTowerType {
  GO_NEXT = 1,
  DIG,
  BOMB,
  COLLECT,
  REWARD_MOUNT,
  BATTLE,
  RESET_STAGE,
  REWARD_SCORE,
  COLLECT_MOUNT,
  ANSWER,
  PUZZLE,
  TASK,
  MAP_LEVELUP,
}

/** What is in a cell of the fog tower. */
export enum FogTowerEventType {
  NOTHING = 0,
  ENTER_POINT = 1,
  STEEL = 2,
  MONSTER_1 = 3,
  MONSTER_2 = 4,
  BOSS = 5,
  GIFT_1 = 6,
  GIFT_2 = 7,
  KEY = 8,
  MONEY = 9,
  DIAMOND = 10,
  EXIT_POINT = 11,
  TASK = 14,
}

/** What the log of the fog tower counts. */
export enum FogTowerLogType {
  HOE = 1,
  BOMB,
  DIG_SOIL,
  DIG_STEEL,
  MONEY,
  DIAMOND,
  MONSTER_1,
  MONSTER_2,
  BOSS,
  BLOOD_1,
  BLOOD_2,
  BLOOD_3,
  BLOOD_4,
  BLOOD_5,
  BLOOD_6,
}
