import { FairyRender } from "#kit/renders/FairyRender.ts";
import { ImageLoader } from "#shell/resources/ImageLoader.ts";

/** Shows a picture in an empty place of a layout. */
export class ImageGraphRender extends FairyRender {
  loader!: ImageLoader;

  protected override createChildren(): void {
    super.createChildren();
    this.loader = this.ui.addChild(new ImageLoader());
  }

  load(name: string): void {
    this.loader.load(name);
  }
}
