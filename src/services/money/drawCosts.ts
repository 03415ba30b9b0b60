import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { BagService } from "../items/BagService.ts";
import { readDropText, type ShowItem } from "../lookups/dropTexts.ts";
import { amountOf } from "./accounts.ts";

const { ItemType_1: currency, ItemType_2: item } = ShowItemType;

/** How many draws the player can pay for with one of the possible prices. Fractions count as well. */
function drawsPaidBy({ type, itemID, count }: ShowItem): number {
  if (type === item) return BagService.instance.getItemCount(itemID) / count;
  return type === currency ? Number(amountOf(itemID)) / count : 0;
}

const diamonds = () => Number(amountOf(MoneyType.DIADOM));

/**
 * Whether the player can pay for one draw (`mode` 0) or ten. Several ways to pay can be combined. Ten draws for
 * diamonds cost as much as nine.
 */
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

/** The price in diamonds of the next draw of a hero of the rift, by the hero's place in the offer. */
export function riftPrice(place: number): ShowItem | undefined {
  const { drawPro = [], drawNum = [] } = MyData.DrawInfo?.specialDrawInfo ?? {};
  const hero = drawPro[place]?.drawId;
  const draws: number = drawNum.find(({ drawId }: { drawId: number }) => drawId === hero)?.drawNum ?? 0;
  const prices = readDropText(JsonTableMgr.getByKey(ConfigType.DrawBase, RIFT)?.goldCost);
  return prices[draws] ?? prices.at(-1);
}

/** Whether the player can pay with letters (`mode` 0) or diamonds (`mode` 1). */
export function canDrawFromRift(mode: number, place: number): boolean {
  if (mode === 0) {
    const [price] = readDropText(JsonTableMgr.getByKey(ConfigType.DrawBase, RIFT)?.costOrder);
    return !!price && drawsPaidBy(price) >= 1;
  }
  const price = mode === 1 ? riftPrice(place) : undefined;
  return !!price && diamonds() >= price.count;
}

/**
 * Whether the player can pay for one draw of the chosen hero (`mode` 0) or ten. Only some draws a day can be paid with
 * diamonds.
 */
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
