import { Behavior } from "../behaviors/Behavior.ts";
import type { Entity } from "../Entity.ts";
import { Shadow } from "../looks/Shadow.ts";
import { Attacker } from "../orders/Attacker.ts";
import { OrderPublisher } from "../orders/OrderPublisher.ts";
import { Actor } from "./Actor.ts";
import { Animation } from "./Animation.ts";
import { DBAnimation } from "./DBAnimation.ts";
import { COCMover, Mover } from "./Mover.ts";
import { MSActor } from "./MSActor.ts";
import { Transformer } from "./Transformer.ts";
import { Warer } from "./Warer.ts";

/**
 * Adds the components that every unit has. Roles are found by their abstract classes, whatever class implements them.
 */
export function composeUnit(unit: Entity): void {
  unit.addComponent(Warer);
  // First, so that it is below the figure
  unit.addComponent(Shadow);
  unit.addComponent(Transformer);
  unit.addComponent(DBAnimation, Animation);
  unit.addComponent(COCMover, Mover);
  unit.addComponent(MSActor, Actor);
  unit.addComponent(Attacker);
  unit.addComponent(Behavior);
  unit.addComponent(OrderPublisher);
}
