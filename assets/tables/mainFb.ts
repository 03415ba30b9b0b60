import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";
import { cores } from "./items/cores.ts";
import { hardestFight } from "./monsters/armies.ts";

/** A stage of the chapters: its fight, and what it earns while the player is away. */
export interface MainFbRow {
  id: number;
  name: string;
  /** The land in which it lies, which is also the number of the background. */
  landId: number;
  /** The monster group. */
  unitId: number;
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

/**
 * Stages, and how hard their fights are. In between it grows evenly. The way follows the growth of a sensible player, who
 * gains most in his second week; `tools/playAWeek.ts` shows on which days he comes where.
 */
const way: readonly [stage: number, fight: number][] = [
  [0, 0],
  [8, 8],
  [20, 28],
  [50, 105],
  [77, 170],
  [115, 300],
  [172, 415],
  [215, 465],
  [330, 605],
  [430, 712],
  [500, 805],
  [600, hardestFight],
];

function fightOf(stage: number): number {
  const [from, easier] = way.findLast(([begin]) => begin < stage)!;
  const [to, harder] = way.find(([end]) => end >= stage)!;
  return Math.round(easier + ((harder - easier) * (stage - from)) / (to - from));
}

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
const levelFor = (stage: number) => Math.max(1, Math.floor((stage - 30) / 4));

const stages = 600;
const stagesOfMap = 10;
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
    unitId: fightOf(id),
    // The last fight of a map is worth watching.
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
