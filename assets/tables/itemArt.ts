import { itemPlans, pictureOf } from "./item.ts";
import type { ItemSign } from "./items/plan.ts";

/** What a picture of items shows, on a transparent ground: the cell has the frame and the colour of the quality. */
export interface ItemArt {
  sign: ItemSign;
  /** Its own colour, from 0 (white) to 6 (colourful). */
  quality: number;
  /** The colour of a camp instead; 0 for none. */
  camp: number;
}

const ofItems = itemPlans
  .map(
    (plan) =>
      [pictureOf(plan), { sign: plan.sign, quality: plan.quality, camp: plan.columns.race ?? 0 }] as const,
  )
  .filter(([name]) => !name.startsWith("hero"));

/**
 * Every picture of an item by its name; the resource has "_png" behind it. Hero pieces show the hero's head, which is no
 * picture of an item.
 */
export const itemArt: Readonly<Record<string, ItemArt>> = {
  ...Object.fromEntries(ofItems),
  // The gift of the refinery
  item_1009: { sign: "chest", quality: 4, camp: 0 },
};
