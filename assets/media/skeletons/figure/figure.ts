import { lighter } from "#assets/art/colors.ts";
import type { HeroLook } from "#assets/art/heroLook.ts";
import type {
  AnimationFile,
  ArmatureFile,
  BoneKeys,
  Key,
  SlotFile,
  SlotKeys,
} from "#engine/skeleton/format.ts";
import { dressed, type Part, type SkeletonSource } from "../sheet.ts";
import { type Action, commonActions, type Face, type Sweep } from "./actions.ts";
import { bake } from "./bake.ts";
import { bodyParts } from "./body.ts";
import { headParts } from "./head.ts";
import { bonesOf, type Build, type Grip } from "./rig.ts";
import { stancesBetween } from "./stance.ts";
import { styles } from "./styles/styles.ts";
import { armsOf } from "./weapons.ts";

const rate = 30;
const build: Build = {
  hipHeight: 79,
  thigh: 36,
  shin: 34,
  ankle: 9,
  trunk: 66,
  shoulder: -19,
  farShoulder: 17,
  slope: 13,
  upperArm: 28,
  forearm: 30,
  head: 92,
};

/** The fighter of a look: its skeleton, and its pictures on one sheet. */
export function figure(look: HeroLook): SkeletonSource {
  const style = styles[look.weapon];
  const arms = armsOf(look);
  const grip: Grip = { tip: arms.tip, support: style.support, isFar: look.weapon === "bow" };
  const parts = {
    ...headParts(look),
    ...bodyParts(look),
    weapon: arms.weapon,
    ...arms.more,
    sweep: sweepPart,
    flash: flashPart(look),
  };
  const actions = { ...commonActions(style.guard), ...style.attacks };
  const armature: ArmatureFile = {
    name: "figure",
    bounds: [-55, -225, 110, 230],
    bones: bonesOf(build, grip),
    slots: slotsOf(look, grip, Object.keys(parts)),
    animations: Object.entries(actions).map(([name, action]) => animate(name, action)),
  };
  return dressed({ rate, armatures: [armature] }, parts);

  function animate(name: string, action: Action): AnimationFile {
    const stances = stancesBetween(style.guard, action.keys, action.length);
    return {
      name,
      length: action.length,
      times: action.loops ? 0 : 1,
      fade: 3,
      events: action.hits?.map((frame) => [frame, "hit"]),
      bones: { ...bake(build, grip, stances, !!action.loops, action.wind ?? 6), ...sweepBone(action) },
      slots: slotKeys(action),
    };
  }
}

const farShade = 0xc2cbe0;

function slotsOf({ color }: HeroLook, grip: Grip, pictures: string[]): SlotFile[] {
  const far = (name: string, picture: string): SlotFile => ({ name, bone: name, picture, color: farShade });
  const near = (name: string, bone = name, picture = name): SlotFile => ({ name, bone, picture });
  const slots: SlotFile[] = [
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
    {
      name: "sweep",
      bone: "sweep",
      picture: "sweep",
      alpha: 0,
      color: Number.parseInt(lighter(color, 0.65).slice(1), 16),
    },
    { name: "flash", bone: "tip", picture: "flash", alpha: 0 },
  ];
  return slots.filter(({ picture }) => pictures.includes(picture!));
}

function slotKeys({ hits = [], faces, sweeps, flashes, draws }: Action): Record<string, SlotKeys> {
  const shout: [number, Face][] = [
    [0, "calm"],
    [(hits[0] ?? 0) - 3, "shout"],
    [(hits.at(-1) ?? 0) + 7, "calm"],
  ];
  return {
    face: { picture: faces ?? shout },
    ...(sweeps && { sweep: { alpha: sweeps.flatMap(({ frame }) => glimpse(frame, frame, 5)) } }),
    ...(flashes && { flash: { alpha: flashes.flatMap(([from, to]) => glimpse(from, to, 3)) } }),
    ...(draws && {
      weapon: {
        picture: [
          [0, "weapon"],
          ...draws.flatMap(([from, to]): [number, string][] => [
            [from, "bowDrawn"],
            [to, "weapon"],
          ]),
        ],
      },
    }),
  };
}

/** Alpha of something that appears, is brightest at a frame and fades. */
const glimpse = (from: number, brightest: number, fading: number): Key[] => [
  [from - 0.5, 0, from === brightest ? "hold" : "quadIn"],
  [brightest, 1],
  [brightest + fading, 0],
];

/** The trail of a blade jumps to its place and grows a little while it fades. */
function sweepBone({ sweeps }: Action): Record<string, BoneKeys> {
  if (!sweeps) return {};
  const keys = (value: (sweep: Sweep) => number): Key[] =>
    sweeps.map((sweep) => [sweep.frame - 0.5, value(sweep), "hold"]);
  const growing = (share: (sweep: Sweep) => number): Key[] =>
    sweeps.flatMap((sweep): Key[] => {
      const full = (sweep.size ?? 1) * share(sweep);
      return [
        [sweep.frame - 0.5, full * 1.7],
        [sweep.frame + 5, full * 2.1, "hold"],
      ];
    });
  return {
    sweep: {
      x: keys(({ x = 0 }) => x),
      y: keys(({ y = 0 }) => y),
      rotation: keys(({ turn = 0 }) => turn),
      scaleX: growing(() => 1),
      scaleY: growing(({ flat = 1, upwards }) => (upwards ? -flat : flat)),
    },
  };
}

/** Drawn small and shown at twice its size. */
const sweepPart: Part = {
  width: 84,
  height: 132,
  joint: [10, 66],
  svg: `<path d="M2 4 Q78 8 82 72 Q80 108 46 130 Q66 98 58 68 Q48 24 2 4z" fill="#fff"/>
    <path d="M20 18 Q58 30 64 74 Q66 96 56 116 Q72 94 71 70 Q64 28 20 18z" fill="#fff" opacity=".5"/>`,
};

/** The fire of a gun leaves the muzzle, magic gathers around the head of a staff. */
const flashPart = ({ color, weapon }: HeroLook): Part => ({
  width: 64,
  height: 56,
  joint: [weapon === "staff" ? 32 : 12, 28],
  svg: `<path d="M8 28 L22 18 L20 2 L34 14 L52 6 L46 22 L63 28 L46 34 L52 50 L34 42 L20 54 L22 38z" fill="${lighter(color, 0.3)}"/>
    <path d="M12 28 L26 21 L34 19 L50 28 L34 37 L26 35z" fill="#fff"/>`,
});
