/*
 * Turns a hero's look into the one record that both the skeleton source and the still drawing are
 * made from. The build picks the bone lengths and the weapon picks the style; the head's parts are
 * resized to the body, while bodyParts gets the body itself.
 */
import { lighter } from "#assets/art/colors.ts";
import type { HeroLook } from "#assets/art/heroLook.ts";
import type { Parts, SkeletonSource } from "../sheet.ts";
import { bodyParts } from "./body.ts";
import { bodies, lengthOf, resized } from "./builds.ts";
import { type Figure, figure } from "./figure.ts";
import { faceParts, headParts } from "./head.ts";
import { lightParts } from "./light.ts";
import { styles } from "./styles/styles.ts";
import { armsOf } from "./weapons.ts";

/** Makes the fighter for a hero's look. */
export const heroFigure = (look: HeroLook): SkeletonSource => figure(fighterOf(look));

export function fighterOf(look: HeroLook): Figure {
  const { color, weapon } = look;
  const body = bodies[look.build];
  const style = styles[weapon];
  const arms = armsOf(look);
  const head: Parts = { ...headParts(look), ...faceParts(look) };
  const size = lengthOf(body, "head");
  // A later spread replaces an earlier part of the same name, so weapon, written last, can't be
  // replaced by arms.more.
  return {
    bones: body.bones,
    style,
    grip: { tip: arms.tip, support: style.support, isFar: weapon === "bow" },
    parts: {
      ...Object.fromEntries(Object.entries(head).map(([name, part]) => [name, resized(part, size)])),
      ...bodyParts(look, body),
      ...lightParts(color, weapon === "staff"),
      ...arms.more,
      weapon: arms.weapon,
    },
    trail: lighter(color, 0.65),
  };
}
