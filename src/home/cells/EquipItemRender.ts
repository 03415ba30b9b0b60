import { BagType } from "#declarations/items.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { R } from "#shell/ui/R.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { FrameItemRender } from "./FrameItemRender.ts";

export interface EquipItem {
  itemID: number;
  count?: number;
  /** The picture without "_png", if it is not the item's own. */
  icon?: string;
  star?: number;
  /** The quality, if it is not the item's own. */
  color?: number;
}

/** An amount for the corner of a cell; empty for 0. */
export const amountText = (count: unknown) => (Number(count) > 0 ? overLength(Number(count)) : "");

/** The same for things that players usually have only once. For 1, the text is empty as well. */
export const copiesText = (count: unknown) => (Number(count) > 1 ? amountText(count) : "");

/** An item of the bag. Pieces of heroes also show their camp and the mark of a piece. */
export class EquipItemRender extends GListItemRender<EquipItem | null | undefined> {
  frame = onChild(FrameItemRender);

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return void (this.frame.data = null);
    const row = getItemConfig(data.itemID);
    const own = data.color === undefined ? row : undefined;
    this.frame.data = {
      icon: R.getItemIconURL(data.icon ?? row?.img ?? ""),
      star: data.icon === undefined && row ? row.star : data.star,
      bottom: amountText(data.count),
      color: own ? own.color - 1 : data.color,
      left: own && R.getCardRaceIconURL(own.race),
      right: own?.bagtype === BagType.piece ? "ui://common/ui_icon_suipian" : "",
    };
  }
}
