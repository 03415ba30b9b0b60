import type { LineupPage as layout } from "#assets/ui/FightReady/FightReadyView.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";

/** One of several lineups; its item says whether anybody stands there. */
export class LineupPage extends cellOf<typeof layout, boolean>() {
  protected override dataChanged(): void {
    const view = this.ui;
    view.title = String(this.index + 1);
    view.imgRed!.visible = !this.data;
  }
}
