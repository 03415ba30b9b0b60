import type { Entity } from "../Entity.ts";

/** What a step answers with: nothing when it failed or found nothing. Anything else is the next step's input. */
export type Answer = unknown;
export type Done = (answer?: Answer) => void;

/** A step of a unit's behaviour. It calls `done` once, now or later. */
export interface BehaviorAction {
  execute(unit: Entity, input: Answer, done: Done): void;
}

const isNothing = (answer: Answer) => answer === undefined || answer === null;

/** Steps one after another: all of them until one fails, or in reverse, as choices, until one succeeds. */
export class BehaviorList implements BehaviorAction {
  constructor(
    private readonly actions: readonly BehaviorAction[],
    private readonly isReverse = false,
  ) {}

  execute(unit: Entity, input: Answer, done: Done): void {
    this.next(0, unit, input, done);
  }

  private next(index: number, unit: Entity, input: Answer, done: Done): void {
    const action = this.actions[index];
    // Whoever has left the world decides nothing any more.
    if (unit.disposed) return;
    if (!action) {
      done(input);
      return;
    }
    action.execute(unit, input, (answer) => {
      if (isNothing(answer) === this.isReverse) this.next(index + 1, unit, answer, done);
      else done(answer);
    });
  }
}
