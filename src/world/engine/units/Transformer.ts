import { EntityComponent } from "../Entity.ts";
import { type Position, Vector3 } from "../Vector3.ts";

/** The place of an entity in the world; its display follows with each tick. */
export class Transformer extends EntityComponent {
  x = 0;
  y = 0;
  /** The height above the ground. */
  z = 0;
  /** In degrees. */
  rotationZ = 0;

  copyPosition({ x, y, z }: Position): void {
    this.x = x || 0;
    this.y = y || 0;
    this.z = z || 0;
  }

  /** Where it is now; the copy stays there. */
  get posistion(): Vector3 {
    return new Vector3(this.x, this.y, this.z);
  }
}
