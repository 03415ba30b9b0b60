/*
 * Shows the first item of a configured reward and claims it when the window is hidden. The button
 * does nothing but close, so the claim itself sits in the hiding step, and a flag in the user's
 * data keeps it from being requested twice.
 */
import type { FirstFreeVipRewardView as layout } from "#assets/ui/FirstFreeVipReward/FirstFreeVipRewardView.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** A gift for new players. The player receives it by closing the window. */
export class FirstFreeVipRewardView extends windowOf<typeof layout, "itemReward">(
  "FirstFreeVipReward/FirstFreeVipRewardView",
  "DIALOG",
  { modalClose: false },
) {
  itemReward = onChild(ShowItemRender);

  override onLoad(): void {
    // Destructuring takes only the first entry of the drop text, since there is a single cell.
    [this.itemReward.data] = readDropText(CommonConfig.getData(Enumcommon.ID_150005));
    this.addClickListener(this.receiveBtn, () => this.close());
  }

  override onHide(): void {
    const { jsonExt } = MyData.user;
    // A player who already has the reward gets a message, and no request is sent.
    if (jsonExt.newPlayerReward === 1) return TipsViewSystem.show(lang(344));
    net.getFirstVipReward(() => {
      // Set only when the answer has come, and before the guide continues.
      jsonExt.newPlayerReward = 1;
      EventMgr.dispatch(GameEvent.GUIDE_REGISTER);
    });
  }
}
register("FirstFreeVipRewardView", FirstFreeVipRewardView);
