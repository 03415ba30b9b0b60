import { FogTowerEventType, FogTowerLogType } from "#declarations/boards.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { type RewardMap, createGoodsArr } from "#services/items/rewards.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Utils } from "#shell/util/Utils.ts";
import { type Mine, ownMaze } from "../records.ts";

/** A mine in the list of all mines. */
export interface ListedMine extends Mine {
  key: string;
  /** The seconds until it finishes. */
  distTime: number;
}

const bloodBox = 6;
/** The time for floors that are missing in the table. */
const usualTime = 100;

/** The mine of a cell on the present floor. */
export function getCollectInfo(cell: string): Mine | undefined {
  const maze = ownMaze();
  return maze?.posMountInfo[`${maze.stage}|${cell}`];
}

export function updateCollect(mine: string, record: Mine): void {
  const maze = ownMaze();
  if (maze) maze.posMountInfo[mine] = record;
}

/** Mines that have not been emptied come first. Among those, the ones that finish earlier come first. */
export function getCollectList(): ListedMine[] {
  const mines = Object.entries(ownMaze()?.posMountInfo ?? {}).map(([key, mine]) => ({
    ...mine,
    key,
    distTime: mine.time - MyData.serverTime,
  }));
  return mines.sort((a, b) => a.rewarded - b.rewarded || a.distTime - b.distTime);
}

/** How many seconds a mine on this floor works. */
export function getCollectTime(floor: number, event: FogTowerEventType): number {
  const isDiamond = event === FogTowerEventType.DIAMOND;
  const times = CommonConfig.getData(isDiamond ? Enumcommon.ID_15405 : Enumcommon.ID_15406);
  return times?.[floor - 1] ?? usualTime;
}

/** The number of boxes with bloodlines by quality, among the items that `getRewards` has listed last. */
const bloodBoxes = new Map<number, number>();

/** Returns all items, or only the first one. */
export function getRewards(yields: RewardMap, all: false): ShowItem | undefined;
export function getRewards(yields: RewardMap, all?: boolean): ShowItem[];
export function getRewards(yields: RewardMap, all = true): ShowItem[] | ShowItem | undefined {
  const items = (createGoodsArr(yields) ?? []).map(({ type, itemID, count }) => ({ type, itemID, count }));
  if (!all) return items[0];
  bloodBoxes.clear();
  for (const { itemID, count } of items) {
    const row = JsonTableMgr.getByKey(ConfigType.item, itemID);
    if (row?.useway !== bloodBox) continue;
    const quality = row.color - 1;
    bloodBoxes.set(quality, (bloodBoxes.get(quality) ?? 0) + count);
  }
  return items.sort((a, b) => b.itemID - a.itemID);
}

/**
 * The statistics of the season: first the server's counters, then the boxes from the highest quality to the lowest.
 */
export function getLogList(): { type: FogTowerLogType; count: number }[] {
  const log = ownMaze()?.log ?? {};
  const { HOE, BLOOD_1, BLOOD_6 } = FogTowerLogType;
  return Array.from({ length: BLOOD_6 }, (_, index) => index + HOE).map((type) => ({
    type,
    count: type < BLOOD_1 ? Utils.int(log[type]) : (bloodBoxes.get(BLOOD_6 - type) ?? 0),
  }));
}
