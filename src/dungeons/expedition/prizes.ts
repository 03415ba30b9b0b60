import { passCount } from "#assets/tables/expeditionStage.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

const config = () => JsonTableMgr.getByKey(ConfigType.expeditionConfig, passCount);

/** The player's level that each difficulty requires. */
export const levelsOfGrades = (): readonly number[] => config()?.openLv ?? [];

/** All items in the boxes of a difficulty. Difficulties start at 1. */
export const prizesOf = (difficulty: number) =>
  ItemMgr.getItemDataListByDrop(config()?.showPrize[difficulty - 1] ?? 0);
