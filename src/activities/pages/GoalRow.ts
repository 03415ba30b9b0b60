import { GameEvent } from "#declarations/GameEvent.ts";
import { stateOf } from "#declarations/tasks.ts";
import { type ShownTask, TaskRow } from "#home/cells/TaskRow.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";

/** Something to reach in an activity. */
export interface Goal {
  title: string;
  /** What it brings, as tables write it. */
  award: string;
  /** How far the player is, and how far he has to come. */
  reached: number;
  max: number;
  isTaken: boolean;
  /** The row of `taskType` that leads to where it is done. */
  way?: number;
  claim(): void;
}

/** A goal in the list of a page ("ActivityTimeView/GoalItem"). Whoever goes to reach it leaves the window. */
export class GoalRow<Item extends Goal = Goal> extends TaskRow<Item> {
  protected override read({ title, award, reached, max, isTaken, way = 0 }: Item): ShownTask {
    const state = stateOf(isTaken, reached, max);
    return { title, rewards: readDropText(award), value: Math.min(reached, max), max, state, way };
  }

  protected override claim(goal: Item): void {
    goal.claim();
  }

  protected override leave(): void {
    EventMgr.dispatch(GameEvent.NON_RECHARGE_CLOSE);
  }
}
