/*
 * Shows the daily gifts for the player's VIP level, with their remaining purchases and the option
 * to renew them. `draw` combines rules, progress and texts into a `Gift` for each cell, so the
 * cells need no lookup of the rules. Free gifts and resets go through `ActivityThemeServices`,
 * while paid gifts start a pay order. A reset is confirmed by the player first.
 */
import type {
  DailyGiftActivityItem as rowLayout,
  DailyGiftActivityView as layout,
} from "#assets/ui/ActivityTheme/DailyGiftActivityView.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { dynamicPageOf } from "../pages/DynamicPage.ts";
import { ActivityThemeServices } from "./ActivityThemeServices.ts";
import { bandOf, type DailyGift, type DailyGiftProgress, type DailyGiftRules } from "./dailyGifts.ts";

/**
 * The two values that `dailyGiftOpt` takes as its type.
 */
const [takeFree, reset] = [1, 2];
const pictures = ["gift1", "gift2", "gift3"];

/**
 * A gift from the rules together with what `draw` computes for its cell.
 */
interface Gift extends DailyGift {
  title: string;
  tip: string;
  left: number;
  isRecommended: boolean;
  onReset(): void;
}

class DailyGiftActivityItemRender extends cellOf<typeof rowLayout, Gift>() {
  protected override createChildren(): void {
    this.itemList.itemRenderer = ShowItemRender;
    this.freeBtn.on("touchTap", () => ActivityThemeServices.ins.dailyGiftOpt(takeFree), this);
    this.buyBtn.on("touchTap", this.order, this);
    this.resetBtn.on("touchTap", () => this.data.onReset(), this);
  }

  protected override dataChanged(): void {
    const { title, tip, left, score, prize, Price, isRecommended } = this.data;
    // Gifts beyond the third share the last picture: index 1 gives "gift2", and index 5 is cut to
    // 2 and gives "gift3".
    this.giftImg.url = `ui://ActivityTheme/${pictures[Math.min(this.index, pictures.length - 1)]}`;
    this.titleTxt.text = title;
    this.tipTxt.text = tip;
    this.itemList.data = ItemMgr.getItemDataListByDropList(prize);
    this.limitTxt.setVar("count", left);
    this.buyBtn.title = lang(20_141, Price);
    // The cell and its buy button have a controller of the same name, and both must show the same
    // page.
    this.pages.advice = this.buyBtn.pages.advice = isRecommended ? "recommended" : "none";
    // Two facts choose among four pages: whether any are left and whether the gift has a `score`.
    // A paid gift with none left is "spent", a free one is "taken".
    if (left) this.pages.state = score ? "paid" : "free";
    else this.pages.state = score ? "spent" : "taken";
  }

  private order(): void {
    const { score, Price, title } = this.data;
    // `score` identifies the goods in the pay order. A free gift has none, so this method is meant
    // for paid gifts only.
    net.genPayOrder(score!, Price, title);
  }
}

/** The gifts of the day. One is free; the others cost money. */
export class DailyGiftActivityView extends dynamicPageOf<typeof layout, DailyGiftRules, DailyGiftProgress>(
  "ActivityTheme/DailyGiftActivityView",
) {
  protected override createChildren(): void {
    this.giftList.itemRenderer = DailyGiftActivityItemRender;
  }

  private get resetsLeft(): number {
    // With 3 resets allowed and 1 used, 2 are left. The result is 0 while the rules are absent and
    // does not fall below 0.
    return Math.max(0, (this.info?.common.updateNum ?? 0) - (this.progress?.data?.resetTimes ?? 0));
  }

  protected override draw(rules: DailyGiftRules): void {
    this.hintTxt.setVar("num", this.resetsLeft);
    const taken = this.progress?.data?.repeatTimes ?? {};
    const giftOf = (id: number): Gift => {
      const gift = rules.gift[id]!;
      // Each gift needs an entry in `languageConfig`: the number of its title, then that of its
      // tip.
      const [title, tip] = rules.languageConfig.gift[id]!.map((text) => lang(text));
      const left = Math.max(0, gift.repeatTimes - (taken[id] ?? 0));
      const words = { title: title!, tip: tip! };
      // The spread makes a new object, so the recommendation set below does not change the shared
      // rules.
      return { ...gift, ...words, left, isRecommended: false, onReset: () => this.askForReset() };
    };
    // On Apple's phones, nothing may be sold outside Apple's own shop.
    const isShown = ({ score }: Gift) => !score || system() !== "iOS";
    const gifts = (bandOf(rules, MyData.user.vip)?.giftID ?? []).map(giftOf).filter(isShown);
    // The first paid gift that can still be bought is recommended. The search comes after the
    // filter, so a hidden gift is not chosen.
    const next = gifts.find(({ score, left }) => score && left);
    if (next) next.isRecommended = true;
    this.giftList.data = gifts;
  }

  private askForReset(): void {
    // The confirmation gets the method and its owner separately, because `reset` needs the page as
    // `this`.
    openScreen(WindowType.ConfirmView, {
      title: lang(842),
      content: lang(26_280, this.resetsLeft, this.info?.common.updateNum),
      onConfirm: this.reset,
      thisObj: this,
    });
  }

  private reset(): void {
    // The number is checked again here, as it may have changed while the question was open. The
    // argument `reset` is the constant 2 from the top, not this method.
    if (this.resetsLeft) ActivityThemeServices.ins.dailyGiftOpt(reset);
    else TipsViewSystem.show(lang(26_126));
  }
}
register("DailyGiftActivityView", DailyGiftActivityView);
