import { ConfigType } from "#declarations/ConfigType.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** Whether the player has the highest level, so that experience no longer counts. */
export const isFullyGrown = () => !JsonTableMgr.getByKey(ConfigType.playerLv, MyData.user.level + 1);

/** Shows the player's experience within his level. At the highest level, the bar is full. */
export function showExperience(bar: ProgressBar): void {
  const { level, exp } = MyData.user;
  const isFull = isFullyGrown();
  const max = isFull ? 1 : JsonTableMgr.getByKey(ConfigType.playerLv, level)!.exp;
  Object.assign(bar, { max, value: isFull ? max : exp, titleOf: isFull ? () => "已满级" : null });
}
