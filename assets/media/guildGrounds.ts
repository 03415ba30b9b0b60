import { scene, scenes } from "#assets/art/scenes.ts";
import type { Resources } from "./resources.ts";

/** The training ground of a guild. */
export const resources: Resources = { ui_di_shixunjidi_jpg: scene(scenes.desert, 17) };
