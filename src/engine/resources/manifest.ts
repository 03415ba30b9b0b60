/**
 * What the build tells of the resources. A resource is known by its key, which ends in its kind ("hero_1_png",
 * "city_mp3", "npc_ske_json"); UI packages are known by their plain name.
 */
export interface Manifest {
  version: string;
  resources: Record<string, ResourceEntry>;
  groups: Record<string, readonly string[]>;
}

export type ResourceType = "image" | "json" | "text" | "sound" | "font" | "binary";

export interface ResourceEntry {
  type: ResourceType;
  /** Under the resource root, as "ui/common.json". */
  url: string;
  /** For pictures: the size on the stage. The file itself may be a vector picture or drawn finer. */
  size?: readonly [width: number, height: number];
  /** A sheet's single pictures by their own keys: x, y, width, height on the sheet. */
  parts?: Record<string, readonly [x: number, y: number, width: number, height: number]>;
  /** Of those that grow by their middle: the edges that keep their size. */
  slices?: Record<string, readonly [left: number, top: number, right: number, bottom: number]>;
}
