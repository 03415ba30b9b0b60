/*
 * Fills the window for idle income: title, player, bonuses of the VIP level, rewards and the
 * experience bar. The bar is first drawn in its present state and then, if experience was gained,
 * replayed from the values that GainitemData stored before the request. Those values and the idle
 * time must therefore be set before this window loads. Hiding the window stops the bar and sends
 * the money of the list on its way.
 */
import type { HookGainitemView as layout } from "#assets/ui/GainitemView/GainitemView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { collectMoney } from "#home/bars/flyingMoney.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { isFullyGrown, showExperience } from "#home/widgets/experienceBar.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { GainitemData, type Segment } from "./GainitemData.ts";
import { cellsOf } from "./rewardCells.ts";
import { showRewards } from "./rewardList.ts";
import { playTitle } from "./titles.ts";

/** The duration of the bar's movement, through all levels together. */
const barTime = 1000;

/** The table has rates in thousandths. */
const percentOf = (rate: number) => Math.floor(rate / 10);

/** Shows the idle income since the player was last there, with its experience. */
export class HookGainitemView extends windowOf<typeof layout, "mcGraph" | "headIcon">(
  "GainitemView/HookGainitemView",
  "DIALOG",
  { sound: "gongxihuode" },
) {
  mcGraph = onChild(DBGraphRender);
  headIcon = onChild(FacePanel);

  override onLoad(): void {
    playTitle(this.mcGraph, "挂机", "收益");
    this.showPlayer();
    this.showBonuses();
    // Fractions are cut off before both the list and the sum for the bar, so the two agree. Cells
    // without a count get 0.
    const cells = cellsOf(this.data).map((cell) => ({ ...cell, count: Math.floor(cell.count ?? 0) }));
    showRewards(this, this.list, cells);
    // Experience may be spread over several cells, so they are added up. Without a gain, or when
    // the player is fully grown, the bar stays as showPlayer has drawn it.
    const experience = cells.filter(({ itemID }) => itemID === MoneyType.EXP);
    const gain = experience.reduce((sum, { count }) => sum + count, 0);
    if (gain > 0 && !isFullyGrown()) this.fillBar(GainitemData.instance.getExpArr(gain));
    this.closeOnTap();
  }

  override onHide(): void {
    // The movement may still be running when the window is hidden early.
    stopTweens(this.expPro);
    collectMoney(this.list);
  }

  private showPlayer(): void {
    const { level, head } = MyData.user;
    const { headIcon } = this;
    this.levelTxt.setVar("level", level);
    this.timeTxt.text = DateUtils.getFormatBySecond(GainitemData.instance.hookTime, 17);
    showExperience(this.expPro);
    headIcon.setHeadIcon(head);
    headIcon.setLevel("");
    headIcon.setFaceKuang(serviceIfLoaded("UserInfoService")?.picframeID);
  }

  /** Plays the movements one after another. Each begins at its own start. */
  private fillBar(segments: readonly Segment[]): void {
    // The total time is split evenly, whatever the length of a movement. With 80 of 100
    // experience, a gain of 50 and 120 needed for the next level, the segments are [80, 100, 100]
    // and [0, 30, 120], and each takes 500 ms. The maximum is set together with the start because
    // it differs from level to level.
    const { expPro } = this;
    const movement = tween(expPro);
    for (const [value, to, max] of segments)
      movement.set({ max, value }).to({ value: to }, barTime / segments.length);
  }

  private showBonuses(): void {
    const { vip } = MyData.user;
    const present = JsonTableMgr.getByKey(ConfigType.vipWelfare, vip);
    const next = JsonTableMgr.getByKey(ConfigType.vipWelfare, vip + 1);
    // The table holds the whole rate, not the extra: 1250 becomes 125%, a bonus of 25. Rounding
    // down comes first, so 1005 gives 0 and counts as no bonus. A missing row also gives 0, which
    // is why the row can be relied on after the return below.
    const bonus = present ? percentOf(present.ratioExp) - 100 : 0;
    const { ui, expTxt1, expTxt2, expTxt3, expTxt4, moneyTxt1, moneyTxt2 } = this;
    ui!.getController("c1")!.page = bonus > 0 ? "bonus" : "plain";
    if (bonus <= 0) return;
    ui!.getController("c2")!.page = next ? "next" : "last";
    this.rightTxt.setVar("right", bonus);
    this.vipTxt.setVar("v", vip);
    const text = (column: "ratioCoin" | "ratioExp" | "ratioExp2", row: typeof present) =>
      `${percentOf(row![column])}%`;
    expTxt1.setVar("v", text("ratioExp", present));
    expTxt3.text = text("ratioExp2", present);
    moneyTxt1.text = text("ratioCoin", present);
    // At the last VIP level there is no next row, so the present values are repeated instead of
    // reading from undefined.
    const after = next ?? present;
    expTxt2.text = text("ratioExp", after);
    expTxt4.text = text("ratioExp2", after);
    moneyTxt2.text = text("ratioCoin", after);
  }
}

register("HookGainitemView", HookGainitemView);
