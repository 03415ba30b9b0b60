import type { DisplayObject } from "#engine/DisplayObject.ts";
import { type CardItem, CardItemRender } from "#home/cells/CardItemRender.ts";
import { type CardItem2, CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { EquipItemRender } from "#home/cells/EquipItemRender.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { ShownItem } from "#home/cells/showItems.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { CardService } from "#services/heroes/CardService.ts";
import { R } from "#shell/ui/R.ts";
import { framed, plainCell } from "./plainCell.ts";

/** Heroes and what they wear, with little around them. */

export const HeroMangementListRender = plainCell((hero: CardItem2) => framed(CardItemRender2, hero));
export const HeroLvUpItemRender = plainCell((hero: object) => framed(CardItemRender, hero));

/** A place that is empty until somebody stands there. */
export class CardEmptyItemRender extends GListItemRender<CardItem | null | undefined> {
  frame = onChild(CardItemRender);
  declare empty: DisplayObject;

  protected override dataChanged(): void {
    this.frame.data = this.data;
    this.empty.visible = !this.data;
  }
}

export const SpaceSelectItemRender = plainCell((hero: CardItem2 & { showAdd?: boolean }) => ({
  ...framed(CardItemRender2, hero),
  "@lock": 1,
  "@jiahao": hero.showAdd ? 1 : 0,
}));

const percent = (rate: number) => `${rate.toFixed(2)}%`;

export const DrawCardRateItemRender = plainCell(({ defId, rate }: { defId: number; rate: number }) => ({
  ...framed(CardItemRender2, { defId }),
  title: percent(100 * rate),
}));

export const TimeAndSpaceRiftPreItemRender = plainCell((item: ShownItem & { rate: number }) => ({
  ...framed(ShowItemRender, item),
  title: `${item.rate}%`,
}));

export const ProbabilityVListItemRender = plainCell((item: ShownItem & { rate: number }) => ({
  ":item": ShowItemRender,
  item,
  rate: item.rate,
}));

/** Whether the player has never had a hero. */
const isNew = (hero: number) => !CardService.instance.cardIsActiveByHeroID(hero);

export const HeroNewItemRender = plainCell((hero: CardItem2 & { heroID: number }) => ({
  ...framed(CardItemRender2, hero),
  "new.visible": isNew(hero.heroID),
}));

export const shipinUpgradItemRender = plainCell((item: { itemID: number; selected?: boolean }) => ({
  ...framed(EquipItemRender, item),
  "@selected": item.selected ? 1 : 0,
}));

/** One of the camps that a list can be narrowed to. */
export const CampListItemRender = plainCell(
  ({ selected, camp }: { selected?: boolean | number; camp: number }) => ({
    "@button": selected ? 1 : 0,
    "icon.url": R.getCardRaceBigIconURL(camp),
  }),
);

export const CampIconItem = plainCell((camp: number) => ({ "icon.url": R.getCardRaceBigIconURL(camp) }));
