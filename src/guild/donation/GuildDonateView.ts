/*
 * Offers a guild member three donations, each with a price in gold or diamonds and a reward in
 * guild coins. Loading the window builds the offers from the guild's constants, and the cells draw
 * them together with the donateState in MyData. A tap checks that state and the money before it
 * sends the request. The guild news that arrives later makes the cells draw the new state.
 */
import type {
  GuildDonateItemRenderer as cellLayout,
  GuildDonateView as layout,
} from "#assets/ui/Guild/GuildDonateView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { showResources } from "#home/bars/showResources.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { GuildCard } from "../GuildCard.ts";
import { guildRule, priceIn } from "../guildRules.ts";
import { GuildService } from "../GuildService.ts";
import { isForMember } from "../membersOnly.ts";

interface Donation {
  id: number;
  /** How many coins the player gets for it. */
  num: number;
  /** The price in one of the two currencies. */
  goldCost?: number;
  zsCost?: number;
}

/**
 * These are also the ids of the constants that hold the prices. The length of the list is the
 * distance to the constants for the rewards, so another kind would move those too.
 */
const kinds = [1, 2, 3];

function donationOf(id: number): Donation {
  // Just the first item of the constant counts as the price. It must exist, because the next line
  // takes it apart without a check.
  const [price] = readDropText(guildRule(id));
  const { itemID, count } = price!;
  // Donation 2 has its price in constant 2 and its coins in constant 2 + 3 = 5.
  const num = priceIn(id + kinds.length);
  // Any currency other than gold is treated as diamonds.
  return itemID === MoneyType.GOLD ? { id, num, goldCost: count } : { id, num, zsCost: count };
}

class GuildDonateItemRenderer extends cellOf<typeof cellLayout, Donation | null>() {
  protected override createChildren(): void {
    for (const button of [this.btnBuy, this.btnBuyed]) button.on("touchTap", this.donate, this);
  }

  private get price(): readonly [currency: MoneyType, amount: number] {
    const { goldCost, zsCost } = this.data!;
    return goldCost ? [MoneyType.GOLD, goldCost] : [MoneyType.DIADOM, zsCost!];
  }

  protected override dataChanged(): void {
    // A cell may have no data, and the price getter relies on data being there, so this check has
    // to come first.
    if (!this.data) return;
    const { id, num } = this.data;
    const { donateState } = MyData.NewGuildPlayerInfo;
    const [currency, amount] = this.price;
    this.bg.url = R.getDonateIconBg(this.index);
    this.icon.url = R.getMoneyIcon(MoneyType.GUILD_HB) ?? "";
    this.itemPrice.text = `+${num}`;
    this.btnBuy.icon = R.getMoneyIcon(currency) ?? "";
    this.btnBuy.title = String(amount);
    // The button is gray but can be tapped, so that the player sees the reason.
    this.btnBuy.grayed = donateState !== 0;
    this.btnBuyed.enabled = donateState === 0;
    // The state is the id of the donation made, or 0 before it. With 2, the second cell shows as
    // bought, while the other two keep their price on a gray button.
    this.pages.isBuy = donateState === id ? "yes" : "no";
  }

  private donate(): void {
    // Gray buttons lead here too, so the notice comes before the look at the price and the money.
    if (MyData.NewGuildPlayerInfo.donateState) return TipsViewSystem.show(lang(188));
    const [currency, amount] = this.price;
    if (UIUtils.checkItemOrMoneyCount(currency, Shortage.warn, amount)) net.unionDonate(this.data!.id);
  }
}

/** A member can donate to the guild once a day. */
export class GuildDonateView extends windowOf<typeof layout, "guild">("Guild/GuildDonateView", "DIALOG") {
  guild = onChild(GuildCard);

  override onInit(): void {
    super.onInit();
    this.donateList.itemRenderer = GuildDonateItemRenderer;
    this.btnHelp.on("touchTap", () => openScreen(WindowType.HelpTipsView, 10), this);
  }

  override onLoad(): void {
    if (!isForMember(this)) return;
    this.donateList.data = kinds.map(donationOf);
    this.on(GameEvent.unionInfoDataResult, this.onNews);
  }

  override onShow(): void {
    showResources(WindowType.GuildDonateView, [MoneyType.GUILD_HB]);
  }

  private onNews(): void {
    this.guild.invalidateProperties();
    // The offers stay the same after a donation. The cells are refreshed because they also read
    // donateState, which is not part of their data.
    this.donateList.invalidateData();
    GuildService.instance.checkDonateRed();
  }
}

register("GuildDonateView", GuildDonateView);
