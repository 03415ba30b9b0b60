import type { OwnMatchBar as layout } from "#assets/ui/ArenaView/championMatch.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import type { AFJCUnit } from "#schema/Champion_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ArenaService } from "../ArenaService.ts";
import { championship } from "./sides.ts";

/**
 * The bar about the player's own match. Before it, the player can change the lineup; afterwards, the player can watch
 * it.
 */
export class OwnMatchBar extends renderOf<typeof layout>() {
  private report = "";

  protected override createChildren(): void {
    this.btnRecord.on("touchTap", this.onTap, this);
  }

  private onTap(): void {
    if (this.report) ArenaService.ins.sendChampionFightReport(this.report);
    else ArenaService.ins.saveChampionPos();
  }

  /** Returns the match if the player has one. */
  show(): AFJCUnit | undefined {
    const { isFight, myFightUnit } = championship()!;
    const match = isFight && myFightUnit?.LeftId ? myFightUnit : undefined;
    const { WinId = 0, reportID = "" } = match ?? {};
    this.report = reportID;
    this.btnRecord.title = reportID ? "回放录像" : "我的布阵";
    this.pages.result = !WinId ? "none" : WinId === MyData.user.id ? "won" : "lost";
    return match;
  }
}
