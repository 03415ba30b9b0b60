/*
 * Fills the header from the player's VIP level and points each time `show` is called; it listens
 * to no events itself, so its owner must call `show` again after a change.
 */
import type { VipHeader as layout } from "#assets/ui/RechargeView/header.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The player's VIP level and the progress to the next one. */
export class VipHeader extends renderOf<typeof layout, "crownGraph" | "endGraph">() {
  crownGraph = onChild(DBGraphRender);
  /** The light at the end of the bar. */
  endGraph = onChild(DBGraphRender);

  protected override createChildren(): void {
    this.crownGraph.load("ui_rongyaotubiao");
    this.endGraph.load("ui_rongyaojindutiao");
    this.rechargeBtn.title = lang(5009);
    this.vipBtn.title = lang(5010);
  }

  show(page: "vip" | "recharge"): void {
    const { vip, vipExp } = MyData.user;
    this.pages.page = page;
    this.levelTxt.text = `${lang(744)}${vip}`;
    // The table is indexed by level, so at VIP 3 the target is in row 4. Past the last row the
    // target is undefined, which selects the branch for the highest level.
    const max = JsonTableMgr.getList(ConfigType.vipPrivilege)?.[vip + 1]?.needRechargeGold;
    const { progress } = this;
    if (max) {
      // Both branches set `titleOf`, so that the text of one state doesn't stay on in the other.
      Object.assign(progress, { max, value: vipExp, titleOf: null });
      this.lineTxt.text = lang(743, `[color=#00dc46]${max - vipExp}[/color]`, vip + 1);
    } else {
      Object.assign(progress, { max: 1, value: 1, titleOf: () => "已满级" });
      this.lineTxt.text = "荣耀已满级";
    }
    // Puts the light at the end of the filled part. With x 100, width 200 and a share of 0.5, it
    // is at 100 + 100 - 3 = 197.
    this.endGraph.ui.x = progress.x + progress.share * progress.width - 3;
    this.endGraph.ui.visible = progress.share > 0;
  }
}
