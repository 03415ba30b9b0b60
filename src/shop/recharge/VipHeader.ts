import type { VipHeader as layout } from "#assets/ui/RechargeView/header.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The player's VIP level, and how far it is to the next one. */
export class VipHeader extends renderOf<typeof layout>() {
  protected override createChildren(): void {
    this.rechargeBtn.title = lang(5009);
    this.vipBtn.title = lang(5010);
  }

  show(page: "vip" | "recharge"): void {
    const { vip, vipExp } = MyData.user;
    this.pages.page = page;
    this.levelTxt.text = `${lang(744)}${vip}`;
    const next = JsonTableMgr.getList(ConfigType.vipPrivilege)?.[vip + 1];
    if (!next) {
      Object.assign(this.progress, { max: 1, value: 1, titleOf: () => "已满级" });
      this.lineTxt.text = "荣耀已满级";
      return;
    }
    const { needRechargeGold: max } = next;
    Object.assign(this.progress, { max, value: vipExp, titleOf: null });
    this.lineTxt.text = lang(743, `[color=#00dc46]${max - vipExp}[/color]`, vip + 1);
  }
}
