import { ConfigType } from "#declarations/ConfigType.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** How many heroes more a purchase has room for. */
export const placesAtOnce = 5;
/** What the player's VIP level lets him buy, and its row of prices. */
const [right, prices] = [102, 504];
const lastPrice = 4;

/** What the next purchase of room costs in gold bars; 0 when nothing can be bought any more. */
export function roomPrice(): number {
  const { json, upgradeCardMaxCount: bought } = MyData.user;
  if (bought >= (json.privilegeData?.[right] ?? 0) / placesAtOnce) return 0;
  const row = JsonTableMgr.getByKey(ConfigType.vipRight, prices);
  return readDropText(row?.price.split(",")[Math.min(bought, lastPrice)])[0]?.count ?? 0;
}
