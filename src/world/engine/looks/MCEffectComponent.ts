/*
 * Holds one clip at a time, which stays until the next play, a call of remove or the unloading of
 * the component.
 */
import type { Point } from "#engine/geometry.ts";
import { MovieClip } from "#shell/resources/MovieClip.ts";
import { EntityComponent } from "../Entity.ts";

/** Shows a frame clip on an entity. */
export class MCEffectComponent extends EntityComponent {
  private clip?: MovieClip;

  play(name: string, point: Point = { x: 0, y: 0 }): void {
    this.remove();
    // One name gives all three arguments: "hit" becomes "hit_json", "hit_png" and "hit".
    this.clip = new MovieClip(`${name}_json`, `${name}_png`, name);
    this.clip.setPosition(point.x, point.y);
    this.node.addChild(this.clip);
  }

  remove(): void {
    this.clip?.dispose();
    this.clip = undefined;
  }

  protected override onUnload(): void {
    this.remove();
  }
}
