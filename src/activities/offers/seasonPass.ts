import type { HasGetAwardItem } from "#schema/WarBreakLv2_proto.ts";
import { MyData } from "#shell/start/MyData.ts";

/** Whether a level of the season pass has a gift that the player may take. */
export function waitsAt({ basicAward, goldAward, rmbAward }: HasGetAwardItem): boolean {
  const { isBuyGold, isBuyRmb } = MyData.hornerData ?? {};
  return !basicAward || Boolean((isBuyGold && !goldAward) || (isBuyRmb && !rmbAward));
}

export const hasPassGift = (): boolean => MyData.hornerData?.info.some(waitsAt) ?? false;
