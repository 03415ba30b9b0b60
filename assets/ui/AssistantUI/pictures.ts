/*
 * Picks one picture from a set of chests in orange.
 */
import { chestPictures } from "#assets/art/chests.ts";
import type { Pictures } from "#assets/art/picture.ts";

const { boxTaken } = chestPictures("#ff8f3a");
export const pictures: Pictures = { boxTaken: boxTaken! };
