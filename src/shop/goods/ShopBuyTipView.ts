/*
 * Shows one offer, lets the player choose a count and places the order. `setWinData` turns the
 * different inputs into an `Offer`, which the rest of the dialog reads without checking, so it has
 * to come before `onLoad`. `fill` draws what depends on the goods and ends with `showCount`, which
 * draws what depends on the count or the purse. Steps and purse events go to `showCount` alone.
 * The offer itself knows how to order and reports success through a callback.
 */
import type { ShopBuyTipView as layout } from "#assets/ui/Shop/ShopBuyTipView.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { showResources } from "#home/bars/showResources.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { GiftOffer } from "#home/dialogs/GiftOffer.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { listenToSteps } from "#home/widgets/listenToSteps.ts";
import { purseEvents } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { BagService } from "#services/items/BagService.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { MarketMgr } from "#services/lookups/MarketMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { describeGoods, type GoodsText } from "./goodsTexts.ts";
import { type Confirm, type Goods, type Offer, offerOf, offerOfItem, priceColor } from "./offers.ts";
import { countAfter } from "./prices.ts";

/** The purchase dialog for goods of a shop, or for an item that the player lacks. */
export class ShopBuyTipView extends windowOf<typeof layout, "icon">("Shop/ShopBuyTipView", "DIALOG") {
  icon = onChild(ShowItemRender);
  private offer: Offer | undefined;
  /**
   * Set by `fill`, and read later by the button that opens the hero's details.
   */
  private told!: GoodsText;
  /**
   * At least 1. `fill` and `change` keep it within what is left.
   */
  private count = 1;
  private readonly gift = new GiftOffer(this);

  /**
   * The data can be goods of a shop, goods of a game mode (which makes the purchase itself), or the id of a single
   * item. If the item is not sold, a message says that it is missing.
   */
  override setWinData(
    choice: { params: Goods[] } | Goods | number,
    shop?: number,
    bought = 0,
    confirm?: Confirm,
    owner?: unknown,
  ): void {
    // An id is looked up as a single item, and of `params` only the first goods are used.
    // `confirm` is bound to its owner because the offer later calls it as a plain function.
    if (typeof choice !== "object") this.offer = offerOfItem(Number(choice), bought);
    else
      this.offer = offerOf(
        "params" in choice ? choice.params[0]! : choice,
        shop,
        bought,
        confirm?.bind(owner),
      );
    // Before the window is on the stage, nothing is drawn here, since `onLoad` does it. If the
    // dialog is already open, the new goods replace the old ones at once.
    if (!this.offer) {
      UIUtils.itemIsEnoughTisp(Number(choice));
      this.close();
    } else if (this.stage) this.fill();
  }

  /**
   * The count starts again at 1 here and not in `setWinData`, so goods that change while the
   * dialog is open keep the chosen count, as far as their limit allows.
   */
  override onLoad(): void {
    this.count = 1;
    const { cutTenBtn, cutOneBtn, addOneBtn, addTenBtn } = this;
    listenToSteps(this, [cutTenBtn, cutOneBtn, addOneBtn, addTenBtn], (step) => this.change(step));
    this.addClickListener(this.buyBtn, this.buy);
    // The hero is read when the button is tapped, because `told` is replaced whenever other goods
    // are filled in.
    this.addClickListener(this.btnCheck, () =>
      openScreen(WindowType.NewHeroDetailView, { defId: this.told.hero, id: null, isBag: false }),
    );
    for (const event of purseEvents) this.on(event, this.showCount);
    this.fill();
  }

  /** Done here, because before this the bar belongs to the window below. */
  override onShow(): void {
    showResources(WindowType.ShopBuyTipView, [this.offer!.price.currency]);
  }

  private fill(): void {
    const { goods, name, price, left, limit } = this.offer!;
    this.told = describeGoods(goods);
    this.icon.data = readEntry(goods);
    const { color, kind, text, attribute, hero } = this.told;
    this.nameTxt.text = name;
    this.nameTxt.color = color;
    // Empty entries are dropped before the lines are assigned, so the limit moves up to the first
    // line when the goods have no kind.
    const lines = [kind && lang(20_069, lang(776), kind), limit].filter(Boolean);
    [this.typeTxt.text, this.limitTxt.text] = [lines[0] ?? "", lines[1] ?? ""];
    this.decTxt.text = text;
    this.Attstr.text = attribute ?? "";
    this.turn("haveDec", !!text);
    this.turn("isEquip", !!attribute);
    this.turn("isHero", !!hero);
    // With 1 or 0 left there is no count to choose. -1 means no limit, so it needs its own test.
    this.turn("isChange", left > 1 || left === -1);
    this.turn("isSale", price.sales < 10);
    // Only a positive number caps the count: 5 chosen with 3 left becomes 3. Capping with 0 or -1
    // would push the count below 1.
    if (left > 0) this.count = Math.min(this.count, left);
    this.gift.show(this.offer!.gift || null);
    this.priceIcon.url = R.getMoneyIcon(price.currency);
    this.showCount();
  }

  private turn(controller: string, isOn: boolean): void {
    this.ui.getController(controller)!.selectedIndex = isOn ? 1 : 0;
  }

  private showCount(): void {
    const { base, sales } = this.offer!.price;
    const { numberFormat } = MarketMgr.instance;
    this.countTxt.text = String(this.count);
    this.oldPriceTxt.text = String(numberFormat(base * this.count));
    // Read after the text is set, since `textWidth` depends on it. The line fits text at the right
    // edge, with 4 to spare on both sides: x 100, width 80 and text width 40 give a line from 136
    // to 184.
    const { x, width, textWidth } = this.oldPriceTxt;
    Object.assign(this.redline, { x: x + width - textWidth - 4, width: textWidth + 8 });
    this.priceTxt.color = priceColor(this.offer!, this.count);
    // `sales` is in tenths, hence the division: base 20, sales 7 and count 3 give 42.
    this.priceTxt.text = String(numberFormat(Math.floor((base * sales * this.count) / 10)));
  }

  /**
   * A step that goes too far is not dropped. With 3 left, +10 from 1 shows the message and sets
   * the count to 3.
   */
  private change(step: number): void {
    const { count, isTooMany } = countAfter(this.count, step, this.offer!.left);
    if (isTooMany) TipsViewSystem.show(lang(761));
    this.count = count;
    this.showCount();
  }

  private buy(): void {
    const { offer } = this;
    const { cost, shortage, order, left } = offer!;
    if (!left) return TipsViewSystem.show(lang(761));
    // Goods without a cost are free and skip the check of the purse. For the others the price of
    // one is multiplied by the count.
    if (cost && !BagService.instance.checkEnough(cost.id, this.count * cost.count, true, shortage)) return;
    // The dialog closes from the callback and not here, so it stays open with its count if the
    // order does not succeed.
    order(this.count, () => {
      TipsViewSystem.show("购买成功");
      // The dialog may show other goods by now.
      if (this.stage && this.offer === offer) this.close();
    });
  }
}
register("ShopBuyTipView", ShopBuyTipView);
