import { Container } from "../Container.ts";
import type { DisplayObject } from "../DisplayObject.ts";
import { faults } from "../errors.ts";
import { frames } from "../frames.ts";
import type { Container as PixiContainer } from "../pixi.ts";
import type { Stage } from "../Stage.ts";
import type { Animation, Armature, FrameEvent } from "./Armature.ts";
import { Playback, type PlaybackListener } from "./Playback.ts";
import { Pose } from "./Pose.ts";
import { type SkeletonPicture, Slot } from "./Slot.ts";

/** The data of the events "start", "frame" and "complete". */
export interface SkeletonEvent {
  /** The name of the animation. */
  animation: string;
  /** The name of a frame event, for example "hit"; empty for the others. */
  name: string;
  /** The sound to play, for frame events named "sound". */
  sound?: string;
}

/** A bone's place in the skeleton, with its rotation in degrees. */
interface BonePlace {
  x: number;
  y: number;
  rotation: number;
}

/**
 * A jointed figure or effect. Its animation runs even when it is not seen, since fights wait for its events. The bones
 * are moved only while somebody sees them or asks where they are.
 *
 * Events: "start", "frame" for each named moment of an animation, "complete" after the last play.
 */
export class Skeleton extends Container implements PlaybackListener {
  private readonly playback = new Playback(this);
  private readonly pose: Pose;
  private readonly slots: Slot[];
  private readonly pictures: (SkeletonPicture | undefined)[];
  private poseIsOld = true;
  private drawAsked = false;

  constructor(
    readonly armature: Armature,
    findPicture: (name: string) => SkeletonPicture | undefined = () => undefined,
    /** Is told how many pixels of the screen make one pixel of the skeleton. */
    private readonly onSeen: (pixels: number) => void = () => {},
  ) {
    super();
    this.name = armature.name;
    this.pose = new Pose(armature);
    this.pictures = armature.pictures.map(findPicture);
    this.slots = armature.slots.map((slot, index) => new Slot(this, index, slot));
    for (const slot of this.slots) this.view.addChild(slot.sprite);
    const [, , width, height] = armature.bounds;
    this.setSize(width, height);
    this.takesEmptyTouches = true;
  }

  // Playing

  /**
   * Plays an animation from its beginning, or the first one if the name is unknown. `times` 0 plays without end, −1 as
   * often as the data says. The bones glide into it for `fade` milliseconds, by default for as long as the data says.
   * Returns the name of the animation that plays.
   */
  play(name?: string, times = -1, fade?: number): string {
    const animation = this.armature.animation(name);
    if (!animation) return "";
    this.fadeInto(animation, fade);
    playing.add(this);
    this.playback.play(animation, times);
    this.moved();
    return animation.name;
  }

  private fadeInto(animation: Animation, fade = animation.fade): void {
    const isFirst = !this.playback.animation;
    if (!isFirst && fade > 0) this.settle();
    this.pose.fade(isFirst ? 0 : fade);
  }

  stop(): void {
    this.playback.stop();
    playing.delete(this);
  }

  /** Shows one frame of an animation and stops there. Frames are counted with the frame rate of the data. */
  stopAt(name: string, frame: number): void {
    const animation = this.armature.animation(name);
    if (!animation) return;
    this.stop();
    this.playback.stopAt(animation, frame * this.armature.frameTime);
    this.moved();
  }

  has(name: string): boolean {
    return this.armature.animations.some((animation) => animation.name === name);
  }

  /** The animation that plays, or the last one that did. */
  get animation(): string {
    return this.playback.animation?.name ?? "";
  }

  get isPlaying(): boolean {
    return this.playback.playing;
  }

  get speed(): number {
    return this.playback.speed;
  }
  set speed(value: number) {
    this.playback.speed = value;
  }

  onStart(animation: Animation): void {
    this.tell("start", animation);
  }

  onFrameEvent(animation: Animation, { name, sound }: FrameEvent): void {
    this.tell("frame", animation, name, sound);
  }

  onComplete(animation: Animation): void {
    this.tell("complete", animation);
  }

  private tell(type: "start" | "frame" | "complete", animation: Animation, name = "", sound?: string): void {
    if (!this.hasListener(type)) return;
    this.emit(type, { animation: animation.name, name, sound } satisfies SkeletonEvent);
  }

  // Bones and slots

  /** Where a bone is now, or nothing. */
  bone(name: string): BonePlace | undefined {
    const index = this.armature.boneNames.indexOf(name);
    if (index < 0) return undefined;
    const [a, b, , , x, y] = this.matrices.subarray(index * 6);
    return { x, y, rotation: (Math.atan2(b, a) * 180) / Math.PI };
  }

  /** Turns a bone, with everything on it, by some degrees on top of the animation; 0 ends that. */
  turnBone(name: string, degrees: number): void {
    this.pose.turn(this.armature.boneNames.indexOf(name), (degrees * Math.PI) / 180);
    this.moved();
  }

  slot(name: string): Slot | undefined {
    return this.slots.find((slot) => slot.name === name);
  }

  /** The matrices of the bones at this moment; see `Pose`. */
  get matrices(): Float32Array {
    this.settle();
    return this.pose.matrices;
  }

  private settle(): void {
    if (!this.poseIsOld) return;
    const { animation, time, played } = this.playback;
    this.pose.set(animation, time, played);
    this.poseIsOld = false;
  }

  // Drawing

  /** Moves the animation on by some milliseconds. */
  advance(elapsed: number): void {
    this.playback.advance(elapsed);
    if (!this.playback.playing) playing.delete(this);
    this.moved();
  }

  /** Notes that the bones must be placed again before they are seen. */
  private moved(): void {
    this.poseIsOld = true;
    this.drawLater();
  }

  drawLater(): void {
    if (this.drawAsked || !this.stage) return;
    this.drawAsked = true;
    if (!toDraw.length) frames.beforeDraw(drawAll);
    toDraw.push(this);
  }

  draw(): void {
    this.drawAsked = false;
    // A moving skeleton that is hidden is drawn when it is seen again. One that stands still must be drawn now, or it
    // would keep an old picture.
    if (this.disposed || !this.stage || (this.isPlaying && !isSeen(this))) return;
    this.onSeen(this.pixels);
    const { matrices, pose, pictures, slots } = this;
    for (const slot of slots) {
      slot.draw(matrices, pose.alphaOf(slot.index), pictures[pose.pictureOf(slot.index)]);
    }
  }

  private get pixels(): number {
    let pixels = this.stage!.renderer?.resolution ?? 1;
    for (let view: PixiContainer | null = this.view; view; view = view.parent)
      pixels *= Math.abs(view.scale.y);
    return pixels;
  }

  override setStage(stage: Stage | null): void {
    super.setStage(stage);
    this.drawLater();
  }

  protected override hitsArea(x: number, y: number): boolean {
    const [left, top, width, height] = this.armature.bounds;
    return x >= left && y >= top && x < left + width && y < top + height;
  }

  /** Makes the skeleton like a new one. Objects that the game put into slots are taken out, not disposed. */
  reset(): void {
    this.stop();
    this.playback.animation = null;
    this.speed = 1;
    this.pose.turns.fill(0);
    for (const slot of this.slots) {
      slot.content = null;
      slot.visible = true;
    }
  }

  override dispose(): void {
    this.reset();
    super.dispose();
  }
}

/** A sleeping window is drawn as one picture, so what stands in it cannot be seen moving. */
function isSeen(object: DisplayObject): boolean {
  for (let one: DisplayObject | null = object; one; one = one.parent) {
    const { view } = one;
    if (!view.visible || view.alpha <= 0 || view.isCachedAsTexture) return false;
  }
  return true;
}

const playing = new Set<Skeleton>();
const toDraw: Skeleton[] = [];

function drawAll(): void {
  for (const skeleton of toDraw) {
    try {
      skeleton.draw();
    } catch (error) {
      faults.report(`The skeleton "${skeleton.name}" could not be drawn:`, error);
    }
  }
  toDraw.length = 0;
}

frames.tick((elapsed) => {
  for (const skeleton of playing) skeleton.advance(elapsed);
});
