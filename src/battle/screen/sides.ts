import type { FightView as layout } from "#assets/ui/FightView/FightView.ts";
import type { ReportUnit } from "#declarations/BattleReport.ts";
import type { FacePanel } from "#home/widgets/FacePanel.ts";
import type { Children } from "#kit/layout/layout.ts";
import type { List } from "#kit/List.ts";
import { GListLabelRender } from "#kit/renders/plainRenders.ts";
import { Common } from "#shell/util/Common.ts";
import { FightUtils } from "../fights/FightUtils.ts";
import type { FightStartInfo } from "../fights/records.ts";

const heroes = 6;

type Parts = Pick<
  Children<typeof layout>,
  "name1" | "name2" | "labelFight1" | "labelFight2" | "listRace1" | "listRace2"
> & { face1: FacePanel; face2: FacePanel };

/** Who fights whom: heads, names, powers, and what the camps of both lineups earn. */
export function showSides(parts: Parts, { report, enemyPower }: FightStartInfo): void {
  const { team1, team2, roleArr1, roleArr2 } = report;
  parts.name1.text = team1?.nickname ?? "";
  parts.name2.text = team2?.nickname ?? "";
  parts.labelFight1.text = Common.parseBattle(team1?.battlePower ?? 0);
  parts.labelFight2.text = Common.parseBattle(enemyPower || (team2?.battlePower ?? 0));
  parts.face1.setHead(team1?.head ?? 0);
  parts.face2.setHead(team2?.head ?? 0);
  showRaces(parts.listRace1, roleArr1);
  showRaces(parts.listRace2, roleArr2);
}

/** The bonuses that a side has earned by its camps, each with the number of heroes it took. */
function showRaces(list: List, units: readonly ReportUnit[]): void {
  const ids = units.slice(0, heroes).map(({ heroID }) => heroID);
  list.itemRenderer = GListLabelRender;
  list.data = FightUtils.getRaceGroupByHeroIds(ids).map(({ id, icon }) => ({
    icon,
    title: String(FightUtils.getNumberByCampID(id)),
  }));
}
