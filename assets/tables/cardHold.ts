import { table } from "#declarations/tables.ts";

/** A node of the attack or life training. Its level is the last digit of the id. */
export interface CardHoldRow {
  id: number;
  /** The attribute that it raises: 201 is attack, 202 is life. */
  type: number;
  /** 0 on the last node. */
  nextId: number;
  /** The number of trainings from the previous node to this one. */
  exp: number;
  /** The price of one training. */
  cost: string;
  /** The total price of all trainings up to this node. */
  resetAward: string;
  /** The bonus of one training. */
  attr: string;
  /** The hero level that is required to train beyond this node. */
  limitLv: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    cardHold: CardHoldRow;
  }
}

const trainings = 32;
const limits = [1, 30, 60, 80, 100, 145, 165, 185, 205];
const tracks = [
  {
    first: 10_000,
    type: 201,
    item: 2021,
    costs: [0, 50, 70, 90, 110, 130, 170, 230, 400],
    gains: [0, 8, 10, 12, 15, 20, 28, 38, 50],
  },
  {
    first: 20_000,
    type: 202,
    item: 2022,
    costs: [0, 120, 150, 180, 220, 270, 350, 480, 700],
    gains: [0, 50, 60, 75, 95, 120, 170, 230, 300],
  },
];

export const cardHold = table(
  "cardHold",
  ["id"],
  tracks.flatMap(({ first, type, item, costs, gains }) =>
    limits.map((limitLv, level) => {
      const price = (count: number) => (level ? `30000_${item}_${count}` : "0");
      const spent = costs.slice(0, level + 1).reduce((sum, cost) => sum + cost * trainings, 0);
      return {
        id: first + level,
        type,
        nextId: level < limits.length - 1 ? first + level + 1 : 0,
        exp: level ? trainings : 0,
        cost: price(costs[level]!),
        resetAward: price(spent),
        attr: level ? `${type}_1_${gains[level]}` : "0",
        limitLv,
      };
    }),
  ),
);
