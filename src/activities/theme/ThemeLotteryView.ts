/*
 * Runs a draw whose light circles a ring of prizes and stops at the one that was won. A tap goes
 * through `ask`, which lets `turn` admit one request at a time; the answer reaches `onDrawn`,
 * which stores the result and starts the light. The result is shown when the light stops or the
 * page closes. Meanwhile `draw` refuses to update the page, and the end of the turn asks for a
 * fresh drawing. The state of the draws is read from ActivityThemeData, and `rest` carries the
 * position of the light from one draw to the next.
 */
import type {
  ThemeLotteryView as layout,
  ThemePrize as prizeLayout,
} from "#assets/ui/ActivityTheme/ThemeLotteryView.ts";
import { register } from "#declarations/classes.ts";
import { secondsUntil } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import type { View } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { amountOf } from "#services/money/accounts.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { OneDraw } from "../draws/OneDraw.ts";
import { RunningLight } from "../draws/RunningLight.ts";
import { dynamicNews, dynamicPageOf } from "../pages/DynamicPage.ts";
import { ActivityThemeData, type LotteryRules, type Triple } from "./ActivityThemeData.ts";
import { ActivityThemeServices } from "./ActivityThemeServices.ts";
import { greatPrize, ThemePrizeCell } from "./ThemePrizeCell.ts";

/**
 * This must equal the border of the grid below: 2 * (6 + 7) - 4 = 22. The server counts places
 * from 1, while `ring`, the light and `rest` count from 0.
 */
const places = 22;
/** The names of the special places, by their numbers. */
const [doublePlace, blessingPlace] = [6, 17];
/**
 * With these sizes the cells are numbered 0 to 41, row by row. The ring runs 0 to 5, 11 to 41 down
 * the right side, 40 to 36 along the bottom, and 30 to 6 up the left side. The special places 6
 * and 17 fall on the upper right and lower left corners.
 */
const [columns, rows] = [6, 7];
const successStamp = 8;
/** The height of the bar when the blessing is full. */
const barHeight = 170;

/** The cell of the grid for each place of the ring, clockwise from the upper left corner. */
const ring = [
  ...Array.from({ length: columns }, (_, x) => x),
  ...Array.from({ length: rows - 1 }, (_, y) => (y + 2) * columns - 1),
  ...Array.from({ length: columns - 1 }, (_, x) => rows * columns - 2 - x),
  ...Array.from({ length: rows - 2 }, (_, y) => (rows - 2 - y) * columns),
];

interface Drawn {
  /**
   * The places that were won, counted from 1. The first one decides where the light stops, also in
   * a draw of ten.
   */
  m_vecDrawHole: number[];
  m_jsonDrop: Drop | [] | null;
}

/** The draws of a theme. */
export class ThemeLotteryView extends dynamicPageOf<
  typeof layout,
  LotteryRules,
  unknown,
  "milestone" | "rays"
>("ActivityTheme/ThemeLotteryView") {
  milestone = onChild(ShowItemRender);
  rays = onChild(DBGraphRender);
  /**
   * The blessing is read from ActivityThemeData and not from the page's progress, so its own event
   * is added to the usual ones.
   */
  protected override readonly news = [...dynamicNews, GameEvent.ACTIVITY_THEME_BLESS_UP];
  /**
   * The callback draws the page again after a turn, which brings in the changes that `draw`
   * skipped while the turn was busy.
   */
  private readonly turn = new OneDraw("正在抽奖，马上就有结果", () => this.invalidateProperties());
  private readonly light = new RunningLight({
    places,
    length: 5,
    // The light slows down towards its goal: the value is 40 at first, 80 with fewer than 15 steps
    // left, and 120 with fewer than 5.
    pace: (left) => (left < 5 ? 120 : left < 15 ? 80 : 40),
    show: (lit) => this.shine(lit),
  });
  /** The place where the light has stopped, counted from 0. */
  private rest = 0;

  override get money(): number[] {
    // Until the rules are there, the currency of the draw is 0, and the filter removes it.
    return [MoneyType.DIADOM, this.info?.common.cost1[1] ?? 0, MoneyType.shuijin].filter(Boolean);
  }

  protected override createChildren(): void {
    this.prizeList.itemRenderer = ThemePrizeCell;
    this.btnOne.on("touchTap", () => this.ask(1), this);
    this.btnTen.on("touchTap", () => this.ask(10), this);
    this.btnShop.on("touchTap", () => openScreen(WindowType.ThemeLotteryShopView), this);
    this.btnHelp.on("touchTap", () => openScreen(WindowType.HelpTipsView, this.info?.common.help), this);
    this.btnShop.icon = R.getMoneyIcon(MoneyType.shuijin) ?? "";
    this.rays.load("ui_cjbj");
    this.rays.setAction("wait");
  }

  protected override draw({ common, tentimes }: LotteryRules): void {
    // Changes by the draw would reveal its result.
    if (this.turn.isBusy) return;
    // The first draw of a day is free. A count that is missing is treated like a count of 0.
    const isFree = !ActivityThemeData.draws?.dailyDrawCount;
    this.showRing();
    this.showMilestone(tentimes);
    this.showBlessing();
    this.showPrice(this.btnOne, common.cost1, isFree);
    this.showPrice(this.btnTen, common.cost10);
    this.showFree(isFree);
  }

  private showRing(): void {
    const prizes = ActivityThemeData.getLotteryList();
    // Cells inside the ring are not found, which gives index -1 and therefore null. A place whose
    // prize is missing from the list becomes null as well.
    this.prizeList.data = Array.from({ length: columns * rows }, (_, at) => prizes[ring.indexOf(at)] ?? null);
    // The new list data says nothing about the light, so it is put back at the place where it last
    // stopped.
    this.light.stop(this.rest);
    const cell = this.cellAt(doublePlace - 1);
    if (cell) cell.twice.visible = ActivityThemeData.draws?.double === 2;
  }

  /** Shows the additional rewards for the next draws of ten. */
  private showMilestone(milestones: LotteryRules["tentimes"]): void {
    const done = ActivityThemeData.draws?.tenDrawCount ?? 0;
    // Takes the first milestone beyond the draws of ten done so far, which relies on the rules
    // listing them in ascending order. With 0 done and a milestone at 2, the text shows 2 to go.
    const next = milestones.find(({ id }) => id > done);
    this.milestonePlate.visible = this.milestoneTxt.visible = this.milestone.ui.visible = Boolean(next);
    if (!next) return;
    const [type, itemID, count] = next.reward;
    this.milestone.data = { type, itemID, count };
    this.milestoneTxt.setVar("count", next.id - done);
  }

  private showBlessing(): void {
    const { blessing, tube } = this;
    const share = ActivityThemeData.blessing;
    this.blessTxt.text = `[color=#00dc46]${share}[/color]/100`;
    // A blessing of 50 gives a height of 85. The next line moves the top by the same amount, so
    // the lower edge stays fixed and the bar grows upwards. A full bar sits in the middle of the
    // tube.
    blessing.height = (barHeight * share) / 100;
    blessing.y = tube.y + (tube.height + barHeight) / 2 - blessing.height;
  }

  /**
   * A free draw shows 0 and the red dot, and its color ignores the player's balance. The draw of
   * ten leaves out the last argument and so is never shown as free.
   */
  private showPrice(button: ThemeLotteryView["btnOne"], [, id, price]: Triple, isFree = false): void {
    button.icon = R.getMoneyIcon(id) ?? "";
    button.cost.text = String(isFree ? 0 : price);
    button.cost.color = isFree || Number(amountOf(id)) >= price ? 0xffffff : 0xff5a4e;
    button.imgRed!.visible = isFree;
  }

  private showFree(isFree: boolean): void {
    // An earlier countdown on this label has to stop first, or it would go on writing over the
    // text for the free draw.
    TimerUtils.removeTime(this.freeTxt);
    if (isFree) this.freeTxt.text = "今天第一抽不花钱";
    else {
      // Counts to midnight by the server's clock, as a difference in the player's own clock would
      // shift the time of the free draw.
      countDown(this.freeTxt, {
        seconds: secondsUntil("00:00", MyData.serverTime),
        text: "[color=#00dc46]${0}[/color]后免费",
        onEnd: () => (this.freeTxt.text = ""),
      });
    }
  }

  // Draws

  private ask(count: number): void {
    // While a turn is pending, another tap sends no request. A refusal gives the turn back before
    // it offers coins, so the player can draw again.
    this.turn.begin((refused) => {
      const onRefusal = () => {
        refused();
        this.offerCoins(count);
      };
      ActivityThemeServices.ins.reqLottery(count, (drawn) => this.onDrawn(drawn as Drawn), this, onRefusal);
    });
  }

  /** If the player has too few coins, shows him where to get more. */
  private offerCoins(count: number): void {
    const { cost1, cost10 } = this.info?.common ?? {};
    const price = count === 1 ? cost1 : cost10;
    // The answer may arrive after the page was left, and then no offer is made.
    if (price && this.isOnStage) UIUtils.checkItemOrMoneyCount(price[1], Shortage.offerQuietly, price[2]);
  }

  private onDrawn(drawn: Drawn): void {
    const [stop] = drawn.m_vecDrawHole;
    // The result is stored before anything can end the turn. Thus it is shown even if there is no
    // place to stop at or the page is already closed.
    this.turn.keep(() => this.showResult(drawn));
    if (!stop || !this.isOnStage) return this.turn.end();
    // Three rounds plus the way from the old place to the new one. From rest 0 to place 3 this is
    // 65 + 3 - 0 = 68 steps, and 68 modulo 22 is 2, which is place 3 counted from 0. The result
    // lies between 45 and 87, so the light makes at least two rounds. The old `rest` is needed
    // here, so it is replaced afterwards.
    const steps = 3 * places - 1 + stop - this.rest;
    this.rest = stop - 1;
    this.light.run(steps, () => this.turn.end());
  }

  private showResult({ m_vecDrawHole: won, m_jsonDrop: drop }: Drawn): void {
    // The drop may be null or an array instead of a map of rewards, and then no window opens.
    if (drop && !Array.isArray(drop)) openScreen(WindowType.GainitemView, drop);
    if (won.includes(greatPrize)) PopupLabelService.instance.showSuccessEffect(successStamp);
    // The effect measures cells on the stage, so it is left out when the result is shown after the
    // page was closed.
    if (won.includes(blessingPlace) && this.isOnStage)
      TimerManager.ins().doTimer(100, 6, this.flyBlessing, this);
  }

  private flyBlessing(): void {
    const middleOf = ({ x, y, width, height }: Record<"x" | "y" | "width" | "height", number>) =>
      [x + width / 2, y + height / 2] as const;
    const from = middleOf(this.cellAt(blessingPlace - 1)!.rectToStage());
    const [x, y] = middleOf(this.blessTxt.rectToStage());
    PopupLabelService.iconMoveEffect(MoneyType.zhufuzhi, ...from, 800, x, y - 90);
  }

  // The ring

  private cellAt(place: number): View<typeof prizeLayout> | undefined {
    // Takes a place counted from 0, so the named places are passed with 1 taken off. The cell can
    // be undefined, and callers check this or rely on the page being shown.
    return this.prizeList.cellAt(ring[place]!) as View<typeof prizeLayout> | undefined;
  }

  private shine(lit: readonly number[]): void {
    for (let place = 0; place < places; place++) {
      // The position in `lit` is the distance from the head of the light. The five places get an
      // opacity of 1, 0.85, 0.7, 0.55 and 0.4, and the others are dark.
      const steps = lit.indexOf(place);
      const cell = this.cellAt(place);
      if (cell) cell.light.alpha = steps < 0 ? 0 : 1 - 0.15 * steps;
    }
  }

  override onHide(): void {
    super.onHide();
    // The light stops first, then leaving the turn releases a result that is still held back. The
    // timers are removed last, so that one started by this result would be removed too.
    this.light.stop();
    this.turn.leave();
    TimerManager.ins().removeAll(this);
  }
}
register("ThemeLotteryView", ThemeLotteryView);
