import { ActivityManageType } from "#declarations/activities.ts";
import { MyData } from "#shell/start/MyData.ts";
import { strtotime } from "#shell/util/dates.ts";
import { DayTimeConst as day, getZeroHours } from "#shell/util/serverDays.ts";

/** The days on which an activity runs, from its row in the table `iconInfo`. */
interface TimeWindow {
  /** The event from which the days are counted (`ActivityManageType`). */
  openType?: number;
  /** The day on which it begins, counted from 1. */
  startTime?: number;
  /** For how many days it runs; 0 for ever. */
  duration?: number;
  /** After how many days it begins again; 0 for never. */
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
 * The beginning and end of the present round, in seconds. Instead of both it can be a single number: `forEver`,
 * `notNow`, or NaN if the event from which the days are counted is unknown. The beginning is that of the first round.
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
