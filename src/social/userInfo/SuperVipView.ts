/*
 * Shows the contact of the customer service with a button to copy it, and a fixed list of gifts.
 * The contact comes from the settings. When the window is hidden, the check box decides whether
 * the player's choice is stored and sent.
 */
import type { SuperVipView as layout } from "#assets/ui/SuperVip/SuperVipView.ts";
import { register } from "#declarations/classes.ts";
import { settings } from "#declarations/settings.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { net } from "#net/net.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { copyText } from "./copyText.ts";

/** The gifts from the customer service. */
const gifts = "30000_20005_10,30000_20208_1,30000_20117_1,10000_1002_5000000,10000_1014_1000000";

/** Shows a contact of the customer service. The server offers it to players who have paid a lot. */
export class SuperVipView extends windowOf<typeof layout>("SuperVip/SuperVipView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.rewardList.itemRenderer = ShowItemRender;
    this.btnCopy.on("touchTap", () => void copyText(settings.supportContact, "已复制", "复制失败"), this);
  }

  override onLoad(): void {
    this.rewardList.data = readDropText(gifts);
    this.contactTxt.text = settings.supportContact;
  }

  override onHide(): void {
    // Without the tick nothing changes. With it, the local flag is cleared at once, without
    // waiting for an answer to the request.
    if (!this.btnCheck.selected) return;
    MyData.isOpenVipZhanShi = false;
    net.setVipTanChuang();
  }
}

register("SuperVipView", SuperVipView);
