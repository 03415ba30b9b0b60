import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { system } from "#engine/device.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";

const rights = [1, 2, 3, 4];

/** The red dots of pages with payments. */
export class RechargeService extends BaseService {
  static get instance(): RechargeService {
    return services.get(this);
  }

  override onStart(): void {
    EventMgr.addEventListener("VIPLEVELCHANGE", RechargeService.CheckVipRed, this);
  }

  /** On if there are rewards for a new VIP level. */
  static CheckVipRed(): void {
    RedMgr.updateValue("V_RECHARGE_2", true);
  }

  /** On if one of today's packs can still be bought. */
  static updateRechargeWelfareRed(): void {
    const bought = MyData.user.json.welfarePackage?.buyMap ?? {};
    const rows = JsonTableMgr.getList(ConfigType.rechargeGift) ?? [];
    const isLeft = rows.some(
      ({ id, buy_limit }) => (id === 1 && !bought[id]) || buy_limit > (bought[id] ?? 0),
    );
    RedMgr.updateValue("V_ACTIVE_138", isLeft);
  }

  /** On if there is a privilege that the player does not have. */
  static updateRechargeShopRed(): void {
    if (system() !== "iOS")
      RedMgr.updateValue("V_RECHARGE_3", !rights.every((id) => Vip.getRechargeRight(id)));
  }

  static getRechargeMainRed(): void {
    this.updateRechargeShopRed();
  }
}
register("RechargeService", RechargeService);
declare module "#declarations/classes.ts" {
  interface Classes {
    RechargeService: typeof RechargeService;
  }
}
