import type { Answer, BehaviorAction, Done } from "../engine/behaviors/BehaviorList.ts";
import { distanceOf, firstOf, placeOf } from "../engine/behaviors/steps.ts";
import type { Entity } from "../engine/Entity.ts";
import { Warer } from "../engine/units/Warer.ts";
import { HookSkillControl } from "./HookSkillControl.ts";
import { Camp } from "./HookWorld.ts";

const reach = 500;

/**
 * If the nearest enemy is within range, uses the unit's skill on it and on all others in a line in front of the unit.
 */
export class KillTarget implements BehaviorAction {
  execute(unit: Entity, input: Answer, done: Done): void {
    const nearest = firstOf(unit, input);
    if (!nearest || nearest.getComponent(Warer)!.hp <= 0 || distanceOf(unit, nearest) >= reach) {
      done();
      return;
    }
    const { x, y } = placeOf(unit);
    const control = unit.getComponent(HookSkillControl)!;
    const isTarget = (other: Entity) => {
      const warer = other.getComponent(Warer)!;
      return other !== unit && other !== nearest && !warer.die && warer.camp === Camp.ENEMY;
    };
    const others = unit.world.getUnitsInRay(x, y, x + (control.skill?.reach ?? 0), y, isTarget);
    control.kill([nearest, ...others]).then(() => done(true));
  }
}
