import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

/**
 * The number of tickets in a period, how many of them win at the start, and how many more win for every `step` sold
 * tickets.
 */
export function lotteryRules() {
  const values = (JsonTableMgr.getList(ConfigType.activity316Base) ?? []).map(({ value }) => value);
  const [tickets = 0, winners = 0, step = 1, moreWinners = 0] = values.map(Number);
  return { tickets, winners, step, moreWinners, prize: values.at(-1) };
}

export const green = (value: number | string) => `[color=#00FF00]${value}[/color]`;
