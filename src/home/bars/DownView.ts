/*
 * Keeps a row of page buttons in step with NavigationService. A tap only sets `selectdIndex`;
 * which button looks selected is drawn from `showIndex` after a navigation event, so a change of
 * page made elsewhere shows up in the same way. A button's position in `buttons` serves as its
 * page number throughout, for the module that unlocks it, its red dot and its selection.
 */
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { HomeDownView as layout } from "#assets/ui/Home/bars.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { AlignType } from "#declarations/screens.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Button } from "#kit/Button.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { callInvalidate } from "#shell/util/deferredCalls.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { NavigationService } from "../navigation/NavigationService.ts";
import { isBeforeStep } from "../navigation/tutorial.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";
import { lockUntilOpen } from "../widgets/lockUntilOpen.ts";

/** The red dots of the pages, in order. */
const dots = [
  "M_BASE",
  "M_BTN_HERO",
  "M_BTN_BAG",
  "M_EXPLORATION",
  "M_BTN_COPYALL",
  "M_ARENAALL",
  "M_BIN_GUILD",
];

/** The bar below the main screens, with which the player changes between them. */
export class DownView extends windowOf<typeof layout>("Home/HomeDownView", "VIEW", {
  align: AlignType.BOTTOM_CENTER,
  disClose: true,
  disWindow: true,
  needed: true,
}) {
  override destoryType = 1;

  /**
   * The order must match `dots` and the page numbers of the navigation: `btnBag` has index 2, as
   * does "M_BTN_BAG".
   */
  private get buttons(): Button[] {
    const { btnBase, btnHero, btnBag, btnBattle, btnTrial, btnPvp, btnGuild } = this;
    return [btnBase, btnHero, btnBag, btnBattle, btnTrial, btnPvp, btnGuild];
  }

  override onInit(): void {
    super.onInit();
    const navigation = NavigationService.instance;
    for (const [page, button] of this.buttons.entries())
      lockUntilOpen(button, navigation.moduleOf(page), navigation.exists(page));
  }

  override onLoad(): void {
    // Decided once per load; reaching the step later does not reveal the bar from here.
    this.visible = !isBeforeStep(Enumcommon.ID_150004);
    // If the player is already logged in, the event below may have passed, so the present state is
    // checked as well.
    this.touchable = Boolean(MyData.user);
    this.on(GameEvent.LOGINED, () => (this.touchable = true));
    this.on(GameEvent.NAVIGATION_CHANGE, this.showPageLater);
    for (const [page, button] of this.buttons.entries()) this.addClickListener(button, () => this.go(page));
    // Draws the current page at once, without waiting for a first change.
    this.showPageLater();
  }

  override addRed(): void {
    for (const [page, button] of this.buttons.entries()) {
      RedMgr.register(dots[page], button, this, NavigationService.instance.moduleOf(page));
    }
  }

  private go(page: number): void {
    // During a fight, a player who is still before this tutorial step gets a message and stays on
    // the page.
    if (FairyGUI.isOpenUI(WindowType.FightView) && isBeforeStep(Enumcommon.ID_190001))
      return TipsViewSystem.show(lang(20238));
    NavigationService.instance.selectdIndex = page;
  }

  private showPageLater(): void {
    // `showIndex` is read when the deferred call runs, not when the event arrives.
    callInvalidate(this.showPage, this);
  }

  private showPage(): void {
    const { showIndex } = NavigationService.instance;
    // Sets every button, which also clears the previous one. If `showIndex` matches no page, none
    // is selected.
    for (const [page, button] of this.buttons.entries()) button.selected = page === showIndex;
  }
}

register("DownView", DownView);
