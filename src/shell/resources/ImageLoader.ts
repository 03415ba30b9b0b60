/*
 * Trades the hold on the old resource for one on the new, requests the image, and shows it when
 * the answer comes back to onLoad.
 */
import { Picture } from "#engine/Picture.ts";
import type { Texture } from "#engine/pixi.ts";
import { loadLater } from "#engine/resources/missing.ts";
import { ResMgr } from "./ResMgr.ts";

/** A picture that loads itself by the name of a resource. It sends "loaded" after each answer. */
export class ImageLoader extends Picture {
  resource = "";
  private release: (() => void) | null = null;

  load(name: string): void {
    this.release?.();
    this.resource = name;
    this.release = ResMgr.hold(name);
    void ResMgr.getResAsync(name, this.onLoad, this, "image");
  }

  protected onLoad(texture: Texture | undefined, name: string): void {
    // A newer load does not cancel the earlier request, so an answer for an old name can still
    // arrive; it is dropped without "loaded".
    if (this.disposed || name !== this.resource) return;
    if (texture) this.texture = texture;
    else loadLater(name, this, () => name === this.resource && this.load(name));
    this.emit("loaded");
  }

  override dispose(): void {
    this.release?.();
    this.release = null;
    super.dispose();
  }
}
