/*
 * Requests the records for one type and stage when the window loads, and draws them in the order
 * received. A row takes its place from its index in that list, as the record itself holds none.
 * Its button hands the id of the record back to VacantService, which fetches the report and starts
 * the replay.
 */
import { rankPages } from "#assets/ui/common/ranks.ts";
import type { VacantRecordItem, VacantRecordView as layout } from "#assets/ui/Vacant/ranking.ts";
import { register } from "#declarations/classes.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { type TowerRecord, VacantService } from "./VacantService.ts";

class VacantRecordListRender extends cellOf<typeof VacantRecordItem, TowerRecord, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    // The record is read at the tap, so the button follows the data that the row holds by then.
    this.btnRecord.on("touchTap", () => this.data && VacantService.ins.showRecord(this.data.id), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { nickname, header, level, picframeID } = this.data;
    // Places beyond the last page share that page.
    this.pages.cRank = rankPages[Math.min(this.index, rankPages.length - 1)]!;
    this.rankText.text = String(this.index + 1);
    this.lblName.text = nickname;
    this.face.setData({ head: header, level, picframeID });
  }
}

/** Lists the first players who have passed a floor, with their fights. Opened with `{ type: 1, stage: 20 }`. */
export class VacantRecordView extends windowOf<typeof layout>("Vacant/VacantRecordView", "DIALOG") {
  override onLoad(): void {
    this.list.itemRenderer = VacantRecordListRender;
    const { type, stage } = this.data;
    VacantService.ins.reqeustRecordList(type, stage, this.showRecords, this);
  }

  private showRecords(records: TowerRecord[]): void {
    // By the time the reply arrives, the window may have been closed.
    if (!this.stage) return;
    this.list.data = records;
    this.nullImg.visible = !records.length;
  }
}
register("VacantRecordView", VacantRecordView);
