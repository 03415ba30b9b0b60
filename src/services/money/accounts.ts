import { MoneyType } from "#declarations/MoneyType.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { MyData } from "#shell/start/MyData.ts";
import type { Amount, UserData } from "#shell/start/UserData.ts";
import { BagService } from "../items/BagService.ts";

type Reader = () => number | Amount;

type AmountField = {
  [Name in keyof UserData]: UserData[Name] extends number | Amount ? Name : never;
}[keyof UserData];

/** A field of the player's record. */
const field = (name: AmountField) => (): number | Amount => MyData.user?.[name] ?? 0;

/** What was bought and what was given, together. */
const premium: Reader = () => {
  const { diamond2, diamond } = MyData.user ?? {};
  return Uint64.addUInt64(Uint64.Create(diamond2 ?? 0), Uint64.Create(diamond ?? 0));
};

const outsideTheBag: Record<number, Reader> = {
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
  [MoneyType.WARBREAK_EXP]: () => MyData.user?.json?.honorWarFlag?.exp || 0,
  [MoneyType.BLACK_MARKET_HB]: () => MyData.PlayerInfo?.treasure_integral ?? 0,
  [MoneyType.GUILD_HB]: () => MyData.NewGuildPlayerInfo?.guildContribute ?? 0,
};

/** What screens show like a currency, but no price asks for as one. */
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

/** By currency. Most are items of the same number. */
const accounts = new Map<number, Reader>();
for (const type of Object.values(MoneyType)) {
  if (typeof type === "string" || noCurrencies.includes(type)) continue;
  accounts.set(type, outsideTheBag[type] ?? (() => BagService.instance.getItemCount(type)));
}

export const isCurrency = (type: number) => accounts.has(type);

/** What the player has now. What is no currency is counted in the bag. */
export function amountOf(type: number): number | Amount {
  return accounts.get(type)?.() ?? BagService.instance.getItemCount(type);
}
