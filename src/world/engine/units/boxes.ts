import type { Rect } from "#engine/geometry.ts";
import { type Entity, EntityComponent } from "../Entity.ts";

/** The area of a unit for queries, relative to its feet. */
export class SizeBox extends EntityComponent {
  width = 1;
  height = 1;
  offsetX = 0;
  offsetY = 0;
}

/** Reports when it touches other entities. A box without a layer is never hit. */
export class CollisionBox2D extends EntityComponent {
  /** The layers that this box can hit, as bits. */
  hitLayers = 1;
  /** The layers of this box, as bits. */
  layer = 0;
  readonly offset = { x: 0, y: 0 };
  readonly size = { width: 0, height: 0 };
  onCollision?: (own: Entity, other: Entity) => void;

  protected override onStart(): void {
    this.size.width ||= this.node.width;
    this.size.height ||= this.node.height;
  }
}

/** Whether two rectangles touch or overlap. */
export const isOverlap = (a: Rect, b: Rect): boolean =>
  a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height;
