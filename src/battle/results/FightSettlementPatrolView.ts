/*
 * Defines two results that consist of little more than a reward list, both built on the base
 * window from `settlementOf`. They only override `onData`, which the base calls when the window is
 * shown, after it has set up the title, the best hero and the buttons.
 */
import type {
  FightSettlementItemCopyView as itemLayout,
  FightSettlementPatrolView as layout,
} from "#assets/ui/FightSettlement/results.ts";
import { register } from "#declarations/classes.ts";
import { lang } from "#shell/start/lang.ts";
import { settlementOf } from "./FightSettlementView.ts";
import { itemsOf, showItems } from "./rewardItems.ts";
import { sumOf } from "./teams.ts";

/** The result of a fight with a patrol boss: the damage to the boss. */
export class FightSettlementPatrolView extends settlementOf<typeof layout>(
  "FightSettlement/FightSettlementPatrolView",
) {
  protected override onData(): void {
    const { report, dropMap } = this.params;
    // This replaces the title that the base wrote while loading, since `onData` runs later.
    this.frame.labelTitle.text = lang(20011);
    this.allDamage.text = lang(20010, sumOf(report.hurtMap1));
    // The panel grows with the rewards: 250 is the part without them, and `showItems` returns what
    // the list adds. A list of 100 gives a panel of 350.
    this.setPanelHeight(250 + showItems(this.listItem, itemsOf(dropMap)));
  }
}

/** A result with only the rewards. */
export class FightSettlementItemCopyView extends settlementOf<typeof itemLayout>(
  "FightSettlement/FightSettlementItemCopyView",
) {
  protected override onData(): void {
    // The panel keeps the height of its layout here, so the list gets a limit of 150 instead.
    showItems(this.listItem, itemsOf(this.params.dropMap), 150);
  }
}

register("FightSettlementPatrolView", FightSettlementPatrolView);
register("FightSettlementItemCopyView", FightSettlementItemCopyView);
