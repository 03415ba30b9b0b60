/*
 * Compares both sides of a battle report that the opener passes as the window's data. Loading
 * fills the two player headers once, while the lists depend on the `cType` page and are rebuilt
 * from the same report whenever it changes. `rowsOf` turns a side's heroes and its map of amounts
 * into the rows that `FightSettlementDetailItem` draws.
 */
import type { FightSettlementDetailView as layout } from "#assets/ui/FightSettlement/statistics.ts";
import type { BattleReport, ReportTeam } from "#declarations/BattleReport.ts";
import { register } from "#declarations/classes.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import type { Children } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { FightSettlementDetailItem } from "./FightSettlementDetailItem.ts";
import { rowsOf } from "./teams.ts";

/** Shows how much damage or healing each hero of both sides has done. */
export class FightSettlementDetailView extends windowOf<typeof layout, "item1" | "item2">(
  "FightSettlement/FightSettlementDetailView",
  "TIPS",
) {
  item1 = onChild(FacePanel);
  item2 = onChild(FacePanel);

  override onLoad(): void {
    const { team1, team2, winTeamID } = this.data as BattleReport;
    showPlayer(this.item1, this.labelName1, this.labelLevel1, team1);
    showPlayer(this.item2, this.labelName2, this.labelLevel2, team2);
    this.ui.getController("winTeam").selectedIndex = winTeamID;
    this.listTeam1.itemRenderer = this.listTeam2.itemRenderer = FightSettlementDetailItem;
    this.ui.getController("cType").on("changed", this.on_cType, this);
    // The listener only reports later changes, so the first page is filled by hand. The item
    // renderers are set before this, as the call hands the lists their data.
    this.on_cType();
  }

  private on_cType(): void {
    const report = this.data as BattleReport;
    // Page 0 shows damage, any other page healing. The flag also goes to `rowsOf`, so it must
    // agree with the maps chosen below.
    const isHurt = this.ui.getController("cType").selectedIndex === 0;
    const [first, second] = isHurt
      ? [report.hurtMap1, report.hurtMap2]
      : [report.addHpMap1, report.addHpMap2];
    this.listTeam1.data = rowsOf(report.roleArr1, first, isHurt);
    this.listTeam2.data = rowsOf(report.roleArr2, second, isHurt);
  }
}

type Parts = Children<typeof layout>;

function showPlayer(
  face: FacePanel,
  name: Parts["labelName1"],
  level: Parts["labelLevel1"],
  team: ReportTeam | undefined,
): void {
  // A report can lack a team. The header then shows an empty name, level 0 and the head and frame
  // with id 0.
  name.text = team?.nickname ?? "";
  level.setVar("level", team?.level ?? 0);
  face.setHead(team?.head ?? 0);
  face.setFaceKuang(team?.picframeID ?? 0);
}

register("FightSettlementDetailView", FightSettlementDetailView);
