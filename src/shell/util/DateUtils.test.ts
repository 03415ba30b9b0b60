/*
 * Checks how durations and points in time are written, and how days and weeks of the server are
 * counted. Two calendars are involved: texts read by strtotime are in UTC+8, while dates built
 * with new Date follow the device. The language table is loaded once because the formats look up
 * their words by id. Before each test the opening returns to Thursday, 4 March 2021, and tests
 * that need a current time set it with setNow.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { frames } from "#engine/frames.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import type { UserData } from "#shell/start/UserData.ts";
import { Common } from "./Common.ts";
import { DateUtils } from "./DateUtils.ts";
import { getWeekBeginTime, strtotime, timetostr, weekday } from "./dates.ts";
import { Utils } from "./Utils.ts";

const day = 86_400;

beforeAll(() => {
  // The position of a word is its id, from 0 for seconds to 5 for years, the same order as the
  // units in DateFormats.
  const units = ["秒", "分", "时", "天", "月", "年"].map((text, id) => [id, text]);
  // Ids 17 to 23 run from Monday to Sunday, whereas WEEK_CN puts 23 first because getDay counts
  // Sunday as 0.
  const weekdays = ["一", "二", "三", "四", "五", "六", "日"].map((text, index) => [17 + index, text]);
  JsonTableMgr.setJson("languageConfig", {
    head: ["id", "language"],
    keys: ["id"],
    data: [
      ...units,
      ...weekdays,
      [6, "${0}分钟前"],
      [7, "${0}小时前"],
      [8, "${0}天前"],
      [9, "<1小时"],
      [10, "${0}小时"],
      [11, "${0}天"],
      [12, "${0}小时${1}分钟${2}秒"],
      [13, "${0}分${1}秒"],
      [15, "${0}月${1}日(周${2}) ${3}:${4}"],
      [20005, "刚刚"],
    ],
  });
});

/** Sets the server's clock. */
function setNow(seconds: number): void {
  frames.step(0);
  // The server's seconds are tied to the present frame time, so both values have to be set
  // together.
  Object.assign(MyData, { curServerTime: seconds, curClientTime: frames.now });
}

beforeEach(() => {
  MyData.beginDate = "2021-03-04";
  // The date text and the seconds describe the same moment; a test that changes the opening date
  // has to change both.
  MyData.beginTime = strtotime(MyData.beginDate);
});
afterAll(() => {
  Object.assign(MyData, { curServerTime: 0, curClientTime: 0, beginDate: undefined, beginTime: undefined });
});

// Many rows sit on a border. Format 18 needs more than a day to switch, so 86_400 is still
// 24:00:00, and format 20 likewise keeps 3600 as 60分. In format 5 only days go without a leading
// zero: 1天01时, but 01分01秒. No format 22 exists, which gives an empty text.
test.each([
  [1, 90_061, "25:01:01"],
  [3, 3725, "02:05"],
  [4, 3599, "59分钟前"],
  [5, 90_061, "1天01时"],
  [5, 61, "01分01秒"],
  [7, 3599, "<1小时"],
  [9, 3725, "1小时2分钟5秒"],
  [10, 3725, "62分5秒"],
  [17, 93_900, "26:05"],
  [18, 86_400, "24:00:00"],
  [18, 86_401, "1天"],
  [19, 90_000, "1天1小时"],
  [20, 3601, "1小时"],
  [20, 3600, "60分"],
  [20, 60, "60秒"],
  [21, 125, "125秒"],
  [22, 125, ""],
])("Time format %i shows %i seconds as %s", (format, seconds, text) => {
  expect(DateUtils.getFormatBySecond(seconds, format)).toBe(text);
});

test("Points in time are written in the device's time zone", () => {
  // The moment is built from local parts, so the expected texts hold in whatever time zone the
  // tests run.
  const seconds = new Date(2021, 2, 4, 5, 6, 7).getTime() / 1000;
  const texts = [2, 6, 8, 13, 15, 16].map((format) => DateUtils.getFormatBySecond(seconds, format));
  expect(texts).toEqual([
    "2021-3-4 5:6:7",
    "05:06:07",
    "2021-3-4 05:06",
    "3月4日(周四) 05:06",
    "03-04 05:06",
    "2021-3-4",
  ]);
  expect(DateUtils.dateFormat("yyyy-MM-dd h:m", seconds, false, 1)).toBe("2021-03-04 5:6");
  expect(timetostr(seconds)).toBe("2021-03-04 05:06:07");
});

// All zero units at the front go, but at the end only the last unit does: 3600 becomes 01:00: with
// its minutes kept and its seconds gone. A unit takes the text behind it along, so 60 gives 1分.
// For 0 the last unit stays, since something has to be shown.
test.each([
  ["hh:mm:ss", 125, "02:05"],
  ["hh:mm:ss", 3605, "01:00:05"],
  ["hh:mm:ss", 3600, "01:00:"],
  ["hh:mm:ss", 300, "05:"],
  ["hh:mm:ss", 0, "00"],
  ["m分ss秒", 60, "1分"],
  ["m分ss秒", 5, "05秒"],
  ["m分ss秒", 0, "00秒"],
  ["d天h时m分", 3600, "1时"],
  ["d天h时m分", 90_061, "1天1时1分"],
  ["h小时m分s", 3600, "1小时0分"],
])("The pattern %s drops zero units at both ends of %i seconds: %s", (pattern, seconds, text) => {
  expect(DateUtils.dateFormat(pattern, seconds, true)).toBe(text);
});

test("A pattern without hours or days drops them, unless they are carried over", () => {
  expect(DateUtils.dateFormat("mm:ss", 3725)).toBe("02:05");
  // The last argument carries the missing unit over: 3725 seconds are 62 minutes and 5 seconds,
  // where the line above loses the hour.
  expect(DateUtils.dateFormat("mm:ss", 3725, false, 0, 2)).toBe("62:05");
  expect(DateUtils.dateFormat("hh:mm", 90_061, false, 0, 1)).toBe("25:01");
  // As a duration this would leave 12:26 after its whole days. 20:26 is the time of day in UTC+8,
  // so so large a number is taken as a point in time.
  expect(DateUtils.dateFormat("hh:mm", 1_600_000_000)).toBe("20:26");
});

test("Time styles write a text after each unit", () => {
  // Each unit is followed by its sign, the last one too, hence the colon at the end.
  expect(DateUtils.getFormatTimeByStyle(3725, DateUtils.STYLE_3)).toBe("01:02:05:");
  expect(DateUtils.getFormatTimeByStyle(3725)).toBe("1时2分5秒");
  // Negative durations count as zero.
  expect(DateUtils.getFormatTimeByStyle(-5, DateUtils.STYLE_4)).toBe("00分00秒");
});

test("Dates in texts are read as the server's time in UTC+8", () => {
  expect(strtotime("2021-03-04")).toBe(1_614_787_200);
  expect(strtotime("2021-03-04 00:00:00")).toBe(1_614_787_200);
  expect(strtotime("2021-03-04 10:00")).toBe(1_614_816_000);
  expect([weekday("2021-03-04"), weekday("2021-03-07")]).toEqual([4, 7]);
  // Sunday is the last day of its week, so its week began on Monday, 1 March.
  expect(getWeekBeginTime(new Date(2021, 2, 7, 12).getTime() / 1000)).toBe(strtotime("2021-03-01"));
  // These two readers use the device's time zone, unlike strtotime, and both return milliseconds.
  expect(DateUtils.formatStrTimeToS("2021-3-31 12:00:00")).toBe(new Date(2021, 2, 31, 12).getTime());
  expect(DateUtils.formatStrTimeToMs("2021.3.31-12:30")).toBe(new Date(2021, 2, 31, 12, 30).getTime());
});

test("The server's days begin at the time of day when it opened", () => {
  // The opening at one in the morning sets the server's days apart from calendar days, so a
  // calculation from midnight would fail here.
  MyData.beginTime = 1_614_787_200 + 3600;
  const noon = MyData.beginTime + 40_000;
  expect(Utils.getZeroHours(noon, 1)).toBe(MyData.beginTime + day);
  expect(Utils.getSinceOpenServerZeroHours(MyData.beginTime - 1)).toBeUndefined();
  // Days are counted inclusively: two moments within one server day give 1, and crossing its
  // border gives 2.
  expect(Utils.getElapseDays(noon, noon + 5)).toBe(1);
  expect(Utils.getElapseDays(noon, MyData.beginTime + day + 1)).toBe(2);
  setNow(MyData.beginTime + day - 1);
  expect([Common.getBeginDays(), Common.getWeekDays()]).toEqual([1, 6]);
  // The border itself already belongs to the new day.
  setNow(MyData.beginTime + day);
  expect(Common.getBeginDays()).toBe(2);
});

test.each(["Asia/Shanghai", "Europe/London", "Pacific/Auckland"])(
  "A role's first day ends at the game's midnight, also for a player in %s",
  (zone) => {
    // Three in the morning in UTC+8 is still the previous day in London, so counting by the
    // device's calendar would give other days there.
    vi.stubEnv("TZ", zone);
    MyData.joinDate = "2021-03-04 03:00:00";
    MyData.user = { genTime: strtotime(MyData.joinDate) } as UserData;
    // The comma expression sets the clock before both counts are read.
    const daysAt = (text: string) => (
      setNow(strtotime(text)),
      [Common.getCreateUserDays(), Common.getJoinDays()]
    );
    expect([daysAt("2021-03-04 23:59:59"), daysAt("2021-03-05 00:00:00")]).toEqual([
      [1, 1],
      [2, 2],
    ]);
    // Later tests build local dates and need the original time zone back.
    vi.unstubAllEnvs();
  },
);

/** The server's week, this many days after its opening. */
function weekOn(days: number): number {
  // The extra minute keeps the moment clear of the border between two days.
  setNow(MyData.beginTime + days * day + 60);
  return DateUtils.getWeeksByBeginDate();
}

test("The server's weeks follow the calendar", () => {
  // The server opens on a Thursday, so days 0 to 3 reach Sunday and day 4, a Monday, begins week
  // 2. Day 10 is the next Sunday and day 11 begins week 3.
  expect([0, 3, 4, 10, 11].map(weekOn)).toEqual([1, 1, 2, 2, 3]);
  MyData.beginDate = "2021-03-07";
  MyData.beginTime = strtotime(MyData.beginDate);
  // After an opening on a Sunday, the first week lasts a single day.
  expect([0, 1].map(weekOn)).toEqual([1, 2]);
});

/** Hours from six in the evening of a day in March 2021 to the end of a weekday. */
function leftOn(date: number, weekdayNumber: number): number {
  setNow(new Date(2021, 2, date, 18).getTime() / 1000);
  return DateUtils.getWeekSomeDay(weekdayNumber) / 3600;
}

test("The time left until a weekday lasts to the end of that server day", () => {
  // The opening is set to the device's midnight, so server days match the local dates that leftOn
  // uses.
  MyData.beginTime = new Date(2021, 2, 4).getTime() / 1000;
  expect(leftOn(5, 5)).toBe(6);
  // On Saturday evening this Friday is over, so the time runs to the end of the next one: six days
  // and six hours.
  expect(leftOn(6, 5)).toBe(6 * 24 + 6);
  expect(leftOn(7, 5)).toBe(6);
  // The remaining checks use the clock that the last leftOn call set, Sunday at six in the
  // evening, so their order matters.
  expect(DateUtils.getWeekLastDay()).toBe(6 * 3600);
  expect(DateUtils.showTodayEndTime()).toBe(6 * 3600);
  expect(DateUtils.getWeeHours12Time()).toBe(new Date(2021, 2, 8).getTime() / 1000);
});

test("The age of an event is shown in minutes, hours or days", () => {
  setNow(2_000_000_000);
  // Exactly one day still counts as 24 hours; days begin one second later. Minutes, in contrast,
  // begin at exactly 60 seconds.
  const ages = [59, 60, day, day + 1];
  expect(ages.map((age) => Common.passTime(2_000_000_000 - age))).toEqual([
    "刚刚",
    "1分钟前",
    "24小时前",
    "1天前",
  ]);
});
