import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig, isUsable } from "#services/items/itemTables.ts";
import type { BagEntry } from "./bagEntries.ts";

/** An item in the bag, with a red dot when it can be opened now. */
export class List2ItemRender extends ShowItemBaseRender<BagEntry> {
  declare imgRed: DisplayObject;

  protected override dataChanged(): void {
    super.dataChanged();
    const { data } = this;
    this.imgRed.visible = data?.uuid
      ? BagService.instance.checekSpecialItemState(data.uuid)
      : isUsable(data ? getItemConfig(data.itemID) : undefined);
  }

  override dispose(): void {
    this.data = null;
    super.dispose();
  }
}
