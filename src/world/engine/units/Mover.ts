import { frames } from "#engine/frames.ts";
import type { Point } from "#engine/geometry.ts";
import { Action, type ActionLike } from "../Action.ts";
import { EntityComponent } from "../Entity.ts";
import { WorldMap } from "../WorldMap.ts";
import { Animation } from "./Animation.ts";
import { Actor, facing } from "./Actor.ts";
import { Transformer } from "./Transformer.ts";

/** The role for a unit's movement. */
export abstract class Mover extends EntityComponent {
  /** The reasons for an unusual speed, like "rush". The last one decides about the animation. */
  readonly actions: string[] = [];
  /** In pixels per tick. */
  speed = 1;

  /**
   * Walks to a point. The returned action ends on arrival, when the walk is stopped, or if units can't stand there.
   */
  abstract moveTo(x: number, y: number): ActionLike;
  abstract stopMove(): void;
}

/** A walk ends when the unit is this near to its goal on both axes. */
const arrival = 20;
/** How many pixels a figure of full size walks in a second of its animation. */
const stride = 180;
/** The highest speed of the walking animation. Faster units slide a little. */
const fastest = 2.4;

/** Walks in a straight line. */
export class COCMover extends Mover {
  override speed = 2;
  private readonly moveJob = new Action();
  private location: Point = { x: 0, y: 0 };
  private moving = false;

  private get place(): Transformer {
    return this.node.getComponent(Transformer)!;
  }
  private set status(name: string) {
    const actor = this.node.getComponent(Actor);
    if (actor) actor.status = name;
  }

  override moveTo(x: number, y: number): ActionLike {
    const handle = this.moveJob.start();
    if (this.world.getComponent(WorldMap)?.getPointState({ x, y }) === 0) {
      frames.beforeDraw(() => handle === this.moveJob.curLike && this.moveJob.result());
      return handle;
    }
    this.location = { x, y };
    this.moving = true;
    this.status = "walk";
    this.node.getComponent(Actor)!.face = facing(this.place, this.location);
    return handle;
  }

  override stopMove(): void {
    this.rest();
    this.moveJob.result();
  }

  private rest(): void {
    this.moving = false;
    this.status = "wait";
    this.keepStep();
  }

  protected override onUpdate(): void {
    if (!this.moving) return;
    const { place, location, speed } = this;
    const angle = Math.atan2(location.y - place.y, location.x - place.x);
    place.x += Math.cos(angle) * speed;
    place.y += Math.sin(angle) * speed;
    this.keepStep();
    const isThere = Math.abs(location.x - place.x) < arrival && Math.abs(location.y - place.y) < arrival;
    if (isThere) this.stopMove();
  }

  /** Adjusts the animation to the speed, so that the feet don't slide. */
  private keepStep(): void {
    const animation = this.node.getComponent(Animation);
    if (!animation) return;
    const steps = (this.speed * frames.rate) / (stride * animation.scaleY);
    const isWalking = this.moving && !this.node.getComponent(Actor)?.actionName;
    animation.timeScale = isWalking ? Math.max(-fastest, Math.min(steps, fastest)) : 1;
  }

  protected override onStop(): void {
    this.rest();
  }
}
