import { ShowItemType } from "#declarations/items.ts";

/** An entry of a reward, a cost or the contents of something, as item cells show it. */
export interface ShowItem {
  /** A `ShowItemType`. */
  type: number;
  itemID: number;
  count: number;
  /** The chance or weight. */
  rate?: number;
  /** The pictures in the corners of the cell; an empty text stands for the usual one. */
  isMark?: readonly string[];
  /** Whether it was taken already. */
  isRecive?: boolean;
}

type Text = string | number | null | undefined;

/** "30000_2065_2" or "30000_2065_2_100", with a chance. */
export function readEntry(text: string): ShowItem {
  const [type, itemID, count, rate] = text.split("_");
  const entry = { type: Number(type), itemID: Number(itemID), count: Number(count) };
  return rate ? { ...entry, rate: Number(rate) } : entry;
}

/** Entries joined by ","; one of two parts, "2065_2", is an item. "0" and an empty text hold none. */
export function readDropText(text: Text): ShowItem[] {
  if (!text || text === "0") return [];
  return String(text)
    .split(",")
    .map((entry) => readEntry(entry.split("_").length === 2 ? `${ShowItemType.ItemType_2}_${entry}` : entry));
}

/** One entry for each thing, in the order in which they come first. */
export function sumOf(entries: readonly ShowItem[]): ShowItem[] {
  const sums = new Map<string, ShowItem>();
  for (const { type, itemID, count } of entries) {
    const key = `${type}_${itemID}`;
    sums.set(key, { type, itemID, count: count + (sums.get(key)?.count ?? 0) });
  }
  return [...sums.values()];
}
