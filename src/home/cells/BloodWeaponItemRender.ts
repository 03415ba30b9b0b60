/*
 * Turns a piece of blood equipment into the data of the common item frame, which does the drawing.
 * A null or undefined item is passed on as it is, so the frame gets no data either.
 */
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { copiesText } from "./EquipItemRender.ts";
import { FrameItemRender } from "./FrameItemRender.ts";

export interface BloodWeaponItem {
  /** The name of a resource. */
  icon?: string;
  /** 1 low, 2 middle, 3 high. */
  quality?: number;
  star?: number;
  /** 1 until the player has looked at it. */
  isNew?: number;
  count?: number;
}

const qualityName = (quality: number) => serviceNamed("BloodWeaponService").getBloodQualityName(quality);

/** A piece of blood equipment. */
export class BloodWeaponItemRender extends GListItemRender<BloodWeaponItem | null | undefined> {
  frame = onChild(FrameItemRender);

  /**
   * Quality 3, for example, gives colour 5 and its name at the top. A quality that is 0 or missing
   * is passed on unchanged, and no name is looked up.
   */
  protected override dataChanged(): void {
    const { data } = this;
    this.frame.data = data && {
      icon: data.icon,
      star: data.star,
      bottom: copiesText(data.count),
      color: data.quality && data.quality + 2,
      top: data.quality && qualityName(data.quality),
      topAlign: "center",
      left: data.isNew === 1 ? "ui://common/newMark" : "",
    };
  }
}
