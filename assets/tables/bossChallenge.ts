import { ChallengeAward } from "#declarations/activities.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { table } from "#declarations/tables.ts";
import { starId } from "./heroes/rowIds.ts";
import { heroes } from "./heroes/roster.ts";
import { textOf } from "./item.ts";
import { bossesOfStage, challenges, stageCount } from "./monsters/bossChallenge.ts";
import type { ActivityPackRow } from "./packs.ts";
import { priceIn } from "./shops/worth.ts";

/** The boss challenge. Each time it runs, it has a different stage with three bosses. */

/** A boss at a certain difficulty. Each stage has fifteen rows: five for each of its three bosses. */
export interface ChallengeRow {
  id: number;
  /** The row that the player must have beaten before, 0 for none. */
  limitId: number;
  stageId: number;
  name: string;
  /** The enemies in `monsterGroup`. */
  monster: number;
  /** The name of the difficulty. */
  diffcult: string;
  /** The rewards for a victory, as screens show them. */
  passAward: string;
  winAward: string;
  loseAward: string;
  winScore: number;
  loseScore: number;
  /** A passive skill that all fighters have in this fight, 0 for none. */
  passiveSkill: number;
  /** The figure of the boss: its rows in `card` and `cardStar`, joined by "_". */
  model: string;
}

/** The number of free fights per day, and the number of fights that the player can buy. */
export interface ChallengeBaseRow {
  id: number;
  stageId: number;
  deilyNum: number;
  buyNum: number;
  /** The prices of the bought fights. The last one also applies to all later fights. */
  buyCost: string;
}

export interface ChallengeAwardRow {
  id: number;
  stageId: number;
  type: ChallengeAward;
  /** The number of fights, or the last place of a range. */
  params: number;
  award: string;
}

/** An offer for the tokens of a stage. */
export interface ChallengeShopRow {
  id: number;
  stageId: number;
  limitNum: number;
  cost: string;
  award: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity402: ChallengeRow;
    activity402Base: ChallengeBaseRow;
    activity402Award: ChallengeAwardRow;
    activity402Shop: ChallengeShopRow;
    activity402Gift: ActivityPackRow;
  }
}

const stages = Array.from({ length: stageCount }, (_, index) => index + 1);
/** The currency of a stage. */
const tokenOf = (stage: number) => 10_100 + stage;
const [bars, diamonds] = [1001, 1002];
const [contract, better, ace] = [20_004, 20_005, 20_009];
const [badge, certificate, chooseFour] = [2004, 20_001, 22_208];

type Thing = readonly [id: number, count: number];
const textOfAll = (things: readonly Thing[]) => things.map(([id, count]) => textOf(id, count)).join();

/** `tokens` and `score` are the rewards for a victory. A defeat brings a tenth of them. */
const difficulties = [
  { name: "简单", tokens: 60, score: 100 },
  { name: "普通", tokens: 100, score: 200 },
  { name: "困难", tokens: 160, score: 400 },
  { name: "炼狱", tokens: 260, score: 800 },
  { name: "无尽", tokens: 420, score: 1600 },
];
const nameOf = new Map(heroes.map(({ id, name }) => [id, name]));

export const activity402 = table(
  "activity402",
  ["id"],
  challenges.map(({ group, hero, star }, index): ChallengeRow => {
    const level = index % difficulties.length;
    const boss = Math.floor(index / difficulties.length);
    const stageId = Math.floor(boss / bossesOfStage) + 1;
    const { name, tokens, score } = difficulties[level]!;
    const winScore = score + (score / 10) * (boss % bossesOfStage);
    const won = textOfAll([
      [tokenOf(stageId), tokens],
      [diamonds, 100 * tokens],
    ]);
    return {
      id: index + 1,
      limitId: level && index,
      stageId,
      name: nameOf.get(hero)!,
      monster: group,
      diffcult: name,
      passAward: won,
      winAward: won,
      loseAward: textOf(tokenOf(stageId), tokens / 10),
      winScore,
      loseScore: winScore / 10,
      passiveSkill: 0,
      model: `${hero}_${starId(hero, star)}`,
    };
  }),
);

export const activity402Base = table(
  "activity402Base",
  ["id"],
  stages.map((id) => ({ id, stageId: id, deilyNum: 2, buyNum: 1, buyCost: textOf(bars, 200) })),
);

type Award = readonly [params: number, ...things: Thing[]];

/** The rewards for numbers of fights. A player who buys one fight each day gets all of them. */
const boxes: readonly Award[] = [
  [2, [bars, 50], [contract, 1]],
  [5, [contract, 3], [diamonds, 50_000]],
  [10, [bars, 100], [better, 1]],
  [15, [better, 2], [badge, 100]],
  [20, [ace, 2], [certificate, 100]],
];
/** The rewards for places. The first number is the last place of the range. */
const bands: readonly Award[] = [
  [1, [bars, 500], [ace, 4]],
  [2, [bars, 400], [ace, 3]],
  [3, [bars, 300], [ace, 2]],
  [10, [bars, 200], [ace, 1]],
  [50, [bars, 100], [better, 1]],
  [200, [bars, 50], [contract, 2]],
];

export const activity402Award = table(
  "activity402Award",
  ["id"],
  stages.flatMap((stageId) =>
    [boxes, bands].flatMap((awards, kind) =>
      awards.map(([params, ...things], index): ChallengeAwardRow => {
        const type = kind + ChallengeAward.fights;
        const id = 100 * stageId + 10 * type + index;
        return { id, stageId, type, params, award: textOfAll(things) };
      }),
    ),
  ),
);

/** The offers for the tokens. `limit` is the number of possible purchases. */
const offers: readonly (readonly [id: number, count: number, limit: number])[] = [
  [ace, 1, 2],
  [chooseFour, 1, 1],
  [better, 1, 3],
  [contract, 1, 10],
  [certificate, 20, 10],
  [badge, 20, 10],
  [MoneyType.qingbaoshuaxinjuan, 1, 10],
  [MoneyType.CARD_EXP, 30_000, 999],
  [diamonds, 30_000, 999],
];

export const activity402Shop = table(
  "activity402Shop",
  ["id"],
  stages.flatMap((stageId) =>
    offers.map(([thing, count, limitNum], index): ChallengeShopRow => {
      const cost = textOf(tokenOf(stageId), priceIn(tokenOf(stageId), thing, count, false));
      return { id: 100 * stageId + index + 1, stageId, limitNum, cost, award: textOf(thing, count) };
    }),
  ),
);

/** The packs of a stage. They contain the tokens of that stage. */
const packs: readonly (readonly [price: number, limit: number, tokens: number, ...things: Thing[]])[] = [
  [6, 2, 200, [bars, 120], [contract, 3]],
  [30, 2, 800, [bars, 600], [better, 2], [badge, 100]],
  [68, 1, 1500, [bars, 1360], [better, 4], [certificate, 200]],
  [128, 1, 3000, [bars, 2560], [ace, 4], [chooseFour, 1]],
];

export const activity402Gift = table(
  "activity402Gift",
  ["id"],
  stages.flatMap((stageId) =>
    packs.map(([price, limit, tokens, ...things], index): ActivityPackRow => {
      const award = textOfAll([[tokenOf(stageId), tokens], ...things]);
      const id = 10 * stageId + index + 1;
      return {
        id,
        stageId,
        award,
        price,
        limit,
        goodsId: String(40_200 + id),
        name: `英雄挑战${price}元礼包`,
      };
    }),
  ),
);
