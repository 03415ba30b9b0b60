/*
 * Reads single rows of the item tables by id through `JsonTableMgr`, and decides from a row's
 * `usetype` whether an item can be used from the bag.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { ItemUseType } from "#declarations/items.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

export const getItemConfig = (id: number) => JsonTableMgr.getByKey(ConfigType.item, id);
export const getPieceConfig = (id: number) => JsonTableMgr.getByKey(ConfigType.itemPiece, id);
export const getHeroConfig = (id: number) => JsonTableMgr.getByKey(ConfigType.card, id);
export const getEquipConfig = (id: number) => JsonTableMgr.getByKey(ConfigType.equipment, id);
export const getSpecialItemConfig = (id: number) => JsonTableMgr.getByKey(ConfigType.specialItem, id);

/**
 * A missing row is tested as use type 0, so callers can pass the result of a lookup without
 * checking it first.
 */
const usable: readonly number[] = [ItemUseType.ITEM_OPEN, ItemUseType.OPTIONAL_PROPS];

/** Whether the item can be used directly in the bag. */
export const isUsable = (row: { usetype: number } | undefined) => usable.includes(row?.usetype ?? 0);
