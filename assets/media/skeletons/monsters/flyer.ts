/*
 * Describes a floating, winged monster whose body is a single round trunk. `creature` adds the
 * common bones and animations. There is no picture for the head: the bone `head` only carries the
 * eye and the jaw, so both follow the head angles of the actions. Wings and tail are marked
 * `always`, which makes them beat in every action and keeps them from trailing behind in a leap.
 */
import { darker, lighter, mix } from "#assets/art/colors.ts";
import type { SkeletonSource } from "../sheet.ts";
import { creature } from "./creature.ts";

/** A creature with one eye and two wings, which never stops flying. */
export function flyer(color: string): SkeletonSource {
  // The trunk and its shading come from this blend, while wings and tail fin take the pure colour.
  const skin = mix("#4a4763", color, 0.5);
  const shade = darker(skin, 0.3);
  const light = lighter(skin, 0.25);
  // The trunk floats 62 above the ground, and in death it sinks by 52, so it comes to rest with
  // its origin 10 above the ground line. The far wing uses the picture of the near one with a
  // tint, and its phase of 0.5 lets it run slightly ahead. Beats are rounded to whole numbers,
  // about one in 9 frames, so a loop ends at the angle where it began: 5 beats in the 44 frames of
  // `wait`.
  return creature({
    height: 110,
    hover: 62,
    fallen: { y: 52, turn: 24 },
    bones: [
      { name: "farWing", parent: "trunk", x: 6, y: -72 },
      { name: "tail", parent: "trunk", x: -30, y: -26 },
      { name: "head", parent: "trunk", x: 12, y: -54 },
      { name: "jaw", parent: "head", x: 4, y: 26 },
      { name: "wing", parent: "trunk", x: -22, y: -66 },
    ],
    slots: [
      { name: "farWing", bone: "farWing", picture: "wing", color: 0xa9b4d0 },
      { name: "tail", bone: "tail", picture: "tail" },
      { name: "trunk", bone: "trunk", picture: "trunk" },
      { name: "jaw", bone: "jaw", picture: "jaw" },
      { name: "eye", bone: "head", picture: "eye" },
      { name: "wing", bone: "wing", picture: "wing" },
    ],
    limbs: [
      { bone: "wing", swing: 34, phase: 0, always: true },
      { bone: "farWing", swing: 34, phase: 0.5, always: true },
      { bone: "tail", swing: 14, phase: 2, always: true },
    ],
    parts: {
      trunk: {
        width: 112,
        height: 116,
        joint: [52, 112],
        svg: `<path d="M22 34 L14 2 L44 20z M72 20 L100 4 L92 36z" fill="#f1ead8"/>
          <path d="M4 64 Q4 16 56 16 Q108 16 108 64 Q108 112 56 112 Q4 112 4 64z" fill="${skin}"/>
          <path d="M4 64 Q4 16 56 16 Q26 34 28 66 Q30 104 56 112 Q4 112 4 64z" fill="${shade}"/>
          <path d="M58 27 Q82 29 92 46" stroke="${light}" stroke-width="8" stroke-linecap="round" fill="none"/>`,
      },
      wing: {
        width: 104,
        height: 88,
        joint: [96, 62],
        svg: `<path d="M100 66 Q80 16 18 2 Q30 18 18 32 Q34 36 28 54 Q46 52 48 70 Q66 62 78 80z" fill="${color}"/>
          <path d="M100 66 Q70 30 18 2 M96 66 L28 54 M98 66 L48 70" stroke="${darker(color, 0.3)}" stroke-width="5" stroke-linecap="round" fill="none"/>`,
      },
      tail: {
        width: 56,
        height: 50,
        joint: [50, 8],
        svg: `<path d="M52 6 Q50 36 20 34" stroke="${shade}" stroke-width="9" stroke-linecap="round" fill="none"/><path d="M26 20 L2 34 L24 48z" fill="${color}"/>`,
      },
      jaw: {
        width: 52,
        height: 26,
        joint: [14, 4],
        svg: `<path d="M4 3 Q26 10 48 2 Q46 22 26 23 Q8 22 4 3z" fill="#1b2233"/><path d="M12 5 l4 9 5 -8z M32 6 l5 8 4 -9z" fill="#fff"/>`,
      },
      eye: eye(
        `<ellipse cx="30" cy="26" rx="25" ry="22" fill="#fff6e0"/><circle cx="37" cy="27" r="12" fill="${color}"/><circle cx="39" cy="27" r="6" fill="#1b2233"/>
        <path d="M4 10 Q28 -2 56 16" stroke="${shade}" stroke-width="8" stroke-linecap="round" fill="none"/>`,
      ),
      eyeHurt: eye(
        `<path d="M50 10 L16 26 L50 42" stroke="#1b2233" stroke-width="8" stroke-linecap="round" stroke-linejoin="round" fill="none"/>`,
      ),
    },
  });
}

/**
 * The open and the hurt eye share size and joint, so the eye does not jump when one replaces the
 * other. `as const` keeps the joint a pair instead of a `number[]`.
 */
const eye = (marks: string) => ({ width: 60, height: 52, joint: [18, 30] as const, svg: marks });
