/*
 * Describes a four-legged monster as data: bones, slots, limbs and SVG parts, all shaded from one
 * colour. `creature` adds the common bones and animations and turns everything into a skeleton.
 * The pieces find each other by name: a slot names its bone and its picture, and a limb names the
 * bone that it swings. When the animal is hurt or dies, `creature` puts the picture `eyeHurt` into
 * the slot `eye`, so these names must stay.
 */
import { darker, lighter, mix } from "#assets/art/colors.ts";
import type { SkeletonSource } from "../sheet.ts";
import { creature } from "./creature.ts";

/** An animal on four legs, with spikes on its back. */
export function beast(color: string): SkeletonSource {
  // Light and shade are derived from the fur, so a new blend changes all three together.
  const fur = mix("#4a4763", color, 0.38);
  const light = lighter(fur, 0.24);
  const shade = darker(fur, 0.3);
  // Both far legs use the same picture as the near ones; this tint alone sets them apart.
  const far = 0xb9c2da;
  // Bone and slot share one name, which `limbs` uses too. The leg hangs 52 above the ground, and
  // its picture reaches from the joint at y = 16 to 68, also 52, so the paws just touch the
  // ground. For a near leg the spread of `false` adds no `color`.
  const leg = (name: string, x: number, isFar = false) => ({
    bone: { name, parent: "trunk", x, y: -52 },
    slot: { name, bone: name, picture: "leg", ...(isFar && { color: far }) },
  });
  // The slots below take these by index to place the trunk between the legs, so the order here
  // matters.
  const legs = [leg("farHind", -44, true), leg("farFore", 40, true), leg("hind", -58), leg("fore", 28)];
  // The phases 2.2 and 5.3 are about half a turn apart, so diagonal legs swing together and the
  // two pairs in opposite directions. In death the animal turns by 174 degrees around a point on
  // the ground, which would put its back, 148 high at the spikes, below the ground; `y: -140`
  // lifts it up again.
  return creature({
    height: 150,
    fallen: { y: -140, turn: -174 },
    bones: [
      ...legs.map(({ bone }) => bone),
      { name: "tail", parent: "trunk", x: -74, y: -92 },
      { name: "head", parent: "trunk", x: 58, y: -98 },
      { name: "jaw", parent: "head", x: 10, y: 14 },
    ],
    slots: [
      legs[0]!.slot,
      legs[1]!.slot,
      { name: "tail", bone: "tail", picture: "tail" },
      legs[2]!.slot,
      { name: "trunk", bone: "trunk", picture: "trunk" },
      legs[3]!.slot,
      { name: "jaw", bone: "jaw", picture: "jaw" },
      { name: "head", bone: "head", picture: "head" },
      { name: "eye", bone: "head", picture: "eye" },
    ],
    limbs: [
      { bone: "farHind", swing: 26, phase: 2.2 },
      { bone: "farFore", swing: 26, phase: 5.3 },
      { bone: "hind", swing: 28, phase: 5.3 },
      { bone: "fore", swing: 28, phase: 2.2 },
      { bone: "tail", swing: 9, phase: 0, always: true },
    ],
    parts: {
      trunk: {
        width: 176,
        height: 112,
        joint: [86, 148],
        svg: `<path d="M28 38 L22 10 L50 24 L58 2 L82 20 L98 0 L114 20 L138 8 L142 38z" fill="${color}"/>
          <path d="M6 64 Q10 26 60 24 Q130 14 162 40 Q178 62 160 88 Q130 108 92 98 Q50 112 20 100 Q2 88 6 64z" fill="${fur}"/>
          <path d="M6 64 Q10 40 34 30 Q26 66 44 104 Q2 104 6 64z" fill="${shade}"/>
          <path d="M64 36 Q104 26 138 38" stroke="${light}" stroke-width="9" stroke-linecap="round" fill="none"/>
          <path d="M96 96 Q128 92 152 76 Q160 80 158 90 Q130 108 96 96z" fill="${light}"/>`,
      },
      leg: {
        width: 46,
        height: 70,
        joint: [19, 16],
        svg: `<path d="M3 16 Q4 1 20 1 Q36 3 35 20 L30 54 L44 58 L44 68 H8 L10 44z" fill="${fur}"/>
          <path d="M3 16 Q4 1 20 1 Q12 20 18 68 H8 L10 44z" fill="${shade}"/>
          <path d="M30 60 v7 M38 61 v6" stroke="#f1ead8" stroke-width="4" stroke-linecap="round"/>`,
      },
      tail: {
        width: 72,
        height: 58,
        joint: [64, 42],
        svg: `<path d="M70 32 Q40 30 26 4 Q2 10 4 30 Q24 56 68 52z" fill="${fur}"/><path d="M26 4 Q2 10 4 30 Q12 40 22 44 Q32 22 26 4z" fill="${color}"/>`,
      },
      head: {
        width: 104,
        height: 86,
        joint: [28, 50],
        svg: `<path d="M18 30 L8 2 L36 16 L52 0 L56 26z" fill="${shade}"/>
          <path d="M4 48 Q4 20 40 18 Q68 18 78 34 L100 46 Q104 60 92 62 L44 66 Q24 84 10 72 Q4 62 4 48z" fill="${fur}"/>
          <path d="M4 48 Q4 30 18 23 Q16 52 34 74 Q20 80 10 72 Q4 62 4 48z" fill="${shade}"/>
          <path d="M90 44 q12 2 10 10 q-8 2 -12 -4z" fill="#1b2233"/>
          <path d="M58 63 l5 12 6 -13z M80 62 l5 11 5 -11z" fill="#f8f1e0"/>
          <path d="M46 27 Q60 25 70 33" stroke="${light}" stroke-width="6" stroke-linecap="round" fill="none"/>`,
      },
      jaw: {
        width: 64,
        height: 34,
        joint: [10, 8],
        svg: `<path d="M4 4 Q30 12 60 4 Q62 20 44 24 Q16 32 4 20z" fill="${shade}"/><path d="M46 9 l5 -9 5 9z" fill="#f8f1e0"/>`,
      },
      eye: {
        width: 28,
        height: 24,
        joint: [-22, 18],
        svg: `<path d="M2 4 L26 13 Q22 22 12 20 Q3 16 2 4z" fill="#ffe27a"/><circle cx="15" cy="14" r="4" fill="#1b2233"/>`,
      },
      eyeHurt: {
        width: 28,
        height: 24,
        joint: [-22, 18],
        svg: `<path d="M24 4 L8 12 L24 19" stroke="#1b2233" stroke-width="5" fill="none" stroke-linecap="round"/>`,
      },
    },
  });
}
