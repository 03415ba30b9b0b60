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

/** A mine in the list of all. */
export interface ListedMine extends Mine {
  key: string;
  /** The seconds until it is through. */
  distTime: number;
}

const bloodBox = 6;
/** For floors that no table names. */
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

/** Those that still have to be emptied come first, and of them those that are through sooner. */
export function getCollectList(): ListedMine[] {
  const mines = Object.entries(ownMaze()?.posMountInfo ?? {}).map(([key, mine]) => ({
    ...mine,
    key,
    distTime: mine.time - MyData.serverTime,
  }));
  return mines.sort((a, b) => a.rewarded - b.rewarded || a.distTime - b.distTime);
}

/** How many seconds a mine of a floor takes. */
export function getCollectTime(floor: number, event: FogTowerEventType): number {
  const isDiamond = event === FogTowerEventType.DIAMOND;
  const times = CommonConfig.getData(isDiamond ? Enumcommon.ID_15405 : Enumcommon.ID_15406);
  return times?.[floor - 1] ?? usualTime;
}

/** The boxes with bloodlines among the yield that was listed last, by their qualities. */
const bloodBoxes = new Map<number, number>();

/** The items of a yield, or its first one alone. */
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

/** What was done and found: first what the server counts, then the boxes, the best of them first. */
export function getLogList(): { type: FogTowerLogType; count: number }[] {
  const log = ownMaze()?.log ?? {};
  const { HOE, BLOOD_1, BLOOD_6 } = FogTowerLogType;
  return Array.from({ length: BLOOD_6 }, (_, index) => index + HOE).map((type) => ({
    type,
    count: type < BLOOD_1 ? Utils.int(log[type]) : (bloodBoxes.get(BLOOD_6 - type) ?? 0),
  }));
}
