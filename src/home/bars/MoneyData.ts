import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The free gold with its red dot, and what the rows of `getGold` give. */
export class MoneyData {
  static readonly inst = new MoneyData();

  /** Whether the free gold was taken today. The server has a flag that is set while it is available. */
  isGolded(): boolean {
    return !MyData.redInfoNew[redNewType.gold_free];
  }

  /** Whether the player still has to wait for the free row. */
  isshowTime(): boolean {
    return this.GetTime() > 0;
  }

  /** The seconds until then. */
  GetTime(): number {
    const { cd = 0 } = JsonTableMgr.getList(ConfigType.getGoldConfig)?.[0] ?? {};
    const last: number = MyData.user.json.getGold?.time ?? 0;
    return Math.max(0, last + cd - MyData.serverTime);
  }

  /** What a row gives at the player's level, and its price. */
  GetInfo(id: number): { gold: number; zs: number } | undefined {
    const row = JsonTableMgr.getByKey(ConfigType.getGold, id);
    return row && { gold: row.gold + row.mod * (MyData.user.level - 1), zs: row.zs };
  }

  static getBuyMoneyRed(): void {
    RedMgr.updateValue("M_BUY_MONEY", !this.inst.isGolded());
  }
}

register("MoneyData", MoneyData);
declare module "#declarations/classes.ts" {
  interface Classes {
    MoneyData: typeof MoneyData;
  }
}
