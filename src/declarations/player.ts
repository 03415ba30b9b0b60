/** The keys of the player's settings. The server stores the values as texts. */
export enum ClientSettingType {
  AUTO_COMPOSE_LOW_CARD = 1, // "1": low heroes are dismissed automatically
  FIGHT_TIMESCALE_2 = 2, // "1": double battle speed
  SOLDIER_ASSAULT_AUTO = 3, // the index of the chosen automatic mode
  GUIDE_ID = 4,
  GUIDE_IDS = 6, // "guide|finished,finished,…|known,…"; the highest finished step is the progress of the tutorial
  SHA_DIAO = 5, // the fog tower's season, followed by ",0,0"
  SKY_WAR_AUTO = 100, // "1": automatic fighting
  SKY_WAR_OFFINE = 7, // "1": idling while offline
  FIGHT_LINEUP = 1000, // the key of a lineup is this number, "_" and the fight type
  GODWEAPON_LOCK = 1001,
  MODULE_OPEN = 2001, // the modules whose opening was announced, joined by ","
  LETTERS_READ = 2002, // "player_time,…": until when the letters of friends were read
}

/**
 * The player's daily counters. A kind that ends in `_BUY` counts the additional tries that were bought for the kind
 * before it.
 */
export enum NumDataType {
  DAILY_FB_GOLD = 1,
  DAILY_FB_GOLD_BUY = 2,
  DAILY_FB_EXP = 3,
  DAILY_FB_EXP_BUY = 4,
  DAILY_FB_HERO = 5,
  DAILY_FB_HERO_BUY = 6,
  DAILY_FB_GOD = 7,
  DAILY_FB_GOD_BUY = 8,
  DAILY_FB_RUNE = 9,
  DAILY_FB_RUNE_BUY = 10,
  TRIAL_TOWER = 11,
  TRIAL_TOWER_BUY = 12,
  MAIN_FB_QUICK = 13,
  MAIN_FB_QUICK_BUY = 14,
  GUILD_FB = 17,
  GUILD_FB_BUY = 18,
  CS_FIGHT = 19,
  CS_FIGHT_BUY = 20,
  DAILY_FB_EGG = 21,
  DAILY_FB_EGG_BUY = 22,
}

/** The kinds of the player's records of purchases and events. */
export enum RecordConsts {
  R_CHARGE = 1,
  R_SUPER_SALE,
  R_LIMIT_ACTIVE,
  R_FAST_BATTLE,
  R_FOGTOWER,
  R_HONOR,
  R_HOT,
  R_LIMIT_GIFT,
  R_SEND_GIFT,
}

export enum CommonConfitType {
  ID_2001 = 2001,
}

/** The steps of start-up and login that are reported to the operator. */
export enum SdkStep {
  STEP_INIT_GAME = 10,
  STEP_LOAD_COMP = 20, // packages and tables are loaded
  STEP_ENTER_ROLE_SERVICE = 29, // a server is chosen
  STEP_START_LOGIN = 30,
  STEP_START_NET = 60,
  STEP_NET_CONNECT_COMP = 61,
  STEP_CREATE_ROLE = 65,
  STEP_ENTER_GAME = 70,
  STEP_UP_ROLE_LV = 99,
}

/** Where the counts of an assistant's entry come from: its `dataType`. */
export enum AssistantItemType {
  Child, // from the entries below it
  MyData, // from fields of the player state
  Fun, // from the reader named after the entry
  ResourceType, // from the amount of a currency
}

/** The entries of the assistant. */
export enum AssistantEnum {
  type10 = 10,
  type20 = 20,
  type30 = 30,
  type40 = 40,
  type50 = 50,
  type60 = 60,
  type70 = 70,
  type80 = 80,
  type90 = 90,
  type100 = 100,
  type110 = 110,
  type120 = 120,
  type130 = 130,
  type140 = 140,
  type150 = 150,
  type160 = 160,
  type170 = 170,
  type180 = 180,
  type190 = 190,
  type200 = 200,
}

/** Where a command of the debug window is listed. */
export enum GM_SHOW_TYPE {
  NONE,
  TOP,
  BOTTON,
}

/** What a tap on a command of the debug window does. */
export enum GM_TYPE {
  PARAM_NONE, // sends it
  PARAM_ONE, // puts it into the input, its two parts swapped
  PARAM_TWO, // puts it into the input
  ITEM_ID, // sends one command for each of its items
  CMD, // runs it as a command of the client
}
