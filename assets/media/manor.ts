import { moneyPictures } from "#assets/art/items.ts";
import type { Resources } from "./resources.ts";

const { money1001, money1002, money1014, money20061 } = moneyPictures();

/** The yields of the manor's territories, by the names in their table. */
export const resources: Resources = {
  item_2_png: money1002!,
  item_3_png: money1001!,
  item_4_png: money1014!,
  item_2066_png: money20061!,
};
