import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";

/**
 * To be called when income is asked for; the result counts the experience in it before the server tells of that. A record
 * that a login has brought meanwhile holds it already.
 */
export function experienceCounter(): (drop: Drop) => void {
  const { user } = MyData;
  return (drop) => {
    const gained = drop[ShowItemType.ItemType_1]?.[MoneyType.EXP] ?? 0;
    if (user === MyData.user) serviceNamed("UserInfoService").getUserLevelByExp(gained);
  };
}
