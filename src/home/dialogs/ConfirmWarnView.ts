import type { ConfirmWarnView as layout } from "#assets/ui/common/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI, type OpenTarget } from "#shell/windows/FairyGUI.ts";
import type { Question } from "./ConfirmView.ts";
import { GiftOffer } from "./GiftOffer.ts";
import { textDialogOf } from "./TextDialog.ts";

interface Warning extends Question {
  /**
   * What is missing or spent: an item, a currency, or the name of the place that asks. If the player turns the
   * question off, that applies to this.
   */
  type?: number | string;
  /** Whether the player can turn the question off. */
  isWarn?: boolean;
  /** The title of the golden button. */
  confirm?: string;
}

/** The gift that is offered to players who have too little gold. */
const goldGift = 7;

/** Opens a place where a currency can be bought. */
const purchases: Readonly<Record<number | string, OpenTarget | undefined>> = {
  [MoneyType.GOLD]: WindowType.BuyMoneyView,
  [MoneyType.CARD_EXP]: WindowType.BuyMoneyView,
  [MoneyType.BIND_DIAMON]: [WindowType.RechargeView, 2],
  [MoneyType.DIADOM]: [WindowType.RechargeView, 2],
};

/** Asks before something is spent. If something is missing, leads to a place where the player can get more. */
export class ConfirmWarnView extends textDialogOf<typeof layout, Warning>("common/ConfirmWarnView") {
  private readonly gift = new GiftOffer(this);

  override onLoad(): void {
    const { type, title, content, isWarn, confirm = "确定" } = this.data;
    this.say(title ?? lang(4123), this.content, content ?? this.shortage());
    this.ui.getController("warn").selectedIndex = isWarn ? 1 : 0;
    this.btnWarn.selected = false;
    this.btnConfirm.title = confirm;
    this.gift.show(type === MoneyType.GOLD ? goldGift : null);
    this.addClickListener(this.btnWarn, this.keepChoice);
    this.addClickListener(this.btnConfirm, this.onYes);
    this.addClickListener(this.btnCancel, this.onNo);
  }

  private shortage(): string {
    return lang(20242, JsonTableMgr.getByKey(ConfigType.item, this.data.type)?.name ?? lang(262));
  }

  private keepChoice(): void {
    MyData.warnKey[String(this.data.type)] = this.btnWarn.selected;
  }

  private onYes(): void {
    const { onConfirm, thisObj } = this.data;
    this.answer(onConfirm ?? this.goToPurchase, onConfirm ? thisObj : this);
  }

  private goToPurchase(): void {
    const target = purchases[this.data.type ?? ""];
    const isRecharge = Array.isArray(target);
    if (target && !(isRecharge && system() === "iOS")) FairyGUI.open(target);
  }

  private onNo(): void {
    this.answer(this.data.onCancel, this.data.thisObj);
  }

  /** If the player has ticked the box, the question is turned off even if he cancels. */
  override onUnload(): void {
    const { isWarn, type } = this.data;
    if (this.ui && isWarn && type !== undefined) this.keepChoice();
  }
}

register("ConfirmWarnView", ConfirmWarnView);
