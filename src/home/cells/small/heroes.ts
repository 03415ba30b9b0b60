/*
 * Cells that hand a hero or item to a nested render in the child "frame" and add what that render
 * is not given, such as a chance in percent or a mark for a new hero.
 */
import type { HeroOdds } from "#assets/ui/RecruitmentView/unlimited.ts";
import { type CardItem2, CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { ShownItem } from "#home/cells/showItems.ts";
import { CardService } from "#services/heroes/CardService.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { framed, plainCell } from "./plainCell.ts";

/** Heroes and what they wear, with little around them. */

const percent = (rate: number) => `${rate.toFixed(2)}%`;

/**
 * The rate is a share of one here, so 0.025 becomes "2.50%". An unknown defId leaves the name
 * empty.
 */
export const DrawCardRateItemRender = plainCell<typeof HeroOdds>()(
  ({ defId, rate }: { defId: number; rate: number }) => ({
    ...framed(CardItemRender2, { defId }),
    nameTxt: getConfigByDefId(defId)?.name ?? "",
    title: percent(100 * rate),
  }),
);

/**
 * This rate is already in percent and is not rounded: 2.5 becomes "2.5%".
 */
export const TimeAndSpaceRiftPreItemRender = plainCell()((item: ShownItem & { rate: number }) => ({
  ...framed(ShowItemRender, item),
  title: `${item.rate}%`,
}));

/** Whether the player has never had a hero. */
const isNew = (hero: number) => !CardService.instance.cardIsActiveByHeroID(hero);

export const HeroNewItemRender = plainCell()((hero: CardItem2 & { heroID: number }) => ({
  ...framed(CardItemRender2, hero),
  "new.visible": isNew(hero.heroID),
}));
