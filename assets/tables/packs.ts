import { table } from "#declarations/tables.ts";
import { textOf } from "./item.ts";

/** A pack that an activity sells for money. With the price "0", it is free. */
export interface PackRow {
  id: number;
  type: number;
  /** In yuan. */
  price: string;
  goodsid: string;
  reward: string;
  /** How often the player can buy it in a day, week or month. Only one of these is set. */
  limitDay: number;
  limitWeek: number;
  limitMonth: number;
  planform: string;
  name: string;
}

/** A pack of the new server. */
export interface NewServerPackRow {
  id: number;
  award: string;
  price: number;
  limit: number;
  goodsId: string;
  name: string;
}

/** A pack of a large activity. Such an activity can have several stages. */
export interface ActivityPackRow extends NewServerPackRow {
  stageId: number;
}

/** A pack with its price in the table `pay`. */
export interface SuperPackRow {
  id: number;
  name: string;
  award: string;
  pay: number;
  /** How often the player can buy it per week. */
  limit: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity303: PackRow;
    activity304: PackRow;
    activity305: PackRow;
    activity106: PackRow;
    activity111: NewServerPackRow;
    activity5: SuperPackRow;
    activity404Gift: ActivityPackRow;
  }
}

type Pack = readonly [
  name: string,
  price: number,
  limit: number,
  ...items: (readonly [item: number, count: number])[],
];
type Limit = "limitDay" | "limitWeek" | "limitMonth";

const [bars, diamonds] = [1001, 1002];
const [contracts, better, aces, stars] = [20_004, 20_005, 20_009, 2065];
const wishes = 20_007;
const [badges, certificates, chooseFour, chooseFive] = [2004, 20_001, 22_208, 22_212];

/** Each pack also contains gold bars for twice its price. */
const rewardOf = (price: number, items: Pack[3][]) =>
  [...(price ? [[bars, 20 * price] as const] : []), ...items]
    .map(([item, count]) => textOf(item, count))
    .join();

const packs = (activity: number, limit: Limit, list: readonly Pack[]): PackRow[] =>
  list.map(([name, price, times, ...items], index) => ({
    id: index + 1,
    type: 1,
    price: String(price),
    goodsid: String(100 * activity + index + 1),
    reward: rewardOf(price, items),
    limitDay: 0,
    limitWeek: 0,
    limitMonth: 0,
    planform: "0",
    name,
    [limit]: times,
  }));

export const activity303 = table(
  "activity303",
  ["id"],
  packs(303, "limitDay", [
    ["每天一杯茶的价钱", 6, 1, [contracts, 3], [diamonds, 50_000]],
    ["英雄成长加速", 12, 1, [badges, 100], [diamonds, 120_000]],
    ["王牌备战礼包", 30, 1, [aces, 1], [contracts, 8], [diamonds, 300_000]],
  ]),
);

export const activity304 = table(
  "activity304",
  ["id"],
  packs(304, "limitWeek", [
    ["每周免费礼包", 0, 1, [bars, 50], [contracts, 1]],
    ["招募周礼包", 30, 2, [contracts, 15], [better, 1]],
    ["成长周礼包", 68, 2, [certificates, 300], [badges, 300], [diamonds, 500_000]],
    ["英雄周礼包", 128, 1, [chooseFour, 1], [better, 6]],
    ["王牌周礼包", 198, 1, [aces, 8], [stars, 20]],
  ]),
);

export const activity305 = table(
  "activity305",
  ["id"],
  packs(305, "limitMonth", [
    ["每月免费礼包", 0, 1, [bars, 100], [contracts, 3]],
    ["招募月礼包", 98, 2, [contracts, 40], [better, 5]],
    ["成长月礼包", 198, 2, [certificates, 1000], [badges, 1000], [diamonds, 2_000_000]],
    ["英雄月礼包", 328, 1, [chooseFive, 1], [better, 15]],
    ["王牌月礼包", 648, 1, [chooseFive, 2], [aces, 20], [stars, 60]],
  ]),
);

export const activity106 = table(
  "activity106",
  ["id"],
  packs(106, "limitMonth", [
    ["见面好礼", 0, 1, [bars, 60], [contracts, 2]],
    ["限时招募礼包", 6, 1, [contracts, 6], [diamonds, 50_000]],
    ["限时成长礼包", 18, 1, [badges, 150], [diamonds, 150_000]],
    ["限时英雄礼包", 30, 1, [chooseFour, 1], [contracts, 8]],
    ["限时王牌礼包", 68, 1, [aces, 3], [better, 3]],
  ]),
);

/** The same with the columns for temporary activities. */
const packsOf = (activity: number, list: readonly Pack[]): ActivityPackRow[] =>
  packs(activity, "limitMonth", list).map(
    ({ id, reward: award, price, limitMonth: limit, goodsid: goodsId, name }) => {
      return { id, stageId: 1, award, price: Number(price), limit, goodsId, name };
    },
  );

export const activity111 = table(
  "activity111",
  ["id"],
  packsOf(111, [
    ["开服贺礼", 0, 1, [bars, 60], [diamonds, 30_000]],
    ["开服招募礼包", 12, 3, [contracts, 10]],
    ["开服成长礼包", 30, 3, [certificates, 150], [diamonds, 200_000]],
    ["开服英雄礼包", 68, 2, [chooseFour, 1], [better, 3]],
    ["开服王牌礼包", 128, 1, [chooseFive, 1], [aces, 3]],
  ]),
);

/** The player can buy each of them twice a week. */
export const superPacks = packsOf(105, [
  ["招募超值礼包", 30, 2, [contracts, 12], [diamonds, 200_000]],
  ["成长超值礼包", 68, 2, [certificates, 250], [badges, 250]],
  ["英雄超值礼包", 128, 2, [chooseFour, 1], [better, 5]],
]);

export const activity5 = table(
  "activity5",
  ["id"],
  superPacks.map(({ id, name, award, goodsId, limit }) => {
    return { id, name, award, pay: Number(goodsId), limit };
  }),
);

export const activity404Gift = table(
  "activity404Gift",
  ["id"],
  packsOf(404, [
    ["许愿小礼", 6, 2, [wishes, 1]],
    ["心愿礼包", 30, 3, [wishes, 3], [badges, 100]],
    ["招募礼包", 68, 3, [wishes, 7], [better, 1]],
    ["星光礼包", 128, 2, [wishes, 13], [better, 2]],
    ["圆梦礼包", 328, 1, [wishes, 30], [chooseFive, 1]],
  ]),
);
