/*
 * Fills one row of the statistics lists from a `TeamRow`, with the hero's card, its amount and a
 * bar measured against the row's `max`.
 */
import type { StatisticsItem as layout } from "#assets/ui/FightSettlement/statistics.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { Common } from "#shell/util/Common.ts";
import type { TeamRow } from "./teams.ts";

/** A hero and its share of the damage or healing. */
export class FightSettlementDetailItem extends cellOf<typeof layout, TeamRow | null, "card">() {
  card = onChild(CardItemRender2);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { value, max, mvp, card } = this.data;
    // Rows alternate between two backgrounds: index 0 uses page 0, index 1 page 1, index 2 page 0
    // again.
    this.ui.getController("double").selectedIndex = this.index % 2;
    this.ui.getController("mvp").selectedIndex = mvp ? 1 : 0;
    this.card.data = card;
    this.pgbValue.max = max;
    // Starting from 0 lets the bar grow from empty; a reused row would otherwise move on from its
    // former value.
    this.pgbValue.value = 0;
    this.pgbValue.moveTo(value, 350);
    this.labelValue.text = Common.overLength(value);
  }
}
