import type { TrialCopyView as layout } from "#assets/ui/TrialView/TrialCopyView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { dailyCopies } from "#declarations/dailyDeeds.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { showResources } from "#home/bars/showResources.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { code } from "#schema/HP_proto.ts";
import { attemptsOf } from "#services/lookups/attempts.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { CopyTab, copyTypes, moduleOf } from "./CopyTab.ts";
import { CopyState, type DailyCopy, TrialConfig } from "./TrialConfig.ts";
import { TrialCopyItemView } from "./TrialCopyItemView.ts";
import { TrialService } from "./TrialService.ts";

const help = 5;

/** The window of the daily copies. It shows the difficulties of one of the six. */
export class TrialCopyView extends windowOf<typeof layout>("TrialView/TrialCopyView", "DIALOG") {
  override destoryType = 1;
  private type = 1;
  /** The type and index to which the list has scrolled last. */
  private scrolledTo = "";
  /** The difficulty of the question whether the player wants to buy an attempt. */
  private offered: DailyCopy | null = null;

  override onInit(): void {
    super.onInit();
    this.tabList.itemRenderer = CopyTab;
    this.copyList.itemRenderer = TrialCopyItemView;
    this.tabList.on("itemTap", () => this.choose(this.tabList.selectedIndex + 1), this);
    const { buyBtn, cancleBtn, tipsClose, noTipsBtn } = this.question;
    buyBtn.on("touchTap", () => this.buy(), this);
    for (const button of [cancleBtn, tipsClose, this.btnClose])
      button.on("touchTap", () => this.offer(null), this);
    noTipsBtn.on("touchTap", () => (TrialConfig.tipsBuy = noTipsBtn.selected), this);
    this.helpBtn.on("touchTap", () => openScreen(WindowType.HelpTipsView, help), this);
  }

  override onLoad(): void {
    for (const event of [GameEvent.trialUpShow, code.DAILY_FB_SYNC_S, GameEvent.PLAYER_UPDATE_NUMDATA])
      this.on(event, this.invalidateProperties, this);
    this.on("trialBuyClick", ({ params }: Event<DailyCopy>) => this.onPaidAttempt(params));
    this.tabList.data = copyTypes;
    this.type = 1;
    this.scrolledTo = "";
    this.offer(null);
    this.invalidateProperties();
  }

  override onShow(): void {
    showResources(WindowType.TrialCopyView, [MoneyType.DIADOM]);
  }

  /** Shows the copy of a type. If it is locked, the player sees why, and the present one stays selected. */
  private choose(type: number): void {
    const module = moduleOf(type);
    if (!OpenService.instance.checkOpen(module)) {
      const gain = JsonTableMgr.getByKey(ConfigType.open, module)?.text1 ?? "";
      TipsViewSystem.show(OpenService.instance.getOpenTips(module) + gain);
      this.tabList.selectedIndex = this.type - 1;
    } else if (type !== this.type) {
      this.type = type;
      this.invalidateProperties();
    }
  }

  protected override commitProperties(): void {
    const copies = TrialConfig.getTrialCopyList(this.type);
    // The next difficulty must be visible, even if a harder one is recommended.
    const next = copies.findIndex(({ state }) => state === CopyState.next);
    const first = Math.min(TrialConfig.getEnableIdx(copies), next < 0 ? Infinity : Math.max(0, next - 2));
    this.tabList.selectedIndex = this.ui.getController("c1").selectedIndex = this.type - 1;
    const { left, freeLeft } = attemptsOf(dailyCopies[this.type]!);
    const name = JsonTableMgr.getByKey(ConfigType.open, moduleOf(this.type))?.text ?? "";
    this.aboutTxt.text = `${name}（免费${freeLeft}次）`;
    this.countTxt.text = lang(1193, left);
    this.copyList.data = copies;
    // Scrolls only when the place has changed, so that the list does not move while the player sweeps another
    // difficulty.
    const place = `${this.type}_${first}`;
    if (place !== this.scrolledTo) this.copyList.scrollToItem(first, true, true);
    this.scrolledTo = place;
    TrialService.checkDailyCopyRed();
  }

  // Attempts that cost something

  private onPaidAttempt(copy: DailyCopy): void {
    if (attemptsOf(dailyCopies[copy.type]!).isOver) return TipsViewSystem.show(lang(20_169));
    this.offer(copy);
    if (TrialConfig.tipsBuy) this.buy();
  }

  private offer(copy: DailyCopy | null): void {
    this.offered = copy;
    this.pages.tips = copy && !TrialConfig.tipsBuy ? "buy" : "none";
    if (!copy) return;
    const { left, price } = attemptsOf(dailyCopies[copy.type]!);
    this.question.tipsCostTxt.text = lang(20_171, price);
    this.question.buyTxt.text = lang(20_170, left);
  }

  private buy(): void {
    const copy = this.offered;
    this.offer(null);
    if (copy) TrialService.fight(copy, false);
  }
}
register("TrialCopyView", TrialCopyView);
