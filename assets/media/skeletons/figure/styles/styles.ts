/*
 * Assigns a fighting style to each weapon; axe and shield borrow the attacks of `blades` and
 * override only a few values of its guard.
 */
import type { Weapon } from "#assets/art/heroLook.ts";
import { blades } from "./blades.ts";
import { spear, staff } from "./poles.ts";
import { bow, pistol, rifle } from "./shooters.ts";
import type { Style } from "./style.ts";

export const styles: Record<Weapon, Style> = {
  sword: blades,
  axe: { ...blades, guard: { ...blades.guard, arm: 40, reach: 0.92, blade: -22 } },
  shield: { ...blades, guard: { ...blades.guard, farArm: 62, farReach: 0.8 } },
  spear,
  staff,
  bow,
  pistol,
  rifle,
};
