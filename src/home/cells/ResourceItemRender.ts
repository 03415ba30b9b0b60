import { ConfigType } from "#declarations/ConfigType.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { amountText } from "./EquipItemRender.ts";
import { FrameItemRender } from "./FrameItemRender.ts";

/** An amount of a currency. */
export class ResourceItemRender extends GListItemRender<
  { itemID: number; count?: number } | null | undefined
> {
  frame = onChild(FrameItemRender);

  protected override dataChanged(): void {
    const { data } = this;
    const row = getItemConfig(data?.itemID ?? 0);
    this.frame.data = data && {
      icon: `${JsonTableMgr.getByKey(ConfigType.Resource, data.itemID)?.icon ?? ""}_png`,
      bottom: amountText(data.count),
      // As in the bag, so that a currency has the same colour everywhere.
      color: row && row.color - 1,
    };
  }
}
