import { PacketTarget } from "#declarations/redPackets.ts";
import { table } from "#declarations/tables.ts";

/** A goal of the player, and the red packet that it brings. */
export interface PacketTaskRow {
  type: PacketTarget;
  number: number;
  /** The goal: a payment in fen or yuan, depending on the kind of packets, the player's level, or his fight power. */
  target: number;
  /** "X" stands for the progress. */
  des: string;
  /** The contents: thousandths of a yuan, or gold bars. */
  reward_number: number;
  /** In seconds: the time until the packet can be opened. */
  need_time: number;
  quality: number;
}

/** An amount that the player can have paid out. */
export interface PacketMoneyRow {
  number: number;
  /** In yuan, or gold bars. */
  money: number;
  /** How often the player can get it, 0 for without limit. */
  times: number;
  /** Kind and value. The kinds are 1 for the collected amount, 2 for the level, and 3 for the weekly activity. */
  conditions: readonly (readonly [kind: number, value: number])[];
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    redpackageTask: PacketTaskRow;
    redpackageTask1: PacketTaskRow;
    redpackageMoney: PacketMoneyRow;
    redpackageMoney1: PacketMoneyRow;
  }
}

const targets = {
  [PacketTarget.recharge]: {
    aims: [6, 30, 68, 128, 198, 328, 648, 1000, 2000, 5000],
    text: "累计充值达到${0}元",
  },
  [PacketTarget.level]: { aims: [8, 12, 16, 20, 25, 30, 40, 50, 65, 80], text: "指挥官等级达到${0}级" },
  [PacketTarget.power]: {
    aims: [10_000, 15_000, 20_000, 30_000, 45_000, 60_000, 90_000, 130_000, 200_000, 300_000],
    text: "战力达到${0}",
  },
};

/** Later packets contain more and take longer. */
const contents = [20, 30, 40, 50, 60, 80, 100, 150, 220, 300];
const minutes = [5, 10, 20, 30, 60, 120, 180, 240, 360, 480];
const qualityOf = (index: number) => 2 + Math.min(2, Math.floor(index / 3));

/**
 * `unit` is the value of a gold bar in this kind of packets. `fen` is the number of parts of a yuan in which payments
 * are given.
 */
const tasks = (unit: number, fen: number): PacketTaskRow[] =>
  Object.entries(targets).flatMap(([key, { aims, text }]) => {
    const type = Number(key);
    const isPaid = type === PacketTarget.recharge;
    return aims.map((aim, index) => ({
      type,
      number: index + 1,
      target: isPaid ? aim * fen : aim,
      des: `${text.replace("${0}", String(aim))}\nX`,
      reward_number: contents[index]! * unit * (isPaid ? 2 : 1),
      need_time: 60 * minutes[index]!,
      quality: qualityOf(index),
    }));
  });

export const redpackageTask = table("redpackageTask", ["type", "number"], tasks(10, 100));
export const redpackageTask1 = table("redpackageTask1", ["type", "number"], tasks(1, 1));

type Tier = [money: number, times: number, level: number, activity?: number];

/** For each payment, the player must have collected its full amount. */
const tiers = (unit: number, rows: readonly Tier[]): PacketMoneyRow[] =>
  rows.map(([money, times, level, activity], index) => ({
    number: index + 1,
    money,
    times,
    conditions: [[1, money * unit], [2, level], ...(activity ? [[3, activity] as const] : [])],
  }));

export const redpackageMoney = table(
  "redpackageMoney",
  ["number"],
  tiers(1000, [
    [0.3, 1, 8],
    [1, 0, 15, 30],
    [5, 0, 25, 50],
    [10, 0, 35, 50],
    [30, 0, 50, 80],
    [50, 0, 60, 80],
  ]),
);
export const redpackageMoney1 = table(
  "redpackageMoney1",
  ["number"],
  tiers(1, [
    [30, 1, 8],
    [100, 3, 15],
    [200, 3, 20, 30],
    [300, 3, 30, 50],
    [500, 0, 40, 50],
    [1000, 0, 50, 80],
  ]),
);
