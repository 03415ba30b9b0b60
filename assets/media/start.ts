import { logo } from "#assets/art/logo.ts";
import { titleScene } from "#assets/art/title.ts";
import type { Resources } from "./resources.ts";

/** The pictures of the start screens. The keys are the addresses that the game uses for each operator. */
export const resources: Resources = {
  "imgs/loading.jpg": titleScene(),
  "imgs/ui_logo_000.png": logo("#2d6dbd"),
  "imgs/ui_logo_001.png": logo("#d63a2c"),
  "imgs/ui_logo_002.png": logo("#7b56b8"),
};
