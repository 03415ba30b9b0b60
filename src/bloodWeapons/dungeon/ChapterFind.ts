/*
 * A dialog for jumping to a chapter that the player has already reached. The window turns the
 * chapter number it was opened with into rows of chapter and stars, and the cells draw them. A
 * cell doesn't call the window: it dispatches BloodFindChapter, which closes the dialog here and
 * lets the page of the dungeon switch chapters.
 */
import type { BloodDungeonGroupRow } from "#assets/tables/bloodDungeonGroup.ts";
import type { FindCopyItem as itemLayout } from "#assets/ui/HeavenZone/cells.ts";
import type { ChapterFind as layout } from "#assets/ui/HeavenZone/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { dungeonRecord } from "./records.ts";
import { starsOfChapter, thresholdsOf } from "./stages.ts";

interface FoundChapter {
  jsonData: BloodDungeonGroupRow;
  curStar: number;
  maxStar: number;
}

/** A chapter with its stars. */
class BloodFindCopyItem extends cellOf<typeof itemLayout, FoundChapter | null>() {
  protected override createChildren(): void {
    this.guideBtn.on("touchTap", this.onGo, this);
    this.rewardBtn.on("touchTap", this.onReward, this);
  }

  private onGo(): void {
    EventMgr.dispatch(GameEvent.BloodFindChapter, this.data!.jsonData.id);
  }

  private onReward(): void {
    const { jsonData, curStar } = this.data!;
    FairyGUI.open([WindowType.StarReword, jsonData.id, curStar]);
  }

  protected override dataChanged(): void {
    // The list may hand over null; the cell then keeps its old content, and its buttons must not
    // be tapped, since their handlers read data unchecked.
    if (!this.data) return;
    const { jsonData, curStar, maxStar } = this.data;
    this.title.text = jsonData.name;
    this.progressBar.max = maxStar;
    this.progressBar.value = curStar;
    // Page 0 is for a chapter with all its stars, as at 30 of 30; 20 of 30 gives page 1.
    this.ui.getController("type").selectedIndex = curStar < maxStar ? 1 : 0;
  }
}

/** Lists the chapters in which the player has stars. A tap opens one. */
export class ChapterFind extends windowOf<typeof layout>("HeavenZone/ChapterFind", "DIALOG") {
  override onInit(): void {
    super.onInit();
    this.list.itemRenderer = BloodFindCopyItem;
  }

  override onLoad(): void {
    this.on(GameEvent.BloodFindChapter, () => this.close());
  }

  protected override commitProperties(): void {
    // DungeonPage.find passes the chapter of the next stage to win, not the one being viewed.
    const current: number = this.data;
    // Without a record there are no rows, so the empty note appears.
    const rows = dungeonRecord() ? (JsonTableMgr.getList(ConfigType.bloodDungeonGroup) ?? []) : [];
    const found = rows
      .filter(({ id }) => id <= current)
      .map((jsonData): FoundChapter => {
        const { id } = jsonData;
        // The last threshold serves as the maximum, so a chapter needs at least one.
        return { jsonData, curStar: starsOfChapter(id), maxStar: thresholdsOf(id).at(-1)! };
      })
      .filter(({ curStar }) => curStar > 0);
    this.list.data = found;
    this.empty.visible = !found.length;
  }
}
register("ChapterFind", ChapterFind);
