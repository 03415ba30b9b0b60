import { InviteGoal } from "#declarations/activities.ts";
import { table } from "#declarations/tables.ts";

/** A reward for inviting others. It requires a number of invited players, or invited players who reach something. */
export interface InviteRow {
  id: number;
  /** The condition: an `InviteGoal`. */
  type: number;
  des: string;
  progress: number;
  /** The row of `drop`. */
  reward: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    invite: InviteRow;
  }
}

const goals = [
  {
    type: InviteGoal.players,
    text: (value: number) => `邀请人数达到${value}人`,
    steps: [5, 10, 15, 20, 25, 30, 40, 50, 60, 70],
  },
  {
    type: InviteGoal.recharge,
    text: (value: number) => `好友累计充值达到${value}元`,
    steps: [60, 180, 300, 600, 1000, 1800, 3000, 5000, 10_000, 20_000],
  },
  {
    type: InviteGoal.level,
    text: (value: number) => `好友最高等级达到${value}级`,
    steps: [30, 35, 40, 45, 50, 60, 70, 80, 90, 100],
  },
];

/** Two steps in a row have the same reward. */
const rewardOf = (type: InviteGoal, step: number) => 139_001 + 10 * type + Math.floor(step / 2);

export const invite = table(
  "invite",
  ["id"],
  goals.flatMap(({ type, text, steps }) =>
    steps.map((progress, step) => ({
      id: 10 * (type - 1) + step + 1,
      type,
      des: text(progress),
      progress,
      reward: rewardOf(type, step),
    })),
  ),
);
