import type { ease } from "../Tween.ts";

/** What `<name>_ske_json` holds: what moves, and how. Times are counted in frames, angles in degrees, clockwise. */
export interface SkeletonFile {
  /** Frames a second. */
  rate: number;
  /** Usually one. The first is shown unless another one is asked for. */
  armatures: ArmatureFile[];
}

export interface ArmatureFile {
  name: string;
  /** What a figure covers while it stands still, seen from its origin; touches there are its own. Effects have none. */
  bounds?: readonly [x: number, y: number, width: number, height: number];
  /** Parents stand before their children. */
  bones: BoneFile[];
  /** From the lowest to the highest. */
  slots: SlotFile[];
  /** The first one plays when no known name is given. */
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
/** A frame, the value there, and how the way from there to the next key is eased. */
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
  /** How often it plays when nobody says it: 0 without end. Once, unless given. */
  times?: number;
  /** For how many frames the bones glide into it from whatever they did before. */
  fade?: number;
  /** "sound" plays the sound that stands behind it. */
  events?: [frame: number, name: string, sound?: string][];
  bones?: Record<string, BoneKeys>;
  slots?: Record<string, SlotKeys>;
}

/** What `<name>_tex_json` holds: where the pictures lie on `<name>_tex_png`. */
export interface SkeletonAtlas {
  /** Place and size on the sheet, and the point of the picture that sits on its bone. */
  pictures: Record<
    string,
    readonly [x: number, y: number, width: number, height: number, jointX: number, jointY: number]
  >;
}
