import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { bands } from "./bands.ts";
import { item, textOf } from "./item.ts";
import { type Goods as Stocked, income, stocks } from "./shops/stock.ts";
import { priceIn } from "./shops/worth.ts";

/** An article of a shop. */
export interface ExchangeRow {
  id: number;
  /** The shop, a row of `exchangeType`. */
  type: number;
  order: number;
  itemId: string;
  name: string;
  /**
   * The full price, and the discounted price with its tenths of the full price. The full price is "0" if only the
   * discounted one is given.
   */
  price: string;
  discount: string;
  label: number;
  limitVip: number;
  /**
   * How often the player can buy it: per day, per week, per month, or until the goods change. 0 means without limit.
   */
  limitDay: number;
  limitWeek: number;
  limitMonth: number;
  limitRefresh: number;
  /** The currency of the price. */
  payType: number;
  /** The weight among the goods that change. 0 for goods that are always there. */
  weigth: number;
  /** From this number of cleared stages on, the row replaces the previous row with the same `order`. */
  limitStage: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    exchange: ExchangeRow;
  }
}

type Goods = Pick<ExchangeRow, "itemId" | "name" | "price"> & Partial<ExchangeRow>;

const diamonds = (count: number, gold: number, limitRefresh: number): Goods => ({
  itemId: `10000_1002_${count}`,
  name: "钻石",
  price: gold ? `10000_1001_${gold}` : "0",
  limitRefresh,
});

/** An article that is paid with blood fragments. */
const forBlood = (itemId: string, name: string, price: number, limit: Partial<Goods> = {}): Goods => ({
  itemId,
  name,
  price: `30000_20043_${price}`,
  ...limit,
});

/** Articles with their own prices, by shop. */
const goods: Record<number, Goods[]> = {
  51: [diamonds(20_000, 0, 1), diamonds(50_000, 20, 3), diamonds(150_000, 50, 3), diamonds(500_000, 150, 3)],
  52: [
    forBlood("30000_20045_1", "血脉遗物", 60, { limitRefresh: 5 }),
    forBlood("30000_20044_10", "血脉核心", 30, { limitRefresh: 10 }),
    forBlood("30000_20312_1", "蓝色血脉箱", 80),
    forBlood("30000_20313_1", "紫色血脉箱", 160),
    forBlood("30000_20314_1", "橙色血脉箱", 400),
    forBlood("30000_20315_1", "红色血脉箱", 1000),
    forBlood("30000_20301_1", "五星血脉自选箱", 1500, { limitRefresh: 1 }),
    ...["I", "II", "III", "IV"].map((part, index) =>
      forBlood(`40000_${8_040_001 + index}_1`, `4星雷霆血脉${part}`, 500, { limitRefresh: 1 }),
    ),
  ],
};

const items = new Map(item.rows.map((row) => [row.id, row]));

function priced([id, count, terms = {}]: Stocked, currency: number): Goods {
  const { payType = currency, label = 0 } = terms;
  const price = priceIn(payType, id, count, label > 0);
  const discount = label ? textOf(payType, (price * label) / 10) : "0";
  const { name } = items.get(id)!;
  return { itemId: textOf(id, count), name, price: textOf(payType, price), discount, ...terms, payType };
}

for (const [shop, { currency, goods: list }] of Object.entries(stocks))
  goods[Number(shop)] = list.map((entry) => priced(entry, currency));

const usual = {
  discount: "0",
  label: 0,
  limitVip: 0,
  limitDay: 0,
  limitWeek: 0,
  limitMonth: 0,
  limitRefresh: 0,
  weigth: 0,
  limitStage: 0,
};

/** More than the number of articles in any shop. */
const mostGoods = 160;

/**
 * Some articles are things that players also earn while idling. At later stages, players get more of them for the same
 * price. If the price is in coins, it grows as well.
 */
function inBands(row: ExchangeRow): ExchangeRow[] {
  if (!income.includes(readEntry(row.itemId).itemID)) return [row];
  return bands.map(({ stage, growth }, band) => {
    const times = (text: string) => text.replace(/\d+$/, (count) => String(Number(count) * growth));
    const priceOf = row.payType === MoneyType.GOLD ? times : String;
    return {
      ...row,
      id: row.id + band * mostGoods,
      itemId: times(row.itemId),
      price: priceOf(row.price),
      discount: priceOf(row.discount),
      limitStage: stage,
    };
  });
}

export const exchange = table(
  "exchange",
  ["id"],
  Object.entries(goods).flatMap(([shop, list]) =>
    list.flatMap((row, index) =>
      inBands({
        id: 1000 * Number(shop) + index + 1,
        type: Number(shop),
        order: index + 1,
        payType: Number(row.price.split("_")[1] ?? 0),
        ...usual,
        ...row,
      }),
    ),
  ),
);
