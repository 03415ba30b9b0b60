import type { ReportUnit } from "#declarations/BattleReport.ts";
import type { List } from "#kit/List.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { FightUtils } from "../fights/FightUtils.ts";

const heroes = 6;

/** The bonuses that a side has earned by its camps, each with the number of heroes it took. */
export function showRaces(list: List, units: readonly ReportUnit[]): void {
  const ids = units.slice(0, heroes).map(({ heroID }) => heroID);
  list.itemRenderer = GListLabelRender;
  list.data = FightUtils.getRaceGroupByHeroIds(ids).map(({ id, icon }) => ({
    icon,
    title: String(FightUtils.getNumberByCampID(id)),
  }));
}
