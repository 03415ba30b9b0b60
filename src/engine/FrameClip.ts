import { Container } from "./Container.ts";
import { frames } from "./frames.ts";
import { Picture } from "./Picture.ts";
import type { Texture } from "./pixi.ts";
import { parseColor } from "./text/markup.ts";
import { partOf } from "./textures.ts";

/** What a clip's JSON file holds. */
export interface ClipFile {
  /** Place and size on the sheet, and the point of the picture that sits on the clip's own origin. */
  pictures: Record<
    string,
    readonly [x: number, y: number, width: number, height: number, originX?: number, originY?: number]
  >;
  clips: Record<string, ClipSource>;
}

export interface ClipSource {
  /** Frames a second. */
  rate: number;
  /** The picture of each frame. */
  frames: readonly string[];
  /** The colour with which the pictures are multiplied, as "#rrggbb". So one clip can appear in several colours. */
  color?: string;
}

/** A picture and the point of it that sits on the clip's own origin. */
interface ClipFrame {
  texture: Texture;
  originX?: number;
  originY?: number;
}

/** Shows pictures of a sheet one after the other. It sends "complete" after the last play. */
export class FrameClip extends Container {
  /** Frames a second; 0 takes those of the clip. */
  rate = 0;
  private readonly picture = this.addChild(new Picture());
  private images: ClipFrame[] = [];
  private ownRate = 0;
  private current = 0;
  private playing: { from: number; to: number; times: number } | null = null;
  private waited = 0;

  /** Takes the named clip of a file. An unknown name leaves nothing to show. */
  setClip(file: ClipFile, sheet: Texture, name: string): this {
    const clip = Object.hasOwn(file.clips, name) ? file.clips[name] : undefined;
    this.color = (clip?.color && parseColor(clip.color)) || 0xffffff;
    return this.setFrames(
      (clip?.frames ?? []).map((picture) => pictureOf(file, sheet, picture)),
      clip?.rate,
    );
  }

  setFrames(images: ClipFrame[], rate = 0): this {
    this.stop();
    this.images = images;
    this.ownRate = rate;
    this.show(1);
    this.setSize(this.picture.width, this.picture.height);
    return this;
  }

  get color(): number {
    return this.picture.color;
  }
  set color(color: number) {
    this.picture.color = color;
  }

  /** Empties the clip. */
  clear(): void {
    this.stop();
    this.images = [];
    this.show(1);
  }

  get frameCount(): number {
    return this.images.length;
  }

  /** The frame that is seen, from 1. */
  get frame(): number {
    return this.current;
  }

  /**
   * Plays the frames `from` to `to`, by default all, and rests on the last one. With `times` -1 it plays without end.
   */
  play(times = -1, from = 1, to = this.images.length): void {
    if (!this.images.length || times === 0) return;
    this.stop();
    this.playing = { from, to: Math.min(to, this.images.length), times };
    this.waited = 0;
    this.show(from);
    frames.tick(this.advance, this);
  }

  stop(): void {
    if (!this.playing) return;
    this.playing = null;
    frames.untick(this.advance, this);
  }

  private advance(elapsed: number): void {
    const period = 1000 / (this.rate || this.ownRate || frames.rate);
    this.waited += elapsed;
    for (; this.playing && this.waited >= period; this.waited -= period) this.next(this.playing);
  }

  private next(playing: NonNullable<FrameClip["playing"]>): void {
    if (this.current < playing.to) this.show(this.current + 1);
    else if (playing.times < 0 || --playing.times > 0) this.show(playing.from);
    else {
      this.stop();
      this.emit("complete");
    }
  }

  private show(frame: number): void {
    this.current = frame;
    const image = this.images[frame - 1];
    this.picture.texture = image?.texture;
    this.picture.setPosition(-(image?.originX ?? 0), -(image?.originY ?? 0));
  }

  override dispose(): void {
    this.stop();
    super.dispose();
  }
}

/**
 * The pictures of each sheet. They are kept as long as the sheet is loaded, because clips come and go far more often.
 */
const made = new WeakMap<Texture, Map<string, ClipFrame>>();

function pictureOf(file: ClipFile, sheet: Texture, name: string): ClipFrame {
  let pictures = made.get(sheet);
  if (!pictures) made.set(sheet, (pictures = new Map()));
  let picture = pictures.get(name);
  if (!picture) {
    const [x, y, width, height, originX = 0, originY = 0] = file.pictures[name];
    pictures.set(name, (picture = { texture: partOf(sheet, [x, y, width, height]), originX, originY }));
  }
  return picture;
}
