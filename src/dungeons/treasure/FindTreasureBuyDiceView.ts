/*
 * Lets the player pick a number of dice and buy them in one request. The limit and the starting
 * number are read once when the window loads, and the plus and minus buttons then move the number
 * within that limit. The price is derived from the number each time, so the label and the check
 * before buying agree.
 */
import type { FindTreasureBuyDiceView as layout } from "#assets/ui/FindTreasure/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { BagService } from "#services/items/BagService.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { FindTreasureService } from "./FindTreasureService.ts";

/** Sells ordinary dice. The number per day is limited. */
export class FindTreasureBuyDiceView extends windowOf<typeof layout>(
  "FindTreasure/FindTreasureBuyDiceView",
  "DIALOG",
) {
  private count = 0;
  private maxCount = 0;

  override onLoad(): void {
    const { diceOnSale, diePrice } = FindTreasureService.instance;
    // The number starts at everything still on sale. With a limit of 10 and 4 already bought, both
    // fields become 6. A negative remainder becomes 0.
    this.count = this.maxCount = Math.max(0, diceOnSale);
    this.decTxt.text = `今日还剩购买数量：${diceOnSale}`;
    this.supplyTxt.text = supplyText();
    this.costIcon.url = R.getMoneyIcon(diePrice.itemID);
    this.addClickListener(this.addOneBtn, () => this.change(1));
    this.addClickListener(this.cutOneBtn, () => this.change(-1));
    this.addClickListener(this.buyBtn, this.onBuy);
    this.showCount();
  }

  private change(by: number): void {
    const count = this.count + by;
    // A step out of range is dropped: with a maximum of 6, neither 6 + 1 nor 1 - 1 changes
    // anything.
    if (count < 1 || count > this.maxCount) return;
    this.count = count;
    this.showCount();
  }

  private get price(): number {
    return this.count * FindTreasureService.instance.diePrice.count;
  }

  private showCount(): void {
    this.numTxt.text = String(this.count);
    this.priceTxt.text = String(this.price);
  }

  private onBuy(): void {
    const service = FindTreasureService.instance;
    // If the player cannot pay, the window stays open and no request is sent.
    if (!BagService.instance.checkEnough(service.diePrice.itemID, this.price, true, Shortage.tell)) return;
    service.net_buyDice(this.count);
    this.close();
  }
}

/** Says when the player gets free dice. */
function supplyText(): string {
  // Rules 1, 2 and 3 hold the maximum, the hours and the amount. Hours of "8,20" become "8点、20",
  // and the template adds the last 点.
  const [most, hours, count] = [1, 2, 3].map((id) => FindTreasureService.instance.getBaseCfgById(id)?.value);
  return `每天${hours?.split(",").join("点、")}点各送${count}个，攒到${most}个为止`;
}
register("FindTreasureBuyDiceView", FindTreasureBuyDiceView);
