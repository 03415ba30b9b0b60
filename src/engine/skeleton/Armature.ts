import { ease, type EaseFunction } from "../Tween.ts";
import type { AnimationFile, ArmatureFile, Key, SlotFile } from "./format.ts";

/** A pose is a list of numbers: five for each bone, then two for each slot. */
export const perBone = 5;
export const perSlot = 2;
const rotation = 0;
const x = 1;
const y = 2;
const scaleX = 3;
const scaleY = 4;
const alpha = 0;
const picture = 1;
const degree = Math.PI / 180;
const hold: EaseFunction = () => 0;

/** How one number of the pose changes over time. */
export interface Track {
  /** The index of that number in the pose. */
  index: number;
  times: Float32Array;
  values: Float32Array;
  eases: (EaseFunction | null)[];
}

/** A named moment of an animation. */
export interface FrameEvent {
  time: number;
  name: string;
  sound?: string;
}

export interface Animation {
  name: string;
  /** In milliseconds, as are the times of its tracks and events. */
  duration: number;
  times: number;
  fade: number;
  events: FrameEvent[];
  tracks: Track[];
}

/** An armature of a skeleton file, prepared for playing. All displays of it share this object. */
export class Armature {
  readonly name: string;
  readonly bounds: NonNullable<ArmatureFile["bounds"]>;
  readonly boneNames: string[];
  /** For each bone the index of its parent, or −1. */
  readonly parents: Int16Array;
  readonly slots: readonly SlotFile[];
  readonly slotBones: Int16Array;
  /** The names of the pictures. A pose refers to them by their index in this list. */
  readonly pictures: string[] = [];
  /** The pose without any animation. */
  readonly rest: Float32Array;
  readonly animations: Animation[];
  /** Milliseconds. */
  readonly frameTime: number;

  constructor(file: ArmatureFile, rate: number) {
    const { bones, slots } = file;
    this.name = file.name;
    this.frameTime = 1000 / rate;
    this.bounds = file.bounds ?? [0, 0, 0, 0];
    this.boneNames = bones.map((bone) => bone.name);
    this.parents = Int16Array.from(bones, (bone) => (bone.parent ? this.boneIndex(bone.parent) : -1));
    this.slots = slots;
    this.slotBones = Int16Array.from(slots, (slot) => this.boneIndex(slot.bone));
    this.rest = new Float32Array([
      ...bones.flatMap((bone) => [
        (bone.rotation ?? 0) * degree,
        bone.x ?? 0,
        bone.y ?? 0,
        bone.scaleX ?? 1,
        bone.scaleY ?? 1,
      ]),
      ...slots.flatMap((slot) => [slot.alpha ?? 1, this.pictureIndex(slot.picture)]),
    ]);
    this.animations = file.animations.map((animation) => this.prepare(animation));
  }

  /** The animation of that name, or the first one. */
  animation(name?: string): Animation | undefined {
    return this.animations.find((animation) => animation.name === name) ?? this.animations[0];
  }

  private prepare(file: AnimationFile): Animation {
    const frame = this.frameTime;
    const tracks: Track[] = [];
    const add = (index: number, keys: Key[] | undefined, toPose: (value: number) => number) => {
      if (!keys?.length) return;
      tracks.push({
        index,
        times: Float32Array.from(keys, ([at]) => at * frame),
        values: Float32Array.from(keys, ([, value]) => toPose(value)),
        eases: keys.map(([, , name]) => (name === "hold" ? hold : name ? ease[name] : null)),
      });
    };
    const { rest } = this;
    for (const [name, keys] of Object.entries(file.bones ?? {})) {
      const first = this.boneIndex(name) * perBone;
      add(first + rotation, keys.rotation, (value) => rest[first + rotation] + value * degree);
      add(first + x, keys.x, (value) => rest[first + x] + value);
      add(first + y, keys.y, (value) => rest[first + y] + value);
      add(first + scaleX, keys.scaleX, (value) => rest[first + scaleX] * value);
      add(first + scaleY, keys.scaleY, (value) => rest[first + scaleY] * value);
    }
    for (const [name, keys] of Object.entries(file.slots ?? {})) {
      const first = this.boneNames.length * perBone + this.slotIndex(name) * perSlot;
      add(first + alpha, keys.alpha, (value) => value);
      const pictures = keys.picture?.map(([at, name]): Key => [at, this.pictureIndex(name), "hold"]);
      add(first + picture, pictures, (value) => value);
    }
    return {
      name: file.name,
      duration: Math.max(file.length, 1) * frame,
      times: file.times ?? 1,
      fade: (file.fade ?? 0) * frame,
      events: (file.events ?? []).map(([at, name, sound]) => ({ time: at * frame, name, sound })),
      tracks,
    };
  }

  private boneIndex(name: string): number {
    const index = this.boneNames.indexOf(name);
    if (index < 0) throw new Error(`The armature "${this.name}" has no bone "${name}" yet`);
    return index;
  }

  private slotIndex(name: string): number {
    const index = this.slots.findIndex((slot) => slot.name === name);
    if (index < 0) throw new Error(`The armature "${this.name}" has no slot "${name}"`);
    return index;
  }

  private pictureIndex(name: string | undefined): number {
    if (!name) return -1;
    const index = this.pictures.indexOf(name);
    return index < 0 ? this.pictures.push(name) - 1 : index;
  }
}
