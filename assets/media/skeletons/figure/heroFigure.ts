import { lighter } from "#assets/art/colors.ts";
import type { HeroLook } from "#assets/art/heroLook.ts";
import type { SkeletonSource } from "../sheet.ts";
import { bodyParts } from "./body.ts";
import { type Figure, figure } from "./figure.ts";
import { headParts } from "./head.ts";
import { lightParts } from "./light.ts";
import type { Build } from "./rig.ts";
import { styles } from "./styles/styles.ts";
import { armsOf } from "./weapons.ts";

const build: Build = {
  hipHeight: 79,
  thigh: 36,
  shin: 34,
  ankle: 9,
  trunk: 66,
  shoulder: -19,
  farShoulder: 17,
  slope: 13,
  upperArm: 28,
  forearm: 30,
  head: 92,
  girth: 17,
};

/** The fighter that a look stands for. */
export const heroFigure = (look: HeroLook): SkeletonSource => figure(fighterOf(look));

export function fighterOf(look: HeroLook): Figure {
  const { color, weapon } = look;
  const style = styles[weapon];
  const arms = armsOf(look);
  return {
    build,
    style,
    grip: { tip: arms.tip, support: style.support, isFar: weapon === "bow" },
    parts: {
      ...headParts(look),
      ...bodyParts(look),
      ...lightParts(color, weapon === "staff"),
      ...arms.more,
      weapon: arms.weapon,
    },
    trail: lighter(color, 0.65),
  };
}
