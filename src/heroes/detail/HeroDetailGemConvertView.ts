/*
 * Lets the player pay gold and an item to roll another kind of chip, and accept the roll with a
 * separate request. The rolled kind isn't stored in this class: each redraw reads it from the
 * player's data and compares its hero with the one shown. The event with the roll's result
 * triggers that redraw, so btnConvert itself changes nothing on screen.
 */
import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { HeroDetailGemConvertView as layout } from "#assets/ui/HeroCultivate/gems.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { showResources } from "#home/bars/showResources.ts";
import { net } from "#net/net.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { MyData } from "#shell/start/MyData.ts";
import { getGemData, gemOf, getGemRow } from "./chips.ts";
import { GemDialog, type GemPrice } from "./GemDialog.ts";

/** Rolls new attributes for a hero's chip. The player then decides whether to keep them. */
export class HeroDetailGemConvertView extends fromLayout<typeof layout, GemDialog>(GemDialog) {
  constructor() {
    super(WindowType.HeroDetailGemConvertView);
  }

  /**
   * The price follows the chip's current level, and the assertion relies on that level having a
   * row.
   */
  protected override get price(): [gold: GemPrice, item: GemPrice] {
    const { changeGold, changeItemID, changeNum } = getGemRow(this.card.gemLevel)!;
    return [
      [0, MoneyType.GOLD, changeGold],
      [0, changeItemID, changeNum],
    ];
  }

  override onLoad(): void {
    super.onLoad();
    showResources(this.className, [MoneyType.GOLD, MoneyType.kongqueshi]);
    this.addClickListener(this.btnConvert, this.onConvert);
    this.addClickListener(this.btnSave, () => net.cardGemClearYes(this.card.id));
    this.on(GameEvent.gemClearDataResult, () => this.invalidateProperties());
  }

  protected override commitProperties(): void {
    const { card } = this;
    const gem = gemOf(card);
    if (!gem) return;
    const { swapHeroID, gemType = 0 } = MyData.user.json.gemClear ?? {};
    // A pending roll counts only for the hero it was made for. With gemType 3 and swapHeroID 57,
    // the hero "57" gets the converted page and every other hero the plain one. The id goes
    // through String because the comparison is strict.
    const isConverted = gemType > 0 && String(swapHeroID) === card.id;
    this.pages.converted = isConverted ? "yes" : "no";
    this.btnConvert.title = isConverted ? "再次转换" : "转换";
    this.present.data = { gem };
    // Without a roll, or without a table entry for the rolled kind at this level, the present chip
    // stands in as the result.
    this.result.data = {
      gem: (isConverted && getGemData(card.gemLevel, gemType)) || gem,
      isUnknown: !isConverted,
      isGain: true,
    };
    this.showPrice();
  }

  private onConvert(): void {
    // An unaffordable roll ends here, before the request.
    if (!RedData.checkCostEnough(this.price, true)) return;
    ignoreSecondTap();
    net.cardGemClear(this.card.id);
  }
}
register("HeroDetailGemConvertView", HeroDetailGemConvertView);
