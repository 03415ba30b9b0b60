import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { getBeginDays } from "#shell/util/dayCounts.ts";
import { createProxy } from "#shell/util/records.ts";

/** The tasks for a new server's first two weeks: their rows and boxes, and what the player has claimed. */
const phases = {
  first: {
    tasks: ConfigType.activitySevenDay,
    boxes: ConfigType.activitySevenDayPrize,
    claimed: "recvMap",
    opened: "progressRecvMap",
  },
  second: {
    tasks: ConfigType.activitySevenDay2,
    boxes: ConfigType.activitySevenDayPrize2,
    claimed: "recvMap2",
    opened: "progressRecvMap2",
  },
} as const;
export type Phase = keyof typeof phases;

interface Progress {
  nowValue: number;
  maxValue: number;
  isComplete: boolean;
}

type Counts = Readonly<Record<string, number>>;

interface SevenDaysRecord {
  /** The days on which the player has logged in, counted from 0. */
  loginMap?: Counts;
  recvMap?: Counts;
  progressRecvMap?: Counts;
  recvMap2?: Counts;
  progressRecvMap2?: Counts;
  friendGiveHeartCount?: number;
  topGetCardCount?: number;
  wishPoolCount?: number;
  pubFlushCount?: number;
  pubTaskColorMap?: Counts;
  cardStarMap?: Counts;
  cardComposeStarMap?: Counts;
}

const record = (): SevenDaysRecord => MyData.user.json.createUser7Day ?? {};
const heroes = () => serviceNamed("NewCardService").getCards();
const countOf = (counts: Counts | undefined, key: number) => counts?.[key] ?? 0;
const achievements = () => serviceNamed("DailyTaskService");
const draws = 140;

/** What each kind of task counts. The column `value2` gives the details. */
const counted: { readonly [type: number]: ((value2: number) => number | undefined) | undefined } = {
  11: () => MyData.user.barrierID - 1,
  12: () => record().friendGiveHeartCount,
  13: () => (MyData.trailTowerInfo?.ingId ?? 1) - 1,
  14: () => record().topGetCardCount,
  15: () => MyData.user.json.achievementTask?.stageScore,
  16: (level) => heroes().filter((hero) => hero.level >= level).length,
  17: (color) =>
    Object.entries<number>(record().pubTaskColorMap ?? {})
      .filter(([key]) => Number(key) >= color)
      .reduce((sum, [, count]) => sum + count, 0),
  18: () => record().pubFlushCount,
  19: () => MyData.user.json.remoteBattle?.battleMaxCount,
  20: (star) => countOf(record().cardStarMap, star),
  21: (level) => heroes().filter(({ gemLevel }) => gemLevel > 0 && gemLevel >= level).length,
  22: () => record().wishPoolCount,
  23: (star) => countOf(record().cardComposeStarMap, star),
  24: () => MyData.user.level,
  25: () => achievements().getAchievementFinishCountById(draws),
};

function progressOf({ type, value, value2, day }: TableRow): Progress | null {
  const { rmb } = MyData.user;
  // Payments are counted in fen and shown in tenths of a yuan.
  if (type === 2) return { nowValue: rmb / 10, maxValue: value / 10, isComplete: rmb >= value };
  if (type === 3) return { nowValue: 1, maxValue: value, isComplete: true };
  const isThere = Boolean(record().loginMap?.[day - 1]);
  if (type === 1) return { nowValue: isThere ? 1 : 0, maxValue: value, isComplete: isThere };
  const count = counted[type];
  if (!count) return null;
  const nowValue = count(value2) ?? 0;
  return { nowValue, maxValue: value, isComplete: nowValue >= value };
}

export function progressOfTask(id: number, phase: Phase): Progress | null {
  const row = JsonTableMgr.getByKey(phases[phase].tasks, id);
  return row ? progressOf(row) : null;
}

export function tasksOfDay(day: number, phase: Phase): TableRow[] {
  return (JsonTableMgr.getList(phases[phase].tasks) ?? []).filter((row) => row.day === day);
}

/** The tasks of one tab of a day. Each has its progress in `info`. Claimed tasks come last. */
export function tasksOfPage(day: number, page: number, phase: Phase): TableRow[] {
  const claimed: Counts = record()[phases[phase].claimed] ?? {};
  const rows = tasksOfDay(day, phase).filter((row) => row.page === page);
  const shown = rows.map((row) => Object.assign(createProxy(row), { info: progressOf(row) }));
  return shown.sort((a, b) => countOf(claimed, a.id) - countOf(claimed, b.id));
}

/** The present day of the server's second week; below 1 before it, above 7 after it. */
export const secondWeekDay = () => getBeginDays() - 7;

export const pages = [1, 2, 3, 4] as const;
const giftType = 3;

/** Whether there is something to take on a page of the second week: tasks that are done, or the free gift. */
export function waitsOn(day: number, page: number): boolean {
  const claimed: Counts = record().recvMap2 ?? {};
  const waits = ({ id, type, sales, info }: TableRow) =>
    !(id in claimed) && (type === giftType ? !sales : info?.isComplete);
  return day <= secondWeekDay() && tasksOfPage(day, page, "second").some(waits);
}

export function boxesOf(phase: Phase): { data: TableRow; status: boolean }[] {
  const opened = record()[phases[phase].opened] ?? {};
  const rows = JsonTableMgr.getList(phases[phase].boxes) ?? [];
  return rows.map((data) => ({ data, status: data.id in opened }));
}

/** The numbers of the boxes that can be opened now. */
export function readyBoxes(phase: Phase): Record<number, boolean> {
  const claimed = Object.keys(record()[phases[phase].claimed] ?? {}).length;
  return Object.fromEntries(
    boxesOf(phase).map(({ data, status }) => [data.id, !status && claimed >= data.num]),
  );
}

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    createUser7Day?: SevenDaysRecord;
  }
}
