import { register } from "#declarations/classes.ts";
import { day, midnight } from "#declarations/days.ts";
import { MyData } from "#shell/start/MyData.ts";

/** The seconds until the next free draw, or −1 if there is one now. `last` is the time of the last free draw. */
function timeUntilFree(last = 0): number {
  const now = MyData.serverTime;
  const today = midnight(now);
  return last >= today ? today + day - now : -1;
}

/** The times of the free draws. Each day there is one normal and one high draw. */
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
