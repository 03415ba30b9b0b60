import { GameEvent } from "#declarations/GameEvent.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { Equip } from "#services/heroes/EquipService.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { GemSide } from "./GemSide.ts";

/** What the dialogs of a chip are about. */
export interface GemOnHero {
  equip: Equip;
  card: NewCardData;
}

/** Kind, id and count. */
export type GemPrice = readonly [kind: number, id: number, count: number];

/** The base of the dialogs that change the chip of a hero: what it is, what it becomes, and the price. */
export abstract class GemDialog extends GameWindow {
  cost1 = onChild(MoneyCostLabel);
  cost2 = onChild(MoneyCostLabel);
  present = onChild(GemSide);
  result = onChild(GemSide);

  constructor(name: string) {
    super(name, "HeroCultivate", WindowOptionType.DIALOG);
  }

  protected get card(): NewCardData {
    return (this.data as GemOnHero).card;
  }

  protected abstract get price(): readonly [gold: GemPrice, item: GemPrice];

  override onLoad(): void {
    // It tells what a request has changed, also when the answer was lost.
    this.on(GameEvent.CARD_UPDATE, () => this.invalidateProperties());
  }

  protected showPrice(): void {
    const [gold, item] = this.price;
    this.cost1.setItemData(gold);
    this.cost2.setItemData(item);
  }
}
