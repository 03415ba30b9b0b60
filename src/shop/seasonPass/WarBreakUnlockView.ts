/*
 * Offers one track, chosen by the window argument, and starts its purchase. `fill` draws
 * everything from the level table and the pass, and it runs again when the argument changes on
 * stage or a new day begins. The gold track is requested through WarBreakService, the money track
 * through a payment order. In both cases the dialog closes before the request goes out.
 */
import type { WarBreakUnlockView as layout } from "#assets/ui/WarBreakView/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ItemBagType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { readDropText, readEntry, type ShowItem } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { giftsOf, levels, passOf, terms } from "./levels.ts";
import { WarBreakService } from "./WarBreakService.ts";

/** The tracks that the player can unlock. */
export enum Lock {
  /**
   * The number also selects the page of the "lockType" controller, so the order has to match the
   * layout.
   */
  gold,
  money,
}

const titles = { [Lock.gold]: "进阶奖励", [Lock.money]: "尊享奖励" };
const goods = { id: "4001", name: "英雄战令进阶礼包" };

/** Sorts pieces of heroes first, then by quality. */
function byWorth(a: ShowItem, b: ShowItem): number {
  const [first, second] = [a, b].map(({ itemID }) => getItemConfig(itemID));
  const isPiece = (row: typeof first) => Number(row?.bagtype === ItemBagType.CARD_DEBRIS);
  // A positive result puts the second item in front, so subtracting the first from the second
  // sorts downwards. Quality decides only if both or neither are pieces, and an item without a
  // table row counts as no piece with quality 0.
  return isPiece(second) - isPiece(first) || (second?.color ?? 0) - (first?.color ?? 0);
}

/** Shows the gifts and the price of a track. */
export class WarBreakUnlockView extends windowOf<typeof layout>("WarBreakView/WarBreakUnlockView", "DIALOG") {
  private lock = Lock.gold;

  override setWinData(lock?: number | string): void {
    this.lock = Number(lock ?? Lock.gold);
    if (this.stage) this.fill();
  }

  override onInit(): void {
    super.onInit();
    this.unlockList.itemRenderer = this.allList.itemRenderer = ShowItemRender;
    this.buyBtn.icon = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
  }

  override onLoad(): void {
    this.addClickListener(this.buyBtn, this.unlock);
    this.addClickListener(this.moneyBtn, this.pay);
    this.on(GameEvent.rechargeDataResult, () => this.close());
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.fill);
    this.fill();
  }

  private fill(): void {
    const { cost, price, unlockAward2, unlockAward3 } = terms();
    this.ui.getController("lockType").selectedIndex = this.lock;
    this.frame.title.text = titles[this.lock];
    this.buyBtn.cost.text = String(readEntry(cost).count);
    this.moneyBtn.title = lang(2841, price);
    this.thenTxt.text = `本季还剩${passOf()?.nextRefreshTime ?? 0}天，已达到的等级马上可以领奖`;
    this.unlockList.data = readDropText(this.lock === Lock.gold ? unlockAward2 : unlockAward3);
    // The gifts of every level on all three tracks go into this list, whichever track is on offer.
    const drops = levels().flatMap(({ drop1, drop2, drop3 }) => [drop1, drop2, drop3]);
    this.allList.data = giftsOf(drops).sort(byWorth);
    this.allList.scrollPane!.scrollTo(0, 0);
  }

  private unlock(): void {
    // `fill` sets nothing apart for a track that is already bought, so a second purchase is
    // stopped here.
    if (passOf()?.isBuyGold) return TipsViewSystem.show(lang(20_308));
    const { itemID, count } = readEntry(terms().cost);
    // The cost is the one that `fill` displayed. If the check fails, the dialog stays open and
    // nothing is sent.
    if (!UIUtils.checkItemOrMoneyCount(itemID, Shortage.tell, count)) return;
    this.close();
    WarBreakService.instance.unLockByJB();
  }

  private pay(): void {
    if (passOf()?.isBuyRmb) return TipsViewSystem.show(lang(20_308));
    this.close();
    net.genPayOrder(goods.id, terms().price, goods.name);
  }
}
register("WarBreakUnlockView", WarBreakUnlockView);
