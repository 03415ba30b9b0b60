/*
 * Draws the arms and legs for each kind of clothes, as five parts that are later stretched to the
 * build. An entry of the table combines the small builders below it, which paint a limb as a thick
 * stroke with round ends and put cuffs, plates or boots on top. The joints and lengths fit the
 * bones of the average build, so that neighbouring parts overlap at elbows and knees. The builders
 * are constants declared after the table, which works because the entries call them only once the
 * module has loaded.
 */
import type { Camp, Clothes } from "#assets/art/heroLook.ts";
import type { Part } from "../sheet.ts";
import type { Fabrics } from "./fabrics.ts";

/** The joints of limbs are at their upper ends. */
export type Limbs = Record<"upperArm" | "forearm" | "thigh" | "shin" | "foot", Part>;

/** The clothes on the arms and legs. Skirts of coats and robes are fixed to the legs and move with them. */
export const limbs: Record<Clothes, (fabrics: Fabrics, camp: Camp) => Limbs> = {
  // Sleeves take the light fabric and legs the cloth with a light stripe. The camp changes nothing
  // but the shoulder.
  trousers: (fabrics, camp) => ({
    upperArm: upperArm(fabrics.light, shoulder(fabrics, camp)),
    forearm: forearm(fabrics.light, cuff(fabrics.accent), fabrics.skin),
    thigh: leg(fabrics.cloth, fabrics.light),
    shin: boot(fabrics.cloth, fabrics.accent, fabrics.accentShade),
    foot: foot(fabrics.accent, fabrics.accentShade),
  }),
  // Like trousers below the knee, but with coloured sleeves and a skirt over the thigh. The skirt
  // is slit from the hem up to y 30, so the leg shows through. The second path repeats its left
  // edge for the shade.
  coat: (fabrics, camp) => ({
    upperArm: upperArm(fabrics.color, shoulder(fabrics, camp)),
    forearm: forearm(fabrics.color, cuff(fabrics.accent), fabrics.skin),
    thigh: skirted(
      leg(fabrics.cloth, fabrics.light),
      "M4 4 Q22 -2 40 4 L45 54 Q36 60 26 56 L22 30 L18 57 Q8 60 -1 54z",
      "M4 4 Q10 1 16 1 L10 58 Q4 58 -1 54z",
      fabrics,
    ),
    shin: boot(fabrics.cloth, fabrics.accent, fabrics.accentShade),
    foot: foot(fabrics.accent, fabrics.accentShade),
  }),
  // The hand comes before the sleeve here, so the wide sleeve covers its upper part. With the
  // joint at 14 and a thigh of 36, the knee is at y 50, which is the centre of the round end of
  // the thigh. Changing one of these numbers alone would open a gap in the bend.
  robe: (fabrics, camp) => ({
    upperArm: upperArm(fabrics.color, shoulder(fabrics, camp)),
    forearm: {
      width: 40,
      height: 52,
      joint: [20, 10],
      svg: `<circle cx="20" cy="40" r="11" fill="${fabrics.skin}"/><path d="M10 8 Q20 -2 30 8 L38 34 Q20 42 2 34z" fill="${fabrics.color}"/>
        <path d="M4 28 L2 34 Q20 42 38 34 L36 28 Q20 35 4 28z" fill="${fabrics.accent}"/>`,
    },
    // The knee is round, so that there is no gap when the leg bends.
    thigh: {
      width: 48,
      height: 76,
      joint: [24, 14],
      svg: `<path d="M5 6 Q24 -4 43 6 L46 50 A22 24 0 0 1 2 50z" fill="${fabrics.color}"/><path d="M5 6 Q10 2 17 1 Q12 40 16 73 A22 24 0 0 1 2 50z" fill="${fabrics.colorShade}"/>`,
    },
    shin: {
      width: 52,
      height: 54,
      joint: [26, 16],
      svg: `<path d="M4 18 A22 18 0 0 1 48 18 L51 44 Q26 53 1 44z" fill="${fabrics.color}"/><path d="M4 18 A22 18 0 0 1 18 2 Q12 30 13 48 Q6 47 1 44z" fill="${fabrics.colorShade}"/>
        <path d="M1.800 37 L1 44 Q26 53 51 44 L50.200 37 Q26 46 1.800 37z" fill="${fabrics.accent}"/>`,
    },
    foot: foot(fabrics.accentShade, fabrics.shade),
  }),
  // Takes no camp, so armor looks the same in cut for all of them. Each limb is first a stroke of
  // fabric, which stays visible between the plates when a joint bends.
  armor: (fabrics) => {
    const { metal, metalShade, accent, cloth, light, skin } = fabrics;
    return {
      upperArm: {
        width: 38,
        height: 54,
        joint: [19, 14],
        svg: `<path d="M19 14 V42" stroke="${light}" stroke-width="19" stroke-linecap="round"/>
          <path d="M4 24 Q19 32 34 24 L32 36 Q19 42 6 36z" fill="${metalShade}"/><path d="M1 22 Q0 0 19 0 Q38 0 37 22 Q19 32 1 22z" fill="${metal}"/>
          <path d="M1 17 L1 22 Q19 32 37 22 L37 17 Q19 27 1 17z" fill="${accent}"/><path d="M10 9 Q14 4 21 5" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".7" fill="none"/>`,
      },
      forearm: forearm(
        light,
        `<path d="M3 8 h20 l-2 24 h-16z" fill="${metal}"/><path d="M3 8 h6 l-1 24 h-3z" fill="${metalShade}"/>`,
        skin,
      ),
      thigh: {
        width: 32,
        height: 56,
        joint: [16, 14],
        svg: `<path d="M16 14 V42" stroke="${cloth}" stroke-width="25" stroke-linecap="round"/><path d="M3 12 Q16 4 31 10 L29 34 Q18 40 6 34z" fill="${metal}"/><path d="M3 12 Q7 8 12 8 L11 36 L6 34z" fill="${metalShade}"/>`,
      },
      shin: {
        width: 30,
        height: 50,
        joint: [15, 12],
        svg: `<path d="M15 12 V38" stroke="${cloth}" stroke-width="22" stroke-linecap="round"/><path d="M3 8 Q15 -2 27 8 L28 44 Q15 50 2 44z" fill="${metal}"/>
          <path d="M3 8 Q7 4 11 3 L9 47 L2 44z" fill="${metalShade}"/><path d="M4 9 Q15 16 27 9" stroke="${accent}" stroke-width="5" fill="none"/>`,
      },
      foot: foot(metal, metalShade),
    };
  },
  // Skin takes the place of the sleeves, and there is no shoulder piece. Camp 5 also has bare legs
  // under a kilt and in its boots; the other camps wear cloth there.
  bare: ({ skin, skinShade, cloth, light, accent, accentShade, skirt, skirtShade }, camp) => ({
    upperArm: upperArm(
      skin,
      `<path d="M4 30 h20 v7 h-20z" fill="${accent}"/><path d="M4 14 Q4 5 13 4" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".3" fill="none"/>`,
    ),
    forearm: forearm(
      skin,
      `<path d="M4 14 h18 l-1 16 h-16z" fill="${accent}"/><path d="M4 20 h18 M5 26 h16" stroke="${accentShade}" stroke-width="2.500"/>`,
      skin,
    ),
    ...(camp === 5
      ? { thigh: kilt(skin, skinShade, skirt, skirtShade), shin: boot(skin, accent, accentShade) }
      : { thigh: leg(cloth, light), shin: boot(cloth, accent, accentShade) }),
    foot: foot(accent, accentShade),
  }),
};

/**
 * The stroke runs from the shoulder at y 14 to the elbow at y 42, the 28 of the average upper arm.
 * Its round ends fill the bend. What is passed as the second string is painted on top, in the same
 * coordinates.
 */
const upperArm = (sleeve: string, above: string): Part => ({
  width: 28,
  height: 54,
  joint: [14, 14],
  svg: `<path d="M14 14 V42" stroke="${sleeve}" stroke-width="19" stroke-linecap="round"/>${above}`,
});

/**
 * The same shade as the fur collar in the chests of camp 2; change both together.
 */
const fur = "#efe4d0";

/**
 * Returns bare SVG and not a part, drawn to fit the upper arm with its width of 28.
 */
function shoulder({ color, accent }: Fabrics, camp: Camp): string {
  // A tuft of fur that ignores the fabrics, so it has the same colour for all heroes of this camp.
  if (camp === 2)
    return `<path d="M1 18 Q-1 8 6 5 Q12 -2 20 3 Q28 6 27 16 Q28 24 22 25 Q18 31 12 27 Q5 29 4 24 Q0 22 1 18z" fill="${fur}"/>`;
  // A rounded cap with a rim in the accent colour along its lower edge and a gleam at the upper
  // left.
  return `<path d="M1 16 Q1 1 14 1 Q27 1 27 16 L25 25 Q14 30 3 25z" fill="${color}"/><path d="M3 22 L3 25 Q14 30 25 25 L26 21 Q14 27 3 22z" fill="${accent}"/>
    <path d="M7 10 Q11 5 17 6" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".5" fill="none"/>`;
}

/**
 * The hand is painted last, over the cuff. Its centre is at y 40, the joint at 10 plus the 30 of
 * the average forearm, so it sits at the end of the bone.
 */
const forearm = (sleeve: string, above: string, skin: string): Part => ({
  width: 26,
  height: 52,
  joint: [13, 10],
  svg: `<path d="M13 10 V28" stroke="${sleeve}" stroke-width="18" stroke-linecap="round"/>${above}<circle cx="13" cy="40" r="11" fill="${skin}"/>`,
});
/**
 * Spans x 4 to 22 at the top, exactly the sleeve's stroke of 18 around x 13.
 */
const cuff = (color: string) => `<path d="M4 20 h18 l-1 10 h-16z" fill="${color}"/>`;

/**
 * The light stripe lies right of the middle and inside the wider stroke, so it never changes the
 * outline.
 */
const leg = (cloth: string, light: string): Part => ({
  width: 28,
  height: 56,
  joint: [14, 14],
  svg: `<path d="M14 14 V42" stroke="${cloth}" stroke-width="25" stroke-linecap="round"/><path d="M19 12 V40" stroke="${light}" stroke-width="9" stroke-linecap="round"/>`,
});

/** A bare leg under a fringe of hide. */
const kilt = (skin: string, skinShade: string, hide: string, hideShade: string): Part => ({
  width: 40,
  height: 56,
  joint: [20, 14],
  svg: `<path d="M20 14 V42" stroke="${skin}" stroke-width="23" stroke-linecap="round"/><path d="M12 20 V44" stroke="${skinShade}" stroke-width="7" stroke-linecap="round"/>
    <path d="M5 4 Q20 -2 35 4 L39 30 L32 28 L28 36 L21 30 L15 37 L10 29 L1 32z" fill="${hide}"/><path d="M5 4 Q10 1 14 1 L10 29 L1 32z" fill="${hideShade}"/>`,
});

/** A leg below a part of a skirt. The hip of both is at 22, 14. */
function skirted(under: Part, skirt: string, shade: string, { skirt: color, skirtShade }: Fabrics): Part {
  // Uses only the drawing of the leg and drops its size and joint. A shift of 9 brings the leg's
  // hip from 14 to 23, and a shift of 1 brings the skirt's from 22 to 23. A leg whose joint is not
  // at 14, 14 would sit askew under the skirt.
  return {
    width: 46,
    height: 62,
    joint: [23, 14],
    svg: `<g transform="translate(9 0)">${under.svg}</g><g transform="translate(1 0)"><path d="${skirt}" fill="${color}"/><path d="${shade}" fill="${skirtShade}"/></g>`,
  };
}

/**
 * The leg is painted first and the boot covers it from y 24 down, with a darker band of 6 at its
 * top. The bottom is round, so the shape stays closed when the foot turns against it.
 */
const boot = (cloth: string, color: string, shade: string): Part => ({
  width: 26,
  height: 50,
  joint: [13, 12],
  svg: `<path d="M13 12 V38" stroke="${cloth}" stroke-width="22" stroke-linecap="round"/>
    <path d="M1 24 h24 v14 a12 11 0 0 1 -24 0z" fill="${color}"/><path d="M1 24 h24 v6 h-24z" fill="${shade}"/>`,
});

/**
 * The toes point to the right, and the joint is above the heel, not in the middle, so the foot
 * turns at the ankle. The sole starts 2 above the lower edge of the shoe, which leaves no seam.
 */
const foot = (color: string, shade: string): Part => ({
  width: 42,
  height: 24,
  joint: [14, 10],
  svg: `<path d="M2 20 V10 Q2 0 14 0 Q25 0 27 7 Q40 8 40 20z" fill="${color}"/>
    <path d="M2 18 h38 v3 q0 2 -2 2 h-34 q-2 0 -2 -2z" fill="${shade}"/>`,
});
