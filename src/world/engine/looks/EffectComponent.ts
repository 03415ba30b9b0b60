/*
 * Adds a new loader to the node for each effect. Completion, replacement and unloading all end an
 * effect through the same removal, so at most one loader is held.
 */
import type { Point } from "#engine/geometry.ts";
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import { EntityComponent } from "../Entity.ts";

/** Plays skeletal effects on an entity. Each plays once, and a new one replaces the last. */
export class EffectComponent extends EntityComponent {
  private loader?: DragonBonesLoader;

  play(name: string, point: Point = { x: 0, y: 0 }): void {
    this.remove();
    const loader = new DragonBonesLoader();
    this.loader = loader;
    loader.enablePool = true;
    loader.load(name);
    // The comparison keeps a late event of a replaced loader from removing the effect that took
    // its place.
    loader.once("complete", () => loader === this.loader && this.remove());
    loader.play("", null, 1);
    loader.setPosition(point.x, point.y);
    this.node.addChild(loader);
  }

  private remove(): void {
    const { loader } = this;
    this.loader = undefined;
    loader?.offAll();
    loader?.dispose();
    loader?.removeFromParent();
  }

  protected override onUnload(): void {
    this.remove();
  }
}
