/*
 * Shows one guardian with its three gifts and sends the one that the player taps, if the bag
 * covers its cost. Drawing starts in commitProperties, which looks up the guardian in the newest
 * guild data and builds the offers anew. When the service reports a gift as given, the cell
 * dispatches an event, and the window answers it by drawing again.
 */
import type {
  GuildGuardDonateItem as cellLayout,
  GuildGuardDonateView as layout,
} from "#assets/ui/Guild/GuildGuardView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { showResources } from "#home/bars/showResources.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { BagService } from "#services/items/BagService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { GuildService } from "../GuildService.ts";
import { showGuardian } from "./GuardianCard.ts";
import { type Gift, giftOf, type Guardian, isLast, rowOf } from "./guardians.ts";
import { isForMember } from "../membersOnly.ts";

const raised = GameEvent.GuildAttrUp;

interface Offer extends Gift {
  /** The id of the guardian. */
  guardian: number;
}

class GuildGuardDonateItemRenderer extends cellOf<typeof cellLayout, Offer>() {
  protected override createChildren(): void {
    this.btnBuy.on("touchTap", this.give, this);
  }

  protected override dataChanged(): void {
    const { kind, cost, coins, exp, left, isLimited } = this.data;
    const held = BagService.instance.getItemCount(cost.itemID);
    this.bg.url = R.getDonateIconBg(this.index);
    this.icon.url = R.getMoneyIcon(MoneyType.GUILD_HB) ?? "";
    this.itemPrice.text = `+${coins}`;
    this.expTxt.setVar("exp", String(exp));
    // More gifts given than the limit would make this negative: a limit of 1 with 2 given leaves
    // -1, which is shown as 0.
    this.countTxt.setVar("count", String(Math.max(0, left)));
    // The cost can be a currency or an item, so the item's icon steps in where there is no icon
    // for money.
    this.btnBuy.icon = R.getMoneyIcon(cost.itemID) ?? R.getItemIconURLById(cost.itemID) ?? "";
    this.btnBuy.title = String(cost.count);
    this.btnBuyed.enabled = false;
    // A gift without a limit has Infinity left and so stays open.
    this.pages.isBuy = left > 0 ? "no" : "yes";
    this.pages.timeSwitch = isLimited ? "daily" : "plain";
    // The dot follows the same rule as hasGift: kind 0 while some are left for today, kind 2 while
    // the bag holds enough. Kind 1 gets no dot.
    this.imgRed.visible = kind === 0 ? left > 0 : kind === 2 && held >= cost.count;
  }

  private give(): void {
    const { cost, guardian, kind } = this.data;
    if (!BagService.instance.checkEnough(cost.itemID, cost.count, true, Shortage.tell)) return;
    GuildService.instance.sendGuildGuardUp(guardian, kind, () => EventMgr.dispatch(raised, guardian));
  }
}

/** A guardian and the gifts that members can give to it. */
export class GuildGuardDonateView extends windowOf<typeof layout>("Guild/GuildGuardDonateView", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.donateList.itemRenderer = GuildGuardDonateItemRenderer;
  }

  override onLoad(): void {
    if (!isForMember(this)) return;
    showResources("GuildGuardDonateView", [MoneyType.GOLD, MoneyType.DIADOM, MoneyType.guildSH]);
    // Changes of items count as well, because the dot of a gift depends on what the bag holds.
    for (const event of [raised, GameEvent.unionInfoDataResult, GameEvent.updateItem])
      this.on(event, this.invalidateProperties);
  }

  protected override commitProperties(): void {
    const { type }: Guardian = this.data;
    const guardians: readonly Guardian[] = MyData.myUnionInfo?.guildAttrUpInfo ?? [];
    // The window's own data may be out of date by now, since the id of a guardian names the row of
    // its present level. The type is what finds it again, and the offers pass it on as the
    // guardian.
    const guardian = guardians.find((one) => one.type === type);
    // Without guild data there is nothing to find, and the window keeps what it showed before.
    if (!guardian) return;
    showGuardian(this, guardian);
    this.pages.state = isLast(rowOf(guardian)) ? "max" : "plain";
    this.donateList.data = [0, 1, 2].map((kind): Offer => ({ ...giftOf(kind), guardian: type }));
  }
}
register("GuildGuardDonateView", GuildGuardDonateView);
