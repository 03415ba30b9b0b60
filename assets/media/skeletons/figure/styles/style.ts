import type { Action } from "../actions.ts";
import type { attackNames } from "../rig.ts";
import type { Stance } from "../stance.ts";

/** A way of fighting: the stance with which all actions start and end, and the attacks. */
export interface Style {
  guard: Partial<Stance>;
  /** Where the far hand holds the weapon, relative to the near hand. */
  support?: number;
  attacks: Record<(typeof attackNames)[number], Action>;
}

/** The positions of the hips and feet in many attacks. The weapon decides about the hands. */
export const ready = { hipY: 5, lean: 5, foot: -19, farFoot: 18 };
export const planted = { farFootUp: 0, farFootTurn: 0 };
export const back = { hipX: -10, hipY: 5, lean: -15, head: 3 };
export const stepping = { hipX: -8, hipY: 4, lean: -17, farFoot: 25, farFootUp: 9, farFootTurn: -14 };
export const strike = { hipX: 20, hipY: 12, lean: 22, head: -4, farFoot: 40, ...planted };
export const lunge = { hipX: 33, hipY: 20, lean: 24, head: -4, farFoot: 58, ...planted };
export const crouch = { hipY: 28, lean: 24, head: 4 };
export const rising = { x: 18, y: -62, hipY: 2, lean: -14, footTurn: 40, farFootUp: 22, farFootTurn: 10 };
export const highest = { x: 30, y: -80, hipY: 4, lean: -24, footUp: 24, footTurn: 60, farFootUp: 30 };
export const landed = {
  x: 44,
  y: 0,
  hipX: 6,
  hipY: 30,
  lean: 32,
  head: -8,
  foot: -26,
  footUp: 0,
  footTurn: 0,
  farFoot: 34,
  ...planted,
};
