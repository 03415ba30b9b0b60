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

/** A duration in words, like "20小时25分". In the last hour it is like "25分10秒". */
export function inWords(seconds: number): string {
  if (seconds < 3600) return DateFormats.format_10(1000 * seconds);
  return lang(10, Math.floor(seconds / 3600)) + Math.floor((seconds % 3600) / 60) + lang(1);
}

/** The daily hour of the sky war. Its red dot is on until the player has fought or the last boss is beaten. */
export class SkyWarHour extends BaseService {
  static get instance(): SkyWarHour {
    return services.get(this);
  }

  /** Until this time, it is known that all bosses are beaten. */
  private overUntil = 0;

  override onStart(): void {
    TimerManager.ins().doTimer(5000, 0, this.checkRed, this);
  }

  /** The start and end of the hour, in seconds of the day. */
  get hours(): [from: number, to: number] {
    return CommonConfig.getData(Enumcommon.ID_190116);
  }

  get isOver(): boolean {
    return MyData.serverTime < this.overUntil;
  }

  /** The seconds until it starts. While it is running, the seconds until its end as a negative number. */
  get timeLeft(): number {
    const [from, to] = this.hours;
    const now = MyData.serverTime - midnight(MyData.serverTime);
    if (now >= from && now < to && !this.isOver) return now - to;
    return (now < from ? from : from + day) - now;
  }

  /** Stores the state that the server has reported. */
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
