/*
 * Decides which animation a unit's figure plays and how it is turned and scaled. Setters and
 * `action` only record a wish and mark its group as changed; `onCommitProperties` later passes it
 * to `Animation`. While `current` is set, the action has priority over the status. When it ends,
 * `current` is cleared and the next commit returns to the status.
 */
import type { Point } from "#engine/geometry.ts";
import { Action, type ActionLike } from "../Action.ts";
import { Shadow } from "../looks/Shadow.ts";
import { Actor } from "./Actor.ts";
import { Animation } from "./Animation.ts";

/** The numbers of the groups of changes. */
const [play, look] = [0, 1];

/** Plays actions, and repeats the animation of the status between them. */
export class MSActor extends Actor {
  private readonly job = new Action();
  /**
   * Each call to `action` makes a new object, so comparing references tells whether an action is
   * still the present one, even if the name is the same.
   */
  private current?: { name: string; speed: number; times: number; startFrame: number };
  private curState = "";
  private _face = 0;
  private _scale = 1;

  private get animation(): Animation {
    return this.node.getComponent(Animation)!;
  }

  override set resource(name: string) {
    const { animation } = this;
    animation.resource = name;
    animation.play("wait", 0);
  }

  override set status(name: string) {
    if (name === this.curState) return;
    this.curState = name;
    // During an action the status is only remembered. It is played once the action is over.
    if (!this.current) this.invalidateProperties(play);
  }

  override set face(angle: number) {
    if (angle === this._face) return;
    this._face = angle;
    this.invalidateProperties(look);
  }

  override set scale(factor: number) {
    this._scale = factor;
    this.invalidateProperties(look);
  }

  override get actionName(): string | undefined {
    return this.current?.name;
  }

  override action(name: string, speed = 1, times = -1, startFrame = -1): ActionLike {
    this.current = { name, speed, times, startFrame };
    this.invalidateProperties(play);
    // The handle is returned before the animation begins. If `action` is called twice before a
    // commit, only the second one is played.
    return this.job.start();
  }

  override stopAction(): void {
    this.current = undefined;
    this.job.stop();
    this.invalidateProperties(play);
  }

  override getKeyPoint(bone: string, inWorld = false): Point {
    return this.animation.getPoint(bone, inWorld);
  }

  override getActionKeyFramesNum(name: string): number {
    return this.animation.getActionKeyFramesNum(name);
  }

  protected override onCommitProperties(changed: readonly boolean[]): void {
    if (changed[play]) this.commitPlay();
    if (changed[look]) this.commitLook();
  }

  private commitPlay(): void {
    const { animation, current } = this;
    if (!current) {
      animation.play(this.curState, 0);
      return;
    }
    animation.play(current.name, current.times, current.speed, current.startFrame)?.then(
      () => {
        // The next action may already have been set.
        if (current !== this.current) return;
        this.current = undefined;
        // The job's result comes last, because a listener may call `action` at once. Clearing
        // `current` after that would erase the new action.
        this.invalidateProperties(play);
        this.job.result();
      },
      (event) => current === this.current && this.job.event(event),
    );
  }

  private commitLook(): void {
    const { animation, _face, _scale } = this;
    // A goal straight to the right gives a `face` of 180, so the scale stays positive. One
    // straight to the left gives 0 or 360, and the figure is mirrored.
    const looksRight = _face >= 90 && _face <= 270;
    animation.scaleX = looksRight ? _scale : -_scale;
    animation.scaleY = _scale;
    const shadow = this.node.getComponent(Shadow);
    if (shadow) shadow.scale = _scale;
  }
}
