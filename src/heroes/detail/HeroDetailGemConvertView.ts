import type { HeroDetailGemConvertView as layout } from "#assets/ui/HeroCultivate/gems.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { showResources } from "#home/bars/showResources.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import type { Children } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { MyData } from "#shell/start/MyData.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { getGemData, gemOf, getGemRow } from "./chips.ts";
import { GemSide } from "./GemSide.ts";
import type { GemOnHero } from "./HeroDetailGemTips.ts";

type Wrapped = "cost1" | "cost2" | "present" | "result";
export interface HeroDetailGemConvertView extends Omit<Children<typeof layout>, Wrapped> {}

/** Gives a hero's chip other attributes, if the player likes them better. */
export class HeroDetailGemConvertView extends GameWindow {
  cost1 = onChild(MoneyCostLabel);
  cost2 = onChild(MoneyCostLabel);
  present = onChild(GemSide);
  result = onChild(GemSide);

  constructor() {
    super(WindowType.HeroDetailGemConvertView, "HeroCultivate", WindowOptionType.DIALOG);
  }

  private get card() {
    return (this.data as GemOnHero).card;
  }
  private get price() {
    const { changeGold, changeItemID, changeNum } = getGemRow(this.card.gemLevel)!;
    return [
      [0, MoneyType.GOLD, changeGold],
      [0, changeItemID, changeNum],
    ] as const;
  }

  override onLoad(): void {
    showResources(this.className, [MoneyType.GOLD, MoneyType.kongqueshi]);
    this.addClickListener(this.btnConvert, this.onConvert);
    this.addClickListener(this.btnSave, () => net.cardGemClearYes(this.card.id));
    // Both tell what a request has changed, also when its answer was lost.
    this.on(GameEvent.gemClearDataResult, () => this.invalidateProperties());
    this.on(GameEvent.CARD_UPDATE, () => this.invalidateProperties());
  }

  protected override commitProperties(): void {
    const { card } = this;
    const gem = gemOf(card);
    if (!gem) return;
    const { swapHeroID, gemType = 0 } = MyData.user.json.gemClear ?? {};
    const isConverted = gemType > 0 && String(swapHeroID) === card.id;
    this.ui!.getController("converted")!.page = isConverted ? "yes" : "no";
    this.btnConvert.title = isConverted ? "再次转换" : "转换";
    this.present.data = { gem };
    this.result.data = {
      gem: (isConverted && getGemData(card.gemLevel, gemType)) || gem,
      ...{ isUnknown: !isConverted, isGain: true },
    };
    const [gold, item] = this.price;
    this.cost1.setItemData(gold);
    this.cost2.setItemData(item);
  }

  private onConvert(): void {
    if (RedData.checkCostEnough(this.price, true)) net.cardGemClear(this.card.id);
  }
}
register("HeroDetailGemConvertView", HeroDetailGemConvertView);
