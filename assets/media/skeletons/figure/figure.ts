/*
 * Turns the description of a figure into a skeleton with one armature, whose slots are dressed
 * with the pictures of its parts. The poses of each action are filled in between its keys,
 * adjusted to the pace of the build and baked into bone keys, while the changes of face, weapon
 * and light become slot keys. The finished animations are kept per style and build, so later
 * figures with both in common skip that work.
 */
import type { AnimationFile, ArmatureFile, SlotFile, SlotKeys } from "#engine/skeleton/format.ts";
import { posesBetween } from "../curves.ts";
import { dressed, type Parts, type SkeletonSource } from "../sheet.ts";
import { type Action, commonActions, type Face } from "./actions.ts";
import { bake } from "./bake.ts";
import { lightSlots, sweepBone } from "./light.ts";
import { bonesOf, type Bones, type Grip } from "./rig.ts";
import { paced, upright } from "./stance.ts";
import type { Style } from "./styles/style.ts";

/** A figure on two legs: its build, its way of fighting, and its pictures. */
export interface Figure {
  bones: Bones;
  style: Style;
  grip: Grip;
  /** The names are those of the slots. The far limbs use the pictures of the near ones. */
  parts: Parts;
  /** The colour of the trail behind its blade. */
  trail: string;
}

export function figure({ bones, style, grip, parts, trail }: Figure): SkeletonSource {
  const height = bones.hipHeight + bones.trunk + bones.head;
  // Both maps compare their keys by identity. A copy of a build with equal numbers counts as
  // another one and has its animations baked again.
  let ofStyle = known.get(style);
  if (!ofStyle) known.set(style, (ofStyle = new Map()));
  let animations = ofStyle.get(bones);
  if (!animations) ofStyle.set(bones, (animations = animationsOf(bones, style, grip)));
  // A slot stays only if its picture is among the parts, so a figure without a cape gets no cape
  // slot. This also holds for the sweep and the flash.
  const armature: ArmatureFile = {
    name: "figure",
    bounds: [-height / 4, -height, height / 2, height],
    bones: bonesOf(bones, grip),
    slots: slotsOf(grip, trail).filter(({ picture = "" }) => picture in parts),
    animations,
  };
  return dressed({ rate: 30, armatures: [armature] }, parts);
}

/** Figures with the same way of fighting and the same build share their movements. */
const known = new Map<Style, Map<Bones, AnimationFile[]>>();

function animationsOf(bones: Bones, style: Style, grip: Grip): AnimationFile[] {
  const rest = { ...upright, ...style.guard };
  const { pace = 1 } = bones;
  // The attacks are spread last, so an attack named like a common action replaces it.
  const actions: Record<string, Action> = {
    ...commonActions(style.guard, bones.girth / pace),
    ...style.attacks,
  };
  return Object.entries(actions).map(([name, action]) => {
    const { length, keys, loops = false, hits, wind = 6 } = action;
    const stances = posesBetween(rest, keys, length).map((stance) => paced(stance, pace));
    return {
      name,
      length,
      times: loops ? 0 : 1,
      fade: 3,
      events: hits?.map((frame) => [frame, "hit"]),
      bones: { ...bake(bones, grip, stances, loops, wind), ...sweepBone(action) },
      slots: { ...pictureKeys(action), ...lightSlots(action) },
    };
  });
}

const farShade = 0xc2cbe0;

const far = (name: string, picture: string): SlotFile => ({ name, bone: name, picture, color: farShade });
const near = (name: string, bone = name, picture = name): SlotFile => ({ name, bone, picture });

/** From the lowest to the highest. */
export function slotsOf(grip: Grip, trail: string): SlotFile[] {
  // The trail has to be a hash with six hex digits: "#ff5a4e" becomes 0xff5a4e, but the short form
  // "#fff" would become 0x000fff.
  const color = Number.parseInt(trail.slice(1), 16);
  return [
    near("cape"),
    near("pack", "torso"),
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
  // Without faces of its own, an action shouts from 3 frames before its first hit until 7 after
  // its last. Hits at 12 and 20 give calm at 0, shout at 9 and calm at 27. The keys rise only if
  // the first hit comes later than frame 3.
  const shout: [number, Face][] = [
    [0, "calm"],
    [(hits[0] ?? 0) - 3, "shout"],
    [(hits.at(-1) ?? 0) + 7, "calm"],
  ];
  // Each draw becomes two keys: [5, 14] shows the drawn bow from 5 and the plain weapon again from
  // 14. Actions without draws get no weapon keys.
  const bow = draws?.flatMap(([from, to]): [number, string][] => [
    [from, "bowDrawn"],
    [to, "weapon"],
  ]);
  return {
    face: { picture: faces ?? shout },
    ...(bow && { weapon: { picture: [[0, "weapon"], ...bow] } }),
  };
}
