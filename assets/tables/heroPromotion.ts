import { table } from "#declarations/tables.ts";
import { badge, prices } from "./cardSteps.ts";
import { furthest, starCap, starGrowth, steps } from "./heroes/growth.ts";

/** The average values of all heroes with a certain star. */
export interface HeroPromotionRow {
  star: number;
  /**
   * The price of the most expensive promotion that they can take. A player who lacks the item can be offered a pack.
   */
  item: number;
  cost: number;
  maxlv: number;
  /** The factor of the star for the attributes, in ten-thousandths. */
  atkPro: number;
  hpPro: number;
  defPro: number;
  speedPro: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    heroPromotion: HeroPromotionRow;
  }
}

const topStar = 15;
/** The initial star of the heroes for which the values are computed. */
const usual = furthest.length;

function rowOf(star: number): HeroPromotionRow {
  const step = steps.findLastIndex((each) => each.star <= star);
  const { atkAdd, hpAdd, defAdd, speedAdd } = starGrowth(star, usual);
  return {
    star,
    item: badge,
    cost: prices[step - 1]![1]!,
    maxlv: starCap(star),
    atkPro: atkAdd * 10,
    hpPro: hpAdd * 10,
    defPro: defAdd * 10,
    speedPro: speedAdd * 10,
  };
}

export const heroPromotion = table(
  "heroPromotion",
  ["star"],
  Array.from({ length: topStar }, (_, index) => rowOf(index + 1)),
);
