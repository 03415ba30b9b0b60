/*
 * Draws a page on which the player pays one or two coins for goods. `draw` gets the rules of the
 * activity, joins each deal with the number of exchanges found in the player's progress, and hands
 * the joined rows to the list. A cell works out from its row and the bag what the player can
 * afford. A tap sends the request and changes nothing on the page, so new counts appear when the
 * page is drawn again with newer progress.
 */
import type {
  DropExchangeListItem as rowLayout,
  DropExchangeView as layout,
} from "#assets/ui/ActivityTheme/DropExchangeView.ts";
import type { ThemeJumpIcon as wayLayout } from "#assets/ui/ActivityTheme/ThemeScoreGiftView.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemType } from "#declarations/items.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { done } from "#net/requests/forms.ts";
import { BagService } from "#services/items/BagService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { dynamicPageOf } from "../pages/DynamicPage.ts";

/**
 * The names are the fields of the request in the order of the arguments: `exchange(1, 1)` sends
 * m_nGiftId 1 and m_nNum 1.
 */
const exchange = done(NetConst.GW_CLIENT_DROP_EXCHANGE, ["m_nGiftId", "m_nNum"]);

interface Deal {
  id: number;
  item1: number;
  num1: number;
  item2: number;
  /** 0 if the first item alone is the price. */
  num2: number;
  gift: number;
  giftNum: number;
  limit: number;
}

interface Rules {
  /** The ids of the two coins. */
  score: number[];
  convert: Deal[];
  /** Rows of the table `Jump`. */
  jump: number[];
}

interface Row {
  config: Deal;
  buynums: number;
}

const thing = (itemID: number, count = 0) => ({ type: ShowItemType.ItemType_2, itemID, count });
const held = (item: number) => BagService.instance.getItemCount(item);

class DropExchangeListItem extends cellOf<typeof rowLayout, Row, "item1" | "item2" | "giftItem">() {
  item1 = onChild(ShowItemRender);
  item2 = onChild(ShowItemRender);
  giftItem = onChild(ShowItemRender);

  protected override createChildren(): void {
    // The handler reads `data` at the moment of the tap, so it orders the deal that the cell shows
    // then, even if the cell was given another row since it was created.
    this.btnExchange.on("touchTap", () => exchange(this.data.config.id, 1), this);
  }

  protected override dataChanged(): void {
    const { config, buynums } = this.data;
    const { item1, num1, item2, num2, gift, giftNum, limit } = config;
    // The page of the cell decides whether the second coin is seen. That is why item2 and its
    // count can be filled below even when num2 is 0.
    this.pages.cnums = num2 ? "two" : "one";
    this.item1.data = thing(item1);
    this.item2.data = thing(item2);
    this.giftItem.data = thing(gift, giftNum);
    this.showCount(this.item1Txt, item1, num1);
    this.showCount(this.item2Txt, item2, num2);
    // With 7 of each coin in the bag, a price of 5 and 0 is enough, while a price of 5 and 8 is
    // not.
    const isEnough = held(item1) >= num1 && (!num2 || held(item2) >= num2);
    this.btnExchange.pages.advice = isEnough && buynums < limit ? "recommended" : "none";
    this.limitTxt.setVar("value", Math.max(0, limit - buynums));
    // Only the limit disables the button. A lack of coins takes away the recommended look but
    // leaves the button usable.
    this.btnExchange.enabled = buynums < limit;
    this.pages.state = buynums < limit ? "open" : "spent";
  }

  /**
   * Shows the amount held against the amount needed, as in 7 of 5, and picks the color by whether
   * it suffices. Holding exactly the needed amount passes.
   */
  private showCount(label: DropExchangeListItem["item1Txt"], item: number, needed: number): void {
    const count = held(item);
    label.setVar("cur", count);
    label.setVar("max", needed);
    label.setVar("color", count >= needed ? Color.dark.text_pass_m : Color.dark.text_unpass);
  }
}

const JumpItemRender = plainCell<typeof wayLayout>()((way: number) => {
  const { pic = "", name = "" } = JsonTableMgr.getByKey(ConfigType.Jump, way) ?? {};
  return { "icon.url": pic, title: name };
});

/** Exchanges the coins of a theme for goods. Each can be bought a few times. */
export class DropExchangeView extends dynamicPageOf<
  typeof layout,
  Rules,
  { data?: { reward?: Record<number, number> } },
  "item1" | "item2" | "cost1" | "cost2"
>("ActivityTheme/DropExchangeView") {
  item1 = onChild(ShowItemRender);
  item2 = onChild(ShowItemRender);
  cost1 = onChild(MoneyCostLabel);
  cost2 = onChild(MoneyCostLabel);

  protected override createChildren(): void {
    this.exchangeList.itemRenderer = DropExchangeListItem;
    this.jumpList.itemRenderer = JumpItemRender;
    this.jumpList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => UIUtils.openView(data.data), this);
  }

  protected override draw({ score, convert, jump }: Rules): void {
    this.showCoin(score[0], this.item1, this.cost1);
    this.showCoin(score[1], this.item2, this.cost2);
    this.jumpList.data = jump;
    // Without progress, or for a deal that has no entry in it, the count is 0 and the whole limit
    // is still open.
    const done = this.progress?.data?.reward ?? {};
    const rows = convert.map((config): Row => ({ config, buynums: done[config.id] ?? 0 }));
    // Goods that are used up come last.
    const isSpent = ({ config, buynums }: Row) => Number(buynums === config.limit);
    // The sort is stable, so deals keep the order of the rules within the open and the used-up
    // group. Deals 1 and 2 become 2 and 1 once the first has reached its limit.
    this.exchangeList.data = rows.toSorted((a, b) => isSpent(a) - isSpent(b));
  }

  /**
   * If the rules name a single coin, the second id is undefined, and both the cell and the label
   * for it are hidden.
   */
  private showCoin(coin: number | undefined, cell: ShowItemRender, label: MoneyCostLabel): void {
    cell.ui.visible = label.ui.visible = coin !== undefined;
    if (!coin) return;
    cell.data = thing(coin);
    label.disabledBar = true;
    label.setItemData([ShowItemType.ItemType_2, coin, held(coin)], false);
  }
}
register("DropExchangeView", DropExchangeView);
