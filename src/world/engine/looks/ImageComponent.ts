import { Img } from "#shell/resources/Img.ts";
import { UpdateComponent } from "../nodes/UpdateComponent.ts";

/** A picture on an entity. The components are used again, since drops come and go all the time. */
export class ImageComponent extends UpdateComponent {
  private loader = new Img(false);

  set resource(name: string) {
    this.loader.url = name;
  }

  /** The width and height of a square picture. */
  set size(value: number) {
    this.loader.setSize(value, value);
  }

  /** Moves the picture by a fraction of its size: −0.5 centres it. */
  set offsetX(value: number) {
    this.loader.offsetX = value;
  }
  set offsetY(value: number) {
    this.loader.offsetY = value;
  }

  /** The share of free space on the picture's left, and above it. */
  set alginX(value: number) {
    this.loader.alginX = value;
  }
  set alginY(value: number) {
    this.loader.alginY = value;
  }

  protected override onStart(): void {
    this.node.addChild(this.loader);
  }

  // The entity's end must not be the picture's.
  protected override onStop(): void {
    this.loader.removeFromParent();
  }

  /** The next entity finds a picture without the size, place and look of this one. */
  override onRelease(): void {
    this.loader.dispose();
    this.loader = new Img(false);
  }
}
