import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The red dot of the free gold when the player comes into the game. */
export class MoneyData {
  static readonly inst = new MoneyData();

  /** Whether the free gold was taken. The server lights a flag while it is there. */
  isGolded(): boolean {
    return !MyData.redInfoNew[redNewType.gold_free];
  }

  static getBuyMoneyRed(): void {
    RedMgr.updateValue("M_BUY_MONEY", !this.inst.isGolded());
  }
}

register("MoneyData", MoneyData);
