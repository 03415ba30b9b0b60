import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";

/**
 * Must be called before income is requested. The returned function adds the experience of the reward to the player,
 * unless the server has already sent the new value.
 */
export function experienceCounter(): (drop: Drop) => void {
  const { user } = MyData;
  const { level, exp } = user;
  return (drop) => {
    const gained = drop[ShowItemType.ItemType_1]?.[MoneyType.EXP] ?? 0;
    const isTold = user !== MyData.user || user.exp !== exp || user.level !== level;
    if (!isTold) serviceNamed("UserInfoService").getUserLevelByExp(gained);
  };
}
