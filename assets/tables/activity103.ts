import { table } from "#declarations/tables.ts";

/** The reward for a certain time in the game. The player takes the rewards in order. */
export interface OnlineRewardRow {
  id: number;
  name: string;
  /** In seconds: the time since the player has created his role. */
  time: number;
  reward: string;
  desc: string;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    activity103: OnlineRewardRow;
    /** The same in an older form: `cd` is the number of seconds after the previous reward. */
    onlinePrize: { id: number; cd: number };
  }
}

const rewards: readonly [seconds: number, reward: string][] = [
  [10, "10000_1001_50"],
  [360, "30000_20004_2"],
  [720, "10000_1002_60000"],
  [1200, "30000_20005_1"],
  [1800, "30000_2004_40"],
  [2520, "10000_1014_60000"],
  [3360, "30000_20004_3"],
  [4560, "10000_1001_100"],
  [6360, "30000_20001_30"],
  [8760, "30000_20005_1"],
  [11_760, "10000_1001_200"],
  [15_360, "30000_20005_3"],
];

export const activity103 = table(
  "activity103",
  ["id"],
  rewards.map(([time, reward], index) => {
    const desc = time < 60 ? `${time}秒` : `${time / 60}分钟`;
    return { id: index + 1, name: `在线奖励${index + 1}`, time, reward, desc };
  }),
);

export const onlinePrize = table(
  "onlinePrize",
  ["id"],
  activity103.rows.map(({ id, time }, index, rows) => ({ id, cd: time - (rows[index - 1]?.time ?? 0) })),
);
