/*
 * Offers the heroes of the unlimited draw's pool and stores the tapped one in UnlimitDrawService.
 * An event then tells the start screen to read it from there.
 */
import type { TargetCardView as layout } from "#assets/ui/RecruitmentView/unlimited.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import type { ItemTap } from "#kit/List.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { heroesOf, UnlimitDrawService } from "./UnlimitDrawService.ts";

/** Lets the player choose the hero to hope for. */
export class TargetCardView extends windowOf<typeof layout>("RecruitmentView/TargetCardView", "DIALOG") {
  override onLoad(): void {
    const pool = UnlimitDrawService.instance.getDrawConfigs(DrawType.INFINITE_DRAW_CONFIRM);
    this.heroList.itemRenderer = CardItemRender2;
    // The pool holds rows of draws, so heroesOf first turns their ids into awards, whose item ids
    // serve as the heroes' ids.
    this.heroList.data = heroesOf(pool.map(({ id }) => id)).map(({ itemID }) => ({ defId: itemID }));
    this.onDisplayEvent(this.heroList, "itemTap", this.onHero);
  }

  private onHero({ data }: EngineEvent<ItemTap>): void {
    UnlimitDrawService.instance.targetHero = (data.data as { defId: number }).defId;
    // The event carries no hero; its listener reads the service, so the choice has to be stored
    // before this line.
    EventMgr.dispatch(GameEvent.SelectedTargetHero);
    this.close();
  }
}
register("TargetCardView", TargetCardView);
