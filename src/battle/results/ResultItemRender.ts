/*
 * Shows one reward cell and runs its amount up from zero. New data stops the previous run, sets
 * name and colour, then tweens the cell's own `count`, whose setter turns each step into text.
 */
import type { ResultItem as layout } from "#assets/ui/FightSettlement/results.ts";
import { Color } from "#declarations/Color.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { kindOf, type ShownItem } from "#home/cells/showItems.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { qualityOf } from "#home/rewards/rewardCells.ts";
import type { View } from "#kit/layout/layout.ts";
import { BagData } from "#services/items/BagData.ts";
import { Common } from "#shell/util/Common.ts";

const countTime = 450;

/** A reward. Its amount counts up when the cell has appeared. */
export class ResultItemRender extends ShowItemRender<ShownItem> {
  private counted = 0;

  protected override dataChanged(): void {
    super.dataChanged();
    stopTweens(this);
    const { data } = this;
    if (!data) return;
    const { nameTxt } = this.ui as View<typeof layout>;
    nameTxt.text = BagData.inst().GetNameByTYPEandID(kindOf(data.type), data.itemID);
    nameTxt.color = Color.getColoryByType(qualityOf(data)) || Color.white;
    const { count = 0 } = data;
    // Amounts of 0 and 1 get no run; the cell stays as the base class left it.
    if (count < 2) return;
    this.counted = 0;
    // The wait grows with the place in the list: index 3 starts after 450 ms and reaches its
    // amount at 900 ms.
    tween<ResultItemRender>(this)
      .wait(150 + 100 * this.index)
      .to({ count }, countTime);
  }

  /** The amount that the cell shows now. */
  get count(): number {
    return this.counted;
  }
  set count(value: number) {
    this.counted = value;
    this.setBottomCountText(Common.overLength(Math.floor(value)));
  }

  override dispose(): void {
    stopTweens(this);
    super.dispose();
  }
}
