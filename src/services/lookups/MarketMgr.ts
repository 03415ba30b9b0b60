import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Common } from "#shell/util/Common.ts";

/** The refreshes of the market, and what the shop screens remember when the player switches between them. */
export class MarketMgr {
  static readonly instance = new MarketMgr();

  /** The shop that is open, and the last place that was chosen in it. */
  shopType = 0;
  selectIndex = 0;

  numberFormat = Common.overLength;

  /** The free refreshes, their limit, and the seconds until the next one; 0 if the limit is reached. */
  get refreshCount(): [free: number, limit: number, wait: number] {
    const row = JsonTableMgr.get(ConfigType.marketConfig)?.getRow(0);
    if (!row) return [0, 0, 0];
    const market = MyData.user?.json?.market;
    const elapsed = MyData.serverTime - (market?.time ?? 0);
    const gained = Math.floor(elapsed / row.time) * row.count;
    const free = Math.min(gained + (market?.flushNum ?? 0), row.limit);
    return [free, row.limit, free === row.limit ? 0 : row.time - (elapsed % row.time)];
  }
}
