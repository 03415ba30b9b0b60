import { table } from "#declarations/tables.ts";

/** A pack that the player is offered for some time after he has reached something. */
export interface ConditionGiftRow {
  id: number;
  /** 1 for the player level `conditionValue`. 204 to 212 for the first hero with 5 to 13 stars. */
  conditionType: number;
  conditionValue: number;
  /** In minutes. */
  time: number;
  award: string;
  desc: string;
  goodsId: string;
  /** In yuan. */
  price: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    conditionGift: ConditionGiftRow;
  }
}

type Offer = readonly [price: number, more: string];

/**
 * The packs for the first hero with a certain star, beginning with 5. Each pack also contains gold bars for its price.
 */
const stars: readonly Offer[] = [
  [6, "30000_20004_3"],
  [12, "30000_20004_6"],
  [30, "30000_22208_1"],
  [30, "30000_20004_15"],
  [68, "30000_22208_2"],
  [98, "30000_22212_1"],
  [128, "30000_22212_1"],
  [198, "30000_22212_2"],
  [328, "30000_22224_1"],
];
const levels: Readonly<Record<number, Offer>> = {
  18: [6, "10000_1002_50000"],
  48: [12, "10000_1002_120000"],
  68: [30, "30000_20004_15"],
  78: [30, "10000_1002_300000"],
  88: [68, "30000_22208_2"],
  98: [68, "30000_20004_35"],
  108: [98, "30000_22212_1"],
  118: [98, "10000_1002_1000000"],
  128: [128, "30000_22212_1"],
  138: [198, "30000_22212_2"],
  148: [328, "30000_22224_1"],
};

const packs = [
  ...stars.map(([price, more], index) => {
    return { conditionType: 204 + index, conditionValue: 1, desc: `${index + 5}星养成礼包`, price, more };
  }),
  ...Object.entries(levels).map(([level, [price, more]]) => {
    return { conditionType: 1, conditionValue: Number(level), desc: `${level}等级礼包`, price, more };
  }),
];

export const conditionGift = table(
  "conditionGift",
  ["id"],
  packs.map(({ price, more, ...pack }, index) => ({
    id: index + 1,
    ...pack,
    time: 120,
    award: `10000_1001_${20 * price},${more}`,
    goodsId: String(1001 + index),
    price,
  })),
);
