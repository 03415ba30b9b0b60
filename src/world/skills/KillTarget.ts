import type { Answer, BehaviorAction, Done } from "../engine/behaviors/BehaviorList.ts";
import { distanceOf, firstOf, placeOf } from "../engine/behaviors/steps.ts";
import type { Entity } from "../engine/Entity.ts";
import { Warer } from "../engine/units/Warer.ts";
import { HookSkillControl } from "./HookSkillControl.ts";
import { Camp } from "./HookWorld.ts";

const reach = 500;
const line = 640;

/** Uses the unit's skill on all enemies in a line before it, if the nearest is near enough. */
export class KillTarget implements BehaviorAction {
  execute(unit: Entity, input: Answer, done: Done): void {
    const nearest = firstOf(unit, input);
    if (!nearest || nearest.getComponent(Warer)!.hp <= 0 || distanceOf(unit, nearest) >= reach) {
      done();
      return;
    }
    const { x, y } = placeOf(unit);
    const isTarget = (other: Entity) => {
      const warer = other.getComponent(Warer)!;
      return other !== unit && !warer.die && warer.camp === Camp.ENEMY;
    };
    const targets = unit.world.getUnitsInRay(x, y, x + line, y, isTarget);
    unit
      .getComponent(HookSkillControl)!
      .kill(targets)
      .then(() => done(true));
  }
}
