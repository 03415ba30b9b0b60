import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { R } from "#shell/ui/R.ts";
import { copiesText } from "./EquipItemRender.ts";
import { FrameItemRender } from "./FrameItemRender.ts";

/** A kind of medal that the player may get. The number of the kind is also its quality. */
export class MedalItemRender extends GListItemRender<{ itemID: number; count?: number } | null | undefined> {
  frame = onChild(FrameItemRender);

  protected override dataChanged(): void {
    const { data } = this;
    this.frame.data = data && {
      icon: R.getMeadlRandomIconURL(data.itemID),
      bottom: copiesText(data.count),
      color: data.itemID,
    };
  }
}
