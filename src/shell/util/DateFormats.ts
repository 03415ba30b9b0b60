import { DateMgr } from "#declarations/DateMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { prefix0 } from "./dates.ts";
import { dateFormat } from "./durationPattern.ts";

type Format = (milliseconds: number, count: number) => string;

const two = (value: number) => prefix0(value, 2);

/**
 * A duration in whole days, hours, minutes and seconds. Each of the last three counts the whole duration, so there can
 * be more than 24 hours.
 */
function countsOf(milliseconds: number): { days: number; hours: number; minutes: number; seconds: number } {
  const seconds = Math.floor(milliseconds / 1000);
  return {
    days: Math.floor(seconds / 86_400),
    hours: Math.floor(seconds / 3600),
    minutes: Math.floor(seconds / 60),
    seconds,
  };
}

/** A point in time in the calendar of the device. */
function calendarOf(milliseconds: number) {
  const date = new Date(milliseconds);
  return {
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    day: date.getDate(),
    weekday: DateFormats.WEEK_CN[date.getDay()],
    hour: date.getHours(),
    minute: date.getMinutes(),
    second: date.getSeconds(),
  };
}

/** The texts in which the game shows durations and points in time. */
export class DateFormats {
  static readonly TIME_FORMAT_1 = 1;
  static readonly TIME_FORMAT_2 = 2;
  static readonly TIME_FORMAT_3 = 3;
  static readonly TIME_FORMAT_4 = 4;
  static readonly TIME_FORMAT_5 = 5;
  static readonly TIME_FORMAT_6 = 6;
  static readonly TIME_FORMAT_7 = 7;
  static readonly TIME_FORMAT_8 = 8;
  static readonly TIME_FORMAT_9 = 9;
  static readonly TIME_FORMAT_10 = 10;
  static readonly TIME_FORMAT_11 = 11;
  static readonly TIME_FORMAT_12 = 12;
  static readonly TIME_FORMAT_13 = 13;
  static readonly TIME_FORMAT_14 = 14;
  static readonly TIME_FORMAT_15 = 15;
  static readonly TIME_FORMAT_16 = 16;
  static readonly TIME_FORMAT_17 = 17;
  static readonly TIME_FORMAT_18 = 18;
  static readonly TIME_FORMAT_19 = 19;
  static readonly TIME_FORMAT_20 = 20;
  static readonly TIME_FORMAT_21 = 21;

  /** Units by index: second, minute, hour, day, month, year. Months have 30 days and years 12 months. */
  static readonly mul = [1, 60, 3600, 86_400, 2_592_000, 31_104_000];
  /** How many of a unit make the next one. */
  static readonly mod = [60, 60, 24, 30, 12, 1];

  /** The words for the units. */
  static get FORMAT_1(): string[] {
    return [0, 1, 2, 3, 4, 5].map((id) => lang(id));
  }

  static readonly FORMAT_2 = [":", ":", ":", ":", ":", ":"];

  /** The days of the week, beginning with Sunday. */
  static get WEEK_CN(): string[] {
    return [23, 17, 18, 19, 20, 21, 22].map((id) => lang(id));
  }

  /** Hours to seconds in words: "1时2分5秒". */
  static get STYLE_1(): DateMgr {
    return new DateMgr(this.FORMAT_1, 0, 2);
  }
  /** Days to seconds in words. */
  static get STYLE_2(): DateMgr {
    return new DateMgr(this.FORMAT_1, 0, 3);
  }
  /** "01:02:05:" */
  static readonly STYLE_3 = new DateMgr(this.FORMAT_2, 0, 2, true);
  /** Minutes and seconds in words, with two digits. */
  static get STYLE_4(): DateMgr {
    return new DateMgr(this.FORMAT_1, 0, 1, true);
  }

  /** Writes a duration in one of the numbered formats below. Some of them take a point in time. */
  static getFormatBySecond(seconds: number, format = 1, count = 2): string {
    const formats = this as unknown as Record<string, Format | undefined>;
    return formats[`format_${format}`]?.(seconds * 1000, count) ?? "";
  }

  /** Writes a number with two digits, except at index 0. */
  static formatTimeNum(value: number, index?: number): string {
    return index === 0 ? String(value) : two(value);
  }

  static readonly dateFormat = dateFormat;

  /** "01:02:05"; the hours count on beyond 24. */
  static format_1(milliseconds: number): string {
    const { hours, minutes, seconds } = countsOf(milliseconds);
    return `${two(hours)}:${two(minutes % 60)}:${two(seconds % 60)}`;
  }

  /** A point in time: "2021-3-4 5:6:7". */
  static format_2(milliseconds: number): string {
    const { year, month, day, hour, minute, second } = calendarOf(milliseconds);
    return `${year}-${month}-${day} ${hour}:${minute}:${second}`;
  }

  /** "02:05", without the hours. */
  static format_3(milliseconds: number): string {
    const { minutes, seconds } = countsOf(milliseconds);
    return `${two(minutes % 60)}:${two(seconds % 60)}`;
  }

  /** How long ago: "5分钟前". */
  static format_4(milliseconds: number): string {
    const { days, hours, minutes } = countsOf(milliseconds);
    if (!hours) return lang(6, minutes);
    return days ? lang(8, days) : lang(7, hours);
  }

  /** The largest units that are not zero, at most `count`: "1天05分". */
  static format_5(milliseconds: number, count = 2): string {
    const { days, hours, minutes, seconds } = countsOf(milliseconds);
    return [days, hours % 24, minutes % 60, seconds % 60]
      .map((value, index) => (value > 0 ? DateFormats.formatTimeNum(value, index) + lang(3 - index) : ""))
      .filter(Boolean)
      .slice(0, count)
      .join("");
  }

  /** The time of day: "05:06:07". */
  static format_6(milliseconds: number): string {
    const { hour, minute, second } = calendarOf(milliseconds);
    return `${two(hour)}:${two(minute)}:${two(second)}`;
  }

  /** "<1小时", "5小时", "2天" */
  static format_7(milliseconds: number): string {
    const { days, hours } = countsOf(milliseconds);
    if (!hours) return lang(9);
    return days ? lang(11, days) : lang(10, hours);
  }

  /** A point in time: "2021-3-4 05:06". */
  static format_8(milliseconds: number): string {
    return DateFormats.format_16(milliseconds, 5);
  }

  /** "1小时2分钟5秒" */
  static format_9(milliseconds: number): string {
    const { hours, minutes, seconds } = countsOf(milliseconds);
    return lang(12, hours, minutes % 60, seconds % 60);
  }

  /** "62分5秒" */
  static format_10(milliseconds: number): string {
    const { minutes, seconds } = countsOf(milliseconds);
    return lang(13, minutes, seconds % 60);
  }

  /** "1时2分5秒" */
  static format_11(milliseconds: number): string {
    const { hours, minutes, seconds } = countsOf(milliseconds);
    return lang(14, hours, minutes % 60, seconds % 60);
  }

  static format_12(milliseconds: number): string {
    return DateFormats.format_1(milliseconds);
  }

  /** A point in time: "3月4日(周四) 05:06". */
  static format_13(milliseconds: number): string {
    const { month, day, weekday, hour, minute } = calendarOf(milliseconds);
    return lang(15, month, day, weekday, two(hour), two(minute));
  }

  /** The time of day: "5时6分". */
  static format_14(milliseconds: number): string {
    const { hour, minute } = calendarOf(milliseconds);
    return lang(16, hour, minute);
  }

  /** A point in time: "03-04 05:06". */
  static format_15(milliseconds: number): string {
    const { month, day, hour, minute } = calendarOf(milliseconds);
    return `${two(month)}-${two(day)} ${two(hour)}:${two(minute)}`;
  }

  /** A date, "2021-3-4". Any count other than 2 adds the time of day: "2021-3-4 05:06". */
  static format_16(milliseconds: number, count = 2): string {
    const { year, month, day, hour, minute } = calendarOf(milliseconds);
    const date = `${year}-${month}-${day}`;
    return count === 2 ? date : `${date} ${two(hour)}:${two(minute)}`;
  }

  /** "26:05": hours and minutes. */
  static format_17(milliseconds: number): string {
    const { hours, minutes } = countsOf(milliseconds);
    return `${two(hours)}:${two(minutes % 60)}`;
  }

  /** More than one day as "2天", otherwise like format 1. */
  static format_18(milliseconds: number): string {
    if (milliseconds <= 86_400_000) return DateFormats.format_1(milliseconds);
    return countsOf(milliseconds).days + lang(3);
  }

  /** More than one day as "2天3小时", otherwise like format 1. */
  static format_19(milliseconds: number): string {
    if (milliseconds <= 86_400_000) return DateFormats.format_1(milliseconds);
    const { days, hours } = countsOf(milliseconds);
    return lang(11, days) + lang(10, hours % 24);
  }

  /** In hours above one hour, in minutes above one minute, otherwise in seconds: "5小时", "60分", "60秒". */
  static format_20(milliseconds: number): string {
    const { hours, minutes, seconds } = countsOf(milliseconds);
    if (milliseconds > 3_600_000) return lang(10, hours);
    return milliseconds > 60_000 ? minutes + lang(1) : seconds + lang(0);
  }

  /** "125秒" */
  static format_21(milliseconds: number): string {
    return countsOf(milliseconds).seconds + lang(0);
  }

  /** Writes the units of a style, each followed by its word. */
  static getFormatTimeByStyle(seconds: number, style = this.STYLE_1): string {
    const total = Math.max(0, Math.trunc(seconds));
    const { format, from, to, isFormatNum } = style;
    let text = "";
    for (let unit = to; unit >= from; unit--) {
      const amount = Math.floor(total / this.mul[unit]);
      const shown = unit === to ? amount : amount % this.mod[unit];
      text += (isFormatNum ? two(shown) : shown) + format[unit];
    }
    return text;
  }

  static getFormatTimeByStyle1(milliseconds: number, style = this.STYLE_1): string {
    return this.getFormatTimeByStyle(milliseconds / 1000, style);
  }

  /** A point in time, with a line break at the end: "2021年3月4日（周四） 05:06". */
  static formatFullTime(milliseconds: number): string {
    const { year, month, day, weekday, hour, minute } = calendarOf(milliseconds);
    return lang(24, year, month, day, weekday, two(hour), two(minute));
  }

  /** The time of day of a point in time: "5小时6分钟7秒". */
  static getDateTimesStr(seconds: number): string {
    const { hour, minute, second } = calendarOf(seconds * 1000);
    return lang(12, hour, minute, second);
  }
}
