import type { ArenaRewardBoxItem as layout } from "#assets/ui/ArenaView/challenge.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { type ArenaBox, ArenaService } from "./ArenaService.ts";

/** Boxes that need at most this many challenges have simpler pictures. */
const [few, more] = [20, 70];

/** A box for a number of challenges. Before it can be opened, a tap shows its items. */
export class ArenaRewardBoxItem extends cellOf<typeof layout, ArenaBox>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", this.open, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { num, finish, recive } = this.data;
    this.valueTxt.text = String(num);
    this.pages.open = recive ? "taken" : finish ? "ready" : "short";
    this.pages.color = num <= few ? "few" : num <= more ? "more" : "many";
    RedMgr.register(`V_ARMYFIGHT_BOX_${this.index + 1}`, this.ui, this, ModuleId.ARMYFIGHT);
  }

  private open(): void {
    const { id, finish, drop } = this.data!;
    if (finish) net.getBattleCountReward(id, () => ArenaService.ins.checkArmyFightRed());
    else openScreen(WindowType.BoxTipView, drop);
  }
}
