import type { FightReadyCard as layout } from "#assets/ui/FightReady/choice.ts";
import type { View } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { type CardItem2, CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import type { FightReadyParams, LineupCard } from "./records.ts";

/** A hero that can be chosen for a lineup. */
export interface ChoiceItem {
  card: LineupCard;
  /** Given where heroes keep their wounds. */
  onCardHp?: FightReadyParams["onCardHp"];
  /** Not 0 while the hero cannot be chosen. */
  onIsLock?(card: LineupCard): number;
}

/** A hero in the list of a lineup's screen, with a bar where heroes keep their wounds. */
export class FightReadyCardRender extends GListItemRender<ChoiceItem | null | undefined> {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { card, onIsLock } = this.data;
    this.frame.data = card as CardItem2;
    const view = this.ui as View<typeof layout>;
    const isLocked = onIsLock ? onIsLock(card) !== 0 : (card.lock ?? 0) > 0;
    view.getController("lock").page = isLocked ? "yes" : "no";
    this.showLife(view, this.data);
  }

  private showLife(view: View<typeof layout>, { card, onCardHp }: ChoiceItem): void {
    const life = onCardHp ? lifeOf(card, onCardHp) : Infinity;
    view.getController("ctype").page = onCardHp ? "wounds" : "plain";
    view.getController("isDead").page = life > 0 ? "no" : "yes";
    if (!onCardHp) return;
    view.barHP.max = card.attr202 ?? 0;
    view.barHP.value = life;
  }
}

/** A hero of whom nothing is known is unhurt. */
export function lifeOf(card: LineupCard, onCardHp: NonNullable<ChoiceItem["onCardHp"]>): number {
  const life = onCardHp(card.id);
  return life === -1 ? (card.attr202 ?? 1) : life;
}
