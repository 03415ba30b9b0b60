import type { ResourceBar as layout, ResourceBarItem as itemLayout } from "#assets/ui/common/resourceBar.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { Component } from "#kit/Component.ts";
import type { Children } from "#kit/layout/layout.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { R } from "#shell/ui/R.ts";
import { Common } from "#shell/util/Common.ts";
import { openScreen } from "../navigation/ways.ts";
import { openGoldShop } from "./goldShop.ts";
import { ShownMoney } from "./ShownMoney.ts";

/** The tab of the recharge screen where the premium currency is sold. */
const rechargeTab = 2;

/** Opens a place where a currency can be bought. */
const sellers: Readonly<Record<number, () => void>> = {
  [MoneyType.GOLD]: openGoldShop,
  [MoneyType.DIADOM]: () => {
    if (system() !== "iOS") openScreen(WindowType.RechargeView, rechargeTab);
  },
};

const widths = { usual: 166, narrow: 122 };

interface Entry {
  currency: number;
  /**
   * Whether there are three entries. They are then narrower if they have no button to buy more, so that all fit side
   * by side.
   */
  isOneOfMany: boolean;
}

const amountOf = (currency: number) => MoneyService.instance.getMoneyValue(currency);

/**
 * A currency with the player's amount. A tap on the picture shows its tips; a tap elsewhere opens a place to get more.
 */
export class ResourceBarItem extends cellOf<typeof itemLayout, Entry | null>() {
  protected override createChildren(): void {
    const { ui: view } = this;
    const getMore = () => sellers[this.currency]?.();
    view
      .child("icon")!
      .on("touchTap", () => openScreen(WindowType.ItemTipsView, this.currency, amountOf(this.currency)));
    view.bg.on("touchTap", getMore);
    view.btnAdd.on("touchTap", getMore);
  }

  private get currency(): number {
    return this.data?.currency ?? 0;
  }

  protected override dataChanged(): void {
    const { data, currency, ui: view } = this;
    if (!data) return;
    const isSold = currency in sellers && !(currency === MoneyType.DIADOM && system() === "iOS");
    view.icon = R.getMoneyIcon(currency) ?? "";
    this.pages.showAdd = isSold ? "yes" : "no";
    this.pages.room = data.isOneOfMany && !isSold ? "narrow" : "usual";
    view.width = widths[this.pages.room];
    this.update();
  }

  update(): void {
    this.ui.title = Common.overLength(ShownMoney.inst.amountOf(this.currency));
  }
}

export interface ResourceBar extends Children<typeof layout> {}

/** A bar with the player's amounts of some currencies. */
export class ResourceBar extends Component {
  types: readonly number[] = [];

  protected override onBuilt(): void {
    this.list.itemRenderer = ResourceBarItem;
    // The controls of the screen lie below the empty part of the bar.
    this.list.takesEmptyTouches = false;
    this.on("addedToStage", this.onShow, this);
    this.on("removedFromStage", () => EventMgr.removeEvents(this));
  }

  private onShow(): void {
    EventMgr.addEventListener(GameEvent.moneyShown, this.update, this);
  }

  /** Sorts the list and shows an entry for each of its currencies. */
  setResource(ids: number[]): void {
    this.types = ids.sort((a, b) => a - b);
    this.list.data = ids.map((currency): Entry => ({ currency, isOneOfMany: ids.length > 2 }));
  }

  update(): void {
    this.list.forEachRender((item) => (item as ResourceBarItem).update());
  }

  /** The picture of a currency in this bar. */
  iconOf(currency: number): DisplayObject | undefined {
    return (this.list.cellAt(this.types.indexOf(currency)) as Component | undefined)?.child("icon");
  }
}
