import { MoneyType } from "#declarations/MoneyType.ts";
import { type Deed, taskTypeOf } from "../taskType.ts";
import type { Day } from "./days.ts";
import { type Gift, giftsOf, loginReward, money, rewardsOf } from "./gifts.ts";

/**
 * A task or a gift of an event that lasts seven days. The id 20305 is the fifth row on the third page of the second
 * day.
 */
export interface ProgrammeRow {
  id: number;
  /** The row of `taskType` that the server counts; 0 for gifts. */
  type: number;
  condition: number;
  /** The required number. */
  param: number;
  /** The points for the boxes. */
  activeValue: number;
  reward: string;
  desc: string;
  dayName: string;
  /** The row of `taskType` that leads to the place of the task; 0 for none. */
  oldtask: number;
  /** The VIP level that is required for a gift. */
  limitVip: number;
  /** The price of a gift, and its regular price. */
  cost: string;
  showCost: string;
}

function taskOf(deed: Deed, param: number) {
  const { type, text, jump } = taskTypeOf(deed);
  const kind = { type, condition: type, oldtask: jump ? type : 0 };
  return { ...kind, param, desc: text.replace("%0", String(param)), limitVip: 0, cost: "0", showCost: "0" };
}

function giftRow({ fullPrice, ...gift }: Gift) {
  const [cost, showCost] = [fullPrice / 2, fullPrice].map((price) =>
    price ? money(MoneyType.DIADOM, price) : "0",
  );
  return {
    ...gift,
    cost: cost!,
    showCost: showCost!,
    type: 0,
    condition: 0,
    param: 1,
    activeValue: 0,
    oldtask: 0,
  };
}

/** Returns all rows of an event. The rewards grow with each day. `begin` is the factor of the first day. */
export function programme(days: readonly Day[], begin: number): ProgrammeRow[] {
  return days.flatMap(({ name: dayName, targets, tasks }, index) => {
    const [day, worth] = [index + 1, begin + index];
    const rewards = rewardsOf(worth);
    const tasksOf = (aims: Day["tasks"], activeValue: number) =>
      Object.entries(aims).map(([deed, aim], place) => {
        return { ...taskOf(deed as Deed, aim!), activeValue, reward: rewards[place]! };
      });
    const pages = [
      [{ ...taskOf("logins", 1), desc: "登录游戏", activeValue: 4, reward: loginReward(worth) }],
      // All tasks together bring a third more points than the last box needs.
      tasksOf(targets, 2),
      tasksOf(tasks, 3),
      giftsOf(day, worth).map(giftRow),
    ];
    return pages.flatMap((rows, page) =>
      rows.map((row, place) => ({ ...row, id: 10_000 * day + 100 * (page + 1) + place + 1, dayName })),
    );
  });
}
