/*
 * Lists the star boxes of one chapter and lets the player claim them. setWinData stores the
 * chapter and the star count, and commitProperties then builds one entry per box from the
 * chapter's drops, the star thresholds and the boxes already claimed. Each cell shows its box as
 * short, ready or claimed; it sends the claim itself or leads the player back to the chapter.
 */
import type { DailyStarItem as itemLayout } from "#assets/ui/HeavenZone/cells.ts";
import type { StarReword as layout } from "#assets/ui/HeavenZone/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { HeavenService } from "./HeavenService.ts";
import { dungeonRecord } from "./records.ts";
import { chapterRow, claimedBoxes, thresholdsOf } from "./stages.ts";

interface ChapterBox {
  id: number;
  /** The id of the chapter. */
  group: number;
  /**
   * Also identifies the box: claims are sent and looked up by this number and not by id.
   */
  needStar: number;
  curStar: number;
  isGet: boolean;
  drop: ShowItem[];
}

/**
 * The values are page numbers of the cell's "type" controller, so the order must stay the same as
 * there.
 */
enum State {
  short,
  ready,
  got,
}

/** A box of the chapter with its items. */
class BloodDailyStarItem extends cellOf<typeof itemLayout, ChapterBox | null>() {
  protected override createChildren(): void {
    this.rewardItem.itemRenderer = ShowItemRender;
    this.guideBtn.on("touchTap", this.onGo, this);
    this.reciveBtn.on("touchTap", this.getReward, this);
  }

  /**
   * Closes this window and the chapter finder, then asks the dungeon's window by event to go to
   * the chapter. The group is read first, so the event does not depend on the cell's data after
   * closing.
   */
  private onGo(): void {
    const { group } = this.data!;
    FairyGUI.close(WindowType.StarReword);
    FairyGUI.close(WindowType.ChapterFind);
    EventMgr.dispatch(GameEvent.BloodFindChapter, group);
  }

  private getReward(): void {
    // Keeps hold of the box for the callback, because the cell may be showing another one when the
    // answer comes.
    const box = this.data!;
    HeavenService.ins.sendGetBoxReward(box.group, box.needStar, () => {
      box.isGet = true;
      // The box is marked as claimed in either case, but the cell is redrawn only if it still
      // shows that box.
      if (this.data === box) this.showState(State.got);
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { needStar, curStar, isGet, drop } = this.data;
    this.title.setVar("a", String(needStar));
    this.title.setVar("b", `${curStar}/${needStar}`);
    this.title.flushVars();
    this.rewardItem.data = drop;
    // A claimed box stays claimed whatever the stars. Otherwise, with 10 needed, 10 or 12 stars
    // make it ready and 9 leave it short.
    this.showState(isGet ? State.got : curStar >= needStar ? State.ready : State.short);
  }

  private showState(state: State): void {
    this.ui.getController("type").selectedIndex = state;
  }
}

/** Lists the rewards for the stars of a chapter. */
export class StarReword extends windowOf<typeof layout>("HeavenZone/StarReword", "DIALOG") {
  private chapter = 1;
  private stars = 0;

  override onInit(): void {
    super.onInit();
    this.list.itemRenderer = BloodDailyStarItem;
  }

  override setWinData(chapter: number, stars: number): void {
    [this.chapter, this.stars] = [chapter, stars];
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    const { chapter, stars } = this;
    // Without the player's dungeon record the list is empty. Otherwise the chapter's drop text
    // holds one part per box, divided by semicolons.
    const drops = dungeonRecord() ? String(chapterRow(chapter)?.drop ?? "").split(";") : [];
    const claimed = claimedBoxes(chapter);
    this.list.data = drops.map((drop, index): ChapterBox => {
      // Drops and thresholds are matched by position: the second drop belongs to the second
      // threshold, so both must be in the same order.
      const needStar = thresholdsOf(chapter)[index]!;
      return {
        id: index + 1,
        group: chapter,
        needStar,
        curStar: stars,
        isGet: claimed.includes(needStar),
        drop: readDropText(drop),
      };
    });
  }
}
register("StarReword", StarReword);
