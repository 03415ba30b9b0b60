import { day, midnight } from "#declarations/days.ts";

/** When the uses of a special item become ready: the column `timeType`. */
enum Schedule {
  /** One use each day. */
  daily = 1,
  /** The next use becomes ready some minutes after the last one was taken. */
  afterUse,
  /** The uses become ready one after another, some minutes apart, counted from the item's creation. */
  spaced,
  /** One more use becomes ready at each midnight after the item's creation. */
  midnights,
}

interface Plan {
  readonly useNum: number;
  readonly timeType: number;
  readonly timeValue: number;
}

/** The server's data about an item. Times are in milliseconds. */
interface State {
  readonly useNum: number;
  readonly lastGetAwardTime: { valueOf(): number };
  readonly createTime: { valueOf(): number };
}

/**
 * When a use will be ready, in seconds. Uses are counted from 0. 0 means now and −1 that the use was already taken.
 * Undefined if an earlier use has to be taken first. `now` is in milliseconds.
 */
export function timeOfUse(plan: Plan, item: State, use: number, now: number): number | undefined {
  const { useNum } = item;
  const { timeType, timeValue } = plan;
  if (use < useNum || (use === useNum && useNum === plan.useNum)) return -1;

  const created = Number(item.createTime);
  if (timeType === Schedule.spaced) return Math.max(0, created / 1000 + 60 * timeValue * (use + 1));
  if (timeType === Schedule.midnights) return midnight(created / 1000) + day * (use + 1);
  if (use !== useNum) return undefined;

  const last = Number(item.lastGetAwardTime);
  const isFirst = !useNum || !last;
  if (timeType === Schedule.afterUse) return isFirst ? 0 : last / 1000 + 60 * timeValue;
  if (timeType !== Schedule.daily) return undefined;
  const today = midnight(now / 1000);
  return isFirst || last / 1000 < today ? 0 : today + day;
}
