import type { ManagedHero as layout } from "#assets/ui/HeroManagement/HeroManagementView.ts";
import { register } from "#declarations/classes.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import type { Children } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { HeroManagementService } from "./HeroManagementService.ts";

export interface HeroManagementFiredListRender extends Omit<Children<typeof layout>, "frame"> {}

/** A hero that can be dismissed or begin anew. */
export class HeroManagementFiredListRender extends GListItemRender<NewCardData | null | undefined> {
  frame = onChild(CardItemRender2);

  protected override dataChanged(): void {
    const { data, ui, frame } = this;
    if (!data) return void (frame.data = null);
    const { isFire } = HeroManagementService.instance;
    data.constractType = 1;
    frame.data = { ...data, isGray: isFire && !!data.targetHeroID };
    // The cell may have shown a hero that can be composed.
    frame.ui.child("imgRed")!.visible = false;
    ui.getController("ctype")!.page = "own";
    ui.getController("lock")!.page = isFire && data.lock > 0 ? "locked" : "free";
    const fights = HeroManagementService.instance.getHeroBattleCampInfo(data.id).length > 0;
    ui.getController("isFight")!.page = fights ? "yes" : "no";
  }
}
register("HeroManagementFiredListRender", HeroManagementFiredListRender);
