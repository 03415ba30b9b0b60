/*
 * Opens a window with three tabs and fills the selected one. `setWinData` stores the wanted tab,
 * `onShow` goes to it, and `onPageSelected` loads its content: from a table, from `PrivilegePage`,
 * or from the server's shop list. Game events set the "page" flag, and `commitProperties` then
 * runs the same `onPageSelected`, so opening and refreshing share one path.
 */
import type { RechargeView as layout } from "#assets/ui/RechargeView/RechargeView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { showResources } from "#home/bars/showResources.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { HPShopListSync, ShopItem } from "#schema/Recharge_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { PrivilegePackageItemRender } from "./PrivilegePackageItemRender.ts";
import { PrivilegePage } from "./PrivilegePage.ts";
import { type Amount, RechargeItemRender } from "./RechargeItemRender.ts";
import { VipHeader } from "./VipHeader.ts";

/**
 * The values are compared with `pageIndex` and passed to `selectTab`, so their order must be that
 * of the tabs in the layout.
 */
enum Page {
  rights,
  vip,
  recharge,
}

/** Whether it is a plain amount of gold bars. Everything else is sold on other screens. */
const isListed = ({ ProductType, Gold }: ShopItem) => ProductType !== 1 && Gold > 0;

/** The window that sells gold bars and single privileges, and describes the VIP levels. */
export class RechargeView extends pageWindowOf<typeof layout, "header" | "privileges">(
  "RechargeView/RechargeView",
  "FULL",
) {
  header = onChild(VipHeader);
  privileges = onChild(PrivilegePage);
  private wanted = Page.recharge;

  override setWinData(page: number | string = Page.recharge): void {
    // Uses the reverse mapping of a numeric enum: "1" becomes 1, which is `Page.vip`, while 7 or a
    // text such as "abc" has no entry and leads to the recharge tab.
    this.wanted = Page[Number(page)] === undefined ? Page.recharge : Number(page);
  }

  override onInit(): void {
    super.onInit();
    this.rechargeList.itemRenderer = RechargeItemRender;
    this.rightList.itemRenderer = PrivilegePackageItemRender;
    this.header.ui.rechargeBtn.on("touchTap", this.goRecharging, this);
    this.header.ui.vipBtn.on("touchTap", () => this.selectTab(Page.vip), this);
    // The privilege page doesn't know its window, so it gets a callback for changing the tab.
    this.privileges.onRecharge = () => this.goRecharging();
  }

  override onLoad(): void {
    const { resourceResult, rechargeDataResult, rightPackageDataResult, welfareDataResult } = GameEvent;
    const { RECHARGE_SUCCESS, UPDATERECHARGERIGHT, UPDATERIGHT, CLIENT_NEW_DAY_UPDATE } = GameEvent;
    const changes = [resourceResult, rechargeDataResult, rightPackageDataResult, welfareDataResult];
    // Each of these can change what a tab shows, such as the balance, the bonuses or the
    // privileges held. The flag tells `commitProperties` to reload the tab; without it, a redraw
    // sends no new request for the shop list.
    for (const event of [
      ...changes,
      RECHARGE_SUCCESS,
      UPDATERECHARGERIGHT,
      UPDATERIGHT,
      CLIENT_NEW_DAY_UPDATE,
    ])
      this.on(event, () => this.invalidateProperties("page"));
    this.privileges.showOwnLevel();
    showResources(WindowType.RechargeView, [MoneyType.DIADOM]);
  }

  /**
   * On iOS the window closes before any tab is loaded. If the wanted tab is already selected, its
   * content is loaded directly, as there is no tab to change to.
   */
  override onShow(): void {
    if (system() === "iOS") return this.close();
    if (this.wanted === this.pageIndex) this.onPageSelected();
    else this.selectTab(this.wanted);
  }

  override addRed(): void {
    RedMgr.register("V_RECHARGE_2", this.getTabObj(Page.vip)!, this);
  }

  private goRecharging(): void {
    this.selectTab(Page.recharge);
  }

  protected override commitProperties(flags: Record<string, boolean>): void {
    super.commitProperties(flags);
    if (flags.page) this.onPageSelected();
  }

  override onPageSelected(): void {
    const { pageIndex } = this;
    if (pageIndex === Page.rights) this.rightList.data = JsonTableMgr.getList(ConfigType.rechargeRight) ?? [];
    if (pageIndex === Page.vip) this.privileges.invalidateProperties();
    // The shop list is requested at each visit and refresh, so the rows change only when
    // `showProducts` gets the answer.
    if (pageIndex === Page.recharge) net.getRechargeList(this.showProducts, this);
    this.header.show(pageIndex === Page.vip ? "vip" : "recharge");
  }

  private showProducts({ ShopItems }: HPShopListSync): void {
    const amounts = ShopItems.filter(isListed);
    // The cheapest amount for which the player still gets a bonus
    const next = amounts.find(({ Ratio }) => Ratio > 1);
    // `next` is compared by identity with the original item, before the copy is made. If no amount
    // has a ratio above 1, `next` is undefined and nothing is recommended.
    this.rechargeList.data = amounts.map((one): Amount => ({ ...one, isRecommended: one === next }));
  }
}
register("RechargeView", RechargeView);
