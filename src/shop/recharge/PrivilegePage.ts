/*
 * Draws the list of VIP levels and, for the selected one, its privileges and gift. `curIndex` is
 * the shared state: taps and `showOwnLevel` set it, `commitProperties` draws from it, and `buy`
 * derives the level from it. Every redraw reads the player's data afresh and also updates the red
 * dots. A purchase ends in another redraw, which shows the gift as bought.
 */
import type {
  HonourItem as levelLayout,
  PrivilegeLine as lineLayout,
} from "#assets/ui/RechargeView/items.ts";
import type { PrivilegePage as layout } from "#assets/ui/RechargeView/PrivilegePage.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { MonthlyCardType } from "#declarations/shops.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostButton } from "#home/widgets/MoneyCostLabel.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { readDropText, readEntry } from "#services/lookups/dropTexts.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { privilegeLines } from "./privilegeLines.ts";

const monthCards = 502;
/** The activity of the monthly cards. */
const cardPage = 202;

interface Level {
  level: number;
  text: string;
  /** Whether its gift can be bought now. */
  isReady: boolean;
}

/**
 * Levels whose gift was bought. Without player info the list is empty, so every gift counts as not
 * bought.
 */
const boughtGifts = (): readonly number[] => MyData.PlayerInfo?.getVipAwardIds ?? [];
/**
 * The price in gold bars. The level must have a row in `vipWelfare`, or the lookup throws.
 */
const priceOf = (level: number): number =>
  readEntry(JsonTableMgr.getByKey(ConfigType.vipWelfare, level)!.discount).count;
const canPay = (price: number) => Boolean(MoneyService.instance.isEnough(MoneyType.DIADOM, price));
/**
 * False as long as the activity service isn't loaded; asking doesn't load it.
 */
const hasSuperCard = () =>
  Boolean(serviceIfLoaded("ActivityService")?.getCardStatusByType(MonthlyCardType.super));

/**
 * Leaves out the first row, which stands for level 0, and the rows that need a higher VIP level
 * than the player has. Other code here takes list index + 1 as the level, so the table must be in
 * level order and the filter may drop rows only at the end.
 */
function listedLevels(): Level[] {
  const { vip } = MyData.user;
  const rows = JsonTableMgr.getList(ConfigType.vipPrivilege) ?? [];
  return rows
    .slice(1)
    .filter(({ needVipLv }) => vip >= needVipLv)
    .map(({ vipLevel: level, text }) => {
      // The price is looked up last, only for levels that are reached and whose gift isn't bought.
      // For a player at VIP 3 with 250 bars who has bought gift 1, a gift 2 at 200 bars is ready,
      // while gift 4 is not.
      const isReady = vip >= level && !boughtGifts().includes(level) && canPay(priceOf(level));
      return { level, text, isReady };
    });
}

/** The page with the VIP levels, the privileges of the selected level, and its gift. */
export class PrivilegePage extends renderOf<typeof layout, "giftBtn">() {
  giftBtn = onChild(MoneyCostButton);
  /** Called to open the page that sells gold bars. */
  onRecharge = (): void => {};
  /** The index of the selected level in the list. */
  private curIndex = 0;

  protected override createChildren(): void {
    this.levelList.itemRenderer = RechargeHonnorListItemRender;
    this.lineList.itemRenderer = VipDesItemRender;
    this.giftList.itemRenderer = ShowItemRender;
    this.levelList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => this.choose(data.index), this);
    this.giftBtn.ui.on("touchTap", this.buy, this);
    this.activateBtn.on("touchTap", this.activate, this);
    this.rechargeBtn.title = lang(5009);
    this.rechargeBtn.on("touchTap", () => this.onRecharge(), this);
  }

  /**
   * Selects the player's level: VIP 3 gives index 2. At VIP 0 the index stays at 0, so level 1 is
   * described. The rest of the page follows at the next `commitProperties`.
   */
  showOwnLevel(): void {
    this.curIndex = Math.max(0, MyData.user.vip - 1);
    this.levelList.scrollToItem(this.curIndex);
  }

  private choose(index: number): void {
    this.curIndex = index;
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    const levels = listedLevels();
    this.levelList.data = levels;
    this.levelList.selectedIndex = this.curIndex;
    // The dots are set from the same list that was just drawn, so levels that aren't listed keep
    // the dots they had.
    light(levels);
    this.showLevel(this.curIndex + 1);
  }

  /**
   * Needs a row for the level in both tables. The gift's state depends on the player's VIP level,
   * but the card's state also needs the super card and the level in `lv`.
   */
  private showLevel(level: number): void {
    const { vipGift, cost } = JsonTableMgr.getByKey(ConfigType.vipWelfare, level)!;
    const { lv } = JsonTableMgr.getByKey(ConfigType.vipPrivilege, level)!;
    const { vip } = MyData.user;
    this.titleTxt.text = `${lang(744)}${level}`;
    this.lineList.data = privilegeLines(level);
    this.giftTxt.text = `${lang(744)}${level}礼包`;
    this.giftList.data = readDropText(vipGift);
    this.worthTxt.setVar("price", readEntry(cost).count);
    this.pages.gift = vip >= level ? "open" : "ahead";
    this.pages.card = hasSuperCard() && vip >= lv ? "active" : "none";
    this.activateBtn.title = lang(84);

    const isBought = boughtGifts().includes(level);
    // Null removes the "bought" label again, which is needed because the same button serves every
    // level the player selects.
    this.giftBtn.labelFunction = isBought ? () => lang(105) : null;
    this.giftBtn.setItemData([0, MoneyType.DIADOM, priceOf(level)]);
    this.ui.giftBtn.enabled = !isBought;
  }

  private buy(): void {
    const level = this.curIndex + 1;
    // Checked again at the tap, as the button is disabled only for a gift that was bought, not for
    // a lack of bars.
    if (!canPay(priceOf(level))) return TipsViewSystem.show(lang(5003));
    net.BuyVipAward(level, () => this.invalidateProperties());
  }

  /**
   * With the super card, the button leads to the page that sells gold bars. Without it, the button
   * opens the page of the monthly cards, if that function is open to the player.
   */
  private activate(): void {
    if (hasSuperCard()) this.onRecharge();
    else if (OpenService.instance.checkOpen(monthCards, true))
      openScreen("ActivitySuperDisCountView", cardPage);
  }
}

/** Sets the red dots of the levels, and then those of the page, which stay on while any gift is left. */
function light(levels: readonly Level[]): void {
  for (const { level, isReady } of levels) RedMgr.updateValue(`V_VIP_${level}`, isReady);
  // Compares counts instead of levels: at VIP 3 with gifts 1 and 3 bought, 3 > 2 keeps the dots
  // on. This relies on one gift per level from 1 on and on no gift being bought ahead of its
  // level. The price plays no part, unlike in `isReady`.
  const isLeft = MyData.user.vip > boughtGifts().length;
  for (const dot of ["V_RECHARGE_2", "M_ACTIVE_6"]) RedMgr.updateValue(dot, isLeft);
}

class RechargeHonnorListItemRender extends cellOf<typeof levelLayout, Level | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { level, text } = this.data;
    this.ui.title = `${lang(744)}${level}`;
    this.descTxt.text = text;
    this.pages.state = MyData.user.vip >= level ? "reached" : "ahead";
    // The dot's name depends on the level, so it is registered when the data is set, not when the
    // cell is created.
    RedMgr.register(`V_VIP_${level}`, this.ui, this);
  }
}

const VipDesItemRender = plainCell<typeof lineLayout>()((line: string) => ({ quanxian_text: line }));
