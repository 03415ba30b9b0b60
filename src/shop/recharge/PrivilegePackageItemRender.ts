/*
 * Shows one row of the `rechargeRight` table with two ways to buy it: an order for money or a
 * purchase with gold bars. The tap handlers are attached once and read `data` at the time of the
 * tap, so they act on the row that the cell shows then. Once the privilege is held, both buttons
 * are disabled and carry the same text.
 */
import type { PrivilegePackageItem as layout } from "#assets/ui/RechargeView/items.ts";
import { classNamed } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { readDropText, readEntry } from "#services/lookups/dropTexts.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";

/**
 * Page names of the `limit` controller by the row's `reset` value. A value that isn't a key here
 * falls back to "forEver".
 */
const limits = { 7: "week", 30: "month", 1: "day" } as const;

/** A single privilege that is sold for money or gold bars. */
export class PrivilegePackageItemRender extends cellOf<typeof layout, TableRow<"rechargeRight"> | null>() {
  protected override createChildren(): void {
    this.itemList.itemRenderer = ShowItemRender;
    this.barsBtn.icon = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
    this.moneyBtn.on("touchTap", this.order, this);
    this.barsBtn.on("touchTap", this.buy, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, pay, rmb, drop, name, reset, text } = this.data;
    this.nameTxt.text = name;
    this.descTxt.text = lang(Number(text));
    this.itemList.data = readDropText(drop);
    this.pages.limit = limits[reset as keyof typeof limits] ?? "forEver";
    // The id doubles as the page index of this controller, so a new row in the table also needs a
    // page there.
    this.ui.getController("c1").selectedIndex = id;
    this.pages.c2 = pay ? "money" : "bars";
    const isHeld = Boolean(Vip.getRechargeRight(id));
    const rows = JsonTableMgr.getList(ConfigType.rechargeRight) ?? [];
    // The first row in table order that the player doesn't hold. Each cell works this out for
    // itself, so the advice moves on only when the cells are drawn again.
    const next = rows.find((row) => !Vip.getRechargeRight(row.id));
    this.moneyBtn.pages.advice = this.barsBtn.pages.advice = next?.id === id ? "recommended" : "none";
    this.moneyBtn.enabled = this.barsBtn.enabled = !isHeld;
    this.moneyBtn.title = isHeld ? lang(105) : lang(5012, rmb);
    this.barsBtn.title = isHeld ? lang(105) : String(this.price);
  }

  private get price(): number {
    return readEntry(this.data!.zs).count;
  }

  private order(): void {
    const { pay, rmb, name } = this.data!;
    net.genPayOrder(pay, rmb, name);
  }

  /**
   * The balance is checked before the request, so too few bars only lead to a notice.
   */
  private buy(): void {
    if (!MoneyService.instance.isEnough(MoneyType.DIADOM, this.price)) return TipsViewSystem.show(lang(103));
    net.rightPackageBuy(this.data!.id, () => classNamed("ExplorationData").getTavernRed());
  }
}
