import { DateUtils } from "./DateUtils.ts";
import { TimerUtils } from "./TimerUtils.ts";

type Target = Parameters<typeof TimerUtils.updateTime>[2];

/** The pattern of `TimerUtils`, whether leading zeros are left out, and the unit that counts on: 1 hours, 2 minutes. */
type Format = readonly [pattern: number, isShort: boolean, countsOn?: 1 | 2];

const formats = {
  /** "26:05:07", "00:00:07" */
  clock: [2, false, 1],
  /** "26:05:07", "07" */
  shortClock: [2, true, 1],
  /** "65:07", "00:07" */
  minutes: [3, false, 2],
  /** "7" */
  seconds: [7, true],
  /** "2天3小时", on the last day "03:05:07" */
  days: [DateUtils.TIME_FORMAT_19, false],
  /** "2天", on the last day "03:05:07" */
  wholeDays: [DateUtils.TIME_FORMAT_18, false],
  /** "2天3时5分07秒", "07秒" */
  words: [9, true],
  /** "2天3时5分" */
  wordsToMinutes: [10, true],
  /** "02    03   05": days, hours and minutes, each over its own word */
  columns: [8, false],
} satisfies Record<string, Format>;

interface RunningTime {
  seconds: number;
  /** The text around the time, which replaces "${0}". */
  text?: string;
  format?: keyof typeof formats;
  onEnd?: () => void;
  /** Called at once and after each second. */
  onSecond?: () => void;
}

/**
 * Shows the remaining time in a text or on a button and replaces an earlier one there. `TimerUtils.removeTime(target)`
 * ends it without a call, and so does the target when it leaves the stage.
 */
export function countDown(target: Target, time: RunningTime): void {
  show(target, time, true, 0);
}

/** The same for a time that grows from `from` to `seconds`. */
export function countUp(target: Target, { from, ...time }: RunningTime & { from: number }): void {
  show(target, time, false, from);
}

function show(target: Target, time: RunningTime, isDown: boolean, from: number): void {
  const { seconds, text = "${0}", format = "clock", onEnd, onSecond } = time;
  const [pattern, isShort, countsOn]: Format = formats[format];
  TimerUtils.updateTime(
    seconds,
    text,
    target,
    pattern,
    isDown,
    onEnd,
    null,
    isShort,
    null,
    countsOn,
    onSecond,
    from,
  );
}
