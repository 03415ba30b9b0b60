import { EntityComponent } from "../Entity.ts";
import { Transformer } from "../units/Transformer.ts";
import { Vector3 } from "../Vector3.ts";

/** Moves a thing as it was thrown. All numbers are for one tick. */
export class ForceObjectComponent extends EntityComponent {
  /** Its speed. */
  force = new Vector3();
  /** What the speed changes by: gravity. */
  offset = new Vector3();
  /** `z` turns it, in degrees. */
  rforce = new Vector3();
  /** Whether it points along its way instead of turning. */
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
