import { shown } from "#assets/art/picture.ts";
import { islandGround } from "#assets/art/treasureIsland.ts";
import type { Resources } from "./resources.ts";

/** The ground is large and has no fine details, so it is drawn at half its size. */
export const resources: Resources = { bg_bh_jpg: shown(islandGround(), 0.5) };
