import type { Pictures } from "#assets/art/picture.ts";
import { sign } from "#assets/art/signs.ts";

export const pictures: Pictures = {
  /** Nobody has the place as yet. */
  unknown: sign("help", "#7f9fd6", 5),
};
