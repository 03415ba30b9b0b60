import { register } from "#declarations/classes.ts";
import { day, midnight } from "#declarations/days.ts";
import { MyData } from "#shell/start/MyData.ts";

/** Seconds until the next free draw, −1 when there is one. `last` is the time of the one before. */
function timeUntilFree(last = 0): number {
  const now = MyData.serverTime;
  const today = midnight(now);
  return last >= today ? today + day - now : -1;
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
