import { table } from "#declarations/tables.ts";
import { textOf } from "./item.ts";

/** The reward for raising a hero to a certain star while the activity runs. */
export interface StarUpRow {
  id: number;
  stageId: number;
  lv: number;
  /** The item that represents such a hero. */
  targetCard: number;
  starLv: number;
  drop: string;
  /** A pack that the player can buy when he has reached the star. The price is in yuan. */
  gift: string;
  price: number;
  goodsId: string;
  limitNum: number;
  name: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity401: StarUpRow;
  }
}

type Things = readonly (readonly [item: number, count: number])[];

const bars = 1001;
const [contracts, better, aces] = [20_004, 20_005, 20_009];
const [badges, certificates, chooseFive] = [2004, 20_001, 22_212];
const anyHero = 190_500;
const firstStar = 5;

const targets: readonly [free: Things[0], price: number, pack: Things][] = [
  [[contracts, 2], 6, [[contracts, 4]]],
  [[better, 1], 12, [[badges, 100]]],
  [[better, 2], 30, [[better, 3]]],
  [[better, 3], 68, [[certificates, 350]]],
  [[better, 5], 98, [[aces, 5]]],
  [[aces, 3], 128, [[aces, 7]]],
  [[aces, 5], 198, [[aces, 11]]],
  [[aces, 8], 328, [[chooseFive, 1]]],
  [[aces, 12], 648, [[chooseFive, 2]]],
];
const textOfAll = (things: Things) => things.map(([item, count]) => textOf(item, count)).join();

export const activity401 = table(
  "activity401",
  ["id"],
  targets.map(([free, price, pack], index) => ({
    id: 1002 + index,
    stageId: 1,
    lv: index + 1,
    targetCard: anyHero,
    starLv: firstStar + index,
    drop: textOfAll([free]),
    gift: textOfAll([[bars, 20 * price], ...pack]),
    price,
    goodsId: String(40_101 + index),
    limitNum: 1,
    name: `礼包${index + 1}`,
  })),
);
