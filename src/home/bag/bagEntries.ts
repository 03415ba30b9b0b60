import { ItemBagType, ItemUseType, ShowItemType } from "#declarations/items.ts";
import { BagData } from "#services/items/BagData.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig, isUsable } from "#services/items/itemTables.ts";

/** The data of a cell in the bag. */
export interface BagEntry {
  /** 1 for an item, 90000 for a box with several uses. */
  type: number;
  itemID: number;
  count: number;
  /** The index of the item among those of its tab. */
  itemIndex?: number;
  /** The identity of a box with several uses. */
  uuid?: string;
  /** How many pieces the player has, and how many are needed. */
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

/** Things that can be opened come first, and among them those with a choice. */
const usableFirst = (row: Row) => (isUsable(row) ? row.usetype : 0);
const piecesFirst = (row: Row) => (row.usetype === ItemUseType.CARRIER_COMPOUND ? 1 : 0);

/** Sorts by rank, quality, stars and id, from high to low. Items without a row in a table are left out. */
function inOrder(entries: readonly BagEntry[], rankOf = (_row: Row) => 0): BagEntry[] {
  const sorted: { entry: BagEntry; worth: number }[] = [];
  for (const entry of entries) {
    const row = getItemConfig(entry.itemID);
    // All criteria are combined in one number, because the bag can be large and reading rows is slow.
    if (row) sorted.push({ entry, worth: ((rankOf(row) * 10 + row.color) * 100 + row.star) * 1e8 + row.id });
  }
  return sorted.sort((a, b) => b.worth - a.worth).map(({ entry }) => entry);
}
