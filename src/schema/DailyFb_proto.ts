// Progress in the daily copies.
import { repeated, required } from "./message.ts";

export const DailyFbInfo = () => ({
  /** The kind of daily copy, 1 to 6: the column `type` of the table `dailyFb`. */
  dailyFbType: required.int32(1),
  /** The copy of this kind to be fought next, a row id of `dailyFb`. */
  dailyFbId: required.int32(2),
  /** The highest copy of this kind already cleared, a row id of `dailyFb`. */
  highFbId: required.int32(3),
});
export interface DailyFbInfo extends ReturnType<typeof DailyFbInfo> {}

export const HPDailyFbInfoSync = () => ({
  /** One entry for each kind, 1 to 6. */
  DailyFbInfo: repeated.message(1, DailyFbInfo),
});
export interface HPDailyFbInfoSync extends ReturnType<typeof HPDailyFbInfoSync> {}
