/*
 * Draws the purchase dialog once when it loads, from the level table, the pass price and the
 * server time. A tap on the button creates a payment order. The dialog then waits for the recharge
 * event, which closes it.
 */
import type { FogTowerBuyView as layout } from "#assets/ui/FogTower/season.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { endOfWeek } from "#declarations/days.ts";
import { PayConst, RightConst } from "#declarations/shops.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import { sumOf } from "#services/lookups/dropTexts.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { countDown } from "#shell/util/countDown.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { passPrice } from "./pass.ts";

/** Sells the advanced pass of the season and lists all its rewards. */
export class FogTowerBuyView extends windowOf<typeof layout>("FogTower/FogTowerBuyView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.itemList.itemRenderer = ShowItemRender;
  }

  override onLoad(): void {
    const levels = JsonTableMgr.getList(ConfigType.shadiaolv) ?? [];
    // Takes drop2 of each level, the advanced half of the rewards; drop1 is the normal one and
    // needs no pass. Without the table the list stays empty.
    this.itemList.data = sumOf(levels.flatMap(({ drop2 }) => ItemMgr.getItemDataListByDrop(drop2)));
    this.btnBuy.title = lang(2841, passPrice());
    this.showTime();
    this.addClickListener(this.btnBuy, this.buy);
    this.on(GameEvent.rechargeDataResult, () => this.close());
  }

  /** The pass is only valid until the end of the season, which is the end of the week. */
  private showTime(): void {
    // The text is a plain string, so ${0} reaches countDown unchanged as its placeholder. At zero
    // the method calls itself, and the newly computed end of the week starts the next countdown.
    countDown(this.timeTxt, {
      seconds: endOfWeek(MyData.serverTime) - MyData.serverTime,
      text: "本赛季还剩${0}",
      format: "days",
      onEnd: () => this.showTime(),
    });
  }

  private buy(): void {
    // Checked at the tap, not at loading, so a player who already has the right gets a notice and
    // no second order.
    if (Vip.getRightEnable(RightConst.SHA_DIAO)) return TipsViewSystem.show("你已购买进阶奖励");
    const name = JsonTableMgr.getByKey(ConfigType.pay, PayConst.SHA_DIAO)?.name ?? "";
    net.genPayOrder(PayConst.SHA_DIAO, passPrice(), name);
  }
}
register("FogTowerBuyView", FogTowerBuyView);
