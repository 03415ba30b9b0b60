import type { Texture } from "../pixi.ts";
import { partOf, refine } from "../textures.ts";
import { Armature } from "./Armature.ts";
import type { SkeletonAtlas, SkeletonFile } from "./format.ts";
import { Skeleton } from "./Skeleton.ts";
import type { SkeletonPicture } from "./Slot.ts";

/** The three files of a skeleton. Each armature and picture is prepared once and shared by all displays. */
export class SkeletonData {
  private readonly armatures = new Map<string, Armature>();
  private readonly pictures = new Map<string, SkeletonPicture>();

  constructor(
    readonly file: SkeletonFile,
    readonly atlas: SkeletonAtlas,
    private readonly sheet: Texture | null,
  ) {}

  /** The armature of that name, or the first one if there is none. */
  armature(name?: string): Armature {
    const { file, armatures } = this;
    const source = file.armatures.find((armature) => armature.name === name) ?? file.armatures[0];
    if (!source) throw new Error("A skeleton file without armatures cannot be shown");
    let armature = armatures.get(source.name);
    if (!armature) armatures.set(source.name, (armature = new Armature(source, file.rate)));
    return armature;
  }

  create(armatureName?: string): Skeleton {
    const { sheet } = this;
    const see = (pixels: number) => sheet && refine(sheet, pixels);
    return new Skeleton(this.armature(armatureName), (name) => this.picture(name), see);
  }

  private picture(name: string): SkeletonPicture | undefined {
    const { atlas, sheet, pictures } = this;
    const place = Object.hasOwn(atlas.pictures, name) ? atlas.pictures[name] : undefined;
    if (!place || !sheet) return undefined;
    let picture = pictures.get(name);
    if (picture) return picture;
    const [x, y, width, height, jointX, jointY] = place;
    const texture = partOf(sheet, [x, y, width, height]);
    picture = { texture, jointX: jointX / width, jointY: jointY / height };
    pictures.set(name, picture);
    return picture;
  }

  /** Frees the single pictures, after the last display is gone. The sheet belongs to whoever loaded it. */
  free(): void {
    for (const { texture } of this.pictures.values()) texture.destroy();
    this.pictures.clear();
  }
}
