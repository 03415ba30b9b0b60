import { dreamSky } from "#assets/art/dreamIsles.ts";
import { goodsPictures } from "#assets/art/items.ts";
import type { Resources } from "./resources.ts";

const { potion1, potion4, vial3, bagOfCoins } = goodsPictures();

/** The sky of the space copy, and the icons that fly from a beaten monster to the supplies. */
export const resources: Resources = {
  ui_di_skhj_png: dreamSky(),
  item_101_png: potion1!,
  item_102_png: potion4!,
  item_103_png: vial3!,
  ui_icon_skhj_hjsr_png: bagOfCoins!,
};
