/*
 * Lists the equipment or cores it is given and reports the tapped one through an event. A tap just
 * records the item and closes the window; the event is sent from onClose. Closing without a choice
 * therefore sends the event too, with an empty list.
 */
import type { HeroEquipSelectView as layout } from "#assets/ui/HeroCultivate/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { EquipItemRender } from "#home/cells/EquipItemRender.ts";
import { goExploring } from "#home/navigation/ways.ts";
import type { ItemTap } from "#kit/List.ts";
import { BagService } from "#services/items/BagService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

interface Offer {
  itemIdList: readonly number[];
  /** 1 for equipment, 2 for cores. */
  type: number;
}

/** Lets the player choose a piece of equipment or a core for a hero. The choice is reported when the dialog closes. */
export class HeroEquipSelectView extends windowOf<typeof layout>(
  "HeroCultivate/HeroEquipSelectView",
  "DIALOG",
) {
  /**
   * Holds one item id at most; an empty list stands for no choice.
   */
  private chosen: number[] = [];

  override onLoad(): void {
    const { itemIdList, type } = this.data as Offer;
    // Cleared at each load, so that a choice from an earlier opening can't be reported again.
    this.chosen = [];
    this.onDisplayEvent(this.list, "itemTap", this.onListItem_click);
    this.list.itemRenderer = EquipItemRender;
    // Ids without an item in the bag are dropped: of 5, 6 and 7 with 6 missing, two cells remain.
    this.list.data = itemIdList.flatMap((id) => BagService.instance.getItem(id) ?? []);
    this.empty.visible = !itemIdList.length;
    this.empty.title = type === 1 ? "装备架空空的，出门探索搬几件回来吧" : "一枚核芯也没有，出门探索找找看";
    this.addClickListener(this.empty.btnGoto, goExploring);
    this.frame.title.text = lang(type === 1 ? 10325 : 10326);
  }

  private onListItem_click({ data }: EngineEvent<ItemTap>): void {
    // Has to be set before closing, because onClose sends it.
    this.chosen = [data.data.itemID];
    this.close();
  }

  override onClose(): void {
    super.onClose();
    // Listeners find the list of ids under `data`, and have to expect an empty one.
    EventMgr.dispatch(GameEvent.HERO_EQUIP_SELECT, { data: this.chosen });
  }
}
register("HeroEquipSelectView", HeroEquipSelectView);
