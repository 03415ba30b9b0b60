/*
 * Describes a body in tones of one colour, with a face, a jaw and a small drop, as data for
 * `creature`, which builds the skeleton from it. The bones give the places, the slots tie pictures
 * to bones and the parts hold the SVG, all linked by name alone; `face` puts both sets of eyes
 * into the same frame.
 */
import { darker, lighter } from "#assets/art/colors.ts";
import type { SkeletonSource } from "../sheet.ts";
import { creature } from "./creature.ts";

/** A monster in the shape of a drop. */
export function slime(color: string): SkeletonSource {
  const light = lighter(color, 0.35);
  const shade = darker(color, 0.28);
  // Joints count from the corner of their own picture, bones from their parent. The jaw's bone is
  // thus at 32, -42 from the trunk's. The drop's bone is at y -112 with the joint 32 down in a
  // picture of 38, so it reaches from -144 to -106 and overlaps the top of the body, whose picture
  // begins at -118.
  return creature({
    height: 120,
    fallen: { wide: 1.55, high: 0.2 },
    bones: [
      { name: "head", parent: "trunk", x: 18, y: -58 },
      { name: "jaw", parent: "head", x: 14, y: 16 },
      { name: "drop", parent: "trunk", x: -6, y: -112 },
    ],
    slots: [
      { name: "drop", bone: "drop", picture: "drop" },
      { name: "trunk", bone: "trunk", picture: "trunk" },
      { name: "jaw", bone: "jaw", picture: "jaw" },
      { name: "eye", bone: "head", picture: "eye" },
    ],
    limbs: [{ bone: "drop", swing: 12, phase: 0, always: true }],
    parts: {
      trunk: {
        width: 148,
        height: 120,
        joint: [74, 118],
        svg: `<path d="M74 2 Q128 14 140 78 Q150 118 120 118 H28 Q-2 118 8 78 Q20 14 74 2z" fill="${color}"/>
          <path d="M74 2 Q40 30 34 78 Q32 106 48 118 H28 Q-2 118 8 78 Q20 14 74 2z" fill="${shade}"/>
          <path d="M78 18 Q104 26 114 50" stroke="${light}" stroke-width="11" stroke-linecap="round" fill="none"/>
          <circle cx="119" cy="68" r="6" fill="${light}"/><circle cx="40" cy="98" r="7" fill="${light}" opacity=".5"/>`,
      },
      drop: {
        width: 30,
        height: 38,
        joint: [15, 32],
        svg: `<path d="M15 1 Q29 18 27 28 Q22 37 15 37 Q8 37 3 28 Q1 18 15 1z" fill="${light}"/>`,
      },
      jaw: {
        width: 34,
        height: 20,
        joint: [14, 4],
        svg: `<path d="M2 3 H32 Q30 18 17 18 Q4 18 2 3z" fill="#1b2233"/><path d="M8 3 l4 7 4 -7z M20 3 l4 7 4 -7z" fill="#fff"/>`,
      },
      eye: face(
        `<path d="M14 16 v8 M48 16 v8" stroke-width="9"/><path d="M5 4 L22 10 M58 4 L42 10" stroke-width="5"/>`,
      ),
      eyeHurt: face(`<path d="M8 8 L20 16 L8 24 M56 8 L44 16 L56 24" stroke-width="5"/>`),
    },
  });
}

/**
 * Equal size and joint let one set of eyes replace the other without a shift. `as const` keeps the
 * joint a pair, as `Part` wants.
 */
const face = (eyes: string) => ({
  width: 66,
  height: 34,
  joint: [20, 24] as const,
  svg: `<g stroke="#1b2233" fill="none" stroke-linecap="round">${eyes}</g>`,
});
