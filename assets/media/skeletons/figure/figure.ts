import type { AnimationFile, ArmatureFile, SlotFile, SlotKeys } from "#engine/skeleton/format.ts";
import { posesBetween } from "../curves.ts";
import { dressed, type Parts, type SkeletonSource } from "../sheet.ts";
import { type Action, commonActions, type Face } from "./actions.ts";
import { bake } from "./bake.ts";
import { lightSlots, sweepBone } from "./light.ts";
import { bonesOf, type Build, type Grip } from "./rig.ts";
import { upright } from "./stance.ts";
import type { Style } from "./styles/style.ts";

/** Somebody on two legs: how it is built, how it fights, and what it looks like. */
export interface Figure {
  build: Build;
  style: Style;
  grip: Grip;
  /** Named after the slots that show them; the far limbs share those of the near ones. */
  parts: Parts;
  /** Of the trail that its blade leaves. */
  trail: string;
}

export function figure({ build, style, grip, parts, trail }: Figure): SkeletonSource {
  const height = build.hipHeight + build.trunk + build.head;
  let animations = known.get(style);
  if (!animations) known.set(style, (animations = animationsOf(build, style, grip)));
  const armature: ArmatureFile = {
    name: "figure",
    bounds: [-height / 4, -height, height / 2, height],
    bones: bonesOf(build, grip),
    slots: slotsOf(grip, trail).filter(({ picture = "" }) => picture in parts),
    animations,
  };
  return dressed({ rate: 30, armatures: [armature] }, parts);
}

/** Those who fight alike are built alike and move alike. */
const known = new Map<Style, AnimationFile[]>();

function animationsOf(build: Build, style: Style, grip: Grip): AnimationFile[] {
  const rest = { ...upright, ...style.guard };
  const actions: Record<string, Action> = { ...commonActions(style.guard, build.girth), ...style.attacks };
  return Object.entries(actions).map(([name, action]) => {
    const { length, keys, loops = false, hits, wind = 6 } = action;
    const stances = posesBetween(rest, keys, length);
    return {
      name,
      length,
      times: loops ? 0 : 1,
      fade: 3,
      events: hits?.map((frame) => [frame, "hit"]),
      bones: { ...bake(build, grip, stances, loops, wind), ...sweepBone(action) },
      slots: { ...pictureKeys(action), ...lightSlots(action) },
    };
  });
}

const farShade = 0xc2cbe0;

const far = (name: string, picture: string): SlotFile => ({ name, bone: name, picture, color: farShade });
const near = (name: string, bone = name, picture = name): SlotFile => ({ name, bone, picture });

/** From the lowest to the highest. */
export function slotsOf(grip: Grip, trail: string): SlotFile[] {
  const color = Number.parseInt(trail.slice(1), 16);
  return [
    near("cape"),
    far("farUpperArm", "upperArm"),
    far("farForearm", "forearm"),
    far("farShin", "shin"),
    far("farFoot", "foot"),
    far("farThigh", "thigh"),
    near("shin"),
    near("foot"),
    near("thigh"),
    near("torso"),
    near("tail"),
    near("head"),
    near("face", "face", "calm"),
    near("shield", "held"),
    near("weapon", grip.isFar ? "held" : "weapon"),
    near("upperArm"),
    near("forearm"),
    { name: "sweep", bone: "sweep", picture: "sweep", alpha: 0, color },
    { name: "flash", bone: "tip", picture: "flash", alpha: 0 },
  ];
}

function pictureKeys({ hits = [], faces, draws }: Action): Record<string, SlotKeys> {
  const shout: [number, Face][] = [
    [0, "calm"],
    [(hits[0] ?? 0) - 3, "shout"],
    [(hits.at(-1) ?? 0) + 7, "calm"],
  ];
  const bow = draws?.flatMap(([from, to]): [number, string][] => [
    [from, "bowDrawn"],
    [to, "weapon"],
  ]);
  return {
    face: { picture: faces ?? shout },
    ...(bow && { weapon: { picture: [[0, "weapon"], ...bow] } }),
  };
}
