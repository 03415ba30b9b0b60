import { ShopType } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { SpaceCopyConfig } from "./SpaceCopyConfig.ts";
import { mirage } from "./SpaceCopyData.ts";

/** Opens the purchase dialog for a potion. Each run has a limited number of them. */
export function buyPotion(supply: number): void {
  const bought = mirage()?.innerItemsArr?.[supply]?.totalCount ?? 0;
  const potion = SpaceCopyConfig.parseSpaceItem(supply);
  openScreen(WindowType.ShopBuyTipView, potion, ShopType.SPACE_INNER_SHOP, bought);
}
