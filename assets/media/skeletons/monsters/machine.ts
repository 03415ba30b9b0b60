/*
 * Describes a floating gun as data for `creature`, which supplies the animations. The common head
 * angles swing the barrel here, and the jaw angles swing the bright cone under the body. The parts
 * contain no hurt eye, so `creature` changes no picture when the machine is hit or destroyed.
 */
import { darker, lighter, mix } from "#assets/art/colors.ts";
import type { SkeletonSource } from "../sheet.ts";
import { creature } from "./creature.ts";

/** A floating gun with a glowing heart: the super weapons of both sides. */
export function machine(color: string): SkeletonSource {
  // Shade and light are derived from this blend; barrel end, heart and fin show the given colour.
  const steel = mix("#7f8fb4", color, 0.16);
  const shade = darker(steel, 0.35);
  const light = lighter(steel, 0.35);
  // `creature` animates a bone `jaw` in each action, so it must exist even here. It belongs to the
  // trunk, not to the head, so the cone does not turn with the barrel. The trunk floats at 44 and
  // sinks by 40 in death, ending 4 above the ground line.
  return creature({
    height: 130,
    hover: 44,
    fallen: { y: 40, turn: 16 },
    bones: [
      { name: "fin", parent: "trunk", x: -50, y: -74 },
      { name: "head", parent: "trunk", x: 22, y: -84 },
      { name: "jaw", parent: "trunk", x: 0, y: -8 },
    ],
    slots: [
      { name: "jaw", bone: "jaw", picture: "jaw" },
      { name: "fin", bone: "fin", picture: "fin" },
      { name: "trunk", bone: "trunk", picture: "trunk" },
      { name: "head", bone: "head", picture: "head" },
    ],
    limbs: [{ bone: "fin", swing: 7, phase: 0, always: true }],
    parts: {
      trunk: {
        width: 130,
        height: 118,
        joint: [62, 118],
        svg: `<path d="M18 30 L50 4 H92 L124 44 L108 96 L70 114 L30 100 L6 62z" fill="${steel}"/>
          <path d="M18 30 L50 4 L44 60 L70 114 L30 100 L6 62z" fill="${shade}"/><path d="M50 4 H92 L108 24 L62 20z" fill="${light}"/>
          <circle cx="64" cy="68" r="22" fill="${shade}"/><circle cx="64" cy="68" r="15" fill="${color}"/><circle cx="60" cy="63" r="6" fill="#fff" opacity=".85"/>`,
      },
      head: {
        width: 118,
        height: 50,
        joint: [24, 26],
        svg: `<path d="M4 10 H58 V42 H4z" fill="${shade}"/><path d="M28 4 H96 V46 H28z" fill="${steel}"/><path d="M28 4 H96 V15 H28z" fill="${light}"/>
          <path d="M92 0 H114 V50 H92z" fill="${shade}"/><path d="M98 8 H116 V42 H98z" fill="${color}"/><path d="M44 20 H82 V30 H44z" fill="${color}"/>`,
      },
      fin: {
        width: 72,
        height: 60,
        joint: [64, 40],
        svg: `<path d="M70 30 L24 2 L2 12 L34 36 L8 44 L22 58 L68 50z" fill="${color}"/><path d="M70 30 L34 36 L8 44 L22 58 L68 50z" fill="${darker(color, 0.3)}"/>`,
      },
      jaw: {
        width: 56,
        height: 46,
        joint: [28, 4],
        svg: `<path d="M8 2 H48 L28 44z" fill="${lighter(color, 0.3)}" opacity=".75"/><path d="M18 2 H38 L28 28z" fill="#fff"/>`,
      },
    },
  });
}
