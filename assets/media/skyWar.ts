import { skyGround, skyWay } from "#assets/art/skyLand.ts";
import type { Resources } from "./resources.ts";

/** The sky war: the world, and the way through it. */
export const resources: Resources = { map_skywar_jpg: skyGround(), map_skyway_jpg: skyWay() };
