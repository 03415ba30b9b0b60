import { day, midnight } from "#declarations/days.ts";

/** When the uses of a special item come up: the column `timeType`. */
enum Schedule {
  /** One on each day. */
  daily = 1,
  /** One some minutes after the other was taken. */
  afterUse,
  /** One after the other from the beginning on, some minutes apart. */
  spaced,
  /** One with each midnight after the item came. */
  midnights,
}

interface Plan {
  readonly useNum: number;
  readonly timeType: number;
  readonly timeValue: number;
}

/** What the server says of an item, times in milliseconds. */
interface State {
  readonly useNum: number;
  readonly lastGetAwardTime: { valueOf(): number };
  readonly createTime: { valueOf(): number };
}

/**
 * From when on a use, counted from 0, can be taken: seconds, 0 for now, −1 when it was taken. Nothing for a use that waits
 * for the ones before it. `now` is in milliseconds.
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
