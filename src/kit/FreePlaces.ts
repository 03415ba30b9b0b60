import { Container } from "#engine/Container.ts";
import type { Rect } from "#engine/geometry.ts";
import { Picture } from "#engine/Picture.ts";
import { packages } from "./packages.ts";

/** Pictures for the free places of a list, so that it does not look half empty. */
export class FreePlaces extends Container {
  constructor(picture: string, places: readonly Rect[]) {
    super();
    this.touchable = false;
    for (const { x, y, width, height } of places) {
      const free = this.addChild(new Picture(packages.texture(picture)));
      free.setSize(width, height);
      free.setPosition(x, y);
    }
  }
}
