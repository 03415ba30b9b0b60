/*
 * Works out where the player stands in the story and which rewards can be claimed, from the
 * chapter tables and the player's records in MyData. The helpers read both sources afresh at each
 * call, while the service remembers the present chapter and the last chapter with a big reward.
 * getStoryHomeInfo and checkBigRewardRed renew the present chapter; getMaxProTask,
 * checkTaskListRed and checkRed rely on it, so one of the first two has to run before them. An
 * update event or a successful claim leads through checkBigRewardRed to the red dots.
 */
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { code } from "#schema/HP_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";

export type ChapterRow = TableRow<typeof ConfigType.chapter>;
type TaskRow = TableRow<typeof ConfigType.chapterTask>;

/** What is claimed with a request. */
export enum StoryReward {
  /**
   * These numbers go into the claim request as they are. A member inserted before the others would
   * shift them, as chapter is 2 and big is 3 merely by counting on.
   */
  task = 1,
  chapter,
  big,
}

export const isClaimed = (task: number) => MyData.StoryData[task]?.state === 2;
const scheduleOf = ({ id }: TaskRow): number => MyData.StoryData[id]?.schedule ?? 0;
/**
 * A task without a record has a schedule of 0. The schedule may exceed the goal: with a num of 5,
 * both 5 and 99 count as finished.
 */
const isFinished = (task: TaskRow) => scheduleOf(task) >= task.num;

export const chapters = (): readonly ChapterRow[] => JsonTableMgr.getList(ConfigType.chapter) ?? [];
export const chapterAt = (id: number) => JsonTableMgr.getByKey(ConfigType.chapter, id);
/**
 * The column holds text, and "0" means that there is no big reward. A plain truth test would take
 * that text for a reward.
 */
export const hasBigReward = ({ reward }: ChapterRow) => reward !== "0";
/** Whether the chapter is finished but its big reward was not claimed. The story continues after that. */
export const isBigRewardWaiting = (row: ChapterRow) =>
  hasBigReward(row) && Boolean(MyData.StoryAwardData[row.id]) && !MyData.StoryBIGAwardData[row.id];
export const claimedChapters = () => Object.keys(MyData.StoryAwardData).length;

export const tasksOf = (chapter: number): TaskRow[] =>
  (JsonTableMgr.getList(ConfigType.chapterTask) ?? []).filter(({ taskType }) => taskType === chapter);

export const taskText = ({ text, num }: { text: string; num: number }) => text.replace("%0", String(num));

/** The player's present chapter. A chapter with a big reward lasts until that was claimed. */
export function currentChapter(): number {
  const claimed = claimedChapters();
  // The count of claimed chapters doubles as a position and, further down, as an id. With 4
  // claimed, index 3 is the last claimed row and 4 its id. This needs ids that count up from 1 in
  // table order, and chapters claimed without gaps.
  const last = chapters()[claimed - 1];
  // With nothing claimed the index is -1, no row is found, and the player is in chapter 1.
  if (!last) return Math.max(1, claimed);
  const isOver = !hasBigReward(last) || MyData.StoryBIGAwardData[claimed];
  // The minimum keeps the player in the last chapter: with 43 rows and 43 claimed, the result is
  // 43 and not 44.
  return isOver ? Math.min(claimed + 1, chapters().length) : claimed;
}

interface StorySummary {
  curChapter: number;
  /** How many tasks of the chapter are claimed, and how many there are. */
  cur: number;
  max: number;
  content: string;
  isHide: boolean;
}

/**
 * Either only `text` and `isMax` are set, because no task is left to claim, or the counts and
 * `isEnough` are set and `isMax` is absent.
 */
interface ShownTask {
  text: string;
  cur?: number;
  max?: number;
  isEnough?: boolean;
  /** Whether all are claimed. */
  isMax?: boolean;
}

/** The service of the story: its tasks, the rewards of the chapters, and the red dots. */
export class StoryMissionService extends BaseService {
  static get instance(): StoryMissionService {
    return services.get(this);
  }

  /**
   * 0 means that it was not worked out yet; checkRed does nothing until then.
   */
  curChapter = 0;
  private endBigRewardChapter?: number;

  override onStart(): void {
    EventMgr.addEventListener(GameEvent.STORYMISSION_UPDATE, this.checkBigRewardRed, this);
  }

  receiveReward(type: StoryReward, id: number): void {
    this.oneAtATime(code.GET_CHAPTER_TASK_AWARD, { type, id }, null, () => {
      if (type !== StoryReward.big) EventMgr.dispatch(GameEvent.GUIDE_REGISTER);
      EventMgr.dispatch(GameEvent.STORYMISSION_RECEIVE);
      this.checkBigRewardRed();
    });
  }

  getStoryHomeInfo(): StorySummary | undefined {
    if (!MyData.user || !hasTasks()) return undefined;
    // Looked up at the first call and then kept, even if the result is 0.
    this.endBigRewardChapter ??= this.getLastBigRewardChapter();
    const claimed = claimedChapters();
    const isOver = claimed >= chapters().length && MyData.StoryBIGAwardData[this.endBigRewardChapter];
    const curChapter = (this.curChapter = currentChapter());
    // `isHide` follows two rules. Before the first claimed chapter, it depends on whether the
    // module is open. After that, it becomes true only when all chapters and the last big reward
    // are claimed.
    return {
      curChapter,
      ...this.getChapterFinishTask(curChapter),
      content: lang(chapterAt(curChapter)!.task_id),
      isHide: claimed ? Boolean(isOver) : !OpenService.instance.checkOpen(ModuleId.STORYMISSION),
    };
  }

  /** The task for the home screen. Finished tasks come first. */
  getMaxProTask(): ShownTask | undefined {
    if (!hasTasks()) return undefined;
    const left = tasksOf(this.curChapter).filter(({ id }) => !isClaimed(id));
    const task = left.find(isFinished) ?? left[0];
    if (!task) return { isMax: true, text: lang(19108) };
    const isEnough = isFinished(task);
    // The progress shown stops at the goal: a schedule of 99 with a num of 5 is shown as 5 of 5.
    return { cur: isEnough ? task.num : scheduleOf(task), max: task.num, isEnough, text: taskText(task) };
  }

  getChapterFinishTask(chapter: number): { cur: number; max: number } {
    const tasks = tasksOf(chapter);
    return { cur: tasks.filter(({ id }) => isClaimed(id)).length, max: tasks.length };
  }

  getLastBigRewardChapter(): number {
    return chapters().findLast(hasBigReward)?.id ?? 0;
  }

  // Red dots

  checkBigRewardRed(): void {
    if (!hasTasks()) return;
    this.curChapter = currentChapter();
    // The order matters: checkRed reads this value back through getTips, and its look at the task
    // list needs the chapter set just before.
    RedMgr.updateValue("V_STORYMISSIONMAIN", chapters().some(isBigRewardWaiting));
    this.checkRed();
  }

  checkTaskListRed(): boolean {
    const left = tasksOf(this.curChapter).filter(({ id }) => !isClaimed(id));
    // Once all tasks are claimed, the reward of the chapter itself can still be waiting, and that
    // lights the dot too.
    return left.length ? left.some(isFinished) : !MyData.StoryAwardData[this.curChapter];
  }

  checkRed(): void {
    if (!this.curChapter) return;
    RedMgr.updateValue("M_LEFT_STORY", RedMgr.getTips("V_STORYMISSIONMAIN") || this.checkTaskListRed());
  }
}
register("StoryMissionService", StoryMissionService);
declare module "#declarations/classes.ts" {
  interface Classes {
    StoryMissionService: typeof StoryMissionService;
  }
}

/**
 * This constant stands below the class, so the methods can use it only after the whole module has
 * been evaluated.
 */
const hasTasks = () => Object.keys(MyData.StoryData).length > 0;
