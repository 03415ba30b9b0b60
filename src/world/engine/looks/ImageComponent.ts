import { Img } from "#shell/resources/Img.ts";
import { UpdateComponent } from "../nodes/UpdateComponent.ts";

/** A picture on an entity. The components are reused, because dropped items appear and disappear all the time. */
export class ImageComponent extends UpdateComponent {
  private loader = new Img(false);

  set resource(name: string) {
    this.loader.url = name;
  }

  /** The width and height of the picture, which is square. */
  set size(value: number) {
    this.loader.setSize(value, value);
  }

  /** Moves the picture by a fraction of its size. −0.5 centres it. */
  set offsetX(value: number) {
    this.loader.offsetX = value;
  }
  set offsetY(value: number) {
    this.loader.offsetY = value;
  }

  /** How much of the free space is on the left of the picture, and above it. */
  set alginX(value: number) {
    this.loader.alginX = value;
  }
  set alginY(value: number) {
    this.loader.alginY = value;
  }

  protected override onStart(): void {
    this.node.addChild(this.loader);
  }

  // Removed here, so that the picture is not disposed together with the entity.
  protected override onStop(): void {
    this.loader.removeFromParent();
  }

  /** The next entity must not get the size, position and look of this picture. */
  override onRelease(): void {
    this.loader.dispose();
    this.loader = new Img(false);
  }
}
