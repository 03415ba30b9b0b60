import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { done } from "#net/requests/forms.ts";
import { code } from "#schema/HP_proto.ts";
import type { MilestoneData } from "#schema/Milestone_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { isBusy } from "#services/redDots/RedData.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { TaskState } from "#declarations/tasks.ts";
import { AchievementConfig, type MilestoneRow, type MilestoneTaskRow } from "./AchievementConfig.ts";

const module = 205;

/** What is claimed with a request. */
export enum MilestoneReward {
  task = 1,
  milestone,
}
const claim = done(code.GET_MILESTONE_AWARD, ["type", "id"]);

interface Progress {
  max: number;
  count: number;
}

/** A milestone in the list of a tab. */
export interface MilestoneEntry {
  row: MilestoneRow;
  /** Open tasks come first. */
  tasks: readonly MilestoneTaskRow[];
  /** How many of them are claimed. */
  count: number;
  isOpen: boolean;
}

export const isMilestoneClaimed = (id: number) => MyData.MileAwardData.includes(id);

/** The service of the milestones: the player's progress, the rewards that can be claimed, and the red dots. */
export class AchievementService extends BaseService {
  static ins(): AchievementService {
    return services.get(this);
  }

  /** The finished task that was not announced yet. */
  private reached = 0;

  override onStart(): void {
    EventMgr.addEventListener(GameEvent.MILESTONE_UPDATE, this.checkAchievementRed, this);
  }

  getAchievementDataById(task: number): MilestoneData | undefined {
    return MyData.MilestoneData[task];
  }
  getAchievementTaskProgressByTaskId = (task: number) => this.getAchievementDataById(task)?.schedule ?? 0;
  getAchievementTaskIsReceive = (task: number) =>
    this.getAchievementDataById(task)?.state === TaskState.claimed;

  countClaimed = (tasks: readonly MilestoneTaskRow[]) =>
    tasks.filter(({ type }) => this.getAchievementTaskIsReceive(type)).length;

  /** The progress in a tab, or in all of them with 0. */
  getAchievementProgressByType(tab: number): Progress {
    const all = JsonTableMgr.getList(ConfigType.milestoneTask) ?? [];
    const tasks = tab ? all.filter((task) => task.tab === tab) : all;
    return { max: tasks.length, count: this.countClaimed(tasks) };
  }

  getAchievementTypePercentList(): { title: string; id: number; progress: Progress }[] {
    return (JsonTableMgr.getList(ConfigType.milestoneType) ?? [])
      .filter(({ id }) => id)
      .map(({ id, text1 }) => ({ title: text1, id, progress: this.getAchievementProgressByType(id) }));
  }

  /** The claimed milestones whose reward is a decoration, like a title or a frame. */
  getGainAchievementList(): MilestoneRow[] {
    return MyData.MileAwardData.flatMap((id) => {
      const row = JsonTableMgr.getByKey(ConfigType.milestone, id);
      return row?.rewardType ? [row] : [];
    });
  }

  /**
   * The milestones of a tab. Those with a reward to claim come first, then those with the most progress. Claimed ones
   * come last.
   */
  getAchievementDetailList(tab: number): MilestoneEntry[] {
    const groups = JsonTableMgr.getByKey(ConfigType.milestoneType, tab)?.total ?? 0;
    const rows = AchievementConfig.getTabListByType(tab)
      .filter(({ typeID }) => typeID >= 1 && typeID <= groups)
      .toSorted((a, b) => a.typeID - b.typeID);
    return rows
      .map((row) => this.entryOf(row))
      .map((entry) => ({ entry, ranks: this.ranksOf(entry) }))
      .toSorted((a, b) => a.ranks.reduce((order, rank, index) => order || b.ranks[index]! - rank, 0))
      .map(({ entry }) => entry);
  }

  /** The values by which milestones are sorted, in this order. Higher values come first. */
  private ranksOf({ row: { id }, tasks, count }: MilestoneEntry): number[] {
    return isMilestoneClaimed(id) ? [0] : [1, this.checkAchievementReward(id), count / tasks.length];
  }

  private entryOf(row: MilestoneRow): MilestoneEntry {
    const tasks = AchievementConfig.getTasksById(row.id);
    const isOver = ({ type }: MilestoneTaskRow) => Number(this.getAchievementTaskIsReceive(type));
    return {
      row,
      tasks: tasks.toSorted((a, b) => isOver(a) - isOver(b)),
      count: this.countClaimed(tasks),
      isOpen: false,
    };
  }

  /** Returns 1 if a task has a reward to claim. Stops at the first task for which the server has sent no data. */
  checkAchievementReward(milestone: number): 0 | 1 {
    for (const { type } of AchievementConfig.getTasksById(milestone)) {
      const state = this.getAchievementDataById(type)?.state;
      if (state === undefined) return 0;
      if (state === TaskState.finished) return 1;
    }
    return 0;
  }

  checkAchievementRed(): void {
    if (!OpenService.instance.checkOpen(module)) return;
    for (const { id } of JsonTableMgr.getList(ConfigType.milestoneType) ?? []) {
      const milestones = AchievementConfig.getTabListByType(id);
      RedMgr.updateValue(
        `V_ACHIEVEMENT_${id}`,
        milestones.some((row) => this.checkAchievementReward(row.id)),
      );
    }
  }

  /**
   * Announces a task that was just finished. It waits until fights and draws are over, so that their results are not
   * revealed early.
   */
  announce(task: number): void {
    this.reached = task;
    TimerManager.ins().doTimer(500, 0, this.tellReached, this);
  }

  private tellReached(): void {
    if (isBusy() || NoticeService.instance.holdsNews()) return;
    TimerManager.ins().remove(this.tellReached, this);
    FairyGUI.open(["AchievementTips", this.reached]);
  }

  sendReciveTaskReward(kind: MilestoneReward, id: number): void {
    claim(kind, id, () => EventMgr.dispatch(GameEvent.MILESTONE_UPDATE));
  }
}

register("AchievementService", AchievementService);
declare module "#declarations/classes.ts" {
  interface Classes {
    AchievementService: typeof AchievementService;
  }
}
