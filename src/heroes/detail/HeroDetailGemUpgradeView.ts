/*
 * Lets the player pay to raise a chip by one level, with a checkbox that locks its kind. The
 * checkbox is the only record of that choice: drawing and request both read it, and a tap on it
 * redraws the window. If the chip has no next level, drawing tells the player so and closes the
 * window.
 */
import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { HeroDetailGemUpgradeView as layout } from "#assets/ui/HeroCultivate/gems.ts";
import { register } from "#declarations/classes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { lang } from "#shell/start/lang.ts";
import { getGemData, gemOf, getGemRow } from "./chips.ts";
import { GemDialog, type GemPrice } from "./GemDialog.ts";

/** Raises the level of a hero's chip. Its kind of attributes may change too, unless the player locks it. */
export class HeroDetailGemUpgradeView extends fromLayout<typeof layout, GemDialog>(GemDialog) {
  override destoryType = 1;

  constructor() {
    super(WindowType.HeroDetailGemUpgradeView);
  }

  /**
   * Upgrading is paid by the level the chip has now, not by the one it reaches: from 4 to 5, the
   * row of level 4 counts.
   */
  protected override get price(): [gold: GemPrice, item: GemPrice] {
    const { levelGold, levelItemID, levelNum } = getGemRow(this.card.gemLevel)!;
    return [
      [0, MoneyType.GOLD, levelGold],
      [0, levelItemID, levelNum],
    ];
  }

  override onLoad(): void {
    super.onLoad();
    this.addClickListener(this.ckLock, () => this.invalidateProperties());
    // Both buttons share one handler. The checkbox decides about the lock, not the button that was
    // tapped.
    this.addClickListener(this.btnUpgrade, this.onUpgrade);
    this.addClickListener(this.btnUpgrade2, this.onUpgrade);
  }

  protected override commitProperties(): void {
    const { card } = this;
    const gem = gemOf(card);
    if (!gem) return;
    // Looks up the present kind one level higher. This doubles as the test for the highest level,
    // so it comes before any drawing.
    const next = getGemData(card.gemLevel + 1, card.gemType);
    if (!next) {
      TipsViewSystem.show(lang(169));
      return this.close();
    }
    const isKept = this.ckLock.selected;
    this.pages.lock = isKept ? "yes" : "no";
    this.present.data = { gem };
    // The chip passed on has the present kind even without the lock, so isUnknown has to mark it
    // as unsettled.
    this.result.data = { gem: next, isUnknown: !isKept, isGain: true };
    this.btnUpgrade.title = getGemRow(card.gemLevel)!.zs;
    this.showPrice();
  }

  private onUpgrade(): void {
    // The request takes 1 to keep the kind and 0 to let it change.
    if (RedData.checkCostEnough(this.price, true)) net.cardGemUp(this.card.id, this.ckLock.selected ? 1 : 0);
  }
}
register("HeroDetailGemUpgradeView", HeroDetailGemUpgradeView);
