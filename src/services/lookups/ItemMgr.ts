import { ConfigType } from "#declarations/ConfigType.ts";
import { dropOf } from "#net/requests/rewards.ts";
import type { RewardItem } from "#schema/Reward_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { readDropText, readEntry, type ShowItem } from "./dropTexts.ts";

type DropTuple = [rate: number, type: number, itemID: number, count: number];

/** Lists the contents of boxes, drops, costs and rewards for item cells. */
export class ItemMgr {
  static readonly getItemDataListByDropStr = readDropText;

  static getItemDataByDropStr(entry: string | null | undefined): ShowItem | undefined {
    return entry && entry !== "0" ? readEntry(entry) : undefined;
  }

  static getDropGroupByStr(text: string | null | undefined): DropTuple[] {
    return readDropText(text).map(({ rate = 0, type, itemID, count }) => [rate, type, itemID, count]);
  }

  /** All possible drops of a group. */
  static getDropGroupByID(group: number | string): DropTuple[] {
    const pairs: readonly number[] = JsonTableMgr.getByKey(ConfigType.dropGroup, group)?.drop ?? [];
    // In the group, each weight is followed by a drop. A drop lists rate, kind, id and count, again and again.
    return inGroupsOf(2, pairs)
      .flatMap(([, drop]) => inGroupsOf(4, JsonTableMgr.getByKey(ConfigType.drop, drop)?.drop ?? []))
      .map((entry) => entry.map(Number) as DropTuple)
      .filter(([, type]) => type);
  }

  /** The same as records. Options leave out the counts, or add marks or the chances. */
  static getItemDataListByDrop(
    group: number | string,
    withoutCounts = false,
    marks: readonly string[] = [],
    withRates = false,
  ): ShowItem[] {
    return this.getDropGroupByID(group).map(([rate, type, itemID, count]) => ({
      type,
      itemID,
      count: withoutCounts ? 0 : count,
      ...(withRates && { rate }),
      ...(marks.length && { isMark: marks }),
    }));
  }

  static getItemDataListByDropID(drop: number | string): ShowItem[] {
    return readDropText(JsonTableMgr.getByKey(ConfigType.drop, drop)?.dropAward);
  }

  static getItemDataListByDropList(
    entries: readonly (readonly [type: number, itemID: number, count: number])[],
  ): ShowItem[] {
    return entries.map(([type, itemID, count]) => ({ type, itemID, count }));
  }

  static getItemDataListByShowItems(items: readonly RewardItem[]): ShowItem[] {
    return items.map(({ ItemType, ItemId, ItemCount }) => ({
      type: ItemType,
      itemID: ItemId,
      count: ItemCount,
    }));
  }

  /** The counts by kind and id. */
  static readonly getItemDataListByDropReward = dropOf;
}

function inGroupsOf<Value>(size: number, list: readonly Value[]): Value[][] {
  return Array.from({ length: Math.floor(list.length / size) }, (_, index) =>
    list.slice(index * size, (index + 1) * size),
  );
}
