import type { HasGetAwardItem } from "#schema/WarBreakLv2_proto.ts";
import { MyData } from "#shell/start/MyData.ts";

/** Whether the player can take a gift at one of the season pass's levels. */
export function waitsAt({ basicAward, goldAward, rmbAward }: HasGetAwardItem): boolean {
  const { isBuyGold, isBuyRmb } = MyData.hornerData ?? {};
  return !basicAward || Boolean((isBuyGold && !goldAward) || (isBuyRmb && !rmbAward));
}

export const hasPassGift = (): boolean => MyData.hornerData?.info.some(waitsAt) ?? false;
