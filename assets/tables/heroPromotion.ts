import { table } from "#declarations/tables.ts";
import { badge, prices } from "./cardSteps.ts";
import { furthest, starCap, starGrowth, steps } from "./heroes/growth.ts";

/** What heroes of a star are like, whoever they are. */
export interface HeroPromotionRow {
  star: number;
  /** What the dearest step that they can take costs. Whoever lacks it may see an offer. */
  item: number;
  cost: number;
  maxlv: number;
  /** What the star makes of their values, in ten-thousandths. */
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
/** Values are told for this star. */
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
