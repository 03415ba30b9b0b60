import { GameEvent } from "#declarations/GameEvent.ts";
import { stateOf } from "#declarations/tasks.ts";
import { type ShownTask, TaskRow } from "#home/cells/TaskRow.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";

/** A goal in an activity. */
export interface Goal {
  title: string;
  /** The reward, as text in the form of the tables. */
  award: string;
  /** The player's progress, and the value that he has to reach. */
  reached: number;
  max: number;
  isTaken: boolean;
  /** The row of `taskType` for the place where the goal can be reached. */
  way?: number;
  claim(): void;
}

/**
 * A goal in the list of a page ("ActivityTimeView/GoalItem"). When the player goes to that place, the window closes.
 */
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
