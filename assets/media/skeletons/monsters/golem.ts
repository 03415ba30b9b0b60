/*
 * Builds a rock monster on the same `figure` rig that takes bones, a fighting style and parts,
 * instead of the simpler `creature`. `rocks` draws the body and `faces` the glowing expressions,
 * both from one colour. The portrait reuses these drawings, so a change to the torso, the head or
 * the calm face shows up there as well.
 */
import { darker, lighter, mix } from "#assets/art/colors.ts";
import { at } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { figure } from "../figure/figure.ts";
import { lightParts } from "../figure/light.ts";
import type { Bones } from "../figure/rig.ts";
import { fists } from "../figure/styles/fists.ts";
import type { Parts, SkeletonSource } from "../sheet.ts";

/**
 * Near hip and shoulder have negative offsets, the far ones positive. Thigh, shin and ankle add up
 * to 67, one more than `hipHeight`, so adjust these four together. The limb pictures are longer
 * than their bones, so that the rocks overlap: the thigh reaches 36 below its joint for a bone of
 * 28.
 */
const bones: Bones = {
  hipHeight: 66,
  thigh: 28,
  shin: 28,
  ankle: 11,
  hip: -6,
  farHip: 7,
  trunk: 76,
  shoulder: -42,
  farShoulder: 38,
  slope: 14,
  upperArm: 36,
  forearm: 40,
  head: 62,
  girth: 44,
};

/** A creature of rock with glowing cracks. */
export function golem(color: string): SkeletonSource {
  // If two of these part lists share a name, the later one wins.
  return figure({
    bones,
    style: fists,
    grip: { tip: [20, 0] },
    parts: { ...rocks(color), ...faces(color), ...lightParts(color, true) },
    trail: lighter(color, 0.65),
  });
}

/** Its head, for portraits. */
export function golemPortrait(color: string, { ground = true } = {}): Picture {
  // `torso` and `head` must stay in `rocks`: the `!` below hides a missing part from the compiler.
  const { torso, head } = rocks(color);
  // Without the ground the picture stays transparent behind the golem.
  const before = ground ? `<rect width="128" height="128" fill="${mix(color, "#0f182b", 0.72)}"/>` : "";
  // The face is placed inside the marks of the head, so both are moved and enlarged together.
  const skull = at(14, 12, head!.svg + at(20, 26, faces(color).calm.svg), 1.24);
  // The head comes last to cover the top of the torso. The torso starts at y = 74, so only its
  // upper 54 units fit into the picture.
  return { svg: before + at(-2, 74, torso!.svg) + skull, width: 128, height: 128 };
}

function rocks(color: string): Parts {
  const stone = mix("#6f7b9c", color, 0.16);
  const light = lighter(stone, 0.36);
  // Lighter than the stone of the torso, so the arms stand out in front of it.
  const limb = lighter(stone, 0.2);
  const shade = darker(stone, 0.32);
  const glow = lighter(color, 0.35);
  return {
    torso: {
      width: 132,
      height: 112,
      joint: [64, 94],
      svg: `<path d="M6 40 L22 10 L62 2 L106 10 L128 38 L118 74 L96 106 L40 108 L14 78z" fill="${stone}"/>
        <path d="M6 40 L22 10 L44 6 L34 60 L48 108 L40 108 L14 78z" fill="${shade}"/>
        <path d="M62 2 L106 10 L128 38 L92 34z" fill="${light}"/>
        <path d="M58 30 L74 46 L64 60 L84 82 M74 46 L96 52" stroke="${glow}" stroke-width="6" fill="none" stroke-linejoin="round" stroke-linecap="round"/>`,
    },
    head: {
      width: 84,
      height: 72,
      joint: [38, 66],
      svg: `<path d="M6 34 L18 8 L52 2 L76 18 L80 46 L64 68 L20 68z" fill="${stone}"/>
        <path d="M6 34 L18 8 L32 6 L26 40 L36 68 L20 68z" fill="${shade}"/><path d="M52 2 L76 18 L54 20z" fill="${light}"/>`,
    },
    upperArm: {
      width: 46,
      height: 66,
      joint: [23, 20],
      svg: `<path d="M4 14 L18 1 L38 5 L44 24 L36 60 L14 62z" fill="${limb}"/><path d="M4 14 L18 1 L20 60 L14 62z" fill="${shade}"/>
        <path d="M18 1 L38 5 L30 18z" fill="${light}"/>`,
    },
    forearm: {
      width: 54,
      height: 74,
      joint: [27, 14],
      svg: `<path d="M14 4 L38 4 L44 30 L52 50 L42 70 L16 72 L4 52 L10 30z" fill="${limb}"/>
        <path d="M14 4 L22 4 L18 46 L24 72 L16 72 L4 52 L10 30z" fill="${shade}"/>
        <path d="M32 50 v16 M42 48 v14" stroke="${shade}" stroke-width="4" stroke-linecap="round"/>
        <path d="M22 28 L32 34 L26 42" stroke="${glow}" stroke-width="5" fill="none" stroke-linecap="round"/>`,
    },
    thigh: {
      width: 42,
      height: 52,
      joint: [21, 14],
      svg: `<path d="M6 4 L36 4 L40 30 L32 50 L10 50 L2 28z" fill="${stone}"/><path d="M6 4 L16 4 L14 50 L10 50 L2 28z" fill="${shade}"/>`,
    },
    shin: {
      width: 40,
      height: 46,
      joint: [20, 10],
      svg: `<path d="M8 2 L32 2 L38 24 L34 42 L6 42 L2 24z" fill="${stone}"/><path d="M8 2 L16 2 L14 42 L6 42 L2 24z" fill="${shade}"/>`,
    },
    foot: {
      width: 58,
      height: 28,
      joint: [20, 14],
      svg: `<path d="M4 24 L6 8 L24 2 L44 8 L56 24z" fill="${light}"/><path d="M4 24 L6 8 L24 2 L22 24z" fill="${shade}"/>`,
    },
  };
}

function faces(color: string): Parts {
  // All expressions share one size and joint and can replace each other without a shift. The group
  // sets the stroke for its marks, but a path with its own `stroke-width` overrides it, as the
  // thin lines of `blink` do.
  const face = (marks: string) => ({
    width: 48,
    height: 40,
    joint: [12, 10] as const,
    svg: `<g stroke="${lighter(color, 0.5)}" fill="none" stroke-width="7" stroke-linecap="round">${marks}</g>`,
  });
  return {
    calm: face(`<path d="M8 10 h9 M30 10 h8"/>`),
    blink: face(`<path d="M9 12 h6 M31 12 h5" stroke-width="3"/>`),
    shout: face(`<path d="M6 6 L18 11 M40 6 L30 11"/><path d="M12 29 h22" stroke-width="10"/>`),
    hurt: face(`<path d="M8 6 L16 11 L8 16 M40 6 L32 11 L40 16" stroke-width="5"/>`),
  };
}
