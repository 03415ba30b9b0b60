import { table } from "#declarations/tables.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { bloodDraws } from "./bloodWeapons/draws.ts";
import { riftDraws } from "./heroes/riftDraws.ts";
import { type HeroPlan, heroes } from "./heroes/roster.ts";

/** A possible result of a draw. The server uses `pro` for the draw; screens show `rate`. */
export interface DrawRow {
  id: number;
  /** The kind of draw, a `DrawType`. */
  type: number;
  /** The group within the kind. For the camp recruitment it is the camp, otherwise 0. */
  group: number;
  star: number;
  /** One entry, for example "60000_10405_1". */
  awards: string;
  /** The weight among the rows of its type and group. */
  pro: number;
  /** The chance as a fraction of 1. For blood weapons, it is a percentage. */
  rate: string;
  /** The additional weight of a wished hero or weapon. */
  pro1: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    draw: DrawRow;
  }
}

/** A result in a pool. Its chance is its weight divided by the sum of all weights. */
export interface Draw {
  star: number;
  awards: string;
  weight: number;
}

const awardOf = ({ id }: HeroPlan) => `60000_${id}_1`;
const piecesOf = ({ id }: HeroPlan) => `30000_${100_000 + id}_10`;

/** The best heroes of a camp are rarer than others with the same stars, and the legend is the rarest. */
const rarity = [4, 2, 1];

/** Divides a part of the chances among some heroes. `share` is a percentage. */
function shared(share: number, among: readonly HeroPlan[], award = awardOf): Draw[] {
  const sum = among.reduce((total, { rank }) => total + rarity[rank]!, 0);
  return among.map((hero) => ({
    star: hero.star,
    awards: award(hero),
    weight: Math.round((share * 1000 * rarity[hero.rank]!) / sum),
  }));
}

/** All heroes. Each number of stars gets a certain part of the chances. */
export const byStars = (shares: Readonly<Record<number, number>>) =>
  Object.entries(shares).flatMap(([star, share]) =>
    shared(
      share,
      heroes.filter((hero) => hero.star === Number(star)),
    ),
  );

/** Complete heroes are rare here. Most draws bring ten pieces of a hero. The last two camps share a draw. */
function ofCamp(camp: number): Draw[] {
  const own = heroes.filter((hero) => Math.min(hero.camp, 5) === camp);
  const [five, four] = [5, 4].map((star) => own.filter((hero) => hero.star === star)) as [
    HeroPlan[],
    HeroPlan[],
  ];
  return [
    ...shared(5, five),
    ...shared(10, five, piecesOf),
    ...shared(25, four),
    ...shared(60, four, piecesOf),
  ];
}

type Pool = readonly [type: DrawType, group: number, draws: readonly Draw[]];

const pools: readonly Pool[] = [
  [DrawType.ORDINARY, 0, byStars({ 1: 28, 2: 38, 3: 28, 4: 5, 5: 1 })],
  [DrawType.ADVANCED, 0, byStars({ 3: 76, 4: 20, 5: 4 })],
  [DrawType.FRIEND, 0, byStars({ 2: 54, 3: 38, 4: 7, 5: 1 })],
  [DrawType.INTEGRAL, 0, byStars({ 4: 80, 5: 20 })],
  ...[1, 2, 3, 4, 5].map((camp): Pool => [DrawType.CAMP, camp, ofCamp(camp)]),
  // The unlimited draw. Players see its pool in this order
  [DrawType.INFINITE_DRAW_CONFIRM, 0, byStars({ 3: 72, 4: 24, 5: 4 }).toReversed()],
];

const countOfType = new Map<number, number>();

const rows = pools.flatMap(([type, group, draws]) => {
  const sum = draws.reduce((total, { weight }) => total + weight, 0);
  return draws.map(({ star, awards, weight }): DrawRow => {
    const order = (countOfType.get(type) ?? 0) + 1;
    countOfType.set(type, order);
    const rate = String(Number((weight / sum).toFixed(4)));
    return { id: type * 1000 + order, type, group, star, awards, pro: weight, rate, pro1: "0" };
  });
});

export const draw = table("draw", ["id"], [...rows, ...riftDraws, ...bloodDraws]);

/** The chances of a kind of draw by stars, as text for players: "3星76%，4星20%，5星4%". */
export function starOdds(type: DrawType): string {
  const pool = rows.filter((row) => row.type === type);
  const weigh = (some: readonly DrawRow[]) => some.reduce((sum, { pro }) => sum + pro, 0);
  const stars = [...new Set(pool.map(({ star }) => star))].sort();
  const shares = stars.map((star) => weigh(pool.filter((row) => row.star === star)) / weigh(pool));
  return stars.map((star, index) => `${star}星${Math.round(shares[index]! * 1000) / 10}%`).join("，");
}
