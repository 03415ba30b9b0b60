/** The shops, by the number that is passed to the shop screen. */
export enum ShopType {
  DAILY_SHOP = 0,
  GUILD_SHOP = 5,
  WISH_SHOP = 2,
  ARENA_SHOP = 6,
  HERO_SHOP = 4,
  EXPEDITION_SHOP = GUILD_SHOP,
  RECRUIT_SHOP = 31,
  SPACE_SHOP = 7,
  SPACE_INNER_SHOP = 8,
  GLORY_BANNER_SHOP = 9,
  THEME_SHOP = 10,
  THEME_DAILY_SHOP = 201,
  RECHARGE_DAILYSHOP = 101,
  VIRTUAL_SHOP = 999,
}

/** Tabs of the recharge screen. */
export enum RECHARGE_TAB {
  NEW_LIMIT = 0,
  RECHARGE = NEW_LIMIT,
  PRIVILEGE = 2,
  DAILY_SHOP = 3,
}

/** The monthly cards. The numbers are also the rows of the table `activity307`. */
export enum MonthlyCardType {
  normal = 1,
  super,
}

/** Rows of the table `pay`. */
export enum PayConst {
  SHA_DIAO = 901, // the advanced reward of the fog tower
}

/** Privileges that come with a purchase. */
export enum RightConst {
  SHA_DIAO = 206, // the advanced reward of the fog tower
}

/** What a player has paid today and in the present period, from his record. */
export interface DailyRecharge {
  /** The period, a row of the table `fristRechargeDaily`. */
  seriesID: number;
  /** In fen. */
  dailyPay: number;
  /** 1 when today's reward was taken. */
  dailyPayReward: number;
  seriesDailyPayDay: number;
  seriesDailyPayBeginTime: number;
}
