import { BattleEffectStartType as At } from "#declarations/battle.ts";
import type { Point } from "#engine/geometry.ts";
import type { Entity } from "../engine/Entity.ts";
import { Actor } from "../engine/units/Actor.ts";

const bones: Partial<Record<At, string>> = {
  [At.USER_TOP]: "top",
  [At.USER_FRONT]: "front",
  [At.USER_BOTTOM]: "bottom",
  [At.TARGET_TOP]: "top",
  [At.TARGET_FRONT]: "front",
  [At.TARGET_BOTTOM]: "bottom",
};

/**
 * The position in the world where an effect of a skill starts or ends. Positions that mean a side or a row in battles
 * mean the target's body here.
 */
export function keyPoint(place: At, user: Entity, target: Entity, action: string): Point {
  if (!(place in At)) return { x: 0, y: 0 };
  const isUser = place <= At.USER_BOTTOM;
  const bone = place === At.USER_ATTACK ? action : (bones[place] ?? "body");
  return (isUser ? user : target).getComponent(Actor)!.getKeyPoint(bone, true);
}
