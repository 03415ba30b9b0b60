/*
 * Holds the windows around the boss battle: notices of its start and end, the confirmation of
 * cheering, a round's great reward, the player's recorded fights and the settings for an absence.
 * They fill themselves from the data they are opened with, from config tables and from
 * `CrossBossService`. Choices go back to that service, which sends the requests and keeps the
 * results. The alert and the cheering window share one layout, and `pages.type` selects which of
 * its faces is visible.
 */
import type {
  CrossBossRecordItem as recordLayout,
  CrossBossRecordView as recordsLayout,
  CrossBossSettingView as settingLayout,
  CrossBossTipView as layout,
} from "#assets/ui/CrossBoss/dialogs.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { ShownItem } from "#home/cells/showItems.ts";
import { BoxTipView } from "#home/dialogs/BoxTipView.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { MoneyCostBar } from "#home/widgets/MoneyCostBar.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { Common } from "#shell/util/Common.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { CrossBossService, Deed } from "./CrossBossService.ts";

/**
 * Has to equal the value that `CrossBossService` passes when a battle starts. Its value for the
 * end, 2, takes the other branch in `onLoad`.
 */
const begun = 1;
const crossBossPage = 1;

/** Announces the start or the end of a battle. */
export class CrossBossAlertView extends windowOf<typeof layout>("CrossBoss/CrossBossTipView", "DIALOG") {
  override onLoad(): void {
    const isBegun = this.data === begun;
    const isThere = FairyGUI.isOpenUI(WindowType.WorldBossView);
    // At the end, the text depends on whether the player still has the boss window open ("over")
    // or is elsewhere ("away").
    this.pages.type = isBegun ? "begun" : isThere ? "over" : "away";
    this.tipsText.text = lang(isBegun ? 26323 : 26324);
    this.addClickListener(this.leftBtn, () => {
      // The left button leads to the battle after a start and out of the boss window after an end.
      // The right one just dismisses the notice.
      if (isBegun) openScreen(WindowType.WorldBossView, crossBossPage);
      else FairyGUI.close(WindowType.WorldBossView);
      this.close();
    });
    this.addClickListener(this.rightBtn, () => this.close());
  }
}
register("CrossBossAlertView", CrossBossAlertView);

/** Asks for a confirmation before cheering. The data is the next step of it. */
export class CrossBossTipView extends windowOf<typeof layout>("CrossBoss/CrossBossTipView", "DIALOG") {
  override onLoad(): void {
    const step = JsonTableMgr.getByKey(ConfigType.crossBossFighting, this.data);
    // There is no row for a step past the last one, so the window closes without offering
    // anything.
    if (!step) return this.close();
    this.pages.type = "cheer";
    this.attrText.text = step.desc;
    this.priceText.setVar("count", step.Gold);
    const steps = JsonTableMgr.getList(ConfigType.crossBossFighting)!;
    // The step on offer hasn't been bought yet, so the count is one less than its id: for step 3
    // of 5, the text gets 2 and 5.
    this.priceText2.setVar("count", step.id - 1).setVar("max", steps.length);
    this.addClickListener(this.saveBtn, () => {
      // Kept in the service because the choice has to outlast this window.
      CrossBossService.instance.isSkipTips = this.autoBtn.selected;
      CrossBossService.instance.sendOptCrossBoss(Deed.inspire);
      this.close();
    });
  }
}
register("CrossBossTipView", CrossBossTipView);

const roundReward = 2;

/** Shows the great reward of a round. */
export class CrossBossBigRewardView extends BoxTipView {
  /**
   * Fixes the second argument, so whoever opens the window passes just the items.
   */
  override setWinData(items?: readonly ShownItem[]): void {
    super.setWinData(items, roundReward);
  }
}
register("CrossBossBigRewardView", CrossBossBigRewardView);

interface Report {
  report: BattleReport;
  time: number;
  score: number;
}

class CrossBossRecordItem extends cellOf<typeof recordLayout, Report, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    // Bound once per cell. `replay` reads `data` at the moment of the tap, so a cell that was
    // given another row replays the new one.
    this.watchBtn.on("touchTap", this.replay, this);
  }

  protected override dataChanged(): void {
    // The list holds the player's own fights, so the face and name come from `MyData` and not from
    // the report.
    const { user } = MyData;
    this.face.setData(user);
    this.nameText.text = user.nickname;
    this.timeText.text = Common.passTime(this.data.time);
    this.scoreText.setVar("value", overLength(this.data.score));
  }

  private replay(): void {
    const { report } = this.data;
    serviceNamed("FightService").startFight({
      type: FightTypeEnum.CROSS_BOSS,
      report,
      drop: [],
      info: null,
    });
  }
}

/** Lists the player's own fights in this battle. */
export class CrossBossRecordView extends windowOf<typeof recordsLayout>(
  "CrossBoss/CrossBossRecordView",
  "DIALOG",
) {
  override onInit(): void {
    super.onInit();
    // Set before `onLoad` hands over the data, so that the rows are made with this cell.
    this.list.itemRenderer = CrossBossRecordItem;
  }

  override onLoad(): void {
    // Missing data counts as an empty list, which also switches to the empty page.
    const reports: readonly Report[] = this.data?.jsonData ?? [];
    this.list.data = reports;
    this.pages.empty = reports.length ? "no" : "yes";
  }
}
register("CrossBossRecordView", CrossBossRecordView);

/**
 * `price` is the total for all `count` uses, not the price of one. With prices of 10, 20 and 30, a
 * count of 2 gives "2次 · 30金条", and 0 gives "不花费".
 */
const priced = (count: number, price: number) => (count ? `${count}次 · ${price}金条` : "不花费");

/** The settings for battles during an absence. */
export class CrossBossSettingView extends windowOf<typeof settingLayout, "inspireBar" | "reviveBar">(
  "CrossBoss/CrossBossSettingView",
  "DIALOG",
) {
  inspireBar = onChild(MoneyCostBar);
  reviveBar = onChild(MoneyCostBar);

  override onLoad(): void {
    const service = CrossBossService.instance;
    const { autoApply, inspire, resurgence } = service.offline;
    this.autoBtn.selected = autoApply > 0;
    this.inspireBar.labelFunction = (count) => priced(count, service.getGuwuPriceByCount(count));
    // One notch for each priced step, so the bar can't ask for more cheers than the table has
    // prices for. The revival bar below follows the same rule with its own price list.
    this.inspireBar.max = JsonTableMgr.getList(ConfigType.crossBossFighting)!.length;
    this.inspireBar.value = inspire;
    this.reviveBar.labelFunction = (count) => priced(count, service.getRevivalPriceByCount(count));
    this.reviveBar.max = CommonConfig.getData(Enumcommon.ID_50900).length;
    this.reviveBar.value = resurgence;
    this.addClickListener(this.saveBtn, () => {
      const { selected } = this.autoBtn;
      // The switch becomes 1 or 0, matching the `autoApply > 0` test above. The window closes
      // without waiting, and the service takes over the values when the reply arrives.
      service.sendSettingCrossBoss(Number(selected), this.inspireBar.value, this.reviveBar.value);
      this.close();
    });
  }
}
register("CrossBossSettingView", CrossBossSettingView);
