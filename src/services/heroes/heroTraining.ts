import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { readDropText, type ShowItem } from "../lookups/dropTexts.ts";

/** The first node of a training: 201 attack, 202 life. */
export const firstNodeOf = (holdType: number) => (holdType === 201 ? 10_000 : 20_000);

/** The refund for a training: for the progress towards the next node, and for the node that was reached. */
export function getCardTrainCost(holdId: number, progress: number): ShowItem[] {
  const node = JsonTableMgr.getByKey(ConfigType.cardHold, holdId);
  if (!node) return [];
  const reached = readDropText(node.resetAward);
  const next = JsonTableMgr.getByKey(ConfigType.cardHold, node.nextId);
  const underway = next
    ? readDropText(next.cost).map((item) => ({ ...item, count: item.count * progress }))
    : reached;
  return summed([...(progress > 0 ? underway : []), ...reached]);
}

function summed(items: readonly ShowItem[]): ShowItem[] {
  const sums = new Map<number, ShowItem>();
  for (const item of items) {
    const count = (sums.get(item.itemID)?.count ?? 0) + item.count;
    sums.set(item.itemID, { ...item, count });
  }
  return [...sums.values()].toSorted((one, other) => one.itemID - other.itemID);
}
