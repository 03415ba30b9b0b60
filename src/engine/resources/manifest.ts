/**
 * The build's list of resources. A resource is known by its key, which ends in its kind ("hero_1_png", "city_mp3",
 * "npc_ske_json"); UI packages are known by their plain name.
 */
export interface Manifest {
  version: string;
  resources: Record<string, ResourceEntry>;
  groups: Record<string, readonly string[]>;
}

export type ResourceType = "image" | "json" | "text" | "sound" | "font" | "binary";

export interface ResourceEntry {
  type: ResourceType;
  /** The path under the resource root, for example "ui/common.json". */
  url: string;
  /** For pictures: the size on the stage. The file itself may be a vector picture or drawn finer. */
  size?: readonly [width: number, height: number];
  /** A sheet's single pictures by their own keys: x, y, width, height on the sheet. */
  parts?: Record<string, readonly [x: number, y: number, width: number, height: number]>;
  /** For pictures with a fixed border: the widths of the edges that keep their size when the picture is stretched. */
  slices?: Record<string, readonly [left: number, top: number, right: number, bottom: number]>;
}
