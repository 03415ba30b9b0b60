/*
 * Builds plain item records and looks up an item's configuration by its ID. The two builders take
 * type and item ID in opposite orders, so swapped numbers still compile.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";

/** Creates records for item cells. */
export class ItemDataUtils {
  static create(itemID: number, count: number, type = 0): ShowItem {
    return { itemID, type, count };
  }

  static create2(type: number, itemID: number, count: number, isRecive: boolean): ShowItem {
    return { type, itemID, count, isRecive };
  }

  static getConfig(item: number) {
    return JsonTableMgr.getByKey(ConfigType.item, item);
  }
}
