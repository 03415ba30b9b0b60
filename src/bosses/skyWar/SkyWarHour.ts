import { register } from "#declarations/classes.ts";
import { day, endOfDay, midnight } from "#declarations/days.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { COPY_FSM } from "#declarations/sharedWorlds.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

/** A while, beside which times of day may stand: "20小时25分", and in the last hour "25分10秒". */
export function inWords(seconds: number): string {
  if (seconds < 3600) return DateFormats.format_10(1000 * seconds);
  return lang(10, Math.floor(seconds / 3600)) + Math.floor((seconds % 3600) / 60) + lang(1);
}

/** The hour of the sky war. Its dot calls the player, until he has fought there or heard that the last boss has fallen. */
export class SkyWarHour extends BaseService {
  static get instance(): SkyWarHour {
    return services.get(this);
  }

  /** Until then it is known to be over. */
  private overUntil = 0;

  override onStart(): void {
    TimerManager.ins().doTimer(5000, 0, this.checkRed, this);
  }

  /** Seconds of the day between which it is on. */
  get hours(): [from: number, to: number] {
    return CommonConfig.getData(Enumcommon.ID_190116);
  }

  get isOver(): boolean {
    return MyData.serverTime < this.overUntil;
  }

  /** Seconds until it begins, or negative ones until it ends. */
  get timeLeft(): number {
    const [from, to] = this.hours;
    const now = MyData.serverTime - midnight(MyData.serverTime);
    if (now >= from && now < to && !this.isOver) return now - to;
    return (now < from ? from : from + day) - now;
  }

  /** What the server has told of its state. */
  note(fsm: COPY_FSM): void {
    this.overUntil = fsm === COPY_FSM.END ? endOfDay(MyData.serverTime) : 0;
    this.checkRed();
  }

  checkRed(): void {
    if (!MyData.user) return;
    RedMgr.updateValue("M_ACTIVE_704", this.timeLeft < 0 && !MyData.user.json.dailyTask?.skyWars);
  }
}
register("SkyWarHour", SkyWarHour);
declare module "#declarations/classes.ts" {
  interface Classes {
    SkyWarHour: typeof SkyWarHour;
  }
}
