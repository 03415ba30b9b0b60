import type { CopyTab as layout } from "#assets/ui/TrialView/TrialCopyView.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";

/** The daily copies by their types, which start at 1. */
const names = ["钻石", "经验", "英雄", "超武", "蛋白", "勋章"];
export const copyTypes = names.map((_, index) => index + 1);
/** The module that unlocks the copy of a type. */
export const moduleOf = (type: number): number => 160 + type;

export class CopyTab extends cellOf<typeof layout, number>() {
  protected override dataChanged(): void {
    this.title.text = names[this.data - 1]!;
    this.ui.grayed = !OpenService.instance.checkOpen(moduleOf(this.data));
    RedMgr.register(`V_COPY_DAILY_${this.data}`, this.ui, this);
  }

  override dispose(): void {
    super.dispose();
    RedMgr.removeAll(this);
  }
}
