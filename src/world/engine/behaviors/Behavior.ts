import { EntityComponent } from "../Entity.ts";
import { type BehaviorAction, BehaviorList } from "./BehaviorList.ts";

/** Updates between two runs. */
const interval = 30;

/** Lets a unit decide anew what to do, twice a second at 60 frames, and never while a decision is still carried out. */
export class Behavior extends EntityComponent {
  private _action?: BehaviorAction;
  private updates = 0;
  private running = false;

  /** Takes the place of the present behaviour; what that one has begun comes to its end. */
  set action(action: BehaviorAction | undefined) {
    this.running = false;
    this._action = action;
  }

  /** The unit does the first thing of the list that it can. A list inside is a thing of several steps. */
  setBehavior(choices: readonly (BehaviorAction | readonly BehaviorAction[])[]): void {
    const actions = choices.map((choice) => ("execute" in choice ? choice : new BehaviorList(choice)));
    this.action = new BehaviorList(actions, true);
  }

  /** Decides at once, unless a decision is carried out. */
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
