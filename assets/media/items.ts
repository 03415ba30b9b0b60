import { gearPictures, goodsPictures, moneyPictures } from "#assets/art/items.ts";
import type { Pictures } from "#assets/art/picture.ts";
import type { Sheets } from "./resources.ts";

const withEnding = (pictures: Pictures): Pictures =>
  Object.fromEntries(Object.entries(pictures).map(([name, picture]) => [`${name}_png`, picture]));

const money = withEnding(moneyPictures());

/** All items of the bag. They are in a few files, so that lists of items load quickly. */
export const sheets: Sheets = {
  money_png: {
    ...money,
    // Other names for the most common ones, which the code uses.
    ui_1_icon_gold_001_png: money.money1002_png,
    ui_1_icon_gem_001_png: money.money1001_png,
    ui_1_icon_exp_001_png: money.money1004_png,
    ui_1_icon_exp_002_png: money.money1014_png,
    ui_1_icon_yqxz_png: money.money2004_png,
    ui_1_icon_qbjf_png: money.money1015_png,
  },
  goods_png: withEnding(goodsPictures()),
  gear_png: withEnding(gearPictures()),
};
