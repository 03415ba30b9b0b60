/*
 * Shows one fixed gift and how many days remain until it can be claimed. A tap on the button sends
 * the claim and closes the dialog without waiting for the answer.
 */
import type { UnlimitDrawRewardView as layout } from "#assets/ui/RecruitmentView/unlimited.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemType } from "#declarations/items.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Common } from "#shell/util/Common.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

const rewardDay = 7;
const gift = { type: ShowItemType.ItemType_2, itemID: 22_001, count: 1 };

/** A gift of one hundred draws for players who have played for a week. */
export class UnlimitDrawRewardView extends windowOf<typeof layout, "item">(
  "RecruitmentView/UnlimitDrawRewardView",
  "DIALOG",
) {
  item = onChild(ShowItemRender);

  override onLoad(): void {
    // If `getCreateUserDays()` returns 5, `left` is 2, so `c1` goes to page 1; from 7 on, `left`
    // is no longer positive and page 0 is chosen.
    const left = rewardDay - Common.getCreateUserDays();
    this.ui.getController("c1").selectedIndex = left > 0 ? 1 : 0;
    this.labTime.text = `${left}天后可领取`;
    this.item.data = gift;
    this.addClickListener(this.btnReward, this.onReward);
  }

  private onReward(): void {
    // Once `draw_100_award` is set, a tap sends nothing and the dialog stays open.
    if (MyData.user.json.draw_100_award) return;
    MyClient.inst.sendMsg(code.GET_100_DRAW_AWARD, {});
    this.close();
  }
}
register("UnlimitDrawRewardView", UnlimitDrawRewardView);
