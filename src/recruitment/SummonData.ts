import { register } from "#declarations/classes.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DayTimeConst, getZeroHours } from "#shell/util/serverDays.ts";

const isSameDate = (one: number, other: number) =>
  new Date(one * 1000).toDateString() === new Date(other * 1000).toDateString();

/** Seconds until the next free draw, −1 when there is one. `last` is the time of the one before. */
function timeUntilFree(last = 0): number {
  const now = MyData.serverTime;
  return isSameDate(now, last) ? getZeroHours(now, 0) + DayTimeConst - now : -1;
}

/** When the player can recruit for nothing: once a day in an ordinary way, and once in a high one. */
export class SummonData {
  private static instance?: SummonData;

  static inst(): SummonData {
    return (this.instance ??= new SummonData());
  }

  GetTime1(): number {
    return timeUntilFree(MyData.user.randCardTime0);
  }

  GetTime2(): number {
    return timeUntilFree(MyData.user.randCardTime1);
  }
}
register("SummonData", SummonData);
