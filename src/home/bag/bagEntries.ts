import { ItemBagType, ItemUseType, ShowItemType } from "#declarations/items.ts";
import { BagData } from "#services/items/BagData.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig, isUsable } from "#services/items/itemTables.ts";

/** What a cell of the bag shows. */
export interface BagEntry {
  /** 1 for an item, 90000 for one that is opened bit by bit. */
  type: number;
  itemID: number;
  count: number;
  /** Where the item stands among those of its tab. */
  itemIndex?: number;
  /** Which one it is, of items that are opened bit by bit. */
  uuid?: string;
  /** How many pieces there are, and how many make a whole. */
  proValue?: number;
  proMax?: number;
}

const ITEM = 1;

/** The items of a tab, the best first. */
export function entriesOf(tab: ItemBagType): BagEntry[] {
  const items = BagData.inst()
    .GetItemByType(tab)
    .map(([, { itemID, count }], itemIndex): BagEntry => ({ type: ITEM, itemID, count, itemIndex }));
  if (tab === ItemBagType.CARRIER) return inOrder(items.map(withPieces), piecesFirst);
  return tab === ItemBagType.ITEM ? inOrder([...items, ...specials()], usableFirst) : inOrder(items);
}

function specials(): BagEntry[] {
  return [...BagService.instance.specialItems.values()].map(({ uuid, defId }) => ({
    type: ShowItemType.ItemType_7,
    itemID: defId,
    count: 1,
    uuid,
  }));
}

function withPieces(entry: BagEntry): BagEntry {
  if (getItemConfig(entry.itemID)?.usetype !== ItemUseType.CARRIER_COMPOUND) return entry;
  return { ...entry, proValue: entry.count, proMax: BagData.inst().GetPieceMaxNum(entry.itemID) };
}

// Order

type Row = NonNullable<ReturnType<typeof getItemConfig>>;

/** Opened things stand before the others, those with a choice first. */
const usableFirst = (row: Row) => (isUsable(row) ? row.usetype : 0);
const piecesFirst = (row: Row) => (row.usetype === ItemUseType.CARRIER_COMPOUND ? 1 : 0);

/** By rank, quality, stars and id, the highest first. What no table knows is left out. */
function inOrder(entries: readonly BagEntry[], rankOf = (_row: Row) => 0): BagEntry[] {
  const sorted: { entry: BagEntry; worth: number }[] = [];
  for (const entry of entries) {
    const row = getItemConfig(entry.itemID);
    // One number for all, since a bag is large and rows are slow to read.
    if (row) sorted.push({ entry, worth: ((rankOf(row) * 10 + row.color) * 100 + row.star) * 1e8 + row.id });
  }
  return sorted.sort((a, b) => b.worth - a.worth).map(({ entry }) => entry);
}
