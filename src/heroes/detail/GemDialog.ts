import { GameEvent } from "#declarations/GameEvent.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { Equip } from "#services/heroes/EquipService.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { GemSide } from "./GemSide.ts";

/** The data of the dialogs about a chip: the chip and its hero. */
export interface GemOnHero {
  equip: Equip;
  card: NewCardData;
}

/** Kind, id and count. */
export type GemPrice = readonly [kind: number, id: number, count: number];

/**
 * The base class of the dialogs that change the chip of a hero. They show the chip before and after the change, and
 * the price.
 */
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
    // This event also arrives when the answer to a request was lost.
    this.on(GameEvent.CARD_UPDATE, () => this.invalidateProperties());
  }

  protected showPrice(): void {
    const [gold, item] = this.price;
    this.cost1.setItemData(gold);
    this.cost2.setItemData(item);
  }
}
