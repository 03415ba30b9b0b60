import type { ShownItem } from "#home/cells/showItems.ts";
import { cellsOf, type Rewards } from "#home/rewards/rewardCells.ts";
import { flyIn } from "#home/rewards/entrance.ts";
import type { List } from "#kit/List.ts";
import { parseDropItemArr, type RewardMap } from "#services/items/rewards.ts";
import type { FightSettlementParams, RewardRecord } from "./records.ts";
import { ResultItemRender } from "./ResultItemRender.ts";

/** The cells for a fight's rewards, which can come in several forms. */
export function itemsOf(drop: FightSettlementParams["dropMap"]): ShownItem[] {
  if (!drop) return [];
  if (Array.isArray(drop)) return cellsOf(drop as Rewards);
  if ("ShowItems" in drop) return shownItemsOf(drop);
  return parseDropItemArr(drop as RewardMap);
}

function shownItemsOf({ ShowItems = [] }: RewardRecord): ShownItem[] {
  return ShowItems.map(({ ItemType, ItemId, ItemCount }) => ({
    type: ItemType ?? 0,
    itemID: ItemId ?? 0,
    count: ItemCount ?? 0,
  }));
}

const rowHeight = 150;
/** The height above the first row for the entrance of the cells. */
const margin = 16;

/** Fills a list with rewards, which appear one after another. Returns the height of the rows. */
export function showItems(list: List, items: readonly ShownItem[], highest = 2 * rowHeight): number {
  list.itemRenderer = ResultItemRender;
  flyIn(list);
  const rows = Math.ceil(items.length / 4);
  list.columns = Math.min(Math.max(items.length, 1), 4);
  const height = Math.min(Math.max(rows, 1) * rowHeight, highest);
  list.height = height + margin;
  list.data = items;
  return height;
}
