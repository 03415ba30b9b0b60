/*
 * Requests the log of kills on opening and fills the list when SOLDIER_ASSAULT_BOSS_DAILY reports
 * its arrival. Until then the list is blank, but the page "empty" stays at "no", so the player is
 * not told that there are no kills before the reply is known.
 */
import type { SoldierAssaultDialyView as layout } from "#assets/ui/ActivityWonderfulView/worldBossDialogs.ts";
import { register } from "#declarations/classes.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { SoldierAssaultService } from "./SoldierAssaultService.ts";

/** Lists the players who have beaten the boss today, starting with the latest. */
export class SoldierAssaultDialyView extends windowOf<typeof layout>(
  "ActivityWonderfulView/SoldierAssaultDialyView",
  "DIALOG",
) {
  override onInit(): void {
    super.onInit();
    this.listItem.itemRenderer = GListLabelRender;
  }

  override onLoad(): void {
    this.on("SOLDIER_ASSAULT_BOSS_DAILY", this.showLog);
    this.listItem.data = [];
    this.pages.empty = "no";
    SoldierAssaultService.instance.requestDaily();
  }

  private showLog(): void {
    const log = SoldierAssaultService.instance.getDialy(this.data);
    // map() creates a new array, so reverse() leaves the order of the log stored in the service
    // untouched.
    this.listItem.data = log.map((title) => ({ title })).reverse();
    this.pages.empty = log.length ? "no" : "yes";
  }
}
register("SoldierAssaultDialyView", SoldierAssaultDialyView);
