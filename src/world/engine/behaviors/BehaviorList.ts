import type { Entity } from "../Entity.ts";

/**
 * The result of a step. `null` or `undefined` means that it failed or found nothing. Any other value is passed to the
 * next step.
 */
export type Answer = unknown;
export type Done = (answer?: Answer) => void;

/** A step of a unit's behaviour. It calls `done` once, at once or later. */
export interface BehaviorAction {
  execute(unit: Entity, input: Answer, done: Done): void;
}

const isNothing = (answer: Answer) => answer === undefined || answer === null;

/**
 * Runs steps one after the other until one fails. With `isReverse`, the steps are choices, and it stops at the first
 * success.
 */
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
    // The unit may have been removed from the world.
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
