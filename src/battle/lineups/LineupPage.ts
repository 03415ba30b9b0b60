import type { LineupPage as layout } from "#assets/ui/FightReady/FightReadyView.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";

/** A tab for one of several lineups. Its data say whether the lineup contains any hero. */
export class LineupPage extends cellOf<typeof layout, boolean>() {
  protected override dataChanged(): void {
    const view = this.ui;
    view.title = String(this.index + 1);
    view.imgRed!.visible = !this.data;
  }
}
