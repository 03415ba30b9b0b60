import { classNamed, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { TaskBaseInfo, TaskData } from "#schema/Task_proto.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { Commander } from "#shell/start/Commander.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { leadsSomewhere, tellStillToCome } from "#shell/windows/stillToCome.ts";
import { SevenDays } from "./SevenDays.ts";
import { TaskState } from "#declarations/tasks.ts";

export type ChestRow = TableRow<typeof ConfigType.awardBase>;

/** The lists of the tasks window, with the keys of their red dots. */
const sortedLists = {
  [TaskType.PLAYER_DAILY]: "V_TASK",
  [TaskType.PLAYER_WEEK]: "V_WEEKTASK",
  [TaskType.ACHIEVEMENT]: "V_ACHIEVE",
};
type SortedList = keyof typeof sortedLists;
const listTypes = Object.keys(sortedLists).map(Number) as SortedList[];

/** The activities that consist of tasks, with the types of the tasks. */
const activities: readonly [type: TaskType, activity: number][] = [
  [TaskType.ACTIVITY_LV_UP, 104],
  [TaskType.ACTIVITY_GET_CARD, 105],
  [TaskType.ACTIVITY_TASK_209, 209],
  [TaskType.ACTIVITY_TASK_204, 204],
  [TaskType.ACTIVITY_TASK_205, 205],
  [TaskType.ACTIVITY_TASK_206, 206],
  [TaskType.ACTIVITY_TASK_207, 207],
  [TaskType.ACTIVITY_TASK_208, 208],
];

/** Tasks with a reward to claim come first, claimed ones last. */
const rankOf = ({ state }: TaskData) => [1, 0, 2][state]!;
const hasFinished = (tasks: readonly TaskData[]) => tasks.some(({ state }) => state === TaskState.finished);
const chestsOf = (kind: number): readonly ChestRow[] =>
  (JsonTableMgr.getList(ConfigType.awardBase) ?? []).filter(({ type }) => type === kind);

/** The kinds of tasks whose progress is in the player's own data. The server counts all others. */
const progressOf: Readonly<Record<number, () => number>> = {
  101: () => MyData.user.level,
  117: () => MyData.user.json.remoteBattle?.battleMaxCount ?? 0,
  121: () => MyData.user.barrierID - 1,
  122: () => Math.max(0, ...[...NewCardService.instance.cards.values()].map(({ level }) => level)),
  131: () => (MyData.trailTowerInfo?.ingId ?? 1) - 1,
};

/** The kinds of tasks that need a guild. */
const guildBoss = 138;
const guildTasks = [guildBoss, 1204];
const heroTask = 122;

/**
 * The service of all tasks that the server counts: their lists, their red dots, and the links to the places where they
 * are done.
 */
export class DailyTaskService extends BaseService {
  static get instance(): DailyTaskService {
    return services.get(this);
  }
  static ins(): DailyTaskService {
    return services.get(this);
  }

  private readonly byType = new Map<number, TaskData[]>();
  private readonly finishedActivities = new Map<number, boolean>();
  private readonly sevenDays = new SevenDays({
    table: ConfigType.activity102,
    record: "Activity102info",
    dots: "V_OPENSERVER",
    isGift: ({ type }) => type === 0,
  });
  private readonly activity210 = new SevenDays({
    table: ConfigType.activity210,
    record: "Activity210info",
    dots: "V_Activity210",
    isGift: ({ condition }) => condition === 0,
  });
  private isCheckDue = false;

  override onStart(): void {
    this.sevenDays.start();
    this.activity210.start();
    EventMgr.addEventListener("SORTTASKLIST_ALL", this.sort, this);
    EventMgr.addEventListener("INIACTIVITYTASKTRED", this.onHome, this);
    const { barrierDataResult, achievementTaskDataResult, remoteBattleDataResult } = GameEvent;
    const { createUser7DayDataResult, rechargeDataResult, towerRewardResult, dailyTaskDataResult } =
      GameEvent;
    for (const cause of [
      barrierDataResult,
      achievementTaskDataResult,
      remoteBattleDataResult,
      createUser7DayDataResult,
      rechargeDataResult,
      towerRewardResult,
      dailyTaskDataResult,
    ])
      EventMgr.addEventListener(cause, this.checkRed, this);
  }

  private sort(): void {
    this.byType.clear();
    for (const task of Object.values<TaskData>(MyData.taskDataInfo)) {
      const list = this.byType.get(task.taskType);
      if (list) list.push(task);
      else this.byType.set(task.taskType, [task]);
    }
    for (const type of listTypes) this.byType.get(type)?.sort((a, b) => rankOf(a) - rankOf(b));
    this.sevenDays.tasks = this.listOf(TaskType.SEVEN_DAY);
    this.activity210.tasks = this.listOf(TaskType.ACTIVITY_TASK_SEVEN_DAYS);
    this.initTaskRed();
    EventMgr.dispatch("REFRESH_TASKLIST");
    this.CheckActivityRed();
    this.CheckOpenSeverRed();
    this.CheckActivity210Red();
  }

  /** The tasks of a list. Those with a reward to claim come first. */
  listOf(type: TaskType): readonly TaskData[] {
    return this.byType.get(type) ?? [];
  }
  getDayList = () => this.listOf(TaskType.PLAYER_DAILY);
  getWeekList = () => this.listOf(TaskType.PLAYER_WEEK);
  getAchievelist = () => this.listOf(TaskType.ACHIEVEMENT);

  // Points and their chests

  pointsOf(type: TaskType): Pick<TaskBaseInfo, "activeValue" | "awardIds"> {
    return MyData.taskBaseInfo[type] ?? { activeValue: 0, awardIds: [] };
  }

  getDailyPresiouslist = () => chestsOf(1);
  getWeeklyPresiouslist = () => chestsOf(2);
  getSevenDayPresiouslist = () => chestsOf(3);
  getActivity210Presiouslist = () => chestsOf(8);

  // The activities of the first seven days

  getActivity102list = (day: number) => this.sevenDays.pagesOf(day);
  getActivity210list = (day: number) => this.activity210.pagesOf(day);
  /** Without an argument, they check the day that was shown last. */
  CheckOpenSeverRed = (day?: number) => this.sevenDays.checkRed(day);
  CheckActivity210Red = (day?: number) => this.activity210.checkRed(day);

  // Red dots

  private checkList(type: SortedList): void {
    RedMgr.updateValue(sortedLists[type], hasFinished(this.listOf(type)));
  }
  checkDailytaskRed = () => this.checkList(TaskType.PLAYER_DAILY);
  checkWeeklytaskRed = () => this.checkList(TaskType.PLAYER_WEEK);
  checkAchievementRed = () => this.checkList(TaskType.ACHIEVEMENT);
  initTaskRed = () => listTypes.forEach((type) => this.checkList(type));

  /** Checks the achievements a second later, and only once if it is called several times. */
  checkRed(): void {
    if (this.isCheckDue) return;
    this.isCheckDue = true;
    TimerManager.ins().doTimer(1000, 1, this.checkLate, this);
  }
  private checkLate(): void {
    this.isCheckDue = false;
    this.checkAchievementRed();
  }

  CheckActivityRed(): void {
    for (const [type, activity] of activities)
      this.finishedActivities.set(activity, hasFinished(this.listOf(type)));
    this.lightActivities();
  }

  /** Only turns on the red dots of activities that are running. */
  private lightActivities(): void {
    for (const [activity, isFinished] of this.finishedActivities)
      if (MyData.limitActivity[activity]) RedMgr.updateValue(`V_ACTIVE_${activity}`, isFinished);
  }

  private onHome(): void {
    this.lightActivities();
    this.CheckOpenSeverRed();
    this.CheckActivity210Red();
  }

  // Progress

  getAchievementFinishCountById(type: number): number {
    if (Object.hasOwn(progressOf, type)) return progressOf[type]!();
    const counter = JsonTableMgr.getByKey(ConfigType.taskType, type)?.task_type;
    return MyData.user.json.achievementTask?.[counter!] ?? 0;
  }

  /**
   * What the player has done today. `counter` is the name in the player's record; "taskDailyCount" is the number of
   * claimed daily tasks.
   */
  getTaskFinishCountByType(counter: string): number {
    const today = MyData.user.json.dailyTask ?? {};
    if (counter !== "taskDailyCount") return Number(today[counter] ?? 0);
    return Object.keys(today.idMap ?? {}).filter((id) => Number(id) > 100 && Number(id) < 200).length;
  }

  // Links to the tasks

  /**
   * Leads the player to the place for a kind of task, or says why that is not possible. Returns whether the player was
   * led somewhere.
   */
  guideAchievementById(type: number): boolean {
    const row = JsonTableMgr.getByKey(ConfigType.taskType, type);
    if (!row || !OpenService.instance.checkOpen(row.open_id, true)) return false;
    if (type === heroTask) {
      Commander.home(1);
      return true;
    }
    if (type === guildBoss && !MyData.user.unionID) {
      TipsViewSystem.show(lang(249));
      return false;
    }
    if (!row.jump) return false;
    if (!leadsSomewhere(row.jump)) {
      tellStillToCome();
      return false;
    }
    Commander.execute(row.jump);
    // Scrolls the guild's map to the right building.
    if (guildTasks.includes(type)) classNamed("GuildView").posX = 100;
    return true;
  }
}

register("DailyTaskService", DailyTaskService);
declare module "#declarations/classes.ts" {
  interface Classes {
    DailyTaskService: typeof DailyTaskService;
  }
}
