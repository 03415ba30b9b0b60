import { fromLayout } from "#kit/renders/fromLayout.ts";
import type {
  FightSettlementRecommendCopyView as layout,
  FightSettlementRecommendSealKingView as throneLayout,
} from "#assets/ui/FightSettlement/results.ts";
import { register } from "#declarations/classes.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { ItemTap } from "#kit/List.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { Commander } from "#shell/start/Commander.ts";
import { FightSettlementView } from "./FightSettlementView.ts";
import { itemsOf, showItems } from "./rewardItems.ts";

/** Links to places where the player can raise heroes, improve equipment and get new heroes. */
const ways = ["home:1", "view:SmithyListView", "view:RecruitmentMainView"];

/** The result of a defeat. Shows how to get stronger. */
abstract class RecommendSettlement extends fromLayout<typeof layout, FightSettlementView>(
  FightSettlementView,
) {
  protected override onData(): void {
    const { listItem } = this;
    listItem.itemRenderer = GListLabelRender;
    listItem.itemProvider = (index) => `FightSettlement/Way${index}`;
    listItem.data = ways.map((command) => ({ command }));
    this.onDisplayEvent(listItem, "itemTap", ({ data: { data } }: EngineEvent<ItemTap>) => {
      this.close();
      Commander.execute(data.command);
    });
  }
}

export class FightSettlementRecommendCopyView extends RecommendSettlement {
  constructor() {
    super("FightSettlementRecommendCopyView");
  }
}

/** The result of a lost fight for the throne, which has a reward as well. */
export class FightSettlementRecommendSealKingView extends fromLayout<
  typeof throneLayout,
  RecommendSettlement
>(RecommendSettlement) {
  constructor() {
    super("FightSettlementRecommendSealKingView");
  }

  protected override onData(): void {
    super.onData();
    showItems(this.listaward, itemsOf(this.params.dropMap), 150);
  }
}

register("FightSettlementRecommendCopyView", FightSettlementRecommendCopyView);
register("FightSettlementRecommendSealKingView", FightSettlementRecommendSealKingView);
