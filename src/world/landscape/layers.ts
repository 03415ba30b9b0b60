import type { HookGround } from "#assets/tables/hookLevel.ts";
import type { Entity } from "../engine/Entity.ts";
import type { World } from "../engine/World.ts";
import { Scrollable } from "./Scrollable.ts";
import { TiledMap } from "./TiledMap.ts";

/**
 * Adds the grounds of a land behind the units, starting with the farthest. They move with the camera; the farther they
 * are, the slower they move.
 */
export function addLayers(world: World, grounds: readonly HookGround[]): Entity[] {
  return grounds
    .filter(([resource]) => resource)
    .map(([, factor, y], index) => {
      const layer = world.createEntity();
      layer.y = y;
      layer.srcZindex = 10_000 - 1000 * index;
      const map = layer.addComponent(TiledMap);
      const scrollable = layer.addComponent(Scrollable);
      scrollable.camareState = world.camera.state;
      scrollable.onScroll = (x, y) => {
        map.scroll(x * factor, y);
        map.tilesContainer.x = x - x * factor;
      };
      return layer;
    });
}

/** Sets the pictures of the grounds for a view of this width. */
export function showGrounds(layers: readonly Entity[], grounds: readonly HookGround[], width: number): void {
  const shown = grounds.filter(([resource]) => resource);
  for (const [index, [resource, , , tileWidth, tileHeight]] of shown.entries()) {
    const map = layers[index]?.getComponent(TiledMap);
    map?.setup(resource, width + tileWidth, tileHeight, tileWidth, tileHeight);
  }
}
