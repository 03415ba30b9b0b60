import { MyData } from "#shell/start/MyData.ts";
import { DateFormats } from "./DateFormats.ts";
import { weekday } from "./dates.ts";
import { getBeginDays } from "./dayCounts.ts";
import { getZeroHours } from "./serverDays.ts";
import { time, time_date, time_milli } from "./serverTime.ts";

const toSeconds = (milliseconds: number) => Math.round(milliseconds / 1000);

/** The midnight before a time, or a midnight some days later. */
function midnight(date: Date, days = 0): number {
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime();
}

/** The weekday of the server's time in the device's time zone: 1 for Monday to 7 for Sunday. */
const today = () => time_date().getDay() || 7;

/** Seconds until the server's present day ends. */
const restOfServerDay = () => DateUtils.SECOND_PER_DAY - (time() - getZeroHours(time(), 0));

/**
 * The game's calendar. "Now" is the server's time. Days, weeks and months follow the device's time zone, except for
 * functions that name the server's own days.
 */
export class DateUtils extends DateFormats {
  static readonly MS_PER_SECOND = 1000;
  static readonly MS_PER_MINUTE = 60_000;
  static readonly MS_PER_HOUR = 3_600_000;
  static readonly MS_PER_DAY = 86_400_000;
  static readonly SECOND_PER_HOUR = 3600;
  static readonly SECOND_PER_DAY = 86_400;
  static readonly SECOND_PER_MONTH = 30 * 86_400;
  static readonly SECOND_PER_YEAR = 360 * 86_400;
  static readonly SECOND_PER_SECOND = 1;
  static readonly SECOND_PER_MUNITE = 60;
  static readonly MUNITE_PER_HOUR = 60;
  static readonly HOURS_PER_DAY = 24;
  static readonly DAYS_PER_WEEK = 7;
  static readonly DAYS_PER_MONTH = 30;
  static readonly MONTH_PER_YEAR = 12;
  static readonly YEAR_PER_YEAR = 1;
  static readonly SECOND_2010 = 1_262_275_200;
  static readonly TIME_ZONE_OFFSET = 8 * 3_600_000;

  // The indexes of the units in `mul` and `mod`

  static readonly TO_SECOND = 0;
  static readonly TO_MINUTE = 1;
  static readonly TO_HOUR = 2;
  static readonly TO_DAY = 3;
  static readonly TO_MONTH = 4;
  static readonly TO_YEAR = 5;

  static readonly now = time_milli;
  static readonly getZeroHours = getZeroHours;
  static readonly getZeroTimeZone = getZeroHours;

  // Today

  /** Seconds since midnight. */
  static getTodayPassedSecond(): number {
    return toSeconds(this.now() - midnight(time_date()));
  }

  /** The midnight of a date, in seconds. */
  static getTodayZeroSecond(date = time_date()): number {
    return toSeconds(midnight(date));
  }

  /** Seconds from a time in milliseconds to the next midnight, as text. */
  static getRenainSecond(milliseconds = this.now()): string {
    return String(toSeconds(midnight(new Date(milliseconds), 1) - milliseconds));
  }

  /** The seconds to the next midnight. */
  static showTodayEndTime(): number {
    const now = time_date();
    return this.SECOND_PER_DAY - 3600 * now.getHours() - 60 * now.getMinutes() - now.getSeconds();
  }

  /** The next midnight, in seconds. */
  static getWeeHours12Time(): number {
    return time() + MyData.timeBase + this.SECOND_PER_DAY - this.getTodayPassedSecond();
  }

  /** Ten in the evening of today, in seconds. */
  static getWeeHours10Time(): number {
    return time() + MyData.timeBase + 22 * this.SECOND_PER_HOUR - this.getTodayPassedSecond();
  }

  // Months and weeks

  /** How many days the present month has. */
  static getMonthDays(): number {
    const now = time_date();
    return new Date(now.getFullYear(), now.getMonth() + 1, 0).getDate();
  }

  /** The milliseconds to the beginning of the next month. */
  static getReduceByNowToNextMonth(): number {
    const now = time_date();
    return new Date(now.getFullYear(), now.getMonth() + 1, 1).getTime() - now.getTime();
  }

  /** The present time of day on Monday of this week, in seconds. */
  static showWeekFirstDay(): number {
    return time() - (today() - 1) * this.SECOND_PER_DAY;
  }

  /** The same on Sunday of this week. */
  static showWeekLastDay(): number {
    return this.showWeekFirstDay() + 6 * this.SECOND_PER_DAY;
  }

  /** A date whose value is the number of milliseconds until next Monday begins. */
  static calcWeekFirstDay(): Date {
    return new Date(midnight(time_date(), 8 - today()) - this.now());
  }

  /** The weekday: 0 for Sunday to 6 for Saturday. */
  static getWeek(): number {
    return time_date().getDay();
  }

  /** Seconds to the end of the server's day on Sunday of this week. */
  static getWeekLastDay(): number {
    return (7 - today()) * this.SECOND_PER_DAY + restOfServerDay();
  }

  /**
   * Seconds to the end of the server's day on the next given weekday, 1 for Monday to 6. On a Sunday it is the end of
   * today.
   */
  static getWeekSomeDay(day: number): number {
    const now = this.getWeek();
    const days = now === 0 ? 0 : (day - now + 7) % 7;
    return days * this.SECOND_PER_DAY + restOfServerDay();
  }

  /** The server's week. Week 1 is the calendar week in which the server was opened. */
  static getWeeksByBeginDate(): number {
    const restOfFirst = 7 - weekday(MyData.beginDate);
    const days = getBeginDays() - 1;
    return days <= restOfFirst ? 1 : 1 + Math.ceil((days - restOfFirst) / 7);
  }

  // Points in time in milliseconds

  static getHoursByTime(milliseconds: number): number {
    return new Date(milliseconds).getHours();
  }

  static getDateTimesObj(milliseconds: number): { year: number; month: number; day: number } {
    const date = new Date(milliseconds);
    return { year: date.getFullYear(), month: date.getMonth() + 1, day: date.getDate() };
  }

  /** Whether a time is more than this many days in the future. */
  static checkTime(milliseconds: number, days: number): boolean {
    return milliseconds - this.now() > days * this.MS_PER_DAY;
  }

  static getTimeHasComplete(milliseconds: number, seconds: number): number {
    return milliseconds + 1000 * seconds;
  }

  /** The milliseconds of "2021-3-31 12:00:00". */
  static formatStrTimeToS(text: string): number {
    return localTime(text);
  }

  /** The milliseconds of "2021.3.31-12:00". */
  static formatStrTimeToMs(text: string): number {
    return localTime(text);
  }

  /** The milliseconds of "2021-3-31", with or without a time of day. */
  static formatStrTimeToYMD(text: string): number {
    return localTime(text);
  }

  // Short times: seconds since the beginning of 2010, in 31 bits

  private static readonly MINI_DATE_TIME_BASE = new Date(2010, 0, 1).getTime();

  static formatMiniDateTime(value: number): number {
    return this.MINI_DATE_TIME_BASE + (value & 0x7fffffff) * 1000;
  }

  static formatServerTime(milliseconds: number): number {
    return (milliseconds - this.MINI_DATE_TIME_BASE) / 1000;
  }
}

/** Reads year, month, day and the given parts of the time of day, in the device's time zone. */
function localTime(text: string): number {
  const [year, month = 1, day = 1, ...timeOfDay] = text.split(/[-.: /]+/).map(Number);
  return new Date(year, month - 1, day, ...timeOfDay).getTime();
}
