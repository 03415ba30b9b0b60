/*
 * Fills a wheel of 18 prizes, prices its draws and runs a light to the prize that was won. The
 * service's data pass through fill into the cells and the two price buttons. A tap checks the
 * daily limit and the cost, then ask sends the request, and onDrawn stores the result before it
 * either starts the light or ends the draw at once. The OneDraw in turn is shared by these steps:
 * while it is busy, cells and prices keep their old state, so the prize is not given away early.
 */
import type { HappyTurn as layout, HappyTurnItem as itemLayout } from "#assets/ui/ActivityGroup/happyTurn.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import { ShownMoney } from "#home/bars/ShownMoney.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Component } from "#kit/Component.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { dropOf } from "#net/requests/rewards.ts";
import type { HPActivity403DrawRet, HPPushActivity403InfoRet } from "#schema/Activity_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { signal } from "#shell/sound/signal.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { askBeforeFillingUp } from "#recruitment/fillingUp.ts";
import { ActivityGroupService } from "../draws/ActivityGroupService.ts";
import { OneDraw } from "../draws/OneDraw.ts";
import { RunningLight } from "../draws/RunningLight.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";

/** The last place, counted from 1. After it, the light is off for one step. */
const MAX_ITEM_INDEX = 18;
/**
 * Milliseconds for one step of the light. The wheel's turning time is computed from it too, so
 * both finish together.
 */
const pace = 80;
const tens = 10;
const [white, red] = [0xffffff, 0xff0000];
/** The places of the main prizes, by their grades. */
const grand = [1, 5, 10, 14];
/**
 * Indexed by type from dataChanged; the empty first entry is for places without a main prize.
 */
const grades = ["", "特等奖", "一等奖", "二等奖", "三等奖"];
const noBarsToday = "今日金条抽奖次数不足";

interface WheelPrize {
  id: number;
  /** Its place, counted from 1. */
  index: number;
  /** 1 if the prize could be won only once and is gone. */
  state: number;
  /** The brightness of the light on this prize: 1 for its head, 2 and 3 for its tail, 0 for none. */
  effect: number;
}

/** A prize on the wheel. */
class HappyTurnItemRender extends cellOf<typeof itemLayout, WheelPrize | null, "item">() {
  item = onChild(ShowItemRender);

  /**
   * A place without data is hidden, and its old contents are left as they were.
   */
  protected override dataChanged(): void {
    this.ui.visible = Boolean(this.data);
    if (!this.data) return;
    const { id, index, state, effect } = this.data;
    // Place 5 is second in grand, so type is 2 and the label is 一等奖. Place 6 is missing there: -1
    // + 1 gives 0 and an empty label.
    const type = grand.indexOf(index) + 1;
    // The pattern takes the first item of the reward; further items would not be seen on the
    // wheel.
    [this.item.data] = readDropText(ActivityGroupService.instance.getConfig403ById(id)?.reward);
    // The names of these three variables are also the names of the controllers in the layout, so
    // renaming one breaks the lookup.
    for (const [controller, page] of Object.entries({ effect, state, type }))
      (this.ui as Component).getController(controller)!.selectedIndex = page;
    this.grade.text = grades[type]!;
  }
}

/** The lucky wheel. One draw a day is free. Further draws cost tokens, or gold bars if tokens are missing. */
export class HappyTurn extends activityPageOf<typeof layout, HPPushActivity403InfoRet>(
  "ActivityGroup/HappyTurn",
) {
  private readonly service = ActivityGroupService.instance;
  /**
   * Field initialisers run from top to bottom, so service has to be declared above this line.
   */
  protected override readonly question = this.service.net_403Info;
  private readonly cells: HappyTurnItemRender[] = [];
  private readonly turn = new OneDraw("正在抽奖", () => this.fill());
  /**
   * There are 19 places for 18 cells. Place 18, counted from 0, matches no cell, which gives the
   * dark step. When no steps are left, the pace is 0 and the end is not delayed.
   */
  private readonly light = new RunningLight({
    places: MAX_ITEM_INDEX + 1,
    length: 3,
    pace: (left) => (left ? pace : 0),
    show: (lit) => this.showLight(lit),
  });

  /**
   * The first entry of the cost list is the token and the second the gold bars; fillUp relies on
   * the same order.
   */
  private get token(): ShowItem {
    return ActivityGroupService.ACTIVITY_403_COST[0]!;
  }

  override get money(): number[] {
    return [this.token.itemID, MoneyType.DIADOM];
  }

  protected override createChildren(): void {
    // Cells are pushed in the order of their places, so cells[0] is turnItem1. fill, onDrawn and
    // showLight convert between the two countings by adding 1.
    for (let place = 1; place <= MAX_ITEM_INDEX; place++) {
      const cell = new HappyTurnItemRender();
      cell.skinName = this.ui.child(`turnItem${place}`) as Component;
      this.cells.push(cell);
    }
    this.tokenIcon.url = R.getMoneyIcon(this.token.itemID) ?? "";
    // On Apple's phones there is no page of packs.
    this.addBtn.visible = system() !== "iOS";
    this.addBtn.on("touchTap", () => EventMgr.dispatch("Activity403JumpShop", "HappyTurnShop"), this);
    this.onceBtn.on("touchTap", this.drawOnce, this);
    this.tenBtn.on("touchTap", this.drawTen, this);
  }

  override onShow(): void {
    super.onShow();
    RedMgr.register("V_ACTIVE_403_1", this.onceBtn, this);
    // Changes in the bag or in the shown money refresh the prices alone; the cells wait for fill.
    for (const event of [GameEvent.updateItem, GameEvent.moneyShown])
      EventMgr.addEventListener(event, this.showPrices, this);
  }

  /**
   * Light and wheel stop at once, but a draw under way is not lost: its result still opens after
   * the player has left, even if the answer comes later.
   */
  override onHide(): void {
    super.onHide();
    RedMgr.removeAll(this);
    this.light.stop();
    stopTweens(this.wheel);
    this.turn.leave();
  }

  /** News that come while the light is running are shown after it has stopped. */
  protected override draw(): void {
    if (!this.turn.isBusy) this.fill();
  }

  private fill(): void {
    const info = this.service.activity403Info;
    // Reached before the first answer or after the page has been left; there is nothing to show
    // then.
    if (!info || !this.isOnStage) return;
    this.service.check403Red();
    const wins = new Map(info.itemData.map(({ id, num }) => [id, num]));
    for (const [place, cell] of this.cells.entries()) {
      const id = info.items[place];
      const isOnce = id !== undefined && this.service.getConfig403ById(id)?.limitNum === 1;
      // A prize with limitNum 1 that was won once gets state 1. One with another limit stays at 0,
      // however often it was won.
      const state = Number(isOnce && (wins.get(id) ?? 0) > 0);
      // A missing id gives null, which hides the cell. The new data also put out the light with
      // effect 0, so this must not run while the light is moving.
      cell.data = id === undefined ? null : { id, index: place + 1, state, effect: 0 };
    }
    this.showPrices();
  }

  // Prices

  private showPrices(): void {
    const info = this.service.activity403Info;
    if (!info) return;
    const { dailyFreeTimes, dailyLimit } = info;
    // dailyLimit is the number of gold bar draws still left today, not the maximum: drawOnce
    // refuses at 0 and drawTen below 10.
    this.statusTxt.text = `今日金条抽奖次数：${dailyLimit}/${ActivityGroupService.ACTIVITY403_DAILY_LIMIT}`;
    this.tokenTxt.text = String(ShownMoney.inst.amountOf(this.token.itemID));
    // A token among the prizes would change the prices before the light has stopped.
    if (this.turn.isBusy) return;
    const [once] = this.service.get403CostByTimes(1)!;
    this.showPrice(this.onceBtn, once!, dailyFreeTimes > 0);
    // The last entry is the one shown: gold bars if they have to be added to the tokens, otherwise
    // the single cost.
    this.showPrice(this.tenBtn, this.service.get403CostByTimes(tens)!.at(-1)!);
  }

  /** If tokens and gold bars are paid together, only the gold bars are shown. */
  private showPrice(button: typeof this.onceBtn, { itemID, count }: ShowItem, isFree = false): void {
    button.icon = R.getMoneyIcon(itemID) ?? "";
    button.cost.text = isFree ? "免费" : String(count);
    // The colour depends on what is in the bag, and a free draw is white whatever the player owns.
    button.cost.color = isFree || BagService.instance.checkEnough(itemID, count) ? white : red;
  }

  // Draws

  private drawOnce(): void {
    const info = this.service.activity403Info;
    if (!info) return;
    // A free draw goes ahead of the checks, so neither an empty bag nor a used-up daily limit
    // stops it.
    if (info.dailyFreeTimes > 0) return this.ask(1);
    for (const { itemID, count } of this.service.get403CostByTimes(1)!) {
      // The daily limit applies to gold bars; a draw paid with a token passes even when the limit
      // is 0.
      if (itemID === MoneyType.DIADOM && info.dailyLimit <= 0) return TipsViewSystem.show(noBarsToday);
      if (!BagService.instance.checkEnough(itemID, count, true, Shortage.tell)) return;
    }
    this.ask(1);
  }

  private drawTen(): void {
    const info = this.service.activity403Info;
    if (!info) return;
    const cost = this.service.get403CostByTimes(tens)!;
    const paid = cost.find(({ itemID }) => itemID === MoneyType.DIADOM);
    // Ten draws must be left even if gold bars replace only some of the tokens. With 4 tokens and
    // 9 draws left, the player is refused although 6 are missing.
    if (paid && info.dailyLimit < tens) return TipsViewSystem.show(noBarsToday);
    // Asked before the dialog opens, so that nobody confirms a payment while another draw is
    // running.
    if (this.turn.holdsUp()) return;
    // Two costs mean tokens plus gold bars, so paid was found above. With one cost, either kind
    // covers all ten draws and no question is needed.
    if (cost.length > 1) return this.fillUp(paid!.count);
    const [{ itemID, count }] = cost as [ShowItem];
    if (BagService.instance.checkEnough(itemID, count, true, Shortage.tell)) this.ask(tens);
  }

  /** Called if the player has some of the tokens: gold bars can replace the missing ones. */
  private fillUp(price: number): void {
    // The list holds the cost of one draw, so a count of 1 becomes 10 here.
    const [tickets, money] = ActivityGroupService.ACTIVITY_403_COST.map(
      ({ type, itemID, count }) => [type, itemID, tens * count] as const,
    );
    // The outer price is for the missing tokens, the inner one for ten draws paid in gold bars
    // alone. The request is sent from the callback, after the player has agreed.
    askBeforeFillingUp({ tickets: tickets!, money: money!, price }, () => this.ask(tens), {
      name: "十连抽",
      price: money![2],
    });
  }

  /**
   * The refusal callback goes along with the request, so that a refused draw frees the wheel for
   * the next one.
   */
  private ask(count: number): void {
    this.turn.begin((refused) => this.service.net_403Draw(count, this.onDrawn, this, refused));
  }

  private onDrawn({ goodsId }: HPActivity403DrawRet): void {
    // Stored first, because both ways out of this method finish with turn.end and need the result
    // by then.
    this.turn.keep(() => this.showResult(goodsId));
    // findIndex gives -1 for a prize that is not on the wheel, so place becomes 0 and the light is
    // skipped below.
    const place = this.cells.findIndex(({ data }) => data?.id === goodsId[0]?.id) + 1;
    if (!this.isOnStage || this.btnSkip.selected || goodsId.length > 1 || !place) return this.turn.end();
    // The draw is still busy, so this updates the limit and the token count but leaves the buttons
    // alone.
    this.showPrices();
    this.light.stop();
    // One full round of 19 steps, then on to the prize: place 5 takes 24 steps, or 1920 ms.
    const steps = MAX_ITEM_INDEX + 1 + place;
    this.light.run(steps, () => this.turn.end());
    // The angle is reset first, so each run makes three full turns from 0 instead of standing
    // still at 1080.
    tween(this.wheel)
      .set({ rotation: 0 })
      .to({ rotation: 1080 }, steps * pace, ease.sineOut);
  }

  /**
   * Sets the controllers directly, without new cell data. With lit [4, 3, 2], cell 4 gets 1, cell
   * 3 gets 2, cell 2 gets 3 and the others 0.
   */
  private showLight(lit: readonly number[]): void {
    for (const [place, { ui }] of this.cells.entries())
      (ui as Component).getController("effect")!.selectedIndex = lit.indexOf(place) + 1;
  }

  private showResult(won: HPActivity403DrawRet["goodsId"]): void {
    const rows = won.map(({ id, num }) => ({ row: this.service.getConfig403ById(id), num }));
    // One prize with a limit, of any size, is enough for the special sound.
    if (rows.some(({ row }) => row?.limitNum)) signal("draw_legend");
    // A reward of 2 items won 5 times is listed as 10.
    const gains = rows.flatMap(({ row, num }) =>
      readDropText(row?.reward).map(({ type, itemID, count }) => ({
        ItemType: type,
        ItemId: itemID,
        ItemCount: num * count,
      })),
    );
    openScreen(WindowType.GainitemView, dropOf(gains));
  }
}
register("HappyTurn", HappyTurn);
