import { type HeroPlan, heroes } from "./roster.ts";

/** The heroes of the time-and-space rift as rows of the table `draw`. Each week has six heroes, one from each camp. */

const kind = 9;
const weeks = 4;

const best = [1, 2, 3, 4, 5, 6].map((camp) =>
  heroes.filter((hero) => hero.camp === camp && hero.star === 5),
) as HeroPlan[][];

/**
 * The last digit of an id is the hero's position on the page, from 1 to 6. At first, all heroes have the same chance.
 */
export const riftDraws = Array.from({ length: weeks }, (_, week) =>
  best.map((ofCamp, place) => {
    const { id, star } = ofCamp[(week + place) % ofCamp.length]!;
    return {
      id: 1000 * kind + 10 * (week + 1) + place + 1,
      type: kind,
      group: week + 1,
      star,
      awards: `60000_${id}_1`,
      pro: 1,
      rate: "0.1667",
      pro1: "0",
    };
  }),
).flat();
