import { darker, gold, lighter, mix } from "#assets/art/colors.ts";
import type { Clothes, HeroLook } from "#assets/art/heroLook.ts";

/** The colours of the clothes, each with a darker one for shadows. */
export interface Fabrics {
  color: string;
  colorShade: string;
  accent: string;
  accentShade: string;
  /** The colour of the sleeves and trousers. */
  cloth: string;
  light: string;
  shade: string;
  /** The colour of the skirt below the belt. */
  skirt: string;
  skirtShade: string;
  skin: string;
  skinShade: string;
  /** The colour of buckles and plates. It depends on the camp. */
  metal: string;
  metalShade: string;
}

const metals = ["#a9b8d3", "#b9c4d9", gold.light, "#d9c8f0", "#e9dcc0", "#e4ecf9"] as const;

export function fabricsOf({ camp, color, accent, cloth, skin, clothes }: HeroLook): Fabrics {
  const metal = metals[camp - 1]!;
  const skirts = {
    trousers: lighter(cloth, 0.16),
    coat: color,
    robe: color,
    armor: accent,
    bare: camp === 5 ? accent : cloth,
  };
  const skirt = skirts[clothes];
  return {
    color,
    colorShade: darker(color, 0.28),
    accent,
    accentShade: darker(accent, 0.28),
    cloth,
    light: lighter(cloth, 0.16),
    shade: darker(cloth, 0.3),
    skirt,
    skirtShade: darker(skirt, 0.28),
    skin,
    skinShade: darker(skin, 0.18),
    metal,
    metalShade: metal === gold.light ? gold.dark : mix(metal, "#4a5c88", 0.5),
  };
}

/** The clothes on the trunk below those of the camp, with their shadow. */
export function underDress(clothes: Clothes, fabrics: Fabrics): [light: string, shade: string] {
  if (clothes === "bare") return [fabrics.skin, fabrics.skinShade];
  if (clothes === "coat" || clothes === "robe") return [fabrics.color, fabrics.colorShade];
  return [fabrics.light, fabrics.shade];
}
