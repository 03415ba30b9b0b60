import type {
  AnimationFile,
  ArmatureFile,
  BoneFile,
  EaseName,
  Key,
  SlotFile,
} from "#engine/skeleton/format.ts";
import { dressed, type Part, type SkeletonSource } from "../sheet.ts";

/** A single value, or several that follow each other at equal distances while the layer is visible. */
type Course = number | readonly number[];

/** A picture that is visible for some time. */
export interface Layer {
  /** If it is missing, the layer is a place to which the game adds something. */
  part?: Part;
  /** The name with which the game finds the place. */
  slot?: string;
  /** The frames at which it appears and disappears. By default it is always visible. */
  from?: number;
  to?: number;
  x?: Course;
  y?: Course;
  size?: Course;
  /** Its height, as a share of its size. */
  flat?: Course;
  turn?: Course;
  alpha?: Course;
  ease?: EaseName;
  glow?: boolean;
}

export interface Effect {
  length: number;
  /** 0 means endless. The default is once. */
  times?: number;
  hits?: number[];
  /** From the lowest layer to the highest. */
  layers: Layer[];
}

/** Makes a skeleton from its armatures and their animations. Each animation only shows its own layers. */
export function effectSkeleton(armatures: Record<string, Record<string, Effect>>): SkeletonSource {
  const parts: Record<string, Part> = {};
  const nameOf = (part: Part): string => {
    const known = Object.keys(parts).find((name) => parts[name]!.svg === part.svg);
    const name = known ?? `p${Object.keys(parts).length}`;
    parts[name] = part;
    return name;
  };
  const files = Object.entries(armatures).map(([name, animations]) => armature(name, animations, nameOf));
  return dressed({ rate: 30, armatures: files }, parts);
}

function armature(
  name: string,
  animations: Record<string, Effect>,
  nameOf: (part: Part) => string,
): ArmatureFile {
  const bones: BoneFile[] = [];
  const slots: SlotFile[] = [];
  const files = Object.entries(animations).map(
    ([animation, { length, times, hits, layers }], number): AnimationFile => {
      const file = {
        name: animation,
        length,
        times,
        events: hits?.map((frame): [number, string] => [frame, "hit"]),
      };
      const moving: AnimationFile["bones"] = {};
      const seen: AnimationFile["slots"] = {};
      layers.forEach((layer, index) => {
        const {
          part,
          slot = `${number}_${index}`,
          from = 0,
          to = length,
          ease,
          glow,
          size = 1,
          flat = 1,
        } = layer;
        const keys = (course: Course): Key[] => spread(course, from, to, ease);
        bones.push({ name: slot });
        slots.push({
          name: slot,
          bone: slot,
          picture: part && nameOf(part),
          alpha: 0,
          ...(glow && { glow }),
        });
        moving[slot] = {
          x: keys(layer.x ?? 0),
          y: keys(layer.y ?? 0),
          rotation: keys(layer.turn ?? 0),
          scaleX: keys(size),
          scaleY: keys(product(size, flat)),
        };
        seen[slot] = { alpha: shown(keys(layer.alpha ?? 1), from, to, length) };
      });
      return { ...file, bones: moving, slots: seen };
    },
  );
  return { name, bones, slots, animations: files };
}

/** Multiplies two courses. The result has as many steps as the longer one. */
function product(first: Course, second: Course): Course {
  const [one, two] = [[first].flat(), [second].flat()];
  const steps = Math.max(one.length, two.length);
  const at = (values: number[], step: number) => {
    const place = (step / Math.max(steps - 1, 1)) * (values.length - 1);
    const before = values[Math.floor(place)]!;
    return before + ((values[Math.ceil(place)] ?? before) - before) * (place % 1);
  };
  return Array.from({ length: steps }, (_, step) => at(one, step) * at(two, step));
}

function spread(course: Course, from: number, to: number, ease: EaseName = "quadOut"): Key[] {
  if (typeof course === "number") return [[from, course]];
  const step = (to - from) / Math.max(course.length - 1, 1);
  return course.map((value, index) => [Math.round((from + step * index) * 10) / 10, value, ease]);
}

/** The layer is invisible before and after its time. */
function shown(keys: Key[], from: number, to: number, length: number): Key[] {
  const before: Key[] = from > 0 ? [[0, 0, "hold"]] : [];
  if (to >= length) return [...before, ...keys];
  const [frame, value] = keys.at(-1)!;
  return [...before, ...keys.slice(0, -1), [frame, value, "hold"], [to, 0]];
}
