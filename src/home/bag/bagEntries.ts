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
  if (tab === ItemBagType.CARRIER) return inOrder(items.map(withPieces), wholesLast);
  return tab === ItemBagType.ITEM ? inOrder([...items, ...specials()], usableFirst) : inOrder(items, byWorth);
}

function specials(): BagEntry[] {
  return Object.values(BagService.instance.specialItems).map(({ uuid, defId }) => ({
    ...{ type: ShowItemType.ItemType_7, itemID: defId, count: 1, uuid },
  }));
}

function withPieces(entry: BagEntry): BagEntry {
  if (getItemConfig(entry.itemID)?.usetype !== ItemUseType.CARRIER_COMPOUND) return entry;
  return { ...entry, proValue: entry.count, proMax: BagData.inst().GetPieceMaxNum(entry.itemID) };
}

// Orders

type Row = NonNullable<ReturnType<typeof getItemConfig>>;
type Order = (a: Row, b: Row) => number;

const byWorth: Order = (a, b) => b.color - a.color || b.star - a.star || b.id - a.id;

const usableFirst: Order = (a, b) => {
  const rank = (row: Row) => (isUsable(row) ? row.usetype : 0);
  return rank(b) - rank(a) || byWorth(a, b);
};

const wholesLast: Order = (a, b) => {
  const rank = (row: Row) => Number(row.usetype === ItemUseType.CARRIER_COMPOUND);
  return rank(b) - rank(a) || byWorth(a, b);
};

/** Each row is looked up once. What has none is left out. */
function inOrder(entries: readonly BagEntry[], order: Order): BagEntry[] {
  return entries
    .map((entry) => ({ entry, row: getItemConfig(entry.itemID) }))
    .filter((one): one is { entry: BagEntry; row: Row } => one.row !== undefined)
    .sort((a, b) => order(a.row, b.row))
    .map(({ entry }) => entry);
}
