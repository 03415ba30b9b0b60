/*
 * Assembles the pictures of a hero's body without the head. The look is turned into fabrics once,
 * and the limbs, the trunk and the things on the back all take their colours from that. Limbs come
 * ready drawn for the average build and are then stretched, whereas the trunk is drawn directly
 * from the widths of the body.
 */
import type { HeroLook } from "#assets/art/heroLook.ts";
import type { Part, Parts } from "../sheet.ts";
import { backParts } from "./back.ts";
import { type Body, lengthOf, resized } from "./builds.ts";
import { chests } from "./chests.ts";
import { type Limbs, limbs } from "./clothes.ts";
import { type Fabrics, fabricsOf, underDress } from "./fabrics.ts";

/** The trunk, the limbs and the things on the back. The far limbs use the same pictures, only darker. */
export function bodyParts(look: HeroLook, body: Body): Parts {
  const fabrics = fabricsOf(look);
  // The clothes choose the set and the camp varies it. Thickness and length are scaled separately,
  // but feet use the root of the leg thickness both ways and so keep their shape.
  const { upperArm, forearm, thigh, shin, foot }: Limbs = limbs[look.clothes](fabrics, look.camp);
  return {
    torso: torso(look, fabrics, body),
    upperArm: resized(upperArm, body.arms, lengthOf(body, "upperArm")),
    forearm: resized(forearm, body.arms, lengthOf(body, "forearm")),
    thigh: resized(thigh, body.legs, lengthOf(body, "thigh")),
    shin: resized(shin, body.legs, lengthOf(body, "shin")),
    foot: resized(foot, Math.sqrt(body.legs)),
    ...backParts(look, fabrics, body),
  };
}

/** The neck is at 0, 6, the hips at 0, 72. */
function torso(look: HeroLook, fabrics: Fabrics, body: Body): Part {
  const { chest, waist, hem } = body;
  const { skirt, skirtShade, accent, accentShade, metal } = fabrics;
  // The widest of the three measures plus a margin of 4 for the belt's stroke. The stout build
  // gives 40 + 4.
  const half = Math.max(chest, waist, hem) + 4;
  // Bends the sides: a waist wider than the chest bulges outwards (40 gives 44), otherwise the
  // sides run in from just inside the chest (28 gives 26).
  const belly = waist > chest ? waist + 4 : chest - 2;
  const [above, below] = underDress(look.clothes, fabrics);
  const svg = `<path d="M${-waist} 64 Q${-belly} 36 ${-chest} 16 Q0 4 ${chest} 16 Q${belly} 38 ${waist} 64z" fill="${above}"/>
    <path d="M${-waist} 64 Q${-belly} 36 ${-chest} 16 Q${-chest * 0.6} 9 ${-chest * 0.3} 9 Q${-chest * 0.6} 40 ${-waist * 0.45} 66z" fill="${below}"/>
    <g transform="scale(${(chest / 28).toFixed(2)} 1)">${chests[look.camp](fabrics)}</g>
    <path d="M${-waist} 62 L${-hem} 84 Q0 92 ${hem} 84 L${waist} 62z" fill="${skirt}"/>
    <path d="M${-waist} 62 L${-hem} 84 Q${-hem * 0.7} 87 ${-hem * 0.35} 87 L${-waist * 0.45} 62z" fill="${skirtShade}"/>
    <path d="M${-waist} 63 Q0 72 ${waist} 62" stroke="${accent}" stroke-width="9" fill="none"/>
    <path d="M${-waist} 63 Q${-waist * 0.7} 66 ${-waist * 0.4} 66.6" stroke="${accentShade}" stroke-width="9" fill="none"/>
    <rect x="${waist * 0.2}" y="59.5" width="12" height="13" rx="3" fill="${metal}"/>`;
  // The paths are centred on x 0, so they are shifted by half of the width to start at the left
  // edge.
  const part: Part = {
    svg: `<g transform="translate(${half} 0)">${svg}</g>`,
    width: 2 * half,
    height: 90,
    joint: [half, 72],
  };
  // The width is left at 1 because the paths already contain it; only the length follows the
  // trunk.
  return resized(part, 1, lengthOf(body, "trunk"));
}
