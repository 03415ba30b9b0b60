import { ShowItemType } from "#declarations/items.ts";

/** An item in a reward, a cost or the contents of something, in the form for item cells. */
export interface ShowItem {
  /** A `ShowItemType`. */
  type: number;
  itemID: number;
  count: number;
  /** The chance or weight. */
  rate?: number;
  /** The pictures in the corners of the cell. An empty text means the usual one. */
  isMark?: readonly string[];
  /** Whether it was already received. */
  isRecive?: boolean;
}

type Text = string | number | null | undefined;

/** "30000_2065_2" or "30000_2065_2_100", with a chance. */
export function readEntry(text: string): ShowItem {
  const [type, itemID, count, rate] = text.split("_");
  const entry = { type: Number(type), itemID: Number(itemID), count: Number(count) };
  return rate ? { ...entry, rate: Number(rate) } : entry;
}

/**
 * Reads entries that are joined by ",". An entry with two parts, such as "2065_2", is an item. "0" and an empty text
 * contain none.
 */
export function readDropText(text: Text): ShowItem[] {
  if (!text || text === "0") return [];
  return String(text)
    .split(",")
    .map((entry) => readEntry(entry.split("_").length === 2 ? `${ShowItemType.ItemType_2}_${entry}` : entry));
}

/** Adds up equal items, in the order in which they first appear. */
export function sumOf(entries: readonly ShowItem[]): ShowItem[] {
  const sums = new Map<string, ShowItem>();
  for (const { type, itemID, count } of entries) {
    const key = `${type}_${itemID}`;
    sums.set(key, { type, itemID, count: count + (sums.get(key)?.count ?? 0) });
  }
  return [...sums.values()];
}
