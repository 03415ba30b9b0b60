import { EntityComponent } from "#world/engine/Entity.ts";
import { Transformer } from "#world/engine/units/Transformer.ts";
import { Vector3 } from "#world/engine/Vector3.ts";

/** Moves an object as if it was thrown. All values are per tick. */
export class ForceObjectComponent extends EntityComponent {
  /** Its speed. */
  force = new Vector3();
  /** Added to the speed in each tick, like gravity. */
  offset = new Vector3();
  /** `z` is the rotation in degrees. */
  rforce = new Vector3();
  /** Whether the object points in the direction of its movement instead of rotating. */
  angle = false;

  protected override onUpdate(): void {
    const { force, offset, rforce, angle } = this;
    if (!force.x && !force.y && !offset.x && !offset.y) return;
    const place = this.node.getComponent(Transformer)!;
    place.x += force.x;
    place.y += force.y;
    force.x += offset.x;
    force.y += offset.y;
    force.z += offset.z;
    if (angle) place.rotationZ = (Math.atan2(force.y, force.x) * 180) / Math.PI;
    else place.rotationZ += rforce.z;
  }
}
