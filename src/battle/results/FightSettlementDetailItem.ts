import type { StatisticsItem as layout } from "#assets/ui/FightSettlement/statistics.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import type { Children } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { Common } from "#shell/util/Common.ts";
import type { TeamRow } from "./teams.ts";

export interface FightSettlementDetailItem extends Omit<Children<typeof layout>, "card"> {}

/** A hero with its part in what the side did. */
export class FightSettlementDetailItem extends GListItemRender<TeamRow | null> {
  card = onChild(CardItemRender2);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { value, max, mvp, card } = this.data;
    this.ui.getController("double")!.selectedIndex = this.index % 2;
    this.ui.getController("mvp")!.selectedIndex = mvp ? 1 : 0;
    this.card.data = card;
    this.pgbValue.max = max;
    this.pgbValue.value = 0;
    this.pgbValue.moveTo(value, 350);
    this.labelValue.text = Common.overLength(value);
  }
}
