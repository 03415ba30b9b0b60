import { MoneyType } from "#declarations/MoneyType.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { MyData } from "#shell/start/MyData.ts";
import type { Amount, UserData } from "#shell/start/UserData.ts";
import { BagService } from "../items/BagService.ts";

/** Returns the player's amount of a currency. */
type Reader = (type: number) => number | Amount;

type AmountField = {
  [Name in keyof UserData]: UserData[Name] extends number | Amount ? Name : never;
}[keyof UserData];

/** Where the amount of a currency is stored: the kinds for `register`. */
enum Place {
  field = 1,
  item,
  twoFields,
  ownItem,
  json,
  guildMember,
  playerInfo,
  nowhere = 10_000,
  noAccount = 30_000,
}

/** The details for each kind: a field, two fields, an item, or a block and its member. */
type Source = string | number | readonly [string, string];

type Blocks = Record<string, Record<string, number> | undefined>;

const heldItems = (id: number) => BagService.instance.getItemCount(id);
const fieldOf = (name: string): number | Amount => MyData.user?.[name as AmountField] ?? 0;

const readers: Record<number, (source: any) => Reader> = {
  [Place.field]: (name: string) => () => fieldOf(name),
  [Place.item]: (id: number) => () => heldItems(id),
  [Place.twoFields]:
    ([one, other]: [string, string]) =>
    () =>
      Uint64.addUInt64(Uint64.Create(fieldOf(one)), Uint64.Create(fieldOf(other))),
  [Place.ownItem]: () => heldItems,
  [Place.json]:
    ([block, name]: [string, string]) =>
    () =>
      (MyData.user?.json as Blocks | undefined)?.[block]?.[name] || 0,
  [Place.guildMember]: () => () => MyData.NewGuildPlayerInfo?.guildContribute ?? 0,
  [Place.playerInfo]: () => () => MyData.PlayerInfo?.treasure_integral ?? 0,
  [Place.nowhere]: () => () => 0,
};

/** The sum of bought and free premium currency. */
const premium = [Place.twoFields, ["diamond2", "diamond"]] as const;
const field = (name: AmountField) => [Place.field, name] as const;

const outsideTheBag: Record<number, readonly [Place, Source?]> = {
  [MoneyType.DIADOM]: premium,
  [MoneyType.BIND_DIAMON]: premium,
  [MoneyType.CHARE_DIAMON]: premium,
  [MoneyType.GOLD]: field("money"),
  [MoneyType.EXP]: field("exp"),
  [MoneyType.CARD_EXP]: field("cardExp"),
  [MoneyType.XUANSHANGJIFEN]: field("offerScore"),
  [MoneyType.TIMESPACEPIECE]: field("timeSpaceChip"),
  [MoneyType.VACANT_POWER]: field("vacantPower"),
  [MoneyType.friendvalue]: field("friendValue"),
  [MoneyType.zhangling]: field("warBreak"),
  [MoneyType.StarCoin]: field("expedition_badge"),
  [MoneyType.WARBREAK_EXP]: [Place.json, ["honorWarFlag", "exp"]],
  [MoneyType.BLACK_MARKET_HB]: [Place.playerInfo],
  [MoneyType.GUILD_HB]: [Place.guildMember],
};

/** Types that screens show like currencies, but in which nothing has a price. */
const noCurrencies: readonly MoneyType[] = [
  MoneyType.MAGIC_STONE,
  MoneyType.SUPER_BOSS_ACTION,
  MoneyType.zhufuzhi,
  MoneyType.TEACHER_LEARN_TICKET,
  MoneyType.THEME_HERO_MONEY,
  MoneyType.chanzi,
  MoneyType.zhadan,
  MoneyType.shuijin,
  MoneyType.JinShenZhenming,
  MoneyType.JinShenLing,
];

const accounts = new Map<number, Reader>();

/** Sets where the amount of a currency is stored. Plain numbers and 64-bit values (1) are read in the same way. */
export function register(type: number, _valueType: number, place: number, source?: Source): void {
  if (place !== Place.noAccount) accounts.set(type, (readers[place] ?? readers[Place.field]!)(source));
}

// Most currencies are items with the same number.
for (const type of Object.values(MoneyType)) {
  if (typeof type === "string" || noCurrencies.includes(type)) continue;
  register(type, 0, ...(outsideTheBag[type] ?? [Place.ownItem]));
}

export const isCurrency = (type: number) => accounts.has(type);

/** How much the player has now. If `type` is not a currency, items in the bag are counted. */
export const amountOf = (type: number): number | Amount => (accounts.get(type) ?? heldItems)(type);
