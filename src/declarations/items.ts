/** The quality of items and heroes, from low to high. It determines frames and text colours. */
export enum QualityType {
  white,
  green,
  blue,
  purple,
  orange,
  red,
  colorful,
}

/** The equipment slots of a hero. */
export enum EquipType {
  weapons = 1,
  shoes,
  clothes,
  head,
  looking, // core
  gem, // chip
}

/** The kind of a reward or cost. It is the first part of entries with three parts, such as "30000_2001_5". */
export enum ShowItemType {
  ItemType_1 = 10000, // a currency
  ItemType_2 = 30000, // an item; also used for entries with two parts
  ItemType_3 = 60000, // a hero
  ItemType_4 = 70000, // a medal
  ItemType_5 = 40000, // a blood weapon
  ItemType_6 = 50000, // a hero; its count is the star
  ItemType_7 = 90000, // a special item with an id of its own
  ItemType_8 = 80000, // points of the player's guild
}

/** What the points of a guild are used for. */
export enum GuildPoints {
  experience = 8001, // the level of the guild
  activity = 8002, // the level of the member who earns them
}

/** The tab of the bag that contains an item: the column `bagtype` of the table `item`. */
export enum ItemBagType {
  RESORCE,
  EQUIP,
  ITEM,
  CARD_DEBRIS,
  CARRIER,
}

/** The kind of an item for its tips and cells. A piece is marked as a fragment. */
export enum BagType {
  equip = 1,
  goods,
  piece,
  bauble,
}

/** How an item can be used: the column `usetype` of the table `item`. */
export enum ItemUseType {
  ITEM_OPEN = 1,
  ITEM_USE_WAY = 2,
  CARRIER_COMPOUND = 3,
  CARD_COMPOUND = 4,
  EQUIP = 5,
  CARRIER = 6,
  OPTIONAL_PROPS = 9, // one of several items is chosen
  ITEM_GIFT = 12,
}

export enum ItemOpenType {
  CARD_DEBRIS = 1,
  BOX_OPEN,
  BOX_CHOOSE,
  BOX_AUTO,
}

/** What the window that asks for an amount does with the items. */
export enum ItemQuickType {
  SELL = 1,
  COMPOUND,
  USE,
  BUY,
  RESOLVE,
}

/** Where the tips of an item were opened. They offer actions only in the bag and on a hero. */
export enum ItemTipsSourceType {
  common = 1,
  bag,
  heroDetail,
  warn,
}

export enum MedalType {
  ATTACK,
  SURVIVAL,
  DEFEND,
}

/** Where a medal lies. */
export enum MedalPosType {
  backpack,
  hero,
}

/** The cores of a god weapon. */
export enum CoreType {
  attack = 1,
  hp,
  defense,
}

export enum CostItemType {
  MONEY = 2,
  DIAMOND = 3,
  EXP = 1,
}

export const ResourceType = { EVAL: 0, MONEY: 1, ITEM: 2 } as const;
