import { desertMap } from "#assets/art/desertMap.ts";
import { mapSize, passes } from "#assets/ui/ExpeditionView/road.ts";
import type { Resources } from "./resources.ts";

/** The land of the expedition along the old road. */
export const resources: Resources = { desert_map_jpg: desertMap(mapSize, passes) };
