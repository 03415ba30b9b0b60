import type { ShowItem } from "../lookups/dropTexts.ts";

/** Gained items: the counts by kind and id. */
export type RewardMap = Readonly<Record<number, Readonly<Record<number, number | string>>>>;

/** Rewards of this kind are listed without a count. */
const SINGLE_KIND = 6;

export function parseDropItemList(
  entries: readonly (readonly [type: number, itemID: number, count: number])[],
): ShowItem[] {
  return entries.map(([type, itemID, count]) => ({ itemID, count, type }));
}

/** Lists the rewards in the order of their kinds and ids. */
export function parseDropItemArr(
  rewards: RewardMap | null | undefined,
): (Omit<ShowItem, "count"> & { count?: number })[] {
  return entriesOf(rewards).flatMap(({ type, itemID, count }) =>
    type === SINGLE_KIND ? Array.from({ length: count }, () => ({ type, itemID })) : { type, itemID, count },
  );
}

export function createGoodsArr(
  rewards: RewardMap | null | undefined,
  status = false,
): (ShowItem & { status: boolean })[] | undefined {
  const entries = entriesOf(rewards);
  return entries.length ? entries.map((entry) => ({ ...entry, status })) : undefined;
}

function entriesOf(rewards: RewardMap | null | undefined): ShowItem[] {
  return Object.entries(rewards ?? {}).flatMap(([type, counts]) =>
    Object.entries(counts).map(([itemID, count]) => ({
      type: Number(type),
      itemID: Number(itemID),
      count: Number(count),
    })),
  );
}
