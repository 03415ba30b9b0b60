/*
 * Lists the difficulties of the expedition with their required levels and prizes, and starts the
 * chosen one. A tap on a row goes through choose, which rebuilds the list's data so that the mark
 * moves to the new row. The begin button then asks the server for that difficulty and opens the
 * map when the reply arrives.
 */
import type {
  GradeSelectItemRender as rowLayout,
  GradeSlectView as layout,
} from "#assets/ui/ExpeditionView/GradeSlectView.ts";
import { register } from "#declarations/classes.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { ItemTap } from "#kit/List.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ifStillHere } from "#shell/windows/ifStillHere.ts";
import { PrizeCell } from "./ExpeditionMainView.ts";
import { levelsOfGrades, prizesOf } from "./prizes.ts";

/**
 * The level counts from 0, as an index into levelsOfGrades and a controller page. Difficulties
 * count from 1, so the first row has level 0 and difficulty 1.
 */
interface Grade {
  level: number;
  levelLimit: number;
  isSelect: boolean;
}

/** One difficulty of the expedition. */
class GradeSelectItemRender extends cellOf<typeof rowLayout, Grade | null>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = PrizeCell;
  }

  protected override dataChanged(): void {
    // A cell may hold null, and there is nothing to draw then.
    if (!this.data) return;
    const { level, levelLimit, isSelect } = this.data;
    this.ui.getController("level").selectedIndex = level;
    this.pages.isSelect = isSelect ? "1" : "0";
    this.pages.isLock = levelLimit > MyData.user.level ? "1" : "0";
    this.openTxt.setVar("level", levelLimit);
    this.rewardList.data = prizesOf(level + 1);
  }
}

/** Lets the player choose the difficulty of the expedition. */
export class GradeSlectView extends windowOf<typeof layout>("ExpeditionView/GradeSlectView", "DIALOG") {
  private difficulty = 1;

  override onLoad(): void {
    this.gradeList.itemRenderer = GradeSelectItemRender;
    this.choose(1);
    this.onDisplayEvent(this.gradeList, "itemTap", ({ data }: EngineEvent<ItemTap>) =>
      this.choose(data.index + 1),
    );
    this.addClickListener(this.btnBegin, this.begin);
  }

  private choose(difficulty: number): void {
    this.difficulty = difficulty;
    this.gradeList.data = levelsOfGrades().map((levelLimit, level): Grade => {
      return { level, levelLimit, isSelect: level === difficulty - 1 };
    });
  }

  private begin(): void {
    const { difficulty } = this;
    const open = ifStillHere(() => FairyGUI.open([WindowType.ExpeditionMainView, difficulty]));
    // The map is opened after the reply, not before: ExpeditionMainView compares the recorded
    // difficulty with its own and would send the same request again if they differed.
    net.selectDifficulty(difficulty, () => {
      open();
      this.close();
    });
  }
}
register("GradeSlectView", GradeSlectView);
