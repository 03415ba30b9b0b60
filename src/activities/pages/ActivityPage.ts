import type { redNewType } from "#declarations/activities.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { ChildOf, ClassOf, Layout } from "#kit/layout/layout.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { lightFlagged } from "#services/redDots/flags.ts";
import { EventMgr, type EventName } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { GameWindowPage } from "#shell/windows/GameWindowPage.ts";
import { ActivityService } from "../ActivityService.ts";
import { forEver } from "../registry/timeWindow.ts";

/** A request of `net`: some values, then what hears of the answer. */
type Request<Values extends unknown[] = any[]> = (...args: Values) => void;

const answers = MyData as unknown as Record<string, unknown>;

/** What is over may begin anew at once, as with a new week: so many seconds later the server has said so. */
const patience = 2;

/** What is opened from the pages of activities, and has no use once they are over. */
const companions = [
  "ActivChallengeRank",
  WindowType.Activity404HeroView,
  WindowType.Activity404RewardView,
  WindowType.ActivityNonRechargeRankView,
  WindowType.ActivityNonRechargeRewardView,
  "ChallengeRankView",
  "LimitRecruitRewardView",
  WindowType.LimiteShopMainView,
  WindowType.ThemeBossAchieveView,
  WindowType.ThemeBossPreviewView,
  WindowType.ThemeLotteryShopView,
  WindowType.ShopBuyTipView,
];

/**
 * A page of an activity: it asks the server how far the player is, shows that, and asks again after each claim. The window
 * around it shows its name and the time that is left, and hears with "answer" whether there is something to show.
 */
export abstract class ActivityPage<Info = any> extends GameWindowPage {
  /** The request of `net` that tells how far the player is. */
  protected abstract readonly question: Request;
  /** Events of the game after which the server is asked again. */
  protected readonly news: readonly EventName[] = [];
  private isLate = false;
  private askedAt = 0;
  /** The claim whose result is not seen yet. */
  private claimed: readonly unknown[] = [];

  /** The currencies that the window shows at its top, beside those of the prices on the page. */
  get money(): readonly number[] {
    return [];
  }

  /** What the question is given. */
  protected get asked(): readonly unknown[] {
    return [];
  }

  /** Shows the answer. It runs at every change; what is shown may be gone by the next one. */
  protected abstract draw(info: Info): void;

  // Which activity it is

  /** The id of its row: a window that was opened for a part of the page gives that as well. */
  get rowId(): number {
    return Number(typeof this.data === "object" ? this.data?.id : this.data);
  }

  get part(): number {
    return Number(this.data?.index ?? 0);
  }

  /** Nothing for an activity of the table `iconInfo`, which has one number only. */
  get row(): TableRow<"activity"> | undefined {
    return JsonTableMgr.getByKey(ConfigType.activity, this.rowId);
  }

  /** The number under which the server knows the activity. */
  get activityId(): number {
    return this.row ? Number.parseInt(this.row.activityId, 10) : this.rowId;
  }

  // Time

  /** When the activity ends, in seconds; −1 for never. What is not listed any more is over. */
  private get lastMoment(): number {
    if (this.row) return MyData.limitActivity[this.activityId]?.LeftTime ?? 0;
    const left = ActivityService.instance.getActivityLeftTime(this.rowId);
    if (left === forEver) return -1;
    return left > 0 ? MyData.serverTime + left : 0;
  }

  /** When what the page shows ends. A page whose offers come back sooner says when that is. */
  get endTime(): number {
    return this.lastMoment;
  }

  /** The time is over: of the offers, which then come anew, or of the whole activity, in which case it says so. */
  onTimeUp(): boolean {
    const longAgo = MyData.serverTime - patience;
    const end = this.lastMoment;
    if (end < 0 || end > MyData.serverTime) {
      if (this.askedAt <= longAgo) this.refresh();
      return false;
    }
    if (end > longAgo) return false;
    if (this.isLate) return true;
    this.isLate = true;
    for (const name of companions) FairyGUI.close(name);
    TipsViewSystem.show(lang(416));
    EventMgr.dispatch(GameEvent.NON_RECHARGE_CLOSE);
    return true;
  }

  // Questions and claims

  override onShow(): void {
    this.isLate = false;
    for (const event of [GameEvent.CLIENT_NEW_DAY_UPDATE, ...this.news])
      EventMgr.addEventListener(event, this.refresh, this);
    this.refresh();
  }

  override onHide(): void {
    EventMgr.removeEvents(this);
  }

  refresh(): void {
    this.askedAt = MyData.serverTime;
    this.question(...this.asked, this.take, this, () => {
      this.claimed = [];
      this.emit("answer", Boolean(this.info));
    });
  }

  /** The last answer, which is also the first thing that is seen at the next showing. */
  protected get info(): Info | null | undefined {
    return answers[this.answerName] as Info | null | undefined;
  }
  protected keep(info: Info): void {
    answers[this.answerName] = info;
  }

  /** Both tables have activities of their own under the same numbers. */
  private get answerName(): string {
    return this.row ? `Activity${this.row.activityId}info` : `ownActivity${this.rowId}`;
  }

  private take(info: Info): void {
    this.claimed = [];
    this.keep(info);
    this.emit("answer", true);
    this.invalidateProperties();
  }

  /**
   * Sends a claim, then asks again. Of a refusal the player is told. A second tap before the answer is seen means the same
   * claim, not the next one.
   */
  claim(request: Request, ...values: unknown[]): void {
    const claim = [request, ...values];
    if (claim.every((part, index) => part === this.claimed[index])) return;
    this.claimed = claim;
    request(...values, this.refresh, this, () => (this.claimed = []));
  }

  /** Whether something waits here. */
  protected lightDot(flag: redNewType, isWaiting: boolean): void {
    lightFlagged(flag, `V_ACTIVE_${this.activityId}`, isWaiting);
  }

  protected override commitProperties(): void {
    const { info } = this;
    // Nobody buys or claims before it is known what he has.
    this.ui.visible = Boolean(info);
    if (info) this.draw(info);
  }
}

/** The base of a page: `class FundView extends activityPageOf<typeof layout, HPFund>("ActivityWonderfulView/FundView")`. */
export function activityPageOf<L extends Layout, Info, Own extends ChildOf<L> = never>(
  address: string,
): ClassOf<L, ActivityPage<Info>, Own> {
  return fromLayout<L, ActivityPage<Info>, Own>(ActivityPage<Info>, () => address.split("/"));
}
