/*
 * Shows the stage rewards as a list and lets the player claim them. The window reads the rows from
 * ExplorationData and sorts them, and each cell draws one row. A tap on a cell's button only sends
 * a request. The cell changes no state itself, so the new state appears once barrierDataResult
 * makes the window read the rows again.
 */
import type { ExplorationBossAwardView as layout } from "#assets/ui/ExplorationView/dialogs.ts";
import type { StageAwardRow } from "#assets/ui/ExplorationView/parts.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { cleared, dropsOf, ExplorationData, type ReachRow, ReachState } from "./ExplorationData.ts";
import { ReachReward } from "./rewardBars.ts";

/** Lists all rewards for cleared stages. Those that were not claimed come first. */
export class ExplorationBossAwardView extends windowOf<typeof layout>(
  "ExplorationView/ExplorationBossAwardView",
  "DIALOG",
) {
  override onLoad(): void {
    this.loaderAd.url = "ui_textbanner_tongguanjiangli_png";
    this.listItem.itemRenderer = ExplorationBossAwardItemRender;
    this.on(GameEvent.barrierDataResult, () => this.invalidateProperties());
  }

  protected override commitProperties(): void {
    const rows = ExplorationData.inst.GetAwardlistInfo();
    const isClaimed = ([, , state]: ReachRow) => state === ReachState.claimed;
    // Claimed rows count as 1 and others as 0, so they sink to the end; equal rows fall back to
    // the stage number. Claimed 10, waiting 30 and ready 20 become 20, 30, 10.
    this.listItem.data = rows.toSorted((a, b) => Number(isClaimed(a)) - Number(isClaimed(b)) || a[0] - b[0]);
  }
}
register(WindowType.ExplorationBossAwardView, ExplorationBossAwardView);

class ExplorationBossAwardItemRender extends cellOf<typeof StageAwardRow, ReachRow | null>() {
  protected override createChildren(): void {
    this.listReward.itemRenderer = ShowItemRender;
    this.btnGet.on("touchTap", this.claim, this);
  }

  /** The window updates itself when the server's data arrives. */
  private claim(): void {
    // The server gets the number of stages, not the row's position in the table.
    if (this.data) net.getResFromHookAchievement(this.data[0], ReachReward.usual);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const [reached, , state] = this.data;
    this.title.text = lang(20123, reached);
    // With barrierID 21, 20 stages are cleared, so the reward for 20 shows (20/20) and is ready
    // unless claimed.
    this.count.text = `(${cleared()}/${reached})`;
    this.listReward.data = dropsOf(this.data);
    this.pages.cGeted = state === ReachState.claimed ? "claimed" : "open";
    this.btnGet.enabled = state === ReachState.ready;
  }
}
