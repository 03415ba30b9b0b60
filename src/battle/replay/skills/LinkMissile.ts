import { degreesTo } from "./angles.ts";
import { StandMissile } from "./StandMissile.ts";

/** The length of the beam in its animations. */
const DEFAULT_WIDTH = 300;

/** A beam from the start to the end. */
export class LinkMissile extends StandMissile {
  protected override start(): void {
    this.setScale(this.distance / DEFAULT_WIDTH, 1);
    this.rotation = degreesTo(this.endPoint, this.startPoint) + (this.isToLeft ? 0 : 180);
    super.start();
  }
}
