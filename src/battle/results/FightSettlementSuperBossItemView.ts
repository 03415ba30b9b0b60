import type {
  ConditionItem as conditionLayout,
  FightSettlementSuperBossItemView as layout,
} from "#assets/ui/FightSettlement/results.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { settlementOf } from "./FightSettlementView.ts";
import type { FightSettlementParams } from "./records.ts";
import { itemsOf, showItems } from "./rewardItems.ts";

export interface Condition {
  /** A row of `bloodContidtion`. */
  id: number;
  isActive: boolean;
  count: number;
}

/** The three conditions of a node. Each gives the star with its number. */
export function conditionsOf(params: FightSettlementParams["params"]): Condition[] {
  if (!params) return [];
  const conditions = String(JsonTableMgr.getByKey(ConfigType.bloodDungeon, params.dupCid)?.condition ?? "");
  return conditions
    .split(",")
    .filter(Boolean)
    .map((entry, index) => ({
      id: Number(entry.split("_")[1]),
      isActive: params.stars.includes(index + 1),
      count: 1,
    }));
}

class ConditionItem extends cellOf<typeof conditionLayout, Condition | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, isActive } = this.data;
    const { ui } = this;
    ui.title = String(JsonTableMgr.getByKey(ConfigType.bloodContidtion, id)?.desc ?? "");
    this.pages.isActive = isActive ? "yes" : "no";
  }
}

/** The height for the conditions, which are not shown for the super boss. */
const conditionsHeight = 150;

/** The result of a node in the blood dungeon, with the stars that were won. The super boss uses the same window. */
export class FightSettlementSuperBossItemView extends settlementOf<typeof layout>(
  "FightSettlement/FightSettlementSuperBossItemView",
) {
  protected override onData(): void {
    const { params, dropMap } = this.params;
    this.frame.labelTitle.text = lang(26114);
    this.listCondition.itemRenderer = ConditionItem;
    const conditions = conditionsOf(params);
    const above = conditions.length ? conditionsHeight : 0;
    this.listCondition.data = conditions;
    this.listItem.y = this.listCondition.y + above;
    this.setPanelHeight(346 - conditionsHeight + above + showItems(this.listItem, itemsOf(dropMap)));
  }
}

register("FightSettlementSuperBossItemView", FightSettlementSuperBossItemView);
