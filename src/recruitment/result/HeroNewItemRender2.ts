import type { ResultCell } from "#assets/ui/SummonIngView/cards.ts";
import { framed, plainCell } from "#home/cells/plainCell.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import type { DrawnCard } from "./drawnCards.ts";

/** Whether the player owns this hero for the first time. The drawn hero is already in the player's list. */
export const isFirst = (hero: number): boolean =>
  NewCardService.instance.getCards().filter(({ defId }) => defId === hero).length <= 1;

/** A result in a list. New heroes have a mark. */
export const HeroNewItemRender2 = plainCell<typeof ResultCell>()((card: DrawnCard) => ({
  ...framed(ShowItemRender, card),
  "new.visible": !!card.heroID && isFirst(card.heroID),
}));
