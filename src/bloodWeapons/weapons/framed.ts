import type { ShownBloodEquip } from "#declarations/BloodEquipData.ts";
import type { FrameItem } from "#home/cells/FrameItemRender.ts";

const bestQuality = 6;

/** The index of the colour that a star has among the items. */
export const qualityOfStar = (star: number) => Math.min(star - 1, bestQuality);

/** A kind of blood weapon in an icon's frame. */
export const framedWeapon = ({ icon, star }: ShownBloodEquip): FrameItem => ({
  icon,
  star,
  color: qualityOfStar(star),
});
