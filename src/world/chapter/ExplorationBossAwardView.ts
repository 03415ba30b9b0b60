import type { ExplorationBossAwardView as layout } from "#assets/ui/ExplorationView/dialogs.ts";
import type { StageAwardRow } from "#assets/ui/ExplorationView/parts.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { Children } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { net } from "#net/net.ts";
import { lang } from "#shell/start/lang.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { cleared, dropsOf, ExplorationData, type ReachRow, ReachState } from "./ExplorationData.ts";
import { ReachReward } from "./rewardBars.ts";

export interface ExplorationBossAwardView extends Children<typeof layout> {}

/** All rewards for cleared stages: first those that are still to be had. */
export class ExplorationBossAwardView extends GameWindow {
  constructor() {
    super(WindowType.ExplorationBossAwardView, "ExplorationView", WindowOptionType.DIALOG);
  }

  override onLoad(): void {
    this.loaderAd.url = "ui_textbanner_tongguanjiangli_png";
    this.listItem.itemRenderer = ExplorationBossAwardItemRender;
    this.on(GameEvent.barrierDataResult, () => this.invalidateProperties());
  }

  protected override commitProperties(): void {
    const rows = ExplorationData.inst.GetAwardlistInfo();
    const isClaimed = ([, , state]: ReachRow) => state === ReachState.claimed;
    this.listItem.data = rows.toSorted((a, b) => Number(isClaimed(a)) - Number(isClaimed(b)) || a[0] - b[0]);
  }
}
register(WindowType.ExplorationBossAwardView, ExplorationBossAwardView);

export interface ExplorationBossAwardItemRender extends Children<typeof StageAwardRow> {}

export class ExplorationBossAwardItemRender extends GListItemRender<ReachRow | null> {
  protected override createChildren(): void {
    this.listReward.itemRenderer = ShowItemRender;
    this.btnGet.on("touchTap", this.claim, this);
  }

  /** The window follows what the server then says. */
  private claim(): void {
    if (this.data) net.getResFromHookAchievement(this.data[0], ReachReward.usual);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const [reached, , state] = this.data;
    this.title.text = lang(20123, reached);
    this.count.text = `(${cleared()}/${reached})`;
    this.listReward.data = dropsOf(this.data);
    this.ui.getController("cGeted")!.page = state === ReachState.claimed ? "claimed" : "open";
    this.btnGet.enabled = state === ReachState.ready;
  }
}
