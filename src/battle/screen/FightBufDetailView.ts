import type { BuffDetailRow, FightBufDetailView as layout } from "#assets/ui/FightView/details.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Children, View } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { lang } from "#shell/start/lang.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { fitAround } from "./fitAround.ts";
import type { BuffEntry } from "./unitRows.ts";

export interface FightBufDetailView extends Children<typeof layout> {}

/** Explains what lies on one fighter, as it was when the window opened. */
export class FightBufDetailView extends GameWindow {
  constructor() {
    super(WindowType.FightBufDetailView, "FightView", WindowOptionType.TIPS);
  }

  override onLoad(): void {
    this.list_bufDetail.itemRenderer = FightBufDetailListRender;
    this.list_bufDetail.data = [...this.data.buffer];
    fitAround(this, this.list_bufDetail);
  }
}

class FightBufDetailListRender extends GListItemRender<BuffEntry | null> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { icon, lblName, lblCount, lblDesc } = this.ui as View<typeof BuffDetailRow>;
    icon.url = this.data.icon;
    lblName.text = this.data.skillName;
    lblCount.text = lang(20234, this.data.leftturn);
    lblDesc.text = this.data.desc;
  }
}

register("FightBufDetailView", FightBufDetailView);
