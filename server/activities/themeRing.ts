import { MoneyType } from "#declarations/MoneyType.ts";
import { gold, heroCoins, heroPieces, silver } from "./theme.ts";
import { item, money, type Triple } from "./triples.ts";

/** The contents of the places on the ring of a theme's draws. */

/** The special places contain no items: one doubles the next prize, and one gives blessing. */
export enum HoleType {
  goods = 1,
  double,
  blessing,
}

interface Place {
  /** The chance in thousandths. */
  weight: number;
  /**
   * The prizes for the levels of the place. The level rises each time the place is won. After the last one it starts
   * again.
   */
  prizes: Triple[];
  type?: HoleType;
}

export const greatPrize = 12;
export const blessingOfPlace = 10;

const rising = (weight: number, ...prizes: Triple[]): Place => ({ weight, prizes });
const { GOLD, CARD_EXP, zhufuzhi, shuijin } = MoneyType;
const diamonds = (count: number) => money(GOLD, count);
const experience = (count: number) => money(CARD_EXP, count);

/** Clockwise from the upper left corner. The special places are in the corners. */
export const places = (): Place[] => [
  rising(80, diamonds(60_000), diamonds(90_000), diamonds(150_000)),
  rising(60, item(20_003, 1)),
  rising(50, item(20_004, 1), item(20_004, 2), item(20_004, 3)),
  rising(70, silver(3)),
  rising(60, item(20_001, 4)),
  { weight: 40, prizes: [heroCoins(1)], type: HoleType.double },
  rising(60, experience(90_000)),
  rising(50, item(shuijin, 20), item(shuijin, 30), item(shuijin, 50)),
  rising(50, item(20_003, 1)),
  rising(20, item(20_122, 1)),
  rising(50, gold(1)),
  rising(4, heroPieces(8), heroPieces(10), heroPieces(12)),
  rising(50, diamonds(90_000)),
  rising(10, item(20_005, 1), item(20_005, 2), item(20_005, 3)),
  rising(60, item(20_011, 1)),
  rising(50, silver(5), silver(8), silver(12)),
  { weight: 40, prizes: [item(zhufuzhi, 1)], type: HoleType.blessing },
  rising(60, experience(60_000), experience(90_000), experience(150_000)),
  rising(30, item(20_002, 1)),
  rising(30, heroPieces(1), heroPieces(2), heroPieces(3)),
  rising(46, heroCoins(1)),
  rising(30, item(2069, 1)),
];

/** The ring in the form that the client gets. */
export const ring = () =>
  places().flatMap(({ prizes, type = HoleType.goods }, index) =>
    prizes.map((reward, level) => ({ pos: index + 1, lv: level + 1, type, reward })),
  );
