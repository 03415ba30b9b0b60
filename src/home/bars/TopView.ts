/*
 * Draws the bar over the main screens and redraws parts of it when events report a change. Until
 * there is a user the bar takes no touches; after the login everything is shown, and later events
 * refresh just the amounts, the player's numbers or the head. The amounts come from ShownMoney, so
 * they can lag behind what the player owns. Other code reaches in as well: the resource bar layer
 * hides the money through `showMoney`, and flying coins find their goal through `iconOf`.
 */
import { windowOf } from "#shell/windows/fromLayout.ts";
import type { HomeTopView as layout, MoneyGroup } from "#assets/ui/Home/bars.ts";
import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { AlignType } from "#declarations/screens.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { View } from "#kit/layout/layout.ts";
import { packages } from "#kit/packages.ts";
import { addPlug } from "#kit/plugs.ts";
import { onChild } from "#kit/renders/binding.ts";
import { code } from "#schema/HP_proto.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { Common } from "#shell/util/Common.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { isBeforeStep } from "../navigation/tutorial.ts";
import { openScreen } from "../navigation/ways.ts";
import { FacePanel } from "../widgets/FacePanel.ts";
import { GPlug_open } from "../widgets/GPlug_open.ts";
import { openGoldShop } from "./goldShop.ts";
import { ShownMoney } from "./ShownMoney.ts";

/** The module for payments, and its pages for VIP levels and gold bars. */
const recharge = 300;
const [vipPage, barsPage] = [1, 2];

/** The bar above the main screens: the player's head, level, power and VIP level, and his money. */
export class TopView extends windowOf<typeof layout, "item">("Home/HomeTopView", "VIEW", {
  align: AlignType.TOP_CENTER,
  overHit: true,
  disClose: true,
  disWindow: true,
  needed: true,
}) {
  override destoryType = 1;
  item = onChild(FacePanel);

  /**
   * The plug reports whether the payment module is open, and the button is visible only then and
   * never on iOS.
   */
  override onInit(): void {
    super.onInit();
    const { btnMoney } = this.groupDiamond;
    const plug = addPlug(btnMoney, GPlug_open);
    plug.open = recharge;
    plug.onOpen = (isOpen) => (btnMoney.visible = isOpen && system() !== "iOS");
  }

  override onLoad(): void {
    const { groupMoney, groupDiamond } = this;
    // The tutorial step is checked once per load. Later, `showBars` makes a bar that is already
    // open visible again.
    this.visible = !isBeforeStep(Enumcommon.ID_150004);
    for (const head of [this.item.ui, this.clickHead])
      this.addClickListener(head, () => openScreen(WindowType.UserInfoMainView));
    this.addClickListener(this.btnVip, () => openRecharge(vipPage));
    this.wire(groupMoney, MoneyType.GOLD, openGoldShop);
    this.wire(groupDiamond, MoneyType.DIADOM, () => openRecharge(barsPage));

    for (const event of [GameEvent.ENTER_HOME, code.PLAYER_INFO_SYNC_S, GameEvent.resourceResult])
      this.on(event, this.showAll);
    // This event comes with each step of a count-up, so it redraws the amounts alone and leaves
    // the head and its timer untouched.
    this.on(GameEvent.moneyShown, this.showAmounts);
    for (const event of [GameEvent.playerDataResult, GameEvent.FREE_VIP_UP_SUCCESS])
      this.on(event, this.showPlayer);
    for (const event of [GameEvent.changeHead, GameEvent.PICFRAME_CHANGE]) this.on(event, this.showHead);
    this.on(GameEvent.LOGINED, this.onLogin);
    const glow = this.btnVip.addChild(packages.createClip("CommonPlus/RechargeEffect"));
    glow.setPosition(-4, -1);
    glow.play();
    // Each load creates a new clip, so it has to be disposed of when this one is over, or clips
    // would pile up on the button.
    this.whenOver(() => glow.dispose());
    this.touchable = false;
    // The login may have happened before the bar was loaded. Its event would then never arrive,
    // and the bar would stay untouchable.
    if (MyData.user) this.onLogin();
  }

  override onHide(): void {
    // Otherwise the timer for the end of a picture frame could call `showHead` on a hidden bar.
    TimerManager.ins().removeAll(this);
  }

  override addRed(): void {
    RedMgr.register("M_USER_INFO", this.redotPlayer, this);
    RedMgr.register("M_ACTIVE_6", this.groupDiamond, this);
    RedMgr.register("M_BUY_MONEY", this.groupMoney, this);
    RedMgr.register("M_RongYao_INFO", this.btnVip, this);
  }

  /** A tap on the picture shows the tips of the currency; a tap elsewhere opens a place to get more. */
  private wire(group: View<typeof MoneyGroup>, money: MoneyType, getMore: () => void): void {
    // A function, so that the tips get the amount at the time of the tap and not that of the
    // wiring. It asks MoneyService, so it can differ from the number in the bar during a count-up.
    const amount = () => MoneyService.instance.getMoneyValue(money);
    this.addClickListener(group.child("icon")!, () => openScreen(WindowType.ItemTipsView, money, amount()));
    for (const control of [group.bg, group.btnMoney]) this.addClickListener(control, getMore);
  }

  private onLogin(): void {
    this.touchable = true;
    // This switches off the whole group, so without the gold shop a tap on the picture shows no
    // tips either.
    this.groupMoney.touchable = MyConfig.openBuyMoney;
    this.showAll();
  }

  // What is shown

  private showAll(): void {
    // The events for this method can come without a user, whose fields the methods below read
    // unchecked.
    if (!MyData.user) return;
    this.showAmounts();
    this.showPlayer();
    this.showHead();
  }

  /**
   * The first reading of a currency also creates its counter in ShownMoney, from which later gains
   * count up.
   */
  private showAmounts(): void {
    const { groupMoney, groupDiamond } = this;
    groupMoney.title = Common.overLength(ShownMoney.inst.amountOf(MoneyType.GOLD));
    groupDiamond.title = Common.overLength(ShownMoney.inst.amountOf(MoneyType.DIADOM));
  }

  /** The picture of a currency in this bar. */
  iconOf(currency: number): DisplayObject | undefined {
    // For other currencies the result is undefined, and the coins can then only fly to the
    // resource bar.
    if (currency === MoneyType.GOLD) return this.groupMoney.child("icon");
    return currency === MoneyType.DIADOM ? this.groupDiamond.child("icon") : undefined;
  }

  /** Hides the money where a screen shows other currencies in its place. */
  showMoney(isShown: boolean): void {
    // The resource bar layer calls this on every update, which may be before the layout exists.
    if (!this.ui) return;
    this.groupMoney.visible = this.groupDiamond.visible = isShown;
  }

  private showPlayer(): void {
    const { battlePower, level, vip } = MyData.user;
    this.labelFight.text = Common.parseBattle(battlePower);
    this.labelLevel.text = String(level);
    this.btnVip.title = String(vip);
  }

  private showHead(): void {
    const { head, picframeTime } = MyData.user;
    const { item } = this;
    item.setHeadIcon(head);
    // The level has its own label in this bar, so the one at the head stays empty.
    item.setLevel("");
    item.setFaceKuang(serviceIfLoaded("UserInfoService")?.picframeID);
    item.setMainFrame();
    // A frame that the player has only for a limited time disappears at its end.
    const left = Math.ceil(picframeTime) - MyData.serverTime;
    // Several events lead here, so the former timer is removed first; otherwise each call would
    // add another one.
    TimerManager.ins().remove(this.showHead, this);
    // The extra second makes sure that the end has passed when the head is drawn again. With an
    // end at 1000.4 and a server time of 990, `left` is 11 and the timer runs for 12 seconds. An
    // end in the past starts no timer.
    if (left > 0) TimerManager.ins().doTimer((left + 1) * 1000, 1, this.showHead, this);
  }
}

/**
 * The check for iOS is needed here too, because the VIP button and the background of the diamond
 * group still take taps when the payment button is hidden.
 */
function openRecharge(page: number): void {
  if (system() !== "iOS") openScreen(WindowType.RechargeView, page);
}

register("TopView", TopView);
