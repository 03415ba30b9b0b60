import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DayTimeConst } from "#shell/util/serverDays.ts";

const halfPriceModule = 76;
const privilege = 205;

/**
 * The discount on ten high draws: in each period of some days, the player gets a few of them for half the gold bars.
 */
export class RecruitmentData {
  private static instance?: RecruitmentData;

  static inst(): RecruitmentData {
    return (this.instance ??= new RecruitmentData());
  }

  private get period(): number {
    return Number(CommonConfig.getData(Enumcommon.ID_80001)) * DayTimeConst;
  }

  /** The seconds since the start of the present period. */
  private get elapsed(): number {
    return (MyData.serverTime - MyData.beginTime) % this.period;
  }

  get timeLeft(): number {
    return this.period - this.elapsed;
  }

  get drawsLeft(): number {
    const used = MyData.user.json.randomCardHalfPrice;
    const isOfPeriod = used && used.randomCardHalfPriceHight10Time >= MyData.serverTime - this.elapsed;
    const more = Vip.getRightEnable(privilege) ? Number(CommonConfig.getData(Enumcommon.ID_80003)) : 0;
    const all = Number(CommonConfig.getData(Enumcommon.ID_80002)) + more;
    return all - (isOfPeriod ? used.randomCardHalfPriceHight10 : 0);
  }

  get isHalfPrice(): boolean {
    return OpenService.instance?.checkOpen(halfPriceModule) && this.drawsLeft > 0;
  }
}
register("RecruitmentData", RecruitmentData);
