/*
 * Draws a chapter's map from up to ten stages and marks the selected one with a pulse. New data
 * sets each stage's number, stars and state; a later change of selection only goes through
 * setStageItemSelect. A tap on an open stage does not select it here but sends an event, which the
 * dungeon's window passes to its dungeon page.
 */
import type { StageItem as stageLayout, ZoneComView as layout } from "#assets/ui/HeavenZone/map.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { chapterRow, placeOf, type StageStars } from "./stages.ts";

/**
 * Doubles as the page number of the stage's "c1" controller, so the order matters.
 */
enum State {
  won,
  locked,
  now,
}

interface ShownStage {
  /** The ids of the chapter and the stage. */
  group: number;
  gkID: number;
  /** How many stars the player has in the stage. */
  starALL: number;
  /** The id of the selected stage. */
  curMapID: number;
}

/** A stage on the map. */
class stageItem extends cellOf<typeof stageLayout, ShownStage>() {
  /**
   * Kept beside the controller because taps and choose depend on it. Change it only through turn,
   * which keeps the display and the pulse in step.
   */
  private state = State.locked;

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  private onTap(): void {
    if (this.state === State.locked) TipsViewSystem.show("上一个关卡还未通关！");
    else EventMgr.dispatch(GameEvent.BloodSelectMap, this.data.gkID);
  }

  protected override dataChanged(): void {
    const { group, gkID, starALL, curMapID } = this.data;
    this.ui.n5.text = `${group}-${placeOf(gkID)}`;
    this.ui.getController("star").selectedIndex = starALL;
    // Being selected comes first, so a stage without stars can still be the current one. Any other
    // stage without stars is locked.
    this.turn(gkID === curMapID ? State.now : starALL ? State.won : State.locked);
  }

  /** Selects a stage. Only one can be selected. */
  choose(stage: number): void {
    // The stage that loses the selection becomes won even if it has no stars yet, so it can still
    // be tapped. Locked stages stay locked.
    if (this.data.gkID === stage) this.turn(State.now);
    else if (this.state === State.now) this.turn(State.won);
  }

  private turn(state: State): void {
    this.state = state;
    this.ui.getController("c1").selectedIndex = state;
    const pulse = this.ui.getTransition("pulse")!;
    // A pulse that is already running is left alone, so a redraw does not start it again from the
    // beginning. The count of -1 repeats it without end.
    if (state !== State.now) pulse.stop();
    else if (!pulse.playing) pulse.play({ times: -1 });
  }

  /**
   * Stops only the movement. The state stays, so the next turn to now starts the pulse again.
   */
  rest(): void {
    this.ui.getTransition("pulse")!.stop();
  }
}

interface ShownChapter {
  group: number;
  /** The id of the selected stage, or −1. */
  curMapID: number;
  data: readonly StageStars[];
}

/**
 * The position in this list is the position of the stage in the chapter's data, which may
 * therefore hold no more than ten.
 */
const names = ["n1", "n2", "n3", "n4", "n5", "n6", "n7", "n8", "n9", "n10"] as const;

/** The map of a chapter. */
export class ZoneComView extends cellOf<typeof layout, ShownChapter, (typeof names)[number]>() {
  n1 = onChild(stageItem);
  n2 = onChild(stageItem);
  n3 = onChild(stageItem);
  n4 = onChild(stageItem);
  n5 = onChild(stageItem);
  n6 = onChild(stageItem);
  n7 = onChild(stageItem);
  n8 = onChild(stageItem);
  n9 = onChild(stageItem);
  n10 = onChild(stageItem);

  protected override dataChanged(): void {
    const { group, curMapID, data } = this.data;
    // A chapter without a row in the table uses formation 0.
    this.ui.getController("c1").selectedIndex = chapterRow(group)?.formation ?? 0;
    // Stars are the truthy entries of starArr: [1, 0, 1] gives 2.
    for (const [index, { id, starArr }] of data.entries())
      this[names[index]!].data = { group, gkID: id, starALL: starArr.filter(Boolean).length, curMapID };
  }

  setStageItemSelect(stage: number): void {
    for (const name of names) this[name].choose(stage);
  }

  rest(): void {
    for (const name of names) this[name].rest();
  }
}
