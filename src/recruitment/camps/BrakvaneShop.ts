/*
 * Sells discounted recruitment contracts in one dialog; a second one leads to the recharge screen
 * or to the first dialog and shows a gift. Offer and prices come from CommonConfig and the
 * purchases left from MyData.user.json, read anew at each use. The shop itself keeps just the
 * chosen count. A purchase or refresh passes through pay() and then goes to RecruitmentService,
 * and the events subscribed to in onLoad bring the view up to date.
 */
import type {
  BrakvaneShop as layout,
  SpeedBuyBrakvaneView as rightLayout,
} from "#assets/ui/CardSubstitutionView/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { day, monday } from "#declarations/days.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { GiftOffer } from "#home/dialogs/GiftOffer.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { BagService } from "#services/items/BagService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { RecruitmentService } from "../RecruitmentService.ts";

/** An offer of contracts at a discount: the number, the price, and the discount in tenths. */
interface Offer {
  item: number;
  num: number;
  costNum: number;
  /**
   * The tenths still to be paid, not those taken off: 8 means 80 percent of `costNum`.
   */
  sales: number;
}
type Price = readonly [type: number, id: number, count: number];

const offer = (): Offer => CommonConfig.getData(Enumcommon.ID_13103);
const refreshPrice = (): Price => CommonConfig.getData(Enumcommon.ID_13104)[0];
const left = (): number => MyData.user.json.trumpDrawBuyNum ?? 0;

/** The days until the offers are renewed at the end of the week. */
export function daysLeft(serverTime: number): number {
  // A day that has begun still counts: 2.5 days after the time from monday(), floor gives 2 and
  // the result is 5.
  return 7 - Math.floor((serverTime - monday(serverTime)) / day);
}

/** Asks for a confirmation before gold bars are spent, and checks whether there are enough. */
function pay(type: string, price: number, paid: () => void): void {
  // The balance is checked after the player agrees, not when the dialog opens. If it falls short,
  // `paid` is not run.
  const onConfirm = () => {
    if (BagService.instance.checkEnough(MoneyType.DIADOM, price, true)) paid();
  };
  UIUtils.openConfirmWarnView({ type, content: lang(6000), isWarn: true, onConfirm });
}

/** Sells contracts of the camps at a discount. Their number per week is limited. */
export class BrakvaneShop extends windowOf<typeof layout, "shopItem">(
  "CardSubstitutionView/BrakvaneShop",
  "DIALOG",
) {
  shopItem = onChild(ShowItemRender);
  /**
   * Kept between 0 and left() by updateView and change. At 0, buy() does nothing.
   */
  private _count = 1;

  override onLoad(): void {
    const { item, num } = offer();
    this.shopItem.data = { type: ShowItemType.ItemType_2, itemID: item, count: num };
    const [, id, count] = refreshPrice();
    this.freshBtn.icon = R.getItemIconURLById(id) ?? "";
    this.freshBtn.cost.text = String(count);
    this.addClickListener(this.addOneBtn, () => this.change(1));
    this.addClickListener(this.cutOneBtn, () => this.change(-1));
    this.addClickListener(this.buyBtn, this.buy);
    this.addClickListener(this.freshBtn, this.refresh);
    // Both events start updateView, so a count chosen before them goes back to 1, or to 0 if no
    // purchases are left.
    for (const event of [GameEvent.BRAKVANERECRUIT_VIP_FRESH, GameEvent.UPDATEZHAOMURIGHTBUY])
      this.on(event, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    this._count = left() > 0 ? 1 : 0;
    this.buyBtn.enabled = left() > 0;
    this.updateText();
  }

  private change(by: number): void {
    // With 5 left, adding to 5 gives min(5, 6) = 5; taking from 0 gives max(0, -1) = 0.
    this._count = Math.max(0, Math.min(left(), this._count + by));
    this.updateText();
  }

  private get price(): number {
    const { costNum, sales } = offer();
    // With a count of 3, a `costNum` of 100 and `sales` of 8: 3 * 100 * 8 / 10 = 240, beside the
    // undiscounted 300 in normalPriceText. Nothing is rounded here.
    return (this._count * costNum * sales) / 10;
  }

  private updateText(): void {
    const { costNum, sales } = offer();
    this.numTxt.text = String(this._count);
    this.priceText.text = String(this.price);
    this.normalPriceText.text = String(this._count * costNum);
    this.discountText.setVar("value", sales);
    this.limitCountText.text = lang(3006, left());
    this.timeText.text = lang(3007, daysLeft(MyData.serverTime));
  }

  private buy(): void {
    // Both values are fixed before the dialog opens. If an event resets `_count` meanwhile, the
    // number sent is still the one the player was asked about.
    const { _count, price } = this;
    if (!_count) return;
    pay("BrakvaneShop_BuyBtn", price, () => RecruitmentService.instance.sendBuyBrakvaneVipRight(_count));
  }

  private refresh(): void {
    // A refresh is refused until the purchases are used up.
    if (left() > 0) return TipsViewSystem.show("当前购买剩余次数未用完，无需刷新");
    pay("BrakvaneShop_FreshBtn", refreshPrice()[2], () =>
      RecruitmentService.instance.sendRefreshBrakvaneVipRight(),
    );
  }
}
register("BrakvaneShop", BrakvaneShop);

/** The gift that contains the privilege. */
const gift = 1;

/** Advertises the privilege to players who can't buy at a discount. */
export class SpeedBuyBrakvaneView extends windowOf<typeof rightLayout>(
  "CardSubstitutionView/SpeedBuyBrakvaneView",
  "DIALOG",
) {
  private readonly offer = new GiftOffer(this);

  override onLoad(): void {
    this.addClickListener(this.btnBuy, () => this.leaveTo(WindowType.RechargeView, 0));
    this.addClickListener(this.btnQuick, () => this.leaveTo("BrakvaneShop"));
    this.on(GameEvent.UPDATERECHARGERIGHT, this.updateRecharge);
  }

  override onShow(): void {
    this.updateRecharge();
  }

  private updateRecharge(): void {
    this.lblDesc2.setVar("num0", 1).setVar("num1", left());
    this.offer.show(gift);
  }

  /**
   * Extra arguments go on to openScreen unchanged; the shop is opened without any.
   */
  private leaveTo(window: string, ...data: unknown[]): void {
    this.close();
    openScreen(window, ...data);
  }
}
register("SpeedBuyBrakvaneView", SpeedBuyBrakvaneView);
