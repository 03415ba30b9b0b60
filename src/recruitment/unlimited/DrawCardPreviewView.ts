/*
 * Lists heroes with their odds for the pool that the opener passes as the window's data, and opens
 * the details of a tapped hero. The odds are worked out once, on load.
 */
import type { DrawCardPreviewView as layout } from "#assets/ui/RecruitmentView/unlimited.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { ItemTap } from "#kit/List.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { DrawCardRateItemRender } from "../oddsCells.ts";
import { type Odds, oddsOf, type Pool } from "./odds.ts";

/** Lists the chances of the heroes in a draw or a box. */
export class DrawCardPreviewView extends windowOf<typeof layout>(
  "RecruitmentView/DrawCardPreviewView",
  "DIALOG",
) {
  override onLoad(): void {
    this.heroList.itemRenderer = DrawCardRateItemRender;
    // The cast is not checked at run time, so each opener has to pass a Pool, as the start screen
    // of the unlimited draw does with just a `type`.
    this.heroList.data = oddsOf(this.data as Pool);
    this.onDisplayEvent(this.heroList, "itemTap", this.onHero);
  }

  private onHero({ data }: EngineEvent<ItemTap>): void {
    const { defId } = data.data as Odds;
    openScreen(WindowType.NewHeroDetailView, { id: null, defId, isBag: false });
  }
}
register("DrawCardPreviewView", DrawCardPreviewView);
