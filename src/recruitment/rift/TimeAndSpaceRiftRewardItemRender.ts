/*
 * Draws one cell of the row of boxes and handles its tap. The state is worked out anew at each
 * read from the cell's row and the draw info in MyData. It decides the look, whether the cell
 * reacts to touch, and whether a tap claims the award or just lists its contents.
 */
import type { ActiveItem as layout } from "#assets/ui/RecruitmentView/rift.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";

/**
 * The values serve as page indices of the controller `c1`, so their order has to match the layout.
 */
enum Box {
  short,
  ready,
  claimed,
  none,
}

/** A box of the rift. The first cell has no box and shows the player's points. */
export class TimeAndSpaceRiftRewardItemRender extends cellOf<typeof layout, TableRow<"awardBase"> | null>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  private get state(): Box {
    const { id, params } = this.data ?? {};
    const { drawIntegral = 0, getAwardIds = [] } = MyData.DrawInfo?.specialDrawInfo ?? {};
    if (!id) return Box.none;
    // Comes before the comparison of points, because a claimed box would otherwise count as ready
    // while the points still reach its threshold.
    if (getAwardIds.includes(id)) return Box.claimed;
    return drawIntegral >= Number(params) ? Box.ready : Box.short;
  }

  protected override dataChanged(): void {
    this.num.text = this.data?.params ?? String(MyData.DrawInfo?.specialDrawInfo?.drawIntegral ?? 0);
    this.ui.getController("c1").selectedIndex = this.state;
    // The first cell holds an empty object, which would pass the check in onTap, so its touch is
    // switched off here.
    this.ui.touchable = this.state !== Box.none;
  }

  private onTap(): void {
    const { data } = this;
    if (!data) return;
    if (this.state === Box.ready)
      net.GetTimeAndSpaceRiftgitf(data.id, () => EventMgr.dispatch("REFRESH_DRAWINFO"), this);
    else openScreen(WindowType.BoxTipView, readDropText(data.awards));
  }
}
