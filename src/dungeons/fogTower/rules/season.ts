import { ConfigType } from "#declarations/ConfigType.ts";
import { RightConst } from "#declarations/shops.ts";
import type { ShownItem } from "#home/cells/showItems.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ownMaze } from "../records.ts";

type Level = TableRow<typeof ConfigType.shadiaolv>;

const levels = () => JsonTableMgr.getList(ConfigType.shadiaolv) ?? [];
const ownScore = () => ownMaze()?.score ?? 0;

/** The level that the player has reached in this season. */
export function getNextLv(): number {
  return Math.max(0, ...levels().flatMap(({ lv, exp }) => (exp <= ownScore() ? Math.max(lv, 1) : [])));
}

/** The score needed for the level after this one. */
export function getNextScore(level: number): number {
  const row = (lv: number) => JsonTableMgr.getByKey(ConfigType.shadiaolv, lv);
  return (row(level + 1) ?? row(level))?.exp ?? 0;
}

/** Returns 2 if the reward was claimed. */
export function getFogTowerRewardState(reward: string): 0 | 2 {
  return ownMaze()?.scoreReward.includes(reward) ? 2 : 0;
}

/** The rewards of a level that can be claimed now. */
function claimable({ lv, exp }: Level): string[] {
  if (exp > ownScore()) return [];
  const kinds = Vip.getRightEnable(RightConst.SHA_DIAO) ? [1, 2] : [1];
  return kinds.map((kind) => `${lv},${kind}`).filter((reward) => !getFogTowerRewardState(reward));
}

/**
 * Returns all rewards that can be claimed, or (with `firstIndex`) the index of the first level that has one. If no
 * level has one, the index is that of the next level, unless `reachedOnly` is set.
 */
export function getAllReward(firstIndex: true, reachedOnly?: boolean): number | undefined;
export function getAllReward(firstIndex?: false): string | undefined;
export function getAllReward(firstIndex = false, reachedOnly = false): number | string | undefined {
  if (!ownMaze()) return undefined;
  if (!firstIndex) return levels().flatMap(claimable).join("|") || undefined;
  const isFound = (row: Level) => claimable(row).length > 0 || (!reachedOnly && row.exp > ownScore());
  const index = levels().findIndex(isFound);
  return index < 0 ? undefined : index;
}

/** Adds the state that the cells need: 0 not reached, 1 can be claimed, 2 claimed. */
export function getRewardsList(
  items: readonly ShownItem[],
  state: number,
): { data: ShownItem; state: number }[] {
  return items.map((data) => ({ data, state }));
}

/** The tasks that can be done or claimed. Finished ones come first. */
export function getTaskList(): string[] {
  const tasks = Object.entries(ownMaze()?.posTask ?? {}).filter(([, task]) => task && !task.rewarded);
  const isDone = ({ id, process }: { id: number; process: number }) =>
    process >= (JsonTableMgr.getByKey(ConfigType.shadiaotask, id)?.progress ?? Infinity);
  const done = tasks.filter(([, task]) => isDone(task));
  const running = tasks.filter(([, task]) => !isDone(task) && task.time > MyData.serverTime);
  return [...done, ...running].map(([key]) => key);
}
