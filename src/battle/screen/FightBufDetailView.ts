/*
 * Lists the effects on one fighter. The window's data is a fighter's row, whose `buffer` entries
 * already hold finished texts, so the cells only copy them.
 */
import type { BuffDetailRow, FightBufDetailView as layout } from "#assets/ui/FightView/details.ts";
import { register } from "#declarations/classes.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { BuffEntry } from "./unitRows.ts";

/** Explains the effects on a fighter, as they were when the window was opened. */
export class FightBufDetailView extends windowOf<typeof layout>("FightView/FightBufDetailView", "TIPS") {
  override onLoad(): void {
    this.list_bufDetail.itemRenderer = FightBufDetailListRender;
    // The copy keeps the list apart from later changes to the array; the entries themselves are
    // shared.
    this.list_bufDetail.data = [...this.data.buffer];
  }
}

class FightBufDetailListRender extends cellOf<typeof BuffDetailRow, BuffEntry | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { icon, lblName, lblCount, lblDesc } = this.ui;
    icon.url = this.data.icon;
    lblName.text = this.data.skillName;
    // The rounds left are put into a language text.
    lblCount.text = lang(20234, this.data.leftturn);
    lblDesc.text = this.data.desc;
  }
}

register("FightBufDetailView", FightBufDetailView);
