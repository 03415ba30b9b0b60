import { GameEvent } from "#declarations/GameEvent.ts";
import { type ShownTask, TaskRow } from "#home/cells/TaskRow.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";

/** Something to reach in an activity. */
export interface Goal extends ShownTask {
  claim(): void;
}

/** A goal in the list of a page ("ActivityTimeView/GoalItem"). Whoever goes to reach it leaves the window. */
export class GoalRow extends TaskRow<Goal> {
  protected override read(goal: Goal): ShownTask {
    return goal;
  }

  protected override claim(goal: Goal): void {
    goal.claim();
  }

  protected override leave(): void {
    EventMgr.dispatch(GameEvent.NON_RECHARGE_CLOSE);
  }
}
