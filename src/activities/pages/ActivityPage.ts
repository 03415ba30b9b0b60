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

/** A request of `net`: some values, followed by the callbacks. */
type Request<Values extends unknown[] = any[]> = (...args: Values) => void;

const answers = MyData as unknown as Record<string, unknown>;

/**
 * In seconds: an activity may begin again right after its end, for example with a new week. After this time, the
 * server has reported it.
 */
const patience = 2;

/** Windows that are opened from activity pages. They are closed when the activity ends. */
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
 * A page of an activity. It requests the player's progress, shows it, and requests it again after each claim. The
 * surrounding window shows the name and the remaining time. "answer" tells the window whether the page has something
 * to show.
 */
export abstract class ActivityPage<Info = any> extends GameWindowPage {
  /** The request of `net` for the player's progress. */
  protected abstract readonly question: Request;
  /** Events after which the request is sent again. */
  protected readonly news: readonly EventName[] = [];
  private isLate = false;
  private askedAt = 0;
  /** The last claim, until its result is shown. */
  private claimed: readonly unknown[] = [];
  /** The last claim whose result has arrived. The next frame shows it. */
  private answered: readonly unknown[] = [];

  /** Currencies that the window shows at its top, in addition to those of the prices on the page. */
  get money(): readonly number[] {
    return [];
  }

  /** The arguments of the question. */
  protected get asked(): readonly unknown[] {
    return [];
  }

  /** Shows the answer. It runs after each change, and the next answer may contain less. */
  protected abstract draw(info: Info): void;

  // The activity of the page

  /** The id of the activity's row. If the window was opened for a part of the page, `data` contains both. */
  get rowId(): number {
    return Number(typeof this.data === "object" ? this.data?.id : this.data);
  }

  get part(): number {
    return Number(this.data?.index ?? 0);
  }

  /** Undefined for activities of the table `iconInfo`, which have only one number. */
  get row(): TableRow<"activity"> | undefined {
    return JsonTableMgr.getByKey(ConfigType.activity, this.rowId);
  }

  /** The server's number for the activity. */
  get activityId(): number {
    return this.row ? Number.parseInt(this.row.activityId, 10) : this.rowId;
  }

  // Time

  /** The end of the activity in seconds; −1 for never. If the activity is no longer listed, it is over. */
  private get lastMoment(): number {
    if (this.row) return MyData.limitActivity[this.activityId]?.LeftTime ?? 0;
    const left = ActivityService.instance.getActivityLeftTime(this.rowId);
    if (left === forEver) return -1;
    return left > 0 ? MyData.serverTime + left : 0;
  }

  /** The end of what the page shows. Override it if the offers are renewed before the activity ends. */
  get endTime(): number {
    return this.lastMoment;
  }

  /**
   * Called at `endTime`. If only the offers have ended, requests the new ones. If the activity has ended, returns
   * true.
   */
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

  /** The last answer. It is shown at once when the page is opened again. */
  protected get info(): Info | null | undefined {
    return answers[this.answerName] as Info | null | undefined;
  }
  protected keep(info: Info): void {
    answers[this.answerName] = info;
  }

  /** The two tables use the same numbers for different activities. */
  private get answerName(): string {
    return this.row ? `Activity${this.row.activityId}info` : `ownActivity${this.rowId}`;
  }

  private take(info: Info): void {
    this.answered = this.claimed;
    this.keep(info);
    this.emit("answer", true);
    this.invalidateProperties();
  }

  /**
   * Sends a claim and then requests the state again. The player gets a notice of a refusal. Until the result is shown,
   * a second tap counts as the same claim and not as the next one.
   */
  claim(request: Request, ...values: unknown[]): void {
    const claim = [request, ...values];
    if (claim.every((part, index) => part === this.claimed[index])) return;
    this.claimed = claim;
    request(...values, this.refresh, this, () => (this.claimed = []));
  }

  /** Turns the page's red dot on or off. */
  protected lightDot(flag: redNewType, isWaiting: boolean): void {
    lightFlagged(flag, `V_ACTIVE_${this.activityId}`, isWaiting);
  }

  protected override commitProperties(): void {
    if (this.claimed === this.answered) this.claimed = [];
    const { info } = this;
    // The page is hidden until the player's state is known, so that he cannot buy or claim anything before.
    this.ui.visible = Boolean(info);
    if (info) this.draw(info);
  }
}

/**
 * The base class of a page: `class FundView extends activityPageOf<typeof layout,
 * HPFund>("ActivityWonderfulView/FundView")`.
 */
export function activityPageOf<L extends Layout, Info, Own extends ChildOf<L> = never>(
  address: string,
): ClassOf<L, ActivityPage<Info>, Own> {
  return fromLayout<L, ActivityPage<Info>, Own>(ActivityPage<Info>, () => address.split("/"));
}
