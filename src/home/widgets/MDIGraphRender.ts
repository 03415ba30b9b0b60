import type { DisplayObject } from "#engine/DisplayObject.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { Img } from "#shell/resources/Img.ts";
import { MovieClip } from "#shell/resources/MovieClip.ts";
import { Dragonbones } from "#shell/skeleton/Dragonbones.ts";
import { filesOf } from "#shell/skeleton/skeletonUse.ts";

/** The kinds in the column `res_type` of tables. */
export enum MediaKind {
  picture = 1,
  clip = 2,
  skeleton = 3,
}

interface Shown {
  resource: string;
  kind: MediaKind;
  clip: string;
}

/** Shows a picture, a frame clip or a skeleton in a place of a layout, depending on a table. */
export class MDIGraphRender extends FairyRender {
  private asked: Shown | null = null;
  private shown: DisplayObject | null = null;
  private readonly layout = { anchorX: 0, anchorY: 0, x: 0, y: 0, scaleX: 1, scaleY: 1 };

  load(resource: string | null | undefined, kind: MediaKind | null | undefined, clip = ""): void {
    if (!resource || !kind) return;
    const isSame = resource === this.asked?.resource && kind === this.asked.kind;
    if (isSame && this.shown) return;
    this.asked = { resource, kind, clip };
    this.createObj();
  }

  /** Shows the last request, at the place that was set before. */
  createObj(): void {
    if (!this.asked || !this.ui) return;
    this.takeDown();
    const made = make(this.asked);
    const { anchorX, anchorY, x, y, scaleX, scaleY } = this.layout;
    // The anchor of a picture is a fraction; for animations it is in pixels.
    Object.assign(made, { anchorX, anchorY, touchable: false });
    made.setPosition(x, y);
    made.setScale(scaleX, scaleY);
    this.ui.removeChildren();
    this.shown = this.ui.addChild(made);
  }

  getObj(): DisplayObject | null {
    return this.shown;
  }

  unLoad(): void {
    this.takeDown();
    this.asked = null;
  }

  private takeDown(): void {
    const { shown } = this;
    this.shown = null;
    shown?.removeFromParent();
    shown?.dispose();
  }

  /** Skeletons and clips lose their content when they leave the stage. */
  override onShow(): void {
    if (this.asked) this.createObj();
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    this.takeDown();
  }

  override dispose(): void {
    super.dispose();
    this.unLoad();
  }

  set setAnchorOffsetX(value: number) {
    this.layout.anchorX = value;
  }
  set setAnchorOffsetY(value: number) {
    this.layout.anchorY = value;
  }
  set setX(value: number) {
    this.layout.x = value;
  }
  set setY(value: number) {
    this.layout.y = value;
  }
  set setScaleX(value: number) {
    this.layout.scaleX = value || 1;
  }
  set setScaleY(value: number) {
    this.layout.scaleY = value || 1;
  }
}

function make({ resource, kind, clip }: Shown): DisplayObject {
  if (kind === MediaKind.clip) return new MovieClip(`${resource}_mc_json`, `${resource}_tex_png`, clip);
  if (kind === MediaKind.skeleton) {
    const [skeleton, atlas, sheet] = filesOf(resource);
    const made = new Dragonbones(skeleton, atlas, sheet);
    made.setAction(clip, 0);
    return made;
  }
  const picture = new Img();
  picture.url = `${resource}_png`;
  return picture;
}
