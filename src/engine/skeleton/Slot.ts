import { Container } from "../Container.ts";
import type { DisplayObject } from "../DisplayObject.ts";
import { Matrix, Sprite, type Texture } from "../pixi.ts";
import type { SlotFile } from "./format.ts";
import type { Skeleton } from "./Skeleton.ts";

/** A picture of the atlas, and the point of it that sits on the bone, as fractions of its size. */
export interface SkeletonPicture {
  texture: Texture;
  jointX: number;
  jointY: number;
}

const matrix = new Matrix();

/** A place in a skeleton that moves with its bone. It shows a picture, or any display object instead. */
export class Slot {
  /** The skeleton's own picture. */
  readonly sprite = new Sprite();
  private shown = true;
  private picture: SkeletonPicture | undefined;
  private holder: Container | null = null;

  constructor(
    private readonly skeleton: Skeleton,
    readonly index: number,
    readonly source: SlotFile,
  ) {
    this.sprite.tint = source.color ?? 0xffffff;
    if (source.glow) this.sprite.blendMode = "add";
    this.sprite.visible = false;
  }

  get name(): string {
    return this.source.name;
  }

  /** Where in the skeleton the slot is now. */
  get x(): number {
    return this.skeleton.matrices[this.bone * 6 + 4];
  }
  get y(): number {
    return this.skeleton.matrices[this.bone * 6 + 5];
  }

  private get bone(): number {
    return this.skeleton.armature.slotBones[this.index];
  }

  get visible(): boolean {
    return this.shown;
  }
  set visible(value: boolean) {
    this.shown = value;
    this.skeleton.drawLater();
  }

  /**
   * The display object that is shown instead of the picture. Its position, anchor and scale are relative to the bone.
   */
  get content(): DisplayObject | null {
    return this.holder?.children[0] ?? null;
  }
  set content(object: DisplayObject | null) {
    if (object === this.content) return;
    this.holder?.removeChildren();
    if (object) this.makeHolder().addChild(object);
    this.skeleton.drawLater();
  }

  private makeHolder(): Container {
    if (this.holder) return this.holder;
    const holder = (this.holder = this.skeleton.addChild(new Container()));
    const { view } = this.skeleton;
    view.addChildAt(holder.view, view.getChildIndex(this.sprite));
    return holder;
  }

  /** Puts the picture where its bone is. */
  draw(matrices: Float32Array, alpha: number, picture: SkeletonPicture | undefined): void {
    const { sprite, holder, shown } = this;
    const content = holder?.children.length ? holder : null;
    const seen = shown && alpha > 0;
    sprite.visible = seen && !content && !!picture;
    if (holder) holder.visible = seen;
    if (!seen || !(content || picture)) return;
    if (picture && picture !== this.picture) {
      this.picture = picture;
      sprite.texture = picture.texture;
      sprite.anchor.set(picture.jointX, picture.jointY);
    }
    const from = this.bone * 6;
    matrix.set(
      matrices[from],
      matrices[from + 1],
      matrices[from + 2],
      matrices[from + 3],
      matrices[from + 4],
      matrices[from + 5],
    );
    const view = content?.view ?? sprite;
    view.setFromMatrix(matrix);
    view.alpha = alpha;
  }
}
