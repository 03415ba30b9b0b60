/*
 * Shows a row with the floor and its items for each reward that VacantService reports as not
 * reached today. The list is built once on loading and again whenever the tower's data changes,
 * from what MyData holds at that moment, so the window sends no request.
 */
import type { EndlessTowerReachRewardRow } from "#assets/tables/endlessTowerReachReward.ts";
import type { VacantRewardItem, VacantRewardView as layout } from "#assets/ui/Vacant/ranking.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { VacantService } from "./VacantService.ts";

class VacantRewardRender extends cellOf<typeof VacantRewardItem, EndlessTowerReachRewardRow>() {
  protected override createChildren(): void {
    this.listItem.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.lblName.text = `第${this.data.floor}关`;
    this.listItem.data = readDropText(this.data.items);
  }
}

/** Lists the rewards of the floors that the player has not reached today. */
export class VacantRewardView extends windowOf<typeof layout>("Vacant/VacantRewardView", "DIALOG") {
  override onLoad(): void {
    this.list.itemRenderer = VacantRewardRender;
    // The service sends this event once for each of its three parts. The part is ignored here, so
    // one VACANT_INFO rebuilds the list three times.
    this.on(GameEvent.VACANT_REWARDINFO, this.refresh);
    this.on(GameEvent.INITENDLESSTOWER, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    this.list.data = VacantService.ins.getTowerReachReward(2);
  }
}
register("VacantRewardView", VacantRewardView);
