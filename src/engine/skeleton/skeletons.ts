import type { Texture } from "../pixi.ts";
import { partOf } from "../textures.ts";
import { Armature } from "./Armature.ts";
import type { SkeletonAtlas, SkeletonFile } from "./format.ts";
import { Skeleton } from "./Skeleton.ts";
import type { SkeletonPicture } from "./Slot.ts";

interface Entry {
  file: SkeletonFile;
  armatures: Map<string, Armature>;
  atlas: SkeletonAtlas;
  sheet: Texture | null;
  pictures: Map<string, SkeletonPicture>;
}

const entries = new Map<string, Entry>();

/** The skeleton files by name. Each armature and picture is prepared once and shared by all its displays. */
export const skeletons = {
  add(name: string, file: SkeletonFile, atlas: SkeletonAtlas, sheet: Texture | null): void {
    entries.set(name, { file, armatures: new Map(), atlas, sheet, pictures: new Map() });
  },

  has(name: string): boolean {
    return entries.has(name);
  },

  /** Forgets a skeleton. Its displays must be gone; the sheet belongs to whoever loaded it. */
  remove(name: string): void {
    for (const { texture } of entries.get(name)?.pictures.values() ?? []) texture.destroy();
    entries.delete(name);
  },

  /** Makes a display of the named armature, or of the first one if there is none of that name. */
  create(name: string, armature?: string): Skeleton | null {
    const entry = entries.get(name);
    const made = entry && armatureOf(entry, armature);
    return made ? new Skeleton(made, (picture) => pictureOf(entry, picture)) : null;
  },
};

function armatureOf({ file, armatures }: Entry, name?: string): Armature | undefined {
  const source = file.armatures.find((armature) => armature.name === name) ?? file.armatures[0];
  if (!source) return undefined;
  let armature = armatures.get(source.name);
  if (!armature) armatures.set(source.name, (armature = new Armature(source, file.rate)));
  return armature;
}

function pictureOf({ atlas, sheet, pictures }: Entry, name: string): SkeletonPicture | undefined {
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
