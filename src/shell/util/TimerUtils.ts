import type { DisplayObject } from "#engine/DisplayObject.ts";
import { guarded } from "#engine/errors.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { Label } from "#kit/Label.ts";
import { i18n } from "#shell/start/i18n.ts";
import { lang } from "#shell/start/lang.ts";
import { DateUtils } from "./DateUtils.ts";
import { TimerManager } from "./TimerManager.ts";

type Target = TextField | Label;
type Callback = (...args: any[]) => void;

/** A countdown or count-up that a text shows. */
interface Count {
  target: Target;
  /** The text with "${0}" where the time is put in. */
  text: string;
  time: number;
  totalTime: number;
  /** Whether it counts down and not up. */
  desc: boolean;
  write: (seconds: number) => string;
  endFunc?: Callback | null;
  stepFunc?: Callback | null;
  endObj: unknown;
  param: unknown;
}

const patterns: Record<number, () => string> = {
  2: () => "hh:mm:ss",
  3: () => "mm:ss",
  4: () => "d:hh:mm:ss",
  5: () => lang(20002),
  6: () => "ss",
  7: () => "s",
  8: () => "dd    hh   mm",
  9: () => lang(20003),
  10: () => lang(4161),
  [DateUtils.TIME_FORMAT_18]: () => "hh:mm:ss",
  [DateUtils.TIME_FORMAT_19]: () => "hh:mm:ss",
};

/** Shows countdowns and count-ups in texts. One timer a second drives all of them. */
export class TimerUtils {
  private static readonly counts = new Map<DisplayObject, Count>();
  /** Milliseconds that have passed and are not counted yet. */
  private static passed = 0;

  /**
   * Shows a countdown in a text or on a button and replaces an earlier one there. With `desc` false it counts up from
   * `start`. `type` chooses how the time is written; for `needBreak` and `exchangeType` see `dateFormat`. `endFunc` is
   * called at the end and `stepFunc` after each second, both on `endObj` with `param`. If the target leaves the stage,
   * the countdown ends without a call.
   */
  static updateTime(
    seconds: number,
    template: string,
    target: Target | null | undefined,
    type = 0,
    desc = true,
    endFunc?: Callback | null,
    endObj?: unknown,
    needBreak = true,
    param?: unknown,
    exchangeType = 0,
    stepFunc?: Callback | null,
    start = 0,
  ): void {
    if (!target) return;
    const pattern = patterns[type]?.() ?? lang(20001);
    const count: Count = {
      target,
      text: template,
      desc,
      endFunc,
      endObj,
      param,
      stepFunc,
      time: desc ? seconds : start,
      totalTime: seconds,
      write: (left) =>
        writeDays(left, type) ?? withSeconds(DateUtils.dateFormat(pattern, left, needBreak, 0, exchangeType)),
    };
    this.counts.set(target, count);
    const timers = TimerManager.ins();
    if (!timers.isExists(this.upTime, this)) timers.doTimer(1000, 0, this.upTime, this);
    target.listen("removedFromStage", this.onGone, this, { once: true });
    this.refresh(count, 0);
  }

  /**
   * Advances all countdowns. After a phone has slept, one call counts all seconds that have passed; the timer's
   * further calls to catch up then count none.
   */
  static upTime(elapsed = 1000): void {
    this.passed += elapsed;
    const seconds = Math.round(this.passed / 1000);
    this.passed -= 1000 * seconds;
    if (!seconds) return;
    // A countdown that is started by a callback begins with the next call.
    for (const count of Array.from(this.counts.values())) {
      if (this.counts.get(count.target) === count) this.refresh(count, seconds);
    }
  }

  private static refresh(count: Count, step: number): void {
    const { target, desc, endObj, param, stepFunc } = count;
    if (target.disposed) return this.removeTime(target);
    count.time = Math.max(0, count.time + (desc ? -step : step));
    const text = i18n(count.text, count.write(count.time));
    if (target instanceof Label) target.title = text;
    else target.text = text;
    if (stepFunc) guarded("The step of a countdown", () => stepFunc.call(endObj, param));
    const isOver = desc ? count.time <= 0 : count.time >= count.totalTime;
    if (isOver && this.counts.get(target) === count) this.removeTime(target, true);
  }

  private static onGone({ target }: EngineEvent): void {
    this.removeTime(target as Target);
  }

  static removeTime(target: DisplayObject, runEnd = false): void {
    const count = this.counts.get(target);
    this.counts.delete(target);
    if (!runEnd || !count?.endFunc) return;
    const { endFunc, endObj, param } = count;
    guarded("The end of a countdown", () => endFunc.call(endObj, param));
  }

  /** Ends all countdowns of an owner. Screens call this when they hide. */
  static removeAllTime(owner: unknown): void {
    for (const [target, { endObj }] of this.counts) if (endObj === owner) this.removeTime(target);
  }
}

/** When the zero units at both ends are left out, a full minute would end in a colon. */
const withSeconds = (time: string) => (time.endsWith(":") ? `${time}00` : time);

/** Two types write times of a day or more in words. */
function writeDays(seconds: number, type: number): string | undefined {
  const { TIME_FORMAT_18, TIME_FORMAT_19, SECOND_PER_DAY } = DateUtils;
  if (seconds < SECOND_PER_DAY || (type !== TIME_FORMAT_18 && type !== TIME_FORMAT_19)) return undefined;
  return DateUtils.getFormatBySecond(seconds, type);
}
