/*
 * Sends the requests of the theme's draws, gifts and shops, and works out four red dots. Several
 * events lead to `checkRed`, which computes each dot anew from the activity's rules and the
 * player's progress. No state is kept here, so the checks can be repeated in any order. They do
 * rely on `MyData.user`, which `checkRed` tests first; whoever calls one of the public checks
 * directly must make sure that the user is set.
 */
import { ActivityType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { done, record } from "#net/requests/forms.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { ActivityService } from "../ActivityService.ts";
import { ActivityThemeData } from "./ActivityThemeData.ts";
import { bandOf, type DailyGiftRules, type DailyGiftProgress } from "./dailyGifts.ts";
import type { DailyShopProgress, DailyShopRules } from "./ThemeDailyShopView.ts";

const { THEME_DAILY_GIFT, THEME_LOTTERY, THEME_DAILY_SHOP, THEME_SCOREGIFT } = ActivityType;

const light = (activity: number, isLit: boolean) => RedMgr.updateValue(`V_THMEM_${activity}`, isLit);
const rulesOf = (activity: number) => ActivityService.instance.getDynamicActivityConfigById(activity);
/**
 * The result is unknown on purpose of typing: each check casts it to the progress type of its own
 * activity.
 */
const progressOf = (activity: number) =>
  ActivityService.instance.getDynamicActivityServerDataById(activity) as unknown;
/** The server sends an empty map as an empty list. */
const isEmptyList = (map: unknown) => Array.isArray(map) && !map.length;

/** The requests of the theme's activities, and their red dots. */
export class ActivityThemeServices extends BaseService {
  static get ins(): ActivityThemeServices {
    return services.get(this);
  }

  /**
   * The names stand in the order of the arguments, so the first argument of the call becomes
   * `m_nDrawCount`.
   */
  reqLottery = record(NetConst.GW_CLIENT_THEME_DRAW, ["m_nDrawCount"]);
  /** 1 takes today's free gift, 2 renews the others so that they can be bought again. */
  dailyGiftOpt = done(NetConst.GW_CLIENT_DAILY_GIFT_OPT, ["m_nType"]);
  shopBuy = done(NetConst.GW_CLIENT_THEME_DRAW_SHOP, ["m_nShopID", "m_nCount"]);
  private readonly buyDaily = done(NetConst.GW_CLIENT_THEME_DAILY_SHOP, ["m_nShopId", "m_nNum"]);

  /**
   * Buys one piece unless a count is given.
   */
  themeDailyShopBuy(gift: number, count = 1, callback?: () => void, owner?: unknown): void {
    this.buyDaily(gift, count, callback, owner);
  }

  override onStart(): void {
    const events = [
      GameEvent.ACTIVITY_DYNAMIC_UPDATE,
      GameEvent.ACTIVITY_END,
      GameEvent.rechargeDataResult,
      NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_LIST,
    ];
    for (const event of events) EventMgr.addEventListener(event, this.checkRed, this);
  }

  private checkRed(): void {
    // An event can arrive before there is a user, and the checks below read the user's VIP level.
    if (!MyData.user) return;
    this.updateThemeDailyGiftRed();
    this.checkLotteryRed();
    this.updateThemeDailyShopRed();
    this.checkThemeScoreGiftRed();
  }

  /** On if today's free gift was not taken. */
  updateThemeDailyGiftRed(): void {
    const rules: DailyGiftRules | undefined = rulesOf(THEME_DAILY_GIFT);
    const band = rules && bandOf(rules, MyData.user.vip);
    // Without rules, or without a band for the player's VIP level, there is nothing to take and
    // the dot goes out.
    if (!band) return light(THEME_DAILY_GIFT, false);
    const progress = progressOf(THEME_DAILY_GIFT) as DailyGiftProgress | null;
    // No progress, or an empty list in its place, means that nothing was taken yet. The return
    // also keeps the lines below from reading `repeatTimes` out of an empty list.
    if (!progress || isEmptyList(progress.data) || isEmptyList(progress.gift))
      return light(THEME_DAILY_GIFT, true);
    // A gift without a `score` is the free one.
    const free = band.giftID.find((id) => !rules.gift[id]?.score);
    // With `repeatTimes` 1 in the rules, a count of 0 or none leaves one to take, and a count of 1
    // leaves nothing.
    const isLeft = (id: number) => rules.gift[id]!.repeatTimes > (progress.data.repeatTimes[id] ?? 0);
    light(THEME_DAILY_GIFT, free !== undefined && isLeft(free));
  }

  /** On if there is a free draw today. */
  private checkLotteryRed(): void {
    // A missing count is treated like 0, so the dot is lit before the first draw is recorded.
    light(THEME_LOTTERY, Boolean(rulesOf(THEME_LOTTERY)) && !ActivityThemeData.draws?.dailyDrawCount);
  }

  /** On if something in the shop is free. */
  updateThemeDailyShopRed(): void {
    const rules: DailyShopRules | undefined = rulesOf(THEME_DAILY_SHOP);
    const progress = progressOf(THEME_DAILY_SHOP) as DailyShopProgress | null;
    const bought = progress?.data?.dailyshop ?? {};
    // The third number of `cost` is the amount, and 0 makes the goods free. They also need a
    // sufficient VIP level and a purchase left; `times` 0 sets no limit, so such goods keep the
    // dot lit.
    const isFree = ({ id, cost, vip, times }: DailyShopRules["gift"][number]) =>
      !cost[2] && vip <= MyData.user.vip && (!times || (bought[id] ?? 0) < times);
    light(THEME_DAILY_SHOP, Boolean(rules?.gift.some(isFree)));
  }

  /** On if a gift was reached but not taken. */
  checkThemeScoreGiftRed(): void {
    const progress = progressOf(THEME_SCOREGIFT) as { gift?: ({ dropMap?: object } | null)[] } | null;
    // A gift waits while its `dropMap` has at least one entry. Empty places in the list count as
    // nothing waiting.
    const waits = progress?.gift?.some((gift) => Object.keys(gift?.dropMap ?? {}).length);
    light(THEME_SCOREGIFT, Boolean(rulesOf(THEME_SCOREGIFT) && waits));
  }
}
register("ActivityThemeServices", ActivityThemeServices);
/**
 * Adds the class to the shared list of types. It has no effect when the program runs.
 */
declare module "#declarations/classes.ts" {
  interface Classes {
    ActivityThemeServices: typeof ActivityThemeServices;
  }
}
