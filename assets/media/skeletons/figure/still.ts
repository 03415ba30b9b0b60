import { at } from "#assets/art/marks.ts";
import type { HeroLook } from "#assets/art/heroLook.ts";
import { mix } from "#assets/art/colors.ts";
import { slotsOf } from "./figure.ts";
import { fighterOf } from "./heroFigure.ts";
import { bonesOf, solve } from "./rig.ts";
import { paced, type Stance, upright } from "./stance.ts";

/** Draws a fighter who stands still and looks to the right. The ground between the feet is at 0, 0. */
export function standing(look: HeroLook, stance: Partial<Stance> = {}): string {
  const { bones, grip, parts, style, trail } = fighterOf(look);
  const pose = paced({ ...upright, ...style.guard, ...stance }, bones.pace ?? 1);
  const turns = solve(bones, grip, pose);
  const joints = new Map(bonesOf(bones, grip).map((bone) => [bone.name, bone]));
  const onBone = (name: string | undefined, marks: string): string => {
    const bone = name && joints.get(name);
    if (!bone) return marks;
    const { x = 0, y = 0, parent } = bone;
    const moved = name === "hips" ? [x + pose.hipX, y + pose.hipY] : [x, y];
    return onBone(parent, at(moved[0]!, moved[1]!, marks, 1, round(turns[name] ?? hanging[name] ?? 0)));
  };
  const slots = slotsOf(grip, trail).filter(({ picture = "", alpha }) => picture in parts && alpha !== 0);
  return slots
    .map(({ bone, picture, color }) => {
      const { svg, joint } = parts[picture!]!;
      return onBone(bone, at(-joint[0], -joint[1], color === undefined ? svg : shaded(svg)));
    })
    .join("");
}

/** Bones that are not part of a posture hang down. */
const hanging: Record<string, number> = { cape: 14, tail: 10 };

const round = (angle: number) => Math.round(angle * 10) / 10;

/** The far limbs are darker. */
const shaded = (svg: string) => svg.replace(/#[0-9a-f]{6}/gi, (color) => mix(color, "#1b2a55", 0.24));
