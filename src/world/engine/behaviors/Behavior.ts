import { EntityComponent } from "../Entity.ts";
import { type BehaviorAction, BehaviorList } from "./BehaviorList.ts";

/** The number of updates between two decisions. */
const interval = 30;

/**
 * Lets a unit decide twice a second (at 60 frames) what to do. It never decides while the last decision is being
 * carried out.
 */
export class Behavior extends EntityComponent {
  private _action?: BehaviorAction;
  private updates = 0;
  private running = false;

  /** Replaces the present behaviour. Something that has already begun is still finished. */
  set action(action: BehaviorAction | undefined) {
    this.running = false;
    this._action = action;
  }

  /** Sets a list of choices. The unit does the first one that is possible. A choice can be a list of several steps. */
  setBehavior(choices: readonly (BehaviorAction | readonly BehaviorAction[])[]): void {
    const actions = choices.map((choice) => ("execute" in choice ? choice : new BehaviorList(choice)));
    this.action = new BehaviorList(actions, true);
  }

  /** Decides at once, unless a decision is being carried out. */
  runNow(): void {
    const { _action: action, running } = this;
    if (running || !action) return;
    this.running = true;
    action.execute(this.node, null, () => {
      if (action === this._action) this.running = false;
    });
  }

  protected override onUpdate(): void {
    if (this.updates % interval === 0) this.runNow();
    this.updates++;
  }
}
