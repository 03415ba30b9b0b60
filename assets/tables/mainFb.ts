import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { rounded } from "./heroes/growth.ts";
import { cores } from "./items/cores.ts";
import { alliedArmyOf, wholeArmyOf } from "./monsters/armies.ts";

/** A stage of the chapters: its fight, and the income while the player is away. */
export interface MainFbRow {
  id: number;
  name: string;
  /** The land of the stage. It is also the number of the background. */
  landId: number;
  /** The monster group. */
  unitId: number;
  /** The monster group that determines the difficulty of adventures that grow with the player. */
  fight: number;
  /** 0 means that the player cannot skip the fight. */
  rapid: number;
  /** The required player level. */
  lvLimit: number;
  /** The income per minute: player experience, hero experience, diamonds and bounty points. */
  onHookBaseAwards: string;
  /** The items that the player can find while idling. Each has its chance per hour, in percent. */
  hookShowItems: string;
  /** The highest number of bounty points that can pile up. */
  maxEnergy: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    mainFb: MainFbRow;
  }
}

/** The number of stages that can be won. At one more, players can fight as often as their tasks ask for it. */
export const winnableStages = 2000;

type Way = readonly (readonly [stage: number, height: number])[];

/**
 * Pairs of a stage and the difficulty of its fight. Between them, the difficulty grows evenly. It follows the growth
 * of a sensible player, who gains most in his second week. `tools/playAWeek.ts` shows which stage he reaches on which
 * day.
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
  [winnableStages + 1, 1020],
];

/**
 * From the second week on, heroes grow only a little every day. A fight that is much harder than the previous one
 * would stop players for days. So the enemies are whole armies, and each is only a little stronger than the previous
 * one. Players lose some fights every day, and still get past a stage or more. The second numbers are ranks.
 */
const laterWay: Way = [
  [290, 1.5],
  [340, 3],
  [390, 5.5],
  [440, 10.5],
  [500, 20],
  [600, 34],
];

/**
 * For the months after that, the camps are allies. Their armies are mixed, so none of them stops players whose heroes
 * do badly against one camp. The second numbers are ranks of allied armies.
 */
const alliedWay: Way = [
  [600, 3],
  [1000, 53],
  [winnableStages + 1, 143],
];

function heightOf(stage: number, steps: Way): number {
  const [from, low] = steps.findLast(([begin]) => begin < stage)!;
  const [to, high] = steps.find(([end]) => end >= stage)!;
  return low + ((high - low) * (stage - from)) / (to - from);
}

const fightOf = (stage: number) => Math.round(heightOf(stage, way));

/** The camps take turns, and they reach the next rank one after the other. */
function groupOf(stage: number): number {
  if (stage <= laterWay[0]![0]) return fightOf(stage);
  const camp = stage % camps;
  if (stage > alliedWay[0]![0]) return alliedArmyOf(heightOf(stage, alliedWay), camp);
  return wholeArmyOf(heightOf(stage, laterWay) - camp / camps, camp);
}
const camps = 6;
const stagesOfMap = 10;

/** Badges for promotions, contracts, boxes, and sometimes a piece of equipment. */
function foundOn(stage: number): string {
  const part = 1 + (stage % 4);
  const piece = 40_000 + 100 * part + Math.min(12, 1 + Math.floor(stage / 45));
  return [
    `30000_2004_${8 + Math.floor(stage / 8)}_100`,
    `30000_${piece}_1_40`,
    "30000_20004_1_30",
    "30000_20110_1_30",
    `30000_20005_1_${Math.floor(heightOf(stage, contracts))}`,
    ...(stage < coresFrom ? [] : coresAndStones(stage)),
    ...(stage < medals ? [] : ["30000_2024_2_30", "30000_20031_2_30", "30000_2026_2_30"]),
    ...(stage < weaponsFrom ? [] : weaponMaterials(stage)),
  ].join();
}
/** The chance for a better contract. It rises when heroes need more and more cards for their next star. */
const contracts: Way = [
  [0, 8],
  [600, 8],
  [winnableStages + 1, 36],
];

/** From this stage on, players find cores, with the camps taking turns, and stones for the chips of heroes. */
const coresFrom = 30;
const coresAndStones = (stage: number) => [
  `30000_${cores[0]!.id + 100 * (stage % 6)}_1_50`,
  `30000_${MoneyType.kongqueshi}_3_60`,
];

/** From this stage on, players find material for medals and for remodelling equipment. */
const medals = 150;

/** On this stage, the player can unlock the first super weapon. From then on, he finds material for it. */
const weaponsFrom = 50;
const weaponMaterials = (stage: number) => [
  `30000_20021_${1 + Math.floor(stage / 50)}_100`,
  "30000_20022_1_40",
  `30000_20023_${rounded(stage)}_100`,
];

/** Later, the armies slow players down. The required level only stops those who would reach the end in their third week. */
const levels: Way = [
  [0, 0],
  [30, 0],
  [250, 55],
  [290, 60],
  [400, 67],
  [600, 122],
  [winnableStages + 1, 140],
];
const levelFor = (stage: number) => Math.max(1, Math.floor(heightOf(stage, levels)));

/** The idle world exists for this number of lands. */
const lands = 8;

/**
 * In minutes of income: the room for bounty points. It lasts for three days, which is much more than can pile up in
 * the chest.
 */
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
    // The player cannot skip the last fight of a map.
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
  Array.from({ length: winnableStages + 1 }, (_, index) => stage(index + 1)),
);
