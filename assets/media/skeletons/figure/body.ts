import { darker, gold, lighter } from "#assets/art/colors.ts";
import type { HeroLook } from "#assets/art/heroLook.ts";
import type { Parts } from "../sheet.ts";

/** Trunk and limbs. Limbs hang down from their joint; the far ones are the same pictures, drawn darker. */
export function bodyParts({ cloth, color, skin }: HeroLook): Parts {
  const light = lighter(cloth, 0.16);
  const shade = darker(cloth, 0.3);
  const colorShade = darker(color, 0.28);
  return {
    torso: {
      width: 72,
      height: 88,
      joint: [34, 72],
      svg: `<path d="M12 64 Q8 36 6 16 Q34 4 62 16 Q62 38 56 64 L60 84 Q34 92 8 84z" fill="${light}"/>
        <path d="M12 64 Q8 36 6 16 Q16 9 26 9 Q18 40 24 86 Q14 86 8 84z" fill="${shade}"/>
        <path d="M4 15 Q34 1 65 15 L59 42 Q36 52 11 42z" fill="${color}"/>
        <path d="M4 15 Q12 9 24 7 L22 46 Q15 44 11 42z" fill="${colorShade}"/>
        <path d="M30 8 L42 24 L54 9" stroke="${gold.edge}" stroke-width="5" fill="none" stroke-linejoin="round"/>
        <path d="M12 64 Q36 72 57 63" stroke="${gold.light}" stroke-width="8" fill="none"/>
        <rect x="34" y="59" width="13" height="14" rx="3" fill="${gold.dark}"/>`,
    },
    upperArm: {
      width: 28,
      height: 54,
      joint: [14, 14],
      svg: `<path d="M14 14 V42" stroke="${light}" stroke-width="19" stroke-linecap="round"/>
        <path d="M1 16 Q1 1 14 1 Q27 1 27 16 L25 25 Q14 30 3 25z" fill="${color}"/>
        <path d="M7 10 Q11 5 17 6" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".5" fill="none"/>`,
    },
    forearm: {
      width: 26,
      height: 52,
      joint: [13, 10],
      svg: `<path d="M13 10 V28" stroke="${light}" stroke-width="18" stroke-linecap="round"/>
        <path d="M4 21 h18 l-1 9 h-16z" fill="${gold.light}"/><circle cx="13" cy="40" r="11" fill="${skin}"/>`,
    },
    thigh: {
      width: 28,
      height: 56,
      joint: [14, 14],
      svg: `<path d="M14 14 V42" stroke="${cloth}" stroke-width="25" stroke-linecap="round"/>
        <path d="M19 12 V40" stroke="${light}" stroke-width="9" stroke-linecap="round"/>`,
    },
    shin: {
      width: 26,
      height: 50,
      joint: [13, 12],
      svg: `<path d="M13 12 V38" stroke="${cloth}" stroke-width="22" stroke-linecap="round"/>
        <path d="M1 24 h24 v14 a12 11 0 0 1 -24 0z" fill="${color}"/><path d="M1 24 h24 v6 h-24z" fill="${colorShade}"/>`,
    },
    foot: {
      width: 42,
      height: 24,
      joint: [14, 10],
      svg: `<path d="M2 20 V10 Q2 0 14 0 Q25 0 27 7 Q40 8 40 20z" fill="${color}"/>
        <path d="M2 18 h38 v3 q0 2 -2 2 h-34 q-2 0 -2 -2z" fill="${colorShade}"/>`,
    },
    cape: {
      width: 52,
      height: 76,
      joint: [32, 8],
      svg: `<path d="M16 2 H46 Q48 40 40 70 Q30 62 22 72 Q14 64 2 66 Q14 34 16 2z" fill="${colorShade}"/>
        <path d="M34 2 H46 Q48 40 40 70 L31 66 Q38 34 34 2z" fill="${color}"/>`,
    },
  };
}
