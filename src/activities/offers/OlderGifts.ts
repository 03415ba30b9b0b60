import { ActivityType } from "#declarations/activities.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { isBeforeStep } from "#home/navigation/tutorial.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { quietly } from "#net/requests/forms.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { getSinceOpenServerZeroHours } from "#shell/util/serverDays.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { LimitRecruitActivity } from "../recruitment/LimitRecruitActivity.ts";
import * as gifts from "./limitedGifts.ts";
import { LimitGiftService } from "./LimitGiftService.ts";

const modules = { ofDay: 317, limited: 318 };
/** The kinds of small claims with which the client asks the server for an offer. */
const offers = { ofCamps: 1, ofDay: 4 };
const giftOfCamps = 301;
/** The player did not request this himself, so he need not see a refusal. */
const askFor = quietly(NetConst.GW_CLIENT_SMALL_CLAIM, ["kind"], { value: 0 });

const isTooEarly = () => isBeforeStep(Enumcommon.ID_190002);

/** Without a pack to show, the window would close at once. */
function popup(window: string, data: unknown): void {
  if (LimitGiftService.instance.giftCount && !FairyGUI.isOpenUI(window))
    NoticeService.instance.popup(window, data);
}

/**
 * The older limited gifts, for servers with the tables `activityLimitGift` and `activityLimitGift2`. Without rows in
 * these tables, nothing happens here. `LimitGiftService` handles today's packs; the windows belong to it.
 */
export abstract class OlderGifts extends LimitRecruitActivity {
  override onStart(): void {
    super.onStart();
    EventMgr.addEventListener(GameEvent.GET_LIMITGIFT, this.showLimtGiftView, this);
    EventMgr.addEventListener(GameEvent.GET_LIMITGIFT_2, this.onGiftOfDay, this);
  }

  protected override onEnterGame(): void {
    super.onEnterGame();
    TimerManager.ins().doTimer(300, 1, this.checkLimitTime, this);
  }

  protected override freshAllActivity(): void {
    super.freshAllActivity();
    TimerManager.ins().doNext(this.checkLimit2AcrossDay, this);
  }

  protected override checkEndTime(): void {
    super.checkEndTime();
    if (MyData.user) this.checkReduceLimit2Time();
  }

  // Several gifts of a kind at once

  initLimitGiftList = gifts.giftsOfType;
  checkLimitGiftTime = gifts.endOfGift;
  getLimitGiftShortTime = (type: number) => gifts.endOfType(type).left();
  getLimitGiftShortEndTime = (type: number) => gifts.endOfType(type).end();

  getLimitGfitType(id: number): number | undefined {
    return JsonTableMgr.getByKey(ConfigType.activityLimitGift, id)?.type;
  }

  showLimtGiftView({ params: id }: { params: number }): void {
    const type = this.getLimitGfitType(id);
    if (!type || isTooEarly() || !OpenService.instance.checkOpen(modules.limited)) return;
    TimerManager.ins().doTimer(100, 1, () => popup(WindowType.LimitGiftActivityView, type));
  }

  /** Offers the gift for players who recruit from the camps, once a day. */
  checkBrakvaneRecruitGift(): void {
    const offered: number = MyData.user.json.limitPackage?.buyMap?.[giftOfCamps]?.bt ?? 0;
    const today = getSinceOpenServerZeroHours(MyData.serverTime) ?? 0;
    if (this.getLimitGfitType(giftOfCamps) && offered < today) askFor(offers.ofCamps);
  }

  // One gift a day

  getCurLimit2Day = gifts.dayOfGift;
  getLimitActivity2Time = gifts.dailyGift.left;
  getLimitActivity2EndTime = gifts.dailyGift.end;

  /** The gift is offered some minutes after the login. */
  checkLimitTime(): void {
    if (!gifts.hasGiftOfDay(MyData.user.loginDays) || isTooEarly()) return;
    if (!OpenService.instance.checkOpen(modules.ofDay))
      return OpenService.instance.onceOpen(modules.ofDay, this.checkLimitTime, this);
    const timers = TimerManager.ins();
    if (!gifts.isGiftOfDayDue() || timers.isExists(this.dispatLimitGift2, this)) return;
    const seconds = CommonConfig.getData(Enumcommon.ID_31701) ?? 300;
    timers.doTimer(1000 * seconds, 1, this.dispatLimitGift2, this);
  }

  dispatLimitGift2(): void {
    if (gifts.isGiftOfDayDue()) this.sendLimitGiftData();
  }

  checkLimit2AcrossDay(): void {
    this.dispatLimitGift2();
  }

  sendLimitGiftData(): void {
    askFor(offers.ofDay);
  }

  private onGiftOfDay(): void {
    if (!gifts.hasGiftOfDay(this.getCurLimit2Day())) return;
    const icons = serviceIfLoaded("IconService");
    icons?.showLimitGiftIconByType(ActivityType.LIMITGIFT_JHS);
    this.showLimtGift2View();
  }

  showLimtGift2View(): void {
    popup(WindowType.LimitGift2ActivityView, LimitGiftService.instance.getFirstGiftData()?.conditionGiftId);
  }

  /** Shows the gift again when only some seconds are left. */
  checkReduceLimit2Time(): void {
    const left = this.getLimitActivity2Time();
    if (left > 0 && CommonConfig.getData(Enumcommon.ID_31702)?.includes(left)) this.showLimtGift2View();
  }
}
