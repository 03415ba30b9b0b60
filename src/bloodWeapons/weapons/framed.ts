import type { ShownBloodEquip } from "#declarations/BloodEquipData.ts";
import type { FrameItem } from "#home/cells/FrameItemRender.ts";

const bestQuality = 6;

/** The quality whose colour a weapon with this many stars gets. */
export const qualityOfStar = (star: number) => Math.min(star - 1, bestQuality);

/** A kind of blood weapon, in the form that the frames of icons need. */
export const framedWeapon = ({ icon, star }: ShownBloodEquip): FrameItem => ({
  icon,
  star,
  color: qualityOfStar(star),
});
