import type { ReciveExplorationRewardView as layout } from "#assets/ui/ExplorationView/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { NavigationService } from "#home/navigation/NavigationService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ExplorationData, finds } from "./ExplorationData.ts";

/** The index of the page in the bottom bar where income is collected. */
const explorationPage = 3;
/**
 * In milliseconds: how long the page needs at least to open. On a slow connection this is repeated up to `looks`
 * times.
 */
const [arrival, looks] = [300, 100];

/** Reminds a returning player of the collected income. */
export class ReciveExplorationRewardView extends windowOf<typeof layout>(
  "ExplorationView/ReciveExplorationRewardView",
  "DIALOG",
) {
  override onLoad(): void {
    const { inst } = ExplorationData;
    this.roleImg.url = "ui_yuanhua_guajishoyi2_png";
    this.timeText.text = DateUtils.getFormatBySecond(Math.min(inst.GetTime(), inst.GetMaxTime()), 11);
    this.list.itemRenderer = ShowItemRender;
    const last = { type: 1, itemID: Number(CommonConfig.getData(Enumcommon.ID_3003)), count: 0 };
    this.list.data = [...finds(), last];
    this.addClickListener(this.reciveBtn, this.recive);
  }

  private recive(): void {
    NavigationService.instance.goto(explorationPage);
    TimerManager.ins().doTimer(arrival, looks, collect, collect);
    this.close();
  }
}
register("ReciveExplorationRewardView", ReciveExplorationRewardView);

function collect(): void {
  if (!FairyGUI.getOpenUI(WindowType.ExplorationView)[0]?.showed) return;
  TimerManager.ins().remove(collect, collect);
  EventMgr.dispatch(GameEvent.GUIDE_RECIVE_OFFLINEREWARD);
}
