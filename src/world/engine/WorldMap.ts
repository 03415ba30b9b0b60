import type { Point, Rect } from "#engine/geometry.ts";
import { Component } from "./nodes/Component.ts";

/** Tells where units can walk. A world without this component has no borders. */
export abstract class WorldMap extends Component {
  /** Returns 0 where units can't walk. */
  abstract getPointState(point: Point): number;
}

export class RectangleWorldMap extends WorldMap {
  private rect: Rect = { x: 0, y: 0, width: 0, height: 0 };

  setup(rect: Rect): void {
    this.rect = rect;
  }

  getPointState({ x, y }: Point): number {
    const { rect } = this;
    return Number(x >= rect.x && y >= rect.y && x <= rect.x + rect.width && y <= rect.y + rect.height);
  }
}
