import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The free gold and its red dot, and what the rows of `getGold` bring. */
export class MoneyData {
  static readonly inst = new MoneyData();

  /** Whether the free gold was taken. The server lights a flag while it is there. */
  isGolded(): boolean {
    return !MyData.redInfoNew[redNewType.gold_free];
  }

  /** Whether the free row has still to be waited for. */
  isshowTime(): boolean {
    return this.GetTime() > 0;
  }

  /** So many seconds. */
  GetTime(): number {
    const { cd = 0 } = JsonTableMgr.getList(ConfigType.getGoldConfig)?.[0] ?? {};
    const last: number = MyData.user.json.getGold?.time ?? 0;
    return Math.max(0, last + cd - MyData.serverTime);
  }

  /** What a row brings at the player's level, and its price. */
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
