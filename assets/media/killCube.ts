import { halo } from "./skeletons/effects/marks.ts";
import type { Resources } from "./resources.ts";

/** The pieces of a destroyed cube. */
export const resources: Resources = { ui_xmmf_dj_png: halo("#ffcf5e") };
