/*
 * Draws shop goods as cells, four to a row, and passes taps on to the purchase. `goodsOf` and
 * `inRows` prepare the server's goods for the list, `CommonShopItem` hands them to its four cells,
 * and `DailyShopItem` turns its goods into an offer. That offer is kept until the data changes,
 * and the price colour and the tap both work from it. A tap opens the dialog directly or
 * dispatches the choice for a shop screen.
 */
import type { CommonShopItem as rowLayout, DailyShopItem as layout } from "#assets/ui/Shop/goods.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { purseEvents } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { OPShopInfoRet } from "#schema/Shop_proto.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { MarketMgr } from "#services/lookups/MarketMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { type Goods, type Offer, offerOf, priceColor, type ShopGoods } from "./offers.ts";

/** These shops have no screen that listens for the choice, so a tap on the goods opens the purchase directly. */
const shopsWithoutScreen = [50, 52];

const short = (count: number) => String(MarketMgr.instance.numberFormat(count));

/** Goods with their price and the number left. */
export class DailyShopItem extends cellOf<typeof layout, Goods | null | undefined, "icon">() {
  icon = onChild(ShowItemRender);
  /**
   * Made from the data in `dataChanged`. It is undefined for an empty place or goods without an
   * offer, so handlers that can run at other times check it first.
   */
  private offer: Offer | undefined;

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  /**
   * A change of the purse affects only whether the player can pay, so it updates the colour and
   * not the whole cell.
   */
  protected override onUIAdded(): void {
    super.onUIAdded();
    for (const event of purseEvents) EventMgr.addEventListener(event, this.showColor, this);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    EventMgr.removeEvents(this);
  }

  private showColor(): void {
    if (this.offer) this.buyBtn.titleColor = this.saleBtn.titleColor = priceColor(this.offer);
  }

  private onTap(): void {
    const { data, offer } = this;
    if (!data || !offer) return;
    // Only 0 is sold out. Goods without a limit have -1 left, which passes this test.
    if (!offer.left) return TipsViewSystem.show("商品已售空");
    if (offer.vip > MyData.user.vip) return TipsViewSystem.show(lang(299));
    if (shopsWithoutScreen.includes(data.shopType))
      openScreen(WindowType.ShopBuyTipView, { params: [data] }, data.shopType, 0);
    else EventMgr.dispatch(GameEvent.SHOP_BUY_SELECT, [data]);
  }

  /**
   * Without an offer the cell hides and stops. Otherwise the VIP and limit texts are written even
   * when empty, so a cell given other goods does not keep the old ones.
   */
  protected override dataChanged(): void {
    const { data } = this;
    const offer = (this.offer = data ? offerOf(data) : undefined);
    this.ui.visible = !!offer;
    if (!data || !offer) return;
    this.icon.data = readEntry(offer.goods);
    this.nameTxt.text = offer.name;
    this.limitetext.text = offer.vip ? `需要荣耀${offer.vip}` : "";
    this.buyLimitTxt.text = offer.limit ?? "";
    this.turn("buyLimit", !!offer.limit);
    this.turn("finished", !offer.left);
    this.turn("isSpecial", data.shopType === 0);
    // `isFinished` greys the picture, while the "finished" page above depends on the number left.
    // The two can differ for goods of a server shop.
    this.frameImg.grayed = this.icon.ui.grayed = !!data.isFinished;
    this.showPrice(offer);
    // Only `ShopGoods` has a time limit, so the field is looked for before it is read.
    this.showDays("timeLimit" in data ? data.timeLimit : undefined);
  }

  /**
   * The buttons show `cost`, the amount really charged, and `base` serves as the old price. Goods
   * without a cost get no currency icon and are labelled as free.
   */
  private showPrice(offer: Offer): void {
    const { buyBtn, saleBtn } = this;
    const { price, cost } = offer;
    const { base, sales, currency } = price;
    // `sales` is in tenths of the full price: 7 means 70%, and 10 means no discount, which hides
    // the label.
    this.turn("rebate", sales < 10);
    this.rebateTxt.text = `${sales}折`;
    buyBtn.icon = saleBtn.icon = (cost && R.getMoneyIcon(currency)) ?? "";
    buyBtn.title = saleBtn.title = cost ? short(cost.count) : "免费";
    this.showColor();
    // Goods of shops managed by the server only show the discount, not the old price.
    saleBtn.oldPriceTxt.visible = saleBtn.redline.visible = !("ShopItems" in this.data!);
    saleBtn.oldPriceTxt.text = short(base);
  }

  /**
   * Both 0 and undefined hide the label, and its text is then left as it was.
   */
  private showDays(days: number | undefined): void {
    this.turn("timeLimit", !!days);
    if (days) this.timeLimitTxt.text = lang(762, days);
  }

  /**
   * Relies on page 0 being off and page 1 being on. A controller name missing from the layout
   * throws here.
   */
  private turn(controller: string, isOn: boolean): void {
    this.ui.getController(controller)!.selectedIndex = isOn ? 1 : 0;
  }
}
register("DailyShopItem", DailyShopItem);

/**
 * These names have to match the fields of `CommonShopItem` that hold the cells.
 */
type Places = "item1" | "item2" | "item3" | "item4";
/** A row of four goods. */
export class CommonShopItem extends cellOf<typeof rowLayout, readonly Goods[] | null, Places>() {
  item1 = onChild(DailyShopItem);
  item2 = onChild(DailyShopItem);
  item3 = onChild(DailyShopItem);
  item4 = onChild(DailyShopItem);

  /**
   * A short row leaves the remaining places undefined, and those cells hide themselves. With 9
   * goods the third row fills one cell and clears three.
   */
  protected override dataChanged(): void {
    for (const [index, item] of [this.item1, this.item2, this.item3, this.item4].entries())
      item.data = this.data?.[index];
  }
}
register("CommonShopItem", CommonShopItem);

/**
 * The shop's id is copied to each item, because a cell receives its goods alone and needs the id
 * to buy them.
 */
export const goodsOf = ({ ShopItems, ShopId }: OPShopInfoRet): ShopGoods[] =>
  ShopItems.map((item) => ({ ShopItems: item, shopType: ShopId }));

/** Divides goods into rows for a list of `CommonShopItem`. */
export const inRows = <Item extends Goods>(goods: readonly Item[]): Item[][] =>
  Array.from({ length: Math.ceil(goods.length / 4) }, (_, row) => goods.slice(4 * row, 4 * row + 4));
