import { passCount } from "#assets/tables/expeditionStage.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

const config = () => JsonTableMgr.getByKey(ConfigType.expeditionConfig, passCount);

/** The levels that the difficulties ask for. */
export const levelsOfGrades = (): readonly number[] => config()?.openLv ?? [];

/** What the boxes of a difficulty, from 1 on, hold together. */
export const prizesOf = (difficulty: number) =>
  ItemMgr.getItemDataListByDrop(config()?.showPrize[difficulty - 1] ?? 0);
