import { table } from "#declarations/tables.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { bloodDraws } from "./bloodWeapons/draws.ts";
import { riftDraws } from "./heroes/riftDraws.ts";
import { type HeroPlan, heroes } from "./heroes/roster.ts";

/** Something that can be drawn. The server draws by `pro`, and screens show `rate`. */
export interface DrawRow {
  id: number;
  /** The kind of draw, a `DrawType`. */
  type: number;
  /** Within a kind: the camp of the camp recruitment, else 0. */
  group: number;
  star: number;
  /** One entry, "60000_10405_1". */
  awards: string;
  /** The weight among the rows of its type and group. */
  pro: number;
  /** The chance as a fraction of 1; for blood weapons in percent. */
  rate: string;
  /** What a wish adds to the weight. */
  pro1: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    draw: DrawRow;
  }
}

/** Something in a pool; the chances of all are shared out by their weights. */
export interface Draw {
  star: number;
  awards: string;
  weight: number;
}

const awardOf = ({ id }: HeroPlan) => `60000_${id}_1`;
const piecesOf = ({ id }: HeroPlan) => `30000_${100_000 + id}_10`;

/** The best heroes of a camp, and above all its legend, are harder to find than others with as many stars. */
const rarity = [4, 2, 1];

/** Divides a share of the chances, in percent, among some heroes. */
function shared(share: number, among: readonly HeroPlan[], award = awardOf): Draw[] {
  const sum = among.reduce((total, { rank }) => total + rarity[rank]!, 0);
  return among.map((hero) => ({
    star: hero.star,
    awards: award(hero),
    weight: Math.round((share * 1000 * rarity[hero.rank]!) / sum),
  }));
}

/** All heroes, with a share of the chances for each number of stars. */
export const byStars = (shares: Readonly<Record<number, number>>) =>
  Object.entries(shares).flatMap(([star, share]) =>
    shared(
      share,
      heroes.filter((hero) => hero.star === Number(star)),
    ),
  );

/** Whole heroes are rare here; mostly the draw gives ten of their pieces. The last camp draws with the one before it. */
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
  // The unlimited draw, whose pool players see in this order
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

/** The chances of a kind of draw by stars, as players read them: "3星76%，4星20%，5星4%". */
export function starOdds(type: DrawType): string {
  const pool = rows.filter((row) => row.type === type);
  const weigh = (some: readonly DrawRow[]) => some.reduce((sum, { pro }) => sum + pro, 0);
  const stars = [...new Set(pool.map(({ star }) => star))].sort();
  const shares = stars.map((star) => weigh(pool.filter((row) => row.star === star)) / weigh(pool));
  return stars.map((star, index) => `${star}星${Math.round(shares[index]! * 1000) / 10}%`).join("，");
}
