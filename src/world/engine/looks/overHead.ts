import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Entity } from "../Entity.ts";
import { Animation } from "../units/Animation.ts";

const above = 50;

/** Puts something above a unit's head. Returns false while the figure is not loaded. */
export function placeOverHead(unit: Entity, item: DisplayObject): boolean {
  const head = unit.getComponent(Animation)?.getPoint("headtop");
  if (!head?.y) return false;
  item.setPosition(head.x - item.width / 2, head.y - above);
  return true;
}
