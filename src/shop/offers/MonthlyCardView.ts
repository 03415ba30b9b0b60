/*
 * Draws two monthly cards, sells them and claims their daily rewards. The page's data comes from
 * two requests, which are sent one after the other and joined into one object before draw sees it.
 * Prices, rewards and goods ids come from the activity307 table, while the server's answers decide
 * whether a card is active and whether today's reward is still waiting. The layout is worked out
 * separately, whenever the page changes its size.
 */
import type {
  MonthlyCard as cardLayout,
  MonthlyCardView as layout,
} from "#assets/ui/ActivityWonderfulView/MonthlyCardView.ts";
import { ActivityService } from "#activities/ActivityService.ts";
import { activityPageOf } from "#activities/pages/ActivityPage.ts";
import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MonthlyCardType } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { HPMonthCardInfoRet } from "#schema/Activity_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";

const names = { [MonthlyCardType.normal]: "超值月卡", [MonthlyCardType.super]: "至尊月卡" };
const rechargePage = 2;
/** The space below each card. */
const gap = 12;

/**
 * True for an active card whose reward of today is not taken. The red dot of the card and that of
 * the whole page both rely on it.
 */
const waits = ({ ActiveCfgId, IsTodayRewardGot }: HPMonthCardInfoRet) => ActiveCfgId > 0 && !IsTodayRewardGot;

class MonthlyCard extends renderOf<typeof cardLayout, "dailyItem" | "totalItem">() {
  dailyItem = onChild(ShowItemRender);
  totalItem = onChild(ShowItemRender);

  show(type: MonthlyCardType, info: HPMonthCardInfoRet): void {
    // The card's type is also the key of its table row, so a row must exist for both types.
    const { needCharge, days, reward } = JsonTableMgr.getByKey(ConfigType.activity307, type)!;
    const daily = readEntry(reward);
    this.nameTxt.text = names[type];
    this.pages.kind = type === MonthlyCardType.super ? "super" : "normal";
    this.pages.state = info.ActiveCfgId > 0 ? "active" : "forSale";
    this.dailyItem.data = daily;
    // The total is the daily amount times the days: 100 a day for 30 days shows 3000. The copy
    // leaves the daily entry as it is.
    this.totalItem.data = { ...daily, count: daily.count * days };
    this.dayTxt.setVar("days", info.LeftDays);
    this.buyBtn.pages.advice = type === MonthlyCardType.super ? "recommended" : "none";
    this.buyBtn.title = lang(5012, needCharge);
    this.getBtn.title = lang(info.IsTodayRewardGot ? 531 : 286);
    // Depends on today's reward alone. Whether the card is active is expressed by the "state" page
    // instead.
    this.getBtn.enabled = !info.IsTodayRewardGot;
    this.getRed.visible = waits(info);
  }
}

interface Cards {
  low: HPMonthCardInfoRet;
  high: HPMonthCardInfoRet;
}

/**
 * The second request starts in the reply to the first, so the callback runs once, with both
 * answers. If either is refused, refused is called and the callback is not.
 */
function askForCards(callback: (cards: Cards) => void, owner: unknown, refused: () => void): void {
  const askForHigh = (low: HPMonthCardInfoRet) =>
    net.GetMonthCardHighinfo((high) => callback.call(owner, { low, high }), null, refused);
  net.GetMonthCardLowinfo(askForHigh, null, refused);
}

/** Sells two cards. Each gives gold bars every day for a month. */
export class MonthlyCardView extends activityPageOf<typeof layout, Cards, "normal" | "super">(
  "ActivityWonderfulView/MonthlyCardView",
) {
  normal = onChild(MonthlyCard);
  super = onChild(MonthlyCard);
  protected override readonly question = askForCards;
  /**
   * Besides the two month card events, this includes the server's general data notice.
   */
  protected override readonly news = [
    code.DATA_NOTIFY_S,
    GameEvent.MONTHCARD_RECEIVE,
    GameEvent.monthCardDataResult,
  ];

  protected override createChildren(): void {
    const activities = ActivityService.instance;
    this.normal.buyBtn.on("touchTap", () => order(MonthlyCardType.normal), this);
    this.super.buyBtn.on("touchTap", () => order(MonthlyCardType.super), this);
    this.normal.getBtn.on("touchTap", () => activities.sendReciveMonthCardLowReward(), this);
    this.super.getBtn.on("touchTap", () => activities.sendReciveMonthCardHighReward(), this);
    this.jumpBtn.on("touchTap", () => openScreen(WindowType.RechargeView, rechargePage), this);
    this.ui.on("sizeChanged", this.shareRoom, this);
    // Lays out the cards once now, as the listener covers later changes of size.
    this.shareRoom();
  }

  /** Makes both cards as tall as the page allows. */
  private shareRoom(): void {
    const [one, other] = [this.normal.ui, this.super.ui];
    // The room above the jump button is split in two, with a gap below each card. With the first
    // card at 100 and the button at 800, each height is 700 / 2 - 12 = 338, and the second card
    // starts at 450 and ends at 788.
    const height = (this.jumpBtn.y - one.y) / 2 - gap;
    for (const card of [one, other]) card.setSize(card.width, height);
    other.y = one.y + height + gap;
  }

  protected override draw({ low, high }: Cards): void {
    // One waiting card is enough to light the dot of the page.
    this.lightDot(redNewType.activity307, [low, high].some(waits));
    this.normal.show(MonthlyCardType.normal, low);
    this.super.show(MonthlyCardType.super, high);
  }
}
register("MonthlyCardView", MonthlyCardView);

/**
 * Takes the goods id and the price from the same table row that the card displays, so the order
 * matches what the player sees.
 */
function order(type: MonthlyCardType): void {
  const { goodsId, needCharge } = JsonTableMgr.getByKey(ConfigType.activity307, type)!;
  net.genPayOrder(goodsId, needCharge, names[type]);
}
