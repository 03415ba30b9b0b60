import { JobType } from "#declarations/heroes.ts";
import type { HeroPlan } from "./roster.ts";

/** Attack, life, defence and speed, always in this order. */
type Base = readonly [atk: number, hp: number, def: number, speed: number];

/**
 * A star or a promotion multiplies the increase with each level by these factors, in thousandths. `attrAdd` is the
 * fixed bonus that it adds.
 */
export interface GrowthColumns {
  atkAdd: number;
  hpAdd: number;
  defAdd: number;
  speedAdd: number;
  /** Life, attack, defence, speed; "0" for nothing. */
  attrAdd: string;
}

/**
 * The values of a hero before his job and stars are applied. `start` is for the first level; `perLevel` is the
 * increase with each level, in thousandths.
 */
const start: Base = [240, 1400, 45, 110];
const perLevel: Base = [22_000, 130_000, 4500, 500];

/** The percentage of these values for each job. */
const jobs: Record<JobType, Base> = {
  [JobType.job_outPut]: [115, 95, 95, 100],
  [JobType.job_ctl]: [85, 125, 130, 98],
  [JobType.job_help]: [90, 108, 105, 106],
  [JobType.job_ass]: [122, 82, 80, 114],
  [JobType.job_explode]: [110, 90, 90, 95],
};
/**
 * The percentage for each initial star: of the values at the first level, and of the increase with each level. From
 * three stars on, the differences are so large that no job makes up for a star.
 */
const qualities = [
  [60, 45],
  [70, 55],
  [80, 70],
  [100, 85],
  [120, 100],
] as const;
/** For common heroes, the best heroes of a camp, and legends: the additional increase with each level, in percent. */
const ranks = [0, 6, 12] as const;

export function baseOf({ job, star, rank }: HeroPlan) {
  const [first, later] = qualities[star - 1]!;
  const [atk, hp, def, speed] = share(start, jobs[job], first / 10_000);
  const [atkAdd, hpAdd, defAdd, speedAdd] = share(perLevel, jobs[job], (later * (100 + ranks[rank])) / 1e6);
  return { atk, hp, def, speed, atkAdd, hpAdd, defAdd, speedAdd };
}

function share(values: Base, percent: Base, factor: number): Base {
  return values.map((value, index) => Math.round(value * percent[index]! * factor)) as unknown as Base;
}

/** For each star: the highest level of a hero, and the increase with each level compared with five stars. */
const stars: [cap: number, growth: number][] = [
  [40, 0.6],
  [40, 0.68],
  [60, 0.76],
  [80, 0.87],
  [100, 1],
  [145, 1.3],
  [165, 1.55],
  [185, 1.85],
  [205, 2.2],
  [255, 2.7],
  [264, 3],
  [273, 3.35],
  [282, 3.75],
  [291, 4.2],
  [300, 4.7],
];
export const starCap = (star: number) => stars[star - 1]![0];

/**
 * The highest star that a common hero can reach, by his initial star. The best heroes and legends can reach higher
 * ones.
 */
export const furthest = [1, 2, 5, 8, 10];
export const maxStarOf = ({ star, rank }: HeroPlan) => [furthest[star - 1]!, 13, 15][rank]!;

/**
 * The promotions. The columns are the level at which the next promotion is possible, the increase with each level
 * compared with the first promotion, the number of unlocked skills, and the required star.
 */
export const steps = [
  { cap: 20, growth: 1, skills: 2, star: 1 },
  { cap: 40, growth: 1.12, skills: 3, star: 1 },
  { cap: 50, growth: 1.25, skills: 3, star: 3 },
  { cap: 60, growth: 1.4, skills: 4, star: 3 },
  { cap: 80, growth: 1.6, skills: 4, star: 4 },
  { cap: 100, growth: 1.85, skills: 5, star: 5 },
  { cap: 145, growth: 2.1, skills: 5, star: 6 },
];
/** The last promotion of a hero, by his initial star. */
export const topStep = (firstStar: number) => [1, 2, 5, 6, 6][firstStar - 1]!;

/** Defence and speed grow more slowly than attack and life. Otherwise, strong heroes could not hurt each other. */
const pace: Base = [1, 1, 0.5, 0.25];

function growthColumns(growth: number): Omit<GrowthColumns, "attrAdd"> {
  const [atkAdd, hpAdd, defAdd, speedAdd] = pace.map((power) => Math.round(1000 * growth ** power));
  return { atkAdd: atkAdd!, hpAdd: hpAdd!, defAdd: defAdd!, speedAdd: speedAdd! };
}
export const stepGrowth = (step: number) => growthColumns(steps[step]!.growth);
export const starGrowth = (star: number, firstStar: number) =>
  growthColumns(stars[star - 1]![1] / stars[firstStar - 1]![1]);

/** The fixed bonus of each promotion, and of each star after the first. */
const gains = {
  step: { hp: 260, atk: 40, def: 8, speed: 2 },
  star: { hp: 500, atk: 80, def: 12, speed: 4 },
};
export function flatGain(kind: keyof typeof gains, count: number): string {
  if (!count) return "0";
  return Object.values(gains[kind])
    .map((gain) => gain * count)
    .join();
}

/** Rounds a price to two digits followed by zeros, so that it is easy to read. */
export function rounded(price: number): number {
  const unit = 10 ** Math.max(0, Math.floor(Math.log10(price)) - 1);
  return Math.round(price / unit) * unit;
}
