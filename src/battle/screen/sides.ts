/*
 * Fills the header of the fight window from the report at the start of a fight. Plain fields are
 * written straight to the labels and faces, while the lineups go through showRaces, which turns
 * hero ids into camp icons with numbers. Nothing is kept between calls, so another call overwrites
 * what was shown.
 */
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

/** Shows both sides: heads, names, powers, and the bonuses for the camps of their lineups. */
export function showSides(parts: Parts, { report, enemyPower }: FightStartInfo): void {
  const { team1, team2, roleArr1, roleArr2 } = report;
  // A side without a team gets an empty name, which also clears the one shown before.
  parts.name1.text = team1?.nickname ?? "";
  parts.name2.text = team2?.nickname ?? "";
  parts.labelFight1.text = Common.parseBattle(team1?.battlePower ?? 0);
  // With || a power of 0 also falls back to the report: enemyPower 0 and battlePower 5200 show
  // 5200.
  parts.labelFight2.text = Common.parseBattle(enemyPower || (team2?.battlePower ?? 0));
  parts.face1.setHead(team1?.head ?? 0);
  parts.face2.setHead(team2?.head ?? 0);
  showRaces(parts.listRace1, roleArr1);
  showRaces(parts.listRace2, roleArr2);
}

/** The bonuses of a side for its camps, each with the number of heroes that it needs. */
function showRaces(list: List, units: readonly ReportUnit[]): void {
  // Entries after the sixth don't count towards the camps; a shorter lineup is taken whole.
  const ids = units.slice(0, heroes).map(({ heroID }) => heroID);
  list.itemRenderer = GListLabelRender;
  list.data = FightUtils.getRaceGroupByHeroIds(ids).map(({ id, icon }) => ({
    icon,
    title: String(FightUtils.getNumberByCampID(id)),
  }));
}
