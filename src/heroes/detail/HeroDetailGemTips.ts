/*
 * Shows one chip of a hero in a small window whose height follows the number of attributes. The
 * hero arrives as the window's data and is handed on to the convert or upgrade window, whereupon
 * this one closes. A reset goes through a confirmation window first, and this window closes in the
 * callback of the request. Hero updates redraw the whole content.
 */
import type { HeroDetailGemTips as layout } from "#assets/ui/HeroCultivate/gems.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { EquipItemRender } from "#home/cells/EquipItemRender.ts";
import { titleCell } from "#home/cells/plainCell.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { Attribute } from "#services/attributes/Attribute.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { gemOf, getGemRow } from "./chips.ts";
import type { GemOnHero } from "./GemDialog.ts";

/** The height of the dialog without its list. The layout has room for almost two lines. */
const height = 393 - 60;
/**
 * Added once for each attribute, so a chip with two of them makes the window 333 + 2 * 35 = 403
 * high.
 */
const lineHeight = 35;

/** Shows the attributes of a hero's chip, with buttons to change it. */
export class HeroDetailGemTips extends windowOf<typeof layout, "item">(
  "HeroCultivate/HeroDetailGemTips",
  "TIPS",
) {
  item = onChild(EquipItemRender);

  private get gem(): GemOnHero {
    return this.data;
  }

  override onLoad(): void {
    this.list.itemRenderer = titleCell((attribute: Attribute) => attribute.toString("", false, true));
    this.addClickListener(this.btnConvert, () => this.goTo(WindowType.HeroDetailGemConvertView));
    this.addClickListener(this.btnUpgrade, () => this.goTo(WindowType.HeroDetailGemUpgradeView));
    this.addClickListener(this.btnReset, this.onReset);
    this.on(GameEvent.CARD_UPDATE, () => this.invalidateProperties());
  }

  protected override commitProperties(): void {
    const { card } = this.gem;
    const chip = gemOf(card);
    // Without a chip there is nothing to draw, and the window keeps what it showed before.
    if (!chip) return;
    this.item.data = chip.equip;
    this.nameTxt.text = chip.name;
    this.levelTxt.text = `${card.gemLevel}级`;
    this.list.data = chip.attrs;
    this.ui.height = height + lineHeight * chip.attrs.length;
    // Level 1 is the bottom, so a reset makes sense only above it.
    this.btnReset.enabled = card.gemLevel > 1;
    // A level without a row in the table is past the end, which switches the button off at the
    // highest level.
    this.btnUpgrade.enabled = !!getGemRow(card.gemLevel + 1);
  }

  private goTo(window: string): void {
    openScreen(window, this.gem);
    this.close();
  }

  /**
   * Only asks for confirmation. The cost shown comes from the row of the chip's present level, and
   * nothing is sent unless yesFunc runs.
   */
  private onReset(): void {
    const { card } = this.gem;
    openScreen(WindowType.AlertTipsView, {
      type: 1,
      yesBtnType: 1,
      costType: MoneyType.DIADOM,
      costValue: getGemRow(card.gemLevel)?.reset,
      title: lang(2008),
      text: lang(2009),
      // onGemReset is passed as a bare method, so `this` has to go along as a separate argument
      // for its call to `close`.
      yesFunc: () => net.cardGemReset(card.id, this.onGemReset, this),
    });
  }

  private onGemReset(): void {
    TipsViewSystem.show(lang(2010));
    this.close();
  }
}
register("HeroDetailGemTips", HeroDetailGemTips);
