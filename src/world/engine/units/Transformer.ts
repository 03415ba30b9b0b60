import { EntityComponent } from "../Entity.ts";
import { type Position, Vector3 } from "../Vector3.ts";

/** The position of an entity in the world. Its display follows in each tick. */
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

  /** A copy of the present position. */
  get posistion(): Vector3 {
    return new Vector3(this.x, this.y, this.z);
  }
}
