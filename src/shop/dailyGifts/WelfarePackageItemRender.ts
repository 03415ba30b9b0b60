/*
 * Fills one row of a list of gifts and handles its two buttons. Setting the data chooses the title
 * by the row's place and the pages by what can still be bought and what has been paid for. Buying
 * starts a payment order; fetching a paid gift asks the server twice, stores the new state in
 * MyData and announces it by an event.
 */
import type { TextField } from "#engine/text/TextField.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { Button } from "#kit/Button.ts";
import type { List } from "#kit/List.ts";
import type { Loader } from "#kit/Loader.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { net } from "#net/net.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";

/**
 * The numbers may arrive as strings, so they are converted before they are compared or sent.
 */
interface DailyGift {
  id: number | string;
  name: string;
  /** What it costs, and the goods that are ordered for it. */
  price: number | string;
  goodsid: number | string;
  /** A drop text. */
  reward: string;
  /** How often it can still be bought today. */
  leftIdTimes: number | string;
}

/** The title of each place in the list, and its picture. */
const ranks = [
  ["ui_mrth_fl5_png", "新手礼包"],
  ["ui_mrth_fl6_png", "高级礼包"],
  ["ui_mrth_fl7_png", "至尊礼包"],
] as const;

/** A gift that is sold every day. What has been paid for is fetched here. */
export class WelfarePackageItemRender extends GListItemRender<DailyGift | null | undefined> {
  /**
   * These are only declared, so no field initializer sets them to undefined over the children that
   * the skin provides.
   */
  declare title: Loader;
  declare titleTxt: TextField;
  declare tipsTxt: TextField;
  declare buyBtn: Button;
  declare getBtn: Button;
  declare proplist: List;

  protected override createChildren(): void {
    this.proplist.itemRenderer = ShowItemRender;
    this.buyBtn.on("touchTap", this.buy, this);
    this.getBtn.on("touchTap", this.fetch, this);
  }

  protected override dataChanged(): void {
    const { data, index } = this;
    if (!data) return;
    // Places after the third have no entry and keep their former title and picture.
    if (ranks[index]) [this.title.url, this.titleTxt.text] = ranks[index];
    this.tipsTxt.text = data.name;
    this.buyBtn.title = lang(5012, data.price);
    this.proplist.data = readDropText(data.reward);
    const paid: readonly number[] = MyData.Activity303info?.hasRewardId ?? [];
    this.setPage("contentType", 0);
    this.setPage("isLimit", 0);
    // Converting to a string treats 0 and "0" alike. Any other value leaves the gift on sale.
    this.setPage("canbuy", String(data.leftIdTimes) === "0" ? 1 : 0);
    this.setPage("gettype", paid.includes(Number(data.id)) ? 1 : 0);
  }

  private setPage(controller: string, page: number): void {
    this.ui.getController(controller)!.selectedIndex = page;
  }

  private buy(): void {
    const { goodsid, price, name } = this.data!;
    net.genPayOrder(goodsid, Number(price), name);
  }

  private fetch(): void {
    // The state is requested only after the reward has been answered, so that it already includes
    // this gift.
    net.GetSuperGiftsDayReward(Number(this.data!.id), () => net.GetSuperGiftsDayinfo(showGifts));
  }
}

function showGifts(gifts: unknown): void {
  // Stored before the event, because rows that are redrawn in response read the paid ids from
  // here.
  MyData.Activity303info = gifts;
  EventMgr.dispatch("REFRESH_DAILYGIFTS");
}
