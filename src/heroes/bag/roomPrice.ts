import { ConfigType } from "#declarations/ConfigType.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** How many more heroes fit after one purchase. */
export const placesAtOnce = 5;
/** The VIP privilege that allows purchases of room, and the row with their prices. */
const [right, prices] = [102, 504];
const lastPrice = 4;

/** The price of the next purchase of room in gold bars, or 0 if the player can't buy more. */
export function roomPrice(): number {
  const { json, upgradeCardMaxCount: bought } = MyData.user;
  if (bought >= (json.privilegeData?.[right] ?? 0) / placesAtOnce) return 0;
  const row = JsonTableMgr.getByKey(ConfigType.vipRight, prices);
  return readDropText(row?.price.split(",")[Math.min(bought, lastPrice)])[0]?.count ?? 0;
}
