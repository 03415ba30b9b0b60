import { DisplayObject } from "./DisplayObject.ts";
import { type FillMethod, writeGeometry } from "./pictureGeometry.ts";
import { Mesh, MeshGeometry, Sprite, Texture } from "./pixi.ts";

/**
 * Shows a texture at any size. Edges that the texture marks as fixed keep their width; a picture can also be tiled,
 * or drawn only in part for bars and cool-downs.
 */
export class Picture extends DisplayObject {
  declare view: Sprite | Mesh<MeshGeometry>;
  private shown: Texture | null = null;
  private tint = 0xffffff;
  private isTiled = false;
  private filling: FillMethod | undefined;
  private amount = 1;
  private hasOwnSize = false;

  constructor(texture?: Texture | null) {
    super(new Sprite(texture ?? Texture.EMPTY));
    if (texture) this.texture = texture;
  }

  get texture(): Texture | null {
    return this.shown;
  }
  /** If no size was ever set, the picture takes the texture's size. */
  set texture(texture: Texture | null | undefined) {
    const next = texture ?? null;
    if (next === this.shown) return;
    this.shown = next;
    this.view.texture = next ?? Texture.EMPTY;
    const width = (this.hasOwnSize && this.width) || (next?.width ?? 0);
    const height = (this.hasOwnSize && this.height) || (next?.height ?? 0);
    if (width !== this.width || height !== this.height) {
      super.setSize(width, height);
      return;
    }
    this.redraw();
    this.place();
  }

  override setSize(width: number, height: number): void {
    this.hasOwnSize = true;
    super.setSize(width, height);
  }

  /** The colour that the texture is multiplied with. */
  get color(): number {
    return this.tint;
  }
  set color(value: number) {
    this.tint = value;
    this.view.tint = value;
  }

  /** Repeats the texture at its own size instead of stretching it. */
  get tiled(): boolean {
    return this.isTiled;
  }
  set tiled(value: boolean) {
    this.isTiled = value;
    this.redraw();
  }

  /** The direction in which the drawn part grows. Without it the whole picture is drawn. */
  get fillMethod(): FillMethod | undefined {
    return this.filling;
  }
  set fillMethod(value: FillMethod | undefined) {
    this.filling = value;
    this.redraw();
  }

  /** The drawn part, from 0 to 1. */
  get fillAmount(): number {
    return this.amount;
  }
  set fillAmount(value: number) {
    const amount = Math.min(Math.max(value, 0), 1);
    if (amount === this.amount) return;
    this.amount = amount;
    if (this.filling) this.redraw();
  }

  protected override get stretchX(): number {
    return this.view instanceof Sprite && this.shown ? this.width / this.shown.width : 1;
  }
  protected override get stretchY(): number {
    return this.view instanceof Sprite && this.shown ? this.height / this.shown.height : 1;
  }

  protected override onSize(): void {
    this.redraw();
  }

  /** A plain stretched rectangle is drawn as a sprite, which is cheapest; everything else needs a mesh. */
  private redraw(): void {
    const texture = this.shown;
    const borders = texture?.defaultBorders;
    const grown = texture && (this.width !== texture.width || this.height !== texture.height);
    if (!texture || !(this.isTiled || this.filling || (borders && grown))) {
      if (!(this.view instanceof Sprite)) this.drawWith(new Sprite(texture ?? Texture.EMPTY));
      return;
    }
    if (this.view instanceof Sprite) this.drawWith(new Mesh({ geometry: emptyGeometry(), texture }));
    writeGeometry((this.view as Mesh<MeshGeometry>).geometry, {
      x: { size: this.width, natural: texture.width, ends: [borders?.left ?? 0, borders?.right ?? 0] },
      y: { size: this.height, natural: texture.height, ends: [borders?.top ?? 0, borders?.bottom ?? 0] },
      tiled: this.isTiled,
      fillMethod: this.filling,
      fillAmount: this.amount,
    });
  }

  private drawWith(view: Sprite | Mesh<MeshGeometry>): void {
    view.tint = this.tint;
    this.replaceView(view);
  }
}

function emptyGeometry(): MeshGeometry {
  const geometry = new MeshGeometry({});
  // A mesh with many corners would be drawn alone and end the batch of its neighbours.
  geometry.batchMode = "batch";
  return geometry;
}
