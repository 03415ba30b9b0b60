import type { FightReadyCard as layout } from "#assets/ui/FightReady/choice.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { type CardItem2, CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import type { FightReadyParams, LineupCard } from "./records.ts";

/** A hero that can be chosen for a lineup. */
export interface ChoiceItem {
  card: LineupCard;
  /** Returns the health of a hero, in modes in which heroes keep their wounds. */
  onCardHp?: FightReadyParams["onCardHp"];
  /** Returns a number other than 0 if the hero cannot be chosen. */
  onIsLock?(card: LineupCard): number;
}

/** A hero in the list of a lineup screen. In modes with lasting wounds it has a health bar. */
export class FightReadyCardRender extends cellOf<typeof layout, ChoiceItem | null | undefined, "frame">() {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { card, onIsLock } = this.data;
    this.frame.data = card as CardItem2;
    const isLocked = onIsLock ? onIsLock(card) !== 0 : (card.lock ?? 0) > 0;
    this.pages.lock = isLocked ? "yes" : "no";
    this.showLife(this.data);
  }

  private showLife({ card, onCardHp }: ChoiceItem): void {
    const life = onCardHp ? lifeOf(card, onCardHp) : Infinity;
    this.pages.ctype = onCardHp ? "wounds" : "plain";
    this.pages.isDead = life > 0 ? "no" : "yes";
    if (!onCardHp) return;
    this.barHP.max = card.attr202 ?? 0;
    this.barHP.value = life;
  }
}

/** If nothing is known about a hero, it is unhurt. */
export function lifeOf(card: LineupCard, onCardHp: NonNullable<ChoiceItem["onCardHp"]>): number {
  const life = onCardHp(card.id);
  return life === -1 ? (card.attr202 ?? 1) : life;
}
