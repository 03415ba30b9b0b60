import type { Picture } from "#assets/art/picture.ts";
import type { ArmatureFile, SkeletonAtlas, SkeletonFile } from "#engine/skeleton/format.ts";
import { makeAtlas } from "#tools/resources/atlas.ts";

/** A picture of a skeleton, with the point that is placed on its bone. */
export interface Part extends Picture {
  joint: readonly [x: number, y: number];
}
export type Parts = Record<string, Part>;

/** The data for the three files of a skeleton. */
export interface SkeletonSource {
  ske: SkeletonFile;
  tex: SkeletonAtlas;
  sheet: Picture;
}

/** Adds the pictures to a skeleton. */
export function dressed(ske: SkeletonFile, parts: Parts): SkeletonSource {
  const { svg, size, frames } = makeAtlas(parts);
  const pictures: SkeletonAtlas["pictures"] = {};
  for (const [name, { joint }] of Object.entries(parts)) pictures[name] = [...frames[name]!, ...joint];
  return { ske, tex: { pictures }, sheet: { svg, width: size[0], height: size[1] } };
}

/** The same figure in another size. */
export function enlarged({ ske, ...pictures }: SkeletonSource, size: number): SkeletonSource {
  const armatures = ske.armatures.map((armature): ArmatureFile => {
    const [x, y, width, height] = armature.bounds ?? [0, 0, 0, 0];
    return {
      ...armature,
      bounds: [x * size, y * size, width * size, height * size],
      bones: [
        { name: "size", scaleX: size, scaleY: size },
        ...armature.bones.map((bone) => ({ parent: "size", ...bone })),
      ],
    };
  });
  return { ske: { ...ske, armatures }, ...pictures };
}
