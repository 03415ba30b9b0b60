import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** Something in a cost or reward, as item cells show it. */
export interface ItemAmount {
  type: number;
  itemID: number;
  count: number;
}

function itemsIn(text: string | undefined, times = 1): ItemAmount[] {
  return MyData.getItemArrFromCostOrDrop(text).map(({ itemType, itemId, itemCount }) => ({
    type: itemType,
    itemID: itemId,
    count: itemCount * times,
  }));
}

/** The first node of a training: 201 attack, 202 life. */
export const firstNodeOf = (holdType: number) => (holdType === 201 ? 10_000 : 20_000);

/** What a training gives back: for its node, and for the steps done towards the next one. */
export function getCardTrainCost(holdId: number, progress: number): ItemAmount[] {
  const node = JsonTableMgr.getByKey(ConfigType.cardHold, holdId);
  if (!node) return [];
  const next = JsonTableMgr.getByKey(ConfigType.cardHold, node.nextId);
  const level = holdId % 10;
  const items = new Map<number, ItemAmount>();
  for (const item of [
    ...(progress > 0 ? (next ? itemsIn(next.cost, progress) : itemsIn(node.resetAward)) : []),
    ...(level > 0 ? itemsIn(node.resetAward) : []),
  ]) {
    const known = items.get(item.itemID);
    if (known) known.count += item.count;
    else items.set(item.itemID, item);
  }
  return [...items.values()].toSorted((one, other) => one.itemID - other.itemID);
}
