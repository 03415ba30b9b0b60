import type { SkeletonData } from "./SkeletonData.ts";

/** The skeletons that are ready to be shown, by name. */
export const skeletons = new Map<string, SkeletonData>();
