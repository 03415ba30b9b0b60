import type { Build } from "#assets/art/heroLook.ts";
import type { Part } from "../sheet.ts";
import type { Bones } from "./rig.ts";

/** The lengths of the bones, and the widths of the pictures. */
export interface Body {
  bones: Bones;
  /** Half of the trunk's width at the shoulders, at the belt and below it. */
  chest: number;
  waist: number;
  hem: number;
  /** The thickness of the arms and legs, relative to the average build. */
  arms: number;
  legs: number;
}

const even: Bones = {
  hipHeight: 79,
  thigh: 36,
  shin: 34,
  ankle: 9,
  hip: -6,
  farHip: 7,
  trunk: 66,
  shoulder: -19,
  farShoulder: 17,
  slope: 13,
  upperArm: 28,
  forearm: 30,
  head: 92,
  girth: 17,
};

const slim: Bones = {
  ...even,
  hipHeight: 94,
  thigh: 44,
  shin: 41,
  hip: -5,
  farHip: 6,
  girth: 14,
  pace: 1.1,
  trunk: 66,
  shoulder: -15,
  farShoulder: 13,
  upperArm: 30,
  forearm: 32,
  head: 82,
};
const broad: Bones = {
  ...even,
  hipHeight: 80,
  thigh: 36,
  shin: 34,
  ankle: 10,
  hip: -11,
  farHip: 12,
  girth: 28,
  pace: 0.92,
  trunk: 82,
  shoulder: -34,
  farShoulder: 30,
  slope: 18,
  upperArm: 34,
  forearm: 35,
  head: 84,
};
const stout: Bones = {
  ...even,
  hipHeight: 60,
  thigh: 27,
  shin: 24,
  hip: -12,
  farHip: 13,
  girth: 30,
  pace: 0.7,
  trunk: 68,
  shoulder: -25,
  farShoulder: 22,
  slope: 15,
  upperArm: 27,
  forearm: 29,
  head: 90,
};
const small: Bones = {
  ...even,
  hipHeight: 50,
  thigh: 22,
  shin: 20,
  ankle: 8,
  hip: -5,
  farHip: 6,
  girth: 13,
  pace: 0.68,
  trunk: 46,
  shoulder: -14,
  farShoulder: 12,
  slope: 10,
  upperArm: 21,
  forearm: 22,
  head: 90,
};

export const bodies: Record<Build, Body> = {
  even: { bones: even, chest: 28, waist: 22, hem: 26, arms: 1, legs: 1 },
  slim: { bones: slim, chest: 22, waist: 14, hem: 19, arms: 0.8, legs: 0.8 },
  broad: { bones: broad, chest: 45, waist: 28, hem: 32, arms: 1.45, legs: 1.25 },
  stout: { bones: stout, chest: 32, waist: 40, hem: 36, arms: 1.2, legs: 1.2 },
  small: { bones: small, chest: 20, waist: 17, hem: 21, arms: 0.85, legs: 0.85 },
};

/** The length of a bone relative to the average build, for which all pictures are drawn. */
export const lengthOf = (
  { bones }: Body,
  bone: "thigh" | "shin" | "trunk" | "upperArm" | "forearm" | "head",
) => bones[bone] / even[bone];

export function resized({ svg, width, height, joint: [x, y] }: Part, across: number, along = across): Part {
  if (across === 1 && along === 1) return { svg, width, height, joint: [x, y] };
  return {
    svg: `<g transform="scale(${round(across)} ${round(along)})">${svg}</g>`,
    width: Math.ceil(width * across),
    height: Math.ceil(height * along),
    joint: [round(x * across), round(y * along)],
  };
}

const round = (value: number) => Math.round(value * 100) / 100;
