import type { ease } from "../Tween.ts";

/**
 * The content of `<name>_ske_json`: the moving parts and how they move. Times are counted in frames; angles are in
 * degrees, clockwise.
 */
export interface SkeletonFile {
  /** Frames a second. */
  rate: number;
  /** Usually one. The first is shown unless another one is asked for. */
  armatures: ArmatureFile[];
}

export interface ArmatureFile {
  name: string;
  /**
   * The area of a figure that takes touches: what it covers while it stands still, relative to its origin. Effects
   * have none.
   */
  bounds?: readonly [x: number, y: number, width: number, height: number];
  /** Each parent stands before its children. */
  bones: BoneFile[];
  /** From the lowest to the highest. */
  slots: SlotFile[];
  /** The first one plays if the game asks for an unknown name. */
  animations: AnimationFile[];
}

export interface BoneFile {
  name: string;
  parent?: string;
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
}

/** A place for a picture that moves with a bone. */
export interface SlotFile {
  name: string;
  bone: string;
  /** A picture of the atlas. */
  picture?: string;
  alpha?: number;
  color?: number;
  /** Adds its light to what lies below. */
  glow?: boolean;
}

/** "hold" keeps the value until the next key. */
export type EaseName = keyof typeof ease | "hold";
/** A frame, the value there, and the easing on the way to the next key. */
export type Key = [frame: number, value: number, ease?: EaseName];

/** Rotation and place are added to those of the bone at rest, scales are multiplied with them. */
export interface BoneKeys {
  rotation?: Key[];
  x?: Key[];
  y?: Key[];
  scaleX?: Key[];
  scaleY?: Key[];
}

export interface SlotKeys {
  alpha?: Key[];
  /** The picture from a frame on; an empty name shows none. */
  picture?: [frame: number, name: string][];
}

export interface AnimationFile {
  name: string;
  /** In frames. */
  length: number;
  /** How often the animation plays if the game does not say; 0 without end. The default is once. */
  times?: number;
  /** How many frames the bones take to glide into this animation. */
  fade?: number;
  /** An event named "sound" plays the sound that follows the name. */
  events?: [frame: number, name: string, sound?: string][];
  bones?: Record<string, BoneKeys>;
  slots?: Record<string, SlotKeys>;
}

/** The content of `<name>_tex_json`: where each picture lies on `<name>_tex_png`. */
export interface SkeletonAtlas {
  /** Place and size on the sheet, and the point of the picture that sits on its bone. */
  pictures: Record<
    string,
    readonly [x: number, y: number, width: number, height: number, jointX: number, jointY: number]
  >;
}
