/*
 * Plays the badge effect, shows the level reached and tells the rest of the game about it. The
 * level is read once while loading, so it must be stored before the window opens, as upLevel does.
 */
import type { FreeVipDevelopLevelUpView as layout } from "#assets/ui/FreeVipDevelop/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { FreeVipDevelopService } from "./FreeVipDevelopService.ts";

const effect = "ui_tequan_huizhang";

/** Announces a new level of the free VIP. A tap anywhere closes it. */
export class FreeVipDevelopLevelUpView extends windowOf<typeof layout, "mcGraph">(
  "FreeVipDevelop/FreeVipDevelopLevelUpView",
  "DIALOG",
  { sound: "player_up" },
) {
  mcGraph = onChild(DBGraphRender);

  override onLoad(): void {
    this.mcGraph.load(effect);
    // The skeleton and its action share one name.
    this.mcGraph.setAction(effect, 1);
    this.whenOver(() => this.mcGraph.unload());
    this.vipTxt.text = String(FreeVipDevelopService.instance.level);
    this.closeOnTap();
    EventMgr.dispatch("FreeVipLevelUp");
  }
}
register("FreeVipDevelopLevelUpView", FreeVipDevelopLevelUpView);
