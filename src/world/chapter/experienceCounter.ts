import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";

/**
 * To be called when income is asked for; the result counts the experience in it, unless the server has told of that before
 * its reply.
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
