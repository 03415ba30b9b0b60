import { ActivityManageType } from "#declarations/activities.ts";
import { MyData } from "#shell/start/MyData.ts";
import { strtotime } from "#shell/util/dates.ts";
import { DayTimeConst as day, getZeroHours } from "#shell/util/serverDays.ts";

/** On which days an activity runs, as its row in the table `iconInfo` tells. */
interface TimeWindow {
  /** The day from which its days are counted (`ActivityManageType`). */
  openType?: number;
  /** The day of its first beginning, from 1. */
  startTime?: number;
  /** How many days it runs, 0 for ever. */
  duration?: number;
  /** After how many days it begins again, if it does. */
  cycleTime?: number;
}

const bases: { readonly [openType: number]: (() => number) | undefined } = {
  [ActivityManageType.CreateRole]: () => MyData.user.genTime,
  [ActivityManageType.OpenServer]: () => strtotime(MyData.beginDate),
  [ActivityManageType.MergeServer]: () => strtotime(MyData.joinDate),
};

export const forEver = 1;
export const notNow = -1;

/**
 * When the present round began and when it ends, in seconds, or one number for both: `forEver`, `notNow`, or none for
 * days that are counted from nothing. The beginning is that of the first round.
 */
export function presentRound(window: TimeWindow): { beginTime: number; endTime: number } | number {
  const { openType = 0, startTime = 0, duration = 0, cycleTime = 0 } = window;
  if (!duration || !openType) return forEver;
  const beginTime = getZeroHours(bases[openType]?.() ?? NaN, Math.max(startTime, 1) - 1);
  if (Number.isNaN(beginTime)) return NaN;
  const days = Math.floor((MyData.serverTime - beginTime) / day);
  if (days < 0) return notNow;
  const round = cycleTime > 0 ? Math.floor(days / cycleTime) : 0;
  const endTime = beginTime + day * (cycleTime * round + duration);
  return endTime > MyData.serverTime ? { beginTime, endTime } : notNow;
}
