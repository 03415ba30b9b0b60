import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";
import { cores } from "./items/cores.ts";
import { wholeArmyOf } from "./monsters/armies.ts";

/** A stage of the chapters: its fight, and what it earns while the player is away. */
export interface MainFbRow {
  id: number;
  name: string;
  /** The land in which it lies, which is also the number of the background. */
  landId: number;
  /** The monster group. */
  unitId: number;
  /** The group of monsters from which adventures that grow with the player take their measure. */
  fight: number;
  /** 0: the fight cannot be skipped. */
  rapid: number;
  /** The player level that it asks for. */
  lvLimit: number;
  /** For each minute: experience, that of heroes, diamonds and bounty points. */
  onHookBaseAwards: string;
  /** The items that can be found while idle, each with its chance in an hour, in percent. */
  hookShowItems: string;
  /** How many bounty points can wait. */
  maxEnergy: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    mainFb: MainFbRow;
  }
}

type Way = readonly (readonly [stage: number, height: number])[];

/**
 * Stages, and how hard their fights are. In between it grows evenly. The way follows the growth of a sensible player, who
 * gains most in his second week; `tools/playAWeek.ts` shows on which days he comes where.
 */
const way: Way = [
  [0, 0],
  [8, 8],
  [20, 28],
  [50, 105],
  [77, 170],
  [115, 300],
  [172, 415],
  [215, 465],
  [290, 556],
  [345, 593],
  [390, 631],
  [455, 682],
  [515, 736],
  [600, 815],
];

/**
 * From the second week on, heroes gain little from one day to the next, and a fight that is much harder than the one before
 * would be a wall for days. Whole armies are alike: these are their ranks. Players lose against some, and come past all.
 */
const laterWay: Way = [
  [290, 42],
  [345, 47],
  [400, 48.8],
  [440, 51.5],
  [515, 57.5],
  [565, 62],
  [600, 70],
];

function heightOf(stage: number, steps: Way): number {
  const [from, low] = steps.findLast(([begin]) => begin < stage)!;
  const [to, high] = steps.find(([end]) => end >= stage)!;
  return low + ((high - low) * (stage - from)) / (to - from);
}

const fightOf = (stage: number) => Math.round(heightOf(stage, way));

/**
 * The camps take turns, and come to the next rank one after the other. To the last fight of a map, which is worth watching,
 * one comes with its leader.
 */
function groupOf(stage: number): number {
  if (stage <= laterWay[0]![0]) return fightOf(stage);
  const map = stage / stagesOfMap;
  const isLast = Number.isInteger(map);
  const camp = (isLast ? map : stage) % camps;
  return wholeArmyOf(Math.floor(heightOf(stage, laterWay) + camp / camps), camp, isLast);
}
const camps = 6;
const stagesOfMap = 10;

/** Badges for steps, contracts, boxes, and now and then a piece of equipment. */
function foundOn(stage: number): string {
  const part = 1 + (stage % 4);
  const piece = 40_000 + 100 * part + Math.min(12, 1 + Math.floor(stage / 45));
  return [
    `30000_2004_${8 + Math.floor(stage / 8)}_100`,
    `30000_${piece}_1_40`,
    "30000_20004_1_30",
    "30000_20110_1_30",
    "30000_20005_1_8",
    ...(stage < coresFrom ? [] : coresAndStones(stage)),
    ...(stage < medals ? [] : ["30000_2024_2_30", "30000_20031_2_30", "30000_2026_2_30"]),
    ...(stage < weaponsFrom ? [] : weaponMaterials(stage)),
  ].join();
}
/** From this stage on there are cores, of each camp in turn, and stones for the chips of heroes. */
const coresFrom = 30;
const coresAndStones = (stage: number) => [
  `30000_${cores[0]!.id + 100 * (stage % 6)}_1_50`,
  `30000_${MoneyType.kongqueshi}_3_60`,
];

/** From this stage on there is material for medals and for remodelled equipment. */
const medals = 150;

/** From the stage on which the first super weapon can be unlocked. */
const weaponsFrom = 50;
const weaponMaterials = (stage: number) => [
  `30000_20021_${1 + Math.floor(stage / 50)}_100`,
  "30000_20022_1_40",
  `30000_20023_${rounded(stage)}_100`,
];

/** Whoever is far stronger than others goes on with each level, or he would see the end in his third week. */
const levelFor = (stage: number) => Math.max(1, Math.floor(Math.min((stage - 30) / 4, 5 + stage / 5)));

const stages = 600;
/** Those in which the idle world knows its way. */
const lands = 8;

/** The minutes of income that the purse for bounty points takes: three days, far more than can wait in the chest. */
const purse = 3 * 24 * 60;

function stage(id: number): MainFbRow {
  const map = Math.ceil(id / stagesOfMap);
  const place = id - stagesOfMap * (map - 1);
  const points = rounded(2 + id / 20);
  const income = (currency: MoneyType, amount: number) => `10000_${currency}_${rounded(amount)}`;
  return {
    id,
    name: `${map}-${place}`,
    landId: ((map - 1) % lands) + 1,
    unitId: groupOf(id),
    fight: fightOf(id),
    // The last fight of a map cannot be skipped.
    rapid: place === stagesOfMap ? 0 : 1,
    lvLimit: levelFor(id),
    onHookBaseAwards: [
      income(MoneyType.EXP, 10 + id),
      income(MoneyType.CARD_EXP, 60 + 9 * id),
      income(MoneyType.GOLD, 100 + 12 * id),
      income(MoneyType.XUANSHANGJIFEN, points),
    ].join(),
    hookShowItems: foundOn(id),
    maxEnergy: purse * points,
  };
}

export const mainFb = table(
  "mainFb",
  ["id"],
  Array.from({ length: stages }, (_, index) => stage(index + 1)),
);
