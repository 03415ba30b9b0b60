import type { FightReadyCard as layout } from "#assets/ui/FightReady/choice.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import type { View } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { type CardItem2, CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { FightService } from "../fights/FightService.ts";
import type { FightReadyParams, LineupCard } from "./records.ts";

/** A hero that can be chosen for a lineup. */
export interface ChoiceItem {
  card: LineupCard;
  /** Given where heroes keep their wounds. */
  onCardHp?: FightReadyParams["onCardHp"];
  /** Not 0 while the hero cannot be chosen. */
  onIsLock?(card: LineupCard): number;
  /** The kind of fight, or `previewed`. */
  onFightType?: number;
}

/** In place of a kind of fight: that whose lineup is being arranged outside of a fight. */
export const previewed = 99_999;

/** A hero in the list of a lineup's screen, with a bar where heroes keep their wounds. */
export class FightReadyCardRender extends GListItemRender<ChoiceItem | null | undefined> {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { card, onIsLock, onFightType } = this.data;
    card.constractType = isAmongPlayers(onFightType) ? 1 : 2;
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

/** Against other players, heroes under contract fight as themselves. */
function isAmongPlayers(fightType = 0): boolean {
  const kinds: readonly number[] = CommonConfig.getData(Enumcommon.ID_22102) ?? [];
  const { fightPreviewType } = FightService.instance;
  const arranged = fightPreviewType > 0 ? fightPreviewType : FightTypeEnum.HOOK_BATTLE;
  return kinds.includes(fightType === previewed ? arranged : fightType);
}
