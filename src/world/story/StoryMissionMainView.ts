/*
 * Shows the current story chapter with its tasks, its own reward and a big reward, and sends the
 * claims to StoryMissionService. Claiming a chapter's reward or a big one sets `updateType` and
 * sends a request, but changes nothing on screen yet. The events that follow reach `updatInfo`,
 * which refreshes the tasks, refreshes the whole chapter, or keeps the old chapter on screen
 * because the next has begun. In the last case `isUp` waits for the reward window to close, and
 * `openLevelView` then leads on to the transition view.
 */
import type { StoryMissionMainView as layout, StoryTaskRow } from "#assets/ui/StoryMission/views.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import {
  chapterAt,
  chapters,
  claimedChapters,
  currentChapter,
  hasBigReward,
  isBigRewardWaiting,
  isClaimed,
  StoryMissionService,
  StoryReward,
  tasksOf,
  taskText,
} from "./StoryMissionService.ts";

/** A row of the list of tasks. */
interface StoryTask {
  id: number;
  text: string;
  num: number;
  reward: string;
  hasCount: number;
  isReceive: boolean;
  /** The id of the achievement whose link leads to the task. */
  task_id: number;
}

/** Sorts the tasks: finished ones first, then open ones, then those whose reward was claimed. */
const rankOf = ({ isReceive, hasCount, num }: StoryTask) => (isReceive ? 2 : hasCount >= num ? 0 : 1);

/**
 * While no chapter has been claimed, a fixed text is the name. After that the shown number is one
 * below the id, so chapter 3 shows 2.
 */
const chapterName = (chapter: number) => (claimedChapters() ? lang(19100, chapter - 1) : lang(19107));

/** The window of the present chapter, with its tasks and rewards. */
export class StoryMissionMainView extends windowOf<typeof layout, "mcHero">(
  "StoryMission/StoryMissionMainView",
  "DIALOG",
) {
  mcHero = onChild(DBGraphRender);
  private curChapter = 1;
  /** Whether the player has just claimed the reward of the chapter or a big one. */
  private updateType = false;
  /** The chapter whose big reward is shown. */
  private bigRewardNum = 0;
  /** Whether the next chapter starts when the player closes the window with the reward. */
  private isUp = false;

  override onLoad(): void {
    this.on(GameEvent.STORYMISSION_RECEIVE, this.updatInfo);
    this.on(GameEvent.STORYMISSION_UPDATE, this.updatInfo);
    this.on(GameEvent.CLOSE_GAIN_VIEW, this.openLevelView);
    this.addClickListener(this.rewardBtn, this.on_receiveChapter);
    this.addClickListener(this.bigTouch, this.on_receiveChapterReward);
    this.taskList.itemRenderer = StoryMissionTaskItemRender;
    this.rewardList.itemRenderer = ShowItemRender;
    this.rewardTxt.text = lang(19101);
    this.tipsTxt.text = lang(19106);
    // Comes first, because it sets `curChapter`, whose tasks the next call lists.
    this.updateChapterInfo();
    this.updateTaskList();
  }

  override addRed(): void {
    RedMgr.register("V_STORYMISSIONMAIN", this.imgRed, this);
  }

  private updatInfo(): void {
    const summary = StoryMissionService.instance.getStoryHomeInfo();
    if (!summary || summary.isHide) return this.close();
    // Example: the reward of chapter 2 was claimed and the service now says 3. Returning here
    // keeps chapter 2 on screen behind the reward window, and `isUp` stays set until that window
    // closes.
    if (this.updateType && summary.curChapter > this.curChapter) {
      this.isUp = true;
      return;
    }
    // A claim that did not start a new chapter, such as a big reward, also changes the upper part.
    // Other updates touch only the tasks.
    if (this.updateType) this.updateChapterInfo();
    this.updateTaskList();
  }

  private openLevelView(): void {
    // The event may also come without a change of chapter, and then the window stays.
    if (!this.isUp) return;
    this.close();
    openScreen("StoryMissionTransitionsView");
  }

  private updateChapterInfo(): void {
    this.isUp = this.updateType = false;
    const chapter = (this.curChapter = currentChapter());
    const { task_id, task_type, drop } = chapterAt(chapter)!;
    this.chapterTitle.text = chapterName(chapter);
    this.titleTxt.text = lang(task_id);
    this.contentTxt.text = lang(task_type);
    this.tipsTxt.visible = claimedChapters() < chapters().length;
    this.rewardList.data = readDropText(drop);
    this.showBigReward();
    this.bigRewardState();
    this.updateRewardBtnState();
  }

  // The big reward

  private showBigReward(): void {
    const { mcHero, mcGraph, bigRewardNumTxt } = this;
    const chapter = (this.bigRewardNum = this.getBigRewardShow());
    // The sign of `num` picks the display: above 0 a picture with its count, such as x5, below 0
    // an animated figure, and at 0 nothing.
    const { num = 0, reveal = "" } = chapterAt(chapter) ?? {};
    this.numTxt.setVar("value", chapter - 1);
    mcGraph.visible = bigRewardNumTxt.visible = num > 0;
    mcGraph.url = num > 0 ? reveal : "";
    bigRewardNumTxt.text = `x${num}`;
    // Removes the figure of an earlier reward, which would otherwise stay beside a picture.
    mcHero.unload();
    if (num >= 0) return;
    mcHero.load(reveal);
    mcHero.setScale(0.7);
    mcHero.setAction("wait");
  }

  /** The first chapter whose big reward was not claimed, or the last one. */
  private getBigRewardShow(): number {
    const rows = chapters().filter(hasBigReward);
    // Gives 0 when no chapter has a big reward, and a tap on it then does nothing.
    return (rows.find(({ id }) => !MyData.StoryBIGAwardData[id]) ?? rows.at(-1))?.id ?? 0;
  }

  private bigRewardState(): void {
    StoryMissionService.instance.checkBigRewardRed();
    this.pages.isReceive = isBigRewardWaiting(chapterAt(this.curChapter)!) ? "yes" : "no";
  }

  private on_receiveChapterReward(): void {
    const { bigRewardNum, curChapter } = this;
    if (!bigRewardNum) return;
    // The chapter of the big reward must have been reached, and if it is the present one, its own
    // reward must be claimed first. An earlier chapter passes both checks.
    if (bigRewardNum > curChapter) return TipsViewSystem.show(lang(19104, bigRewardNum - 1));
    if (bigRewardNum === curChapter && !MyData.StoryAwardData[curChapter])
      return TipsViewSystem.show(lang(19105));
    // Set before the request, because `updatInfo` reads it when the answer arrives.
    this.updateType = true;
    StoryMissionService.instance.receiveReward(StoryReward.big, bigRewardNum);
  }

  // The reward and the tasks of the chapter

  private on_receiveChapter(): void {
    const { cur, max } = StoryMissionService.instance.getChapterFinishTask(this.curChapter);
    if (cur < max) return TipsViewSystem.show(lang(19102));
    if (MyData.StoryAwardData[this.curChapter]) return TipsViewSystem.show(lang(19103));
    this.updateType = true;
    StoryMissionService.instance.receiveReward(StoryReward.chapter, this.curChapter);
  }

  private updateRewardBtnState(): void {
    const { cur, max } = StoryMissionService.instance.getChapterFinishTask(this.curChapter);
    const isTaken = Boolean(MyData.StoryAwardData[this.curChapter]);
    this.rewardBtn.enabled = cur === max && !isTaken;
    this.rewardBtn.title = lang(isTaken ? 531 : 1155);
  }

  private updateTaskList(): void {
    const tasks = tasksOf(this.curChapter).map(({ id, text, num, reward, oldTaskId }): StoryTask => ({
      id,
      text,
      num,
      reward,
      task_id: oldTaskId,
      hasCount: MyData.StoryData[id]?.schedule ?? 0,
      isReceive: isClaimed(id),
    }));
    // The sort is stable, so tasks of equal rank keep the order of `tasksOf`. With 3 needed, 3
    // done ranks 0, 1 done ranks 1, and a claimed task ranks 2 whatever its count.
    this.taskList.data = tasks.toSorted((a, b) => rankOf(a) - rankOf(b));
    this.updateRewardBtnState();
  }
}
register(WindowType.StoryMissionMainView, StoryMissionMainView);

class StoryMissionTaskItemRender extends cellOf<typeof StoryTaskRow, StoryTask | null, "itemFrame">() {
  itemFrame = onChild(ShowItemRender);

  protected override createChildren(): void {
    this.btnGo.title = lang(14011);
    this.btnReceive.title = lang(1155);
    this.btnGo.on("touchTap", this.onGo, this);
    this.btnReceive.on("touchTap", this.onRecive, this);
  }

  protected override dataChanged(): void {
    const { data, pro } = this;
    if (!data) return;
    const { num, hasCount, isReceive, task_id, reward } = data;
    this.contentTxt.text = taskText(data);
    this.itemFrame.data = readDropText(reward)[0];
    // The bar is capped, so 7 of 5 shows as full.
    Object.assign(pro, { max: num, value: Math.min(hasCount, num) });
    const state = isReceive ? "claimed" : hasCount >= num ? "finished" : "open";
    this.pages.state = state;
    this.btnGo.alpha = task_id > 0 ? 1 : 0;
    // Alpha 0 only hides the button, and it would still take taps.
    this.btnGo.touchable = task_id > 0;
  }

  private onGo(): void {
    const tasks = serviceNamed("DailyTaskService");
    if (tasks.guideAchievementById(this.data!.task_id)) FairyGUI.close(WindowType.StoryMissionMainView);
  }

  private onRecive(): void {
    // `updateType` is not set here, so the answer refreshes the task list but not the chapter.
    StoryMissionService.instance.receiveReward(StoryReward.task, this.data!.id);
  }
}
