import { WindowType } from "#declarations/WindowType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { Heavenstage } from "./Heavenstage.ts";
import { dungeonRecord } from "./records.ts";
import {
  boxesOfChapter,
  chapterOf,
  chapterRow,
  conditionsOf,
  currentStage,
  isWon,
  placeOf,
  stageRow,
  stagesOfChapter,
  starsOfStage,
  thresholdsOf,
} from "./stages.ts";

const unlimited = "已通关卡可无限挑战";

/**
 * The first page of the dungeon's window. It shows the map of a chapter, the selected stage, and the boxes of the
 * chapter.
 */
export class DungeonPage {
  /** The next stage that the player has to win, and its chapter. */
  private curMapid = currentStage();
  private curGroup = 1;
  /** The stage and chapter that are shown. */
  private selectMapid = -1;
  private selectGroupid = -1;

  constructor(private readonly view: Heavenstage) {}

  /** Shows the next stage that the player has to win. */
  updateCopyData(): void {
    if (!dungeonRecord()) return;
    this.curMapid = this.selectMapid = currentStage();
    this.curGroup = this.selectGroupid = chapterOf(this.curMapid);
    this.setIsAway(false);
    this.showMap(this.curMapid);
    this.showStage(this.curMapid);
    this.updateBaoXiang();
  }

  private setIsAway(isAway: boolean): void {
    this.view.backBtn.visible = isAway;
    this.view.findChapterBtn.visible = !isAway;
  }

  private showMap(curMapID: number): void {
    const group = this.selectGroupid;
    const stages = stagesOfChapter(group);
    this.view.zoneCom.data = { group, curMapID, data: stages };
    // The ground is the land in which the chapter's fights take place.
    this.view.zoneLand.land.url = String(stageRow(stages[0]?.id ?? 0)?.map ?? "").replace(".", "_");
    this.view.chapterTxt.text = chapterRow(group)?.name ?? "";
  }

  /** A lost fight costs an attempt too. */
  updateTimes(): void {
    const isNext = this.selectMapid === this.curMapid;
    const left = dungeonRecord()?.remainTimes ?? 0;
    this.view.leftTimeTxt.text = isNext ? `今日剩余挑战次数:${left}` : unlimited;
  }

  private showStage(stage: number): void {
    const { view } = this;
    this.updateTimes();
    const row = stageRow(stage);
    if (!row) return;
    view.curGroupTxt.text = `第${placeOf(stage)}关`;
    view.fightValueTxt.text = String(row.power);
    // There is only a reward for the first victory.
    view.scRewardList.data = isWon(stage) ? [] : readDropText(row.passAward);
    view.paidTxt.visible = isWon(stage);
    const earned = starsOfStage(stage);
    const texts = conditionsOf(row);
    for (const [index, label] of [view.n25, view.n27, view.n29].entries()) label.text = texts[index] ?? "";
    for (const [index, star] of [view.star1, view.star2, view.star3].entries())
      star.getController("star").selectedIndex = earned[index]!;
  }

  /** Shows the stars of the chapter and its boxes. */
  updateBaoXiang(): void {
    if (this.selectGroupid <= 0) return;
    const { bxTxt, bxProgress1, bxList } = this.view;
    const boxes = boxesOfChapter(this.selectGroupid);
    const [total, max] = [boxes[0]!.cur, thresholdsOf(this.selectGroupid).at(-1)!];
    bxTxt.text = `${total}/${max}`;
    bxProgress1.max = max;
    bxProgress1.value = total;
    bxList.data = boxes;
  }

  // What the player can do

  selectStageItem(stage: number): void {
    this.selectMapid = stage;
    this.view.zoneCom.setStageItemSelect(stage);
    if (stage === this.curMapid) return this.updateCopyData();
    this.showStage(stage);
  }

  findChapter(chapter: number): void {
    if (chapter === this.selectGroupid) return TipsViewSystem.show("您已经在此章节了");
    if (chapter === this.curGroup) return this.updateCopyData();
    this.selectGroupid = chapter;
    this.setIsAway(true);
    this.showMap(-1);
    this.selectMapid = stagesOfChapter(chapter)[0]!.id;
    this.showStage(this.selectMapid);
    this.updateBaoXiang();
  }

  back(): void {
    if (this.selectGroupid === this.curGroup) TipsViewSystem.show("您已经在最新章节了");
    else this.updateCopyData();
  }

  find(): void {
    FairyGUI.open([WindowType.ChapterFind, this.curGroup]);
  }

  fight(): void {
    const isNext = this.selectMapid === this.curMapid;
    if (isNext && !((dungeonRecord()?.remainTimes ?? 0) > 0)) return TipsViewSystem.show(lang(72));
    serviceNamed("FightService").BloodDungeonBattle(this.selectMapid);
  }

  /** Called after a won fight. If it was the next stage to win, shows the one after it. */
  updateFight(): void {
    if (this.selectMapid === this.curMapid) return this.updateCopyData();
    this.showMap(this.curMapid);
    this.view.zoneCom.setStageItemSelect(this.selectMapid);
    this.showStage(this.selectMapid);
    this.updateBaoXiang();
  }
}
