import { type ActivityStatus, ActivityType } from "#declarations/activities.ts";
import { classNamed, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { MonthlyCardType } from "#declarations/shops.ts";
import { net } from "#net/net.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { done, record } from "#net/requests/forms.ts";
import type { HPMonthCardInfoRet } from "#schema/Activity_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr, type EventName } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed, services } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import * as dots from "./activityDots.ts";
import * as sevenDays from "./newServer/sevenDays.ts";
import { OlderGifts } from "./offers/OlderGifts.ts";
import * as payments from "./offers/payments.ts";
import { lightHeroes } from "./recruitment/firstHeroes.ts";

/**
 * In milliseconds: some records change several times in quick succession. Their red dots are checked only once, after
 * this time.
 */
const burst = 500;

/** The player's progress in a limited trial, by the kind of task. */
const trialTasks: Readonly<Record<number, (gradeOrQuality: number) => number>> = {
  2: () => serviceNamed("GodWeaponService").getGodWeaponMaxSkillLevel(),
  3: (grade) => serviceNamed("HeroBagService").getTrainCount(grade),
  4: (quality) => classNamed("ArmyData").getSoulLvByType(quality),
};

const takeGift = record(NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_GIFT, ["activityName", "giftID"]);
const claimTask = done(NetConst.GW_CLIENT_7_DAYS_DAILY_REWARD, ["id"]);
const claimBox = done(NetConst.GW_CLIENT_7_DAYS_PROGRESS_REWARD, ["id"]);
const shoot = record(NetConst.GW_CLIENT_KILL_CUBE_SHOOT, ["m_nPos"]);
const claimShots = done(NetConst.GW_CLIENT_KILL_CUBE_GET_DAILY_AWARD);

/** The running activities with the player's progress in each, by the activity's number. */
export class ActivityService extends OlderGifts {
  static get instance(): ActivityService {
    return services.get(this);
  }

  firstRechargeData?: payments.FirstRecharge;
  challengeData: unknown;
  /** The hero gifts that the player has not looked at yet. */
  readonly activityRedMap: Record<number, boolean> = { 131: true, 132: true, 133: true, 134: true };
  /** The day that the window of the server's second week shows; undefined while it is closed. */
  private shownDay?: number;

  /** The server's numbers of the activities that sell something for money. Apple's phones do not show them. */
  get activityWithRecharge(): number[] {
    const rows = JsonTableMgr.getList(ConfigType.activityWithRecharge) ?? [];
    return rows.map(({ activityId }) => Number(activityId));
  }

  override onStart(): void {
    super.onStart();
    const listen = (event: EventName, handler: () => void) => EventMgr.addEventListener(event, handler, this);
    listen(GameEvent.getHeroActivityResult, lightHeroes);
    listen(GameEvent.updateItem, this.checkExchangeRed);
    listen(GameEvent.GET_DYNAMIC_ACTVITY_LIST, this.checkDynamicRed);
    // The recruitment listens to the same event with the service as owner, so this listener needs an owner of its own.
    EventMgr.addEventListener(GameEvent.ACTIVITY_DYNAMIC_UPDATE, this.checkDynamicRed, {});
    listen(GameEvent.limitActivityDataResult, this.updateLimitRed);
    listen(GameEvent.rechargeDataResult, this.updateRechargeRed);
    for (const event of [GameEvent.createUser7DayDataResult, GameEvent.achievementTaskDataResult])
      listen(event, () => this.soon(this.lightSecondWeek));
  }

  private soon(check: () => void): void {
    if (!TimerManager.ins().isExists(check, this)) TimerManager.ins().doTimer(burst, 1, check, this);
  }

  updateLimitRed(): void {
    this.soon(this.lightLimited);
  }

  updateRechargeRed(): void {
    this.soon(this.lightPaid);
  }

  private lightLimited(): void {
    this.checkExchangeRed();
    this.checkScoreRebateRed();
  }

  private lightPaid(): void {
    ActivityService.checkDailyFirstRechargeRed();
    this.checkFirstRechargeRed();
    this.checkSuperRebateRed();
    lightHeroes();
  }

  private lightSecondWeek(): void {
    this.checkSecondWeekRed();
  }

  protected override onEnterGame(): void {
    super.onEnterGame();
    this.checkNonRechargeRed();
    this.checkSecondWeekRed();
  }

  // Gifts of activities with a configuration from the server

  /** Whether a gift was taken. Gifts are counted from 1. */
  getDynamicRecivedStatus(id: number, gift: number): boolean {
    const { dropMap } = this.getDynamicActivityServerDataById(id)?.gift?.[gift - 1] ?? {};
    return dropMap !== undefined && !Object.keys(dropMap).length;
  }

  reciveDyanmic(id: number, gift: number, callback?: (reply: unknown) => void, owner?: unknown): void {
    takeGift(String(id), gift, callback, owner);
  }

  getLimityTimeActivityRepeatTimes(id: number, key: string | number): number {
    return this.getDynamicActivityServerDataById(id)?.data?.repeatTimes?.[key] ?? 0;
  }

  getSuperRebateReciveStatus(id: number, gift: { id: number; score: number }): ActivityStatus {
    const { score = 0 } = this.getDynamicActivityServerDataById(id) ?? {};
    return payments.rebateState(score, this.getDynamicRecivedStatus(id, gift.id), gift);
  }

  shootCube(position: number, refused?: () => void): void {
    const tell = (shot: object) => EventMgr.dispatch(GameEvent.ACTIVITY_KILLCUBE_SHOT, shot);
    shoot(position, tell, this, refused);
  }

  receiveCubeReward(): void {
    claimShots();
  }

  // Offers of activities

  getExchangeList = () => JsonTableMgr.getList(ConfigType.activity3) ?? [];
  getScoreActivityList = () => JsonTableMgr.getList(ConfigType.activity4) ?? [];
  getSuperGiftList = () => JsonTableMgr.getList(ConfigType.activity5) ?? [];
  getSuperGiftList2 = () => JsonTableMgr.getList(ConfigType.activity111) ?? [];

  /** The player's progress in a limited trial. Some tasks count only from a grade on, or for one quality. */
  getTrialTaskProgress(kind: number, gradeOrQuality = 0): number {
    return trialTasks[kind]?.(gradeOrQuality) ?? 0;
  }

  // The first two weeks of a server

  getTaskListByDay = (day: number) => sevenDays.tasksOfDay(day, "first");
  getTaskListByDay2 = (day: number) => sevenDays.tasksOfDay(day, "second");
  getDayTaskListByType = (day: number, page: number) => sevenDays.tasksOfPage(day, page, "first");
  getDayTaskListByType2 = (day: number, page: number) => sevenDays.tasksOfPage(day, page, "second");
  getTaskProgressById = (id: number, isSecond = false) =>
    sevenDays.progressOfTask(id, isSecond ? "second" : "first");
  getBoxList = (isSecond = false) => sevenDays.boxesOf(isSecond ? "second" : "first");

  sendReciveOpenServerReward(id: number): void {
    claimTask(id, this.onSevenDays, this);
  }

  sendReciveOpenServerBox(id: number): void {
    claimBox(id, this.onSevenDays, this);
  }

  private onSevenDays(): void {
    this.checkOpenServerBoxRed2();
    EventMgr.dispatch(GameEvent.OPENSERVER_RECIVE);
  }

  // Payments

  onGetFirstRechargeData(state: payments.FirstRecharge): void {
    this.firstRechargeData = state;
    this.checkFirstRechargeRed();
  }

  /** Returns 1 after the series of daily recharges has begun. */
  checkDailyFirstRechargeStatus = () => this.getActivityLeftTime(5);
  getFirstRechargeStatus = payments.hasFirstRecharge;
  getCardStatusByType = (type: MonthlyCardType) => payments.isCardRunning(type);

  openFirstRechargeView(): void {
    payments.offerFirstRecharge(this.firstRechargeData);
  }

  sendReciveMonthCardLowReward(): void {
    net.GetMonthCardLowReward((info) => this.keepCard("Activity307Lowinfo", info));
  }

  sendReciveMonthCardHighReward(): void {
    net.GetMonthCardHighReward((info) => this.keepCard("Activity307Highinfo", info));
  }

  private keepCard(name: "Activity307Lowinfo" | "Activity307Highinfo", info: HPMonthCardInfoRet): void {
    MyData[name] = info;
    EventMgr.dispatch(GameEvent.MONTHCARD_RECEIVE);
  }

  /** Whether a reward for online time is left. */
  getOnlineReardState(): boolean {
    const last = JsonTableMgr.getList(ConfigType.onlinePrize)?.length ?? 0;
    return !MyData.user.json.onlineReward?.idMap?.[last];
  }

  // Red dots

  static updateLimitRecruitRed = lightHeroes;
  static checkDailyFirstRechargeRed = dots.lightDailyRecharge;
  static checkKillCubeRed = () => dots.lightKillCube(ActivityService.instance);

  checkExchangeRed = () => dots.lightExchange(this);
  checkScoreRebateRed = dots.lightRebate;
  checkNonRechargeRed = () => dots.lightWeekly(this);
  checkHeroGiftRed = () => dots.lightHeroGifts(this, this.activityRedMap);
  checkHeroGiftRedByType = (id: number) => dots.lightHeroGift(id, this.activityRedMap[id] ?? false);
  checkFirstRechargeRed = () => dots.lightFirstRecharge(this.firstRechargeData);
  checkSuperRebateRed = dots.lightPaymentRebate;
  checkDynamicRed = dots.lightPaymentRebate;

  get isSecondWeek(): boolean {
    return this.getActivityLeftTime(ActivityType.OPENSERVER2) > 0;
  }

  /** Moves the red dots of the second week's pages to the day that is shown, or without one back to today. */
  showSecondWeekRed(day?: number): void {
    this.shownDay = day;
    this.checkSecondWeekRed();
  }

  /** The red dots for the pages of a day in the server's second week, and for its boxes. */
  checkSecondWeekRed(): void {
    const day = this.shownDay ?? sevenDays.secondWeekDay();
    for (const page of sevenDays.pages)
      RedMgr.updateValue(`V_OPENSERVER_TASK2_${page}`, this.isSecondWeek && sevenDays.waitsOn(day, page));
    this.checkOpenServerBoxRed2();
  }

  checkOpenServerBoxRed2(): void {
    for (const [box, isReady] of Object.entries(sevenDays.readyBoxes("second")))
      RedMgr.updateValue(`V_OPENSERVER_BOX2_${box}`, this.isSecondWeek && isReady);
  }
}
register("ActivityService", ActivityService);
declare module "#declarations/classes.ts" {
  interface Classes {
    ActivityService: typeof ActivityService;
  }
}
