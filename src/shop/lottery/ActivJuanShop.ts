/*
 * Shows a lottery page with its packs, the tickets left on the server, the next winning place and
 * the winners. The server's info object drives it: `draw` joins that object with the pack table
 * and the lottery rules and hands each gift cell a finished `Pack`. A cell starts the payment
 * order itself and changes no count. Pushed news runs through `draw` again, so the page is rebuilt
 * from the whole object and not patched.
 */
import type {
  ActivJuanShop as layout,
  ActivJuanShopGift as giftLayout,
  ActivJuanShopReward as rewardLayout,
} from "#assets/ui/ActivityWonderfulView/lottery.ts";
import { activityPageOf } from "#activities/pages/ActivityPage.ts";
import { redNewType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type {
  HPGetActivity316Info as Info,
  HPGetActivity316Info_InAwardData as Winner,
} from "#schema/Activity_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { green, lotteryRules } from "./lotteryRules.ts";

/**
 * The value of `state` once the draw has taken place.
 */
const drawn = 2;

interface Pack {
  row: TableRow<"activity316Gift">;
  /** How many more times it can be bought. */
  left: number;
  /** Whether there are tickets left. */
  isOpen: boolean;
  isRecommended: boolean;
}

class ActivJuanShopGift extends cellOf<typeof giftLayout, Pack | null>() {
  protected override createChildren(): void {
    this.itemList.itemRenderer = ShowItemRender;
    this.btnbuy.on("touchTap", this.buy, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { row, left, isOpen, isRecommended } = this.data;
    const { id, award, price, limit, ticket, name } = row;
    // The last digit of the id picks the picture page, counted from 0: an id ending in 3 selects
    // page 2.
    this.ui.getController("c1")!.selectedIndex = (id % 10) - 1;
    this.nameTxt.text = name;
    this.ticketnum.text = String(ticket);
    this.itemList.data = readDropText(award);
    this.numtxt.text = `限购：${left}`;
    // A limit of 0 means no limit. `left` is then Infinity, so the text is hidden.
    this.numtxt.visible = limit > 0;
    this.btnbuy.title = `¥${price}元`;
    this.btnbuy.enabled = isOpen && left > 0;
    this.btnbuy.pages.advice = isRecommended ? "recommended" : "none";
  }

  private buy(): void {
    // The table keeps the price as text, but the order takes a number.
    const { goodsId, price, name } = this.data!.row;
    net.genPayOrder(goodsId, Number(price), name);
  }
}

const ActivJuanShopReward = plainCell<typeof rewardLayout>()(({ lotteryId, playerName }: Winner) => ({
  num: lotteryId,
  name: playerName,
}));

/**
 * The lottery of an activity. The player gets tickets with packs. The more tickets the whole server buys, the more of
 * them win.
 */
export class ActivJuanShop extends activityPageOf<typeof layout, Info, "gift1" | "gift2" | "gift3">(
  "ActivityWonderfulView/ActivJuanShop",
) {
  static readonly isPaid = true;
  protected override readonly question = net.GetActivity316Info;
  gift1 = onChild(ActivJuanShopGift);
  gift2 = onChild(ActivJuanShopGift);
  gift3 = onChild(ActivJuanShopGift);

  protected override createChildren(): void {
    this.giftlist.itemRenderer = ShowItemRender;
    this.giftlist.data = readDropText(lotteryRules().prize);
    this.rewardplayerlist.itemRenderer = ActivJuanShopReward;
    this.btngetAward.on("touchTap", this.take316, this);
    this.btnmyticket.on("touchTap", () => openScreen(WindowType.ActivJuanShopGiftMyNumber), this);
    this.btnreward.on("touchTap", () => openScreen(WindowType.ActivJuanShopGiftMingE), this);
  }

  override onShow(): void {
    super.onShow();
    // The server pushes its data when someone has bought tickets, and after the draw.
    EventMgr.addEventListener(code.ACTIVITY_316_INFO, () => this.draw(MyData.Activity316info!), this);
  }

  /**
   * Runs for pushed data too, so it sets both sides of each state and leaves nothing over from the
   * previous call.
   */
  protected override draw(info: Info): void {
    const { totalLottery: sold, playerLottery: own, inAwardData: winners } = info;
    const { tickets, winners: first, step, moreWinners } = lotteryRules();
    // Once all tickets are sold, this disables the button of each pack, even of one that is still
    // below its own limit.
    const isOpen = sold < tickets;
    const packs = (JsonTableMgr.getList(ConfigType.activity316Gift) ?? []).map((row) => {
      // A pack that the info doesn't list has not been bought yet and counts as 0.
      const bought = info.activity316Gift.find(({ giftId }) => giftId === row.goodsId)?.num ?? 0;
      return { row, left: row.limit ? Math.max(0, row.limit - bought) : Infinity };
    });
    // The first pack in table order that can still be bought is the recommended one. The loop
    // compares by identity, so it needs these same objects and not copies.
    const next = packs.find(({ left }) => left > 0);
    for (const [index, gift] of [this.gift1, this.gift2, this.gift3].entries())
      gift.data = { ...packs[index]!, isOpen, isRecommended: packs[index] === next };
    // The number of the place that opens next. With 250 sold, a step of 100, one winner at the
    // start and one more per step, it is 2 * 1 + 1 + 1 = 4, and 100 - 50 = 50 tickets are missing
    // for it.
    const place = Math.floor(sold / step) * moreWinners + first + moreWinners;
    this.ticketnum.text = `全服剩余抽奖券：${green(tickets - sold)}`;
    this.buynum.text = `再购买：${green(step - (sold % step))}个，开启第${green(place)}个中奖名额`;
    this.buynum.visible = isOpen;
    this.soldOut.visible = !isOpen;
    this.pages.c1 = info.state === drawn ? "drawn" : "sale";
    // One winning ticket among the player's own is enough.
    this.pages.c2 = winners.some(({ lotteryId }) => own.includes(lotteryId)) ? "won" : "lost";
    this.pages.c3 = winners.length ? "winners" : "none";
    this.rewardplayerlist.data = winners;
    this.btngetAward.enabled = !info.isGetAward;
    this.btngetAward.title = info.isGetAward ? "已领取" : "领取大奖";
  }

  private take316(): void {
    // The dot goes out at once, without waiting for the reply to the claim.
    this.lightDot(redNewType.activity316, false);
    this.claim(net.GetActivity316GetAward);
  }
}
register("ActivJuanShop", ActivJuanShop);
