import type { HeroDetailGemUpgradeView as layout } from "#assets/ui/HeroCultivate/gems.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import type { Children } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { lang } from "#shell/start/lang.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { getGemData, gemOf, getGemRow } from "./chips.ts";
import { GemSide } from "./GemSide.ts";
import type { GemOnHero } from "./HeroDetailGemTips.ts";

type Wrapped = "cost1" | "cost2" | "present" | "result";
export interface HeroDetailGemUpgradeView extends Omit<Children<typeof layout>, Wrapped> {}

/** Raises the chip of a hero. Its attributes may change with the level, unless the player keeps them. */
export class HeroDetailGemUpgradeView extends GameWindow {
  override destoryType = 1;
  cost1 = onChild(MoneyCostLabel);
  cost2 = onChild(MoneyCostLabel);
  present = onChild(GemSide);
  result = onChild(GemSide);

  constructor() {
    super(WindowType.HeroDetailGemUpgradeView, "HeroCultivate", WindowOptionType.DIALOG);
  }

  private get card() {
    return (this.data as GemOnHero).card;
  }
  private get price() {
    const { levelGold, levelItemID, levelNum } = getGemRow(this.card.gemLevel)!;
    return [
      [0, MoneyType.GOLD, levelGold],
      [0, levelItemID, levelNum],
    ] as const;
  }

  override onLoad(): void {
    this.addClickListener(this.ckLock, () => this.invalidateProperties());
    this.addClickListener(this.btnUpgrade, this.onUpgrade);
    this.addClickListener(this.btnUpgrade2, this.onUpgrade);
    this.on(GameEvent.CARD_UPDATE, () => this.invalidateProperties());
  }

  protected override commitProperties(): void {
    const { card } = this;
    const gem = gemOf(card);
    if (!gem) return;
    const next = getGemData(card.gemLevel + 1, card.gemType);
    if (!next) {
      TipsViewSystem.show(lang(169));
      return this.close();
    }
    const isKept = this.ckLock.selected;
    this.ui!.getController("lock")!.page = isKept ? "yes" : "no";
    this.present.data = { gem };
    this.result.data = { gem: next, isUnknown: !isKept, isGain: true };
    this.btnUpgrade.title = getGemRow(card.gemLevel)!.zs;
    const [gold, item] = this.price;
    this.cost1.setItemData(gold);
    this.cost2.setItemData(item);
  }

  private onUpgrade(): void {
    if (RedData.checkCostEnough(this.price, true)) net.cardGemUp(this.card.id, this.ckLock.selected ? 1 : 0);
  }
}
register("HeroDetailGemUpgradeView", HeroDetailGemUpgradeView);
