import type { VipWelfareRow } from "#assets/tables/vipWelfare.ts";
import { MoneyType } from "#declarations/MoneyType.ts";

const columns: Partial<Record<number, "ratioCoin" | "ratioExp" | "ratioExp2">> = {
  [MoneyType.GOLD]: "ratioCoin",
  [MoneyType.EXP]: "ratioExp",
  [MoneyType.CARD_EXP]: "ratioExp2",
};

/** The factor by which a VIP level multiplies the idle income of a currency. */
export function incomeBonus(level: VipWelfareRow | undefined, currency: number): number {
  const column = columns[currency];
  return level && column ? level[column] / 1000 : 1;
}
