import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { BagService } from "../items/BagService.ts";
import { readDropText, type ShowItem } from "../lookups/dropTexts.ts";
import { amountOf } from "./accounts.ts";

const { ItemType_1: currency, ItemType_2: item } = ShowItemType;

/** How many draws what the player has of a price pays for; a part of a draw counts as well. */
function drawsPaidBy({ type, itemID, count }: ShowItem): number {
  if (type === item) return BagService.instance.getItemCount(itemID) / count;
  return type === currency ? Number(amountOf(itemID)) / count : 0;
}

const diamonds = () => Number(amountOf(MoneyType.DIADOM));

/** One draw with `mode` 0, else ten. Several ways to pay can cover them together; ten for diamonds cost nine. */
export function canDraw(page: number, mode: number): boolean {
  const draws = mode === 0 ? 1 : 10;
  const free: Record<number, unknown> = {
    1: MyData.DrawInfo?.ordinaryFree,
    2: MyData.DrawInfo?.advancedFree,
  };
  if (draws === 1 && free[page]) return true;
  let covered = 0;
  return readDropText(JsonTableMgr.getByKey(ConfigType.DrawBase, page)?.costOrder).some((price) => {
    const paid = drawsPaidBy(price);
    covered += paid;
    return covered >= draws || (price.itemID === MoneyType.DIADOM && paid >= 9);
  });
}

const RIFT = 9;

/** What the next draw of a hero of the rift costs in diamonds, by the hero's place among those on offer. */
export function riftPrice(place: number): ShowItem | undefined {
  const { drawPro = [], drawNum = [] } = MyData.DrawInfo?.specialDrawInfo ?? {};
  const hero = drawPro[place]?.drawId;
  const draws: number = drawNum.find(({ drawId }: { drawId: number }) => drawId === hero)?.drawNum ?? 0;
  const prices = readDropText(JsonTableMgr.getByKey(ConfigType.DrawBase, RIFT)?.goldCost);
  return prices[draws] ?? prices.at(-1);
}

/** With `mode` 0 for letters, with 1 for diamonds. */
export function canDrawFromRift(mode: number, place: number): boolean {
  if (mode === 0) {
    const [price] = readDropText(JsonTableMgr.getByKey(ConfigType.DrawBase, RIFT)?.costOrder);
    return !!price && drawsPaidBy(price) >= 1;
  }
  const price = mode === 1 ? riftPrice(place) : undefined;
  return !!price && diamonds() >= price.count;
}

/** One draw of the chosen hero with `mode` 0, else ten. Only some draws a day can be paid with diamonds. */
export function canDrawChosenHero(mode: number): boolean {
  const { freeNum = 0, diamondDrawNum = 0 } = MyData.Activity404info ?? {};
  const value = (row: number) => JsonTableMgr.getByKey(ConfigType.activity404Base, row)?.value;
  const prices = readDropText(value(1001));
  const left = Number(value(1003)) - diamondDrawNum;
  if (mode === 0) {
    if (freeNum === 1) return true;
    return prices.some((price) => drawsPaidBy(price) >= 1 && (price.type === item || left > 0));
  }
  const single = prices.find(({ itemID }) => itemID === MoneyType.DIADOM);
  const byDiamonds = single ? drawsPaidBy(single) : 0;
  const ten = readDropText(value(1002))[0]?.count ?? Infinity;
  return prices.some((price) => {
    if (price.type !== item) return diamonds() >= ten && left >= 10;
    const tickets = Math.floor(drawsPaidBy(price));
    return tickets >= 10 || (tickets >= 1 && tickets + byDiamonds >= 10 && left >= 10 - tickets);
  });
}
