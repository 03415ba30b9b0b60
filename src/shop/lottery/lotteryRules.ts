import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/** How many tickets a period has, how many of them win at the start, and how many more with each `step` that is sold. */
export function lotteryRules() {
  const values = (JsonTableMgr.getList(ConfigType.activity316Base) ?? []).map(({ value }) => value);
  const [tickets = 0, winners = 0, step = 1, moreWinners = 0] = values.map(Number);
  return { tickets, winners, step, moreWinners, prize: values.at(-1) };
}

export const green = (value: number | string) => `[color=#00FF00]${value}[/color]`;
