import type { LineupPage as layout } from "#assets/ui/FightReady/FightReadyView.ts";
import type { View } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";

/** One of several lineups; its item says whether anybody stands there. */
export class LineupPage extends GListItemRender<boolean> {
  protected override dataChanged(): void {
    const view = this.ui as View<typeof layout>;
    view.title = String(this.index + 1);
    view.imgRed!.visible = !this.data;
  }
}
