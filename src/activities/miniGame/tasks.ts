/*
 * Builds three dialogs from one template, each for an action on the mini-game platform and its
 * gift. The action button runs the bridge's method and, on success, turns to the page with the
 * claim button. The claim goes through ActivityQQService, and the server's news then bring
 * showGift, which marks the gift as taken.
 */
import type { ActivityQQSubView as layout } from "#assets/ui/ActivityQQ/tasks.ts";
import { type Classes, classNamed, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { runtime } from "#engine/device.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { code } from "#schema/HP_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { log } from "#shell/util/log.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ActivityQQService } from "./ActivityQQService.ts";

/** Actions that only the bridge of the mini-game platform provides. */
type Deed = "subscribeMsg" | "saveDesktop" | "addRecentColorSign";
/**
 * The methods are optional, since the bridge of another platform may lack them.
 */
type Bridge = Classes["platform"] & { [Name in Deed]?: () => Promise<unknown> };

interface Task {
  gift: number;
  /** The button for the action. */
  action: string;
  deed: Deed;
  failure: string;
  /** The text for the log when the gift is claimed. */
  claim: string;
}

/** The dialog of a task: the player first does something on the platform and then gets the gift. */
const taskView = (name: string, { gift, action, deed, failure, claim }: Task) =>
  class extends windowOf<typeof layout>(`ActivityQQ/${name}`, "DIALOG") {
    override onLoad(): void {
      this.listReward.itemRenderer = ShowItemBaseRender;
      // Found by name, because the action button is called differently in each dialog while the
      // layout type is that of the first.
      this.addClickListener(this.ui.child(action)!, this.onDeed);
      this.addClickListener(this.btnGet, this.onClaim);
      for (const news of [code.PUSH_QQ_REWARD_INFO_VALUE, code.GET_QQ_REWARD]) this.on(news, this.showGift);
    }

    override onShow(): void {
      this.listReward.data = readDropText(JsonTableMgr.getByKey(ConfigType.activityQQ, gift)?.reward);
      this.showGift();
    }

    private showGift(): void {
      // True means the gift is still unclaimed; the page then stays as it is, so a finished action
      // is not undone by news.
      if (ActivityQQService.instance.checkQQGift(gift)) return;
      this.pages.type = "done";
      this.btnGet.enabled = false;
      this.btnGet.title = "已领取";
    }

    private async onDeed(): Promise<void> {
      // Elsewhere there is no such action, so an unclaimed gift moves on to the claim page at
      // once.
      if (runtime() !== "qqgame") {
        if (!ActivityQQService.instance.checkQQGift(gift)) return;
        log("模拟QQ完成任务");
        this.pages.type = "done";
        return;
      }
      const bridge: Bridge = classNamed("platform");
      try {
        // A missing method throws inside the try as well, so it is reported like a refusal by the
        // platform.
        await bridge[deed]!();
        // The player may have closed the dialog while the platform was working.
        if (this.ui) this.pages.type = "done";
      } catch {
        bridge.alert(failure);
      }
    }

    /**
     * Sends the request without touching the button, which is disabled once the service knows that
     * the gift was taken.
     */
    private onClaim(): void {
      log(claim);
      ActivityQQService.instance.onGetQQGift(gift);
    }
  };

register(
  "ActivityQQSubView",
  taskView("ActivityQQSubView", {
    gift: 1,
    action: "btnSub",
    deed: "subscribeMsg",
    failure: "订阅失败",
    claim: "领取订阅奖励",
  }),
);
register(
  "ActivityQQCollectView",
  taskView("ActivityQQCollectView", {
    gift: 2,
    action: "btnCollect",
    deed: "saveDesktop",
    failure: "添加桌面失败",
    claim: "领取收藏奖励",
  }),
);
register(
  "ActivityQQSignView",
  taskView("ActivityQQSignView", {
    gift: 3,
    action: "btnSign",
    deed: "addRecentColorSign",
    failure: "添加彩签失败",
    claim: "领取彩签奖励",
  }),
);
