import type { BloodBaseEquipRow } from "#assets/tables/bloodBaseEquip.ts";
import type { SuitItem as layout } from "#assets/ui/HeavenZone/cells.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemType } from "#declarations/items.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { titleCell } from "#home/cells/small/plainCell.ts";
import type { Children } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";

export const HeavenSuitNameItemRender = titleCell(({ name }: { name: string }) => name);

type Equips = "equip1" | "equip2" | "equip3" | "equip4";
export interface HeavenSuitItemRender extends Omit<Children<typeof layout>, Equips> {}

/** The weapons of a suit at one star, by part. */
export class HeavenSuitItemRender extends GListItemRender<Record<number, BloodBaseEquipRow> | null> {
  equip1 = onChild(ShowItemRender);
  equip2 = onChild(ShowItemRender);
  equip3 = onChild(ShowItemRender);
  equip4 = onChild(ShowItemRender);

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    this.labSuitName.text = String(JsonTableMgr.getByKey(ConfigType.bloodSuit, data[1]?.suitId)?.name ?? "");
    const cells = [this.equip1, this.equip2, this.equip3, this.equip4];
    for (const [index, cell] of cells.entries()) {
      const itemID = data[index + 1]?.id;
      if (itemID) cell.data = { type: ShowItemType.ItemType_5, itemID, count: 0 };
    }
  }
}
