import { plainCell } from "#home/cells/small/plainCell.ts";
import { above } from "#shell/start/above.ts";

/** A page of the book in which the finds of the fog tower are collected. */
export const FogTowerBookItems = plainCell()((finds: readonly object[]) => ({
  "*itemList": { itemRender: above("FogTowerBookItem"), data: finds },
}));
