import { loadingPicture, logo } from "#assets/art/splash.ts";
import type { Images } from "./resources.ts";

/** What shows before anything is loaded; the page and the phone app ask for these files by their addresses. */
export const images: Images = {
  "imgs/loading.jpg": loadingPicture(),
  "imgs/ui_logo_000.png": logo("#2d6dbd"),
  "imgs/ui_logo_001.png": logo("#d63a2c"),
  "imgs/ui_logo_002.png": logo("#7b56b8"),
};
