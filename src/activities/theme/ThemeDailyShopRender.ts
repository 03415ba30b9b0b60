import { plainCell } from "#home/cells/small/plainCell.ts";
import { above } from "#shell/start/above.ts";

interface Section {
  /** The VIP level that its goods are for. */
  title: number | string;
  itemData: readonly object[];
}

/** The goods of one VIP level in the daily shop of a theme. */
export const ThemeDailyShopRender = plainCell()(({ title, itemData }: Section) => ({
  titleTxt: `荣耀${title}专区`,
  "*itemList": { itemRender: above("ThemeDailyShopItemRender"), data: itemData },
}));
