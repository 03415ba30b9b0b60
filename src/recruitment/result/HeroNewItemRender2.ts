import type { ResultCell } from "#assets/ui/SummonIngView/cards.ts";
import { framed, plainCell } from "#home/cells/plainCell.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import type { DrawnCard } from "./drawnCards.ts";

/** Who has just been drawn is among the player's heroes already. */
export const isFirst = (hero: number): boolean =>
  NewCardService.instance.getCards().filter(({ defId }) => defId === hero).length <= 1;

/** A result in a list, with a mark on heroes whom the player did not have before. */
export const HeroNewItemRender2 = plainCell<typeof ResultCell>()((card: DrawnCard) => ({
  ...framed(ShowItemRender, card),
  "new.visible": !!card.heroID && isFirst(card.heroID),
}));
