/*
 * Chooses the picture of what a hero wears on the back and fits it to the build. The result has at
 * most one entry: packs and quivers go under "pack" with their size unchanged and the joint moved,
 * the others under "cape", stretched to the body. The second name matters, because the baking of
 * actions writes the delayed swing to a bone called "cape".
 */
import type { Back, HeroLook } from "#assets/art/heroLook.ts";
import type { Part, Parts } from "../sheet.ts";
import { type Body, lengthOf, resized } from "./builds.ts";
import type { Fabrics } from "./fabrics.ts";

/** Things on the back. Capes and scarves swing from the shoulders, packs and quivers are fixed to the trunk. */
export function backParts({ back }: HeroLook, fabrics: Fabrics, body: Body): Parts {
  const draw = backs[back];
  // With nothing on the back the result is empty, so spreading it into the body's parts adds
  // nothing.
  if (!draw) return {};
  const part = draw(fabrics);
  if (back === "pack" || back === "quiver") {
    // 28 and 66 are the chest and trunk of the average build, for which the joint stays as drawn.
    // The broad build, with 45 and 82, moves a pack's joint from 58, 64 to 75, 80, which puts the
    // picture 17 further left and 16 higher.
    const [x, y] = part.joint;
    // Outside of the shoulder for all builds.
    const joint = [x + body.chest - 28, y + body.bones.trunk - 66] as const;
    return { pack: { ...part, joint } };
  }
  // A long cape hangs past the hips, so it follows hips and trunk together; 145 is their sum, 79 +
  // 66, in the average build. The stout build gets 128 / 145, about 0.88.
  const tall =
    back === "longCape" ? (body.bones.hipHeight + body.bones.trunk) / 145 : lengthOf(body, "trunk");
  // The root softens the widening: a chest of 45 makes a cape about 1.27 times as wide, not 1.61.
  return { cape: resized(part, Math.sqrt(body.chest / 28), tall) };
}

const backs: Record<Back, ((fabrics: Fabrics) => Part) | undefined> = {
  none: undefined,
  cape: ({ accent, accentShade }) => ({
    width: 52,
    height: 76,
    joint: [32, 8],
    svg: `<path d="M16 2 H46 Q48 40 40 70 Q30 62 22 72 Q14 64 2 66 Q14 34 16 2z" fill="${accentShade}"/>
      <path d="M34 2 H46 Q48 40 40 70 L31 66 Q38 34 34 2z" fill="${accent}"/>`,
  }),
  longCape: ({ accent, accentShade }) => ({
    width: 72,
    height: 128,
    joint: [46, 8],
    svg: `<path d="M26 2 H62 Q68 70 58 122 Q46 114 36 126 Q24 116 2 120 Q24 64 26 2z" fill="${accentShade}"/>
      <path d="M46 2 H62 Q68 70 58 122 L46 118 Q54 60 46 2z" fill="${accent}"/><path d="M26 2 L30 2 Q30 66 10 119 L2 120 Q24 64 26 2z" fill="${accent}"/>`,
  }),
  scarf: ({ accent, accentShade }) => ({
    width: 50,
    height: 84,
    joint: [40, 8],
    svg: `<path d="M26 4 L44 2 Q46 34 30 60 L36 66 L22 80 L18 64 L14 56 Q28 30 26 4z" fill="${accentShade}"/>
      <path d="M30 2 L48 4 Q40 34 14 50 L16 58 L0 62 L2 44 Q26 30 30 2z" fill="${accent}"/>`,
  }),
  // The joint lies to the right of and below the picture, as the pack hangs behind the trunk that
  // carries it.
  pack: ({ accent, accentShade, shade, metal }) => ({
    width: 40,
    height: 62,
    joint: [58, 64],
    svg: `<path d="M8 10 Q8 2 18 2 H38 V58 H14 Q2 58 3 44z" fill="${accentShade}"/><path d="M14 14 Q14 6 22 6 H38 V30 H13z" fill="${accent}"/>
      <path d="M4 36 h20 v18 h-14 q-7 0 -6 -9z" fill="${accent}"/><path d="M20 28 v8" stroke="${metal}" stroke-width="5"/><path d="M7 1 H36" stroke="${shade}" stroke-width="9" stroke-linecap="round"/>`,
  }),
  quiver: ({ accent, accentShade, color }) => ({
    width: 50,
    height: 84,
    joint: [56, 84],
    svg: `<path d="M14 24 L4 4 M22 21 L16 0 M28 20 L28 2" stroke="#b27a48" stroke-width="4" stroke-linecap="round"/>
      <path d="M0 2 l8 -2 6 12 -6 4z M12 0 l8 -2 2 12 -6 2z M24 0 h8 v11 h-7z" fill="#fff"/>
      <path d="M8 26 L32 16 L48 72 L32 80z" fill="${accentShade}"/><path d="M20 21 L32 16 L48 72 L40 76z" fill="${accent}"/><path d="M8 26 L32 16 L34 24 L11 34z" fill="${color}"/>`,
  }),
};
